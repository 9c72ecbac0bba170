import { eastHanData } from '../../../../src/features/activities/festivals/draws/drawTables';
import { ENoticeKind } from '../../../../src/player/bag/BackpackConst';
import { contentOf } from '../../../world/tables';
import type { Refusal } from '../../answers';
import { rewardsOf, times } from '../../goodsRules';
import type { Player } from '../../Player';
import { charge, give } from '../../wealth';
import { partOfRound } from '../festivals/rounds';
import type { FestivalDraw } from './runs';

const WARES = Object.values((contentOf(eastHanData) as (typeof eastHanData)['holds'])['6']);
const MOST_AT_ONCE = 9999;

/** Each festival has its goods anew. */
const boughtIn = partOfRound(() => new Map<number, number>());

export const kitPurchases = (player: Player, draw: FestivalDraw | undefined) =>
  draw ? [...boughtIn(player, draw.id)].map(([shop_id, num]) => ({ shop_id, num })) : [];

export function buyKitWare(player: Player, draw: FestivalDraw | undefined, id: number, num: number): Refusal {
  if (!draw) return '活动已结束';
  const ware = WARES.find((one) => one.id === id && one.activity_id === draw.id);
  if (!ware || num < 1 || num > MOST_AT_ONCE) return '参数错误';
  const bought = boughtIn(player, draw.id);
  const before = bought.get(id) ?? 0;
  if (ware.purchase_times && before + num > ware.purchase_times) return '超出限购数量';
  if (ware.level > player.role.lev) return '等级不足';
  const refusal = charge(player, times(rewardsOf(ware.price), num));
  if (refusal) return refusal;
  bought.set(id, before + num);
  give(player, times(rewardsOf(ware.award), num), ENoticeKind.popup);
  return undefined;
}
