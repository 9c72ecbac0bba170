import type { Feature } from '../../core/features';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';

export const feature: Feature = { controllers: { EndlessTrialCtrl } };
