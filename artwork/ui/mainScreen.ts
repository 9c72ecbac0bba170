import type { Job, Jobs } from '../job';
import { MOTIFS } from '../icons/motifs';
import { COLOUR } from '../kit/colours';
import { draw } from '../kit/render';
import { opaqueArea, type Picture, sheet } from '../kit/sheet';
import { linear, piece, place, softShadow, text } from '../kit/svg';
import { hall, platform, roof } from '../scene/architecture';
import { barParts } from './common';
import { levelBadge } from './common/badges';
import { centred, fixed, lifted, UI_RESOLUTION, widening } from './picture';
import { FILL, notched, rounded, screenBar } from './shapes';

// ---- the seven functions of the bottom bar ----

const cityHall = () =>
  place(
    0,
    34,
    platform(0, 0, 104, 9, { steps: false }) +
      hall(0, 0, 78, 28, { bays: 3 }) +
      roof(0, -27, 112, 22, '#2f6f8e', { ridge: 0.66 }) +
      hall(0, -46, 44, 14, { bays: 1, door: false }) +
      roof(0, -58, 78, 28, '#2f6f8e'),
    { scale: 0.78 },
  );

const pagoda = () => {
  const storeys = [
    [46, 18, 78, 14, 0.6],
    [36, 13, 62, 12, 0.6],
    [26, 11, 48, 16, 0.12],
  ] as const;
  let ground = 0;
  const body = storeys
    .map(([width, height, eaves, rise, ridge], i) => {
      const storey =
        hall(0, ground, width, height, { bays: 1, door: i === 0 }) +
        roof(0, ground - height + 1, eaves, rise, '#2f7f6a', { ridge, horns: false });
      ground -= height + rise - 3;
      return storey;
    })
    .join('');
  const spire = [
    [COLOUR.ink, 6],
    [COLOUR.gold, 3],
  ]
    .map(
      ([colour, width]) =>
        `<path d="M0,${ground + 2}V${ground - 10}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`,
    )
    .join('');
  return place(0, 44, spire + body);
};

const FUNCTIONS = [
  ['city', '主城', cityHall()],
  ['hero', '武将', MOTIFS.helmet(3, '#b3261e')],
  ['bag', '背包', MOTIFS.bag()],
  ['fight', '战役', MOTIFS.twinSwords(3, '#d8402f')],
  ['guild', '军团', MOTIFS.flag(3, '#2f62a8', '团')],
  ['trials', '历练', pagoda()],
  ['vip', 'VIP', MOTIFS.crown(3)],
] as const;

/** A little wider than a seventh of the screen: the chosen one's arch overlaps its neighbours. */
const TAB = { width: 108, height: 132 };

/** The icons are of one size and stand on one line. */
const ICON = { width: 70, height: 62, foot: 98 };
const CHOSEN_SCALE = 1.12;

async function standing(icon: string): Promise<string> {
  const size = 300;
  const { x, y, w, h } = opaqueArea(await draw(place(size / 2, size / 2, icon), size, size));
  const scale = Math.min(ICON.width / w, ICON.height / h);
  return place((size / 2 - x - w / 2) * scale, (size / 2 - y - h) * scale, icon, { scale });
}

function functionTab(name: string, caption: string, icon: string, chosen: boolean): Picture {
  const { width, height } = TAB;
  const middle = width / 2;
  const arch = chosen
    ? `<g filter="${softShadow()}">${piece(
        `M3,${height + 10}V28A10,10 0 0 0 13,18C30,18 34,4 ${middle},4C${width - 34},4 ${width - 30},18 ` +
          `${width - 13},18A10,10 0 0 0 ${width - 3},28V${height + 10}Z`,
        {
          fill: linear(['#e0503a', '#a8281c@.4', '#5e100d']),
          inline: COLOUR.goldLight,
          inlineWidth: 2.4,
          rim: 3.4,
          pattern: 'cloud',
          patternColour: '#ffb070',
          patternOpacity: 0.16,
        },
      )}</g>`
    : '';
  return fixed(
    `main_${name}${chosen ? '_on' : ''}`,
    width,
    height,
    arch +
      `<g filter="${softShadow()}">${place(middle, ICON.foot, icon, { scale: chosen ? CHOSEN_SCALE : 1 })}</g>` +
      text(middle, 122, caption, {
        size: chosen ? 25 : 23,
        anchor: 'middle',
        colour: chosen ? '#fff6d6' : '#ecca8e',
        outline: '#1a0805',
        outlineWidth: 5,
        letterSpacing: caption === 'VIP' ? 1 : 2,
      }),
  );
}

// ---- the top bar: deep on the left, where the player's head is ----

const topBar = fixed(
  'main_top_bar',
  720,
  122,
  screenBar('M-10,-10H730V62H362C350,62 348,70 344,80C340,102 324,110 306,110H-10Z'),
);

// ---- the bottom bar: a shelf for the seven functions ----

const SHELF = { top: 14, height: 136, tab: 102, first: -3 };

const bottomBar = fixed(
  'main_bottom_bar',
  720,
  SHELF.height,
  screenBar(`M-10,${SHELF.top}H730V${SHELF.height + 20}H-10Z`, {
    fill: linear(['#5a2418', '#2b110c@.4', '#1c0c08']),
    patternOpacity: 0.1,
  }) +
    Array.from({ length: 6 }, (_, i) => SHELF.first + (i + 1) * SHELF.tab + 3)
      .map(
        (x) =>
          `<path d="M${x},${SHELF.top + 14}V${SHELF.height - 8}" stroke="#120705" stroke-width="3"/>` +
          `<path d="M${x + 1.6},${SHELF.top + 14}V${SHELF.height - 8}" stroke="#8d5b1f" stroke-opacity=".55" ` +
          `stroke-width="1"/>`,
      )
      .join(''),
);

