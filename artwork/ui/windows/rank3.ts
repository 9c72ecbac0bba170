/*
 * Draws the terrace at night, through the same helper and so at the same size as the other.
 */
import { terraceAtNight } from '../../scene/terrace';
import type { Picture } from '../drawing';
import { terraceOf } from './rank2';

export const sheet: Picture[] = [terraceOf('pm_terrace_night', terraceAtNight())];
