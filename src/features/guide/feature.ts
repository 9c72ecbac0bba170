import { ViewConst } from '../../core/views/ViewConst';
import type { Feature } from '../../core/features';
import { GuideCtrl } from './GuideCtrl';
import { guideMessages } from './guideMessages';
import { GuideUi } from './GuideUi';

export const feature: Feature = {
  controllers: { GuideCtrl },
  messages: [guideMessages],
  afterClose: { [ViewConst.guideRoleLevUi]: () => GuideCtrl.getInstance().levelUpSeen() },
  views: { [ViewConst.guideUi]: GuideUi },
};
