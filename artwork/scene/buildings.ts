/*
 * Draws the houses of the town as strings of SVG markup, which a table at the end hands out by
 * slot number. A house is a chain of parts joined with plus, and since SVG paints in document
 * order, a later part covers an earlier one; moving a term changes what stands in front. Ground is
 * y = 0 and up is negative, so heights appear as negative numbers. Houses with flagpoles fetch
 * them by slot, so the number given to poles has to equal the key of that house in the table.
 */
import { COLOUR } from '../kit/colours';
import { linear, pattern, piece, place, radial, text } from '../kit/svg';
import { notched } from '../ui/shapes';
import { archedGate, flagpole, hall, lantern, platform, rampart, roof, stairs, TILES } from './architecture';
import { FLAG_SCALE, TOWN_FLAGS } from './flags';
import { path } from './path';

/** The houses of the town. Each stands on the middle of its ground line at 0,0 and rises upwards. */

const LINE = '#1a0f0c';
/**
 * Built once when the module loads and shared by the burners, the sparrow, the tripod and the boss
 * on the ruins, so a change here recolours them together.
 */
const BRONZE = linear(['#9fd0b0', '#3f8a74@.45', '#1c4a40'], 0, 0, 0.3, 1);

/**
 * The sign grows with its text by 22 a character plus 20, and its left edge moves back by half of
 * that, which keeps it centred on cx. Three characters give a width of 86 starting at cx - 43. The
 * length counts UTF-16 units, so a rare character made of two units widens the board twice.
 */
export const board = (cx: number, cy: number, name: string, colour = '#1f3f66') =>
  piece(notched(name.length * 22 + 20, 24, 4, cx - name.length * 11 - 10, cy - 12), { colour, inlineWidth: 1, rim: 2 }) +
  text(cx, cy + 7, name, { face: 'brush', size: 20, anchor: 'middle', colour: COLOUR.goldLight });

/**
 * Lays the same path down twice, first dark and 3 wider, then in its colour, which leaves an
 * outline of 1.5 on either side. Lines that cross within one path share a single outline, so
 * fences and racks look joined; separate calls would cut across each other.
 */
export const stroked = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${LINE}" stroke-width="${width + 3}" stroke-linecap="round" stroke-linejoin="round"/>` +
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Their cloths move, so they are no part of the building. */
const poles = (slot: number) =>
  TOWN_FLAGS.filter((flag) => flag.slot === slot)
    .map(({ x, y, height }) => flagpole(x, y, height, FLAG_SCALE))
    .join('');

/** A guardian of stone on its block, looking inwards. */
const lion = (x: number, mirrored = false) =>
  place(
    x,
    0,
    piece('M-11,0V-9H11V0Z', { colour: '#a8946c', inlineWidth: 0, rim: 1.6 }) +
      piece(
        'M-9,-9C-12,-18 -9,-24 -4,-27C-7,-34 -2,-41 5,-40C11,-40 14,-36 13,-32L15,-29L11,-26C12,-20 10,-14 11,-9H5L3,-16L0,-9Z',
        { colour: '#d8c79c', inlineWidth: 0, rim: 1.6 },
      ) +
      '<path d="M-2,-36q-4,3 -2,7q-3,3 0,6M3,-37q-3,3 -1,6M8,-35h2" fill="none" stroke="#6a563e" stroke-width="1.3" ' +
      'stroke-linecap="round"/>',
    { scale: mirrored ? -1 : 1, scaleY: 1 },
  );

/** Halberds in a stand. */
export const weaponRack = (x: number) =>
  place(
    x,
    0,
    [-8, 0, 8]
      .map(
        (at, i) =>
          path`<path d="M${at},0V-50" stroke="${LINE}" stroke-width="3.4"/><path d="M${at},0V-50" stroke="#a5622a" ` +
          path`stroke-width="1.6"/>` +
          path`<path d="M${at},-64l4,12l-4,6l-4,-6Z" fill="#dfe6ea" stroke="${LINE}" stroke-width="1.3"/>` +
          `<path d="M${at},-46q${i - 1},5 -3,8h6q-1,-4 -3,-8Z" fill="#d8402f"/>`,
      )
      .join('') + stroked('M-14,-14H14M-14,-32H14', '#8a3a20', 2),
  );

