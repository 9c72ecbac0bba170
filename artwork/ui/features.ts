import type { Jobs } from '../job';
import { MOTIFS } from '../icons/motifs';
import { COLOUR } from '../kit/colours';
import { draw, encodeJpeg } from '../kit/render';
import { type Picture, sheet } from '../kit/sheet';
import { linear, pattern, piece, place, radial, text } from '../kit/svg';
import { mountains } from '../scene/mountains';
import { centred, fixed, lifted, stretching, UI_RESOLUTION, widening } from './picture';
import { FILL, notched, rounded } from './shapes';

// ---- bag ----

/** The board that a row of boxes stands on. */
const shelf = widening(
  'bb_shelf',
  96,
  26,
  30,
  lifted(
    piece('M4,2H92L88,18H8Z', {
      fill: linear(['#a5622a', '#6e3a18@.5', '#3a1a0c']),
      inline: '#d8a45a',
      inlineWidth: 1.4,
      rim: 2.6,
    }),
  ),
);

const emptyBag = fixed(
  'bb_empty',
  200,
  190,
  place(100, 92, `<g opacity=".5">${MOTIFS.bag(1, '#8a7a64', '空')}</g>`, { scale: 1.6 })
    + '<ellipse cx="100" cy="176" rx="62" ry="9" fill="#3a2417" opacity=".16"/>',
);

/** Callers show the ground at 1.25 of its size, so that it fills a tall screen. */
const GROUND = { width: 720, height: 1560, scale: 0.8 };

const bagGround = () => {
  const { width, height } = GROUND;
  return (
    `<rect width="${width}" height="${height}" fill="${linear(['#4a2018', '#2c130d@.4', '#1a0b08'])}"/>`
    + `<rect width="${width}" height="${height}" `
    + `fill="${pattern('cloud', { colour: '#d88a4a', width: 1.4, opacity: 0.1, scale: 1.7 })}"/>`
    + `<g opacity=".2">${mountains(360, height - 40, 980, 420, 8, { mist: '#1a0b08' })}</g>`
    + `<rect width="${width}" height="${height}" fill="${radial(['#e0903c@0@.2', '#e0903c@1@0'], 0.5, 0.26, 0.5)}"/>`
  );
};

// ---- tutorial ----

const hand = centred(
  'guide_hand',
  100,
  116,
  place(
    0,
    -3,
    lifted(
      piece('M-12,46H26L30,66H-16Z', { colour: '#c23a28', pattern: 'cloud', patternOpacity: 0.4, rim: 3 })
        + piece(
          'M-8,14V-38C-8,-49 9,-49 9,-38V-4C13,-10 22,-8 22,0C26,-5 34,-2 34,7V24C34,40 26,50 10,50H0C-12,50 -18,42 '
            + '-23,33L-33,17C-38,8 -27,1 -21,9L-8,24Z',
          {
            fill: linear(['#fff0d8', '#f3d3a4', '#d8a468']),
            inline: '#fffbe8',
            inlineWidth: 1.6,
            rim: 3.4,
          },
        )
        + '<path d="M9,-4V14M22,2V15" fill="none" stroke="#8a5a34" stroke-width="2" stroke-linecap="round"/>',
    ),
    { rotate: -24, scale: 0.82 },
  ),
);

/** What the tutorial's veil is opened with: soft at its edge. */
const hole = centred(
  'guide_hole',
  180,
  180,
  `<circle r="89" fill="${radial(['#ffffff@0@1', '#ffffff@.78@1', '#ffffff@1@0'])}"/>`,
);

const ring = centred(
  'guide_ring',
  180,
  180,
  `<circle r="78" fill="none" stroke="#ffb53a" stroke-width="12" opacity=".3"/>`
    + `<circle r="78" fill="none" stroke="${COLOUR.ink}" stroke-width="7"/><circle r="78" fill="none" stroke="#ffe27a" `
    + `stroke-width="4"/>`,
);

/** A hint; its point hangs at the lower right end. Mirrored for the other corners. */
const hint: Picture = {
  name: 'guide_hint',
  width: 140,
  height: 112,
  grid: [30, 30, 30, 36],
  body: lifted(
    piece('M14,3H126A11,11 0 0 0 137,14V72A11,11 0 0 0 126,83H124L130,105L102,83H14A11,11 0 0 0 3,72V14A11,11 0 0 0 14,3Z', {
      fill: FILL.paper,
      inline: '#c2924a',
      inlineWidth: 2.2,
      rim: 3.4,
    }),
  ),
};

const title = (name: string, words: string) => {
  const width = [...words].length * 66 + 40;
  return fixed(
    name,
    width,
    90,
    text(width / 2 + 3, 66, words, {
      face: 'brush',
      size: 62,
      anchor: 'middle',
      colour: FILL.goldLetters,
      outline: '#5a1208',
      outlineWidth: 9,
      letterSpacing: 6,
    }),
  );
};

