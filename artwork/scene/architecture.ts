/*
 * Turns numbers and colours into strings of SVG markup for roofs, halls, walls, gates, bridges,
 * flags and lights. Nothing is kept between calls: a caller joins the returned strings, and
 * whatever is joined later is painted over what came before, so the order of the parts decides
 * what hides what. Since y grows downwards, heights are subtracted from the foot or lower edge a
 * caller passes in; platform and stairs instead start at their upper edge and grow down. Small
 * drawings such as the lantern, pole and cloth are made around 0,0 and moved into position with
 * place.
 */
import { COLOUR, darker, lighter } from '../kit/colours';
import { linear, pattern, piece, place, radial, text } from '../kit/svg';
import { path } from './path';

const LINE = '#1a0f0c';

/** Glazed tiles. */
export const TILES = {
  gold: '#c08a2e',
  blue: '#2f5f9a',
  teal: '#2c6f86',
  green: '#2f7a5e',
  moss: '#3b6f4e',
  slate: '#5d4a56',
  red: '#b9512c',
  night: '#2a5f78',
};

/**
 * Strokes the same path twice, dark first and gold on top, so the dark line shows as a rim of half
 * `rim` on both sides. With width 2.6 and rim 3.4 the dark stroke is 6 wide and leaves 1.7 on
 * either side of the gold.
 */
const goldLine = (d: string, width: number, rim = 3.4) =>
  `<path d="${d}" fill="none" stroke="${LINE}" stroke-width="${width + rim}" stroke-linecap="round"/>` +
  `<path d="${d}" fill="none" stroke="${COLOUR.gold}" stroke-width="${width}" stroke-linecap="round"/>`;

export interface RoofLook {
  /** Length of the ridge as a share of the width. */
  ridge?: number;
  /** How far the eaves' tips rise. */
  lift?: number;
  /** Horns on the ridge's ends. */
  horns?: boolean;
}

/** A tiled roof with swung eaves; (cx, y) is the middle of its lower edge. */
export function roof(cx: number, y: number, width: number, height: number, colour: string, look: RoofLook = {}): string {
  const { ridge = 0.46, lift = 10, horns = true } = look;
  // For cx 0, y -32, width 168 and height 34 the eaves run from -84 to 84, the ridge lies at -66
  // and spans 77.28 around the middle, and the tips sit at -42.
  const left = cx - width / 2;
  const right = cx + width / 2;
  const top = y - height;
  const tip = y - lift;
  const ridgeLeft = cx - (width * ridge) / 2;
  const ridgeRight = cx + (width * ridge) / 2;
  // Runs from the left tip to the right one and stays open, because it serves twice: as the start
  // of the outline, which goes on from the right tip, and alone as a gold line along the edge.
  // Closing it here would draw a chord between the tips.
  const eaves =
    path`M${left},${tip}C${left + width * 0.04},${y - lift * 0.2} ${left + width * 0.08},${y} ${left + width * 0.13},${y + 1}` +
    path`H${right - width * 0.13}C${right - width * 0.08},${y} ${right - width * 0.04},${y - lift * 0.2} ${right},${tip}`;
  const outline =
    eaves +
    path`C${right - width * 0.08},${tip - height * 0.06} ${ridgeRight + width * 0.06},${y - height * 0.5} ${ridgeRight},${top}` +
    path`H${ridgeLeft}C${ridgeLeft - width * 0.06},${y - height * 0.5} ${left + width * 0.08},${tip - height * 0.06} ` +
    path`${left},${tip}Z`;

  // About one seam for every 9 units: a width of 168 gives 19 rows and 18 seams. The first share
  // is 1/19 and the last 18/19, so no seam falls on the slanting sides, which the outline already
  // draws.
  const rows = Math.round(width / 9);
  const tiles = Array.from({ length: rows - 1 }, (_, i) => {
    const along = (i + 1) / rows;
    const from = ridgeLeft + (ridgeRight - ridgeLeft) * along;
    // The seams fan out: their upper ends share the short ridge, the lower ones run from about 6%
    // to 94% of the whole width.
    const to = left + width * (0.06 + 0.88 * along);
    const dx = to - from;
    return path`M${from},${top}C${from + dx * 0.25},${y - height * 0.55} ${from + dx * 0.6},${y - height * 0.22} ${to},${y}`;
  }).join('');
  // The same seams once dark and once light, the light ones shifted 1.4 to the left, which gives
  // the tiles a raised edge.
  const inside =
    `<path d="${tiles}" stroke="${darker(colour, 0.45)}" stroke-width="2" fill="none" opacity=".55"/>` +
    `<path d="${tiles}" stroke="${lighter(colour, 0.55)}" stroke-width=".8" fill="none" opacity=".8" ` +
    `transform="translate(-1.4,0)"/>`;

  return (
    piece(outline, { colour, inlineWidth: 0, rim: 2, inside }) +
    goldLine(eaves, 2.6) +
    goldLine(path`M${ridgeLeft - 2},${top}H${ridgeRight + 2}`, 3, 4) +
    (horns ? horn(ridgeLeft, top, -1) + horn(ridgeRight, top, 1) : '')
  );
}

