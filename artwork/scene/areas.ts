/*
 * Draws four lands in two ways from one table: small, as islands with a palace on a tall map, and
 * large, as a view of a gate and its wall. `lands` goes through the whole table, while `area`
 * picks one entry by its index; both take rocks and plants from the entry and the flag's colour
 * and sign from KINGDOM. `sea` is the map's backdrop and has to be painted before `lands`. Within
 * each picture the parts are joined from far to near.
 */
import { KINGDOM, type Kingdom } from '../kit/colours';
import { linear, place } from '../kit/svg';
import { archedGate, flag, hall, lantern, platform, rampart, roof, stairs } from './architecture';
import { isle, mountains } from './mountains';
import { path } from './path';
import { bamboo, pine, plum, willow } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/** The four secret areas: on one map, and each from nearby. */

interface Land {
  kingdom: Kingdom;
  /** On the map: the middle of its ground. */
  x: number;
  /**
   * Counted without the map's upper edge, which `lands` adds: 360 ends up at 520.
   */
  y: number;
  /** Rocks, and the light from nearby. */
  rocks: string[];
  /**
   * Colour stops from top to bottom. The last one carries no offset, because `area` also hands it
   * to the mountains as the colour of their mist.
   */
  sky: string[];
  ground: string[];
  /**
   * A function, so that each land brings its own plant while palace and view plant them all
   * through the same call.
   */
  grows: (x: number, y: number, seed: number, scale: number) => string;
}

/**
 * The order carries meaning: `area` finds a land by its position and gives index 2 water, a boat
 * and a redder sun, and `lands` derives the seeds of the islands from it. Moving an entry changes
 * those pictures.
 */
export const LANDS: readonly Land[] = [
  {
    kingdom: 'wei',
    x: 214,
    y: 360,
    rocks: ['#3a6a9a', '#5a8ab0', '#2f5a88'],
    sky: ['#7fa8cc', '#c8dce6@.6', '#eef0e6'],
    ground: ['#dfe8ea', '#9ab4c4'],
    grows: (x, y, seed, scale) => pine(x, y, seed, { scale, colour: '#2a5a6a' }),
  },
  {
    kingdom: 'shu',
    x: 512,
    y: 520,
    rocks: ['#2f7a5a', '#4a9a6a', '#2a6a5a'],
    sky: ['#7ab8a0', '#c8e0b0@.6', '#f2efc8'],
    ground: ['#a8c878', '#5a8a4a'],
    grows: (x, y, seed, scale) => bamboo(x, y, seed, { scale }),
  },
  {
    kingdom: 'wu',
    x: 208,
    y: 706,
    rocks: ['#2a7a8a', '#c8684a', '#2a6a7a'],
    sky: ['#e89a7a', '#f8d0a0@.6', '#fbe8c0'],
    ground: ['#7ac0b8', '#2f7a8e'],
    grows: (x, y, seed, scale) => willow(x, y, seed, { scale }),
  },
  {
    kingdom: 'qun',
    x: 510,
    y: 880,
    rocks: ['#a87a3a', '#c89a54', '#8a6230'],
    sky: ['#d8a05a', '#f2d898@.6', '#f8e8bc'],
    ground: ['#e0b878', '#a8743c'],
    grows: (x, y, seed, scale) => plum(x, y, seed, { scale }),
  },
];

export const MAP = { width: 720, height: 1600, edge: 160 };

/** Sea and clouds below the lands. */
export const sea = (): string =>
  `<rect width="${MAP.width}" height="${MAP.height}" fill="${linear(['#5aa0b8', '#a8d4cc@.3', '#f2e4b4@.62', '#e0b878'])}"/>` +
  waves(0, 330, MAP.width, 1270, 0.55) +
  sun(600, 330, 54, '#f0805a') +
  mountains(360, 470, 900, 190, 61, { colours: ['#8ab8c0', '#9ac8b8'], mist: '#d8e4c8' }) +
  cloud(60, 300, { scale: 1.4 }) +
  cloud(660, 690, { scale: 1.4, mirrored: true }) +
  cloud(70, 900, { scale: 1.3 }) +
  cloud(670, 1230, { scale: 1.7, mirrored: true }) +
  cloud(90, 1310, { scale: 1.9 }) +
  boat(380, 1060, { scale: 0.9 }) +
  boat(330, 640, { scale: 0.6, mirrored: true });

