import type { Goods, ShopGoodsEntry } from './shopTables';

/** How fixed goods can be limited. Of several limits the last one is told to the player. */
const LIMITS = [
  { bought: 'total_buy_count', most: 'total_buy_count_max', words: '限购' },
  { bought: 'today_buy_count', most: 'today_buy_count_max', words: '每日限购：' },
  { bought: 'week_buy_count', most: 'week_buy_count_max', words: '每周限购：' },
] as const;

interface Limit {
  bought: number;
  most: number;
  words: string;
}

function limitsOf(goods: Goods): Limit[] {
  if (goods.is_refresh_shop) return [{ bought: goods.is_buy, most: 1, words: '限购' }];
  const limits = LIMITS.map(({ bought, most, words }) => ({ bought: goods[bought] ?? 0, most: goods[most] ?? 0, words }));
  return limits.filter(({ most }) => most > 0);
}

/** Nothing for goods that can be bought in any number. */
export const limitOf = (goods: Goods): Limit | undefined => limitsOf(goods).at(-1);

export const isSoldOut = (goods: Goods): boolean => limitsOf(goods).some(({ bought, most }) => bought >= most);

/** Copper coins come by themselves: what they still buy today, or ever, is worth a red dot. */
export function isWorthALook(goods: ShopGoodsEntry): boolean {
  const { today_buy_count: today = 0, today_buy_count_max: mostToday = 0 } = goods;
  const { total_buy_count: total = 0, total_buy_count_max: mostEver = 0 } = goods;
  const isForCoins = Object.values(goods.today_buy_loss || {}).some(({ loss }) => loss['0'].label === 'coin');
  return isForCoins && (today < mostToday || total < mostEver);
}
