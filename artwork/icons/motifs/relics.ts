/*
 * Builds icons as strings of SVG markup, one function to a drawing, in coordinates centred near
 * the origin with y growing downwards. Each function turns its tier into a finish, joins its parts
 * into one string and hands both to `shine`, whose result is the icon. SVG paints in the order of
 * the markup, so the sequence of the `+` terms decides what covers what, and moving a term can
 * bring a hidden end or seam into view. Nothing is kept between calls, and defaults for tier and
 * dye let a caller pass no arguments.
 */
import { COLOUR, darker, lighter } from '../../kit/colours';
import { linear, piece, place, radial } from '../../kit/svg';
import { finishOf, shine } from '../finish';
import { bead, cord, glint, gold, jewel, line } from '../strokes';

/** Artifacts of legend: there is one of each. */

const bambooStaff = (tier = 3, dye = '#4f9a4e') =>
  shine(
    finishOf(tier),
    place(
      -5,
      4,
      piece('M-7,-56L7,-60V58H-7Z', { colour: dye, rim: 3 }) +
        [-34, -10, 14, 38]
          .map((y) => line(`M-7,${y}H7`, darker(dye, 0.6), 3.4) + line(`M-7,${y + 3}H7`, lighter(dye, 0.7), 1.6))
          .join('') +
        [
          [-30, -50],
          [10, 60],
          [-6, -70],
          [-34, 34],
        ]
          .map(([y, rotate]) =>
            place(
              rotate > 0 ? 6 : -6,
              y,
              piece('M0,0C-6,-12 -4,-24 0,-34C6,-24 6,-12 0,0Z', { colour: lighter(dye, 0.12), inlineWidth: 0.8, rim: 2.2 }),
              { rotate },
            ),
          )
          .join(''),
      { rotate: 36 },
    ),
  );

/**
 * The shaft comes first so that the canopy covers its upper end, which starts at y -30, well
 * inside the cloth. The hook is one path stroked twice, ink at 7 and wood at 3.4, which leaves an
 * edge of (7 - 3.4) / 2 = 1.8 on either side. The canopy path is split over two strings, and the
 * space closing the first must stay: without it `-42` and `0` would run together into `-420`. Ribs
 * end at x -25, 0 and 25, where the scallops of the hem meet.
 */
const umbrella = (tier = 3, dye = '#2f9a8a') =>
  shine(
    finishOf(tier),
    place(
      0,
      4,
      cord('M0,-30V44', '#8a5a2c', 4) +
        line('M0,44C0,52 10,52 10,44', COLOUR.ink, 7) +
        line('M0,44C0,52 10,52 10,44', '#d9b07a', 3.4) +
        piece(
          'M0,-46C26,-42 46,-20 48,4C40,-2 32,-2 25,4C18,-3 8,-3 0,4C-8,-3 -18,-3 -25,4C-32,-2 -40,-2 -48,4C-46,-20 -26,-42 ' +
            '0,-46Z',
          { colour: dye, pattern: 'flower', patternOpacity: 0.5, rim: 3.4 },
        ) +
        line('M0,-44C-14,-32 -24,-14 -25,3M0,-44V3M0,-44C14,-32 24,-14 25,3', darker(dye, 0.45), 2) +
        gold('M-5,-52H5V-42H-5Z', { inlineWidth: 0.6, rim: 2.2 }) +
        [-48, 48].map((x) => line(`M${x * 0.96},5V18`, '#d8402f', 3)).join(''),
      { rotate: 14 },
    ),
  );

/**
 * The gold band is painted over the body and is wider than the waist it hides, 17 to 19 units each
 * side against 13, so it seems to wrap round. Bead and jewel share the centre (0, 22), and radii
 * of 12 and 6 leave a visible ring 6 wide. The pale streak goes on last, over the pattern.
 */
