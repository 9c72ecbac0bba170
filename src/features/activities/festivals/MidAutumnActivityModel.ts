import { EActivityId } from '../../../player/main/NCityConst';
import { FestivalModel } from './FestivalModel';

/** What one does in festivals, and what is open in the second one. */
export class MidAutumnActivityModel extends FestivalModel {
  constructor() {
    super(EActivityId.zhongqiuActivity, [801, 1001, 1003, 1102, 1603, 1701, 1902, 2002, 2501, 2601]);
  }
}
