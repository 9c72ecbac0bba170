/*
 * Draws three loops: a galloping rider, beams that turn around a sun, and sparks that drift
 * upwards. Each moment is computed from the time alone, plus random values fixed beforehand for
 * the sparks. The two login clips work in quarter size and set their origin to a corner of the
 * picture, so their coordinates count from there.
 */
import { LOGIN_SUN } from '../../scene/login';
import { define, type EffectClip, effects, faded, loop, path, randomFrom, swell, TURN } from '../drawing';

/** Effects of the login and loading screens. */

/** The bar's herald: a rider at full gallop, 40 high, his hooves on the bar. */
const loadingRider = (): EffectClip => {
  // Two parts of 11 each, with the angle in radians measured from straight down; bend is added to
  // it below the knee. With both at 0, a leg from -17,-20 has its knee at -17,-9 and its hoof at
  // -17,2.
  const leg = (x: number, y: number, angle: number, bend: number) => {
    const kneeX = x + Math.sin(angle) * 11;
    const kneeY = y + Math.cos(angle) * 11;
    return path`M${x},${y}L${kneeX},${kneeY}L${kneeX + Math.sin(angle + bend) * 11},${kneeY + Math.cos(angle + bend) * 11}`;
  };
  const stroke = (d: string, colour: string, width: number) =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" ` + `stroke-linecap="round" stroke-linejoin="round"/>`;
  return {
    width: 116,
    height: 98,
    originY: 86,
    frameRate: 16,
    moments: loop(8, (time) => {
      // The lag is a share of the loop, so 0.5 means the opposite phase.
      const swing = (lag: number) => Math.sin((time + lag) * TURN);
      // The front pair swings half a loop after the hind pair, and within a pair the second leg is
      // 0.12 ahead. Each bend runs a quarter loop ahead of its own swing. Hind bends range from -1
      // to 0, front bends from -0.3 to 0.9, so hind and front legs fold in different directions.
      const legs =
        leg(-17, -20, swing(0) * 0.95, -0.5 - swing(0.25) * 0.5) +
        leg(-13, -20, swing(0.12) * 0.95, -0.5 - swing(0.37) * 0.5) +
        leg(15, -20, swing(0.5) * 0.95, 0.3 + swing(0.75) * 0.6) +
        leg(19, -20, swing(0.62) * 0.95, 0.3 + swing(0.87) * 0.6);
      // Negative is up. The absolute value gives two bounces of up to 4 in each loop.
      const rise = -Math.abs(swing(0.1)) * 4;
      // The dust stays outside the moved group, so it remains on the bar while horse and rider
      // bounce. The legs are stroked twice, 7 wide in dark and 3.6 in brown, which leaves an
      // outline of 1.7 on either side. Inside the group the order decides what covers what.
      return (
        [0, 0.33, 0.66]
          .map((lag) => {
            // Three puffs a third of a loop apart drift back from x -26 to -50, grow from radius 3
            // to 8 and are fully faded when they start again.
            const age = (time + lag) % 1;
            return faded(
              (1 - age) * 0.8,
              path`<circle cx="${-26 - age * 24}" cy="${-2 - age * 7}" r="${3 + age * 5}" fill="#ead3a0" ` +
                path`stroke="#b98f4c" stroke-width="1"/>`,
            );
          })
          .join('') +
        `<g transform="translate(0,${rise.toFixed(1)})">` +
        stroke(legs, '#17100d', 7) +
        stroke(legs, '#8a4a2a', 3.6) +
        path`<path d="M-24,-28C-36,${-30 + swing(0.2) * 4} -42,${-22 + swing(0.2) * 5} -46,${-18 + swing(0.2) * 6}C-38,-18 ` +
        path`-30,-18 -22,-20Z" fill="#3a1a12" stroke="#17100d" stroke-width="1.6"/>` +
        '<path d="M-25,-26C-20,-36 6,-34 14,-36C20,-46 26,-52 33,-54L35,-50L46,-42L43,-37L33,-40C30,-32 28,-24 ' +
        '22,-18C8,-14 -14,-14 -22,-18Z" fill="#a5622a" stroke="#17100d" stroke-width="2.2" stroke-linejoin="round"/>' +
        '<path d="M14,-37C18,-46 24,-52 31,-56L30,-48C26,-44 22,-38 20,-33Z" fill="#3a1a12" stroke="#17100d" ' +
        'stroke-width="1.4"/>' +
        '<circle cx="37" cy="-46" r="1.4" fill="#17100d"/>' +
        '<path d="M-8,-34H10L12,-22H-10Z" fill="#c23a28" stroke="#17100d" stroke-width="1.8"/>' +
        path`<path d="M-4,-52C-16,${-50 + swing(0.3) * 3} -24,${-42 + swing(0.3) * 5} -30,${-36 + swing(0.3) * 6}C-22,-32 ` +
        path`-12,-32 -4,-36Z" fill="#2f8a4e" stroke="#17100d" stroke-width="1.8"/>` +
        '<path d="M-6,-34C-8,-46 -4,-54 3,-54C10,-54 12,-44 10,-34Z" fill="#3fa583" stroke="#17100d" stroke-width="2"/>' +
        '<path d="M-6,-40H11" stroke="#ffe6a6" stroke-width="2"/>' +
        '<circle cx="4" cy="-60" r="6.4" fill="#f6dcb4" stroke="#17100d" stroke-width="1.8"/>' +
        '<path d="M-4,-60C-6,-70 2,-74 6,-73C11,-71 12,-66 11,-62Z" fill="#c23a28" stroke="#17100d" stroke-width="1.8"/>' +
        '<path d="M-14,-30L40,-58" stroke="#17100d" stroke-width="4"/><path d="M-14,-30L40,-58" stroke="#d9a05a" ' +
        'stroke-width="2"/>' +
        '<path d="M39,-61L50,-63L42,-55Z" fill="#f7fbff" stroke="#17100d" stroke-width="1.4"/></g>'
      );
    }),
  };
};

