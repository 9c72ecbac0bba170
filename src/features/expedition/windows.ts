import { ViewConst } from '../../core/views/ViewConst';
import { ExpeditionBuffTipsUi } from './ExpeditionBuffTipsUi';
import { ExpeditionPrayDetailInfoUi3 } from './ExpeditionPrayDetailInfoUi3';
import { ExpeditionPrayUi } from './ExpeditionPrayUi';
import { ExpeditionSelectDifficultyUi } from './ExpeditionSelectDifficultyUi';
import { ExpeditionStartFightUi } from './ExpeditionStartFightUi';
import { ExpeditionUi } from './ExpeditionUi';
import { ExpeditionPrayDetailInfoUi, ExpeditionPrayDetailInfoUi2 } from './HeroPrayers';

export const windows = {
  [ViewConst.expeditionUi]: ExpeditionUi,
  [ViewConst.expeditionSelectDifficultyUi]: ExpeditionSelectDifficultyUi,
  [ViewConst.expeditionStartFightUi]: ExpeditionStartFightUi,
  [ViewConst.expeditionBuffTipsUi]: ExpeditionBuffTipsUi,
  [ViewConst.expeditionPrayUi]: ExpeditionPrayUi,
  [ViewConst.expeditionPrayDetailInfoUi]: ExpeditionPrayDetailInfoUi,
  [ViewConst.expeditionPrayDetailInfoUi2]: ExpeditionPrayDetailInfoUi2,
  [ViewConst.expeditionPrayDetailInfoUi3]: ExpeditionPrayDetailInfoUi3,
};
