import type { GameFeature } from '../../player/main/doors';
import { EActivityId } from '../../player/main/NCityConst';
import { activityMessages } from './activityMessages';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { festivalMessages } from './festivals/festivalMessages';
import { MidAutumnActivityCtrl } from './festivals/MidAutumnActivityCtrl';
import { PropitiousActivityConst } from './festivals/PropitiousActivityConst';
import { PropitiousActivityCtrl } from './festivals/PropitiousActivityCtrl';
import { SwingGiftCtrl } from './festivals/SwingGiftCtrl';
import { fundMessages } from './funds/fundMessages';
import { OverFlowFundsCtrl } from './funds/OverFlowFundsCtrl';
import { NewbieActivityCtrl } from './newcomer/NewbieActivityCtrl';
import { newcomerMessages } from './newcomer/newcomerMessages';

const ctrl = () => DesenoActivityCtrl.getInstance();
const spring = () => SwingGiftCtrl.getInstance();
const openSpring = () => spring().showSwingGiftMainUi();
const openFunds = () => OverFlowFundsCtrl.getInstance().openFlowFundsMainView();

export const feature: GameFeature = {
  controllers: {
    DesenoActivityCtrl,
    NewbieActivityCtrl,
    OverFlowFundsCtrl,
    SwingGiftCtrl,
    MidAutumnActivityCtrl,
    PropitiousActivityCtrl,
  },
  messages: [activityMessages, festivalMessages, fundMessages, newcomerMessages],
  doors: {
    icons: {
      [EActivityId.LimitedTimeActivities]: () => ctrl().openDesenoActivityUi(),
      [EActivityId.premiumFund]: openFunds,
      [EActivityId.noobActivities]: () => NewbieActivityCtrl.getInstance().openNewbieActivityView(),
      [EActivityId.autumnGift]: openSpring,
      [EActivityId.singDrinking]: openSpring,
      [EActivityId.zhongqiuActivity]: () => MidAutumnActivityCtrl.getInstance().openMidAutumnActivityUi(),
      [EActivityId.propitiousActivity]: () => PropitiousActivityCtrl.getInstance().openPropitiousActivityUi(),
    },
    links: { 5: openFunds },
    ways: {
      47: () => ctrl().openCycleExchangeShopMainUi(activityIds.activity_id103),
      // Who doesn't see the third festival stays where he is.
      50: () => PropitiousActivityCtrl.getInstance().sendEvent(PropitiousActivityConst.CHANGE_SELECT_TAB_INDEX, 3),
      55: () => MidAutumnActivityCtrl.getInstance().selectTab(4),
      57: () => spring().selectTab(2),
    },
  },
};
