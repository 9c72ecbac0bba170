import { type EffectClip, effects, faded, flame, light, loop, mixed, path, randomFrom, TURN } from '../drawing';

/** Fire from end to end of a deck, which lies on the origin. It is shown twice as large. */
const burningShip = (): EffectClip => {
  const random = randomFrom(17);
  const tongues = [-50, 46, -32, 30, -14, 14, 0].map((x, i) => ({ x, width: 24 + i * 2, height: 30 + i * 6, beat: random() }));
  const sparks = Array.from({ length: 10 }, () => ({ x: mixed(-54, 54, random()), start: random(), size: 1.2 + random() * 1.6 }));
  return {
    width: 156,
    height: 120,
    originY: 100,
    frameRate: 14,
    moments: loop(
      12,
      (time) =>
        light(72, '#ff8a30', 0.42, 0, -24) +
        tongues
          .map(({ x, width, height, beat }) => {
            const wave = Math.sin((time + beat) * TURN);
            return flame(x, 0, width, height * (0.95 + wave * 0.16), 4 + wave * 6);
          })
          .join('') +
        sparks
          .map(({ x, start, size }) => {
            const age = (time + start) % 1;
            const drift = x + age * 16;
            return faded(1 - age, path`<circle cx="${drift}" cy="${-24 - age * 66}" r="${size}" fill="#ffd97a"/>`);
          })
          .join(''),
    ),
  };
};

export const jobs = effects({ 'expedition/burning-ship': burningShip });
