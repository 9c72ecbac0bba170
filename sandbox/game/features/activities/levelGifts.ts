import { activityIds } from '../../../../src/features/activities/DesenoActivityConst';
import { activityTables } from '../../../world/activities';
import type { Refusal } from '../../answers';
import { merged, type Reward, rewardsOf } from '../../goodsRules';
import { sendMail } from '../../mail';
import { partOf, type Player } from '../../Player';
import { isRunning, roundOf } from './calendar';

const GIFTS = Object.values(activityTables().levels['1']);
/** In such a time half of what is left goes. */
const HALF = 7 * 86_400;

/** As the client reads it: here a claimed gift comes before one that can be claimed. */
enum EGift {
  tooHigh = 0,
  taken = 1,
  due = 2,
  gone = 3,
}

const taken = partOf(() => new Set<number>());

/** Others take them, too. */
function leftOf(player: Player, { lev, num }: (typeof GIFTS)[number]): number {
  const { world, role } = player;
  const weeks = (world.now() - world.openedAt(role.zone_id)) / HALF;
  return Math.max(Math.floor(num * 0.5 ** weeks) - Number(taken(player).has(lev)), 0);
}

function stateOf(player: Player, gift: (typeof GIFTS)[number]): EGift {
  if (taken(player).has(gift.lev)) return EGift.taken;
  if (!isRunning(player, activityIds.activity_id2)) return EGift.gone;
  if (gift.lev > player.role.lev) return EGift.tooHigh;
  return leftOf(player, gift) ? EGift.due : EGift.gone;
}

export const levelGiftsOf = (player: Player) => ({
  end_time: roundOf(player, activityIds.activity_id2)?.end ?? 0,
  list: GIFTS.map((gift) => ({ lev: gift.lev, status: stateOf(player, gift), left: leftOf(player, gift) })),
});

export function claimLevelGift(player: Player, lev: number): Reward[] | NonNullable<Refusal> {
  const gift = GIFTS.find((one) => one.lev === lev);
  const state = gift ? stateOf(player, gift) : EGift.gone;
  if (state === EGift.taken) return '该奖励已领取';
  if (!gift || state !== EGift.due) return state === EGift.tooHigh ? '等级不足' : '礼包已被领完';
  taken(player).add(lev);
  return rewardsOf(gift.award);
}

/** The last day is over: what waited for the player comes by mail. */
export function endLevelGifts(player: Player): void {
  const due = GIFTS.filter((gift) => gift.lev <= player.role.lev && !taken(player).has(gift.lev) && leftOf(player, gift));
  for (const { lev } of due) taken(player).add(lev);
  const goods = merged(due.flatMap(({ award }) => rewardsOf(award)));
  if (goods.length) sendMail(player, '冲级好礼', '活动已经结束，主公尚未领取的等级礼包请查收。', goods);
}
