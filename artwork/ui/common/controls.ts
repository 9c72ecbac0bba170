/*
 * Draws the tabs, choice marks, bars, fields and slider parts of the interface as SVG strings,
 * each wrapped with a name and a size. Small builders turn colours and measures into pictures, and
 * these are gathered into two lists: `controls` for what is stretched and `smallControls` for what
 * keeps its drawn size. The lists are built once, when the module loads, so the constants they use
 * must stand above them. Shapes given to `fixed`, `widening` or `stretching` are measured from the
 * top left corner, those given to `centred` around 0,0.
 */
import { COLOUR, KINGDOM, type Kingdom, mix } from '../../kit/colours';
import type { Picture } from '../../kit/sheet';
import { linear, piece, place } from '../../kit/svg';
import { centred, EDGE, faceHeight, faceWidth, fixed, lifted, stretching, widening } from '../picture';
import { BAR, barFill, type BarKind, barTrack, diamond, FILL, notched, redDot, rounded } from '../shapes';

const { side: X, top: Y } = EDGE;

// ---- tabs ----

const TAB_HEIGHT = 72;

/**
 * The width 72 goes to both `faceWidth` and `widening`; change the two together, or the face no
 * longer fits its picture. With side margins of 22, a strip of 28 is left in the middle to be
 * widened.
 */
export function tab(name: string, fill: string, line: string, raised = false): Picture {
  const face = piece(notched(faceWidth(72), faceHeight(TAB_HEIGHT), 9, X, Y), {
    fill,
    inline: line,
    inlineWidth: raised ? 2.2 : 1.6,
    rim: raised ? 3.4 : 2.8,
  });
  return widening(name, 72, TAB_HEIGHT, 22, raised ? lifted(face) : face);
}

/** A tab that grows out of the panel below it; the chosen one is higher and has the panel's colour. */
function topTab(name: string, fill: string, chosen = false): Picture {
  const [width, height] = [72, 88];
  // The chosen tab starts 8 higher inside a picture of the same 88, so swapping the two pictures
  // moves nothing around them.
  const top = chosen ? 3 : 11;
  const radius = chosen ? 12 : 10;
  const [left, right] = [2, width - 2];
  // The sides run to `height + 8`, below the picture's foot, so the lower edge and its rim do not
  // close the tab off from the panel. Sweep flag 0 hollows the upper corners inwards instead of
  // rounding them: for the chosen tab the left arc goes from 2,15 to 14,3 around the corner 2,3.
  // The arc ends at 14, inside the margin of 20, and so is not pulled wide.
  const outline =
    `M${left},${height + 8}V${top + radius}A${radius},${radius} 0 0 0 ${left + radius},${top}H${right - radius}` +
    `A${radius},${radius} 0 0 0 ${right},${top + radius}V${height + 8}Z`;
  return widening(
    name,
    width,
    height,
    20,
    piece(outline, { fill, inline: chosen ? '#d39a44' : '#c79a52', inlineWidth: chosen ? 2.4 : 1.6, rim: chosen ? 3.4 : 3 }),
  );
}

/**
 * Made with `chosen` left false, so these have the height and the thin line of an unchosen tab.
 */
const kingdomTab = (kingdom: Kingdom) =>
  topTab(
    `tab_top_${kingdom}`,
    linear([mix(KINGDOM[kingdom].base, '#ffffff', 0.1), KINGDOM[kingdom].base, KINGDOM[kingdom].deep]),
  );

const LIGHT = linear(['#fff4d8', '#e2c68e']);
const GOLDEN = linear(['#ffe9a8', '#e3ab4c']);

const tabs: Picture[] = [
  tab('tab_on', FILL.cinnabar, COLOUR.goldLight, true),
  tab('tab_off', LIGHT, '#fffdf2'),
  tab('tab_gold', GOLDEN, '#fff6cf'),
  topTab('tab_top_on', linear(['#fff8e0', '#f4e6c6']), true),
  topTab('tab_top_off', linear(['#6a3022', '#341610'])),
  ...(['wei', 'shu', 'wu', 'qun'] as const).map(kingdomTab),
];

// ---- choices ----

const box = piece(rounded(40, 40, 7, 2, 2), {
  fill: linear(['#e8d3a4', '#fff7e2']),
  inlineWidth: 1.6,
  inline: '#b98a4a',
  rim: 3,
});

