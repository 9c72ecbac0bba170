import {
  breath,
  crescent,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  flame,
  INK,
  light,
  linear,
  loop,
  mixed,
  once,
  path,
  randomFrom,
  rays,
  ring,
  SPARK,
  splash,
  swell,
  TURN,
  twinkle,
} from '../drawing';

/** The general's office: the fire that heroes are called from, and an exchange of heroes. */

const JADE = ['#0f5a48', '#4fc0a0', '#d8fff0'];

/** Burns over the great tripod; its root is the origin. Shown twice as large. */
const fire = (): EffectClip => {
  const random = randomFrom(71);
  const tongues = [-26, 26, -14, 15, 0].map((x, i) => ({ x, width: 30 + i * 3, height: 52 + i * 11, beat: random() }));
  const sparks = Array.from({ length: 9 }, () => ({ x: mixed(-30, 30, random()), start: random(), size: 1.4 + random() * 1.8 }));
  return {
    width: 120,
    height: 170,
    originY: 146,
    frameRate: 20,
    moments: loop(
      14,
      (time) =>
        light(58, '#ff9a3c', 0.5, 0, -34) +
        tongues
          .map(({ x, width, height, beat }) =>
            flame(x, 0, width, height * mixed(0.8, 1.1, breath(time + beat)), Math.sin((time + beat) * TURN) * 8),
          )
          .join('') +
        sparks
          .map(({ x, start, size }) => {
            const age = (time + start) % 1;
            return path`<circle cx="${x + Math.sin(age * 7) * 7}" cy="${-40 - age * 96}" r="${size * (1 - age)}" fill="#ffd97a"/>`;
          })
          .join(''),
    ),
  };
};

/** A pillar of light that shoots up from the fire. Shown twice as large. */
const surge = (): EffectClip => ({
  width: 150,
  height: 300,
  originY: 270,
  frameRate: 20,
  resolution: 0.7,
  moments: once(12, (time) => {
    const height = easeOut(Math.min(1, time * 1.6)) * 262;
    const half = mixed(34, 9, time);
    return faded(
      swell(time, 0.06, 0.55),
      path`<path d="M${-half},0Q${-half * 0.8},${-height * 0.7} 0,${-height}Q${half * 0.8},${-height * 0.7} ${half},0Z" ` +
        `fill="${linear(['#fff3c0@0@0', '#ffc95a@.3@.8', '#fffbe2@1'])}"/>` +
        `<g transform="scale(1,.35)">${ring(mixed(18, 70, easeOut(time)), 14 * (1 - time), '#ffe6a6')}</g>` +
        light(mixed(30, 62, time), '#ffb84a', 0.9 - time * 0.5) +
        [-26, 18, -10, 30, 4].map((x, i) => twinkle(x, -((time * 260 + i * 50) % 250), 11 * (1 - time))).join(''),
    );
  }),
});

/** Everything turns to light, and the reward is there. Shown four times as large. */
const burst = (): EffectClip => ({
  width: 190,
  height: 190,
  frameRate: 20,
  resolution: 0.9,
  moments: once(13, (time) => {
    const out = easeOut(time);
    const thin = 1 - time;
    return faded(
      Math.min(1, thin * 2),
      rays({ count: 18, from: out * 30, to: mixed(24, 94, out), width: 7 * thin + 1, colour: INK, seed: 3 }) +
        rays({ count: 18, from: out * 30, to: mixed(22, 88, out), width: 6 * thin + 1, colour: EMBER, seed: 12 }) +
        rays({ count: 16, from: out * 24, to: mixed(18, 74, out), width: 5 * thin + 1, colour: SPARK, seed: 21 }) +
        light(mixed(34, 78, out), '#ffc95a', thin) +
        ring(mixed(12, 90, out), 2.6 * thin, '#fff0b8') +
        splash(16, out * 50, out * 92, 2.4 * thin + 0.6, [EMBER, '#ffe27a'], 8),
    );
  }),
});

/** What blazes behind a banner that was chosen; its middle is the banner's. */
const chosen = (): EffectClip => {
  const random = randomFrom(83);
  const sparks = Array.from({ length: 12 }, () => ({ x: mixed(-88, 88, random()), start: random(), size: 8 + random() * 9 }));
  const spokes = 20;
  return {
    width: 250,
    height: 350,
    frameRate: 12,
    resolution: 0.5,
    moments: loop(
      14,
      (time) =>
        // After a loop each ray stands where the next one began.
        `<g transform="scale(1,1.36)">${light(118, '#ff8a1c', 1)}` +
        `${rays({ count: spokes, from: 40, to: mixed(108, 116, breath(time)), width: 9, colour: '#ffc95a', wild: 0, turn: (TURN / spokes) * time })}</g>` +
        sparks
          .map(({ x, start, size }) => {
            const age = (time + start) % 1;
            return twinkle(x, 140 - age * 290, size * swell(age, 0.3, 0.5));
          })
          .join(''),
    ),
  };
};

/** Jade light whirls around a hero, who is somebody else when it has gone. Shown twice as large. */
const exchanged = (): EffectClip => ({
  width: 180,
  height: 180,
  frameRate: 20,
  resolution: 0.8,
  moments: once(15, (time) => {
    const out = easeOut(time);
    const radius = mixed(30, 78, out);
    return faded(
      swell(time, 0.08, 0.6),
      light(mixed(70, 50, time), JADE[1], 1) +
        [0, 120, 240]
          .map((start, i) => crescent(radius - i * 4, start + out * 420, start + out * 420 + 100, 11 * (1 - time) + 2, JADE[i]))
          .join('') +
        ring(mixed(10, 84, out), 2.6 * (1 - time), JADE[2]) +
        splash(18, out * 40, out * 86, 2.6, [JADE[1], JADE[2]], 6) +
        twinkle(0, 0, 60 * swell(time, 0.4, 0.5), JADE[2]),
    );
  }),
});

export const jobs = effects({
  'office/fire': fire,
  'office/surge': surge,
  'office/burst': burst,
  'office/banner-chosen': chosen,
  'office/exchanged': exchanged,
});
