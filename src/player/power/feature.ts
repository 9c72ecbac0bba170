import type { Feature } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import { ChangePowerCtrl } from './ChangePowerCtrl';
import { ChangePowerUi } from './ChangePowerUi';

export const feature: Feature = { controllers: { ChangePowerCtrl }, views: { [ViewConst.changePowerUi]: ChangePowerUi } };
