import {
  clip,
  COLOUR,
  easeIn,
  easeOut,
  type EffectClip,
  effects,
  EMBER,
  faded,
  INK,
  light,
  linear,
  loop,
  mixed,
  type Moment,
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
  type Stop,
  swell,
  text,
  TURN,
  twinkle,
} from '../drawing';

/** The great words that open and close a fight, and what stands around them. */

const BRUSH_STROKE =
  'M-148,-26C-120,-36 -60,-30 0,-34C60,-38 118,-32 150,-38L138,-24L156,-12L140,-4L158,10L134,16L146,30C90,26 40,34 ' +
  '-20,30C-70,34 -120,26 -150,32L-138,18L-156,8L-140,-4L-158,-14Z';

const GOLDEN = { colour: ['#fffbe2', '#ffe08e@.45', '#eaa63c'] as Stop[], outline: '#7a1a10' };
const ASHEN = { colour: ['#f2ead8', '#b8ac98@.5', '#7d7264'] as Stop[], outline: '#1a1210' };

const brushLetter = (x: number, sign: string, size: number, { colour, outline } = GOLDEN) =>
  text(x, size * 0.36, sign, {
    face: 'brush',
    size,
    anchor: 'middle',
    colour: linear(colour),
    outline,
    outlineWidth: size * 0.12,
  });

/** Two blades meet on a stroke of ink, and the word is given. Shown twice as large. */
const start = (): EffectClip => {
  const sword =
    piece('M-4,14L-5,-84L0,-98L5,-84L4,14Z', {
      fill: linear(['#ffffff', '#b8c6d2', '#66788a'], 0, 0, 1, 0),
      inlineWidth: 0,
      rim: 2,
    }) +
    piece('M-15,14H15V21H-15Z', { colour: COLOUR.gold, inlineWidth: 0, rim: 2 }) +
    piece('M-4,21H4V42H-4Z', { colour: '#8a2a1c', inlineWidth: 0, rim: 2 });
  return {
    width: 330,
    height: 210,
    frameRate: 16,
    moments: once(14, (time) => {
      const meet = easeIn(Math.min(1, time / 0.22));
      const word = Math.min(1, Math.max(0, (time - 0.22) / 0.14));
      const gone = time > 0.82 ? (1 - time) / 0.18 : 1;
      const blade = (side: number) =>
        place(side * mixed(104, 0, meet), 22, sword, { scale: side, scaleY: 1, rotate: side * -42 });
      const spread = easeOut(Math.min(1, time / 0.2));
      return faded(
        Math.max(0.02, gone),
        place(0, 4, `<path d="${BRUSH_STROKE}" fill="${INK}"/>`, { scale: spread, scaleY: 1 }) +
          blade(1) +
          blade(-1) +
          (word > 0 && word < 1
            ? rays({ count: 16, from: 10, to: 96, width: 9, colour: EMBER, seed: 3 }) + light(56, '#ffc95a', 0.95)
            : '') +
          (word > 0
            ? place(0, 4, brushLetter(-52, '开', 78) + brushLetter(52, '战', 78), { scale: mixed(1.7, 1, easeOut(word)) })
            : ''),
      );
    }),
  };
};

const VICTORY = { width: 460, height: 300, frameRate: 18 };
const LETTER = 150;

/** The word stands above its origin: there the window's paper begins. */
const raised = (moments: Moment[]) => moments.map((moment) => ({ ...moment, y: -132 }));

const ribbon = (open: number) =>
  place(
    0,
    66,
    piece('M-190,-16H190L172,6L190,28H-190L-172,6Z', {
      fill: linear(['#e0503a', '#a8281c@.45', '#6e1510']),
      inline: COLOUR.gold,
      inlineWidth: 2,
      rim: 3,
    }),
    { scale: Math.max(0.01, open), scaleY: 1 },
  );
/** They end where the window's panel begins, as if they stood behind it. */
const inkRays = (reach: number) =>
  `<g clip-path="${clip('M-230,-150H230V92H-230Z')}">${rays({ count: 20, from: 30, to: reach, width: 17, colour: INK, seed: 6 })}</g>`;
const sunDisc = (size: number) =>
  `<circle r="${(92 * size).toFixed(1)}" fill="${linear(['#f0705a', '#d8402c', '#f0a050'])}" ` +
  `stroke="#e9c06a" stroke-width="3"/>`;
const wordOfVictory = () => brushLetter(-84, '胜', LETTER) + brushLetter(84, '利', LETTER);

