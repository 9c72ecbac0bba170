import { MOTIFS } from '../../icons/motifs';
import type { Picture } from '../../kit/sheet';
import { linear, piece, place } from '../../kit/svg';
import { centred } from '../picture';

/** Boxes that wait for days, stages or fights, closed and opened; the larger ones come later. */
const BOXES = [
  [4, '#2f6a8a'],
  [5, '#7a3ab0'],
  [6, '#b32a1e'],
] as const;

/** `content` looks out of it. */
export const openChest = (tier: number, dye: string, content = '') =>
  piece('M-40,-8L-34,-40H34L40,-8Z', { colour: dye, inlineWidth: 1.4, rim: 3 }) +
  `<ellipse cy="-6" rx="36" ry="9" fill="${linear(['#2a120e', '#0f0604'])}"/>` +
  content +
  `${place(0, 14, MOTIFS.chest(tier, dye), { scale: 0.92, scaleY: 0.62 })}`;

export const chests: Picture[] = BOXES.flatMap(([tier, dye], i) => [
  centred(`sys_icon_qdbx${i * 2 + 1}`, 90, 90, place(0, 2, MOTIFS.chest(tier, dye), { scale: 0.86 })),
  centred(`sys_icon_qdbx${i * 2 + 2}`, 90, 90, place(0, 2, openChest(tier, dye), { scale: 0.86 })),
]);
