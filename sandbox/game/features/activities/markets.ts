import { activityIds, activityStatus } from '../../../../src/features/activities/DesenoActivityConst';
import { activityTables, TOKENS } from '../../../world/activities';
import { ITEMS } from '../../../world/items';
import type { Refusal } from '../../answers';
import { merged, type Reward, rewardsOf, times } from '../../goodsRules';
import { partOf, type Player } from '../../Player';
import { isRunning, roundOf, statusOf } from './calendar';

const { '1': MARKETS, '2': WARES } = activityTables().markets;
const AN_HOUR = 10;
const PAST = { market: activityIds.activity_id7, tokens: 320 };

/** What a player has found and bought in one round of a market. */
class Purse {
  tokens = 0;
  readonly bought = new Map<number, number>();

  constructor(readonly start: number) {}
}

const pursesOf = partOf(() => new Map<number, Purse>());

export function purseOf(player: Player, id: number): Purse {
  const purses = pursesOf(player);
  const start = roundOf(player, id)?.start ?? 0;
  let purse = purses.get(id);
  if (purse?.start !== start) {
    const isPast = !purse && id === PAST.market && !player.isNewcomer;
    purses.set(id, (purse = new Purse(start)));
    if (isPast) purse.tokens = PAST.tokens;
  }
  return purse;
}

/** What so many minutes of fighting find for the markets; each keeps its own count. */
export function findTokens(player: Player, minutes: number): Reward[] {
  const found = Object.entries(TOKENS).flatMap(([key, base_id]) => {
    const id = Number(key);
    if (!isRunning(player, id)) return [];
    // A chest may have begun to fill before the market opened.
    const open = (player.world.now() - roundOf(player, id)!.start) / 60;
    // In less time than one takes it comes by chance.
    const num = Math.floor((Math.min(minutes, open) * AN_HOUR) / 60 + player.chance('tokens'));
    purseOf(player, id).tokens += num;
    return num ? [{ base_id, num }] : [];
  });
  return merged(found);
}

export const marketOf = (player: Player, id: number) => {
  const status = statusOf(player, id);
  const { tokens, bought } = purseOf(player, id);
  return {
    activity_id: id,
    status,
    item_num: status === activityStatus.close2 ? 0 : tokens,
    buy_list: [...bought].map(([shop_id, num]) => ({ shop_id, num })),
    end_time: roundOf(player, id)?.end ?? 0,
  };
};

/** Returns what was bought, or why nothing was. */
export function buyWare(player: Player, id: number, shopId: number, num: number): Reward[] | NonNullable<Refusal> {
  const isSold = MARKETS[id]?.list.split(',').includes(String(shopId));
  if (!isSold || statusOf(player, id) === activityStatus.close2) return '活动已结束';
  const { award, price, purchase_times } = WARES[shopId];
  const purse = purseOf(player, id);
  const bought = (purse.bought.get(shopId) ?? 0) + num;
  if (num < 1 || bought > purchase_times) return '超出限购数量';
  if (purse.tokens < price * num) return `${ITEMS[TOKENS[id]].name}不足`;
  purse.tokens -= price * num;
  purse.bought.set(shopId, bought);
  return times(rewardsOf(award), num);
}
