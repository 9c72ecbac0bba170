import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { SurveyCtrl } from './SurveyCtrl';
import { surveyMessages } from './surveyMessages';
import { SurveyUi } from './SurveyUi';

export const feature: GameFeature = {
  controllers: { SurveyCtrl },
  messages: [surveyMessages],
  views: { [ViewConst.surveyUi]: SurveyUi },
  doors: { survey: () => SurveyCtrl.getInstance().showSurveyView() },
};
