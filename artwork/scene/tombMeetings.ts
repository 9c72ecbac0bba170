/*
 * Draws the encounters of a tomb as small framed scenes, and the ground for a prize wheel in the
 * same dark stone. Each scene hands chamber() the place of its light and the markup of its figures
 * and things; chamber() adds wall, floor, glow and the surrounding dark. Figures go through
 * stand(), which sets them on the common floor. The wheel uses none of this and is drawn around
 * its own middle.
 */
import { MOTIFS } from '../icons/motifs';
import { COLOUR } from '../kit/colours';
import { define, linear, piece, place, radial, text } from '../kit/svg';
import { figure } from '../puppet/figure';
import type { Look } from '../puppet/look';
import { OUTFIT } from '../puppet/outfits';
import { notched } from '../ui/shapes';
import { glow, lantern } from './architecture';
import { path } from './path';
import { blocks } from './tomb';

/** Who and what waits in the tomb, each in a small picture. */
export const MEETING = { width: 620, height: 320 };

/**
 * Where wall and floor meet. Figures stand 30 lower, on the floor rather than against the wall.
 */
const FLOOR = 262;

/** One corner of the tomb; only what its lamp reaches is seen. */
function chamber(light: [x: number, y: number], drawing: string, { width, height } = MEETING): string {
  // The frame is 8 smaller than the picture each way, 612 by 312 for MEETING, which leaves room
  // for its rim.
  const frame = notched(width - 8, height - 8, 14, 4, 4);
  const [x, y] = light;
  // The order makes the light. The last course of stones starts at 256 and runs past the floor's
  // edge, so the floor has to cover it. The dark comes after the drawing and falls on the figures
  // too; it is clear up to .55 and strongest at its outer end. Its centre is given as a share of
  // the size: a light at 250,120 becomes about .403 and .375.
  return piece(frame, {
    fill: linear(['#1c3034', '#24403e@.6', '#142226']),
    inline: COLOUR.gold,
    inlineWidth: 2.2,
    rim: 3.4,
    inside:
      blocks(width, FLOOR) +
      path`<path d="M0,${FLOOR}H${width}V${height}H0Z" fill="${linear(['#1c2c2c', '#0a1214'])}"/>` +
      path`<path d="M0,${FLOOR}H${width}" stroke="#070d10" stroke-width="4"/>` +
      glow(x, y, 250, 0.75, '#ffb85a') +
      drawing +
      `<rect width="${width}" height="${height}" fill="${radial(['#000@0@0', '#000@.55@0', '#05080a@1@.72'], x / width, y / height, 0.75)}"/>`,
  });
}

/**
 * Moves first and scales afterwards, so x stays in the picture's own measure whatever the scale. A
 * facing of -1 mirrors the figure about its own x.
 */
const stand = (x: number, look: Look, scale = 0.78, facing = 1) =>
  `<g transform="translate(${x},${FLOOR + 30}) scale(${scale * facing},${scale})">${figure(look)}</g>`;

/**
 * The outfit comes first in the spread, so the fields below replace its own. The other looks here
 * rely on the same order.
 */
const KEEPER: Look = {
  ...OUTFIT.scholar,
  kingdom: 'qun',
  sex: 'm',
  build: 'old',
  stance: 'speaking',
  face: 'sage',
  hair: 'white',
  beard: 'long',
  hat: 'lofty',
  weapon: 'staff',
  accent: '#c9b58a',
};

/** The keeper and the stone on which his riddles stand. */
export const riddleKeeper = (): string =>
  chamber(
    [250, 120],
    stand(170, KEEPER) +
      piece(path`M330,${FLOOR + 26}V74C330,40 548,40 548,74V${FLOOR + 26}Z`, {
        fill: linear(['#8aa096', '#54706a', '#2c403e']),
        inline: '#dfe8d0',
        inlineWidth: 1.8,
        rim: 3.4,
      }) +
      text(439, 196, '问', {
        face: 'brush',
        size: 128,
        anchor: 'middle',
        colour: '#ffd98a',
        outline: '#2a1a0a',
        outlineWidth: 6,
      }) +
      lantern(280, 70, 1.3),
  );

