/*
 * Draws the stages of a hero draw, from gathering light to card flashes and glowing card edges,
 * and the effects of a full points bar and its button. Like a set of slides, the clips turn `time`
 * into strings of SVG shapes, with `once` for passing events and `loop` for lasting ones. The
 * three large bursts share one base size and resolution, and the card effects derive their
 * measures from one card size. Card clips come from functions that take colours and a grade, so a
 * new grade needs a new entry in the exported table and not a new drawing.
 */
import { letter } from '../../icons/strokes';
import { pointsButton } from '../../ui/windows/recruit';
import {
  breath,
  chase,
  COLOUR,
  crescent,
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
  notched,
  once,
  path,
  piece,
  place,
  QUALITY,
  radial,
  randomFrom,
  rays,
  ring,
  rounded,
  SPARK,
  splash,
  swell,
  TURN,
  twinkle,
  wayRound,
} from '../drawing';

/** The show of a hero draw: light gathers, bursts and rains down as cards. The bursts are shown twice as large. */

const BURST = { width: 360, height: 360, resolution: 0.5, frameRate: 18 };

/**
 * The arcs close in from radius 172 to 40 while the light in the middle grows to 90. `burst` and
 * `shower` begin their light at 90 too, so the stages join without a jump in size.
 */
const gathering = (): EffectClip => ({
  ...BURST,
  moments: once(10, (time) => {
    // Eased so that the arcs start slowly and rush in at the end; the turning and the line widths
    // follow plain `time`.
    const near = easeIn(time);
    const outer = mixed(172, 40, near);
    return (
      light(mixed(20, 90, near), '#ffb84a', mixed(0.3, 1, time)) +
      [0, 120, 240]
        .map((start) => crescent(outer, start + time * 300, start + time * 300 + 90, mixed(6, 18, time), '#ffe6a6'))
        .join('') +
      [60, 180, 300]
        .map((start) => crescent(outer * 0.7, start + time * 380, start + time * 380 + 70, mixed(4, 12, time), EMBER))
        .join('') +
      splash(24, outer * 0.8, outer * 1.04, mixed(3.4, 1.6, time), ['#fff7d0', '#ffc95a'], 14)
    );
  }),
});

const burst = (): EffectClip => ({
  ...BURST,
  moments: once(9, (time) => {
    const out = easeOut(time);
    const thin = 1 - time;
    // Full strength until about time 0.55, then down to nothing. The rays are stacked from longest
    // to shortest, ink 178, ember 160, spark 130, so the darker ones stay visible as a rim around
    // the brighter ones.
    return faded(
      Math.min(1, thin * 2.2),
      rays({ count: 22, from: out * 70, to: mixed(60, 178, out), width: 15 * thin + 2, colour: INK, seed: 3 }) +
        rays({ count: 20, from: out * 80, to: mixed(50, 160, out), width: 13 * thin + 1, colour: EMBER, seed: 7 }) +
        rays({ count: 18, from: out * 60, to: mixed(40, 130, out), width: 12 * thin + 1, colour: SPARK, seed: 11 }) +
        light(mixed(90, 130, out), '#ffc95a', thin) +
        ring(mixed(30, 168, out), 12 * thin, '#fff0b8') +
        splash(20, out * 110, out * 176, 5 * thin + 1, [INK, '#e8501e', '#ffe27a'], 5),
    );
  }),
});

/** Lights that shoot up and part: each will fall again as a card. */
const shower = (): EffectClip => {
  const random = randomFrom(17);
  // `lean` runs from -1 to 1 with up to 0.1 of scatter either way. The middle light climbs 225 to
  // 285 and the outermost ones 165 to 225, which gives the shower its arched top.
  const lights = Array.from({ length: 15 }, (_, i) => ({
    lean: (i - 7) / 7 + (random() - 0.5) * 0.2,
    rise: 285 - 60 * ((i - 7) / 7) ** 2 - random() * 60,
    start: random() * 0.3,
    size: 3 + random() * 3,
  }));
  return {
    ...BURST,
    height: 400,
    originY: 300,
    moments: once(14, (time) =>
      faded(
        swell(time, 0.08, 0.75),
        light(mixed(90, 50, time), '#ffc95a', 1 - time) +
          lights
            .map(({ lean, rise, start, size }) => {
              // Gives a light its own clock, so that late starters still finish at time 1. With
              // start 0.2, time 0.6 is age 0.5. Before the start the value would be negative,
              // hence the clamp.
              const age = Math.max(0, Math.min(1, (time - start) / (1 - start)));
              // The sideways power lets lights climb first and part later. `share` must not be
              // negative, since a negative number raised to 1.3 is NaN and would spoil the path.
              const at = (share: number) => ({ x: lean * 170 * share ** 1.3, y: -rise * easeOut(share) });
              const head = at(age);
              // The tail trails the head by 0.28 of the flight and stays at the origin until the
              // head has gone that far, so the streak stretches out first and then travels.
              const tail = at(Math.max(0, age - 0.28));
              // Without this case, lights that have not started would show as dots at the origin.
              // The path is a wedge from the tail point to the head, closed by a half circle of
              // radius `size`.
              return age === 0
                ? ''
                : path`<path d="M${tail.x},${tail.y}L${head.x - size},${head.y}A${size},${size} 0 0 1 ` +
                    path`${head.x + size},${head.y}Z" fill="#ffd97a" opacity=".85"/>` +
                    path`<circle cx="${head.x}" cy="${head.y}" r="${size * 0.8}" fill="#fffdf0"/>`;
            })
            .join(''),
      ),
    ),
  };
};