const headGround = fixed(
  'main_head_ground',
  100,
  100,
  `<path d="${notched(92, 92, 11, 4, 4)}" fill="${linear(['#f8ecd0', '#dcc08a'])}"/>`,
);

// ---- signs of small buttons ----

const talk =
  '<path d="M-17,-12H7V5H-6L-12,11V5H-17Z" fill="#f2c56a" stroke="#160906" stroke-width="2.4" stroke-linejoin="round"/>' +
  '<path d="M-2,-4H17V12H13V18L7,12H-2Z" fill="#ffe6a6" stroke="#160906" stroke-width="2.4" stroke-linejoin="round"/>' +
  [3, 7.6, 12.2].map((x) => `<circle cx="${x}" cy="4" r="1.5" fill="#5a2408"/>`).join('');

const cog =
  [0, 45, 90, 135, 180, 225, 270, 315]
    .map(
      (angle) =>
        `<path d="M-4,-10L-3,-17H3L4,-10Z" fill="#f2c56a" stroke="#160906" stroke-width="2.2" stroke-linejoin="round" ` +
        `transform="rotate(${angle})"/>`,
    )
    .join('') +
  '<circle r="11.4" fill="#f2c56a" stroke="#160906" stroke-width="2.2"/><path d="M-4,-9.6L-3,-14H3L4,-9.6Z" fill="#f2c56a"/>' +
  '<circle r="4.6" fill="#2a110c" stroke="#160906" stroke-width="2"/>';

const signButton = (name: string, sign: string) =>
  fixed(
    name,
    72,
    60,
    lifted(
      piece(notched(64, 52, 9, 4, 2), { fill: linear(['#5c261a', '#2a110c']), inline: COLOUR.gold, inlineWidth: 1.6, rim: 2.8 }),
    ) + place(36, 28, sign),
  );

/** The ground of an amount: the icon lies over its left end, the plus over its right one. */
const coinBar = widening(
  'coin_bar',
  64,
  40,
  24,
  piece(rounded(60, 36, 18, 2, 2), { fill: linear(['#150a07', '#3a1d15']), inlineWidth: 1.6, inline: '#a8752f', rim: 2.6 }),
);

/** The ground of the notices that run above the bottom bar. */
const strip = fixed(
  'main_notice',
  720,
  42,
  `<rect width="720" height="42" fill="${linear(['#2a120e@0@.97', '#140a07@1@.95'])}"/>` +
    [1, 41]
      .map(
        (y) =>
          `<rect y="${y - 0.8}" width="720" height="1.6" ` +
          `fill="${linear(['#e3b15a@0@.2', '#ffe6a6@.5@.95', '#e3b15a@1@.2'], 0, 0, 1, 0)}"/>`,
      )
      .join(''),
);

/** Its tail hangs under the left end and keeps its shape. */
const bubble: Picture = {
  name: 'bubble_paper',
  width: 80,
  height: 72,
  grid: [40, 22, 20, 16],
  body: lifted(
    piece('M14,4H66A10,10 0 0 1 76,14V46A10,10 0 0 1 66,56H34L24,67L22,56H14A10,10 0 0 1 4,46V14A10,10 0 0 1 14,4Z', {
      fill: FILL.paper,
      inline: '#c2924a',
      inlineWidth: 1.8,
      rim: 2.8,
    }),
  ),
};

const functionTabs = async (): Promise<Picture[]> => {
  const tabs = FUNCTIONS.map(async ([name, caption, drawing]) => {
    const icon = await standing(drawing);
    return [false, true].map((chosen) => functionTab(name, caption, icon, chosen));
  });
  return (await Promise.all(tabs)).flat();
};

const bars: Picture[] = [
  ...barParts,
  topBar,
  bottomBar,
  headGround,
  levelBadge('main_level'),
  coinBar,
  strip,
  bubble,
  signButton('main_btn_chat', talk),
  signButton('main_btn_settings', cog),
  centred('icon_power', 40, 40, place(0, 0, MOTIFS.twinSwords(2, '#d8402f'), { scale: 0.38 })),
  widening(
    'exp_track',
    24,
    10,
    8,
    `<path d="${rounded(24, 10, 3)}" fill="#140806"/><path d="${rounded(22, 8, 2.4, 1, 1)}" ` +
      `fill="none" stroke="#a8752f" stroke-width="1"/>`,
  ),
  widening('exp_fill', 16, 6, 5, `<path d="${rounded(16, 6, 2)}" fill="${linear(['#fff0b8', '#e9c06a', '#a8752f'])}"/>`),
];

const job = (name: string, input: unknown, pictures: () => Promise<Picture[]> | Picture[]): Job => ({
  name: `ui proload/${name}`,
  input,
  make: async () => sheet(`assets/ui/proload/${name}`, await pictures(), { resolution: UI_RESOLUTION, format: 'soft' }),
});

/** The frame around every screen of the game: top bar, bottom bar, and what floats between them. */
export const jobs: Jobs = () => [job('preload', FUNCTIONS, functionTabs), job('preload2', bars, () => bars)];
