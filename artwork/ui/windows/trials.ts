/*
 * Cuts a band of 1280 from the quiet valley, leaving out as much above it as below.
 */
import { quietValley, TALL } from '../../scene/backgrounds';
import type { Picture } from '../drawing';
import { cut, SHRUNK } from '../scenery';

const SCREEN_HEIGHT = 1280;

/** What lies behind the hubs. */
export const singles: Picture[] = [
  cut('hero/ll_bg_1.jpg', quietValley(), (TALL.height - SCREEN_HEIGHT) / 2, SCREEN_HEIGHT, SHRUNK),
];
