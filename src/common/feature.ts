import type { Feature } from '../core/features';
import { RedCtrl } from '../core/RedCtrl';
import { ViewConst } from '../core/views/ViewConst';
import { ViewLoadUi } from '../core/views/ViewLoadUi';
import { ComNormalAlertUi } from './alert/ComNormalAlertUi';
import { GlobalCtrl } from './global/GlobalCtrl';

export const feature: Feature = {
  controllers: { GlobalCtrl, RedCtrl },
  views: { [ViewConst.viewLoadUi]: ViewLoadUi, [ViewConst.aletNormalUi]: ComNormalAlertUi },
};