/**
 * `side` is -1 or 1 and multiplies the horizontal offsets alone, so one outline serves both ends
 * of the ridge. As a const it exists only once the module has been evaluated, so roof must not be
 * called while this module is still loading.
 */
const horn = (x: number, y: number, side: number) =>
  path`<path d="M${x - side * 3},${y + 1}C${x + side * 2},${y - 2} ${x + side * 5},${y - 8} ` +
  path`${x + side},${y - 12}C${x + side * 8},${y - 12} ${x + side * 11},${y - 4} ${x + side * 6},${y + 2}Z" ` +
  `fill="${COLOUR.gold}" stroke="${LINE}" stroke-width="1.5"/>`;

export interface HallLook {
  /** The pillars' lacquer. */
  colour?: string;
  /**
   * Odd when a door is wanted, since the door needs a bay exactly in the middle.
   */
  bays?: number;
  door?: boolean;
  /** Lamplight behind the lattice. */
  light?: string;
}

/** One storey: pillars, lit lattice windows, a door in the middle bay. (cx, y) is the middle of its foot. */
export function hall(cx: number, y: number, width: number, height: number, look: HallLook = {}): string {
  const { colour = '#a52c20', bays = 3, door = true, light = '#ffd77a' } = look;
  const left = cx - width / 2;
  const top = y - height;
  const bay = width / bays;
  const wall =
    path`<rect x="${left}" y="${top}" width="${width}" height="${height}" ` +
    path`fill="${linear([darker(colour, 0.55), darker(colour, 0.25)])}" stroke="${LINE}" stroke-width="2"/>`;
  const windows = Array.from({ length: bays }, (_, i) => {
    // With 5 bays the door is at index 2. With 4 the middle is 1.5, which no index equals, so all
    // bays become windows even if `door` is true.
    const isDoor = door && i === (bays - 1) / 2;
    // One set of attributes for the light, the lattice and the frame, so that the three always
    // coincide. A door starts 3 below the top and ends at the foot; a window covers the part from
    // 14% to 80% of the height. Each keeps 3 units free on both sides, so a bay has to be wider
    // than 6: a width of 116 in 5 bays gives 23.2 each and openings of 17.2.
    const box =
      path`x="${left + i * bay + 3}" y="${top + (isDoor ? 3 : height * 0.14)}" width="${bay - 6}" ` +
      path`height="${isDoor ? height - 3 : height * 0.66}"`;
    return (
      `<rect ${box} rx="1.5" fill="${radial(['#fff6cf', light, '#e08a2c'], 0.5, 0.6, 0.8)}"/>` +
      `<rect ${box} fill="${pattern('weave', { colour: '#5a1d14', width: 1.6, opacity: 0.85, scale: 0.8 })}"/>` +
      `<rect ${box} fill="none" stroke="#4a1710" stroke-width="1.6"/>` +
      (isDoor ? path`<path d="M${left + (i + 0.5) * bay},${top + 3}V${y}" stroke="#4a1710" stroke-width="2"/>` : '')
    );
  });
  // One more than there are bays, each centred on a border between two. The outer two therefore
  // reach 2.6 beyond the wall.
  const pillars = Array.from(
    { length: bays + 1 },
    (_, i) =>
      path`<rect x="${left + i * bay - 2.6}" y="${top}" width="5.2" height="${height}" ` +
      path`fill="${linear([lighter(colour, 0.25), colour, darker(colour, 0.4)], 0, 0, 1, 0)}" stroke="${LINE}" ` +
      path`stroke-width="1"/>`,
  );
  // Straddles the upper edge from 3 above to 3 below and comes last, so it covers the pillars'
  // upper ends.
  const brackets =
    path`<rect x="${left - 3}" y="${top - 3}" width="${width + 6}" height="6" fill="#2f7a68" stroke="${LINE}" ` +
    path`stroke-width="1.2"/>` +
    path`<rect x="${left - 3}" y="${top - 2}" width="${width + 6}" height="4" ` +
    path`fill="${pattern('coin', { colour: COLOUR.goldLight, width: 0.9, opacity: 0.9, scale: 0.28 })}"/>`;
  return wall + windows.join('') + pillars.join('') + brackets;
}

