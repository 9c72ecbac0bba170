/*
 * Keeps the latest server state of the festivals' offers, rewards and hero draws, and tells the
 * rest of the program when it changes. A full message is stored and reported through the inherited
 * came, with its activity, whether it is open and, for rewards, whether something can be claimed.
 * A small message, such as a purchase or a claim, patches the stored state in place and then
 * usually runs the full handler again, so that icons, dots and events follow from one piece of
 * code. Small messages that arrive before their full state are ignored.
 */
import type { EventName } from '../../../core/event';
import type { Received } from '../../../net/received';
import { ETaskState } from '../../../player/goals/Goal';
import { EActivityId } from '../../../player/main/NCityConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { activityIds } from '../DesenoActivityConst';
import { DrawRecord } from './draws/DrawRecord';
import { famousCallData, type HeroPrizeRow, newHeroCallData } from './draws/drawTables';
import { FestivalConst } from './FestivalConst';
import { claimed, FestivalModel, isDue, markDraw } from './FestivalModel';
import { HIGH_LEVEL } from './festivalTabs';
import { SwingGiftConst } from './SwingGiftConst';

const OPEN = 1;
/**
 * Only sums of these activities are kept by scmd19040Handler.
 */
const SUMS: readonly number[] = [activityIds.activity_id1201, activityIds.activity_id1202];

/** Purchases of a product, wherever it is on offer. */
function count(list: readonly { charge_id: number; buy_times: number }[], { charge_id, buy_times }: Received<19038>): void {
  // The number received is the new total, not an increase: a pack at 1 that gets buy_times 2
  // stands at 2. The loop runs on after a match, so every entry with this charge_id is updated.
  for (const pack of list) if (pack.charge_id === charge_id) pack.buy_times = buy_times;
}

/** What festivals sell, and what they give for sums and for the new hero's stars; and what is open in the first one. */
export class SwingGiftModel extends FestivalModel {
  /**
   * This field and the other message fields below are undefined until their message has come, and
   * again after clear.
   */
  market: Received<19031> | undefined;
  gift: Received<19035> | undefined;
  /** Of the pack for high levels. */
  kings: Received<19076> | undefined;
  merchants: Received<19074> | undefined;
  sums: Received<19040> | undefined;
  heroStars: Received<19081> | undefined;
  private logins: Received<19033> | undefined;
  readonly famousHeroes = new DrawRecord<Received<19036>, HeroPrizeRow>(famousCallData);
  readonly newHeroes = new DrawRecord<Received<19078>, HeroPrizeRow>(newHeroCallData);

  constructor() {
    super(
      EActivityId.singDrinking,
      SwingGiftConst.UPDATE_SWING_GIFT_ACTIVITY_RED,
      [103, 104, 802, 1002, 1004, 1010, 1101, 1201, 1202, 1801, 1901, 2001, 2801, 2901],
    );
  }

  /**
   * The two draw records are readonly and live as long as the model, so only their state is
   * emptied; their tables stay.
   */
  override clear(): void {
    super.clear();
    this.market = this.gift = this.kings = this.merchants = this.sums = this.heroStars = this.logins = undefined;
    this.famousHeroes.state = this.newHeroes.state = undefined;
  }

  // ---- Offers

  scmd19031Handler(market: Received<19031>): void {
    this.market = market;
    this.came(market.activity_id, market.status === OPEN);
  }

  scmd19032Handler({ charge_id, left_times }: Received<19032>): void {
    if (!this.market) return;
    // Patches the goods inside the stored message, then sends that same object through the full
    // handler so that the change is announced.
    for (const goods of this.market.good_list) if (goods.charge_id === charge_id) goods.left_times = left_times;
    this.scmd19031Handler(this.market);
  }

  /** What has ended stays as it was last seen. */
  scmd19035Handler(gift: Received<19035>): void {
    if (gift.status === OPEN) this.gift = gift;
    this.came(gift.activity_id, gift.status === OPEN);
  }

  scmd19038Handler(bought: Received<19038>): void {
    if (!this.gift) return;
    count(this.gift.list, bought);
    // A purchase does not change whether the offer is open, so the event is sent directly without
    // going through came.
    this.sendEvent(FestivalConst.STATE_CAME, this.gift.activity_id);
  }

  scmd19076Handler(kings: Received<19076>): void {
    if (kings.status === OPEN) this.kings = kings;
    // While the role is unknown its level counts as HIGH_LEVEL, so the offer is reported. For a
    // known lower level the pack is still stored, but came is not called.
    if ((RoleCtrl.getInstance().getRoleInfo()?.lev ?? HIGH_LEVEL) >= HIGH_LEVEL)
      this.came(kings.activity_id, kings.status === OPEN);
  }

