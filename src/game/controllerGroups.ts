import { TaxesLevyCtrl } from '../activities/taxes/TaxesLevyCtrl';
import type { ClientTables } from '../core/clientTables';
import { RedCtrl } from '../core/RedCtrl';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { SurveyCtrl } from '../mainscreen/survey/SurveyCtrl';
import { VipCtrl } from '../payments/vip/VipCtrl';
import { LoginCtrl } from '../platform/LoginCtrl';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { ChangePowerCtrl } from '../player/power/ChangePowerCtrl';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { ChatCtrl } from '../social/chat/ChatCtrl';
import { FriendCtrl } from '../social/friends/FriendCtrl';

/** Which controllers take part in what, in the order in which they are called. A controller joins when it is built. */
export const controllers: ClientTables['controllers'] = {
  register: [
    LoginCtrl,
    GlobalCtrl,
    BackpackCtrl,
    FriendCtrl,
    RoleCtrl,
    ChatCtrl,
    ChangePowerCtrl,
    TaxesLevyCtrl,
    VipCtrl,
    CityCtrl,
    SurveyCtrl,
  ],
  requestData: [BackpackCtrl, FriendCtrl, TaxesLevyCtrl, VipCtrl, SurveyCtrl, RoleCtrl],
  clearData: [GlobalCtrl, SurveyCtrl, TaxesLevyCtrl, VipCtrl, BackpackCtrl, FriendCtrl, CityCtrl, RoleCtrl, RedCtrl],
  startAutoConnect: [],
  finishAutoConnect: [],
};
