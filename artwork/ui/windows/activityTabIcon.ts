/*
 * Makes a sheet of small tab signs, each a motif shrunk into a 44 x 44 picture.
 */
import { centred, MOTIFS, type Picture, place } from '../drawing';
import { star } from '../shapes';

const SIGN = 44;
/**
 * A motif 100 across becomes 40 and leaves 2 free on each side. The names get `tab_` in front, to
 * stay unique among all sheets.
 */
const sign = (name: string, drawing: string): Picture => centred(`tab_${name}`, SIGN, SIGN, place(0, 0, drawing, { scale: 0.4 }));

/** What festivals have, one on each tab. */
export const sheet: Picture[] = [
  sign('task', MOTIFS.scroll(4, '#b3261e')),
  sign('hero', MOTIFS.helmet(5, '#b3261e')),
  sign('kit', MOTIFS.silkBag(5)),
  sign('artifact', MOTIFS.cauldron(5)),
  sign('pack', MOTIFS.gift(5, '#b3261e')),
  sign('king', MOTIFS.crown(5)),
  sign('market', MOTIFS.lantern(4)),
  sign('star', star(0, 0, 46, 'gold')),
  sign('calendar', MOTIFS.card(4, '#2f8a76', '日')),
  sign('sum', MOTIFS.ingot()),
  sign('days', MOTIFS.coin()),
];
