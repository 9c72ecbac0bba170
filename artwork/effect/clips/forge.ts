/*
 * Builds three clips that run once and hands them to effects under their keys. Each gives a size,
 * a frame rate and a function from time to markup, so a frame depends on its time and on fixed
 * values, not on the frame before. The blow and the new piece spread around the origin with eased
 * time while their strokes thin out with the time left. The sparks follow a slanted way instead,
 * each on its own clock.
 */
import {
  easeIn,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  light,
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

/** The smith's work. All of it is added to what lies below, so that nothing here is dark. */

/** The hammer comes down on the material. */
const blow = (): EffectClip => ({
  width: 210,
  height: 210,
  frameRate: 24,
  resolution: 0.85,
  moments: once(11, (time) => {
    const out = easeOut(time);
    const left = 1 - time;
    // At an out of 0.5 the wider rays span 15 to 70: they leave the middle while they lengthen.
    // The added 0.5 keeps a ray from thinning to nothing before the fade has hidden it.
    return faded(
      left,
      light(mixed(96, 60, time), EMBER, left) +
        rays({ count: 13, from: out * 30, to: mixed(40, 100, out), width: 8 * left + 0.5, colour: '#ffb84a', seed: 12 }) +
        rays({ count: 9, from: out * 20, to: mixed(30, 74, out), width: 6 * left + 0.5, colour: SPARK, seed: 4 }) +
        splash(16, out * 50, mixed(30, 100, out), 3.6 * left + 0.6, [SPARK, '#ffcf6a', EMBER], 21),
    );
  }),
});

/** Between the material and the anvil. */
const WAY = 208;

/** Sparks fly to the upper right, in a swarm that spreads and comes together again. */
const sparks = (): EffectClip => {
  const random = randomFrom(31);
  // Drawn once for the whole clip. Inside moments, every spark would get new values in each frame.
  const swarm = Array.from({ length: 34 }, () => ({
    start: random() * 0.35,
    side: random() * 2 - 1,
    size: 3 + random() * 7,
    colour: [SPARK, '#ffd97a', EMBER][Math.floor(random() * 3)],
  }));
  const edge = 40;
  const reach = WAY * Math.SQRT1_2;
  return {
    width: reach + edge * 2,
    height: reach + edge * 2,
    originX: edge,
    originY: reach + edge,
    frameRate: 24,
    resolution: 0.85,
    moments: once(12, (time) =>
      swarm
        .map(({ start, side, size, colour }) => {
          // A start stays below 0.35 and a life takes 0.65, so every spark ends within the run:
          // one that starts at 0.2 is gone at 0.85.
          const age = (time - start) / 0.65;
          if (age <= 0 || age >= 1) return '';
          const far = easeIn(age) * 0.5 + age * 0.5;
          const along = far * WAY;
          const aside = side * 30 * Math.sin((age * TURN) / 2);
          // Turns the way by 45 degrees, with y growing downwards: 208 along and 0 aside gives
          // about 147, -147.
          const [x, y] = [(along + aside) * Math.SQRT1_2, (aside - along) * Math.SQRT1_2];
          const tail = 7 + 20 * age * (1 - age) * 4;
          return (
            path`<path d="M${x},${y}L${x - tail * Math.SQRT1_2},${y + tail * Math.SQRT1_2}" stroke="${colour}" ` +
            path`stroke-width="${size * 0.4}" stroke-linecap="round" opacity=".7"/>` +
            twinkle(x, y, size * swell(age, 0.2, 0.8), colour)
          );
        })
        .join(''),
    ),
  };
};

/** The new piece flashes up on the anvil. Shown twice as large. */
const newPiece = (): EffectClip => ({
  width: 190,
  height: 190,
  frameRate: 22,
  moments: once(17, (time) => {
    const out = easeOut(time);
    const left = 1 - time;
    return faded(
      swell(time, 0.12, 0.35),
      light(mixed(52, 88, out), '#ffc95a', left * 0.95) +
        rays({
          count: 18,
          from: mixed(8, 46, out),
          to: mixed(44, 94, out),
          width: 5.4 * left + 0.4,
          colour: '#ffe08a',
          seed: 9,
          turn: time * 0.3,
        }) +
        ring(mixed(18, 80, out), 5 * left, '#fff0b8') +
        splash(14, out * 60, mixed(40, 92, out), 2.2 * left + 0.4, [SPARK, '#ffcf6a'], 17) +
        twinkle(-30, -28, 15 * swell(time, 0.4, 0.6)) +
        twinkle(32, 20, 12 * swell(time, 0.5, 0.7)),
    );
  }),
});

export const jobs = effects({ 'forge/blow': blow, 'forge/sparks': sparks, 'forge/new-piece': newPiece });
