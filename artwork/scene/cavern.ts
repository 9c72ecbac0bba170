/*
 * Paints tall cavern backgrounds as SVG strings, from the far dark to the near rock, with a gold
 * edge on walls and stones. The irregular shapes take their numbers from fixed seeds, so the order
 * and count of the random calls decide how the rock looks. The backgrounds share the same wall
 * seeds and differ in colours, light and what is set in front. Ledge positions are counted from
 * the top of the middle 1280 and moved down by the 160 that lie above it.
 */
import { darker, lighter } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { linear, pattern, place, radial } from '../kit/svg';
import { glow } from './architecture';
import { path } from './path';

/** As tall as the tallest phones; the middle 1280 are seen on every one. */
const [WIDTH, HEIGHT, EDGE] = [720, 1600, 160];
const GOLD = '#e3b15a';

type Side = 'left' | 'right';

/** A wall of rock that reaches so far into the cavern, in rounded shoulders. */
function wall(side: Side, reach: number, colour: string, seed: number): string {
  const random = randomFrom(seed);
  // Shapes are reckoned from the left; for the right wall x is mirrored, so 100 becomes 620.
  const at = (x: number) => (side === 'left' ? x : WIDTH - x);
  // Starts without a command because the string is used twice: after an L in the filled rock and
  // after an M in the gold line.
  let edge = path`${at(reach * 0.8)},0`;
  // y grows inside the loop by 90 to 210, so the last shoulder ends below HEIGHT, but before 1810.
  // The fill closes at HEIGHT + 300 to stay beneath it.
  for (let y = 0; y < HEIGHT;) {
    const height = 90 + random() * 120;
    const bulge = reach * (0.86 + random() * 0.5);
    // At most 0.82 of the reach, while the bulge is at least 0.86, so each shoulder swells out
    // past its ends and leaves a notch before the next.
    const end = reach * (0.52 + random() * 0.3);
    edge += path`C${at(bulge)},${y + height * 0.2} ${at(bulge)},${y + height * 0.72} ${at(end)},${y + height}`;
    y += height;
  }
  const fill = linear([lighter(colour, 0.12), colour, darker(colour, 0.4)]);
  return (
    path`<path d="M${at(0)},0L${edge}L${at(0)},${HEIGHT + 300}Z" fill="${fill}"/>` +
    `<path d="M${edge}" fill="none" stroke="${GOLD}" stroke-width="1.4" stroke-opacity=".36"/>`
  );
}

/** A cluster that grows from the wall and glows by itself. */
function crystals(x: number, y: number, size: number, turn: number, colour: string): string {
  // A shard has its foot at 0,0, so leaning turns it around the foot and the three fan out from
  // one root.
  const one = (lean: number, share: number) =>
    place(
      0,
      0,
      path`<path d="M-9,0L-12,-44L0,-66L12,-44L9,0Z" fill="${linear([lighter(colour, 0.6), colour, darker(colour, 0.5)])}" ` +
        `stroke="#071016" stroke-width="2.4"/><path d="M0,-64L-3,-42V0" stroke="#fff" stroke-width="1.6" stroke-opacity=".6" fill="none"/>`,
      { scale: share, rotate: lean },
    );
  // The glow stands outside the scaled group, so its radius is multiplied by size by hand. The
  // largest shard comes last, in front.
  return (
    glow(x, y, size * 78, 0.34, colour) + place(x, y, one(-34, 0.7) + one(30, 0.8) + one(-4, 1.1), { scale: size, rotate: turn })
  );
}

/** Day falls in from far above. */
const shaft = path`<path d="M318,0H430L640,1320H90Z" fill="${linear(['#ffe9b0@0@.34', '#ffe0a0@.5@.16', '#ffd98a@1@0'])}"/>`;

/** Stones that hang from above, or stand on the ground. */
function teeth(y: number, length: number, colour: string, seed: number): string {
  const random = randomFrom(seed);
  // The sign of the length chooses the direction: positive hangs from the top, negative rises from
  // the bottom edge.
  const isHanging = length > 0;
  let d = path`M0,${isHanging ? 0 : HEIGHT}L0,${y}`;
  let x = 0;
  while (x < WIDTH) {
    const width = 34 + random() * 54;
    // 0 in the middle of the picture and about 1 at the sides.
    const share = Math.abs(x + width / 2 - WIDTH / 2) / (WIDTH / 2);
    // Keeps the middle free: with length 190 a stone at the side measures 95 to 190, one in the
    // middle only about 24 to 48.
    const reach = length * (0.25 + share * 0.75) * (0.5 + random() * 0.5);
    d += path`Q${x + width * 0.42},${y + reach * 0.4} ${x + width / 2},${y + reach}Q${x + width * 0.58},${y + reach * 0.4} ${x + width},${y}`;
    x += width;
  }
  d += path`L${WIDTH},${isHanging ? 0 : HEIGHT}Z`;
  return path`<path d="${d}" fill="${colour}" stroke="${GOLD}" stroke-width="1.4" stroke-opacity=".42"/>`;
}