/** Begins at the sun's edge. */
const BEAM = define(
  'beam',
  [],
  (id) =>
    `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="118">` +
    '<stop offset=".5" stop-color="#fff8dc" stop-opacity="0"/><stop offset=".53" stop-color="#fff8dc" stop-opacity=".32"/>' +
    '<stop offset="1" stop-color="#fff8dc" stop-opacity="0"/></radialGradient>',
);

/** Shown four times as large, so it is drawn in quarters: beams of morning light that turn around the sun. */
const loginLight = (): EffectClip => {
  // In one loop the wheel turns by a single gap, a fourteenth of a circle. Each beam then stands
  // where its neighbour began, and since the beams are alike the loop closes without a jump. More
  // beams therefore also mean a slower turn.
  const beams = 14;
  // Because y grows downwards, a beam that points down has a positive sine. aboveHills is 1 up to
  // a sine of -0.2, 0.4 at 0.1, and 0 from 0.3 on, so beams fade out as they sink.
  return {
    width: 180,
    height: 130,
    originX: 0,
    originY: 0,
    frameRate: 8,
    resolution: 1,
    moments: loop(
      16,
      (time) =>
        `<g transform="translate(${LOGIN_SUN.x / 4},${LOGIN_SUN.y / 4})">${Array.from({ length: beams }, (_, i) => {
          const angle = ((i + time) / beams) * TURN;
          const half = 0.075;
          const tip = (at: number) => path`${Math.cos(at) * 118},${Math.sin(at) * 118}`;
          const aboveHills = Math.max(0, Math.min(1, (0.3 - Math.sin(angle)) * 2));
          return faded(aboveHills, `<path d="M0,0L${tip(angle - half)}L${tip(angle + half)}Z" fill="${BEAM}"/>`);
        }).join('')}</g>`,
    ),
  };
};

/** Shown four times as large: sparks of the camp fires that drift up from the lower right corner. */
const loginSparks = (): EffectClip => {
  // The values are taken from one seeded sequence, so another order or number of calls here
  // changes the whole scatter.
  const random = randomFrom(21);
  const sparks = Array.from({ length: 22 }, () => ({
    x: -random() * 170,
    start: random(),
    sway: 3 + random() * 5,
    size: 0.5 + random() * 0.8,
    height: 60 + random() * 70,
  }));
  return {
    width: 180,
    height: 140,
    originX: 180,
    originY: 140,
    frameRate: 10,
    resolution: 2,
    moments: loop(20, (time) =>
      sparks
        .map(({ x, start, sway, size, height }) => {
          // Over its age a spark moves 14 to the left and climbs its own height. The sway is zero
          // at both ends of its life, and the colour changes at half of it.
          const age = (time + start) % 1;
          return faded(
            swell(age, 0.15, 0.5),
            path`<circle cx="${x - age * 14 + Math.sin(age * TURN) * sway}" cy="${-age * height}" ` +
              path`r="${size * (1.2 - age * 0.5)}" fill="${age < 0.5 ? '#ffe27a' : '#ff8a3a'}"/>`,
          );
        })
        .join(''),
    ),
  };
};

export const jobs = effects({ 'ui/1000176': loginLight, 'ui/1000177': loginSparks, 'packin/ui/1000200': loadingRider });
