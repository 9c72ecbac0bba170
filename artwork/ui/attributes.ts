/*
 * Draws a round icon of 40 by 40 for each attribute in one table and hands out the bare motif of
 * an attribute for use elsewhere. Both exports read the same rows, so a changed motif or dye shows
 * in both. The kind of a row picks the colour of the ground; motif and dye pick what lies on it.
 */
import { MOTIFS, type Motif } from '../icons/motifs';
import { COLOUR, mix } from '../kit/colours';
import type { Picture } from '../kit/sheet';
import { linear, place } from '../kit/svg';
import { centred } from './picture';

type Kind = 'life' | 'attack' | 'guard' | 'spirit' | 'luck';

/** The grounds say at a glance what an attribute is about. */
const GROUND: Record<Kind, string> = { life: '#3f9a4e', attack: '#c23a28', guard: '#2f6ab0', spirit: '#7a4fc0', luck: '#c98a2e' };

/**
 * Numbers may share a drawing: 11 and 51 are both a peach on green and look alike. 'levmax' gets
 * an icon as well, but attributeMotif can't find it, since it takes numbers only.
 */
const ICONS: [id: number | 'levmax', kind: Kind, motif: Motif, dye?: string][] = [
  [11, 'life', 'peach'],
  [51, 'life', 'peach'],
  [84, 'life', 'gourd'],
  [85, 'life', 'herb'],
  [13, 'attack', 'sword'],
  [53, 'attack', 'sword'],
  [18, 'attack', 'axe'],
  [22, 'attack', 'spear'],
  [86, 'attack', 'twinHalberds'],
  [29, 'guard', 'shield', '#7a4a2a'],
  [27, 'guard', 'shield', '#7a4a2a'],
  [54, 'guard', 'shield', '#7a4a2a'],
  [23, 'guard', 'breastplate', '#b3261e'],
  [70, 'guard', 'helmet', '#b3261e'],
  [78, 'guard', 'helmet', '#7a3ab0'],
  [81, 'guard', 'shield', '#b3261e'],
  [87, 'guard', 'breastplate', '#7a3ab0'],
  [30, 'spirit', 'mirror'],
  [28, 'spirit', 'mirror'],
  [77, 'luck', 'twinSwords'],
  [79, 'luck', 'boots', '#2f8a76'],
  [80, 'luck', 'knives'],
  [82, 'luck', 'bow'],
  ['levmax', 'luck', 'scroll'],
];

/** What stands for an attribute. */
export function attributeMotif(attribute: number): string {
  // The number must be in the table: for another one find gives undefined, and taking it apart
  // throws.
  const [, , motif, dye] = ICONS.find(([id]) => id === attribute)!;
  return MOTIFS[motif](3, dye);
}

export const attributeIcons: Picture[] = ICONS.map(([id, kind, motif, dye]) => {
  const colour = GROUND[kind];
  // Drawn round the origin: 17.6 and half the stroke of 2.4 reach 18.8, just within the 20 from
  // middle to edge.
  return centred(
    `sys_attr_icon_${id}`,
    40,
    40,
    `<circle r="17.6" fill="${linear([mix(colour, '#ffffff', 0.3), colour, mix(colour, '#120a08', 0.45)])}" ` +
      `stroke="${COLOUR.ink}" ` +
      `stroke-width="2.4"/>` +
      '<circle r="15.6" fill="none" stroke="#fff1cc" stroke-width="1.2" ' +
      'opacity=".8"/>' +
      place(0, 0, MOTIFS[motif](2, dye), { scale: 0.29 }),
  );
});
