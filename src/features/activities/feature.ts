import type { GameFeature } from '../../player/main/doors';
import { EActivityId } from '../../player/main/NCityConst';
import { activityMessages } from './activityMessages';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';
import { fundMessages } from './funds/fundMessages';
import { OverFlowFundsCtrl } from './funds/OverFlowFundsCtrl';
import { NewbieActivityCtrl } from './newcomer/NewbieActivityCtrl';
import { newcomerMessages } from './newcomer/newcomerMessages';

const ctrl = () => DesenoActivityCtrl.getInstance();
const openFunds = () => OverFlowFundsCtrl.getInstance().openFlowFundsMainView();

export const feature: GameFeature = {
  controllers: { DesenoActivityCtrl, NewbieActivityCtrl, OverFlowFundsCtrl },
  messages: [activityMessages, fundMessages, newcomerMessages],
  doors: {
    icons: {
      [EActivityId.LimitedTimeActivities]: () => ctrl().openDesenoActivityUi(),
      [EActivityId.premiumFund]: openFunds,
      [EActivityId.noobActivities]: () => NewbieActivityCtrl.getInstance().openNewbieActivityView(),
    },
    links: { 5: openFunds },
    ways: { 47: () => ctrl().openCycleExchangeShopMainUi(activityIds.activity_id103) },
  },
};
