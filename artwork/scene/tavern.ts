/*
 * Draws an inn at night as layers of SVG markup, and the hostess as a picture of her own that
 * tavern() doesn't include. The layers share one frame of 720 by 1600 and meet at two heights, the
 * top of the counter and the start of the floor. tavern() stacks them from the wall forward and
 * lays the shading over everything. The two pictures for the ends of tall phones reuse the same
 * layer functions in the same frame, so a change to a wall, floor or light shows in both places.
 */
import { MOTIFS } from '../icons/motifs';
import { COLOUR, darker } from '../kit/colours';
import { clip, linear, piece, place, radial, text } from '../kit/svg';
import { figure } from '../puppet/figure';
import type { Look } from '../puppet/look';
import { OUTFIT } from '../puppet/outfits';
import { plaqueOutline } from '../ui/shapes';
import { beam, glow, hall, lantern, roof, TILES } from './architecture';
import { mountains } from './mountains';
import { path } from './path';
import { plum } from './plants';
import { cloud } from './sky';

/** The inn at night, as tall as the tallest phones: the middle 1280 are seen on every one. */
export const TAVERN = { width: 720, height: 1600, edge: 160 };

const WOOD = '#6a2c1a';
/**
 * The centre lies 16 above the counter's top, so little more than the upper half of the window is
 * seen. Counter and floor hide the rest, down to 706 + 192 = 898.
 */
const NIGHT = { x: 360, y: 706, radius: 192 };
/** The upper edge of the counter, behind which the hostess stands. */
const COUNTER = 722;
/**
 * Wall, pillars and counter end here and the floor begins, without overlap.
 */
const FLOOR = 870;

/**
 * The joints stop at the counter, which covers the wall below it. Each is a dark line with a thin
 * light one 2.4 to its right, like the lit edge of a board.
 */
function wall(): string {
  const boards = Array.from({ length: 19 }, (_, i) => `M${i * 40},0V${COUNTER}`).join('');
  return (
    `<rect width="${TAVERN.width}" height="${FLOOR}" fill="${linear(['#160807', '#3a1610@.22', '#63291a@.6', '#3c1711'])}"/>` +
    `<path d="${boards}" stroke="#1a0806" stroke-width="2.4" opacity=".55"/>` +
    `<path d="${boards}" stroke="#a5552c" stroke-width="1" opacity=".35" transform="translate(2.4,0)"/>`
  );
}

