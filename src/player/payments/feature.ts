import type { GameFeature } from '../main/doors';
import { EActivityId } from '../main/NCityConst';
import { PropsConst } from '../items/PropsConst';
import { RechargeCtrl } from './RechargeCtrl';
import { LimitedTimeGiftCtrl } from './LimitedTimeGiftCtrl';
import { limitedTimeGiftMessages } from './limitedTimeGiftMessages';
import { rechargeMessages } from './rechargeMessages';
import { tabType as hallTab } from './RechargeConst';
import { tabType } from './WelfareConst';
import { WelfareCtrl } from './WelfareCtrl';
import { welfareMessages } from './welfareMessages';

const hall = (tab?: hallTab) => () => RechargeCtrl.getInstance().showRechargeView(tab);
const welfare = (tab?: tabType) => () => WelfareCtrl.getInstance().openWelfareUi(tab);

export const feature: GameFeature = {
  controllers: { LimitedTimeGiftCtrl, RechargeCtrl, WelfareCtrl },
  messages: [limitedTimeGiftMessages, rechargeMessages, welfareMessages],
  doors: {
    icons: {
      [EActivityId.rechargeGroup]: hall(),
      [EActivityId.welfareGroup]: welfare(),
      [EActivityId.LimitedTimeGift]: () => LimitedTimeGiftCtrl.getInstance().openLimitedTimeGiftMainView(),
      [EActivityId.dailyRecharge]: () => RechargeCtrl.getInstance().showDailyRechargeView(),
      [EActivityId.firstCharge]: () => RechargeCtrl.getInstance().showRechargeSuperView(),
    },
    money: { [PropsConst.BASE_ID_GOLD]: hall() },
    ways: { 31: welfare(), 32: hall() },
    links: { 2: welfare(tabType.monthCard), 3: hall(), 4: hall(hallTab.privilegeShop), 8: welfare(tabType.growUpFund) },
  },
};
