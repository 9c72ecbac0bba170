import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EActType } from '../../player/main/NCityConst';
import { AchieveCtrl } from './AchieveCtrl';
import { taskMessages } from './taskMessages';

const open = (page?: number) => () => AchieveCtrl.getInstance().openAchieveActUi(page);

export const feature: GameFeature = {
  controllers: { AchieveCtrl },
  messages: [taskMessages],
  afterOpen: { [ViewConst.achieveActUi]: () => AchieveCtrl.getInstance().exeAchieveActUi() },
  doors: {
    acts: { [EActType.achieveact]: open() },
    icons: { [EActivityId.zhanling1]: open(1), [EActivityId.zhanling2]: open(1), [EActivityId.zhanling3]: open(1) },
    ways: { 28: open(), 35: open(1) },
    links: { 11: open(1) },
  },
};