/** Only a shape before the light: it may be anybody. */
const shadow = (drawing: string) =>
  `<g filter="${define(
    'dusk',
    [],
    (id) =>
      `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB"><feColorMatrix values="` +
      `.16 .08 .04 0 .03  .1 .12 .06 0 .045  .08 .08 .12 0 .05  0 0 0 1 0"/></filter>`,
  )}">${drawing}</g>`;

/**
 * shadow() reduces these colours to near black, even white to about .31 of red, while the opacity
 * stays. What tells him from others is therefore the outline, with hood and long cape. The lantern
 * is drawn outside shadow() and keeps its light.
 */
const WANDERER: Look = {
  ...OUTFIT.scholar,
  kingdom: 'qun',
  sex: 'm',
  stance: 'speaking',
  hat: 'hood',
  weapon: 'none',
  beard: 'none',
  cape: 'long',
};

/** Somebody whom the lamp behind him doesn't betray. */
export const wanderer = (): string =>
  chamber(
    [310, 130],
    lantern(396, 92, 1.7) +
      shadow(stand(290, WANDERER, 0.84)) +
      place(110, FLOOR + 6, MOTIFS.wineJar(2, '#4a5a5a', '秦'), { scale: 0.9 }) +
      place(530, FLOOR, MOTIFS.cauldron(2), { scale: 0.9 }),
  );

const BEGGAR: Look = {
  ...OUTFIT.ruffian,
  kingdom: 'qun',
  sex: 'm',
  build: 'old',
  stance: 'bent',
  face: 'gaunt',
  hair: 'grey',
  beard: 'bush',
  hat: 'loose',
  weapon: 'staff',
  tone: 'pale',
  accent: '#8a6a48',
};

/**
 * The bowl is drawn around its own origin, so a scaleY of -1 turns it over on the spot: the rim
 * moves from y 272 to 304 while the bowl still rests at about the same height.
 */
const bowl = (x: number, isTurned = false) =>
  place(
    x,
    FLOOR + 26,
    piece('M-30,-16H30C28,8 14,14 0,14C-14,14 -28,8 -30,-16Z', {
      colour: '#8a5a3a',
      inline: '#d8a45a',
      inlineWidth: 1.4,
      rim: 3,
    }),
    { scaleY: isTurned ? -1 : 1 },
  );

/** By his fire, and what he offers. */
export const beggar = (): string =>
  chamber(
    [350, 200],
    stand(210, BEGGAR, 0.8) +
      place(
        350,
        FLOOR + 14,
        piece('M-30,10C-40,-14 -18,-22 -16,-46C-2,-36 0,-24 6,-18C8,-28 14,-34 14,-42C30,-26 38,-8 28,10Z', {
          fill: linear(['#ffe27a', '#f08a1e@.5', '#c8321f']),
          inlineWidth: 0,
          rim: 2.6,
        }) + piece('M-44,6L40,16L38,24L-46,14ZM44,6L-40,16L-38,24L46,14Z', { colour: '#5a341c', inlineWidth: 0, rim: 2.6 }),
      ) +
      bowl(450) +
      bowl(530, true),
  );

/**
 * x is the left edge of a leaf 116 wide. closedGate() puts them at 192 and 312, which leaves 4
 * open between 308 and 312; the line of light at 310 is 5 wide and fills this. The ring's centre
 * lies 20 below the plate's, so it seems to hang.
 */
const leaf = (x: number) =>
  piece(path`M${x},${FLOOR + 10}V36H${x + 116}V${FLOOR + 10}Z`, {
    fill: linear(['#7c9088', '#3c5450@.6', '#24342e']),
    inline: '#c9994a',
    inlineWidth: 2,
    rim: 3.4,
    pattern: 'coin',
    patternColour: '#c9d8c8',
    patternOpacity: 0.16,
    patternScale: 2.2,
  }) +
  path`<circle cx="${x + 58}" cy="150" r="30" fill="#1c2a28" stroke="#e3b15a" stroke-width="5"/>` +
  path`<circle cx="${x + 58}" cy="170" r="19" fill="none" stroke="#f2d08a" stroke-width="6"/>`;