/**
 * The side wings come first so that the main hall, 204 wide, covers their inner ends between 86
 * and 102. Storeys interlock by 2 units, here and in the other houses with stacked halls: the hall
 * of 48 gets its roof at -46, that roof of 34 reaches -80, and the next hall starts at -78. Change
 * one height and what stands above has to move with it, or a gap opens.
 */
const generalsOffice = () =>
  platform(0, 0, 330, 16) +
  hall(-122, 0, 72, 34, { bays: 3, door: false }) +
  roof(-122, -32, 102, 24, TILES.gold, { ridge: 0.6, horns: false }) +
  hall(122, 0, 72, 34, { bays: 3, door: false }) +
  roof(122, -32, 102, 24, TILES.gold, { ridge: 0.6, horns: false }) +
  hall(0, 0, 204, 48, { bays: 5 }) +
  roof(0, -46, 280, 34, TILES.gold, { ridge: 0.72 }) +
  hall(0, -78, 136, 28, { bays: 5, door: false }) +
  roof(0, -104, 208, 46, TILES.gold) +
  board(0, -66, '帅', '#7d1d15') +
  lantern(-70, -42, 0.9) +
  lantern(70, -42, 0.9) +
  lion(-48) +
  lion(48, true) +
  weaponRack(-142) +
  weaponRack(142);

/**
 * The cap reaches down to -17 and the body up to -18, so the cap, painted second, hides the joint.
 */
const jar = (x: number, scale = 1) =>
  place(
    x,
    0,
    piece('M-7,-18H7L8,-14C16,-8 15,-2 10,0H-10C-15,-2 -16,-8 -8,-14Z', { colour: '#6a4630', inlineWidth: 0, rim: 1.8 }) +
      piece('M-8,-23H8L7,-17H-7Z', { colour: '#c23a28', inlineWidth: 0, rim: 1.6 }),
    { scale },
  );

/**
 * Three storeys that narrow from 156 to 118 to 62. The railing is painted between the first roof
 * and the second hall: that hall stands at -63 and covers the upper rail at -64 except for its
 * ends, while the lower rail at -56 stays in front of the roof.
 */
const tavern = () =>
  platform(0, 0, 210, 13) +
  hall(0, 0, 156, 40, { bays: 5, colour: '#8a3a20' }) +
  roof(0, -38, 222, 27, TILES.teal, { ridge: 0.74 }) +
  stroked('M-64,-64H64M-64,-56H64', '#c23a28', 1.6) +
  hall(0, -63, 118, 30, { bays: 5, door: false, colour: '#8a3a20' }) +
  roof(0, -91, 176, 24, TILES.teal, { ridge: 0.7 }) +
  hall(0, -113, 62, 18, { bays: 3, door: false, colour: '#8a3a20' }) +
  roof(0, -129, 112, 32, TILES.teal, { ridge: 0.42 }) +
  [-72, -36, 36, 72].map((x) => lantern(x, -35, 0.8)).join('') +
  lantern(-54, -88, 0.6) +
  lantern(54, -88, 0.6) +
  jar(-92) +
  jar(-76, 0.8) +
  jar(90, 0.9) +
  poles(2);

/**
 * Width of one scallop; an awning is this times its panels, so 6 panels span 108.
 */
const AWNING = 18;

/** A striped cloth over the counter, `panels` scallops wide. */
const awning = (cx: number, y: number, panels: number, colours: string[]) =>
  Array.from({ length: panels }, (_, i) => {
    // Counting from half the panels centres the row: with cx 0 and 6 panels the left edges run
    // from -54 to 36, and the last panel ends at 54. Each panel flares 2 units to the right at its
    // lower edge and the next one is painted over that lap. The curve back must stay AWNING + 2
    // long to end below the left corner. Colours repeat by remainder, so the list must not be
    // empty.
    const left = cx + (i - panels / 2) * AWNING;
    return (
      path`<path d="M${left},${y}h${AWNING}l2,15q-${AWNING / 2 + 1},8 -${AWNING + 2},0Z" fill="${colours[i % colours.length]}" ` +
      path`stroke="${LINE}" stroke-width="1.6"/>`
    );
  }).join('');

