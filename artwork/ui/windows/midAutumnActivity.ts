/*
 * Dresses the moon festival: its tab and its mooncake emblem come from dress.
 */
import { MOTIFS, type Picture } from '../drawing';
import { dress } from './swingGift';

export const sheet: Picture[] = dress('moon', ['#4a7ab0', '#24508a', '#122c56'], '#fff0c0', MOTIFS.mooncake(5));