/**
 * Built around 0,0, with the storeys from below to above, as each covers a part of the one before.
 * The lower roof spans -32 to -66; the upper hall has its foot at -58 and so hides the middle of
 * that ridge. Each roof's edge lies 2 below the top of its hall, which leaves no slit between
 * them.
 */
function palace({ kingdom, grows }: Land): string {
  const { base, sign } = KINGDOM[kingdom];
  return (
    grows(-104, 8, 3, 1.15) +
    grows(108, 10, 7, 1.05) +
    platform(0, 0, 150, 9) +
    hall(0, 0, 116, 34, { bays: 5 }) +
    roof(0, -32, 168, 34, base) +
    hall(0, -58, 70, 22, { bays: 3, door: false }) +
    roof(0, -78, 112, 32, base) +
    lantern(-44, -26, 0.7) +
    lantern(44, -26, 0.7) +
    place(
      74,
      4,
      `<path d="M0,0V-92" stroke="#1a0f0c" stroke-width="5"/><path d="M0,0V-92" stroke="#8a5a30" stroke-width="2.4"/>${place(1, -90, flag(base, sign), { scale: 1.3 })}`,
    )
  );
}

/** All lands, as they lie on the map. */
export const lands = (): string =>
  LANDS.map((land, i) =>
    place(land.x, land.y + MAP.edge, isle(0, 0, 300, 130, 70 + i, { colours: land.rocks }) + palace(land)),
  ).join('');

/**
 * `area` writes 720 and 420 out in its own shapes, so a new size has to be changed there as well.
 */
export const VIEW = { width: 720, height: 420 };

/** An area from nearby. */
export function area(index: number): string {
  // Takes 0 to 3; for any other index there is no entry and the destructuring throws.
  const { kingdom, rocks, sky, ground, grows } = LANDS[index];
  const { base, sign } = KINGDOM[kingdom];
  // Everything but the sky, the sun and the clouds hangs on this height. The wall's foot is 16
  // below it at 242 and its top at 168; the hall above stands at 170, just overlapping the wall.
  const horizon = 226;
  // The waves of index 2 must follow the ground, which they cover from 212 down to the lower edge.
  // The last rectangle lies over everything and darkens the top and the bottom, with nothing at
  // 70% of the height.
  return (
    `<rect width="720" height="420" fill="${linear(sky)}"/>` +
    sun(604, 84, 36, index === 2 ? '#e0503a' : '#f0a05a') +
    mountains(360, horizon, 900, 170, 81 + index, { colours: rocks, count: 9, mist: sky.at(-1)! }) +
    cloud(130, 130, { scale: 1.1 }) +
    cloud(620, 150, { scale: 1, mirrored: true }) +
    `<rect y="${horizon - 6}" width="720" height="204" fill="${linear(ground)}"/>` +
    (index === 2 ? waves(0, horizon - 14, 720, 208, 0.8) + boat(120, 272, { scale: 1 }) : '') +
    rampart(430, horizon + 16, 430, 74) +
    archedGate(430, horizon + 16, 84, 64) +
    hall(430, horizon - 56, 150, 34, { bays: 5, door: false }) +
    roof(430, horizon - 88, 220, 40, base) +
    stairs(430, horizon + 16, 96, 60) +
    grows(56, horizon + 60, 3, 1.8) +
    grows(676, horizon + 66, 8, 1.7) +
    grows(236, horizon + 40, 5, 1.2) +
    [
      [250, 1],
      [620, 1],
    ]
      .map(([x]) =>
        place(
          x,
          horizon + 40,
          path`<path d="M0,0V-120" stroke="#1a0f0c" stroke-width="7"/><path d="M0,0V-120" stroke="#8a5a30" stroke-width="3.4"/>` +
            place(1, -118, flag(base, sign), { scale: 1.9 }),
        ),
      )
      .join('') +
    `<rect width="720" height="420" fill="${linear(['#140806@0@.42', '#140806@.3@.1', '#140806@.7@0', '#140806@.94@.5'])}"/>`
  );
}
