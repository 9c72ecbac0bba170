import { ContestModel } from './ContestModel';
import { warlordsContest } from './warlordsContest';

/** What is known of the server's own tournament. */
export class WarlordsModel extends ContestModel {
  constructor() {
    super(warlordsContest);
  }
}
