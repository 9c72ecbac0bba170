/*
 * Draws the thrones of levels 6 to 9, which follow those in vip.
 */
import type { Picture } from '../drawing';
import { throneOf } from './vip';

export const sheet: Picture[] = [6, 7, 8, 9].map(throneOf);
