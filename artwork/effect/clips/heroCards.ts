/*
 * Turns a card's back until it stands on edge, then replaces it with a burst of light and rising
 * sparks. The switch depends on time alone, and the second part restarts its own clock there. One
 * builder serves both clips: a flag chooses the back, the seed, the glow and the number of sparks,
 * and adds a second wheel of rays.
 */
import {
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
  twinkle,
} from '../drawing';
import { cardBack } from './recruit';

/** The card that a new hero steps out of turns over. Shown four times as large: the window's card is 590 x 760. */

const CARD = { width: 147, height: 190 };
/** Of a clip that takes 0.75 seconds: the window shows the card's face then. */
const ON_EDGE = 0.18;

const cardTurns = (grand: boolean) => (): EffectClip => {
  const back = cardBack(CARD.width, CARD.height, grand);
  const random = randomFrom(grand ? 71 : 72);
  const sparks = Array.from({ length: grand ? 26 : 12 }, () => ({
    x: mixed(-84, 84, random()),
    y: mixed(-40, 110, random()),
    rise: 50 + random() * 70,
    size: 3 + random() * 6,
    start: random() * 0.4,
  }));
  const glow = grand ? '#ffb03a' : '#c98aff';
  return {
    width: 200,
    height: 260,
    frameRate: 24,
    resolution: 0.8,
    moments: once(18, (time) => {
      if (time < ON_EDGE) {
        const turned = time / ON_EDGE;
        // The cosine narrows the card as a turn would: halfway, at time 0.09, it is 0.71 wide. The
        // floor of 0.05 leaves a thin edge instead of nothing.
        const side = Math.max(0.05, Math.cos((turned * Math.PI) / 2));
        return path`<g transform="scale(${side},${mixed(0.9, 1.04, turned)})">` + `${back}</g>`;
      }
      const age = (time - ON_EDGE) / (1 - ON_EDGE);
      const out = easeOut(age);
      const left = 1 - age;
      // The sparks stay outside the fade, so their size alone makes them come and go. They rise
      // with the shared out, so a late one appears already partway up.
      return (
        faded(
          left ** 1.5,
          (grand
            ? rays({ count: 20, from: out * 40, to: mixed(60, 126, out), width: 9 * left + 1, colour: EMBER, seed: 5 })
            : '') +
            rays({ count: 18, from: out * 34, to: mixed(50, 112, out), width: 7 * left + 1, colour: SPARK, seed: 8 }) +
            light(mixed(70, 98, out), glow, left) +
            ring(mixed(30, 96, out), 5 * left, SPARK) +
            splash(grand ? 18 : 8, out * 70, out * 98, 3 * left + 0.6, [SPARK, glow], 12),
        ) +
        sparks
          .map(({ x, y, rise, size, start }) => twinkle(x, y - rise * out, size * swell(Math.max(0, age - start) / (1 - start))))
          .join('')
      );
    }),
  };
};

export const jobs = effects({ 'hero/card-turns': cardTurns(false), 'hero/card-turns-five-stars': cardTurns(true) });
