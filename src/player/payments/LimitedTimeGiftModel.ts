/*
 * Holds the packs offered to this player and looks up their rows in the gift table. Message 12305
 * replaces the whole list and sets the town's icon; 12307 corrects one pack's number and takes the
 * icon away with the last pack. Both send their event after the list has changed, so listeners
 * read the new one.
 */
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { MainCtrl } from '../main/MainCtrl';
import { EActivityId } from '../main/NCityConst';
import { chargeTimeLimitGiftData, type LimitedGiftConfig, limitedTimeGiftConst } from './limitedTimeGiftConst';

type Offered = Received<12305>['gift_list'][number];

/** Packs that are on offer for some hours; the town's icon counts down to the last of them. */
export class LimitedTimeGiftModel extends ModelBase {
  /** The next to run out comes first. */
  offered: Offered[] = [];

  getGiftList(): LimitedGiftConfig[] {
    return Object.values(ResMgr.getInstance().getTable(chargeTimeLimitGiftData)?.['1'] ?? {});
  }

  getGiftConfigById(id: number): LimitedGiftConfig | undefined {
    return this.getGiftList().find(({ gift_id }) => gift_id === id);
  }

  getScmdDataById(id: number): Offered | undefined {
    return this.offered.find(({ gift_id }) => gift_id === id);
  }

  /** It can still be bought. */
  isOffered(id: number): boolean {
    // An id that isn't in the list counts as expired at 0; a pack whose time is exactly now is
    // over too.
    return (this.getScmdDataById(id)?.expire_time ?? 0) > NetMgr.getInstance().getTime();
  }

  scmd12305Handler({ gift_list }: Received<12305>): void {
    // Sorts a copy, leaving the message's array alone. Expiries 300, 100, 200 become 100, 200,
    // 300, so the icon gets 300.
    this.offered = [...gift_list].sort((a, b) => a.expire_time - b.expire_time);
    const last = this.offered.at(-1);
    MainCtrl.getInstance().setTownIcon(EActivityId.LimitedTimeGift, false, last !== undefined, last?.expire_time);
    this.sendEvent(limitedTimeGiftConst.SCMD_12305);
  }

  scmd12307Handler({ gift_id, left_num }: Received<12307>): void {
    const gift = this.getScmdDataById(gift_id);
    // Has to come before the filter, which drops the pack once its number is 0.
    if (gift) gift.left_num = left_num;
    this.offered = this.offered.filter((one) => one.left_num > 0);
    if (!this.offered.length) MainCtrl.getInstance().setTownIcon(EActivityId.LimitedTimeGift, false, false);
    this.sendEvent(limitedTimeGiftConst.SCMD_12307, gift_id);
  }
}