const STONE = '#d9c49a';

/** A stone base below a building, its upper edge at `y`. */
export function platform(cx: number, y: number, width: number, height: number, { colour = STONE, steps = true } = {}): string {
  const left = cx - width / 2;
  const right = cx + width / 2;
  const base =
    path`<rect x="${left}" y="${y}" width="${width}" height="${height}" ` +
    path`fill="${linear([lighter(colour, 0.4), colour, darker(colour, 0.3)])}" stroke="#2b1a12" stroke-width="1.8"/>` +
    path`<path d="M${left},${y + 3.5}H${right}" stroke="#fff8e0" stroke-width="1.4" opacity=".8"/>`;
  // The flight is 5 taller than the base and so ends in front of its foot. A base of 150 x 9 gets
  // steps 36 wide at the top and 14 high.
  return steps ? base + stairs(cx, y, width * 0.24, height + 5, colour) : base;
}

/** A flight of steps that widens downwards. */
export function stairs(cx: number, y: number, width: number, height: number, colour = STONE): string {
  // Both are half widths measured from cx: a width of 36 gives 18 at the top and 24.12 at the
  // foot.
  const top = width / 2;
  const foot = width * 0.67;
  // At least three lines, however low the flight: a height of 14 would round to 2, one of 60 gives
  // 10.
  const treads = Math.max(3, Math.round(height / 6));
  const lines = Array.from({ length: treads }, (_, i) => {
    // The 0.8 keeps the last line off the lower edge: with three treads they lie at about 0.27,
    // 0.6 and 0.93 of the height. `half` grows by the same share, so each line ends on the
    // slanting sides.
    const along = (i + 0.8) / treads;
    const half = top + (foot - top) * along;
    return path`M${cx - half},${y + height * along}H${cx + half}`;
  }).join('');
  return (
    path`<path d="M${cx - top},${y}H${cx + top}L${cx + foot},${y + height}H${cx - foot}Z" fill="${lighter(colour, 0.35)}" ` +
    path`stroke="#2b1a12" stroke-width="1.4"/>` +
    `<path d="${lines}" stroke="#8d7448" stroke-width="1.2"/>`
  );
}

/** A lit lantern with its glow, hung at (x, y). */
export const lantern = (x: number, y: number, scale = 1) =>
  place(
    x,
    y,
    `<circle r="17" cy="8" fill="${radial(['#ff9a3c@0@.6', '#ff9a3c@1@0'])}"/><path d="M0,-6V0" stroke="${LINE}" ` +
      `stroke-width="1.6"/>` +
      `<path d="M-7,2C-10,6 -10,12 -7,15L7,15C10,12 10,6 7,2Z" ` +
      `fill="${radial(['#ffe08a', '#f0502e', '#a81c14'], 0.5, 0.5, 0.6)}" ` +
      `stroke="#3a0d08" stroke-width="1.2"/>` +
      `<path d="M-5,1H5M-5,16H5" stroke="${COLOUR.gold}" stroke-width="2.4"/><path d="M0,17V24" stroke="#d8402f" ` +
      `stroke-width="2"/>`,
    { scale },
  );

