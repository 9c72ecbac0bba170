/*
 * Builds the moving pictures of a treasure chest, its glints, piles of coins and two crossing
 * blades as strings of SVG shapes. A clip couples its picture size and frame rate with a function
 * that `loop` or `once` turns into moments, where `time` is the share of the clip that has passed.
 * Parts that stand still are drawn once, before the moments, and reused. Randomness comes from
 * seeded generators made inside the clip functions, so the order of draws decides how a pile or
 * burst looks. The table at the end ties the clips to the names they are exported under.
 */
import { BOXES } from '../../icons/motifs/boxes';
import { TREASURES } from '../../icons/motifs/treasures';
import { gold } from '../../icons/strokes';
import {
  easeOut,
  type EffectClip,
  effects,
  faded,
  light,
  linear,
  loop,
  mixed,
  once,
  piece,
  place,
  randomFrom,
  rays,
  SPARK,
  swell,
  TURN,
  twinkle,
} from '../drawing';

/** The chest that fills while the player is away, and the riches that gather around it. */

const CHEST_SCALE = 1.35;
/**
 * A positive squash widens the chest by half of what it loses in height: 0.06 gives 3% more width
 * and 6% less height. `openingChest` repeats the offsets 48 and -34, so change them in both places
 * or the two chests no longer stand on the same spot.
 */
const chest = (squash = 0) =>
  place(0, 48, place(0, -34, BOXES.chest(3)), { scale: CHEST_SCALE * (1 + squash * 0.5), scaleY: CHEST_SCALE * (1 - squash) });

/** Still for most of the time; now and then it gives a little hop. */
const restingChest = (): EffectClip => ({
  width: 150,
  height: 130,
  frameRate: 12,
  moments: loop(24, (time) => {
    // Still until 0.7, then one and a half waves that die away to zero, so the loop closes without
    // a jolt. At time 0.75 the wave is at its peak of 1 and the damping at 5/6, which makes a
    // squash of about 0.058.
    const hop = time < 0.7 ? 0 : Math.sin(((time - 0.7) / 0.3) * TURN * 1.5) * (1 - (time - 0.7) / 0.3);
    return chest(hop * 0.07);
  }),
});

/**
 * A spot is x, y, start, size. The sine is negative for half of the cycle, and the clamp turns
 * that into size 0 instead of a negative size. With start 0.3 a glint is largest at time 0.95,
 * because 1.25 wraps to 0.25.
 */
const glints = (spots: number[][], time: number) =>
  spots.map(([x, y, start, size]) => twinkle(x, y, size * Math.max(0, Math.sin(((time + start) % 1) * TURN)))).join('');

const chestGlints = (): EffectClip => ({
  width: 180,
  height: 130,
  frameRate: 12,
  moments: loop(18, (time) =>
    glints(
      [
        [-44, -18, 0, 20],
        [30, -30, 0.3, 17],
        [52, 14, 0.55, 20],
        [-20, 30, 0.75, 14],
        [6, -44, 0.85, 14],
      ],
      time,
    ),
  ),
});

