/*
 * Paints a cave as layers of rock around a lit slab in its middle. FLOOR and MIDDLE place nearly
 * everything, and `wall` is used for both sides and at two depths. `bossCave` sets the order: far
 * walls, ground and light first, then banners and slab, and last the near walls, stones and fires
 * that frame them.
 */
import { randomFrom } from '../kit/random';
import { linear, piece, radial } from '../kit/svg';
import { banner, glow } from './architecture';
import { flames } from './modes';
import { path } from './path';

/** The cave in which the bosses of a guild's dungeon wait: light falls on whoever stands in its middle. */
export const CAVE = { width: 632, height: 350 };
const { width: WIDTH, height: HEIGHT } = CAVE;
const FLOOR = 282;
const MIDDLE = WIDTH / 2;

/** A curtain of rock from one side, in rounded shoulders. */
function wall(side: 1 | -1, reach: number, dyes: string[], seed: number): string {
  const random = randomFrom(seed);
  // Leaves x as it is for side 1 and mirrors it for -1, where 120 becomes 512.
  const at = (x: number) => MIDDLE + side * (MIDDLE - x);
  let edge = path`M${at(-10)},-10L${at(reach * 1.7)},-10`;
  // Five shoulders of 70 each fill the height of 350. The curve below ends at a written-out 70, so
  // another HEIGHT needs that number changed, too.
  for (let i = 0; i < 5; i++) {
    const y = (i * HEIGHT) / 5;
    const end = reach * (0.72 + random() * 0.4 + (i === 0 ? 0.3 : 0));
    edge += path`C${at(end + 26)},${y + 14} ${at(end + 30)},${y + 44} ${at(end)},${y + 70}`;
  }
  edge += path`L${at(-10)},${HEIGHT + 10}Z`;
  return `<path d="${edge}" fill="${linear(dyes)}" stroke="#e9c06a" stroke-opacity=".5" stroke-width="1.6"/>`;
}

/** Stones hang from above, the longer the nearer they are to the sides. */
function teeth(): string {
  const random = randomFrom(12);
  const tooth = (i: number) => {
    const x = 20 + i * 38;
    // Grows with the distance from the middle: before the random share, that adds 59 at the left
    // edge and under 2 at the centre.
    const length = 16 + Math.abs(x - MIDDLE) * 0.2 * (0.6 + random() * 0.7);
    return path`M${x - 15},-4Q${x - 4},${length * 0.5} ${x},${length}Q${x + 4},${length * 0.5} ${x + 15},-4Z`;
  };
  return `<path d="${Array.from({ length: 17 }, (_, i) => tooth(i)).join('')}" fill="${linear(['#0b1a20', '#1d3a40'])}" stroke="#e9c06a" stroke-opacity=".35" stroke-width="1.2"/>`;
}

const shaft = path`<path d="M${MIDDLE - 58},0H${MIDDLE + 58}L${MIDDLE + 178},${FLOOR + 20}H${MIDDLE - 178}Z" fill="${linear(['#fff2c4@0@.62', '#ffe0a0@.7@.26', '#ffd98a@1@0'])}"/>`;

/**
 * `grow` widens the ellipse around the same centre. The larger one is painted first and remains
 * visible as a rim.
 */
const slab = (grow: number, dyes: string[]) =>
  path`<ellipse cx="${MIDDLE}" cy="${FLOOR + 16}" rx="${190 + grow}" ry="${36 + grow * 0.3}" fill="${radial(dyes)}" stroke="#17100d" stroke-width="3"/>`;

const brazier = (x: number) =>
  glow(x, FLOOR - 52, 96, 0.62, '#ffae48') +
  piece(path`M${x - 5},${FLOOR - 34}H${x + 5}L${x + 12},${FLOOR + 12}H${x - 12}Z`, {
    colour: '#4a3a34',
    inlineWidth: 0.8,
    rim: 2.4,
  }) +
  piece(path`M${x - 24},${FLOOR - 46}H${x + 24}L${x + 14},${FLOOR - 30}H${x - 14}Z`, {
    colour: '#6a4a34',
    inline: '#e3b15a',
    inlineWidth: 1.4,
    rim: 2.6,
  }) +
  flames(x, FLOOR - 44, 0.62);

/**
 * The banners are not mirrored: both cloths hang to the right of their poles. The right pole
 * therefore stands 148 from its edge and the left one 92, which brings the cloths to about equal
 * distances from the sides.
 */
export const bossCave = (): string =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#0f2630', '#245058@.4', '#3f7470@.7', '#2a4a48'])}"/>` +
  glow(MIDDLE, 150, 250, 0.75, '#ffe6a8') +
  wall(1, 120, ['#2a5c66', '#1f464e@.6', '#14303a'], 3) +
  wall(-1, 120, ['#2a5c66', '#1f464e@.6', '#14303a'], 8) +
  path`<path d="M0,${FLOOR - 8}Q${MIDDLE},${FLOOR - 34} ${WIDTH},${FLOOR - 8}V${HEIGHT}H0Z" fill="${linear(['#7c7058', '#4a4238@.5', '#241c1a'])}"/>` +
  shaft +
  banner(92, FLOOR + 4, 120, '#8a1f18', '', 1.9) +
  banner(WIDTH - 148, FLOOR + 4, 120, '#8a1f18', '', 1.9) +
  slab(12, ['#a08a64', '#6a5840']) +
  slab(0, ['#fff0c0', '#dcb87a@.6', '#a8814e']) +
  wall(1, 44, ['#16343e', '#0f262e', '#0a181e'], 21) +
  wall(-1, 44, ['#16343e', '#0f262e', '#0a181e'], 30) +
  teeth() +
  brazier(62) +
  brazier(WIDTH - 62);