/** The victory's parts follow each other; each shows what came before it, until the last one stays. */
const victoryInk = (): EffectClip => ({
  ...VICTORY,
  moments: raised(
    once(17, (time) => {
      const grown = easeOut(Math.min(1, time / 0.4));
      // The ink bursts out, and is gone behind the sun when that stands.
      const reach = mixed(60, 124, grown) - 44 * easeIn(Math.max(0, (time - 0.4) / 0.6));
      return inkRays(reach) + sunDisc(grown);
    }),
  ),
});

const victoryLetter = (x: number, sign: string, count: number) => (): EffectClip => ({
  ...VICTORY,
  moments: raised(
    once(count, (time) => {
      const fall = easeIn(Math.min(1, time / 0.35));
      return (
        (time > 0.35 && time < 0.65 ? place(x, 0, rays({ count: 14, from: 20, to: 96, width: 8, colour: SPARK, seed: 5 })) : '') +
        place(x, 0, brushLetter(0, sign, LETTER), { scale: mixed(1.6, 1, fall) })
      );
    }),
  ),
});

const victoryLight = (): EffectClip => ({
  ...VICTORY,
  resolution: 0.8,
  moments: raised(
    once(7, (time) =>
      faded(
        1 - time,
        ring(mixed(60, 124, easeOut(time)), 16 * (1 - time) + 2, '#fff0b8') +
          rays({ count: 22, from: mixed(40, 90, time), to: 126, width: 7, colour: SPARK, seed: 12 }),
      ),
    ),
  ),
});

const victory = (): EffectClip => ({
  ...VICTORY,
  moments: raised(
    once(
      7,
      (time) =>
        sunDisc(1) +
        ribbon(easeOut(time)) +
        wordOfVictory() +
        (time < 1
          ? [
              [-190, -60, 0],
              [176, -76, 0.3],
              [-20, -98, 0.5],
              [196, 30, 0.2],
            ]
              .map(([x, y, lag]) => twinkle(x, y, 26 * swell(Math.min(1, Math.max(0, time - lag) * 1.6), 0.4, 0.5)))
              .join('')
          : ''),
    ),
  ),
});

// ---- around the word of victory ----

/** A wheel of beams that turns slowly behind it. */
const victoryRays = (): EffectClip => {
  const reach = 290;
  // A dashed ring as thick as its radius: its dashes are the beams.
  const beam = (reach / 2) * (TURN / 14);
  const gold = radial(['#ffe9a0@0@.9', '#ffd05a@.4@.5', '#ffb84a@1@0'], 0.5, 0.5, 1);
  return {
    width: reach * 2,
    height: reach * 2,
    frameRate: 10,
    resolution: 0.3,
    // After a loop each beam stands where the next one began.
    moments: loop(
      12,
      (time) =>
        path`<circle r="${reach / 2}" fill="none" stroke="${gold}" stroke-width="${reach}" ` +
        path`stroke-dasharray="${beam * 0.42} ${beam * 0.58}" stroke-dashoffset="${time * beam}"/>`,
    ),
  };
};

/** A flag on its spear, to the left of the word; its other stands mirrored to the right. */
const victoryFlag = (): EffectClip => ({
  width: 250,
  height: 250,
  originX: 296,
  originY: 150,
  frameRate: 10,
  moments: loop(10, (time) => {
    const steps = 8;
    const edge = (x: number, y: number, lag: number) =>
      Array.from({ length: steps + 1 }, (_, i) => {
        const way = i / steps;
        return [x - way * 122, y + way * 20 + Math.sin((way * 1.1 - time + lag) * TURN) * 10 * way];
      });
    const upper = edge(-158, -108, 0);
    const lower = edge(-118, -34, 0.08);
    const [notch] = edge(-140, -70, 0.04).slice(-3);
    const corners = [...upper, notch, ...lower.reverse()].map(([x, y]) => path`${x},${y}`).join('L');
    return (
      '<path d="M-74,62L-170,-126" stroke="#17100d" stroke-width="11" stroke-linecap="round"/>' +
      '<path d="M-74,62L-170,-126" stroke="#a8703a" stroke-width="5" stroke-linecap="round"/>' +
      place(-172, -130, piece('M0,-18L7,0L0,9L-7,0Z', { colour: COLOUR.gold, inlineWidth: 0, rim: 2 }), { rotate: -27 }) +
      piece(`M${corners}Z`, { fill: linear(['#e0503a', '#b32a1e@.5', '#6e1510']), inline: COLOUR.gold, inlineWidth: 2, rim: 3 })
    );
  }),
});

