/*
 * Builds the SVG markup for a puppet's cape and for the load on its back, as plain strings. Two
 * tables map a name to a drawing function, and the two lookups at the end pick an entry and hand
 * it the dyes. A drawing is made by joining the strings of smaller strokes, and since SVG paints
 * in document order, the order of the joins decides what covers what. Negative y is up, so a cape
 * falls from the joint to positive y while flags and knives rise to negative y.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { piece, place } from '../../kit/svg';
import { cord, dot, gilt, line, steel, tassel, type Dyes } from './strokes';

/** What hangs from the shoulders and what is carried on the back, each from its joint at 0,0. */

export const CAPE = {
  none: () => '',
  long: ({ accent }: Dyes) =>
    piece(
      'M4,-4C-22,14 -54,66 -70,130C-74,146 -64,150 -54,142C-48,150 -38,150 -32,140' +
        'C-24,146 -14,142 -10,132C-2,96 12,46 22,4Z',
      { colour: accent, pattern: 'wave', patternOpacity: 0.45 },
    ) + line('M-4,12C-26,50 -44,92 -52,134M6,14C-8,54 -20,96 -28,134', darker(accent, 0.5), 1.8),
  short: ({ accent }: Dyes) =>
    piece('M4,-4C-18,8 -42,40 -54,76C-44,88 -32,84 -24,90C-14,92 -8,84 -4,74C4,50 14,24 22,4Z', {
      colour: accent,
      pattern: 'flower',
      patternOpacity: 0.45,
    }) + line('M-2,10C-20,34 -32,56 -38,80M8,12C-4,38 -12,60 -16,82', darker(accent, 0.5), 1.8),
  // Two separate strips: the rear one is joined first and darkened by 0.12, so the front one
  // covers it where they cross and the two can still be told apart.
  tails: ({ accent }: Dyes) =>
    piece('M4,-4C-20,20 -60,70 -84,142L-66,136L-58,150C-40,104 -16,50 8,8Z', {
      colour: darker(accent, 0.12),
      pattern: 'wave',
      patternOpacity: 0.45,
    }) +
    piece('M10,-4C-6,30 -24,84 -34,146L-20,138L-8,148C2,100 12,50 22,6Z', {
      colour: accent,
      pattern: 'wave',
      patternOpacity: 0.45,
    }),
  // Only the cape itself takes the accent. The collar and its flecks have fixed colours and come
  // afterwards, so they hide the top edge of the cloth.
  fur: ({ accent }: Dyes) =>
    piece('M4,-4C-22,14 -56,66 -70,126L-58,122L-52,134L-42,124L-34,134L-26,122L-16,128L-12,114' + 'C-2,84 12,46 22,4Z', {
      colour: accent,
      pattern: 'cloud',
      patternOpacity: 0.4,
    }) +
    piece('M28,-8L14,-14L2,-10L-10,-8L-20,2L-32,8L-26,16L-34,26L-20,24L-14,32L-6,20L6,20L12,8L26,8Z', {
      colour: '#8d5f38',
      inlineWidth: 0,
    }) +
    line('M-18,10L-12,18M-4,0L0,10M10,-4L12,4', '#d9b07a', 1.8),
  // Takes no dyes, so the hide looks the same on any figure. A function with fewer parameters
  // still fits the common call in cape.
  pelt: () =>
    piece('M4,-4C-16,6 -44,50 -56,104L-44,96L-44,116L-30,102L-26,120L-16,100L-6,108C2,80 12,40 22,4Z', {
      colour: '#d98a2b',
      inlineWidth: 0,
    }) + line('M-14,18L2,30M-24,34L-6,46M-34,54L-14,64M-42,76L-20,84', '#2a1208', 4.4),
};

export type CapeName = keyof typeof CAPE;

/**
 * One flag drawn upright with the foot of its pole at 0,0, so that turning it swings the top and
 * leaves the foot at the joint.
 */
const flag = (colour: string) =>
  cord('M0,0L0,-128', COLOUR.gold, 2.4) +
  piece('M0,-124L-50,-92L-44,-86L-52,-78L0,-62Z', { colour, pattern: 'wave', patternOpacity: 0.6, patternScale: 0.8 }) +
  dot(0, -130, 4, COLOUR.gold);