/** Veins of gold and what glitters between them. */
function sparks(count: number, seed: number): string {
  const random = randomFrom(seed);
  return Array.from({ length: count }, () => {
    // Sparks keep to the outer 150 on either side, leaving the middle 420 clear.
    const side = random() < 0.5 ? random() * 150 : WIDTH - random() * 150;
    return path`<circle cx="${side}" cy="${random() * HEIGHT}" r="${0.9 + random() * 2}" fill="#ffe6a6" fill-opacity="${0.3 + random() * 0.6}"/>`;
  }).join('');
}

const dark = (colours: string[]) => `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(colours)}"/>`;
/**
 * From the farthest reach to the nearest, since each pair is painted over the one before.
 */
const walls = (colours: readonly [string, string, string]) =>
  wall('left', 190, colours[0], 5) +
  wall('right', 190, colours[0], 11) +
  wall('left', 122, colours[1], 23) +
  wall('right', 122, colours[1], 31) +
  wall('left', 62, colours[2], 43) +
  wall('right', 62, colours[2], 47);
const grain = `<rect width="${WIDTH}" height="${HEIGHT}" fill="${pattern('cloud', { colour: '#9fd0d8', opacity: 0.05, scale: 2 })}"/>`;

/** Where the player's own artifacts stand. */
export const hall = () =>
  dark(['#0c1a26', '#17384a@.3', '#1f4a52@.55', '#0f2730']) +
  glow(360, 760, 520, 0.34, '#7fd0c0') +
  shaft +
  walls(['#1d4652', '#17353f', '#0f222a']) +
  grain +
  sparks(70, 9) +
  crystals(44, 700, 1.1, 62, '#3fb0a0') +
  crystals(690, 1010, 1.3, -64, '#3f8ac0') +
  crystals(30, 1240, 1.2, 48, '#3f8ac0') +
  crystals(704, 520, 0.9, -78, '#3fb0a0') +
  teeth(236, 190, '#0b1a22', 3) +
  teeth(1400, -130, '#0b1a22', 17);

/** A ledge on which light falls: its middle is where the artifact above it has its shadow. */
const ledge = (x: number, y: number) =>
  path`<path d="M${x - 104},${y}C${x - 90},${y + 46} ${x - 40},${y + 84} ${x},${y + 116}C${x + 40},${y + 84} ${x + 90},${y + 46} ${x + 104},${y}Z" ` +
  `fill="${linear(['#3a2a1c', '#160d0a'])}" stroke="#0a0605" stroke-width="3"/>` +
  path`<ellipse cx="${x}" cy="${y}" rx="106" ry="30" fill="${radial(['#ffe9ae', '#d99a3c@.45', '#5a3418'])}" stroke="#0a0605" stroke-width="3"/>` +
  path`<ellipse cx="${x}" cy="${y}" rx="94" ry="24" fill="none" stroke="#fff3c8" stroke-width="1.6" stroke-opacity=".7"/>`;

/**
 * Repeats the colours and seeds of the depths below, without glow and ledges; change both together
 * to keep the same ground.
 */
export const depthsGround = () =>
  dark(['#0a0708', '#1c100c@.2', '#3a2212@.45', '#20120c@.7', '#0a0607']) +
  walls(['#33200f', '#24150c', '#140b08']) +
  sparks(90, 21);

/** Where others are searched for: dark ground, gold, and a ledge for each of the four. */
export const depths = (ledges: readonly { x: number; y: number }[]) =>
  dark(['#0a0708', '#1c100c@.2', '#3a2212@.45', '#20120c@.7', '#0a0607']) +
  glow(360, 620, 430, 0.5, '#ffb84a') +
  walls(['#33200f', '#24150c', '#140b08']) +
  sparks(90, 21) +
  ledges.map(({ x, y }) => ledge(x, y + EDGE)).join('');
