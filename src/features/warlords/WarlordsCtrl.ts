import { ContestCtrl } from './ContestCtrl';
import { ContestModel } from './ContestModel';
import { warlordsContest } from './warlordsContest';

/** The server's own tournament. */
export class WarlordsCtrl extends ContestCtrl {
  private static gWarlordsCtrl: WarlordsCtrl | undefined;

  static getInstance(): WarlordsCtrl {
    return (this.gWarlordsCtrl ??= new WarlordsCtrl(warlordsContest, new ContestModel(warlordsContest)));
  }
}
