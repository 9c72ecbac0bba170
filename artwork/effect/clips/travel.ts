/*
 * Draws a glow that circles a button in a loop, and a burst of light that plays once. In the
 * burst, rays, ring and splash all move outwards while their widths shrink with 1 - time to
 * nothing, and the two sets of rays differ in count, reach and seed so that they do not coincide.
 */
import {
  breath,
  chase,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  light,
  loop,
  mixed,
  once,
  rays,
  ring,
  SPARK,
  splash,
  swell,
  wayRound,
  notched,
} from '../drawing';

/**
 * Worked out once for both the still, breathing outline and the chase, so the moving light runs
 * exactly on the glow.
 */
const BUTTON_WAY = wayRound(notched, 132, 56, 10);

/** Round the button of privileges that the player has. */
const privilegeGlow = (): EffectClip => ({
  width: 160,
  height: 84,
  frameRate: 14,
  moments: loop(
    16,
    (time) =>
      `<path d="${BUTTON_WAY.outline}" fill="none" stroke="#ffd97a" stroke-width="${(6 + breath(time) * 4).toFixed(1)}" opacity=".3"/>` +
      chase(BUTTON_WAY, time / 2, { width: 5, tail: 0.26 }),
  ),
});

/** A seal comes down: light bursts from under it. */
const sealFlash = (): EffectClip => ({
  width: 190,
  height: 190,
  frameRate: 22,
  moments: once(12, (time) =>
    faded(
      swell(time, 0.08, 0.45),
      light(mixed(30, 82, easeOut(time)), '#ff8a4a', 0.9) +
        rays({
          count: 16,
          from: mixed(8, 46, time),
          to: mixed(40, 92, easeOut(time)),
          width: 6 * (1 - time),
          colour: EMBER,
          seed: 4,
        }) +
        rays({
          count: 12,
          from: mixed(8, 40, time),
          to: mixed(34, 80, easeOut(time)),
          width: 4 * (1 - time),
          colour: SPARK,
          seed: 8,
        }) +
        ring(mixed(30, 80, easeOut(time)), 8 * (1 - time), '#ffe6a6') +
        splash(10, mixed(24, 50, time), mixed(40, 88, time), 3 * (1 - time), ['#fff7d0', EMBER]),
    ),
  ),
});

export const jobs = effects({ 'travel/privilege-glow': privilegeGlow, 'travel/seal-flash': sealFlash });
