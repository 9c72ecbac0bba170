import type { Feature } from '../../core/features';
import { SurveyCtrl } from './SurveyCtrl';
import { surveyMessages } from './surveyMessages';

export const feature: Feature = { controllers: { SurveyCtrl }, messages: [surveyMessages] };
