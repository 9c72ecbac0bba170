import { attributeMotif } from '../ui/attributes';
import { MOTIFS } from './motifs';

/** The attributes that the tomb's buffs raise, in their order. */
const BUFFS = [22, 53, 79, 77, 23, 27];

/** What lies in the tomb, and what the player takes along. */
export const tombIcons: { path: string; drawing: () => string }[] = [
  { path: '4', drawing: () => MOTIFS.coin() },
  { path: '16', drawing: () => MOTIFS.soul(4) },
  { path: '19', drawing: () => MOTIFS.vial(2) },
  { path: '20', drawing: () => MOTIFS.vial(5, '#7a3ab0') },
  { path: '21', drawing: () => MOTIFS.token(4, '#2f6a8a') },
  { path: '22', drawing: () => MOTIFS.bag(5) },
  { path: '23', drawing: () => MOTIFS.cauldron(4) },
  { path: '24', drawing: () => MOTIFS.lantern() },
  ...BUFFS.map((attribute, i) => ({ path: `${30 + i}`, drawing: () => attributeMotif(attribute) })),
];
