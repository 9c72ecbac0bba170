import { ViewConst } from '../../core/views/ViewConst';
import { RechargeFirstUi } from './RechargeFirstUi';
import { RechargeHallUi } from './RechargeHallUi';
import { RechargeSuperUi } from './RechargeSuperUi';

export const windows = {
  [ViewConst.rechargeHallUi]: RechargeHallUi,
  [ViewConst.dailyRechargeUi]: RechargeFirstUi,
  [ViewConst.rechargeSuperUi]: RechargeSuperUi,
};
