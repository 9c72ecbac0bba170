import {
  breath,
  crescent,
  easeIn,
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
  piece,
  place,
  radial,
  randomFrom,
  rays,
  ring,
  SPARK,
  splash,
  swell,
  text,
  TURN,
  twinkle,
} from '../drawing';

/**
 * What strikes, spells and their consequences look like. Fighters face right and are about 200 high; an effect on a
 * body has its origin at the head, the middle or the feet.
 */

/** Black rays, fire over them, a white core. */
const hit = (): EffectClip => ({
  width: 240,
  height: 240,
  frameRate: 24,
  moments: once(9, (time) => {
    const out = easeOut(time);
    const thin = 1 - time * 0.9;
    return faded(
      Math.min(1, (1 - time) * 2.6 + 0.15),
      rays({ count: 15, from: time * 26, to: mixed(58, 112, out), width: 11 * thin, colour: INK, seed: 5 }) +
        splash(12, 40 + out * 30, mixed(64, 114, out), 5.4 * thin, [INK, INK, '#e8501e'], 12) +
        rays({ count: 13, from: time * 22, to: mixed(48, 86, out), width: 10 * thin, colour: EMBER, seed: 8 }) +
        rays({ count: 12, from: time * 14, to: mixed(38, 66, out), width: 9 * thin, colour: SPARK, seed: 2 }) +
        (time < 0.8 ? `<circle r="${(24 * (1 - time)).toFixed(1)}" fill="#fffdf0"/>` : ''),
    );
  }),
});

/** Where on a blade's way sparks fly off, in degrees, and how far. */
const SPARKS = [
  [-84, 15],
  [-46, 9],
  [-12, 17],
  [20, 10],
  [52, 14],
];
const sparks = (head: number, time: number) =>
  SPARKS.filter(([angle]) => angle < head)
    .map(([angle, reach], i) => {
      const way = 124 + reach * time;
      const turn = (angle / 360) * TURN;
      return (
        path`<circle cx="${Math.cos(turn) * way}" cy="${Math.sin(turn) * way}" r="${4.4 * (1 - time)}" ` +
        `fill="${i % 2 ? INK : '#e8501e'}"/>`
      );
    })
    .join('');

/** A blade's way through the air, in front of the striker. */
const slash = (): EffectClip => ({
  width: 270,
  height: 276,
  originX: 120,
  frameRate: 24,
  moments: once(8, (time) => {
    const head = mixed(-120, 74, easeOut(time));
    const tail = mixed(-120, 74, easeIn(time));
    return faded(
      Math.min(1, (1 - time) * 3 + 0.2),
      crescent(124, tail, head, 50, INK) +
        crescent(118, tail, head - 4, 36, EMBER) +
        crescent(114, tail, head - 8, 22, '#fffbe6') +
        sparks(head, time),
    );
  }),
});

/** A spear's thrust to the right. */
const thrust = (): EffectClip => ({
  width: 336,
  height: 110,
  originX: 66,
  frameRate: 24,
  moments: once(7, (time) => {
    const head = mixed(60, 224, easeOut(time));
    const tail = mixed(-50, 190, easeIn(time));
    const thick = 1 - time * 0.7;
    const blade = (half: number, colour: string, inset: number) =>
      path`<path d="M${tail + inset},0L${head - 66},${-half * thick}L${head - inset},0L${head - 66},${half * 0.8 * thick}Z" ` +
      path`fill="${colour}"/>`;
    const lines = [-34, 30, 42].map((y, i) => path`M${tail + 30 + i * 16},${y * thick}H${head - 50 - i * 18}`).join('');
    return faded(
      Math.min(1, (1 - time) * 3 + 0.2),
      blade(22, INK, 0) +
        blade(16, EMBER, 8) +
        blade(9, '#fffbe6', 20) +
        `<path d="${lines}" stroke="#fffbe6" stroke-width="3.4" stroke-linecap="round" opacity=".85"/>`,
    );
  }),
});

/** An arrow in flight with the air it cuts; its head is the origin. */
const arrow = (): EffectClip => ({
  width: 200,
  height: 50,
  originX: 180,
  frameRate: 18,
  moments: once(
    6,
    (time) =>
      path`<path d="M${-160 - time * 8},0L-60,-5L-20,0L-60,5Z" fill="#fff3b8" opacity=".55"/>` +
      '<path d="M-96,0H-10" stroke="#17100d" stroke-width="7"/><path d="M-96,0H-10" stroke="#c98a4a" stroke-width="3.4"/>' +
      piece('M-100,0L-112,-11H-94L-80,0L-94,11H-112Z', { colour: '#c23a28', inlineWidth: 1, rim: 2 }) +
      piece('M-16,-8L4,0L-16,8L-10,0Z', { fill: linear(['#ffffff', '#9fb2c0']), inlineWidth: 0, rim: 2 }),
  ),
});