/** A light on its way down: its head is the origin. */
const fallingLight = (): EffectClip => ({
  width: 44,
  height: 230,
  originY: 208,
  frameRate: 16,
  moments: loop(6, (time) => {
    // Breathes between 176 and 200, which stays within the 208 above the origin. The glint in the
    // tail moves upwards, which makes the light seem to fall although its head stands still.
    const length = 176 + breath(time) * 24;
    return (
      path`<path d="M0,${-length}C4,-80 15,-30 15,0A15,15 0 0 1 -15,0C-15,-30 -4,-80 0,${-length}Z" ` +
      path`fill="${linear(['#ffd97a@0@0', '#ffb84a@.7@.7', '#fff3c0'])}"/>` +
      path`<path d="M0,${-length * 0.7}C2,-50 7,-20 7,0A7,7 0 0 1 -7,0C-7,-20 -2,-50 0,${-length * 0.7}Z" fill="#fffdf0"/>` +
      twinkle(Math.sin(time * TURN) * 14, -60 - time * 100, 7)
    );
  }),
});

// ---- cards: 160 x 224, standing on the origin ----

const CARD = { width: 160, height: 224 };

interface FlashLook {
  /**
   * Tints the glow of the flash; the rays take it too, unless `grand` is set, in which case they
   * are EMBER.
   */
  colour: string;
  /**
   * Chooses the red card back, a larger picture, and longer and more numerous rays.
   */
  grand: boolean;
}

/** A card that lies face down, around 0,0. */
export const cardBack = (width: number, height: number, grand: boolean) =>
  piece(notched(width, height, 6, -width / 2, -height / 2), {
    fill: linear(grand ? ['#c23a28', '#6e1510'] : ['#4a2119', '#1c0c09']),
    pattern: 'cloud',
    patternColour: '#ffb070',
    patternOpacity: 0.3,
    inline: COLOUR.gold,
    inlineWidth: 1.6,
    rim: 2.2,
  }) + `<circle r="18" fill="${COLOUR.gold}" stroke="${COLOUR.ink}" stroke-width="2"/>${letter(0, 0, '将', 25, '#7a1a10')}`;

/** A card lands face down, turns on its edge and is gone in a flash, in which the hero appears. Shown twice as large. */
const cardFlash =
  ({ colour, grand }: FlashLook) =>
  (): EffectClip => {
    const width = CARD.width / 2 - 4;
    const height = CARD.height / 2 - 4;
    // The card is 76 by 108, roughly half of CARD because the clip is shown at twice its size. Its
    // middle at -58 leaves the lower edge 4 above the origin.
    const middle = -height / 2 - 4;
    const back = cardBack(width, height, grand);
    return {
      width: grand ? 200 : 140,
      height: grand ? 200 : 170,
      originY: grand ? 158 : 142,
      frameRate: 18,
      resolution: 1.1,
      moments: once(17, (time) => {
        const turning = Math.min(1, time / 0.68);
        // Starts at time 0.6, before the turning ends at 0.68, so the light already covers the
        // card when it goes.
        const flash = Math.max(0, (time - 0.6) / 0.4);
        // One and a quarter turns: the card is edge-on at turning 0.2, 0.6 and 1. The floor of
        // 0.04 leaves a thin line at those moments.
        const side = Math.max(0.04, Math.abs(Math.cos(turning * Math.PI * 2.5)));
        // The card is dropped once flash passes 0.15, at about time 0.66, when it is narrowed to
        // less than a quarter of its width.
        const card = flash > 0.15 ? '' : path`<g transform="scale(${side},${1 + breath(turning) * 0.06})">` + `${back}</g>`;
        // Skipped at 0, because the glow has a radius of 60 from its start and would otherwise
        // shine behind the turning card.
        const burstOfLight =
          flash === 0
            ? ''
            : faded(
                1 - flash ** 2,
                rays({
                  count: grand ? 20 : 14,
                  from: flash * 30,
                  to: mixed(34, grand ? 84 : 66, easeOut(flash)),
                  width: 7 * (1 - flash) + 1,
                  colour: grand ? EMBER : colour,
                  seed: 4,
                }) +
                  rays({
                    count: 12,
                    from: flash * 20,
                    to: mixed(28, 58, easeOut(flash)),
                    width: 6 * (1 - flash) + 1,
                    colour: SPARK,
                    seed: 8,
                  }) +
                  light(mixed(60, 74, flash), colour, 1 - flash * 0.6) +
                  ring(mixed(20, grand ? 78 : 62, easeOut(flash)), 5 * (1 - flash), SPARK),
              );
        return `<g transform="translate(0,${middle})">${card}${burstOfLight}</g>`;
      }),
    };
  };

