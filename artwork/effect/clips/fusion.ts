import {
  breath,
  chase,
  crescent,
  easeIn,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  light,
  linear,
  loop,
  mixed,
  notched,
  once,
  path,
  radial,
  randomFrom,
  rays,
  ring,
  SPARK,
  splash,
  swell,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/**
 * Heroes are made of heroes: on the terrace, and where the materials' cards lie. On stage the origin is the hero's middle, the
 * dais lies below it. All are shown larger than they are drawn: 2 times, melting 1.2 and the meeting lights 4 times.
 */

const GOLD = '#ffd97a';
const ROSE = '#ff9a7a';
/** How far the dais lies below the origin, in the size that is shown twice as large. */
const GROUND = 88;

const pool = (radius: number, strength: number) =>
  path`<ellipse cy="${GROUND}" rx="${radius}" ry="${radius * 0.2}" ` +
  `fill="${radial([`#fff3c0@0@${strength.toFixed(2)}`, `${GOLD}@.5@${(strength * 0.6).toFixed(2)}`, `${EMBER}@1@0`])}"/>`;

const beam = (x: number, foot: number, width: number, height: number, strength: number) =>
  path`<path d="M${x - width / 2},${foot}L${x - width * 0.2},${foot - height}H${x + width * 0.2}L${x + width / 2},${foot}Z" ` +
  `fill="${linear([`${GOLD}@0@0`, `#fff3c0@.7@${strength.toFixed(2)}`, '#fff3c0@1@0'])}"/>`;

/** The empty dais waits: its light breathes, and embers rise from it. */
const terraceGlow = (): EffectClip => {
  const random = randomFrom(71);
  const embers = Array.from({ length: 16 }, () => ({
    x: mixed(-96, 96, random()),
    start: random(),
    rise: 90 + random() * 90,
    sway: (random() - 0.5) * 24,
    size: 3 + random() * 5,
  }));
  const beams = Array.from({ length: 7 }, (_, i) => ({
    x: (i - 3) * 25,
    width: 12 + random() * 10,
    height: 90 + random() * 60,
    beat: random(),
  }));
  return {
    width: 230,
    height: 230,
    originY: 120,
    frameRate: 12,
    resolution: 0.8,
    moments: loop(
      18,
      (time) =>
        pool(mixed(92, 104, breath(time)), 0.85) +
        beams.map(({ x, width, height, beat }) => beam(x, GROUND, width, height, 0.12 + 0.3 * breath(time + beat))).join('') +
        embers
          .map(({ x, start, rise, sway, size }, i) => {
            const age = (time + start) % 1;
            return twinkle(
              x + Math.sin(age * TURN) * sway,
              GROUND - age * rise,
              size * swell(age, 0.2, 0.5),
              i % 3 ? GOLD : ROSE,
            );
          })
          .join(''),
    ),
  };
};

/** Light strikes the dais where the hero steps on it, and runs out along the floor. */
const arrival = (): EffectClip => {
  const random = randomFrom(73);
  const sparks = Array.from({ length: 14 }, () => ({
    x: mixed(-70, 70, random()),
    start: random() * 0.4,
    size: 6 + random() * 8,
  }));
  return {
    width: 240,
    height: 250,
    originY: 135,
    frameRate: 20,
    resolution: 0.7,
    moments: once(13, (time) => {
      const out = easeOut(time);
      return faded(
        Math.min(1, (1 - time) * 1.8),
        beam(0, GROUND, mixed(40, 110, out), 210, 0.95 * (1 - time)) +
          pool(mixed(50, 112, out), 1 - time * 0.5) +
          `<g transform="translate(0,${GROUND}) scale(1,.2)">${ring(mixed(20, 108, out), 12 * (1 - time) + 1, SPARK)}` +
          `${ring(mixed(10, 80, out), 8 * (1 - time) + 1, GOLD)}</g>` +
          sparks
            .map(({ x, start, size }) => {
              const age = Math.max(0, (time - start) / (1 - start));
              return twinkle(x * (1 + age * 0.3), GROUND - age * 150, size * swell(age, 0.15, 0.4));
            })
            .join(''),
      );
    }),
  };
};

// ---- a material's card, drawn in half its size; its middle is the origin ----

const CARD = { width: 70, height: 98 };
const CARD_WAY = wayRound(notched, CARD.width, CARD.height, 5);

/** Somebody has been chosen: light runs around the card and springs off its corners. */
const slotFilled = (): EffectClip => ({
  width: 130,
  height: 150,
  frameRate: 24,
  resolution: 1,
  moments: once(12, (time) => {
    const out = easeOut(time);
    return faded(
      Math.min(1, (1 - time) * 2.2),
      `<path d="${CARD_WAY.outline}" fill="#fff3c0" opacity="${(0.75 * (1 - time) ** 2).toFixed(2)}"/>` +
        chase(CARD_WAY, out, { width: 4, tail: 0.4 }) +
        [
          [-1, -1],
          [1, -1],
          [1, 1],
          [-1, 1],
        ]
          .map(([x, y], i) => twinkle(x * mixed(30, 48, out), y * mixed(42, 62, out), 15 * swell(time, 0.15 + i * 0.05, 0.4)))
          .join(''),
    );
  }),
});

/** The card turns into light, the light draws together, and stays bright on its way to the others. */
const melting = (): EffectClip => {
  const random = randomFrom(79);
  const flakes = Array.from({ length: 22 }, () => ({
    x: mixed(-58, 58, random()),
    y: mixed(-80, 80, random()),
    size: 7 + random() * 9,
  }));
  return {
    width: 200,
    height: 230,
    frameRate: 24,
    resolution: 0.8,
    moments: once(16, (time) => {
      const melt = Math.min(1, time / 0.5);
      const card = mixed(1.72, 0.3, easeIn(melt)).toFixed(3);
      return (
        faded(swell(melt, 0.2, 0.7) * 0.95, `<g transform="scale(${card})"><path d="${CARD_WAY.outline}" fill="#fff0b8"/></g>`) +
        flakes
          .map(({ x, y, size }, i) => {
            const near = easeIn(Math.min(1, Math.max(0, time * 1.9 - (i % 6) * 0.08)));
            return twinkle(
              x * (1 - near * 0.94),
              y * (1 - near * 0.94),
              size * (1 - near * 0.6) * Math.min(1, melt * 2),
              i % 3 ? GOLD : SPARK,
            );
          })
          .join('') +
        light(mixed(30, 96, easeOut(melt)), '#ffc24a', melt) +
        light(mixed(8, 40, easeOut(melt)), SPARK, melt) +
        crescent(mixed(78, 52, melt), time * 700, time * 700 + 120, 11 * melt, GOLD) +
        crescent(mixed(78, 52, melt), time * 700 + 180, time * 700 + 300, 11 * melt, SPARK)
      );
    }),
  };
};

/** The lights meet in the hero: one flash, a wheel of rays, and sparks over the whole terrace. */
const lightsMeet = (): EffectClip => ({
  width: 190,
  height: 190,
  frameRate: 20,
  resolution: 1.4,
  moments: once(13, (time) => {
    const out = easeOut(time);
    const thin = 1 - time;
    return faded(
      Math.min(1, thin * 2),
      rays({ count: 20, from: out * 34, to: mixed(36, 92, out), width: 7 * thin + 0.6, colour: EMBER, seed: 7 }) +
        rays({ count: 18, from: out * 26, to: mixed(30, 80, out), width: 6 * thin + 0.5, colour: SPARK, seed: 12 }) +
        light(mixed(46, 74, out), '#ffc24a', thin) +
        ring(mixed(12, 86, out), 5 * thin, '#fff0b8') +
        ring(mixed(6, 58, out), 3 * thin, GOLD) +
        splash(26, out * 48, out * 92, 2.2 * thin + 0.5, [GOLD, '#fff7d0', ROSE], 15),
    );
  }),
});

export const jobs = effects({
  'fusion/terrace-glow': terraceGlow,
  'fusion/arrival': arrival,
  'fusion/slot-filled': slotFilled,
  'fusion/melting': melting,
  'fusion/lights-meet': lightsMeet,
});
