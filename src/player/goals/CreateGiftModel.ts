import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { type CreateGiftConfig, welfareData } from '../payments/welfareTables';
import { CreateGiftConst } from './CreateGiftConst';

/** Gifts that follow each other while the player is online; each must be claimed. */
export class CreateGiftModel extends ModelBase {
  private state: Received<30110> | undefined;

  clear(): void {
    this.state = undefined;
  }

  scmd30110Handler(state: Received<30110>): void {
    this.state = state;
    this.sendEvent(CreateGiftConst.SCMD_30110);
  }

  scmd30111Handler({ ol_gift_id: id }: Received<30111>): void {
    const { state } = this;
    if (state) this.scmd30110Handler({ ...state, reward_id_list: [...state.reward_id_list, { id }] });
  }

  getCreateGiftList(): CreateGiftConfig[] {
    return Object.values(ResMgr.getInstance().getTable(welfareData)?.['4'] ?? {}).sort(CommonUtils.compareUp('id'));
  }

  /** Claimed. */
  getGiftStatus(giftId: number): boolean {
    return this.state?.reward_id_list.some(({ id }) => id === giftId) ?? false;
  }

  /** Seconds until then; nothing before the server has told how long the player has been here. */
  secondsUntil(giftId: number): number | undefined {
    if (!this.state) return undefined;
    const { login_time, online_time } = this.state;
    const needed = this.getCreateGiftList().reduce((sum, { id, ol_time }) => (id <= giftId ? sum + ol_time : sum), 0);
    return Math.max(needed - (NetMgr.getInstance().getTime() - login_time + online_time), 0);
  }

  isDue(giftId: number): boolean {
    return this.secondsUntil(giftId) === 0;
  }

  /** The first that wasn't claimed: when it isn't due, none is. */
  get next(): CreateGiftConfig | undefined {
    return this.state && this.getCreateGiftList().find(({ id }) => !this.getGiftStatus(id));
  }
}
