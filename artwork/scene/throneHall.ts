/*
 * Draws a red hall with a stepped dais, and separately a throne that gains parts with its level.
 * hallGround() is the bare room, and throneHall() puts the screen, a beam, the steps and the lamps
 * over it. Steps and carpet are both worked out from DAIS, so they stay joined when it changes.
 * The throne has its own origin between its feet and knows nothing of the hall; whoever shows both
 * has to place it.
 */
import { COLOUR } from '../kit/colours';
import { linear, pattern, piece, radial } from '../kit/svg';
import { bead, gold, jewel } from '../icons/strokes';
import { beam, glow, lantern } from './architecture';
import { path } from './path';

/** As tall as the tallest phones; the middle 1280 are seen on every one. */
const [WIDTH, HEIGHT] = [720, 1600];
/**
 * Left edges, not centres. With a width of 44 they mirror each other around 360: -8 and 684 + 44 =
 * 728 lie equally far outside.
 */
const COLUMNS = [-8, 116, 560, 684];
const COLUMN = 44;
/** Where the dais begins, and how its steps widen downwards. */
const DAIS = { y: 512, steps: 4, high: 18, half: 118, wider: 26 };

/**
 * The four gold bands sit in pairs at the same heights on every column. map() also passes an index
 * as second argument, so a second parameter here would receive it.
 */
const column = (x: number) =>
  `<rect x="${x}" width="${COLUMN}" height="${HEIGHT}" fill="${linear(['#5e130e', '#d0432f@.3', '#b32a1e@.55', '#4a0e0a'], 0, 0, 1, 0)}" ` +
  `stroke="${COLOUR.ink}" stroke-width="3"/>` +
  [238, 262, 470, 494]
    .map(
      (y) =>
        `<path d="M${x},${y}h${COLUMN}v10h-${COLUMN}Z" fill="${linear([COLOUR.goldLight, COLOUR.gold, COLOUR.goldDeep])}" stroke="#17100d" stroke-width="2"/>`,
    )
    .join('');

