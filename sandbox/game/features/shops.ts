import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { shopData, type ShopTable } from '../../../src/features/shops/shopTables';
import { contentOf } from '../../world/tables';
import { type CodedRefusal, codeOf } from '../answers';
import { dayOf, weekOf } from '../Clock';
import { rewardsOf, times } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';

const { 1: GOODS } = contentOf(shopData) as ShopTable;
const MOST_AT_ONCE = 999;

/** How often a player has bought, by the goods. */
const purchases = () => new Map<number, number>();
const bought = { today: partOf(purchases, dayOf), week: partOf(purchases, weekOf), total: partOf(purchases) };

function buy(player: Player, type: number, id: number, num: number): CodedRefusal {
  const goods = GOODS[id];
  const [price] = Object.values(goods?.today_buy_loss || {});
  if (goods?.shop_type !== type || !price || num < 1 || num > MOST_AT_ONCE) return '参数错误';
  if (player.role.lev < goods.lv_limit) return '等级不足';
  const refusal = charge(player, times(rewardsOf(price.loss), num));
  if (refusal) return refusal;
  give(player, [{ base_id: goods.base_id, num: goods.num * num }], ENoticeKind.drops);
  for (const countOf of Object.values(bought)) countOf(player).set(id, (countOf(player).get(id) ?? 0) + num);
  return undefined;
}

/** The shops whose goods and prices are fixed. */
export const feature: ServerFeature = {
  replies: {
    12101(player, { type, id, num, use_type }) {
      const refusal = buy(player, type, id, num);
      if (refusal) {
        player.send(12199, { code: codeOf(refusal) });
        return;
      }
      const count = (countOf: typeof bought.today) => countOf(player).get(id)!;
      const [today_buy_count, week_buy_count, total_buy_count] = [bought.today, bought.week, bought.total].map(count);
      player.send(12101, { type, id, num, today_buy_count, total_buy_count, week_buy_count, use_type });
    },
  },
};