export const BACK = {
  none: () => '',
  // The middle flag, index 1 at -46 degrees, takes the accent; its two neighbours take the cloth.
  flags: ({ cloth, accent }: Dyes) =>
    [-74, -46, -20].map((turn, i) => place(0, 0, flag(i === 1 ? accent : cloth), { rotate: turn })).join(''),
  pennant: ({ accent }: Dyes) =>
    place(
      0,
      0,
      cord('M0,20L0,-150', '#7a1d16', 3.4) +
        piece('M0,-146L-74,-134L-52,-118L-74,-100L0,-96Z', { colour: accent, pattern: 'coin', patternOpacity: 0.5 }) +
        steel('M-5,-148L0,-168L5,-148Z', { inlineWidth: 0, rim: 2 }),
      { rotate: -14 },
    ),
  // Arrows fan out by 1.3 and odd ones stand 8 higher. For x = -3, index 1, the shaft runs from
  // -3,-30 to -3.9,-74 and the head from y -70 to -90. The case is joined after them because its
  // rim at -36 has to hide the shaft ends at -30.
  quiver: ({ accent }: Dyes) =>
    place(
      0,
      0,
      [-9, -3, 3, 9]
        .map(
          (x, i) =>
            cord(`M${x},-30L${x * 1.3},${-66 - (i % 2) * 8}`, '#d9b07a', 2, 2) +
            piece(`M${x * 1.3 - 5},${-62 - (i % 2) * 8}L${x * 1.3},${-82 - (i % 2) * 8}L${x * 1.3 + 5},${-62 - (i % 2) * 8}Z`, {
              colour: i % 2 ? '#fff3d0' : accent,
              inlineWidth: 0,
              rim: 1.8,
            }),
        )
        .join('') +
        piece('M-15,-36L15,-36L11,44L-11,44Z', { colour: '#6b3a20', pattern: 'coin', patternOpacity: 0.5 }) +
        gilt('M-17,-40H17V-28H-17Z', { inlineWidth: 0.6 }),
      { rotate: -32 },
    ),
  knives: ({ accent }: Dyes) =>
    [-86, -66, -46, -26, -6]
      .map((turn) =>
        place(
          0,
          0,
          steel('M-5,-26L-5,-44L0,-40L5,-44L5,-26Z', { inlineWidth: 0, rim: 1.8 }) +
            piece('M-4,-42L4,-42L4,-66L-4,-66Z', { colour: '#6e1510', inlineWidth: 0, rim: 2 }) +
            dot(0, -70, 4.6, COLOUR.gold) +
            tassel(0, -70, accent, 16, 180),
          { rotate: turn },
        ),
      )
      .join(''),
  // The sheath, guard, grip and pommel share one upright axis through 0,0, so a single turn moves
  // the whole sword. Index 0 gets the red sheath, index 1 the violet one.
  scabbards: ({ accent }: Dyes) =>
    [-52, -28]
      .map((turn, i) =>
        place(
          0,
          0,
          piece('M-6,50L-6,-46L6,-46L6,50L0,60Z', { colour: i ? '#3a2a4a' : '#6e1510', pattern: 'weave', patternOpacity: 0.5 }) +
            gilt('M-13,-52H13V-45H-13Z', { inlineWidth: 0, rim: 2 }) +
            piece('M-4,-52L4,-52L4,-76L-4,-76Z', { colour: '#3a2620', inlineWidth: 0, rim: 2 }) +
            dot(0, -79, 5, COLOUR.gold) +
            tassel(0, -80, accent, 18, 150),
          { rotate: turn },
        ),
      )
      .join(''),
  basket: () =>
    piece('M-34,-50L6,-50L2,34L-28,34Z', { colour: '#c9964a', pattern: 'weave', patternColour: '#6b4326', patternOpacity: 0.8 }) +
    line('M-24,-52C-28,-70 -36,-74 -40,-72M-12,-52C-12,-72 -16,-80 -22,-82M-2,-52C0,-66 4,-70 6,-76', '#3f7a3a', 5) +
    dot(-40, -73, 5, '#6aae4a') +
    dot(-22, -83, 5, '#e8607a') +
    dot(6, -77, 5, lighter('#6aae4a', 0.3)),
};

export type BackName = keyof typeof BACK;

/**
 * There is no fallback: a name that is not a key of the table throws at the call. For nothing at
 * all, pass none, which gives an empty string.
 */
export const cape = (name: CapeName, dyes: Dyes) => CAPE[name](dyes);
export const burden = (name: BackName, dyes: Dyes) => BACK[name](dyes);