/**
 * The foot is at 0,0 and the pole grows into negative y, so place can set it down by its foot.
 */
const pole = (height: number) =>
  `<path d="M0,0V${-height}" stroke="${LINE}" stroke-width="4.4" stroke-linecap="round"/>` +
  `<path d="M0,0V${-height}" stroke="#8a5a30" stroke-width="2"/>` +
  `<circle cy="${-height - 2}" r="3" fill="${COLOUR.gold}" stroke="${LINE}" stroke-width="1"/>`;

/** A pole without its cloth: for flags that move. */
export const flagpole = (x: number, y: number, height: number, scale = 1) => place(x, y, pole(height), { scale });

/**
 * The cloth of a flag, 27 x 30, its upper left corner at 0,0. `sway` runs from 0 to 1 through one wave of the wind.
 */
export function flag(colour: string, sign = '', sway = 0): string {
  // A full sine wave, so `sway` 0 and 1 give the same cloth and a loop closes without a jump. A
  // larger `lag` lets a part follow later: the loose end (0.4) trails the part near the pole
  // (0.15).
  const swing = (lag: number) => Math.sin((sway - lag) * Math.PI * 2);
  const near = swing(0.15) * 1.6;
  const far = swing(0.4) * 3;
  // Even at `sway` 0 the cloth is not flat: the sine is -1 here and the reach 23.6 instead of 25.
  const reach = 25 + swing(0.25) * 1.4;
  // The edge at the pole stays fixed from 0,0 to 0,30 while the rest moves. The notch between the
  // two tips is made by the point at `reach - 2`.
  const outline =
    path`M0,0C${reach * 0.35},${near * 1.3} ${reach * 0.7},${2 + far * 1.2} ` +
    path`${reach},${2 + far}L${reach - 2},${14 + far * 0.8}L${reach + 2},${26 + far}` +
    path`C${reach * 0.7},${28 + far * 1.2} ${reach * 0.35},${30 + near * 1.3} 0,30Z`;
  // Moved by `near` as well, so the sign rides with the cloth around it.
  const letter = sign && text(12, 21 + near, sign, { face: 'brush', size: 18, anchor: 'middle', colour: '#fff3cf' });
  return piece(outline, { colour, inlineWidth: 1.2, rim: 1.8 }) + letter;
}

/** A flag on its pole, which stands at (x, y). */
export const banner = (x: number, y: number, height: number, colour: string, sign = '', scale = 1) =>
  place(x, y, pole(height) + place(1, 4 - height, flag(colour, sign)), { scale });

/** An arched footbridge with a red rail. */
export function bridge(fromX: number, fromY: number, toX: number, toY: number, rise = 16): string {
  const middleX = (fromX + toX) / 2;
  // A quadratic curve passes its middle halfway between the chord and the control point, hence
  // twice the rise: 16 puts the control point 32 up and the deck 16.
  const middleY = (fromY + toY) / 2 - rise * 2;
  const arc = (up: number) => path`M${fromX},${fromY - up}Q${middleX},${middleY - up} ${toX},${toY - up}`;
  const stroke = (d: string, colour: string, width: number, dashes = '') =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"${dashes && ` stroke-dasharray="${dashes}"`}/>`;
  const length = Math.hypot(toX - fromX, toY - fromY);
  // Measured along the straight line between the ends, not along the arc. A length of 100 gives 4
  // gaps and 5 posts; even a tiny bridge has 2 gaps.
  const gaps = Math.max(2, Math.round(length / 26));
  const posts = Array.from({ length: gaps + 1 }, (_, i) => {
    const t = i / gaps;
    const u = 1 - t;
    // The formula of the curve that arc(0) draws, with the same control point. If one changes, the
    // other must too, or the posts leave the deck.
    const x = u * u * fromX + 2 * u * t * middleX + t * t * toX;
    const y = u * u * fromY + 2 * u * t * middleY + t * t * toY;
    return path`M${x},${y - 3}V${y - 17}`;
  }).join('');
  // From below to above: dark edge, deck, planks, posts, rail. The rail runs 14 above the deck and
  // is painted last, crossing the posts just below their tops at 17.
  return (
    stroke(arc(0), LINE, 15) +
    stroke(arc(0), '#e6cf9c', 11) +
    stroke(arc(0), '#b08a4e', 11, '2 7') +
    stroke(posts, LINE, 4.6) +
    stroke(posts, '#c23a28', 2.2) +
    stroke(arc(14), LINE, 5) +
    stroke(arc(14), '#c23a28', 2.8)
  );
}