/** Light that plays on its letters. */
const victoryGlints = (): EffectClip => ({
  width: 420,
  height: 200,
  frameRate: 10,
  resolution: 0.6,
  moments: loop(16, (time) =>
    [
      [-150, -70, 0],
      [-40, -84, 0.4],
      [36, -8, 0.7],
      [72, -78, 0.2],
      [158, -30, 0.55],
      [-118, 14, 0.85],
      [150, 44, 0.1],
    ]
      .map(([x, y, start]) => twinkle(x, y, 26 * Math.max(0, Math.sin(((time + start) % 1) * TURN))))
      .join(''),
  ),
});

const firework = (): EffectClip => ({
  width: 230,
  height: 230,
  frameRate: 18,
  resolution: 0.8,
  moments: once(14, (time) => {
    const out = easeOut(time);
    const spread = { from: mixed(4, 70, out), to: mixed(26, 110, out) };
    return faded(
      Math.min(1, (1 - time) * 2),
      (time < 0.3 ? light(46, '#ffc95a', 1 - time * 3) : '') +
        rays({ ...spread, count: 18, width: 8 * (1 - time) + 1, colour: '#f0553a', wild: 0.25, seed: 4 }) +
        rays({ ...spread, count: 18, width: 4 * (1 - time) + 0.6, colour: SPARK, wild: 0.25, seed: 4 }) +
        place(0, time * time * 16, splash(22, out * 60, out * 104, 4 * (1 - time) + 1, ['#ffe27a', SPARK, EMBER], 7)),
    );
  }),
});

// ---- defeat ----

/** Half of a torn ribbon, from its middle to its left end. */
const tornHalf = piece('M-190,-16H-10L-22,-6L-6,4L-18,14L-8,28H-190L-172,6Z', {
  fill: linear(['#8e5a4e', '#5e342c@.5', '#38190f']),
  inline: '#b8a27c',
  inlineWidth: 1.6,
  rim: 3,
});

/** The sun has gone out, the ribbon is torn, and ash comes down. */
const defeat = (): EffectClip => {
  const random = randomFrom(23);
  const flakes = Array.from({ length: 26 }, (_, i) => ({
    x: mixed(-200, 200, random()),
    start: random(),
    size: 2.4 + random() * 4,
    drift: mixed(-26, 26, random()),
    colour: i % 4 ? '#a89c8c' : '#e8703a',
  }));
  const word =
    `<circle r="92" fill="${linear(['#6a5f58', '#433a35@.5', '#241c18'])}" stroke="#8a7d6a" stroke-width="3"/>` +
    '<path d="M14,-92L-6,-50L16,-22L-10,14L8,48L-4,92" fill="none" stroke="#130c0a" stroke-width="5" stroke-linejoin="bevel"/>' +
    place(0, 66, tornHalf, { rotate: -7 }) +
    place(0, 66, place(0, 0, tornHalf, { scale: -1, scaleY: 1 }), { rotate: 7 }) +
    brushLetter(-84, '失', LETTER, ASHEN) +
    place(84, 6, brushLetter(0, '败', LETTER, ASHEN), { rotate: 7 });
  return {
    width: 440,
    height: 270,
    originY: 120,
    frameRate: 8,
    moments: loop(
      10,
      (time) =>
        word +
        flakes
          .map(({ x, start, size, drift, colour }) => {
            const age = (time + start) % 1;
            return faded(
              swell(age, 0.2, 0.7),
              place(
                x + drift * age,
                mixed(-112, 140, age),
                path`<path d="M${-size},0L0,${-size * 0.7}L${size},${size * 0.2}L0,${size * 0.8}Z" fill="${colour}"/>`,
                { rotate: Math.round(age * 200 + x) },
              ),
            );
          })
          .join(''),
    ),
  };
};

export const jobs = effects({
  'battle/start': start,
  'battle/victory-ink': victoryInk,
  'battle/victory-first-letter': victoryLetter(-84, '胜', 12),
  'battle/victory-second-letter': victoryLetter(84, '利', 10),
  'battle/victory-light': victoryLight,
  'battle/victory': victory,
  'battle/victory-rays': victoryRays,
  'battle/victory-flag': victoryFlag,
  'battle/victory-glints': victoryGlints,
  'battle/firework': firework,
  'battle/defeat': defeat,
});