const purpleGourd = (tier = 4, dye = '#8a3ac0') =>
  shine(
    finishOf(tier),
    piece(
      'M-5,-34C-5,-42 5,-48 10,-47L8,-34C20,-28 21,-14 13,-6C34,2 38,27 23,39C10,47 -10,47 -23,39C-38,27 -34,2 ' +
        '-13,-6C-21,-14 -20,-30 -5,-34Z',
      { colour: dye, pattern: 'cloud', patternOpacity: 0.45 },
    ) +
      gold('M-17,-11C-6,-4 6,-4 17,-11L19,-1C8,7 -8,7 -19,-1Z', { inlineWidth: 0.8, rim: 2.2 }) +
      bead(0, 22, 12, linear(['#fff4c4', '#a9661c']), 2) +
      jewel(0, 22, 6, '#3fd0b0') +
      line('M-22,12C-22,24 -18,30 -13,33', '#f0d0ff', 3.4, 0.8),
  );

/**
 * Eight gold points are one wedge turned in steps of 45 degrees, from 0 to 315. Their bases lie at
 * radius 34 and the disc painted next has radius 36, so the bases are tucked under it. In the
 * emblem the light half swells at the bottom and gives way at the top, which is why the light dot
 * sits at y -11 on the dark part and the dark dot at y 11 on the light one. The colours are fixed,
 * so this drawing takes no dye.
 */
const skyMirror = (tier = 4) =>
  shine(
    finishOf(tier),
    Array.from(
      { length: 8 },
      (_, i) => `<g transform="rotate(${i * 45})">${gold('M-9,-34L0,-48L9,-34Z', { inlineWidth: 0.6, rim: 2.4 })}</g>`,
    ).join('') +
      bead(0, 0, 36, linear(['#fff4c4', '#f2bd55', '#a9661c']), 3.2) +
      bead(0, 0, 27, radial(['#ffffff', '#b8a6f0', '#3a2a8a'], 0.4, 0.34, 0.75), 2.4) +
      '<path d="M0,-22A22,22 0 0 1 0,22A11,11 0 0 1 0,0A11,11 0 0 0 0,-22Z" fill="#fff6dc" opacity=".85"/><circle cy="-11" ' +
      'r="3.6" fill="#fff6dc"/><circle cy="11" r="3.6" fill="#2a1a5a"/>',
  );

/** The sword of the first emperor: sun and moon on one side, mountains and rivers on the other. */
const emperorSword = (tier = 5) =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      piece('M0,-68C11,-58 12,-50 11,-40L10,22H-10L-11,-40C-12,-50 -11,-58 0,-68Z', {
        fill: linear(['#fffef2', '#ffd98a', '#c9862c'], 0, 0, 1, 0.2),
        inline: '#fffbe0',
        pattern: 'cloud',
        patternColour: '#a3501c',
        patternOpacity: 0.5,
        patternScale: 0.7,
        rim: 3.2,
      }) +
        bead(0, -42, 4.4, '#e2322c', 1.4) +
        line('M-4,-26A5,5 0 0 0 4,-24', '#8a3a10', 2) +
        line('M0,-14V16', '#a3501c', 2) +
        piece('M-5,32H5V54H-5Z', { colour: '#2a4a8a', inlineWidth: 0, rim: 2.6 }) +
        gold('M-28,14C-22,24 -12,18 0,16C12,18 22,24 28,14C30,30 18,38 8,35H-8C-18,38 -30,30 -28,14Z') +
        jewel(0, 26, 6, '#3fd0b0') +
        gold('M-8,52H8L5,62H-5Z', { inlineWidth: 0.6, rim: 2.4 }),
      { rotate: 40 },
    ),
  );

/**
 * Legs and handles precede the body, which hides where they join: the legs start at y 18 while the
 * body reaches down to 30. The handles are one path whose x values are multiplied by `side`; for 1
 * the arch spans 24 to 38 with an opening from 29 to 33, and -1 mirrors it. Their feet at y -20
 * vanish under the gold band, which covers -22 to -12 and so has to follow them.
 */
