/*
 * Paints the evening sky over a lane, with stars, a moon, mountains, two roofs and two cords of
 * lanterns. `bazaar` joins these from far to near, so the lanterns hang in front of the roofs;
 * `bazaarLane` gives the colours of the evening alone, as a plain ground of the same size.
 */
import { randomFrom } from '../kit/random';
import { linear, place, radial } from '../kit/svg';
import { glow, lantern, roof, TILES } from './architecture';
import { mountains } from './mountains';
import { path } from './path';

/** As tall as the tallest phones, which show its lower end, too. */
export const BAZAAR = { width: 720, height: 1600 };

const { width: WIDTH, height: HEIGHT } = BAZAAR;

const evening = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#10203e', '#2c3f6c@.08', '#8a5a6a@.17', '#5a2a24@.25', '#2a130f@.5', '#1a0b09'])}"/>`;

function stars(): string {
  const random = randomFrom(12);
  return Array.from({ length: 40 }, () => {
    // Scaled to the upper 190 units, which keeps the stars above the ridges at 204 and 206.
    const [x, y] = [random() * WIDTH, random() * 190];
    return path`<circle cx="${x}" cy="${y}" r="${0.8 + random() * 1.5}" fill="#fff3cf" fill-opacity="${0.4 + random() * 0.6}"/>`;
  }).join('');
}

/** Lanterns on a cord across the lane. */
function cord(y: number, sag: number, count: number, scale: number): string {
  const lamps = Array.from({ length: count }, (_, i) => {
    // The half centres each lamp in its share of the width: six lamps start at 1/12.
    const along = (i + 0.5) / count;
    // The same parabola as the cord below, whose control point lies twice the sag down. Both drop
    // by exactly `sag` in the middle.
    const at = { x: along * WIDTH, y: y + sag * 4 * along * (1 - along) };
    return glow(at.x, at.y + 14, 46 * scale, 0.4) + lantern(at.x, at.y + 4, scale);
  }).join('');
  return (
    path`<path d="M0,${y}Q${WIDTH / 2},${y + sag * 2} ${WIDTH},${y}" fill="none" stroke="#120705" stroke-width="2.6"/>` + lamps
  );
}

export const bazaarLane = () => evening();

/** A lane of stalls when the lamps are lit. */
export const bazaar = () =>
  evening() +
  stars() +
  path`<circle cx="420" cy="98" r="66" fill="${radial(['#fff2c4@0@.7', '#fff2c4@1@0'])}"/><circle cx="420" cy="98" r="25" fill="#fff4cc"/>` +
  mountains(360, 330, 900, 130, 6, { colours: ['#27476a', '#1f3c5c'], count: 8, mist: '#8a5a6a', mistOpacity: 1 }) +
  place(96, 300, roof(0, 0, 330, 96, TILES.night)) +
  place(640, 306, roof(0, 0, 320, 100, TILES.slate)) +
  cord(176, 26, 6, 1.7) +
  cord(96, 18, 5, 1.1);
