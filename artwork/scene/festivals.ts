/*
 * Holds the pictures of three festivals, as functions that return SVG and are looked up by file
 * path. Each festival has one backdrop that takes nothing but a height, so the same drawing serves
 * the head, the strip and the packs. Strips and packs shift it to the left to fit their smaller
 * width, add their figures, and end with a shade that must lie over everything else. The
 * merchants' quay is put together apart from these, but ends with the same shade.
 */
import { MOTIFS } from '../icons/motifs';
import { linear, place } from '../kit/svg';
import { glow, lantern } from './architecture';
import { bazaar } from './bazaar';
import { crane } from './crane';
import { hero, stars } from './modes';
import { mountains } from './mountains';
import { plum } from './plants';
import { cloud, sun } from './sky';
import { boat, waves } from './water';

/**
 * Backdrops are always drawn this wide. Strips and packs are 676 wide and shift them by 676 - 720
 * = -44, so the right edges meet and the cut falls on the left; a sun at 560 then stands at 516.
 */
const WIDTH = 720;
/** What lies behind a festival's title and tabs. */
export const HEAD = { width: WIDTH, height: 290 };
/** What each of its pages has on top, and a pack's large picture. */
export const STRIP = { width: 676, height: 156 };
/**
 * Backdrops follow the height they are given. In spring the sun stands at half of it, 180 here but
 * 78 on a strip, and the plum's scale is height / 150, so 2.4 here and 1.04 there. The clouds keep
 * their scale and only move.
 */
export const PACK = { width: 676, height: 360 };

/**
 * Opaque, so it has to be a backdrop's first layer. Its stops stretch with the height: `@.4` lies
 * at 116 on a head and at about 62 on a strip.
 */
const fill = (height: number, colours: string[]) => `<rect width="${WIDTH}" height="${height}" fill="${linear(colours)}"/>`;
const lanterns = (...places: [x: number, y: number, scale: number][]) =>
  places.map(([x, y, scale]) => lantern(x, y, scale)).join('');

/** Wine under plum blossoms, on a spring evening; the land ends at this height. */
const spring = (height: number): string =>
  fill(height, ['#4a2a5e', '#a8506a@.4', '#f0946a@.72', '#fbd08a']) +
  sun(560, height * 0.5, 40, '#ff8a5a') +
  mountains(360, height + 10, 860, height * 0.42, 12, { colours: ['#6a3a66', '#8a4f6a'], mist: '#f8c08a' }) +
  cloud(250, height * 0.62, { scale: 0.8, colour: '#f8c8a8' }) +
  plum(690, height + 14, 8, { scale: height / 150, colour: '#f7a0b0' });

/** The full moon over the roofs. */
const moon = (height: number): string =>
  fill(height, ['#0c1a3a', '#1f3f70@.5', '#4a7a9a@.85', '#8fb0a8']) +
  stars(height, 8) +
  sun(560, height * 0.46, 46, '#fff0c0') +
  mountains(360, height + 10, 860, height * 0.36, 27, { colours: ['#1f3a5a', '#2f5470'], mist: '#8fb0b8' }) +
  cloud(420, height * 0.6, { scale: 0.8, colour: '#9fb8c8' }) +
  cloud(690, height * 0.66, { scale: 0.8, colour: '#9fb8c8', mirrored: true });

/** Cranes over red silk. */
const knots = (height: number): string =>
  fill(height, ['#7a1410', '#b8301f@.5', '#e8763a@.86', '#f8c070']) +
  sun(560, height * 0.5, 44, '#ffd070') +
  mountains(360, height + 10, 860, height * 0.34, 41, { colours: ['#8a2418', '#a8381f'], mist: '#f0a060' }) +
  cloud(470, height * 0.72, { scale: 0.8, colour: '#ffe0a0' }) +
  cloud(660, height * 0.3, { scale: 0.7, colour: '#ffe0a0', mirrored: true }) +
  crane(470, height * 0.36, { scale: 0.9 }) +
  crane(640, height * 0.66, { scale: 0.7, raised: -0.6, mirrored: true });

const knot = (x: number, y: number, scale: number) => place(x, y, MOTIFS.knot(4), { scale });