/**
 * Here `fruit` is a colour. The fruits are painted before the box, whose top edge at -14 hides the
 * lower part of the front row: a fruit centred at -15 with radius 5 loses its last 4 units, and so
 * seems to lie inside.
 */
const crate = (x: number, fruit: string) =>
  place(
    x,
    0,
    [
      [-9, -15],
      [0, -17],
      [9, -15],
      [-4, -20],
      [5, -20],
    ]
      .map(([cx, cy]) => `<circle cx="${cx}" cy="${cy}" r="5" fill="${fruit}" stroke="${LINE}" stroke-width="1.2"/>`)
      .join('') +
      piece('M-16,-14H16L13,0H-13Z', { colour: '#a5743a', inlineWidth: 0, rim: 1.8, pattern: 'weave', patternOpacity: 0.5 }),
  );

/**
 * The sign comes after the upper hall because it hangs across that hall's foot at -66, covering
 * -68 to -44. The awning follows the lower hall and roof so that its cloth falls in front of both.
 */
const shop = () =>
  platform(0, 0, 190, 12) +
  hall(0, 0, 142, 42, { bays: 5, colour: '#9a5a24' }) +
  roof(0, -40, 194, 28, TILES.red, { ridge: 0.7 }) +
  hall(0, -66, 96, 24, { bays: 3, door: false, colour: '#9a5a24' }) +
  roof(0, -88, 150, 34, TILES.red, { ridge: 0.5 }) +
  awning(0, -38, 6, ['#c23a28', '#f3e6c8']) +
  board(0, -56, '百货', '#175246') +
  crate(-74, '#e0703a') +
  crate(72, '#8ab04a') +
  lantern(-66, -36, 0.8) +
  lantern(66, -36, 0.8);

/**
 * Stands with its feet at x,y. Legs, bowl, lid and knob follow from the bottom up, the bowl
 * overlapping the legs by 2. The knob gives no cx, which SVG reads as 0, the middle.
 */
export const incenseBurner = (x: number, y: number, scale = 1) =>
  place(
    x,
    y,
    piece('M-12,0L-9,-10H9L12,0H8L6,-6H-6L-8,0Z', { fill: BRONZE, inlineWidth: 0, rim: 1.8 }) +
      piece('M-15,-22H15C15,-10 9,-8 0,-8C-9,-8 -15,-10 -15,-22Z', { fill: BRONZE, inlineWidth: 0.8, rim: 1.8 }) +
      piece('M-13,-23C-12,-32 12,-32 13,-23Z', { fill: BRONZE, inlineWidth: 0, rim: 1.8 }) +
      `<circle cy="-32" r="3" fill="${COLOUR.gold}" stroke="${LINE}" stroke-width="1.4"/>`,
    { scale },
  );

/**
 * The y of a platform is its upper surface and its height runs downwards, so the three terraces
 * meet exactly: -29 + 13 = -16 and -16 + 14 = -2. The lowest hall stands on the top one at -29.
 * The gold ball, centred at -181 with radius 7, touches -174, just over the tip of the last roof
 * at -175.
 */
const temple = () =>
  platform(0, -2, 236, 16, { colour: '#e6dcc4' }) +
  platform(0, -16, 190, 14, { colour: '#eee6d2' }) +
  platform(0, -29, 150, 13, { colour: '#f4eede' }) +
  hall(0, -29, 104, 38, { bays: 5, colour: '#2f7f6a' }) +
  roof(0, -65, 164, 26, TILES.blue, { ridge: 0.56, horns: false }) +
  hall(0, -89, 74, 18, { bays: 3, door: false, colour: '#2f7f6a' }) +
  roof(0, -105, 126, 24, TILES.blue, { ridge: 0.46, horns: false }) +
  hall(0, -127, 46, 14, { bays: 3, door: false, colour: '#2f7f6a' }) +
  roof(0, -139, 92, 36, TILES.blue, { ridge: 0.08, horns: false }) +
  `<circle cy="-181" r="7" fill="${COLOUR.gold}" stroke="${LINE}" stroke-width="2"/><path d="M0,-174V-188" stroke="${LINE}" ` +
  `stroke-width="1.4"/>` +
  incenseBurner(-88, 0, 0.95) +
  incenseBurner(88, 0, 0.95);

