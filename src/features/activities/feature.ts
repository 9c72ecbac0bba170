import type { GameFeature } from '../../player/main/doors';
import { EActivityId } from '../../player/main/NCityConst';
import { activityMessages } from './activityMessages';
import { activityIds } from './DesenoActivityConst';
import { DesenoActivityCtrl } from './DesenoActivityCtrl';

const ctrl = () => DesenoActivityCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { DesenoActivityCtrl },
  messages: [activityMessages],
  doors: {
    icons: { [EActivityId.LimitedTimeActivities]: () => ctrl().openDesenoActivityUi() },
    ways: { 47: () => ctrl().openCycleExchangeShopMainUi(activityIds.activity_id103) },
  },
};
