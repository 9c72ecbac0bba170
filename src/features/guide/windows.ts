import { ViewConst } from '../../core/views/ViewConst';
import { GuideNameUi } from './GuideNameUi';
import { GuideRoleLevUpUi } from './GuideRoleLevUpUi';
import { GuideStoryUi } from './GuideStoryUi';

export const windows = {
  [ViewConst.guideStoryUi]: GuideStoryUi,
  [ViewConst.guideNameUi]: GuideNameUi,
  [ViewConst.guideRoleLevUi]: GuideRoleLevUpUi,
};
