import { ViewConst } from '../../core/views/ViewConst';
import { AchieveActTips } from './AchieveActTips';
import { AchieveActUi } from './AchieveActUi';
import { ZhanLingAdvanceUi } from './pass/ZhanLingAdvanceUi';
import { ZhanLingBuyLevUi } from './pass/ZhanLingBuyLevUi';

export const windows = {
  [ViewConst.achieveActUi]: AchieveActUi,
  [ViewConst.achieveActTipsUi]: AchieveActTips,
  [ViewConst.zhanLingAdvanceUi]: ZhanLingAdvanceUi,
  [ViewConst.zhanLingBuyLevUi]: ZhanLingBuyLevUi,
};
