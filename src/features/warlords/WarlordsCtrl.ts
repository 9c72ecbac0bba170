import { ContestCtrl } from './ContestCtrl';
import { warlordsContest } from './warlordsContest';
import { WarlordsModel } from './WarlordsModel';

/** The server's own tournament. */
export class WarlordsCtrl extends ContestCtrl {
  private static gWarlordsCtrl: WarlordsCtrl | undefined;

  static getInstance(): WarlordsCtrl {
    return (this.gWarlordsCtrl ??= new WarlordsCtrl(warlordsContest, new WarlordsModel()));
  }
}
