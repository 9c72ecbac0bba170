import { randomFrom } from '../kit/random';
import { linear, pattern } from '../kit/svg';
import { glow, lantern } from './architecture';
import { path } from './path';

/** As tall as the tallest phones; the middle 1280 are seen on every one. */
const [WIDTH, HEIGHT, EDGE] = [720, 1600, 160];
const INK = '#070d10';

/** Blocks of stone, course upon course. */
export function blocks(width = WIDTH, height = HEIGHT): string {
  const random = randomFrom(31);
  let drawn = '';
  for (let y = 0, course = 0; y < height; y += 64, course++) {
    for (let x = course % 2 ? -60 : 0; x < width; x += 120) {
      drawn += path`<path d="M${x + 2},${y + 2}h116v60h-116Z" fill="#8fb0a8" fill-opacity="${0.02 + random() * 0.07}"/>`;
    }
    drawn += path`<path d="M0,${y}H${width}" stroke="${INK}" stroke-width="3" stroke-opacity=".55"/>`;
  }
  return drawn;
}

/** Stone columns at both sides. */
const columns = () =>
  [-26, 694]
    .map(
      (x) =>
        path`<path d="M${x},0h52v${HEIGHT}h-52Z" fill="${linear(['#16262a', '#4a6662@.4', '#16262a'], 0, 0, 1, 0)}" stroke="${INK}" stroke-width="4"/>`,
    )
    .join('');

/** All that reaches the upper and the lower end. */
export const tombGround = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#101c20', '#1c3034@.3', '#20383a@.5', '#142226@.75', '#0c1518'])}"/>` +
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${pattern('cloud', { colour: '#9fc0b0', opacity: 0.05, scale: 2 })}"/>` +
  blocks() +
  columns();

/** The pit in which the slabs lie, and one lamp over it. */
export const tomb = () =>
  tombGround() +
  glow(360, EDGE + 490, 430, 0.42, '#ffbe6a') +
  path`<path d="M10,${EDGE + 140}H710V${EDGE + 840}H10Z" fill="#0a1214" fill-opacity=".72" stroke="#c9994a" stroke-width="4"/>` +
  path`<path d="M4,${EDGE + 134}H716V${EDGE + 846}H4Z" fill="none" stroke="${INK}" stroke-width="5"/>` +
  lantern(70, EDGE + 60, 1.2) +
  lantern(650, EDGE + 60, 1.2);
