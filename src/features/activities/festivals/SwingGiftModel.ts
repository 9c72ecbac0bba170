import { EActivityId } from '../../../player/main/NCityConst';
import { FestivalModel } from './FestivalModel';

/** Offers and draws of festivals, and what is open in the first one. */
export class SwingGiftModel extends FestivalModel {
  constructor() {
    super(EActivityId.singDrinking, [103, 104, 802, 1002, 1004, 1010, 1101, 1201, 1202, 1801, 1901, 2001, 2801, 2901]);
  }
}
