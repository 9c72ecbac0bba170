import { ViewConst } from '../../core/views/ViewConst';
import type { Feature } from '../../core/features';
import { LimitedTimeGiftCtrl } from '../../player/payments/LimitedTimeGiftCtrl';
import { GuideCtrl } from './GuideCtrl';
import { guideMessages } from './guideMessages';
import { GuideUi } from './GuideUi';

export const feature: Feature = {
  controllers: { GuideCtrl },
  messages: [guideMessages],
  afterClose: { [ViewConst.guideRoleLevUi]: () => LimitedTimeGiftCtrl.getInstance().showLimitedTimeGiftAlert() },
  views: { [ViewConst.guideUi]: GuideUi },
};
