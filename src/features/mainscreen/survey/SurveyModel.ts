import { ModelBase } from '../../../core/ModelBase';
import type { Received } from '../../../net/received';

/** What the server last said of the questionnaire. */
export class SurveyModel extends ModelBase {
  scmd11141Data: Received<11141> | undefined;
}
