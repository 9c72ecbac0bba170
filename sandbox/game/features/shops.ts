/*
 * Sells fixed-price goods and counts what a player buys per day, per week and in total. A purchase
 * passes the checks in buy, is paid for, handed over and entered in the three counts, which the
 * reply then reports. The same counts go out with a shop's list, on request and when a day begins.
 */
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { shopType } from '../../../src/features/shops/ShopConst';
import { shopData, type ShopTable } from '../../../src/features/shops/shopTables';
import { contentOf } from '../../world/tables';
import { type CodedRefusal, codeOf } from '../answers';
import { dayOf, weekOf } from '../Clock';
import { rewardsOf, times } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { countDeed, EActive } from './guild/deeds';

const { 1: GOODS } = contentOf(shopData) as ShopTable;
const MOST_AT_ONCE = 999;
const { Normal, Expedition, Arena, Guild, Warlords } = shopType;

/** How often a player has bought, by the goods; and the columns that limit it. */
const purchases = () => new Map<number, number>();
/**
 * The order matters: countsOf unpacks the counts by position as today, week and total. The column
 * names the limit in the goods' own row.
 */
const LIMITS = [
  { bought: partOf(purchases, dayOf), column: 'limit' },
  { bought: partOf(purchases, weekOf), column: 'week_limit' },
  { bought: partOf(purchases), column: 'total_limit' },
] as const;

function countsOf(player: Player, id: number) {
  const [today_buy_count, week_buy_count, total_buy_count] = LIMITS.map(({ bought }) => bought(player).get(id) ?? 0);
  return { today_buy_count, week_buy_count, total_buy_count };
}

function tell(player: Player, type: number): void {
  const goods = Object.values(GOODS).filter(({ shop_type }) => shop_type === type);
  const told = goods.map(({ id, limit, week_limit, total_limit }) => ({
    id,
    ...countsOf(player, id),
    today_buy_count_max: limit,
    week_buy_count_max: week_limit,
    total_buy_count_max: total_limit,
    check_cond: 1,
  }));
  player.send(12100, { type, goods: told }, type);
}

function tellAll(player: Player): void {
  for (const type of [Normal, Expedition, Arena, Guild, Warlords]) tell(player, type);
}

function buy(player: Player, id: number, num: number): CodedRefusal {
  const goods = GOODS[id];
  // Unknown goods yield no price here, so the next line refuses them before their fields are read.
  const [price] = Object.values(goods?.today_buy_loss || {});
  if (!price || num < 1 || num > MOST_AT_ONCE) return '参数错误';
  if (player.role.lev < goods.lv_limit) return '等级不足';
  // A limit of 0 counts as none. With a limit of 5 and 3 bought, 2 more pass and 3 don't.
  const isTooOften = LIMITS.some(({ bought, column }) => goods[column] && (bought(player).get(id) ?? 0) + num > goods[column]);
  if (isTooOften) return '购买次数已用完';
  // Payment comes after the other checks, since nothing later can refuse and the money would be
  // gone.
  const refusal = charge(player, times(rewardsOf(price.loss), num));
  if (refusal) return refusal;
  give(player, [{ base_id: goods.base_id, num: goods.num * num }], ENoticeKind.drops);
  // Goods without a limit are counted too, because countsOf reports them.
  for (const { bought } of LIMITS) bought(player).set(id, (bought(player).get(id) ?? 0) + num);
  if (goods.shop_type === Guild) countDeed(player.id, EActive.buys, player.world);
  return undefined;
}

/** The shops whose goods and prices are fixed. */
export const feature: ServerFeature = {
  replies: {
    12100: (player, { type }) => tell(player, type),

    12101(player, { type, id, num, use_type }) {
      const refusal = buy(player, id, num);
      if (refusal) player.send(12199, { code: codeOf(refusal) });
      else player.send(12101, { type, id, num, ...countsOf(player, id), use_type });
    },
  },
  dayBegins: tellAll,
};
