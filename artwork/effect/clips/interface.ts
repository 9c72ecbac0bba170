import {
  breath,
  chase,
  clip,
  crescent,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  flame,
  light,
  loop,
  mix,
  mixed,
  notched,
  once,
  path,
  place,
  QUALITY,
  type Quality,
  randomFrom,
  rays,
  ring,
  runner,
  SPARK,
  splash,
  swell,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/** Effects on buttons and boxes. */

const ITEM = 107;
const ITEM_WAY = wayRound(notched, ITEM - 6, ITEM - 6, 9);

/** A box that can be claimed: two lights chase each other around it. */
const itemClaimable = (): EffectClip => ({
  width: 132,
  height: 132,
  frameRate: 16,
  moments: loop(
    16,
    (time) =>
      `<path d="${ITEM_WAY.outline}" fill="none" stroke="#ffd97a" ` +
      `stroke-width="${(7 + breath(time) * 4).toFixed(1)}" opacity=".32"/>` +
      chase(ITEM_WAY, time / 2, { width: 6, tail: 0.28 }),
  ),
});

/** Sparks that rise inside the frame of a precious thing, and a light that wanders along it. */
const treasure = (quality: Quality) => (): EffectClip => {
  const { light: pale, base } = QUALITY[quality];
  const random = randomFrom(quality.length * 7);
  const sparks = Array.from({ length: 9 }, (_, i) => ({
    x: mixed(-40, 40, random()),
    start: i / 9,
    size: 4 + random() * 5,
    rise: 30 + random() * 40,
  }));
  return {
    width: 128,
    height: 128,
    frameRate: 14,
    moments: loop(
      18,
      (time) =>
        runner(ITEM_WAY, time, { colour: pale, width: 5, tail: 0.34 }) +
        sparks
          .map(({ x, start, size, rise }) => {
            const age = (time + start) % 1;
            return twinkle(x, 46 - age * rise, size * swell(age, 0.4, 0.6), age < 0.5 ? '#ffffff' : mix(pale, base, 0.3));
          })
          .join(''),
    ),
  };
};

/** Where a reward appears: a flash that opens into a ring. */
const rewardAppears = (): EffectClip => ({
  width: 200,
  height: 200,
  frameRate: 24,
  moments: once(11, (time) =>
    faded(
      swell(time, 0.1, 0.4),
      light(mixed(40, 92, easeOut(time)), '#ffc95a', 0.95) +
        rays({
          count: 14,
          from: mixed(6, 50, time),
          to: mixed(40, 98, easeOut(time)),
          width: 5 * (1 - time),
          colour: SPARK,
          wild: 0.5,
        }) +
        ring(mixed(14, 84, easeOut(time)), 7 * (1 - time), '#ffe6a6') +
        splash(9, mixed(20, 50, time), mixed(40, 92, time), 3.4 * (1 - time), ['#fff7d0', EMBER]),
    ),
  ),
});

/** The fight button burns: flames stand behind its arch, the highest in the middle, and sparks fly up. */
const fightButton = (): EffectClip => {
  const random = randomFrom(3);
  const tongues = Array.from({ length: 13 }, (_, i) => ({ place: i / 6 - 1, beat: random() }));
  const sparks = Array.from({ length: 9 }, () => ({ x: mixed(-42, 42, random()), start: random(), sway: random() * 12 - 6 }));
  return {
    width: 136,
    height: 130,
    originY: 122,
    frameRate: 13,
    moments: loop(
      11,
      (time) =>
        tongues
          .map(({ place: side, beat }) => {
            const middle = 1 - Math.abs(side);
            return flame(
              side * 49,
              mixed(-34, -52, Math.min(middle * 2, 1)),
              21,
              mixed(20, 40, middle) * (0.7 + 0.5 * breath(time + beat)),
              Math.sin((time + beat) * TURN) * 4,
            );
          })
          .join('') +
        sparks
          .map(({ x, start, sway }) => {
            const age = (time + start) % 1;
            return (
              path`<circle cx="${x + Math.sin(age * 6) * sway}" cy="${-58 - age * 52}" r="${3.2 * (1 - age)}" ` +
              path`fill="${age < 0.4 ? '#ffe27a' : EMBER}"/>`
            );
          })
          .join(''),
    ),
  };
};

/** Below this line stands the icon's name, which must stay readable. */
const ABOVE_NAME = 'M-52,-52H52V14H-52Z';

/** Beams that turn behind a round icon's rim, with glints: the offer that nobody should miss. */
const firstCharge = (): EffectClip => ({
  width: 104,
  height: 104,
  frameRate: 14,
  moments: loop(
    16,
    (time) =>
      `<g clip-path="${clip(ABOVE_NAME)}">${place(
        0,
        -4,
        ring(35, 4 + breath(time) * 3, '#ffd97a') +
          crescent(36, time * 360, time * 360 + 110, 8, '#ffffff') +
          crescent(36, time * 360 + 180, time * 360 + 290, 8, '#ffe6a6') +
          [
            [-22, -24, 0],
            [25, -12, 0.35],
            [-14, 8, 0.68],
          ]
            .map(([x, y, start]) => twinkle(x, y, 13 * Math.max(0, Math.sin(((time + start) % 1) * TURN))))
            .join(''),
      )}</g>`,
  ),
});

/** Dust and a running ring of ink around the rider who looks for the connection. */
const reconnecting = (): EffectClip => ({
  width: 260,
  height: 260,
  frameRate: 14,
  resolution: 0.8,
  moments: loop(
    16,
    (time) =>
      ring(112, 3, '#e3b15a') +
      crescent(112, time * 360, time * 360 + 150, 26, '#ffe6a6') +
      crescent(112, time * 360 + 180, time * 360 + 260, 16, '#e3b15a') +
      Array.from({ length: 3 }, (_, i) => {
        const age = (time + i / 3) % 1;
        return faded(
          (1 - age) * 0.7,
          path`<path d="M${-20 - age * 60},${84 - age * 12}c-${8 + age * 10},0 -${8 + age * 10},-${12 + age * 10} ` +
            path`2,-${12 + age * 8}c2,-${10 + age * 6} ${18 + age * 8},-${8 + age * 6} ${18 + age * 8},2c8,2 ` +
            path`6,${10 + age * 8} -2,${10 + age * 8}Z" fill="#ead3a0" stroke="#b98f4c" stroke-width="1.6"/>`,
        );
      }).join(''),
  ),
});

/** Rings that run to the control at which the tutorial points. */
const guideLight = (): EffectClip => ({
  width: 236,
  height: 236,
  frameRate: 14,
  moments: loop(16, (time) =>
    [0, 0.5]
      .map((start) => {
        const age = (time + start) % 1;
        return faded(Math.sin(age * Math.PI) * 0.9, ring(mixed(114, 84, easeOut(age)), mixed(2, 7, age), '#ffe27a'));
      })
      .join(''),
  ),
});

/** Where the player should have tapped: ink that draws in to the right place. */
const guideMiss = (): EffectClip => ({
  width: 280,
  height: 280,
  frameRate: 20,
  moments: once(9, (time) =>
    faded(
      swell(time, 0.15, 0.6),
      ring(mixed(136, 92, easeOut(time)), 9, '#e0503a') + ring(mixed(128, 84, easeOut(time)), 3, '#fff3cf'),
    ),
  ),
});

/** A glint that runs round the plate of the skip button. */
const guideSkip = (): EffectClip => ({
  width: 164,
  height: 68,
  frameRate: 14,
  moments: loop(16, (time) => runner(wayRound(notched, 140, 44, 8), time)),
});

export const jobs = effects({
  'ui/item-claimable': itemClaimable,
  'ui/treasure-purple': treasure('purple'),
  'ui/treasure-orange': treasure('orange'),
  'ui/treasure-red': treasure('red'),
  'ui/reward-appears': rewardAppears,
  'ui/fight-button': fightButton,
  'ui/first-charge': firstCharge,
  'ui/reconnecting': reconnecting,
  'ui/guide-light': guideLight,
  'ui/guide-miss': guideMiss,
  'ui/guide-skip': guideSkip,
});
