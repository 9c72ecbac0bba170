import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { chargeType } from '../../../src/player/payments/RechargeConst';
import { chargeTable, GOLD_PER_YUAN, thanksTable } from '../../world/charges';
import { answerTo, type Refusal } from '../answers';
import { dayOf } from '../Clock';
import { gold, rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give, setRole } from '../wealth';
import { gainBorders } from './looks';

const PRODUCTS = chargeTable().product;
const { '1': THANKS, '2': REWARDS } = thanksTable();
const DAY = 86_400;

/** The sample player has paid once: three days ago, this product. */
const PAST = { product: 4, days: 3, claimed: [1, 2] };

/** Products that were bought, what thanks for payments the player has, and when his payments had reached each sum. */
const payments = partOf(({ isNewcomer, world }) => {
  const reachedAt = isNewcomer ? 0 : world.now() - PAST.days * DAY;
  return {
    bought: new Set(isNewcomer ? [] : [PAST.product]),
    claimed: new Set(isNewcomer ? [] : PAST.claimed),
    reachedAt: { [chargeType.type1]: reachedAt, [chargeType.type2]: reachedAt },
  };
});
const today = partOf(() => ({ isClaimed: false }), dayOf);

/** The first purchase of a product brings more gold. */
function tellGifts(player: Player): void {
  const { bought } = payments(player);
  const open = Object.values(PRODUCTS).filter(({ gift, id }) => gift && !bought.has(id));
  player.send(12406, { reward_list: open.map(({ id }) => ({ id })) });
}

function tellThanks(player: Player): void {
  const { claimed, reachedAt } = payments(player);
  player.send(12301, {
    reward_his: [...claimed].map((reward_id) => ({ reward_id })),
    is_reward_dfc: today(player).isClaimed ? 1 : 0,
    six_time: reachedAt[chargeType.type1],
    hundred_time: reachedAt[chargeType.type2],
  });
}

/** Books a purchase that is paid; the product's name, or nothing when there is no such product. */
export function recharge(player: Player, id: number): string | undefined {
  const product = PRODUCTS[id];
  if (!product) return undefined;
  const { type, price, name } = product;
  const { money, every_day_charge } = player.role;
  const { features } = player.world;
  setRole(player, { money: money + price, every_day_charge: every_day_charge + price });
  gainBorders(player, money);
  const { reachedAt } = payments(player);
  for (const sum of [chargeType.type1, chargeType.type2] as const) {
    if (money < THANKS[sum].charge && money + price >= THANKS[sum].charge) reachedAt[sum] = player.world.now();
  }
  player.did(EAchieveType.totalCharge, price);
  // Whatever was paid for can't be had any more: money taken gives gold at least.
  if (!features.sales.get(String(type))?.(player, product)) give(player, gold(price * GOLD_PER_YUAN), ENoticeKind.popup);
  for (const { paid } of features.list) paid?.(player, price);
  tellThanks(player);
  return name;
}

function claim(player: Player, type: number, rewardId: number): Refusal {
  const row = THANKS[type];
  const reward = REWARDS[rewardId];
  if (!row || reward?.type !== type) return '奖励不存在';
  const { money, every_day_charge } = player.role;
  if ((type === chargeType.type3 ? every_day_charge : money) < row.charge) return '充值金额不足';
  if (type === chargeType.type3) {
    if (today(player).isClaimed) return '奖励已领取';
    today(player).isClaimed = true;
  } else {
    const { claimed, reachedAt } = payments(player);
    if (claimed.has(rewardId)) return '奖励已领取';
    const days = dayOf(player.world.now()) - dayOf(reachedAt[type as chargeType.type1]);
    const isNext = !reward.day || [...claimed].filter((id) => REWARDS[id].type === type).length === reward.day - 1;
    if (!isNext || days < reward.day - 1) return '明日再来领取';
    claimed.add(rewardId);
  }
  give(player, rewardsOf(reward.award), ENoticeKind.popup);
  return undefined;
}

/** Payments: every product's kind has somebody who gives what was paid for. Nobody pays here; a tap on a price books it. */
export const feature: ServerFeature = {
  replies: {
    12301: tellThanks,
    12302: (player, { type, reward_id }) => player.send(12302, { ...answerTo(claim(player, type, reward_id)), reward_id }),
    12406: tellGifts,
  },
  sales: {
    /** Plain gold. */
    0(player, { id, gold: amount, gift }) {
      const { bought } = payments(player);
      give(player, gold(amount + (bought.has(id) ? 0 : gift)), ENoticeKind.popup);
      bought.add(id);
      tellGifts(player);
      return true;
    },
  },
  dayBegins(player) {
    setRole(player, { every_day_charge: 0 });
    tellThanks(player);
  },
  words: { 模拟后台充值: recharge, iccnih: recharge },
};