/** The ground breaks open and throws up dust. */
const shockwave = (): EffectClip => ({
  width: 400,
  height: 230,
  originY: 156,
  frameRate: 20,
  resolution: 0.8,
  moments: once(11, (time) => {
    const out = easeOut(time);
    const random = randomFrom(6);
    const stones = Array.from({ length: 11 }, () => {
      const side = random() * 2 - 1;
      const up = 40 + random() * 90;
      const size = 5 + random() * 7;
      return (
        path`<path d="M${side * 170 * out - size},${-up * 4 * time * (1 - time)}l${size},${-size}l${size},${size * 0.7}` +
        path`l${-size * 0.6},${size}Z" fill="#8d7a62" stroke="#17100d" stroke-width="1.6"/>`
      );
    }).join('');
    return faded(
      swell(time, 0.05, 0.6),
      '<g transform="scale(1,.3)">' +
        rays({ count: 18, from: 8, to: mixed(50, 180, out), width: 12 * (1 - time * 0.6), colour: INK, seed: 4 }) +
        ring(mixed(30, 172, out), 16 * (1 - time), '#ffe6a6') +
        rays({ count: 15, from: 6, to: mixed(40, 130, out), width: 8 * (1 - time), colour: EMBER, seed: 9 }) +
        `</g>${stones}`,
    );
  }),
});

const fire = (): EffectClip => {
  const random = randomFrom(13);
  const tongues = Array.from({ length: 9 }, (_, i) => ({
    x: (i - 4) * 15,
    height: 120 - Math.abs(i - 4) * 18 + random() * 26,
    beat: random(),
  }));
  const embers = Array.from({ length: 8 }, () => ({ x: mixed(-70, 70, random()), low: random() * 70, size: 3.5 + random() * 4 }));
  return {
    width: 190,
    height: 200,
    originY: 186,
    frameRate: 16,
    moments: once(14, (time) => {
      const strength = swell(time, 0.25, 0.65);
      return (
        tongues
          .map(({ x, height, beat }) =>
            flame(x, 0, 27, height * strength * (0.75 + 0.35 * breath(time * 3 + beat)), Math.sin((time * 3 + beat) * TURN) * 8),
          )
          .join('') + embers.map(({ x, low, size }) => twinkle(x, -time * 110 - low, size * strength, '#ffe27a')).join('')
      );
    }),
  };
};

/** Bubbles that rise from a green mist. */
const poison = (): EffectClip => {
  const random = randomFrom(19);
  const bubbles = Array.from({ length: 12 }, () => ({
    x: mixed(-58, 58, random()),
    start: random() * 0.5,
    size: 5 + random() * 9,
  }));
  return {
    width: 180,
    height: 190,
    originY: 172,
    frameRate: 15,
    moments: once(14, (time) =>
      faded(
        swell(time, 0.2, 0.7),
        `<ellipse cy="-4" rx="80" ry="16" ` +
          `fill="${radial(['#8adf5a@0@.8', '#3f8a2a@.6@.5', '#3f8a2a@1@0'])}"/>` +
          bubbles
            .map(({ x, start, size }) => {
              const age = Math.max(0, (time - start) / (1 - start));
              return age === 0
                ? ''
                : path`<circle cx="${x + Math.sin(age * 9 + x) * 6}" cy="${-age * 140}" r="${size * (0.6 + age * 0.6)}" ` +
                    path`fill="#7ad04a" fill-opacity=".55" stroke="#1d5a20" stroke-width="2.2"/>` +
                    path`<circle cx="${x + Math.sin(age * 9 + x) * 6 - size * 0.3}" cy="${-age * 140 - size * 0.3}" ` +
                    path`r="${size * 0.22}" ` +
                    path`fill="#f0ffe0"/>`;
            })
            .join(''),
      ),
    ),
  };
};

