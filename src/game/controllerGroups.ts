import type { ClientTables } from '../core/clientTables';
import { RedCtrl } from '../core/RedCtrl';
import { LoginCtrl } from '../platform/LoginCtrl';

/** Which controllers take part in what, in the order in which they are called. A controller joins when it is built. */
export const controllers: ClientTables['controllers'] = {
  register: [LoginCtrl],
  requestData: [],
  clearData: [RedCtrl],
  startAutoConnect: [],
  finishAutoConnect: [],
};