const cauldron = (tier = 5, dye = '#5a8a6a') =>
  shine(
    finishOf(tier),
    line('M-14,-32C-22,-40 -4,-44 -12,-50M14,-32C6,-40 24,-44 16,-50', '#a8f0c0', 4, 0.9) +
      [-24, 24]
        .map((x) => piece(`M${x - 7},18H${x + 7}L${x + 4},46H${x - 4}Z`, { colour: darker(dye, 0.2), inlineWidth: 1, rim: 2.8 }))
        .join('') +
      [-1, 1]
        .map((side) =>
          piece(`M${side * 24},-20V-38H${side * 38}V-20H${side * 33}V-32H${side * 29}V-20Z`, {
            colour: dye,
            inlineWidth: 0,
            rim: 2.6,
          }),
        )
        .join('') +
      piece('M-42,-18H42C46,8 32,28 18,30H-18C-32,28 -46,8 -42,-18Z', {
        colour: dye,
        pattern: 'shan',
        patternOpacity: 0.4,
        rim: 3.4,
      }) +
      gold('M-44,-22H44V-12H-44Z', { inlineWidth: 0.8, rim: 2.4 }) +
      gold('M-18,-4C-12,-10 -6,-2 0,-6C6,-2 12,-10 18,-4C18,10 8,18 0,20C-8,18 -18,10 -18,-4Z', { inlineWidth: 0.8, rim: 2.4 }) +
      bead(-7, 3, 2.6, '#e2322c', 1) +
      bead(7, 3, 2.6, '#e2322c', 1),
  );

/** Seven strings over a long lacquered board. */
const zither = (tier = 5, dye = '#8a3a24') =>
  shine(
    finishOf(tier),
    place(
      0,
      0,
      piece(
        'M-13,-58C-6,-62 6,-62 13,-58L15,-34C11,-30 11,-26 15,-22L19,50C12,58 -12,58 -19,50L-15,-22C-11,-26 -11,-30 -15,-34Z',
        { fill: linear([lighter(dye, 0.25), dye, darker(dye, 0.45)], 0, 0, 1, 0), inline: '#ffdf9a', inlineWidth: 1.4, rim: 3.4 },
      ) +
        gold('M-15,-50H15V-44H-15Z', { inlineWidth: 0.6, rim: 2.2 }) +
        gold('M-19,38H19V45H-19Z', { inlineWidth: 0.6, rim: 2.2 }) +
        [-9, -6, -3, 0, 3, 6, 9].map((x) => line(`M${x * 0.9},-45L${x * 1.4},39`, '#fff3c8', 1.3)).join('') +
        [-32, -18, -4, 10, 24].map((y) => bead(13 + y * 0.03, y, 1.9, '#fff6da', 0.8)).join('') +
        line('M-8,56C-14,64 -4,66 -10,72M8,56C14,64 4,66 10,72', '#d8402f', 3),
      { rotate: 38 },
    ),
  );

/** What was left when the sky had been mended. */
const skyStone = (tier = 5) =>
  shine(
    finishOf(tier),
    piece('M-8,-44L22,-38L40,-10L34,22L6,44L-28,34L-42,4L-32,-28Z', {
      fill: linear(['#ffd0f0', '#a8c0ff', '#7ff0d0', '#ffe08a'], 0, 0, 1, 1),
      inline: '#ffffff',
      inlineWidth: 2,
      rim: 3.4,
    }) +
      line('M-8,-44L-4,-12L40,-10M-4,-12L-42,4M-4,-12L6,44M-4,-12L34,22', '#ffffff', 2.4, 0.9) +
      glint(-18, -16, 12) +
      glint(16, 10, 9),
  );

/**
 * The keys are the names of the functions, so renaming a function here also renames the motif for
 * whoever looks it up. The values are the functions themselves, and no markup is built until one
 * is called. Three of them, `skyMirror`, `emperorSword` and `skyStone`, take a tier alone, and a
 * dye passed to them changes nothing.
 */
export const RELICS = { bambooStaff, umbrella, purpleGourd, skyMirror, emperorSword, cauldron, zither, skyStone };
