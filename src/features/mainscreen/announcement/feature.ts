/*
 * Registers the announcement controller with the features under its own name.
 */
import type { Feature } from '../../../core/features';
import { ScsmCtrl } from './ScsmCtrl';

export const feature: Feature = { controllers: { ScsmCtrl } };
