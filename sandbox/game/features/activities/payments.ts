import { activityIds } from '../../../../src/features/activities/DesenoActivityConst';
import { activityTables } from '../../../world/activities';
import type { Refusal } from '../../answers';
import { dayOf, midnight, nextWeek, weekOf } from '../../Clock';
import { merged, type Reward, rewardsOf } from '../../goodsRules';
import { sendMail } from '../../mail';
import { partOf, type Player } from '../../Player';
import { isRunning, roundOf } from './calendar';

const { packs, payments, days } = activityTables();
const STEPS = Object.values(days['1']);
const LEAST = 6;
/** The sample player has paid on two days, and claimed what the first one brought. */
const PAST = { days: 2, claimed: 1 };

type Taken = Reward[] | NonNullable<Refusal>;

const today = ({ world, role }: Player, time?: number): number => world.dayOn(role.zone_id, time);
const onOffer = <Row extends { lower: number; upper: number }>(rows: Record<string, Row>, day: number): Row | undefined =>
  Object.values(rows).findLast(({ lower, upper }) => lower <= day && day <= upper);

// ---- Packs

const windowOf = (player: Player) => onOffer(packs['1'], today(player));

/** This week's purchases, by product; other packs begin anew as well. */
const shelfOf = partOf(() => ({ key: '', bought: new Map<number, number>() }));
function bought(player: Player): Map<number, number> {
  const shelf = shelfOf(player);
  const key = `${weekOf(player.world.now())} ${windowOf(player)?.lower}`;
  if (shelf.key !== key) Object.assign(shelf, { key, bought: new Map() });
  return shelf.bought;
}

export const packsOf = (player: Player) => ({
  activity_id: activityIds.activity_id5,
  buy_list: [...bought(player)].map(([shop_id, num]) => ({ shop_id, num })),
  end_time: nextWeek(player.world.now()),
});

/** Returns what is in the pack and how often it was bought now; nothing for who can't have it. */
export function takePack(player: Player, product: number): { goods: Reward[]; num: number } | undefined {
  const ids = windowOf(player)?.gift_id_list.split(',') ?? [];
  const pack = Object.values(packs['2']).find(({ id, gift_id }) => gift_id === product && ids.includes(String(id)));
  const num = (bought(player).get(product) ?? 0) + 1;
  if (!pack || pack.lev > player.role.lev || num > pack.purchase_time) return undefined;
  bought(player).set(product, num);
  return { goods: rewardsOf(pack.award), num };
}

// ---- What a day's payments bring

const dayOfPayments = partOf(() => ({ sum: 0, claimed: new Set<number>() }));

function tiersOn(player: Player, time = player.world.now()) {
  const ids = onOffer(payments['1'], today(player, time))?.task_id_list.split(',') ?? [];
  return Object.values(payments['2']).filter(({ id }) => ids.includes(String(id)));
}

export const paymentsOf = (player: Player) => ({
  activity_id: activityIds.activity_id6,
  acc_charge: dayOfPayments(player).sum,
  task_list: [...dayOfPayments(player).claimed].map((task_id) => ({ task_id })),
  // Tomorrow it begins anew, unless it is over.
  end_time: isRunning(player, activityIds.activity_id6)
    ? midnight(player.world.now(), 1)
    : (roundOf(player, activityIds.activity_id6)?.end ?? 0),
});

export function claimTier(player: Player, id: number): Taken {
  const { sum, claimed } = dayOfPayments(player);
  const tier = tiersOn(player).find((one) => one.id === id);
  if (!tier || sum < tier.value) return '充值金额不足';
  if (claimed.has(id)) return '该奖励已领取';
  claimed.add(id);
  return rewardsOf(tier.award);
}

// ---- Days with a payment

const laddersOf = partOf(({ isNewcomer }) => ({
  cycle: 1,
  days: isNewcomer ? 0 : PAST.days,
  countedOn: 0,
  claimed: new Set(isNewcomer ? [] : STEPS.slice(0, PAST.claimed).map(({ id }) => id)),
}));

export const ladderOf = (player: Player) => {
  const { cycle, days: count, claimed } = laddersOf(player);
  return { cycle, days: count, reward_his: [...claimed].map((id) => ({ id })) };
};

export function claimStep(player: Player, id: number): Taken {
  const { days: count, claimed } = laddersOf(player);
  const step = STEPS.find((one) => one.id === id);
  if (!step || count < step.day) return '充值天数不足';
  if (claimed.has(id)) return '该奖励已领取';
  claimed.add(id);
  return rewardsOf(step.award);
}

/** Somebody has paid so much at once; returns whether the day counts from now on. */
export function countPayment(player: Player, yuan: number): boolean {
  if (isRunning(player, activityIds.activity_id6)) dayOfPayments(player).sum += yuan;
  const ladder = laddersOf(player);
  const day = dayOf(player.world.now());
  if (yuan < LEAST || ladder.countedOn === day) return false;
  ladder.countedOn = day;
  ladder.days++;
  return true;
}

/** What yesterday's payments had reached comes by mail; whoever has had the whole ladder climbs it again. */
export function beginPaymentDay(player: Player): void {
  const yesterday = dayOfPayments(player);
  const due = tiersOn(player, player.world.now() - 1).filter(
    ({ id, value }) => yesterday.sum >= value && !yesterday.claimed.has(id),
  );
  const goods = merged(due.flatMap(({ award }) => rewardsOf(award)));
  if (goods.length) sendMail(player, '累计充值奖励', '主公昨日的充值奖励尚未领取，现为您送来。', goods);
  yesterday.sum = 0;
  yesterday.claimed.clear();
  const ladder = laddersOf(player);
  if (STEPS.every(({ id }) => ladder.claimed.has(id))) {
    ladder.cycle++;
    ladder.days = 0;
    ladder.claimed.clear();
  }
}
