/*
 * Dresses the knot festival: its tab and its knot emblem come from dress.
 */
import { MOTIFS, type Picture } from '../drawing';
import { dress } from './swingGift';

export const sheet: Picture[] = dress('knot', ['#f08a3a', '#c8401f', '#7a1a10'], '#ffe6a6', MOTIFS.knot(5));
