/*
 * Builds two clips that play through once: a scatter of stars around a growing ring, and a whirl
 * of rays, crescents and sparks. Each clip hands a function of time to once, and that function
 * joins its shapes into one string, with later shapes lying over earlier ones.
 */
import {
  breath,
  crescent,
  easeOut,
  type EffectClip,
  effects,
  faded,
  light,
  mixed,
  once,
  randomFrom,
  rays,
  ring,
  SPARK,
  splash,
  swell,
  twinkle,
} from '../drawing';

/** Shops: new goods, and a wheel whose treasures are changed. */

/** Something new lies here. */
const sparkles = (): EffectClip => {
  const random = randomFrom(23);
  // Fixed before the moments are drawn, so a star keeps its place throughout. Starts stay below
  // 0.5, so a star's half wave ends in time and none shines early: with start 0.25 it opens at
  // 0.25, reaches 17 at 0.5 and is gone at 0.75.
  const stars = Array.from({ length: 11 }, () => ({
    x: mixed(-56, 56, random()),
    y: mixed(-56, 56, random()),
    start: random() * 0.5,
  }));
  return {
    width: 150,
    height: 150,
    frameRate: 18,
    moments: once(13, (time) =>
      faded(
        swell(time, 0.15, 0.4),
        light(mixed(40, 72, easeOut(time)), '#ffd97a', 0.6) +
          ring(mixed(24, 66, easeOut(time)), 5 * (1 - time), SPARK) +
          stars.map(({ x, y, start }) => twinkle(x, y, 17 * Math.max(0, Math.sin((time - start) * 2 * Math.PI)))).join(''),
      ),
    ),
  };
};

/** Light whirls over the whole wheel. Shown four times as large. */
const shuffle = (): EffectClip => ({
  width: 132,
  height: 132,
  frameRate: 15,
  resolution: 1.5,
  moments: once(14, (time) =>
    faded(
      swell(time, 0.2, 0.3),
      light(64, '#ffc95a', 0.85) +
        rays({ count: 16, from: 28, to: 62, width: 5, colour: '#ffe9a8', seed: 6, wild: 0.3, turn: time * 5 }) +
        [0, 120, 240]
          .map((turn) => crescent(mixed(58, 40, breath(time)), turn + time * 720, turn + time * 720 + 90, 10, '#fffdf0'))
          .join('') +
        splash(8, 34, mixed(44, 62, time), 2.4, ['#fff7d0', '#ffb84a']),
    ),
  ),
});

export const jobs = effects({ 'shops/sparkles': sparkles, 'shops/shuffle': shuffle });
