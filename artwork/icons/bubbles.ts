import { BUBBLE_IDS } from '../../sandbox/world/looks';
import { COLOUR } from '../kit/colours';
import { linear, piece, place, text } from '../kit/svg';
import { cloud } from '../scene/sky';

/**
 * The grounds of lines in the chat, pale enough for dark letters: the point is on the speaker's side, and all ornament in the
 * lower corner behind, which never stretches.
 */

interface BubbleLook {
  fill: string;
  line: string;
  letters: string;
  ornament: string;
}

const petal = (turn: number, dye: string) =>
  place(0, 0, piece('M0,0C-9,-8 -8,-22 0,-30C8,-22 9,-8 0,0Z', { fill: linear(['#fff0f0', dye]), inlineWidth: 0, rim: 1.8 }), {
    rotate: turn,
  });

const lotus =
  piece('M-30,10C-24,-2 0,-2 6,10C-2,18 -22,18 -30,10Z', { colour: '#3f9a6a', inline: '#bfe6c0', inlineWidth: 1, rim: 2 }) +
  place(8, 10, [-58, 58, -30, 30, 0].map((turn) => petal(turn, '#e86a8a')).join(''), { scale: 0.9 });

const GOLD = linear(['#fff0a8', '#f0b83a@.5', '#a9661c']);
const stroke = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const outlined = (d: string, colour: string, width: number) => stroke(d, COLOUR.ink, width + 2.6) + stroke(d, colour, width);

/** Rises from a cloud and opens its mouth to speak: whiskers, horns, a red mane and a scaly neck. */
const dragon =
  piece('M6,10C22,10 26,-4 18,-16C14,-22 8,-24 2,-24L-2,-10C6,-8 8,-2 0,2C-10,6 -24,4 -30,12C-22,18 -6,12 6,10Z', {
    fill: GOLD,
    pattern: 'scale',
    patternColour: '#8d3a12',
    patternScale: 0.6,
    patternOpacity: 0.8,
    inlineWidth: 0,
    rim: 2.4,
  }) +
  piece('M-2,-34L14,-42L12,-34L24,-34L17,-26L26,-20L14,-18L14,-10L2,-16Z', { colour: '#d8402c', inlineWidth: 0, rim: 2 }) +
  outlined('M-10,-36C-8,-46 0,-50 8,-50M-4,-46L-6,-52', '#ffe08e', 2.6) +
  piece(
    'M-44,-26C-46,-32 -40,-37 -34,-35C-30,-40 -22,-41 -18,-37L-4,-39L6,-28L2,-16L-10,-13L-34,-11C-40,-11 -41,-16 -35,-17L-20,-21L-36,-21C-41,-21 -43,-23 -44,-26Z',
    { fill: GOLD, inlineWidth: 0, rim: 2.4 },
  ) +
  outlined('M-40,-30C-52,-32 -58,-24 -54,-16M-12,-13C-16,-4 -24,-4 -26,-8', '#fff0c8', 1.6) +
  `<circle cx="-19" cy="-31" r="3.2" fill="#fff8e0" stroke="${COLOUR.ink}" stroke-width="1.4"/><circle cx="-20" cy="-31" r="1.4" fill="${COLOUR.ink}"/>` +
  piece('M-40,16C-38,6 -26,6 -22,12C-18,4 -4,4 0,11C6,4 20,6 22,16C14,21 -32,21 -40,16Z', {
    colour: '#fff4d6',
    inlineWidth: 0,
    rim: 2,
  });

/** Water that rises and curls. */
const waveCrest = [
  [-18, 10, 0.8],
  [6, 12, 1],
]
  .map(([x, y, scale]) =>
    place(
      x,
      y,
      piece('M-20,8C-18,-10 -4,-20 10,-14C18,-10 18,0 10,2C12,-4 6,-8 0,-4C-4,0 -2,6 4,8Z', {
        fill: linear(['#e8fbff', '#4aa0c8']),
        inlineWidth: 0,
        rim: 2,
      }),
      { scale },
    ),
  )
  .join('');

const LOOKS: BubbleLook[] = [
  { fill: linear(['#fffaf0', '#f1dfb6']), line: '#c2924a', letters: COLOUR.textOnPaper, ornament: '' },
  { fill: linear(['#f4fbf0', '#bfe0cc']), line: '#5fa58a', letters: '#1f4a3a', ornament: lotus },
  { fill: linear(['#fff6d4', '#f3d68c']), line: '#b3261e', letters: '#5a1a0c', ornament: place(4, 6, dragon, { scale: 0.7 }) },
  { fill: linear(['#fff8e6', '#f8d0b0']), line: '#d8862c', letters: '#5a2a0c', ornament: cloud(0, 6, { scale: 0.42 }) },
  { fill: linear(['#f0fafc', '#a8d4e4']), line: '#2f7fa8', letters: '#0f3a52', ornament: waveCrest },
];

const outline = (width: number, height: number) => {
  const [left, right, bottom] = [16, width - 4, height - 8];
  return (
    `M${left + 12},4H${right - 12}A12,12 0 0 1 ${right},16V${bottom - 12}A12,12 0 0 1 ${right - 12},${bottom}H${left + 12}` +
    `A12,12 0 0 1 ${left},${bottom - 12}V36L4,24L${left},20V16A12,12 0 0 1 ${left + 12},4Z`
  );
};

function speech({ fill, line, letters, ornament }: BubbleLook, width: number, height: number, words = '', size = 24): string {
  return (
    piece(outline(width, height), { fill, inline: line, inlineWidth: 2, rim: 3 }) +
    place(width - 34, height - 21, ornament, { scale: 0.86 }) +
    (words && text(width / 2 - (ornament ? 12 : -6), height / 2 + size * 0.3, words, { size, anchor: 'middle', colour: letters }))
  );
}

/** Each in three sizes: as it is used, in the list of those that a player has, and as he looks at it. */
export const bubbleIcons = BUBBLE_IDS.flatMap((id, i) => [
  { path: `${id}`, width: 132, height: 96, drawing: () => speech(LOOKS[i], 132, 96) },
  { path: `XZ_${id}`, width: 260, height: 100, drawing: () => speech(LOOKS[i], 260, 100, '主公好！') },
  {
    path: `XS_${id}`,
    width: 420,
    height: 162,
    drawing: () => place(0, 0, speech(LOOKS[i], 280, 108, '愿与诸君共饮！', 25), { scale: 1.5 }),
  },
]);
