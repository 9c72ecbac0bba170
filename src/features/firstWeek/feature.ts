import type { GameFeature } from '../../player/main/doors';
import { EActivityId } from '../../player/main/NCityConst';
import { firstWeekMessages } from './firstWeekMessages';
import { SevenLoginCtrl } from './SevenLoginCtrl';
import { SevenTargetCtrl } from './SevenTargetCtrl';

export const feature: GameFeature = {
  controllers: { SevenLoginCtrl, SevenTargetCtrl },
  messages: [firstWeekMessages],
  doors: {
    icons: {
      [EActivityId.sevenDays]: () => SevenLoginCtrl.getInstance().openSevenLoginUi(),
      [EActivityId.sevenDayTarget]: () => SevenTargetCtrl.getInstance().openSevenTargetUi(),
    },
  },
};