/** Light that climbs the edges of a card; `scale` is the size it is drawn in. */
const cardGlow = (colour: string, pale: string, scale: number, fire: boolean) => (): EffectClip => {
  const way = wayRound(notched, CARD.width - 4, CARD.height - 4, 12, 2 - CARD.height);
  // The third character of `pale` varies the seed, so another colour can scatter the sparks
  // differently. A string shorter than three characters would give NaN as the seed.
  const random = randomFrom(CARD.height + pale.charCodeAt(2));
  const sparks = Array.from({ length: fire ? 14 : 9 }, () => ({
    x: mixed(-78, 78, random()),
    start: random(),
    size: 6 + random() * 8,
    rise: 90 + random() * 120,
  }));
  // The shapes are drawn in full card units inside a scaled group, so the frame must shrink by the
  // same factor. Resolution rises as the scale falls: at 0.5 the frame is 100 by 134 and the
  // resolution about 1.41.
  return {
    width: 200 * scale,
    height: 268 * scale,
    originY: 246 * scale,
    frameRate: 14,
    resolution: 1 / Math.sqrt(scale),
    moments: loop(
      16,
      (time) =>
        `<g transform="scale(${scale})"><path d="${way.outline}" fill="none" stroke="${colour}" ` +
        `stroke-width="${(9 + breath(time) * 6).toFixed(1)}" opacity=".45"/>` +
        chase(way, time / 2, { colour: pale, width: 7, tail: 0.3 }) +
        (fire
          ? `<ellipse cy="-2" rx="96" ry="${(16 + breath(time) * 5).toFixed(1)}" ` +
            `fill="${radial([`${pale}@0@.8`, `${colour}@.5@.4`, `${colour}@1@0`])}"/>`
          : '') +
        sparks
          .map(({ x, start, size, rise }) => {
            // Wraps round, so a spark that reaches its height begins again at the foot of the
            // card. The highest rise, 210, keeps it below the card's top edge at 224.
            const age = (time + start) % 1;
            return twinkle(x, -6 - age * rise, size * swell(age, 0.3, 0.5), age < 0.4 ? '#ffffff' : pale);
          })
          .join('') +
        '</g>',
    ),
  };
};

// ---- points ----

const BAR = { width: 404, height: 22 };

/** Light that runs along a full bar. */
const fullBar = (): EffectClip => {
  const { width, height } = BAR;
  // A corner radius of half the height, 11, makes the ends of the path full half circles.
  const way = wayRound(rounded, width, height, height / 2);
  return {
    width: width + 40,
    height: height + 44,
    frameRate: 14,
    resolution: 0.75,
    moments: loop(
      14,
      (time) =>
        chase(way, time / 2, { width: 5, tail: 0.22 }) +
        Array.from({ length: 7 }, (_, i) => {
          // Steps of 0.37 scatter the starts over the loop (0, 0.37, 0.74, 0.11 and so on), so the
          // glints do not run along the bar in a row.
          const age = (time + i * 0.37) % 1;
          return twinkle((i - 3) * 58, 4 - age * 14, 11 * swell(age, 0.3, 0.5));
        }).join(''),
    ),
  };
};

/** The button of a full bar: it breathes, and light turns behind it. */
const pointsReady = (): EffectClip => ({
  width: 168,
  height: 168,
  frameRate: 12,
  resolution: 0.9,
  moments: loop(
    12,
    (time) =>
      light(76 + breath(time) * 6, '#ffc95a', 0.8) +
      rays({ count: 10, from: 30, to: 80, width: 9, colour: '#ffe9a8', seed: 3, wild: 0.2, turn: (time * TURN) / 10 }) +
      place(0, 0, place(-56, -56, pointsButton()), { scale: 1 + breath(time) * 0.06 }) +
      twinkle(34, -34, 16 * breath((time + 0.3) % 1)) +
      twinkle(-38, -18, 12 * breath((time + 0.8) % 1)),
  ),
});

/**
 * The five-star glow is drawn at half scale with fire at its foot, the four-star one at full scale
 * without; whoever shows them has to allow for that difference in size.
 */
export const jobs = effects({
  'recruit/points-full': fullBar,
  'recruit/points-ready': pointsReady,
  'recruit/gathering': gathering,
  'recruit/burst': burst,
  'recruit/shower': shower,
  'recruit/falling-light': fallingLight,
  'recruit/card-flash': cardFlash({ colour: '#ffd97a', grand: false }),
  'recruit/card-flash-five-stars': cardFlash({ colour: '#ffb03a', grand: true }),
  'recruit/card-glow-four-stars': cardGlow(QUALITY.purple.base, QUALITY.purple.light, 1, false),
  'recruit/card-glow-five-stars': cardGlow(QUALITY.orange.base, QUALITY.orange.light, 0.5, true),
});