/** A stone gate; light falls through its gap. */
export const closedGate = (): string =>
  chamber(
    [310, 150],
    piece(path`M172,${FLOOR + 12}V14H448V${FLOOR + 12}Z`, {
      fill: linear(['#2c403e', '#101c1c']),
      inline: '#5a7a70',
      inlineWidth: 2,
      rim: 4,
    }) +
      leaf(192) +
      leaf(312) +
      path`<path d="M310,36V${FLOOR + 10}" stroke="#ffe08e" stroke-width="5"/>` +
      glow(310, 150, 110, 0.6, '#ffd98a') +
      lantern(108, 70, 1.5) +
      lantern(512, 70, 1.5),
  );

/** A little wider: she has much to show. */
const STALL = { width: 660, height: 320 };
/**
 * Her scene passes STALL to chamber(), which then takes frame, floor and dark from the wider size.
 */
const MERCHANT: Look = {
  ...OUTFIT.lady,
  kingdom: 'wu',
  sex: 'f',
  stance: 'courtly',
  hat: 'veil',
  weapon: 'lantern',
  accent: '#e3b15a',
  tone: 'deep',
};
/**
 * Place, drawing and scale of each thing, two on either side so that the middle stays free for
 * her. Unlike the scenes, these drawings are made once, when the module loads, so MOTIFS must be
 * ready by then. The const assertion keeps each row a tuple, which gives every part its own type
 * in merchant().
 */
const wares = [
  [70, MOTIFS.wineJar(3, '#2f6a5a', '珍'), 1],
  [166, MOTIFS.scroll(4, '#b3261e'), 0.8],
  [498, MOTIFS.chest(5), 0.9],
  [594, MOTIFS.umbrella(4, '#8a3a8a'), 0.9],
] as const;

/** Between her goods, with a lamp in her hand. */
export const merchant = (): string =>
  chamber(
    [340, 130],
    piece(path`M-10,${FLOOR - 6}H236V${FLOOR + 70}H-10ZM424,${FLOOR - 6}H680V${FLOOR + 70}H424Z`, {
      colour: '#7a1d14',
      pattern: 'flower',
      patternColour: '#ffb070',
      patternOpacity: 0.35,
      inline: COLOUR.gold,
      inlineWidth: 1.6,
      rim: 3,
    }) +
      wares.map(([x, drawing, scale]) => place(x, FLOOR - 44, drawing, { scale })).join('') +
      stand(330, MERCHANT, 0.84),
    STALL,
  );

/** The ground of a wheel of twelve prizes: rings of dark stone, and light only where the first prize lies. */
export function darkWheel(size: number): string {
  // Only the two outer discs follow the size. The radii 234 and 146, the spokes and the height of
  // the glow are fixed, so the size has to exceed 496 for the outer ring (middle - 14) to stay
  // outside 234.
  const middle = size / 2;
  const disc = (radius: number, fill: string, line: string, width = 2) =>
    path`<circle cx="${middle}" cy="${middle}" r="${radius}" fill="${fill}" stroke="${line}" stroke-width="${width}"/>`;
  // The extra 15 degrees put the lines between the prizes: the twelve fields are centred at 0, 30,
  // 60 and so on, and the first lies at the top between the lines at 345 and 15.
  const spokes = Array.from(
    { length: 12 },
    (_, i) =>
      path`<path d="M${middle},${middle - 226}V${middle - 150}" stroke="#3c5450" stroke-width="3" transform="rotate(${i * 30 + 15},${middle},${middle})"/>`,
  ).join('');
  // Larger discs first, since each filled one covers what lies under it. The glow comes last and
  // sits at the top, over the first field.
  return (
    disc(middle - 6, linear(['#1c3034', '#0c1518']), COLOUR.ink, 6) +
    disc(middle - 14, 'none', '#4a6662', 2) +
    disc(234, linear(['#0a1214', '#182628']), '#4a6662', 2.4) +
    spokes +
    disc(146, linear(['#24383a', '#0e181a']), '#7a9a90', 2.4) +
    glow(middle, 60, 150, 0.7, '#ffb85a')
  );
}
