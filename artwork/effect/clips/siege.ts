/*
 * Draws two loops for a siege: fire and sparks around a button's upper edge, and an open gate with
 * torches and dust. Both pick their random values once from a fixed seed, and the moment function
 * then derives every shape from those values and the time. Sparks and dust run on an age that
 * wraps from 1 to 0, and they vanish at the wrap.
 */
import { gold } from '../../icons/strokes';
import { breath, type EffectClip, effects, flame, light, linear, loop, mixed, path, piece, randomFrom, TURN } from '../drawing';

/** The fight for a city: the button that begins it, and the gate out of which its defenders come. */

const BUTTON = { halfWidth: 126, halfHeight: 40 };

/** Tongues of fire that rise from behind the button. */
const challengeFire = (): EffectClip => {
  const random = randomFrom(83);
  const tongues = Array.from({ length: 17 }, (_, i) => {
    // Runs from -1 at the left end over 0 in the middle (i = 8) to 1 at the right.
    const along = (i / 16) * 2 - 1;
    // Tongues at the ends lose a quarter of their height: 40 becomes 30.
    const height = mixed(26, 44, random()) * (1 - Math.abs(along) * 0.25);
    // The fourth power keeps the row of feet nearly level and lets it drop towards the ends: y is
    // -26 in the middle, about -24.4 halfway out and 0 at the ends.
    return {
      x: along * BUTTON.halfWidth,
      y: -BUTTON.halfHeight + 14 + along ** 4 * 26,
      height,
      width: mixed(24, 34, random()),
      beat: random(),
    };
  });
  const sparks = Array.from({ length: 14 }, () => ({
    x: mixed(-118, 118, random()),
    start: random(),
    size: 1.6 + random() * 1.8,
  }));
  return {
    width: 310,
    height: 170,
    originY: 112,
    frameRate: 16,
    moments: loop(
      12,
      (time) =>
        tongues
          .map(({ x, y, width, height, beat }) =>
            flame(x, y, width, height * mixed(0.65, 1.1, breath(time + beat)), Math.sin((time + beat) * TURN) * 9),
          )
          .join('') +
        sparks
          .map(({ x, start, size }) => {
            // Start 0.7 at time 0.5 gives age 0.2. The radius shrinks to 0 at age 1, so the jump
            // back to the foot is not seen.
            const age = (time + start) % 1;
            return path`<circle cx="${x + Math.sin(age * 6) * 6}" cy="${-42 - age * 34}" r="${size * (1 - age)}" fill="#ffd97a"/>`;
          })
          .join(''),
    ),
  };
};

const GATE = { half: 60, height: 110 };
const arch = (half: number, height: number) => {
  // Height at which the straight walls end and the half ellipse begins. For the gate it is 110 -
  // 52.2 = 57.8. The height must be at least 0.87 of half, or the walls would start below the
  // ground.
  const spring = height - half * 0.87;
  return path`M${-half},0V${-spring}A${half},${half * 0.87} 0 0 1 ${half},${-spring}V0Z`;
};

/** Its wings stand open; torches burn behind them, and dust rises from the threshold. */
const openGate = (): EffectClip => {
  const random = randomFrom(47);
  const dust = Array.from({ length: 9 }, () => ({ x: mixed(-66, 66, random()), start: random(), size: mixed(12, 22, random()) }));
  const wing = (side: number) =>
    piece(path`M${side * GATE.half},4V-66L${side * 34},-58V16Z`, {
      fill: linear(['#8a2a1c', '#4a170f']),
      inlineWidth: 1,
      rim: 2.6,
    }) +
    gold(path`M${side * 55},-40L${side * 39},-36V-32L${side * 55},-35ZM${side * 55},-14L${side * 39},-8V-4L${side * 55},-9Z`, {
      inlineWidth: 0.4,
      rim: 1.4,
    });
  // Does not depend on time, so it is built once and reused in each moment.
  const passage = piece(arch(GATE.half, GATE.height), {
    fill: linear(['#1a0a08', '#5e2a12']),
    inline: '#f2bd55',
    inlineWidth: 2,
    rim: 3,
  });
  return {
    width: 190,
    height: 160,
    originY: 122,
    frameRate: 12,
    moments: loop(12, (time) => {
      const flicker = breath(time * 2) * 0.2;
      const torches = [-24, 24]
        .map(
          (x) =>
            light(30, '#ffb04a', 0.55 + flicker, x, -56) + flame(x, -46, 10, 20 + flicker * 22, Math.sin((time + x) * TURN) * 3),
        )
        .join('');
      const clouds = dust
        .map(({ x, start, size }) => {
          const age = (time + start) % 1;
          // Zero at age 0 and 1 and 0.34 halfway, which hides the wrap of the age.
          const strength = (Math.sin(age * Math.PI) * 0.34).toFixed(2);
          return path`<ellipse cx="${x * (1 + age * 0.3)}" cy="${12 - age * 20}" rx="${size * (0.6 + age)}" ry="${size * 0.5 * (0.6 + age)}" fill="#e8d2a8" opacity="${strength}"/>`;
        })
        .join('');
      // Later parts cover earlier ones: the torches stand in the passage, the wings lie over both,
      // and the dust drifts in front.
      return passage + torches + wing(-1) + wing(1) + clouds;
    }),
  };
};

export const jobs = effects({ 'idle/challenge-fire': challengeFire, 'idle/open-gate': openGate });
