import type { GameFeature } from '../../../player/main/doors';
import { SurveyCtrl } from './SurveyCtrl';
import { surveyMessages } from './surveyMessages';

export const feature: GameFeature = {
  controllers: { SurveyCtrl },
  messages: [surveyMessages],
  doors: { survey: () => SurveyCtrl.getInstance().showSurveyView() },
};
