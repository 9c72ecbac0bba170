/*
 * Pairs a waiting box borrowed from the payments clips with a flash of its own, whose light, rays,
 * ring and splash spread with time while their strokes thin to nothing.
 */
import { easeOut, type EffectClip, effects, faded, light, mixed, once, rays, ring, SPARK, splash, swell } from '../drawing';
import { waitingBox } from './payments';

/** A skill has risen: its picture flashes, and light runs out from it. */
const skillRises = (): EffectClip => ({
  width: 190,
  height: 190,
  frameRate: 20,
  moments: once(11, (time) =>
    faded(
      swell(time, 0.12, 0.45),
      light(mixed(50, 88, easeOut(time)), '#ffd97a', 0.9) +
        rays({
          count: 12,
          from: mixed(20, 56, time),
          to: mixed(52, 92, easeOut(time)),
          width: 6 * (1 - time),
          colour: SPARK,
          wild: 0.4,
        }) +
        ring(mixed(30, 84, easeOut(time)), 8 * (1 - time), '#ffe6a6') +
        splash(10, mixed(30, 54, time), mixed(50, 90, time), 3.6 * (1 - time), ['#fff7d0', '#ffc45a']),
    ),
  ),
});

/**
 * The box is configured here by a call, while skillRises is handed over uncalled.
 */
export const jobs = effects({ 'guild/last-box': waitingBox(6, '#2f8a76'), 'guild/skill-rises': skillRises });