/** The lid falls back, and light stands in the open chest. */
const openingChest = (): EffectClip => {
  const body =
    piece('M-42,-6H42V34H-42Z', { colour: '#8a2a1c', pattern: 'cloud', patternOpacity: 0.3, rim: 3.2 }) +
    gold('M-42,22H-30V34H-42ZM30,22H42V34H30Z', { inlineWidth: 0.6, rim: 2.4 }) +
    gold('M-42,-8H42V0H-42Z', { inlineWidth: 0.8, rim: 2.4 });
  const lid = piece('M-42,0C-42,-28 -30,-32 0,-32C30,-32 42,-28 42,0Z', {
    colour: '#a83524',
    pattern: 'cloud',
    patternOpacity: 0.3,
    rim: 3.2,
  });
  // Same outline as the lid, so that one can take the place of the other at the same position.
  const inside = piece('M-42,0C-42,-28 -30,-32 0,-32C30,-32 42,-28 42,0Z', {
    fill: linear(['#5a160e', '#2a0a06']),
    inline: '#f2bd55',
    inlineWidth: 3.4,
    rim: 3.2,
  });
  const riches =
    [
      [-30, -9, 0.28],
      [30, -8, 0.28],
      [-17, -14, 0.3],
      [18, -15, 0.3],
      [-4, -20, 0.28],
    ]
      .map(([x, y, scale]) => place(x, y, TREASURES.coin(), { scale }))
      .join('') + place(2, -13, TREASURES.ingot(2), { scale: 0.44 });
  return {
    width: 270,
    height: 230,
    originY: 140,
    frameRate: 18,
    moments: once(13, (time) => {
      // Clamped at both ends: 0 until time 0.2, 1 from time 0.6 on.
      const open = easeOut(Math.min(1, Math.max(0, (time - 0.2) / 0.4)));
      const shake = time < 0.2 ? Math.sin(time * 90) * 3 : 0;
      const shine = faded(
        open,
        rays({ count: 17, from: 8, to: 74 * open, width: 7, colour: '#ffd97a', seed: 6, wild: 0.5 }) +
          light(70 * open, '#ffc95a', 0.95),
      );
      // The closed lid flattens from its baseline to 0.6 of its height; from 0.4 on the inner side
      // stands up instead, growing from 0.92 to 1.4.
      const cover =
        open < 0.4
          ? place(0, -7, lid, { scale: 1, scaleY: 1 - open })
          : place(0, -7, inside, { scale: 1, scaleY: 0.6 + open * 0.8 });
      // Later parts cover earlier ones: the body comes last to hide the lower edge of the riches.
      // The riches wait for the same 0.4 at which the lid changes, so keep both thresholds equal.
      return place(shake, 48, place(0, -34, place(0, -20, shine) + cover + (open < 0.4 ? '' : riches) + body), {
        scale: CHEST_SCALE,
      });
    }),
  };
};

/** Coins and ingots piled up; more of them the longer the player was away. */
const heap = (width: number, rows: number, seed: number, ingots: number) => (): EffectClip => {
  // Draws happen in a fixed order: coin positions, coin sizes, ingots, glints. An extra draw
  // changes everything after it.
  const random = randomFrom(seed);
  const coins: { x: number; y: number }[] = [];
  // Goes from the top row down, so lower coins overlap the ones above them.
  for (let row = rows; row >= 0; row--) {
    const half = (width / 2) * (1 - row / (rows + 1)) - 8;
    // For width 110 and 4 rows, the bottom row has half 47 and gets 6 coins; the top row has half
    // 3, rounds to 0 and is raised to 1. A single coin sits at 0, which avoids dividing by count -
    // 1.
    const count = Math.max(1, Math.round((half * 2) / 15));
    for (let i = 0; i < count; i++)
      coins.push({ x: count === 1 ? 0 : mixed(-half, half, i / (count - 1)) + random() * 4, y: 44 - row * 9 + random() * 3 });
  }
  const pile =
    coins.map(({ x, y }) => place(x, y, TREASURES.coin(), { scale: 0.27 * (1 + random() * 0.1), scaleY: 0.2 })).join('') +
    Array.from({ length: ingots }, (_, i) =>
      place(
        mixed(-width * 0.3, width * 0.3, ingots === 1 ? 0.5 : i / (ingots - 1)),
        32 - rows * 5 + random() * 12,
        TREASURES.ingot(2),
        { scale: 0.4 },
      ),
    ).join('');
  const spots = Array.from({ length: 4 }, (_, i) => [
    mixed(-width * 0.4, width * 0.4, random()),
    42 - random() * rows * 10,
    i / 4,
    9 + random() * 6,
  ]);
  return { width: width + 40, height: 130, frameRate: 8, moments: loop(10, (time) => pile + glints(spots, time)) };
};