/** The bronze sparrow that gives the terrace its name, wings open; drawn larger it wants a thinner line. */
export const sparrow = (x: number, y: number, line = 2) =>
  place(
    x,
    y,
    piece('M-2,0C-14,-6 -26,-20 -30,-34C-18,-32 -8,-24 -2,-14C2,-26 14,-36 26,-38C24,-24 14,-8 4,0Z', {
      fill: BRONZE,
      inlineWidth: line / 2,
      rim: line,
    }) +
      piece('M-6,2C-10,-8 -4,-18 4,-18C6,-24 14,-24 16,-19L22,-17L16,-15C16,-6 10,2 4,4L-18,10C-16,4 -12,2 -6,2Z', {
        fill: BRONZE,
        inlineWidth: line / 2,
        rim: line,
      }) +
      `<circle cx="11" cy="-19" r="1.5" fill="${LINE}"/>`,
  );

/**
 * The halls stand on the wall at -80, where the green band hides the wall's upper edge at -74. The
 * stairs come late because they run in front of the wall: 88 down from -74 ends at 14, the foot of
 * the platform.
 */
const terrace = () => {
  const wall = 'M-150,0L-132,-74H132L150,0Z';
  // y is negative, so a course gets shorter the higher it lies: at -16 it runs from -142.4 to
  // 142.4, at -62 from -137.8 to 137.8.
  const courses = [-16, -32, -48, -62].map((y) => `M${-144 - y * 0.1},${y}H${144 + y * 0.1}`).join('');
  return (
    platform(0, 0, 320, 14) +
    piece(wall, { fill: linear(['#c9b48a', '#9a8360', '#6d5942']), inlineWidth: 1.4, inline: '#f0e2bc', rim: 2.4 }) +
    `<path d="${courses}" stroke="#54453a" stroke-width="1.5" opacity=".55" stroke-dasharray="22 4"/>` +
    `<rect x="-136" y="-80" width="272" height="8" fill="#2f7a68" stroke="${LINE}" stroke-width="1.6"/><rect x="-136" y="-79" ` +
    `width="272" height="6" fill="${pattern('coin', { colour: COLOUR.goldLight, width: 1, opacity: 0.9, scale: 0.36 })}"/>` +
    hall(-104, -80, 46, 26, { bays: 3, door: false, colour: '#7d1d15' }) +
    roof(-104, -104, 78, 28, TILES.green, { ridge: 0.3, horns: false }) +
    hall(104, -80, 46, 26, { bays: 3, door: false, colour: '#7d1d15' }) +
    roof(104, -104, 78, 28, TILES.green, { ridge: 0.3, horns: false }) +
    hall(0, -80, 126, 38, { bays: 5 }) +
    roof(0, -116, 188, 28, TILES.green, { ridge: 0.66 }) +
    hall(0, -142, 80, 22, { bays: 3, door: false }) +
    roof(0, -162, 136, 36, TILES.green, { ridge: 0.4 }) +
    sparrow(0, -202) +
    stairs(0, -74, 40, 88) +
    lantern(-50, -113, 0.8) +
    lantern(50, -113, 0.8)
  );
};

/**
 * Crates stand 30 apart around the middle: two go to -15 and 15, a single one to 0, while three
 * would put the outer ones on the posts. The cloth top is painted last to cover the seam at -46
 * and takes the first colour, so `colours` needs at least one entry.
 */
export const stall = (x: number, colours: string[], fruit: string[]) =>
  place(
    x,
    0,
    stroked('M-30,0V-44M30,0V-44', '#8a5a30', 2.4) +
      fruit.map((colour, i) => crate((i - (fruit.length - 1) / 2) * 30, colour)).join('') +
      awning(0, -46, 4, colours) +
      piece('M-40,-46L-30,-62H30L40,-46Z', { colour: colours[0], inlineWidth: 1, rim: 2 }),
  );

