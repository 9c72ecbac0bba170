/*
 * Draws the spring festival's tab and emblem, and writes the heads, strips, packs and merchants of
 * the festival scenes as files. dress is shared with other festivals, which bring only a name,
 * dyes, a line colour and a motif.
 */
import { HEAD, HEADS, MERCHANTS, merchants, PACK, PACKS, STRIP, STRIPS } from '../../scene/festivals';
import { tab } from '../common/controls';
import { centred, fixed, linear, MOTIFS, type Picture, place, radial } from '../drawing';

/**
 * The glow behind an emblem is 114 across and so just fits, with 1 to spare on each side.
 */
const EMBLEM = 116;

/** How a festival dresses: its chosen tab, and what stands for it on its banners, in its own light. */
export const dress = (name: string, dyes: string[], line: string, drawing: string): Picture[] => [
  tab(`tab_${name}`, linear(dyes), line, true),
  centred(
    `emblem_${name}`,
    EMBLEM,
    EMBLEM,
    `<circle r="57" fill="${radial(['#fff0b8@0@.9', '#ffc860@.5@.4', '#ffc860@1@0'])}"/>` + place(0, 0, drawing, { scale: 0.96 }),
  ),
];

export const sheet: Picture[] = dress('spring', ['#c86a8a', '#8a3a66', '#4f1f46'], '#ffd9b0', MOTIFS.wineJar(5, '#8a3a5a'));

/**
 * The keys of these tables become the names of the files, so a key must not occur in two of them.
 * The scenes are drawn once, while the module loads.
 */
export const singles: Picture[] = [
  ...Object.entries(HEADS).map(([name, scene]) => fixed(name, HEAD.width, HEAD.height, scene())),
  ...Object.entries(STRIPS).map(([name, scene]) => fixed(name, STRIP.width, STRIP.height, scene())),
  ...Object.entries(PACKS).map(([name, scene]) => fixed(name, PACK.width, PACK.height, scene())),
  fixed('swingGift/cz_bg_jzsh.png', MERCHANTS.width, MERCHANTS.height, merchants()),
];
