import type { Feature } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import { EndlessTrialDescUi } from './EndlessTrialDescUi';

export const feature: Feature = {
  controllers: { EndlessTrialCtrl },
  views: { [ViewConst.endlessTrialDescUi]: EndlessTrialDescUi },
};
