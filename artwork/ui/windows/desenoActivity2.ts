/*
 * Two more activity emblems, made with the helper of the neighbouring module.
 */
import { MOTIFS, type Picture } from '../drawing';
import { emblem } from './desenoActivity';

export const sheet: Picture[] = [emblem('xh_payment', MOTIFS.ingot()), emblem('xh_days', MOTIFS.scroll(4, '#b3261e', '日'))];
