import { ContestCtrl } from './ContestCtrl';
import { warlordsContest } from './warlordsContest';
import { WarlordsModel } from './WarlordsModel';

/** The server's own tournament. */
export class WarlordsCtrl extends ContestCtrl {
  constructor() {
    super(warlordsContest, new WarlordsModel());
  }
}