const wall = () =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${linear(['#2a0f0b', '#5a2118@.16', '#8a3a24@.28', '#4a1a12@.4', '#2a0f0b'])}"/>` +
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="${pattern('cloud', { colour: '#e3a45a', opacity: 0.16, scale: 2.1 })}"/>`;

/**
 * Begins at 560, above the foot of the dais (584), so the steps cover the edge in the middle. This
 * number doesn't follow DAIS.
 */
const floor = () =>
  `<path d="M0,560H${WIDTH}V${HEIGHT}H0Z" fill="${linear(['#5a3326', '#2a120e'])}"/>` +
  Array.from(
    { length: 9 },
    (_, i) =>
      path`<path d="M${360 + (i - 4) * 96},560L${360 + (i - 4) * 300},${HEIGHT}" stroke="#8d5b1f" stroke-width="1.6" stroke-opacity=".5"/>`,
  ).join('');

const carpet = () => {
  // 512 + 4 * 18 = 584, the foot of the last step. From there the carpet widens from 120 to 400.
  const bottom = DAIS.y + DAIS.steps * DAIS.high;
  return (
    `<path d="M300,${bottom}H420L560,${HEIGHT}H160Z" fill="${linear(['#c8321f', '#7d1410'])}" stroke="#17100d" stroke-width="3"/>` +
    `<path d="M308,${bottom}L176,${HEIGHT}M412,${bottom}L544,${HEIGHT}" stroke="#e3b15a" stroke-width="4"/>`
  );
};

/** All that reaches the upper and the lower end. */
export const hallGround = () => wall() + floor() + carpet() + COLUMNS.map(column).join('');

/**
 * Step 0 is 236 wide at y 512, step 3 is 392 wide at y 566. Each is 2 higher than the distance to
 * the next, so the next one, drawn later, overlaps it and no gap opens; the last laps over the
 * carpet's beginning in the same way.
 */
const step = (i: number) => {
  const half = DAIS.half + DAIS.wider * i;
  const y = DAIS.y + DAIS.high * i;
  return (
    `<path d="M${360 - half},${y}h${half * 2}v${DAIS.high + 2}h-${half * 2}Z" fill="${linear(['#f3e2b4', '#b98f4c'])}" stroke="#17100d" stroke-width="2.6"/>` +
    `<path d="M306,${y}h108v${DAIS.high}h-108Z" fill="${linear(['#e0503a', '#9a2018'])}"/>`
  );
};

/** Behind the throne: a screen with the rising sun. */
const screen = () =>
  piece('M196,512V300C196,262 250,246 360,246C470,246 524,262 524,300V512Z', {
    fill: linear(['#2f6a72', '#1c4450']),
    pattern: 'wave',
    patternColour: '#e9c06a',
    patternOpacity: 0.3,
    patternScale: 1.6,
    inline: COLOUR.gold,
    inlineWidth: 3,
    rim: 4,
  }) +
  `<circle cx="360" cy="384" r="92" fill="${radial(['#ffb36a', '#e0503a@.6', '#c8321f'])}" stroke="#e9c06a" stroke-width="3"/>`;

/** The hall where the player receives those who serve him. The throne is drawn by itself: it grows with his level. */
export const throneHall = () =>
  hallGround() +
  screen() +
  beam(206, 30) +
  Array.from({ length: DAIS.steps }, (_, i) => step(i)).join('') +
  [186, 534].map((x) => glow(x, 330, 70, 0.5) + lantern(x, 300)).join('');

// ---- The throne

export const THRONE = { width: 110, height: 166 };

const RED = '#b32a1e';
const WOOD = '#9a6a3a';

/** Stands with its feet at 0,0. From level to level something is added. */
export function throne(level: number): string {
  // Parts are never exchanged for others on the way up: a part appears at its level and stays,
  // though its colour or pattern may change later.
  const has = (from: number) => level >= from;
  const dye = has(3) ? RED : WOOD;
  // How far the back rises above the seat, looked up by level. The table covers whole levels from
  // 0 to 13; outside it the value is undefined and the paths would contain NaN. The first two are
  // 0 because the back is drawn from level 2.
  const back = [0, 0, 34, 52, 58, 62, 68, 72, 78, 80, 82, 84, 86, 88][level];
  // The frame's material: wood at first, red from level 3, gold from level 5.
  const trim = (path_: string) =>
    has(5) ? gold(path_, { inlineWidth: 0.8, rim: 2 }) : piece(path_, { colour: dye, inlineWidth: 0.8, rim: 2 });
  // Sixteen spikes around the point 0,-96, 22.5 degrees apart, with tips alternately 46 and 52
  // away.
  const rays = has(12)
    ? Array.from({ length: 16 }, (_, i) => {
        const angle = (i / 16) * Math.PI * 2;
        // A point at some distance from that centre, turned a little from the spike's own angle. y
        // grows downwards, so i = 4 points down, with its tip at 0,-50.
        const at = (turn: number, reach: number) =>
          path`${Math.cos(angle + turn) * reach},${-96 + Math.sin(angle + turn) * reach}`;
        return `<path d="M${at(-0.09, 26)}L${at(0, i % 2 ? 52 : 46)}L${at(0.09, 26)}Z" fill="#ffd97a" stroke="#8d5b1f" stroke-width="1"/>`;
      }).join('')
    : '';
  // side is -1 or 1 and multiplies both shift and rotation, so each fan leans outwards.
  const fans = has(10)
    ? [-1, 1]
        .map(
          (side) =>
            `<g transform="translate(${side * 34},-70) rotate(${side * 24})">${
              piece('M-3,60H3V0H-3Z', { colour: '#8d5b1f', inlineWidth: 0, rim: 1.6 }) +
              piece('M0,-40C20,-38 20,-8 0,2C-20,-8 -20,-38 0,-40Z', {
                colour: has(13) ? '#3fa583' : '#2f8a76',
                pattern: 'scale',
                patternOpacity: 0.7,
                inlineWidth: 1,
                rim: 2.2,
              })
            }</g>`,
        )
        .join('')
    : '';
  // The minus signs are written into the text in front of the sums, so a sum must not become
  // negative, or the path would hold two signs in a row. With back = 52 the sides end at -86.
  const rest = has(2)
    ? piece(`M-26,-44V-${44 + back - 10}C-26,-${46 + back} 26,-${46 + back} 26,-${44 + back - 10}V-44Z`, {
        colour: dye,
        pattern: has(4) ? 'cloud' : 'weave',
        patternOpacity: 0.4,
        inlineWidth: has(5) ? 2 : 1,
        rim: 2.8,
      })
    : '';
  // Halfway up the back: at level 8, -44 - 39 = -83.
  const heart = has(8) ? bead(0, -44 - back * 0.5, 11, linear(['#7cc4ac', '#2f8a76', '#175246']), 2) : '';
  const posts = has(7)
    ? [-1, 1]
        .map(
          (side) =>
            gold(`M${side * 26 - 4},-44V-${44 + back}h8V-44Z`, { inlineWidth: 0.6, rim: 2 }) +
            bead(side * 26, -48 - back, 5.4, '#fff8e2', 2),
        )
        .join('')
    : '';
  const crest = has(6)
    ? gold(
        `M-22,-${40 + back}C-30,-${58 + back} -12,-${60 + back} -8,-${50 + back}C-8,-${64 + back} 8,-${64 + back} 8,-${50 + back}C12,-${60 + back} 30,-${58 + back} 22,-${40 + back}Z`,
        { inlineWidth: 1, rim: 2.4 },
      ) + (has(9) ? jewel(0, -50 - back, 5) : '')
    : '';
  // Hung from back like the crest and posts, so all rise together. At level 13 the tips reach -(74
  // + 88) = -162, just within THRONE.height; a higher back needs a higher picture.
  const horns = has(11)
    ? [-1, 1]
        .map((side) =>
          gold(
            `M${side * 22},-${42 + back}C${side * 44},-${46 + back} ${side * 50},-${64 + back} ${side * 40},-${74 + back}C${side * 40},-${60 + back} ${side * 30},-${56 + back} ${side * 18},-${54 + back}Z`,
            { inlineWidth: 0.8, rim: 2.2 },
          ),
        )
        .join('')
    : '';
  // The feet stand wider from level 4. The tops end at -34, behind the seat, which reaches down to
  // -32.
  const legs = [-1, 1]
    .map((side) =>
      trim(`M${side * 30 - 5},-34H${side * 30 + 5}L${side * (has(4) ? 36 : 32) + 5},0H${side * (has(4) ? 36 : 32) - 5}Z`),
    )
    .join('');
  const arms = has(4)
    ? [-1, 1]
        .map((side) =>
          trim(
            `M${side * 30 - 4},-44V-64C${side * 30 - 4},-74 ${side * 30 + side * 14},-72 ${side * 30 + side * 12},-62L${side * 30 + 4},-58V-44Z`,
          ),
        )
        .join('')
    : '';
  const seat =
    trim('M-38,-46H38V-32H-38Z') +
    (has(5)
      ? piece('M-30,-54C-30,-60 30,-60 30,-54V-44H-30Z', {
          colour: has(9) ? '#a24fe0' : '#e0a03c',
          pattern: 'flower',
          patternOpacity: 0.5,
          inlineWidth: 1,
          rim: 2.2,
        })
      : '');
  const tassels = has(13)
    ? [-1, 1].map((side) => piece(`M${side * 38 - 3},-32h6l2,16h-10Z`, { colour: '#e0502a', inlineWidth: 0, rim: 1.6 })).join('')
    : '';
  // From back to front: the seat hides the lower ends of back, posts and arms and the tops of the
  // legs, so it must follow them.
  return rays + fans + horns + rest + heart + posts + crest + legs + arms + seat + tassels;
}