/** A crenellated stone wall, (cx, y) the middle of its foot. */
export function rampart(cx: number, y: number, width: number, height: number): string {
  const left = cx - width / 2;
  const merlon = 16;
  // As many gaps as fit at the merlon's width, then `step` stretches them so that the last merlon
  // ends at the right edge. A width of 430 gives 12 gaps and a step of 34.5, and 12 * 34.5 + 16 is
  // 430 again. One gap needs a width of at least 48.
  const gaps = Math.floor((width - merlon) / (merlon * 2));
  const step = (width - merlon) / gaps;
  let outline = path`M${left},${y}V${y - height}`;
  // Relative moves: each round goes 10 down and 10 up again, so it ends at the height where the
  // next merlon starts.
  for (let i = 0; i < gaps; i++) outline += path`h${merlon}v10h${step - merlon}v-10`;
  outline += path`h${merlon}V${y}Z`;
  // A height of 74 gives three courses, 12, 28 and 44 above the foot. The highest stays at least
  // 16 below the top and so clear of the notches, which are 10 deep. Odd courses start 10 further
  // right, which staggers the breaks in their dashes.
  const courses = Array.from(
    { length: Math.floor((height - 12) / 16) },
    (_, i) => path`M${left + 6 + (i % 2) * 10},${y - 12 - i * 16}H${cx + width / 2 - 6}`,
  ).join('');
  return (
    piece(outline, { fill: linear(['#b7a68a', '#8d7a62', '#5f4d3e']), inlineWidth: 1.4, inline: '#e8d9b4', rim: 3 }) +
    `<path d="${courses}" stroke="#54453a" stroke-width="1.6" opacity=".6" stroke-dasharray="20 4"/>`
  );
}

/** A studded double door below an arch, (cx, y) the middle of its foot. */
export function archedGate(cx: number, y: number, width: number, height: number): string {
  const half = width / 2;
  // Where the straight sides end. The arch adds `half * 0.87`, so its crown lies exactly at
  // `height`: a gate of 84 x 64 has sides of 27.46 and an arch of 36.54. The height must not be
  // less than that arch.
  const spring = height - half * 0.87;
  const outline = path`M${cx - half},${y}V${y - spring}A${half},${half * 0.87} 0 0 1 ${cx + half},${y - spring}V${y}Z`;
  // Shares of the half width and of the height. No column lies at 0, where the seam between the
  // two doors runs.
  const studs = [-0.67, -0.33, 0.33, 0.67].flatMap((column) =>
    [0.15, 0.38, 0.6].map(
      (row) => path`<circle cx="${cx + column * half}" cy="${y - row * height}" r="2" fill="${COLOUR.gold}"/>`,
    ),
  );
  return (
    piece(outline, { fill: linear(['#3a1510', '#8a2a1c']), inlineWidth: 2, inline: COLOUR.gold, rim: 3 }) +
    path`<path d="M${cx},${y - height}V${y}" stroke="#1a0806" stroke-width="2.4"/>` +
    studs.join('')
  );
}

// ---- inside ----

/** Lamplight on a wall or a floor. */
export const glow = (x: number, y: number, radius: number, strength: number, colour = '#ffb45a') =>
  path`<circle cx="${x}" cy="${y}" r="${radius}" fill="${radial([`${colour}@0@${strength}`, `${colour}@1@0`])}"/>`;

/** A carved beam across a room, as wide as the screen. */
export const beam = (y: number, height: number) =>
  piece(path`M-10,${y}H730V${y + height}H-10Z`, {
    fill: linear(['#8a3a20', '#5a2114@.5', '#2c0f0a']),
    pattern: 'coin',
    patternColour: '#ffb46a',
    patternOpacity: 0.22,
    patternScale: 0.9,
    inline: COLOUR.gold,
    inlineWidth: 1.6,
    rim: 3,
  });