/** Three cuts, and drops that fall from them. */
const bleeding = (): EffectClip => ({
  width: 150,
  height: 170,
  frameRate: 18,
  moments: once(11, (time) => {
    const cut = (i: number) => {
      const drawn = Math.max(0, Math.min(1, time * 4 - i * 0.5));
      return drawn === 0
        ? ''
        : path`<path d="M${-34 + i * 22},-50Q${-20 + i * 22 - 10},${-50 + 40 * drawn} ` +
            path`${-44 + i * 22},${-50 + 80 * drawn}Q${-30 + i * 22 + 4},${-50 + 40 * drawn} ${-34 + i * 22},-50Z" ` +
            path`fill="#c21a14" stroke="${INK}" stroke-width="2"/>`;
    };
    const drops = Array.from(
      { length: 6 },
      (_, i) =>
        path`<path d="M${-40 + i * 15},${time * 70 - 4 - (i % 3) * 12}q-6,10 0,14q6,-4 0,-14Z" fill="#d8241c" stroke="${INK}" ` +
        path`stroke-width="1.4"/>`,
    ).join('');
    return faded(swell(time, 0.05, 0.6), [0, 1, 2].map(cut).join('') + (time > 0.3 ? drops : ''));
  }),
});

/** Stars that circle over a stunned head. */
const stars = (): EffectClip => ({
  width: 150,
  height: 70,
  frameRate: 14,
  moments: loop(14, (time) => {
    const around = Array.from({ length: 5 }, (_, i) => {
      const angle = (i / 5 + time) * TURN;
      return { x: Math.cos(angle) * 54, y: Math.sin(angle) * 15, size: 10 + Math.sin(angle) * 3 };
    }).sort((a, b) => a.y - b.y);
    const star = 'M0,-10L2.9,-3.6L9.8,-3L4.6,1.6L6.2,8.4L0,4.8L-6.2,8.4L-4.6,1.6L-9.8,-3L-2.9,-3.6Z';
    return (
      '<ellipse rx="54" ry="15" fill="none" stroke="#ffe6a6" stroke-width="1.6" opacity=".6"/>' +
      around
        .map(({ x, y, size }) =>
          place(x, y, `<path d="${star}" fill="#ffd24a" stroke="#5a2408" stroke-width="2" ` + `stroke-linejoin="round"/>`, {
            scale: size / 9,
          }),
        )
        .join('')
    );
  }),
});

/** A paper charm that comes down on the mouth. */
const sealed = (): EffectClip => ({
  width: 130,
  height: 220,
  frameRate: 18,
  moments: once(13, (time) => {
    const fall = easeIn(Math.min(1, time / 0.3));
    const charm =
      piece('M-19,-34H19V34L12,29L5,35L-4,29L-12,35L-19,30Z', {
        fill: linear(['#fff0a8', '#e8b04a']),
        inline: '#c23a28',
        inlineWidth: 1.8,
        rim: 2.6,
      }) + text(0, 15, '禁', { face: 'brush', size: 36, anchor: 'middle', colour: '#b3261e' });
    return faded(
      swell(time, 0.12, 0.8),
      place(0, mixed(-38, 10, fall), charm, { scale: mixed(1.5, 1, fall), rotate: mixed(-24, -5, fall) }) +
        (fall === 1 && time < 0.6 ? ring(mixed(24, 50, (time - 0.3) / 0.3), 5 * (1 - (time - 0.3) / 0.3), '#ffb45a') : ''),
    );
  }),
});

/** Arrowheads that stream up or down around a body. */
const stream = (up: boolean, colours: [light: string, base: string, deep: string]) => (): EffectClip => {
  const random = randomFrom(up ? 23 : 29);
  const heads = Array.from({ length: 8 }, (_, i) => ({
    x: (i - 3.5) * 17 + random() * 6,
    start: random() * 0.4,
    size: 0.75 + random() * 0.5,
  }));
  const head =
    `<path d="M0,-17L16,2H7V17H-7V2H-16Z" fill="${linear(colours)}" stroke="${INK}" stroke-width="2.4" ` +
    `stroke-linejoin="round"/>`;
  return {
    width: 190,
    height: 210,
    originY: up ? 190 : 105,
    frameRate: 16,
    moments: once(
      13,
      (time) =>
        heads
          .map(({ x, start, size }) => {
            const age = Math.max(0, Math.min(1, (time - start) / 0.6));
            const y = up ? mixed(-10, -160, easeOut(age)) : mixed(-70, 76, easeIn(age));
            return faded(swell(age, 0.2, 0.6), place(x, y, head, { scale: size, scaleY: up ? size : -size }));
          })
          .join('') +
        (up
          ? faded(
              swell(time, 0.2, 0.6),
              `<ellipse cy="-2" rx="82" ry="15" ` +
                `fill="${radial([`${colours[0]}@0@.9`, `${colours[1]}@.5@.5`, `${colours[1]}@1@0`])}"/>`,
            )
          : ''),
    ),
  };
};