/**
 * Each stall reaches 40 to either side of its place, so those at 78 and -78 end at 118, exactly
 * the edge of the platform, and cover the outer 10 units of the hall behind them.
 */
const market = () =>
  platform(0, 0, 236, 12, { steps: false }) +
  hall(0, 0, 96, 44, { bays: 3, colour: '#9a5a24' }) +
  roof(0, -42, 144, 34, TILES.slate, { ridge: 0.6 }) +
  stall(-78, ['#c23a28', '#f3e6c8'], ['#e0703a', '#8ab04a']) +
  stall(78, ['#2f8a76', '#f3e6c8'], ['#e8b85c', '#c2506a']) +
  lantern(-34, -38, 0.8) +
  lantern(34, -38, 0.8) +
  poles(6);

const brokenPillar = (x: number, height: number) => {
  // The jagged top climbs beyond `height`: its steps add up to 13 across and 8 up, so a pillar of
  // 56 peaks at 64. The closing V0 comes down at x + 6.
  const shaft = path`M${x - 7},0V${-height}l4,-5l4,4l5,-7V0Z`;
  return piece(shaft, { fill: linear(['#e0d2ac', '#a8946c', '#7a664a'], 0, 0, 1, 0), inlineWidth: 0, rim: 2 });
};

const ruins = () => {
  const mound = 'M-116,0C-112,-40 -92,-74 -62,-86C-44,-116 -14,-126 10,-118C44,-122 70,-100 78,-74C102,-62 112,-30 116,0Z';
  // The lit opening, 76 wide. Two door leaves are painted over it afterwards and leave a gap from
  // -18 to 18 at the ground, so the glow shows only between them.
  const gate = 'M-38,0V-62H38V0Z';
  return (
    piece(mound, { fill: linear(['#5f9a86', '#2f7f7a@.45', '#2a5a66']), inlineWidth: 1.2, inline: '#e9c06a', rim: 2.2 }) +
    '<path d="M-84,-8C-86,-34 -76,-56 -62,-70M-52,-84C-46,-98 -34,-106 -22,-108M82,-8C86,-32 80,-52 68,-66M30,-110C44,-106 ' +
    '54,-96 60,-84" fill="none" stroke="#163f46" stroke-width="1.8" opacity=".6" stroke-linecap="round"/>' +
    piece('M-56,0V-66H56V0Z', {
      fill: linear(['#c9b890', '#98835e', '#6a563e']),
      inlineWidth: 1.4,
      inline: '#efe2bc',
      rim: 2.4,
    }) +
    piece(gate, {
      fill: radial(['#c8ffe0', '#3fae8e@.4', '#0f3a38'], 0.5, 0.72, 0.7),
      inlineWidth: 1.6,
      inline: '#6a563e',
      rim: 2.4,
    }) +
    piece('M-18,0V-44L-22,-62H-38V0ZM18,0V-44L22,-62H38V0Z', { fill: linear(['#8a7658', '#5f4d3a']), inlineWidth: 0, rim: 1.8 }) +
    piece('M-68,-64H68L60,-84H-60Z', {
      fill: linear(['#e6d8b2', '#a8946c']),
      inlineWidth: 0,
      rim: 2.4,
      pattern: 'cloud',
      patternColour: '#6a563e',
      patternOpacity: 0.7,
      patternScale: 0.7,
    }) +
    `<circle cy="-74" r="8" fill="${BRONZE}" stroke="${LINE}" stroke-width="2"/><circle cy="-74" r="3" fill="#c8ffe0"/>` +
    brokenPillar(-84, 56) +
    brokenPillar(86, 36) +
    brokenPillar(-104, 20) +
    '<path d="M-56,-66C-60,-48 -52,-44 -56,-30M50,-66C56,-54 48,-48 52,-36" fill="none" stroke="#3f7a4a" stroke-width="3.4" ' +
    'stroke-linecap="round"/>' +
    platform(0, 0, 150, 10)
  );
};

/**
 * A hammer lies above the anvil's face; its head is painted after the handle and hides the
 * handle's upper end.
 */
