import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { shopData, type ShopTable } from '../../../src/features/shops/shopTables';
import { contentOf } from '../../world/tables';
import { rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give, pay } from '../wealth';

const { 1: GOODS } = contentOf(shopData) as ShopTable;
/** Codes of the error texts. */
const ERROR = { level: 82, unknown: 1001999, jade: 1002024 };
const MOST_AT_ONCE = 999;
const MONDAY = 1;

interface Purchases {
  today: number;
  week: number;
  total: number;
}

/** How often a player has bought, by the goods. */
const purchases = partOf(() => new Map<number, Purchases>());

/** The code of the reason when nothing is sold. */
function buy(player: Player, type: number, id: number, num: number): number | undefined {
  const goods = GOODS[id];
  const [price] = Object.values(goods?.today_buy_loss || {});
  if (goods?.shop_type !== type || !price || num < 1 || num > MOST_AT_ONCE) return ERROR.unknown;
  if (player.role.lev < goods.lv_limit) return ERROR.level;
  const cost = rewardsOf(price.loss).map((one) => ({ ...one, num: one.num * num }));
  if (!pay(player, cost)) return ERROR.jade;
  give(player, [{ base_id: goods.base_id, num: goods.num * num }], ENoticeKind.drops);
  const { today, week, total } = purchases(player).get(id) ?? { today: 0, week: 0, total: 0 };
  purchases(player).set(id, { today: today + num, week: week + num, total: total + num });
  return undefined;
}

/** The shops whose goods and prices are fixed. */
export const feature: ServerFeature = {
  replies: {
    12101(player, { type, id, num, use_type }) {
      const code = buy(player, type, id, num);
      if (code !== undefined) {
        player.send(12199, { code });
        return;
      }
      const { today, week, total } = purchases(player).get(id)!;
      const counts = { today_buy_count: today, total_buy_count: total, week_buy_count: week };
      player.send(12101, { type, id, num, ...counts, use_type });
    },
  },
  dayBegins(player) {
    const isNewWeek = new Date(player.world.now() * 1000).getDay() === MONDAY;
    for (const bought of purchases(player).values()) {
      bought.today = 0;
      if (isNewWeek) bought.week = 0;
    }
  },
};