/** Leaves and lights that wind upwards. */
const heal = (): EffectClip => ({
  width: 180,
  height: 210,
  originY: 190,
  frameRate: 16,
  moments: once(15, (time) =>
    faded(
      swell(time, 0.15, 0.7),
      `<ellipse cy="-2" rx="80" ry="15" ` +
        `fill="${radial(['#f0ffd0@0@.95', '#7fdc6a@.5@.55', '#4fae45@1@0'])}"/>` +
        Array.from({ length: 12 }, (_, i) => {
          const age = (time * 1.3 + i / 12) % 1;
          const angle = (age * 1.4 + i / 3) * TURN;
          const x = Math.cos(angle) * (66 - age * 16);
          const y = -age * 168 + Math.sin(angle) * 9;
          return faded(
            swell(age, 0.15, 0.75),
            i % 3
              ? twinkle(x, y, 13, i % 2 ? '#f4ffe0' : '#b5f09a')
              : place(
                  x,
                  y,
                  '<path d="M0,-13C9,-7 9,6 0,13C-9,6 -9,-7 0,-13Z" fill="#6fcf5a" stroke="#1d5a20" stroke-width="2"/>' +
                    '<path d="M0,-10V11" stroke="#1d5a20" stroke-width="1.2"/>',
                  { rotate: age * 300 },
                ),
          );
        }).join(''),
    ),
  ),
});

/** A bell of light with the pattern of a tortoise's shell. */
const shield = (): EffectClip => ({
  width: 210,
  height: 230,
  frameRate: 16,
  resolution: 0.9,
  moments: once(14, (time) => {
    const open = easeOut(Math.min(1, time / 0.3));
    const cells = [
      [0, -52],
      [-38, -30],
      [38, -30],
      [0, -8],
      [-38, 14],
      [38, 14],
      [0, 36],
      [-38, 58],
      [38, 58],
    ]
      .map(([x, y]) => path`M${x - 12},${y - 21}H${x + 12}L${x + 24},${y}L${x + 12},${y + 21}H${x - 12}L${x - 24},${y}Z`)
      .join('');
    const sweep = mixed(-130, 150, time);
    return faded(
      swell(time, 0.12, 0.75),
      place(
        0,
        0,
        `<ellipse rx="90" ry="106" ` +
          `fill="${radial(['#bff0ff@0@.04', '#8fd8e8@.66@.16', '#fff0b8@1@.62'])}" stroke="#ffe6a6" stroke-width="3.4"/>` +
          `<path d="${cells}" fill="none" stroke="#fff3c8" stroke-width="2" opacity=".6"/>` +
          path`<path d="M-70,${sweep}L70,${sweep - 34}" stroke="#ffffff" stroke-width="${Math.abs(sweep) < 76 ? 11 : 0}" ` +
          path`stroke-linecap="round" opacity=".6"/>`,
        { scale: open },
      ),
    );
  }),
});

/** A spiral of sparks: inwards for rage that gathers, outwards for rage that is lost. */
const rage = (gained: boolean) => (): EffectClip => ({
  width: 170,
  height: 170,
  frameRate: 18,
  moments: once(11, (time) => {
    const colours = gained ? ['#ffe27a', EMBER, '#e8401e'] : ['#d8e6f0', '#7fa0c0', '#3a5a80'];
    const reach = gained ? mixed(80, 12, easeIn(time)) : mixed(12, 80, easeOut(time));
    return faded(
      swell(time, 0.12, 0.7),
      [0, 120, 240]
        .map((start) => crescent(reach, start + time * 320, start + time * 320 + 95, reach * 0.34, colours[1]))
        .join('') +
        [60, 180, 300]
          .map((start) => crescent(reach * 0.78, start + time * 320, start + time * 320 + 80, reach * 0.26, colours[0]))
          .join('') +
        splash(10, reach * 0.8, reach * 1.05, 4, colours, 3) +
        (gained ? light(mixed(6, 44, time), EMBER, time) : ''),
    );
  }),
});

export const jobs = effects({
  'battle/slash': slash,
  'battle/thrust': thrust,
  'battle/arrow': arrow,
  'battle/shockwave': shockwave,
  'battle/hit': hit,
  'battle/fire': fire,
  'battle/poison': poison,
  'battle/bleeding': bleeding,
  'battle/stars': stars,
  'battle/sealed': sealed,
  'battle/weaker': stream(false, ['#a6c0e0', '#4a6ea8', '#1f3560']),
  'battle/heal': heal,
  'battle/shield': shield,
  'battle/stronger': stream(true, ['#ffe9a0', '#f08a1e', '#b3261e']),
  'battle/rage-gained': rage(true),
  'battle/rage-lost': rage(false),
});
