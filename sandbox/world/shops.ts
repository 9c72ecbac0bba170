/** What the shops with fixed prices sell. */
import { shopType } from '../../src/features/shops/ShopConst';
import { shopData, type ShopGoodsEntry, type ShopTable } from '../../src/features/shops/shopTables';
import { money } from './awards';
import { SOLD_HEROES } from './generalOffice';
import { sample } from './sample';

interface Shop {
  type: shopType;
  name: string;
  /** The label of its currency. */
  currency: string;
  goods: readonly { base_id: number; num: number; price: number }[];
}

const SHOPS: Shop[] = [{ type: shopType.General, name: '召唤商店', currency: 'jade', goods: SOLD_HEROES }];

const rowsOf = ({ type, name, currency, goods }: Shop): ShopGoodsEntry[] => goods.map(({ base_id, num, price }, i) => ({
  id: type * 1000 + i + 1, base_id, num, shop_type: type, tab: Math.floor(type / 100), page: 1, page_name: name, bind: 1,
  lv_limit: 1, vip_limit: 0, shop_desc: '',
  today_buy_loss: { '1': { key: 1, min_count: 0, max_count: 999999, loss: { '0': money('loss', currency, price) }, discount: 0 } },
}));

const shopTable = (): ShopTable => ({ '1': Object.fromEntries(SHOPS.flatMap(rowsOf).map((row) => [row.id, row])) });

export const tables = [sample(shopData, shopTable)];
