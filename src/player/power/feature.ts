import type { Feature } from '../../core/features';
import { ChangePowerCtrl } from './ChangePowerCtrl';

export const feature: Feature = { controllers: { ChangePowerCtrl } };
