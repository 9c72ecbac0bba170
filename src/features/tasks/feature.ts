import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EActType, NCityConst } from '../../player/main/NCityConst';
import { AchieveConst } from './AchieveConst';
import { AchieveCtrl } from './AchieveCtrl';
import { taskMessages } from './taskMessages';

const open = (page?: number) => () => AchieveCtrl.getInstance().openAchieveActUi(page);

export const feature: GameFeature = {
  controllers: { AchieveCtrl },
  messages: [taskMessages],
  afterOpen: { [ViewConst.achieveActUi]: () => AchieveCtrl.getInstance().exeAchieveActUi() },
  redDots: {
    [AchieveConst.ZHAN_LING_RED_SHI_LIAN_WEEK_TASK_PAGE]: AchieveConst.ZHAN_LING_RED_SHI_LIAN_TASK_PAGE,
    [AchieveConst.ZHAN_LING_RED_SHI_LIAN_MONTH_TASK_PAGE]: AchieveConst.ZHAN_LING_RED_SHI_LIAN_TASK_PAGE,
    [AchieveConst.ZHAN_LING_RED_WEEK_GIFT]: AchieveConst.ZHAN_LING_RED_SHI_LIAN_TASK_PAGE,
    [AchieveConst.ZHAN_LING_RED_SHI_LIAN_TASK_PAGE]: AchieveConst.ZHAN_LING_RED_MAIN,
    [AchieveConst.ZHAN_LING_RED_LEV_REWARD_PAGE]: AchieveConst.ZHAN_LING_RED_MAIN,
    [AchieveConst.ZHAN_LING_RED_MAIN]: AchieveConst.ACHIEVE_ACT_RED,
    [AchieveConst.TASK_RED]: AchieveConst.ACHIEVE_ACT_RED,
    [AchieveConst.ACHIEVE_RED]: AchieveConst.ACHIEVE_ACT_RED,
    [AchieveConst.ACHIEVE_ACT_RED]: NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.achieveact,
  },
  doors: {
    acts: { [EActType.achieveact]: open() },
    icons: { [EActivityId.zhanling1]: open(1), [EActivityId.zhanling2]: open(1), [EActivityId.zhanling3]: open(1) },
    ways: { 28: open(), 35: open() },
    links: { 11: open(1) },
  },
};
