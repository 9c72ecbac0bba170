/** What the shops with fixed prices sell, and what it costs when the others lay out other goods. */
import { refreshShopType, shopType } from '../../src/features/shops/ShopConst';
import { shopData, type ShopGoodsRow, type ShopTable } from '../../src/features/shops/shopTables';
import { SEARCH_TARGETS } from './artifactSearch';
import { byKey, money } from './awards';
import { ABOVE_ARTIFACT } from './items/fragments';
import { SOLD_HEROES } from './generalOffice';
import { sample } from './sample';

interface Sold {
  base_id: number;
  num: number;
  price: number;
  /** Purchases in a day or, where the shop says so, a week; any number without it. */
  limit?: number;
  /** In tenths; the price is what is left. */
  discount?: number;
}

interface Shop {
  type: number;
  name: string;
  /** The label of its currency. */
  currency: string;
  isWeekly?: true;
  goods: readonly Sold[];
}

const sold = (base_id: number, num: number, price: number, limit = 0, discount = 0): Sold => ({
  base_id,
  num,
  price,
  limit,
  discount,
});

/** Challenges for the arena: no page sells them. */
const ARENA_TICKETS = 701;

const SHOPS: Shop[] = [
  {
    type: shopType.Normal,
    name: '道具商城',
    currency: 'gold',
    goods: [
      sold(1000070, 1, 40, 10),
      sold(1000100, 1, 60, 10),
      sold(1000110, 1, 20, 10),
      sold(1000160, 2, 30, 5),
      sold(1003020, 2, 48, 5, 8),
      sold(1003030, 1, 120, 2),
      sold(1000080, 1, 198, 3, 9),
      sold(1000090, 1, 300, 1),
    ],
  },
  {
    type: shopType.Expedition,
    name: '远征商城',
    currency: 'exploit',
    goods: [
      sold(1003010, 7, 240),
      sold(1003020, 2, 320),
      sold(1000050, 50, 400),
      sold(100070, 10, 900),
      sold(1000120, 1, 1600),
      sold(2000022, 1, 2400),
      sold(100020, 10, 3600),
      sold(1000150, 1, 4800),
      sold(2000005, 1, 16_000),
    ],
  },
  {
    type: shopType.Arena,
    name: '竞技商城',
    currency: 'prestige',
    goods: [
      sold(1003010, 3, 100),
      sold(1000110, 2, 240),
      sold(1000050, 50, 500),
      sold(1000070, 2, 700),
      sold(100070, 10, 1100),
      sold(2000020, 1, 2600),
      sold(2000021, 1, 2600),
      sold(1000080, 1, 3200),
      sold(2000006, 1, 7500),
      sold(2000023, 1, 20_000),
    ],
  },
  {
    type: shopType.Guild,
    name: '军团商城',
    currency: 'contribution',
    isWeekly: true,
    goods: [
      sold(1003010, 8, 500, 20),
      sold(1003020, 2, 600, 20),
      sold(1000050, 50, 900, 20),
      sold(1000100, 1, 1000, 10),
      sold(1000070, 1, 800, 10),
      sold(1000160, 2, 700, 10),
      sold(1000130, 10, 3000, 5),
      sold(100070, 15, 3600, 5),
      ...[100030, 100040, 100050, 100060].map((fragment) => sold(fragment, 10, 8000, 2)),
      sold(1000150, 1, 11_000, 3),
      sold(2000007, 1, 45_000, 1),
    ],
  },
  { type: shopType.General, name: '召唤商店', currency: 'jade', goods: SOLD_HEROES },
  {
    type: shopType.GodAnimalLotto,
    name: '神器商店',
    currency: 'ancient_iron',
    goods: [sold(63, 10_000, 100), sold(1000260, 1, 100), ...SEARCH_TARGETS.map((kind) => sold(kind + ABOVE_ARTIFACT, 1, 200))],
  },
  { type: ARENA_TICKETS, name: '挑战书', currency: 'gold', goods: [sold(1000110, 1, 20)] },
  {
    type: shopType.Warlords,
    name: '逐鹿商城',
    currency: 'zl_score',
    isWeekly: true,
    goods: [
      sold(1000070, 2, 80, 10),
      sold(1000090, 1, 350, 3),
      sold(1000120, 1, 450, 3),
      sold(1000260, 5, 600, 5),
      sold(100020, 10, 1200, 5),
      sold(2000023, 1, 4000, 1),
      sold(2000025, 1, 7500, 1),
    ],
  },
];

const rowsOf = ({ type, name, currency, isWeekly, goods }: Shop): ShopGoodsRow[] =>
  goods.map(({ base_id, num, price, limit = 0, discount = 0 }, i) => ({
    id: type * 1000 + i + 1,
    base_id,
    num,
    shop_type: type,
    tab: Math.floor(type / 100),
    page: 1,
    page_name: name,
    sort: i + 1,
    bind: 1,
    label: currency,
    price,
    lv_limit: 1,
    vip_limit: 0,
    vip_buy_limit: '',
    limit: isWeekly ? 0 : limit,
    week_limit: isWeekly ? limit : 0,
    total_limit: 0,
    opentime_limit: '',
    conds: '',
    shop_desc: '',
    goods_tips: '',
    today_buy_loss: { '1': { key: 1, min_count: 0, max_count: 999999, loss: { '0': money('loss', currency, price) }, discount } },
  }));

const REFRESH_COSTS: [type: refreshShopType, currency: string, amount: number][] = [
  [refreshShopType.Hero, 'hero_soul', 5000],
  [refreshShopType.Treasure, 'explore', 50],
  [refreshShopType.Spirit, 'gold', 20],
  [refreshShopType.Weapon, 'artifact_soul', 100],
  [refreshShopType.Kit, 'strategy', 100],
];

const shopTable = (): ShopTable => ({
  '1': byKey(
    SHOPS.flatMap(rowsOf),
    ({ id }) => id,
    (row) => row,
  ),
  refresh_shop: byKey(
    REFRESH_COSTS,
    ([type]) => type,
    ([shop_type, currency, amount]) => ({
      shop_type,
      refresh_loss_1: { '0': money('loss', currency, amount) },
      refresh_loss_2: '' as const,
    }),
  ),
});

export const tables = [sample(shopData, shopTable)];