/** A brush tick, drawn over what it ticks. */
const tick = (scale: number) =>
  ['#fff3d0', '#b3261e']
    .map(
      (colour, i) =>
        `<path d="M-14,1L-5,12L14,-14" fill="none" stroke="${colour}" stroke-width="${i ? 7 : 11.5}" stroke-linecap="round" ` +
        `stroke-linejoin="round" transform="scale(${scale})"/>`,
    )
    .join('');

/**
 * Both states share the outer rings, and the dot is added last, on top. Everything is drawn around
 * 0,0, which is why these go through `centred`.
 */
const radio = (on: boolean) =>
  `<circle r="17" fill="${linear(['#e8d3a4', '#fff7e2'])}" stroke="${COLOUR.ink}" stroke-width="3"/>` +
  `<circle r="14.4" fill="none" stroke="#b98a4a" stroke-width="1.6"/>` +
  (on ? `<circle r="8.6" fill="${linear(['#f0705a', '#a8281c'])}" stroke="#6e1510" stroke-width="1.6"/>` : '');

const choices: Picture[] = [
  fixed('check_on', 48, 44, box + place(22, 21, tick(0.92))),
  fixed('check_off', 48, 44, box),
  centred('radio_on', 40, 40, radio(true)),
  centred('radio_off', 40, 40, radio(false)),
  centred('gou', 72, 72, tick(1.7)),
];

// ---- bars and fields ----

/** Each track takes the fill of its size, 4 in from its edge. */
const barSizes = [
  ['', 32],
  ['_small', 20],
] as const;

/**
 * A track of 32 gets fills 24 high, one of 20 gets fills 12 high: 4 less on each side. The end
 * margins follow the height, 20 and 18 for the large size, 14 and 12 for the small, so they stay
 * longer than half the height and the ends keep their shape. A kind added to `BAR` gets a fill in
 * both sizes here.
 */
const bars: Picture[] = barSizes.flatMap(([suffix, height]) => [
  widening(`bar_track${suffix}`, 72, height, height / 2 + 4, barTrack(0, 0, 72, height)),
  ...(Object.keys(BAR) as BarKind[]).map((kind) =>
    widening(`bar_${kind}${suffix}`, 64, height - 8, (height - 8) / 2 + 6, barFill(0, 0, 64, height - 8, kind)),
  ),
]);

/** How many fragments are there: under an item's box. */
const fragmentBar = widening('sys_bg_shujutia2', 48, 12, 12, barFill(0, 0, 48, 12, 'gold'));

/**
 * The face is 4 smaller than the picture and starts at 2,2, which leaves 2 for the rim on each
 * side. The width must stay above 40, twice the margin, or nothing is left to widen.
 */
const field = (name: string, width: number) =>
  widening(
    name,
    width,
    64,
    20,
    piece(notched(width - 4, 60, 9, 2, 2), { fill: FILL.inset, inlineWidth: 1.6, inline: '#b98a4a', rim: 2.8 }),
  );

const fields: Picture[] = [
  fragmentBar,
  widening('slider_track', 72, 20, 14, barTrack(0, 0, 72, 20)),
  widening('slider_fill', 64, 12, 12, barFill(0, 0, 64, 12, 'gold')),
  field('input_box', 64),
  stretching(
    'input_lacquer',
    64,
    52,
    16,
    piece(notched(60, 48, 9, 2, 2), { fill: linear(['#241009', '#3a1a12']), inlineWidth: 1.4, inline: '#a8752f', rim: 2.6 }),
  ),
  {
    name: 'scroll_bar',
    width: 10,
    height: 48,
    grid: [0, 12, 10, 24],
    body:
      `<path d="${rounded(8, 46, 4, 1, 1)}" fill="${linear(['#f2bd55', '#a9661c'], 0, 0, 1, 0)}" stroke="${COLOUR.ink}" ` +
      `stroke-width="1.4"/>`,
  },
];

/** Controls that stretch. */
export const controls: Picture[] = [...tabs, ...bars, ...fields];

export const smallControls: Picture[] = [
  ...choices,
  fixed(
    'tab_pointer',
    26,
    14,
    `<path d="M3,1H23L13,11Z" fill="${COLOUR.goldLight}" stroke="#160906" stroke-width="2" ` + `stroke-linejoin="round"/>`,
  ),
  centred(
    'slider_thumb',
    56,
    60,
    place(0, -2, lifted(piece(diamond(0, 0, 22, 24), { fill: FILL.jewel, inline: '#eafff2', inlineWidth: 2, rim: 3.2 }))),
  ),
  centred('red_dot', 24, 24, redDot(0, 0)),
  centred('red_dot_num', 32, 32, redDot(0, 0, ' ')),
];