  scmd19077Handler(bought: Received<19077>): void {
    if (!this.kings) return;
    count(this.kings.list, bought);
    this.sendEvent(FestivalConst.STATE_CAME, this.kings.activity_id);
  }

  /** The merchants' icon goes when nothing is left to buy. */
  scmd19074Handler(merchants: Received<19074>): void {
    const isOpen = merchants.status === OPEN;
    if (isOpen) this.merchants = merchants;
    // One pack below its limit is enough: bought 3 of 3 and 1 of 2 keeps the icon, 3 of 3 and 2 of
    // 2 removes it. An ended offer sells nothing, whatever its list says.
    const isSelling = isOpen && merchants.list.some(({ buy_times, limit }) => buy_times !== limit);
    MainCtrl.getInstance().setTownIcon(EActivityId.jingShop, false, isSelling, merchants.end_time);
    this.sendEvent(SwingGiftConst.SCMD_19074);
  }

  scmd19075Handler(bought: Received<19075>): void {
    if (!this.merchants) return;
    count(this.merchants.list, bought);
    // Only an open state is ever stored, so this second pass sees status OPEN and merely works out
    // anew whether something is left.
    this.scmd19074Handler(this.merchants);
  }

  // ---- Rewards

  scmd19033Handler(logins: Received<19033>): void {
    if (logins.status === OPEN) this.logins = logins;
    this.came(logins.activity_id, logins.status === OPEN, logins.status === OPEN && logins.list.some(isDue));
  }

  scmd19034Handler({ day }: Received<19034>): void {
    if (!this.logins) return;
    claimed(this.logins.list, (one) => one.day === day);
    this.scmd19033Handler(this.logins);
  }

  scmd19040Handler(sums: Received<19040>): void {
    // A message for an activity outside SUMS empties the field, and then nothing is reported.
    this.sums = SUMS.includes(sums.activity_id) ? sums : undefined;
    if (this.sums) this.came(sums.activity_id, sums.status === OPEN, sums.acc_list.some(isDue));
  }

  scmd19041Handler({ activity_id, acc_charge }: Received<19041>): void {
    const { sums } = this;
    // Also catches the case that no sums are known, since undefined differs from the number
    // received.
    if (sums?.activity_id !== activity_id) return;
    sums.acc_charge = acc_charge;
    for (const tier of sums.acc_list) {
      // A tier is reached when its sum is met exactly. With acc_charge 300, unfinished tiers of
      // 100 and 300 become finish and 500 stays doing. Tiers already claimed are left alone, so
      // they cannot be claimed again.
      if (tier.status === ETaskState.doing && tier.money <= acc_charge) tier.status = ETaskState.finish;
    }
    this.scmd19040Handler(sums);
  }

  scmd19042Handler({ activity_id, money }: Received<19042>): void {
    const { sums } = this;
    if (sums?.activity_id !== activity_id) return;
    claimed(sums.acc_list, (tier) => tier.money === money);
    this.scmd19040Handler(sums);
  }

  scmd19081Handler(stars: Received<19081>): void {
    this.heroStars = stars;
    // The stars are stored for whichever activity sent them, but only activity_id2901 is reported
    // as open or due.
    if (stars.activity_id !== activityIds.activity_id2901) return;
    this.came(stars.activity_id, stars.status === OPEN, stars.status === OPEN && stars.list.some(isDue));
  }

  scmd19082Handler({ id }: Received<19082>): void {
    if (!this.heroStars) return;
    claimed(this.heroStars.list, (target) => target.id === id);
    this.scmd19081Handler(this.heroStars);
  }

  // ---- Draws of heroes

  scmd19036Handler(state: Received<19036>): void {
    this.famousHeroes.state = state;
    this.drawsChanged(this.famousHeroes, SwingGiftConst.SCMD_19036);
  }

  scmd19078Handler(state: Received<19078>): void {
    this.newHeroes.state = state;
    this.drawsChanged(this.newHeroes, SwingGiftConst.SCMD_19078);
  }

  /** A draw or a claim; false while nothing is known of these draws. */
  changeDraws(id: 19036 | 19078, change: Partial<Received<19036>>): boolean {
    // The id is that of the message with the full state, not of the draw or claim that caused the
    // change; it picks both the record and the event.
    const record = id === 19036 ? this.famousHeroes : this.newHeroes;
    const isKnown = record.change(change);
    if (isKnown) this.drawsChanged(record, SwingGiftConst[`SCMD_${id}`]);
    return isKnown;
  }

  private drawsChanged(record: DrawRecord, event: EventName<[]>): void {
    // The mark is brought up to date even when the draws are closed; the event goes out only while
    // they are open. A true result of changeDraws therefore does not prove that an event was sent.
    markDraw(record);
    if (record.isOpen) this.sendEvent(event);
  }
}