const lettered = (name: string, words: string, fill: string, line: string) => {
  const width = [...words].length * 24 + 52;
  return fixed(
    name,
    width,
    52,
    lifted(piece(notched(width - 8, 44, 8, 4, 2), { fill, inline: line, inlineWidth: 1.6, rim: 2.8 }))
      + text(width / 2, 32, words, { size: 22, anchor: 'middle', colour: '#fff3cf', outline: '#1a0805', outlineWidth: 4 }),
  );
};

// ---- chat ----

/** A speech bubble whose point keeps its shape; `side` is where the speaker is. */
function speech(name: string, side: 'left' | 'right', fill: string, line: string): Picture {
  const bubble = piece('M22,3H70A9,9 0 0 1 79,12V52A9,9 0 0 1 70,61H22A9,9 0 0 1 13,52V34L3,24L13,20V12A9,9 0 0 1 22,3Z', {
    fill,
    inline: line,
    inlineWidth: 1.6,
    rim: 2.6,
  });
  const width = 84;
  return {
    name,
    width,
    height: 68,
    grid: side === 'left' ? [30, 40, 34, 8] : [20, 40, 34, 8],
    body: lifted(side === 'left' ? bubble : `<g transform="translate(${width},0) scale(-1,1)">${bubble}</g>`),
  };
}

const smile = centred(
  'chat_face',
  56,
  56,
  lifted(
    `<circle r="22" fill="${radial(['#fff6c8', '#ffcf5a@.6', '#d88a24'], 0.42, 0.36, 0.7)}" stroke="${COLOUR.ink}" `
      + `stroke-width="3.2"/>`,
  )
    + '<path d="M-13,-5C-11,-9 -6,-9 -4,-5M4,-5C6,-9 11,-9 13,-5M-12,4C-7,14 7,14 12,4" fill="none" stroke="#4a1f0a" '
    + 'stroke-width="3" '
    + 'stroke-linecap="round"/>',
);

const channel = (name: string, words: string, colour: string) =>
  fixed(
    name,
    60,
    32,
    piece(rounded(56, 28, 6, 2, 2), { colour, inlineWidth: 1, rim: 2 })
      + text(30, 23, words, { size: 19, anchor: 'middle', colour: '#fff6dc' }),
  );

// ---- taxes ----

const levy = (tier: number, drawing: string, scale: number) =>
  fixed(
    `tax_reward${tier}`,
    150,
    140,
    `<circle cx="75" cy="70" r="68" fill="${radial(['#ffe9a8@0@.7', '#ffc45a@.5@.25', '#ffc45a@1@0'])}"/>`
      + place(75, 74, drawing, { scale }),
  );

const coins = [
  [-30, 26],
  [0, 32],
  [30, 26],
  [-16, 12],
  [16, 12],
  [0, -6],
]
  .map(([x, y]) => place(x, y, MOTIFS.coin(), { scale: 0.42 }))
  .join('');

const SHEETS: Record<string, Picture[]> = {
  'backpack/backpack': [shelf, emptyBag],
  'guide/guide': [
    hand,
    hole,
    ring,
    hint,
    title('guide_level_up', '等级提升'),
    title('guide_unlocked', '新功能开启'),
    lettered('guide_skip', '跳过引导', linear(['#5c261a', '#2a110c']), COLOUR.gold),
    stretching(
      'guide_story',
      80,
      96,
      30,
      lifted(
        piece(notched(72, 88, 12, 4, 2), {
          fill: linear(['#2a120e', '#1c0c09']),
          inline: COLOUR.gold,
          inlineWidth: 2,
          rim: 3.2,
        }),
      ),
    ),
  ],
  'chat/chat': [
    speech('chat_bubble', 'left', linear(['#fffaf0', '#f1dfb6']), '#fffdf6'),
    speech('chat_bubble_own', 'right', linear(['#dff2e0', '#a9d3b8']), '#f2fff4'),
    smile,
    channel('lt_bg_xitong', '系统', '#c23a28'),
    channel('lt_bg_juntuan', '军团', '#2f8a4e'),
    channel('chat_world', '世界', '#2f8a76'),
    channel('chat_province', '同省', '#2f62a8'),
    channel('chat_private', '私聊', '#a24fe0'),
  ],
  'taxesLevy/taxesLevy': [
    levy(1, coins, 1),
    levy(2, MOTIFS.bag(3, '#9a5a24', '税'), 1.1),
    levy(3, MOTIFS.chest(5), 1.2),
    lettered('tax_free', '免费', linear(['#e0503a', '#8a1a12']), COLOUR.goldLight),
  ],
};

/** Parts of single windows. */
export const jobs: Jobs = () => [
  ...Object.entries(SHEETS).map(([path, pictures]) => ({
    name: `ui ${path}`,
    make: () => sheet(`assets/ui/${path}`, pictures, { resolution: UI_RESOLUTION, format: 'soft' }),
  })),
  {
    name: 'ui backpack/ground',
    make: async () =>
      new Map([
        [
          'assets/ui/backpack/bb_bg_di0.jpg',
          await encodeJpeg(await draw(bagGround(), GROUND.width, GROUND.height, GROUND.scale)),
        ],
      ]),
  },
];
