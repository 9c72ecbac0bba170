/*
 * Draws round, glowing emblems for activities, and the market stalls as large pictures. The emblem
 * helper is exported, so that emblems made in other modules get the same light and size.
 */
import { STALLS, STRIP } from '../../scene/stalls';
import { centred, fixed, MOTIFS, type Picture, place, radial } from '../drawing';

/** Stands on the market's lane, in its own light. */
export const emblem = (name: string, drawing: string): Picture =>
  centred(
    name,
    128,
    128,
    `<circle r="62" fill="${radial(['#fff0b8@0@.9', '#ffc860@.5@.4', '#ffc860@1@0'])}"/>` + place(0, 0, drawing, { scale: 1.04 }),
  );

export const sheet: Picture[] = [
  emblem('xh_levy', MOTIFS.chest(5)),
  emblem('xh_level', MOTIFS.crown(4)),
  emblem('xh_packs', MOTIFS.gift(5, '#b3261e')),
];

/**
 * Each key of STALLS becomes a picture's name, and its function runs here, once, on loading.
 */
export const singles: Picture[] = Object.entries(STALLS).map(([name, scene]) => fixed(name, STRIP.width, STRIP.height, scene()));
