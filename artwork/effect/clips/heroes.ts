import {
  breath,
  chase,
  define,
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
  place,
  randomFrom,
  rays,
  ring,
  SPARK,
  swell,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/** How heroes grow, and the banner over every popup that tells of it. */

const GOLD = '#ffd97a';
const JADE = { pale: '#d8fff0', base: '#4fc0a0' };

/** An upright beam that is brightest at its foot. */
const beam = (x: number, y: number, width: number, height: number, colours = ['#fff6d0@0@0', '#ffe08e@.6@.5', '#fffbe2@1@.9']) =>
  path`<path d="M${x - width / 2},${y}L${x - width * 0.32},${y - height}H${x + width * 0.32}L${x + width / 2},${y}Z" ` +
  `fill="${linear(colours)}"/>`;

/** Pointed beams from 0,0, one after another: the angle of each in turns, its reach and half its width. */
const wedges = (beams: readonly { angle: number; reach: number; half: number }[]) =>
  beams
    .map(({ angle, reach, half }) => {
      const corner = (turn: number) =>
        path`${Math.cos((angle + turn) * TURN) * reach},${Math.sin((angle + turn) * TURN) * reach}`;
      return `M0,0L${corner(-half)}L${corner(half)}Z`;
    })
    .join('');

/** Gold that fades with the distance from 0,0, whatever shape it fills. */
const fading = (reach: number) =>
  define(
    'fading',
    [reach],
    (id) =>
      `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${reach}"><stop stop-color="#fffbe2"/>` +
      '<stop offset=".5" stop-color="#ffe08e" stop-opacity=".8"/><stop offset="1" stop-color="#ffb84a" stop-opacity="0"/>' +
      '</radialGradient>',
  );

/** A band of light runs along a line that has changed. */
const lineFlash = (): EffectClip => ({
  width: 580,
  height: 52,
  frameRate: 20,
  resolution: 0.6,
  moments: once(9, (time) => {
    const x = mixed(-420, 420, easeOut(time));
    return (
      `<g opacity="${(1 - time) ** 0.7}"><rect x="-286" y="-24" width="572" height="46" rx="6" fill="#ffe9a8" opacity="${0.55 * (1 - time)}"/>` +
      `<g transform="translate(${x.toFixed(1)},0) scale(2.6,.48)">${light(54, '#ffe9a8')}</g></g>`
    );
  }),
});

// ---- the banner: the first and the second are shown twice as large ----

/** Beams that stand fanned out behind the banner and breathe; the banner's foot is the origin. */
const bannerRays = (): EffectClip => {
  const random = randomFrom(31);
  const beams = Array.from({ length: 17 }, (_, i) => ({
    angle: -0.478 + i * 0.0285,
    reach: 110 + random() * 34,
    half: 0.005 + random() * 0.005,
    beat: random(),
  }));
  const glints = Array.from({ length: 7 }, () => ({
    angle: -TURN * random() * 0.5,
    way: mixed(70, 122, random()),
    start: random(),
  }));
  return {
    width: 300,
    height: 160,
    originY: 148,
    frameRate: 12,
    resolution: 0.8,
    moments: loop(14, (time) => {
      const fan = wedges(
        beams.map(({ beat, reach, ...beam }) => ({ ...beam, reach: reach * (0.86 + 0.14 * breath(time + beat)) })),
      );
      return (
        `<path d="${fan}" fill="${fading(122)}"/>` +
        glints
          .map(({ angle, way, start }) =>
            twinkle(Math.cos(angle) * way, Math.sin(angle) * way, 9 * Math.max(0, Math.sin(((time + start) % 1) * TURN))),
          )
          .join('')
      );
    }),
  };
};

/** The banner is struck: light runs out to both of its ends. */
const bannerBurst = (): EffectClip => ({
  width: 320,
  height: 130,
  frameRate: 24,
  resolution: 0.8,
  moments: once(11, (time) => {
    const out = easeOut(time);
    return faded(
      Math.min(1, (1 - time) * 1.8),
      `<g transform="scale(1,.4)">${ring(mixed(20, 150, out), 14 * (1 - time), '#fff0b8')}</g>` +
        place(0, 0, light(mixed(40, 62, out), '#ffc95a', 1 - time * 0.7), { scale: mixed(1, 2.5, out), scaleY: 1 }) +
        rays({ count: 18, from: out * 34, to: mixed(30, 62, out), width: 7 * (1 - time) + 1, colour: SPARK, seed: 6 }),
    );
  }),
});

/** Sparks that spring from the banner's foot and rain down. */
const bannerSparks = (): EffectClip => {
  const random = randomFrom(44);
  const colours = ['#ffe27a', '#fff7d0', EMBER, '#ff7a4a'];
  const sparks = Array.from({ length: 34 }, (_, i) => ({
    start: (random() - 0.5) * 200,
    drift: (random() - 0.5) * 300,
    jump: 40 + random() * 90,
    fall: 150 + random() * 130,
    size: 3 + random() * 5,
    colour: colours[i % colours.length],
  }));
  return {
    width: 520,
    height: 400,
    originY: 165,
    frameRate: 20,
    resolution: 0.6,
    moments: once(18, (time) =>
      faded(
        Math.min(1, (1 - time) * 2.2),
        sparks
          .map(({ start, drift, jump, fall, size, colour }, i) => {
            const x = start + drift * easeOut(time);
            const y = -jump * 2.4 * time * (1 - time) * 2 + fall * time * time;
            const left = size * (1 - time * 0.6);
            return i % 3
              ? path`<circle cx="${x}" cy="${y}" r="${left * 0.6}" fill="${colour}"/>`
              : twinkle(x, y, left * 2.4, colour);
          })
          .join(''),
      ),
    ),
  };
};

// ---- stages: a bead of 40 x 40, its middle is the origin ----

const BEAD = 'M0,-11L11,0L0,11L-11,0Z';

/** The bead catches fire from within. */
const stageLightsUp = (): EffectClip => ({
  width: 110,
  height: 110,
  frameRate: 20,
  moments: once(11, (time) => {
    const out = easeOut(time);
    return faded(
      Math.min(1, (1 - time) * 2.4),
      light(mixed(14, 40, out), JADE.base, 1 - time * 0.5) +
        `<path d="${BEAD}" fill="#ffffff" opacity="${(1 - time).toFixed(2)}"/>` +
        rays({
          count: 8,
          from: mixed(4, 26, out),
          to: mixed(26, 54, out),
          width: 5 * (1 - time) + 0.6,
          colour: JADE.pale,
          wild: 0.3,
        }) +
        ring(mixed(8, 46, out), 5 * (1 - time), SPARK),
    );
  }),
});

/** It goes on glowing; both ends are dark, so that it can follow itself. */
const stageGlows = (): EffectClip => ({
  width: 76,
  height: 76,
  frameRate: 10,
  moments: once(16, (time) => {
    const glow = breath(time);
    return (
      faded(glow * 0.8, light(30, JADE.base, 0.7)) + twinkle(4, -5, 15 * Math.max(0, Math.sin(Math.min(1, time * 1.6) * Math.PI)))
    );
  }),
});

// ---- heroes ----

/** Light sweeps over the new power; the number's middle is the origin. */
const powerRises = (): EffectClip => ({
  width: 300,
  height: 90,
  frameRate: 20,
  moments: once(12, (time) => {
    const head = mixed(-85, 85, easeOut(time));
    const strength = swell(time, 0.15, 0.5);
    return faded(
      strength,
      place(head, 0, light(36, '#ffc95a', 0.9), { scale: 1.7, scaleY: 0.8 }) +
        path`<path d="M${head - 150 * (1 - time)},0L${head},-5L${head + 22},0L${head},5Z" fill="#fffbe2"/>` +
        [-92, -44, 4, 48, 88]
          .map((x, i) =>
            x < head ? twinkle(x, i % 2 ? -20 : 16, 17 * swell(Math.min(1, Math.max(0, time * 1.5 - i * 0.16)), 0.4, 0.6)) : '',
          )
          .join(''),
    );
  }),
});

/** What stands behind a hero who has grown: a wheel of light, and sparks that rise past it. Its middle is the origin. */
const halo = (): EffectClip => {
  const random = randomFrom(52);
  const sparks = Array.from({ length: 12 }, () => ({ x: mixed(-110, 110, random()), start: random(), size: 7 + random() * 9 }));
  const spokes = 12;
  const beams = Array.from({ length: spokes }, (_, i) => ({ angle: i / spokes, reach: 158, half: 0.018 }));
  const wheel = `<path d="${wedges(beams)}" fill="${fading(158)}"/>`;
  return {
    width: 320,
    height: 320,
    frameRate: 12,
    resolution: 0.5,
    moments: loop(
      14,
      (time) =>
        light(150, '#ffc24a', 0.6) +
        // After a loop each spoke stands where the next one began.
        place(0, 0, wheel, { rotate: (360 / spokes) * time }) +
        ring(104, 2.4, '#fff3c8') +
        ring(mixed(104, 140, time), 3 * (1 - time), '#fff3c8') +
        sparks
          .map(({ x, start, size }) => {
            const age = (time + start) % 1;
            return twinkle(x, 120 - age * 230, size * swell(age, 0.3, 0.5));
          })
          .join(''),
    ),
  };
};

/** Light shoots up around a hero who gains a level. Stands on the origin; shown twice as large. */
const levelGained = (): EffectClip => {
  const random = randomFrom(61);
  const beams = Array.from({ length: 11 }, () => ({
    x: mixed(-62, 62, random()),
    start: random() * 0.35,
    height: 70 + random() * 80,
    width: 5 + random() * 9,
  }));
  return {
    width: 190,
    height: 284,
    originY: 250,
    frameRate: 20,
    resolution: 0.65,
    moments: once(15, (time) => {
      const out = easeOut(time);
      return faded(
        swell(time, 0.08, 0.6),
        `<g transform="scale(1,.28)">${ring(mixed(30, 88, out), 16 * (1 - time) + 2, '#ffe6a6')}` +
          `${light(84, '#ffc95a', 1 - time * 0.6)}</g>` +
          beams
            .map(({ x, start, height, width }) => {
              const age = Math.max(0, Math.min(1, (time - start) / 0.6));
              return age === 0 ? '' : beam(x, -easeOut(age) * 110, width * (1 - age * 0.5), height * Math.sin(age * Math.PI));
            })
            .join('') +
          beams.map(({ x, start }) => twinkle(-x, -20 - ((time + start) % 1) * 200, 13 * (1 - time))).join(''),
      );
    }),
  };
};

/** A hero becomes light: it rises out of the body, runs together and draws away. Stands on the origin; shown twice as large. */
const dissolves = (): EffectClip => {
  const random = randomFrom(73);
  const core = -50;
  const sparks = Array.from({ length: 30 }, (_, i) => ({
    x: mixed(-21, 21, random()),
    y: mixed(-76, -2, random()),
    start: 0.04 + random() * 0.3,
    swing: (random() - 0.5) * 50,
    size: 4 + random() * 5,
    colour: ['#fff7d0', GOLD, '#bff0dc'][i % 3],
  }));
  return {
    width: 116,
    height: 140,
    originY: 122,
    frameRate: 20,
    resolution: 0.85,
    moments: once(27, (time) => {
      const burning = swell(Math.min(1, time / 0.55), 0.2, 0.5);
      const gathered = Math.max(0, Math.min(1, (time - 0.3) / 0.3));
      const rising = sparks.map(({ x, y, start, swing, size, colour }) => {
        const age = Math.max(0, Math.min(1, (time - start) / 0.42));
        const near = easeIn(age);
        const [cx, cy] = [
          mixed(x, 0, near) + Math.sin(age * Math.PI) * swing,
          mixed(y, core, near) - Math.sin(age * Math.PI) * 22,
        ];
        return twinkle(cx, cy, size * swell(age, 0.25, 0.7), colour);
      });
      return (
        faded(
          burning,
          `<g transform="scale(1,.3)">${ring(mixed(12, 50, easeOut(time / 0.55)), 7, '#fff3c8')}${light(52, '#ffc95a')}</g>` +
            [-26, -15, -4, 7, 17, 27].map((x, i) => beam(x, 5 - Math.abs(x) / 5, 7, 70 + ((i * 37) % 46))).join('') +
            place(0, -40, light(42, '#ffd27a', 1), { scale: 0.75, scaleY: 1.25 }),
        ) +
        rising.join('') +
        (gathered
          ? light(mixed(6, 30, easeOut(gathered)) * (time > 0.9 ? mixed(1, 0.5, (time - 0.9) * 10) : 1), '#ffc95a', 1, 0, core) +
            twinkle(0, core, mixed(0, 21, gathered) * (0.75 + 0.25 * breath(time * 5)))
          : '')
      );
    }),
  };
};

const CARD = { width: 160, height: 224 };
const CARD_WAY = wayRound(notched, CARD.width - 6, CARD.height - 6, 12);

/** Two lights chase each other around the card of a hero with ten stars, and glints pass over it. */
const tenStars = (): EffectClip => ({
  width: CARD.width + 20,
  height: CARD.height + 20,
  frameRate: 12,
  resolution: 0.6,
  moments: loop(
    20,
    (time) =>
      chase(CARD_WAY, time / 2, { width: 6, tail: 0.26 }) +
      [
        [-58, -84, 0],
        [60, -40, 0.3],
        [-62, 20, 0.55],
        [54, 66, 0.8],
      ]
        .map(([x, y, start]) => twinkle(x, y, 20 * Math.max(0, Math.sin(((time + start) % 1) * TURN)), GOLD))
        .join(''),
  ),
});

export const jobs = effects({
  'hero/banner-rays': bannerRays,
  'hero/banner-burst': bannerBurst,
  'hero/banner-sparks': bannerSparks,
  'hero/stage-lights-up': stageLightsUp,
  'hero/stage-glows': stageGlows,
  'hero/power-rises': powerRises,
  'hero/halo': halo,
  'hero/level-gained': levelGained,
  'hero/dissolves': dissolves,
  'hero/line-flash': lineFlash,
  'hero/ten-stars': tenStars,
});