/**
 * Lanterns and knots are added here and not in the backdrops, so strips and packs stay free of
 * them. Their places are fixed numbers that suit the head's height and do not follow a change of
 * it.
 */
export const HEADS: Readonly<Record<string, () => string>> = {
  'swingGift/jq_bg_top.jpg': () => spring(HEAD.height) + lanterns([390, 96, 1.5], [470, 84, 1.2]),
  'midAutumnActivity/hh_bg_top.jpg': () => moon(HEAD.height) + lanterns([380, 92, 1.5], [462, 82, 1.2], [684, 88, 1.4]),
  'propitiousActivity/xr_bg_qx.jpg': () => knots(HEAD.height) + knot(386, 128, 0.7) + knot(690, 118, 0.7),
};

/** Light letters stand at its left end. */
const shade = ({ width, height }: typeof STRIP) =>
  `<rect width="${width}" height="${height}" fill="${linear(['#140806@0@.74', '#140806@.36@.36', '#140806@.62@0'], 0, 0, 1, 0)}"/>`;

/**
 * The shade comes last, so that it darkens the backdrop under the letters. It fades out at .62 of
 * the width, about 419 of 676, and leaves the sun at 516 bright.
 */
export const STRIPS: Readonly<Record<string, () => string>> = {
  'swingGift/jq_banner_bg.jpg': () => place(-44, 0, spring(STRIP.height)) + shade(STRIP),
  'midAutumnActivity/hh_banner_bg.jpg': () => place(-44, 0, moon(STRIP.height)) + shade(STRIP),
  'propitiousActivity/xr_bg_jrhl.jpg': () => place(-44, 0, knots(STRIP.height)) + shade(STRIP),
};

/**
 * The lift grows with the scale, so a point 46 below the motif's origin always meets the lower
 * edge. At scale 0.9 the origin stands at 318.6, and 41.4 more makes 360.
 */
const gifts = (...places: [x: number, scale: number, dye: string][]) =>
  places.map(([x, scale, dye]) => place(x, PACK.height - 46 * scale, MOTIFS.gift(5, dye), { scale })).join('');

/** Large packs, and who they are for. */
export const PACKS: Readonly<Record<string, () => string>> = {
  'swingGift/jq_bg_xshal.jpg': () =>
    place(-44, 0, spring(PACK.height)) +
    glow(470, 210, 190, 0.8, '#ffe6a0') +
    hero('关银屏', 430, 350, 1.05) +
    hero('黄忠', 560, 350, 0.98, true) +
    gifts([330, 0.9, '#b3261e'], [640, 0.8, '#2f8a76']) +
    shade(PACK),
  'midAutumnActivity/hhl_bg_zqzl.jpg': () =>
    place(-44, 0, moon(PACK.height)) +
    glow(470, 210, 190, 0.7, '#fff0c0') +
    hero('赵云', 440, 350, 0.9) +
    hero('孙尚香', 566, 350, 0.9, true) +
    gifts([340, 0.9, '#2f62a8'], [644, 0.8, '#b3261e']) +
    shade(PACK),
  'midAutumnActivity/dd_bg_sqth.jpg': () =>
    place(-44, 0, knots(PACK.height)) +
    glow(480, 200, 210, 0.9, '#fff0b0') +
    hero('吕布', 476, 350, 0.78) +
    place(340, 290, MOTIFS.crown(6), { scale: 1.2 }) +
    place(620, 296, MOTIFS.chest(6, '#a3241a'), { scale: 1.1 }) +
    shade(PACK),
};

/** Boats of merchants at a lantern-lit quay. */
export const MERCHANTS = { width: 652, height: 150 };
/**
 * The water starts at 118 and is 60 high, so it runs 28 past the lower edge and shows no end. The
 * boats follow it because the waves would otherwise cover their hulls.
 */
export const merchants = (): string =>
  place(-30, -96, bazaar(), { scale: 1 }) +
  waves(0, 118, WIDTH, 60) +
  boat(430, 128, { scale: 1.1 }) +
  boat(570, 134, { scale: 0.9, mirrored: true }) +
  shade(MERCHANTS);
