/*
 * Makes a sheet of four pictures by running 10 to 13 through throneOf.
 */
import type { Picture } from '../drawing';
import { throneOf } from './vip';

export const sheet: Picture[] = [10, 11, 12, 13].map(throneOf);
