import { ViewConst } from '../../../core/views/ViewConst';
import { SurveyUi } from './SurveyUi';

export const windows = { [ViewConst.surveyUi]: SurveyUi };
