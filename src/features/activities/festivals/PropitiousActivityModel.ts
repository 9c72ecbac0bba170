import { EActivityId } from '../../../player/main/NCityConst';
import { FestivalModel } from './FestivalModel';
import { PropitiousActivityConst } from './PropitiousActivityConst';

/** The beast and its bag, and what is open in the third festival. */
export class PropitiousActivityModel extends FestivalModel {
  constructor() {
    super(EActivityId.propitiousActivity, PropitiousActivityConst.UPDATE_PROPITIOUS_ACTIVITY_RED, [1602, 2201]);
  }
}
