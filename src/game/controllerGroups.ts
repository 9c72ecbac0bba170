import type { ClientTables } from '../core/clientTables';
import { RedCtrl } from '../core/RedCtrl';
import { LoginCtrl } from '../platform/LoginCtrl';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { GlobalCtrl } from '../player/global/GlobalCtrl';
import { ChangePowerCtrl } from '../player/power/ChangePowerCtrl';
import { RoleCtrl } from '../player/role/RoleCtrl';

/** Which controllers take part in what, in the order in which they are called. A controller joins when it is built. */
export const controllers: ClientTables['controllers'] = {
  register: [LoginCtrl, GlobalCtrl, BackpackCtrl, RoleCtrl, ChangePowerCtrl],
  requestData: [BackpackCtrl, RoleCtrl],
  clearData: [GlobalCtrl, BackpackCtrl, RoleCtrl, RedCtrl],
  startAutoConnect: [],
  finishAutoConnect: [],
};