const anvil = (x: number) =>
  place(
    x,
    0,
    piece('M-20,-26H18C18,-20 10,-18 6,-16V-8L12,0H-12L-6,-8V-16C-14,-16 -22,-20 -20,-26Z', {
      fill: linear(['#c8d2d8', '#6a7880', '#3a444a']),
      inlineWidth: 0.8,
      rim: 2,
    }) +
      stroked('M-2,-40L12,-30', '#a5622a', 2.4) +
      piece('M-10,-46L2,-40L-3,-31L-15,-37Z', { fill: '#8a969c', inlineWidth: 0, rim: 1.8 }),
  );

/**
 * The chimney is painted first because it stands behind the house: the roof reaches about -86 and
 * hides its lower part, leaving the upper 18 units and the cap in view. The fire is painted over
 * the front of the hall, then the flames over the fire.
 */
const forge = () =>
  piece('M40,-46V-104H68V-46Z', { colour: '#7a6454', inlineWidth: 0, rim: 2.2 }) +
  piece('M36,-104H72V-112H36Z', { colour: '#8d7664', inlineWidth: 0, rim: 2 }) +
  platform(0, 0, 196, 13) +
  hall(0, 0, 146, 46, { bays: 3, colour: '#5a4034', light: '#ff9a3a' }) +
  `<rect x="-23" y="-42" width="46" height="42" fill="${radial(['#fff6b0', '#ff8a1e', '#8a1c08'], 0.5, 0.8, 0.7)}" ` +
  `stroke="${LINE}" ` +
  `stroke-width="2.4"/>` +
  '<path d="M-12,0C-16,-12 -8,-14 -8,-24C0,-18 -2,-10 2,-8C4,-14 8,-16 8,-22C16,-12 14,-4 11,0Z" fill="#fff0a0" opacity=".9"/>' +
  roof(0, -44, 206, 42, TILES.slate, { ridge: 0.52 }) +
  anvil(84) +
  weaponRack(-86) +
  lantern(-48, -40, 0.8) +
  lantern(48, -40, 0.8);

/** The great tripod: who asks for its weight asks for the realm. */
export const tripod = (x: number, y: number) =>
  place(
    x,
    y,
    piece('M-26,-20L-32,0H-22L-16,-18ZM26,-20L32,0H22L16,-18ZM-6,-16H6V0H-6Z', { fill: BRONZE, inlineWidth: 0, rim: 2 }) +
      piece('M-38,-54H38C40,-26 26,-12 0,-12C-26,-12 -40,-26 -38,-54Z', {
        fill: BRONZE,
        inlineWidth: 1.4,
        rim: 2.4,
        pattern: 'cloud',
        patternColour: '#d8f0dc',
        patternOpacity: 0.5,
        patternScale: 0.7,
      }) +
      piece('M-42,-60H42V-52H-42Z', { fill: BRONZE, inlineWidth: 1, rim: 2 }) +
      stroked('M-32,-60V-76H-20V-60M32,-60V-76H20V-60', '#6fb09a', 4),
  );

/**
 * The three steps meet edge to edge as in the temple, and the tripod's y is the surface of the top
 * one, -29.
 */
const contestStage = () =>
  platform(0, 0, 250, 14, { colour: '#d2b98a' }) +
  platform(0, -15, 200, 15, { colour: '#dcc69a' }) +
  platform(0, -29, 146, 14, { colour: '#e6d4ae' }) +
  tripod(0, -29) +
  poles(9);

/**
 * The origin lies inside the drum, not at its foot: the body ends 30 * scale below y, so a caller
 * has to lift it by that much. The nails rise from 1 in the middle to -2.6 at the outer ones,
 * bending the row like the rim of the skin.
 */