/** Coins thrown out of the chest. Shown three times as large. */
const coinsBurst = (): EffectClip => {
  const random = randomFrom(33);
  // `side` runs evenly from -1 to 1, and every fifth piece, starting with the first, is an ingot:
  // 4 of 16.
  const coins = Array.from({ length: 16 }, (_, i) => ({
    side: (i - 7.5) / 7.5,
    up: 18 + random() * 74,
    spin: random(),
    big: i % 5 === 0,
  }));
  // Height is a throw plus a growing fall: with `up` at 50 a piece is about 35 above the start at
  // time 0.5 and 28 below it at time 1. Narrowing the width by a cosine makes it seem to spin; the
  // floor of 0.2 keeps it from vanishing edge-on.
  return {
    width: 190,
    height: 160,
    originY: 88,
    frameRate: 18,
    moments: once(13, (time) =>
      faded(
        swell(time, 0.05, 0.7),
        light(48 * (1 - time) + 6, '#ffc95a', 1 - time) +
          coins
            .map(({ side, up, spin, big }) =>
              place(
                side * 84 * easeOut(time),
                -up * 3.2 * time * (1.06 - time) + 38 * time ** 2,
                big ? TREASURES.ingot(2) : TREASURES.coin(),
                {
                  scale: (big ? 0.17 : 0.13) * Math.max(0.2, Math.abs(Math.cos((time * 2 + spin) * TURN))),
                  scaleY: big ? 0.17 : 0.13,
                  rotate: side * time * 200,
                },
              ),
            )
            .join('') +
          rays({ count: 12, from: time * 50, to: 30 + time * 44, width: 2.6 * (1 - time), colour: SPARK, seed: 2 }),
      ),
    ),
  };
};

/** One blade, its hilt at the origin, pointing up. */
const blade = () =>
  piece('M-5,0L-6,-46L0,-60L6,-46L5,0Z', {
    fill: linear(['#ffffff', '#c6d6e0@.6', '#7f97a8']),
    inline: '#ffffff',
    inlineWidth: 1,
    rim: 3,
  }) +
  gold('M-14,-2H14V5H-14Z', { inlineWidth: 0.8, rim: 2.6 }) +
  piece('M-4,5H4V20H-4Z', { colour: '#a83524', inlineWidth: 0.6, rim: 2.6 });

/** Two blades meet over the head of whoever is attacked. */
const crossedBlades = (): EffectClip => ({
  width: 120,
  height: 96,
  originY: 92,
  frameRate: 20,
  moments: once(10, (time) => {
    const met = easeOut(Math.min(time / 0.4, 1));
    // At 42 degrees the mirrored blades cross about 48 above the origin, which is where the sparks
    // are placed. Changing the angle or the hilt positions moves that point.
    const angle = mixed(100, 42, met);
    // The smallest of three limits wins: it rises from time 0.3, holds at 1 between about 0.43 and
    // 0.52, and is back at 0 by 0.85.
    const spark = Math.max(0, Math.min((time - 0.3) * 8, (0.85 - time) * 3, 1));
    return faded(
      Math.min(1, (1.12 - time) * 5),
      [1, -1].map((side) => place(-24 * side, -22, blade(), { rotate: angle * side, scale: 0.9 })).join('') +
        place(0, -48, rays({ count: 11, from: 2, to: 10 + 24 * spark, width: 7 * spark, colour: SPARK, seed: 4 })),
    );
  }),
});

export const jobs = effects({
  'idle/chest': restingChest,
  'idle/chest-glints': chestGlints,
  'idle/chest-opens': openingChest,
  'idle/coins-behind': heap(210, 4, 3, 0),
  'idle/heap-right': heap(110, 4, 5, 1),
  'idle/heap-left': heap(110, 4, 8, 1),
  'idle/far-heap-left': heap(120, 3, 12, 2),
  'idle/far-heap-right': heap(120, 3, 15, 2),
  'idle/coins-burst': coinsBurst,
  'idle/crossed-blades': crossedBlades,
});