/** The round window: the town under the moon. */
function night(): string {
  const { x, y, radius } = NIGHT;
  // Two half arcs, because a single arc can't return to its own starting point. As a path, the
  // circle serves both for clipping the view and for the frame.
  const circle = path`M${x - radius},${y}A${radius},${radius} 0 0 1 ${x + radius},${y}A${radius},${radius} 0 0 1 ${x - radius},${y}Z`;
  // Everything follows from width: for 130 the hall gets 93.6 by 31.2, and the roof sits 28.6
  // above the foot, a little lower than the hall is high, so that no gap shows.
  const house = (cx: number, foot: number, width: number, tiles: string) =>
    hall(cx, foot, width * 0.72, width * 0.24, { bays: 3, door: false }) +
    roof(cx, foot - width * 0.22, width, width * 0.24, tiles);
  // The sky fills just the upper half of the circle; the counter hides nearly all below it.
  const view =
    `<rect x="${x - radius}" y="${y - radius}" width="${radius * 2}" height="${radius}" ` +
    `fill="${linear(['#0d1c3c', '#23467a@.5', '#7d7ba0@.9', '#b98a72'])}"/>` +
    glow(x + 104, y - 96, 110, 0.75, '#fff2c4') +
    path`<circle cx="${x + 104}" cy="${y - 96}" r="34" fill="${radial(['#fffbe6', '#ffeeb8'])}"/>` +
    mountains(x, y + 6, 440, 100, 5, { colours: ['#27476a', '#1f3c5c'], count: 6, mist: '#7d7ba0' }) +
    cloud(x - 88, y - 128, { scale: 0.6, colour: '#8fa3c4', opacity: 0.8 }) +
    house(x - 112, y + 6, 130, TILES.night) +
    house(x + 118, y + 10, 140, TILES.slate) +
    place(x - 170, y + 12, plum(0, 0, 3), { scale: 1.7 });
  // All rings are strokes centred on the same circle, so they must be drawn from wide to narrow.
  // Ink of 30 under red of 24 leaves 3 of ink on either side.
  const frame = (width: number, colour: string) => `<path d="${circle}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return (
    `<g clip-path="${clip(circle)}">${view}</g>` +
    frame(30, COLOUR.ink) +
    frame(24, '#8a2a1c') +
    frame(15, darker('#8a2a1c', 0.3)) +
    frame(3, COLOUR.gold)
  );
}

/**
 * Starts at -10 to keep the upper rim out of the picture.
 */
const pillar = (x: number) =>
  piece(path`M${x - 22},-10H${x + 22}V${FLOOR}H${x - 22}Z`, {
    fill: linear(['#5e100d', '#c23a28@.4', '#8d1d16@.7', '#3c0a08'], 0, 0, 1, 0),
    inlineWidth: 0,
    rim: 3,
  });

/** A board with sealed jars. */
const shelf = (x: number, y: number, dyes: string[], signs: string) =>
  dyes.map((dye, i) => place(x - 34 + i * 34, y - 19, MOTIFS.wineJar(3, dye, signs[i]), { scale: 0.42 })).join('') +
  piece(path`M${x - 60},${y}H${x + 60}V${y + 11}H${x - 60}Z`, { colour: WOOD, inlineWidth: 1, inline: '#d8a45a', rim: 2.4 });

/** The house's name over the door. */
const sign = () =>
  path`<path d="M282,230V300M438,230V300" stroke="#120705" stroke-width="4"/>` +
  piece(plaqueOutline(236, 86, 242, 296), {
    fill: linear(['#4a2119', '#1c0c09']),
    inline: COLOUR.gold,
    inlineWidth: 2.4,
    rim: 3.6,
  }) +
  text(363, 358, '酒肆', {
    face: 'brush',
    size: 52,
    anchor: 'middle',
    colour: '#ffe08e',
    outline: '#3a0a07',
    outlineWidth: 5,
    letterSpacing: 8,
  });

const LAMPS = [176, 544];
const LAMP_Y = 300;
/**
 * Separate from the lamps, since tavernRoof() shows the cords without them. Both use LAMPS and
 * LAMP_Y, so each cord ends where its lantern is placed.
 */
const cords = () => path`<path d="${LAMPS.map((x) => `M${x},0V${LAMP_Y}`).join('')}" stroke="#120705" stroke-width="2.4"/>`;
const lamps = () => LAMPS.map((x) => glow(x, LAMP_Y + 20, 120, 0.42) + lantern(x, LAMP_Y, 2.8)).join('');

function counter(): string {
  // Panels are 120 wide and 134 apart: the first starts at 32, the last ends at 688, which leaves
  // 32 at both ends.
  const panels = Array.from({ length: 5 }, (_, i) =>
    piece(path`M${32 + i * 134},${COUNTER + 42}H${152 + i * 134}V${FLOOR - 18}H${32 + i * 134}Z`, {
      fill: linear(['#7a1d14', '#4a100c']),
      pattern: 'flower',
      patternColour: '#ffb070',
      patternOpacity: 0.34,
      inline: COLOUR.gold,
      inlineWidth: 1.4,
      rim: 2.4,
    }),
  ).join('');
  // Reaches 10 beyond the picture on both sides so that its ends don't show.
  const board = piece(path`M-10,${COUNTER}H730V${COUNTER + 26}H-10Z`, {
    fill: linear(['#d08a4a', '#9a5628@.4', '#5c2a14']),
    inline: '#f2c98a',
    inlineWidth: 1.4,
    rim: 3,
  });
  return (
    `<rect y="${COUNTER}" width="720" height="${FLOOR - COUNTER}" fill="${linear(['#4a1c12', '#240d09'])}"/>${panels}${board}` +
    place(96, COUNTER - 22, MOTIFS.wineJar(3, '#8d1d16', '酒'), { scale: 0.78 }) +
    place(168, COUNTER - 9, MOTIFS.wineCup(), { scale: 0.42 }) +
    place(624, COUNTER - 20, MOTIFS.gourd(3, '#c8742a'), { scale: 0.72 }) +
    place(560, COUNTER - 9, MOTIFS.wineCup(), { scale: 0.42 })
  );
}

/**
 * The joints between boards lie 52 apart at the wall and 150 at the lower end, around an upright
 * one at 360 (i = 8). This gives the floor its depth.
 */
function floor(): string {
  const { width, height } = TAVERN;
  const boards = Array.from(
    { length: 17 },
    (_, i) => path`M${360 + (i - 8) * 52},${FLOOR}L${360 + (i - 8) * 150},${height}`,
  ).join('');
  // The distances grow towards the viewer (90, 130, 180, 200) to match the spreading boards.
  const joints = [930, 1020, 1150, 1330, 1530].map((y) => `M0,${y}H${width}`).join('');
  return (
    `<rect y="${FLOOR}" width="${width}" height="${height - FLOOR}" fill="${linear(['#7a3c20', '#5a2816@.3', '#2c110b@.75', '#160806'])}"/>` +
    `<path d="${boards}${joints}" stroke="#1f0b07" stroke-width="2.4" opacity=".5"/>`
  );
}

/**
 * Gives the edge for the cloth (inset 0) and for the gold line within it. With 26 the upper side
 * runs from 222 to 498 at y 945.6.
 */
function rug(): string {
  const outline = (inset: number) =>
    path`M${196 + inset},${930 + inset * 0.6}H${524 - inset}L${632 - inset * 1.3},${1400 - inset}H${88 + inset * 1.3}Z`;
  return (
    piece(outline(0), {
      fill: linear(['#a8301f', '#7a1812@.5', '#4c0d0a']),
      pattern: 'cloud',
      patternColour: '#ffb070',
      patternOpacity: 0.3,
      patternScale: 1.5,
      inline: COLOUR.gold,
      rim: 3,
    }) + `<path d="${outline(26)}" fill="none" stroke="${COLOUR.gold}" stroke-width="2" opacity=".7"/>`
  );
}

const JARS = ['#3a5f6e', '#8a5a2c', '#6a3a5a'];
/**
 * The right side mirrors the left in its dyes. toReversed() returns a copy; reverse() would turn
 * JARS itself round for every later drawing. Each string of signs needs one character per jar.
 */
const shelves = () =>
  shelf(92, 410, JARS, '春秋冬') +
  shelf(92, 596, JARS, '桂梅竹') +
  shelf(628, 410, JARS.toReversed(), '松菊兰') +
  shelf(628, 596, JARS.toReversed(), '雪月花');

/**
 * Darkens both ends and is clear between .16 and .7 of the height, from 256 to 1120.
 */
const shade = () =>
  `<rect width="${TAVERN.width}" height="${TAVERN.height}" ` +
  `fill="${linear(['#0c0405@0@.55', '#0c0405@.16@0', '#0c0405@.7@0', '#0c0405@1@.5'])}"/>`;
const lightOnWall = () => glow(360, 480, 420, 0.34);
const lightOnFloor = () => glow(360, 1080, 460, 0.3);
/**
 * Centred so near the edges that part of each shaft falls outside the picture.
 */
const pillars = () => pillar(6) + pillar(714);

/** Lanterns, a moon in the window, wine along the walls, and free ground where light can fall. */
export const tavern = (): string =>
  wall() +
  lightOnWall() +
  night() +
  shelves() +
  floor() +
  rug() +
  counter() +
  beam(44, 40) +
  beam(206, 28) +
  pillars() +
  cords() +
  lamps() +
  sign() +
  lightOnFloor() +
  shade();

/** All that reaches the ends of tall phones. */
export const tavernRoof = (): string => wall() + lightOnWall() + beam(44, 40) + pillars() + cords() + shade();
/**
 * Leaves out the rug and the counter, which belong to the middle.
 */
export const tavernFloor = (): string => floor() + lightOnFloor() + shade();

/**
 * The outfit is spread first, so the fields after it win over its own.
 */
const HOSTESS_LOOK: Look = {
  ...OUTFIT.lady,
  kingdom: 'wu',
  sex: 'f',
  accent: '#e3b15a',
  hat: 'buns',
  weapon: 'none',
  face: 'girl',
  stance: 'courtly',
};

/** Who pours the wine, as far as the counter doesn't hide her. */
export const HOSTESS = { width: 280, height: 206 };

/**
 * The figure is placed at y 396, 190 below the picture's lower edge, which cuts off whatever is
 * drawn down there. The jar comes second and so stands in front of her.
 */
export const hostess = (): string =>
  place(126, 396, figure(HOSTESS_LOOK), { scale: 1.22 }) +
  place(196, HOSTESS.height - 30, MOTIFS.wineJar(3, '#b3261e', '醉'), { scale: 0.66 });