export const drum = (x: number, y: number, scale: number) =>
  place(
    x,
    y,
    piece('M-36,-18C-44,0 -44,16 -36,30H36C44,16 44,0 36,-18Z', { colour: '#b3261e', pattern: 'cloud', patternOpacity: 0.35 }) +
      `<ellipse cy="-18" rx="37" ry="14" fill="${radial(['#fff6dc', '#e8cf98'])}" stroke="${COLOUR.ink}" stroke-width="3"/>` +
      `<ellipse cy="-18" rx="30" ry="10" fill="none" stroke="#c2924a" stroke-width="2"/>` +
      [-30, -15, 0, 15, 30]
        .map(
          (at) =>
            path`<circle cx="${at}" cy="${1 - Math.abs(at) * 0.12}" r="2.8" fill="${COLOUR.gold}" ` +
            path`stroke="${COLOUR.ink}" stroke-width="1.2"/>`,
        )
        .join(''),
    { scale },
  );

const arena = () => {
  // The rails stop at 50 on either side, which leaves an opening of 100 in the middle for the
  // drum.
  const fence = 'M-112,-4V-34M-76,-4V-34M112,-4V-34M76,-4V-34M-112,-26H-50M112,-26H50';
  return (
    hall(0, -4, 92, 54, { bays: 3, door: false, colour: '#7d1d15' }) +
    roof(0, -56, 150, 36, TILES.night, { ridge: 0.56 }) +
    platform(0, -4, 246, 22, { colour: '#d2a978' }) +
    stroked(fence, '#c23a28', 3) +
    poles(10) +
    drum(0, -26, 0.66) +
    stroked('M-36,-54L-14,-42M36,-54L14,-42', '#d9a05a', 2.6) +
    weaponRack(-58) +
    weaponRack(58)
  );
};

/**
 * The corner towers start at -68, 10 below the top of the rampart at -78, so they are painted over
 * its upper edge. The sign covers -82 to -58, just over the crown of the gate at -60, and is
 * therefore drawn after the gate.
 */
const fortress = () =>
  platform(0, 0, 370, 14) +
  rampart(0, 0, 350, 78) +
  [-140, 140]
    .map(
      (x) =>
        hall(x, -68, 52, 28, { bays: 3, door: false, colour: '#7d1d15' }) +
        roof(x, -94, 84, 30, TILES.night, { ridge: 0.36, horns: false }),
    )
    .join('') +
  archedGate(0, 0, 66, 60) +
  board(0, -70, '虎牢关', '#7d1d15') +
  hall(0, -84, 160, 32, { bays: 5, door: false }) +
  roof(0, -114, 222, 28, TILES.night, { ridge: 0.7 }) +
  hall(0, -140, 104, 20, { bays: 5, door: false }) +
  roof(0, -158, 168, 40, TILES.night, { ridge: 0.5 }) +
  lantern(-56, -111, 0.8) +
  lantern(56, -111, 0.8) +
  poles(11);

const watchtower = () => {
  // The braces end on the leaning legs, which move in by 10 over a height of 92: at -28 a leg is
  // at about 27, at -62 at about 23. If the slope changes, these ends must follow.
  const legs = 'M-30,0L-20,-92M30,0L20,-92M-27,-28L23,-62M27,-28L-23,-62M-27,-28H27M-23,-62H23';
  return (
    platform(0, 0, 84, 9, { steps: false }) +
    stroked(legs, '#8a5a30', 4) +
    piece('M-36,-92H36V-84H-36Z', { colour: '#a5743a', inlineWidth: 0, rim: 2 }) +
    stroked('M-32,-92V-128M32,-92V-128M-32,-106H32', '#8a3a20', 2.4) +
    piece('M-11,-92V-108H11V-92Z', { colour: '#5a4a40', inlineWidth: 0, rim: 1.8 }) +
    '<path d="M-9,-106C-12,-116 -4,-118 -4,-125C2,-121 2,-115 4,-113C6,-117 8,-118 8,-121C13,-114 11,-108 9,-106Z" ' +
    'fill="#ffb03a" ' +
    'stroke="#c2401a" stroke-width="1.2"/>' +
    roof(0, -126, 94, 30, TILES.slate, { ridge: 0.24, horns: false })
  );
};

/** By the number of the town's slot. */
export const BUILDINGS: Record<number, () => string> = {
  1: generalsOffice,
  2: tavern,
  3: shop,
  4: temple,
  5: terrace,
  6: market,
  7: ruins,
  8: forge,
  9: contestStage,
  10: arena,
  11: fortress,
  12: watchtower,
};
