import { EActivityId } from '../../../player/main/NCityConst';
import { FestivalModel } from './FestivalModel';

/** The beast and its bag, and what is open in the third festival. */
export class PropitiousActivityModel extends FestivalModel {
  constructor() {
    super(EActivityId.propitiousActivity, [1602, 2201]);
  }
}
