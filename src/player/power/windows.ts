import { ViewConst } from '../../core/views/ViewConst';
import { ChangePowerUi } from './ChangePowerUi';

export const windows = { [ViewConst.changePowerUi]: ChangePowerUi };
