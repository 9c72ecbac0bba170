/** What can be bought with money. */
import { chargeData, type ChargeProduct, type ChargeTable } from '../../src/common/tables/playerTables';
import { giftType } from '../../src/player/payments/limitedTimeGiftConst';
import { chargeType } from '../../src/player/payments/RechargeConst';
import { chargeFirstAccData, type RechargeTable } from '../../src/player/payments/rechargeTables';
import { PACK_PRODUCTS } from './activities';
import { PRODUCTS as FESTIVAL_PRODUCTS } from './festivals';
import { GROWTH_OFFERS } from './momentOffers';
import { awards, byKey, item } from './awards';
import { sample } from './sample';

/** The store's price tiers, in yuan; a product names the tier by its place here, from 1 on. */
const TIERS = [6, 30, 68, 128, 198, 328, 648, 98, 448, 50, 1, 12, 18];
const FIRST_PURCHASE = [6, 58, 138, 258, 398, 658, 1298];
export const GOLD_PER_YUAN = 10;
export const GROWTH_GIFTS = [6, 30, 68, 128, 328, 448, 648];
/** By grade. */
export const FUND_PRICES = [30, 50, 98, 98, 98, 98, 98];

interface Pack {
  type: number;
  firstId: number;
  prices: number[];
  name: (price: number, index: number) => string;
  gold?: true;
}

const tiered = (name: string) => (price: number) => `${name}(${price}元档)`;
const numbered = (names: string[]) => (_: number, index: number) => names[index];

const PACKS: Pack[] = [
  {
    type: 0,
    firstId: 1,
    prices: [6, 30, 68, 128, 198, 328, 648, 98, 448, 50],
    name: (price) => `普通充值(${price}元)`,
    gold: true,
  },
  { type: 0, firstId: 14, prices: [18], name: (price) => `普通充值(${price}元)`, gold: true },
  { type: 1, firstId: 11, prices: [1, 6, 12], name: tiered('每日礼包') },
  { type: 2, firstId: 21, prices: [30, 68, 98, 128, 198, 328, 648], name: tiered('每周礼包') },
  { type: 3, firstId: 31, prices: [30, 68, 98, 128, 198, 328, 648], name: tiered('每月礼包') },
  { type: 5, firstId: 51, prices: FUND_PRICES, name: () => '成长基金' },
  { type: 6, firstId: 61, prices: [6, 30, 68, 128], name: tiered('武将礼包') },
  {
    type: 7,
    firstId: 71,
    prices: [30, 68, 30, 68],
    name: numbered(['招贤令礼包', '快速作战礼包', '九州秘境礼包', '搜寻神器礼包']),
  },
  { type: 8, firstId: 81, prices: [128, 328], name: tiered('超值基金'), gold: true },
  { type: 9, firstId: 91, prices: GROWTH_GIFTS, name: tiered('成长礼包') },
  { type: 13, firstId: 1301, prices: [198], name: () => '198进阶赠礼', gold: true },
];

const inStore = (price: number) => TIERS.indexOf(price) + 1;

const PRODUCTS: ChargeProduct[] = [
  ...PACKS.flatMap(({ type, firstId, prices, name, gold }) =>
    prices.map((price, i) => ({
      id: firstId + i,
      price,
      gift: firstId === 1 ? (FIRST_PURCHASE[i] ?? 0) : 0,
      gold: gold ? price * GOLD_PER_YUAN : 0,
      name: name(price, i),
      type,
      ios_id: inStore(price),
    })),
  ),
  ...GROWTH_OFFERS.map(({ charge_id: id, price, name, type }) => ({
    id,
    price,
    gift: 0,
    gold: 0,
    name,
    type: type === giftType.star ? 10 : 11,
    ios_id: inStore(price),
  })),
  ...PACK_PRODUCTS.map(([id, price]) => ({
    id,
    price,
    gift: 0,
    gold: 0,
    name: `礼包抢购(${price}元档)`,
    type: 4,
    ios_id: inStore(price),
  })),
  ...Object.entries(FESTIVAL_PRODUCTS).flatMap(([type, packs]) =>
    packs.map(({ charge_id: id, price, name }) => ({
      id,
      price,
      gift: 0,
      gold: 0,
      name,
      type: Number(type),
      ios_id: inStore(price),
    })),
  ),
];

export const chargeTable = (): ChargeTable => ({
  product: byKey(
    PRODUCTS,
    ({ id }) => id,
    (product) => product,
  ),
});

/** What thanks for payments: by kind, the yuan that it takes, and what each day gives. */
const THANKS: [type: chargeType, charge: number, value: number | '', days: [baseId: number, num: number][][]][] = [
  [
    chargeType.type1,
    6,
    300,
    [
      [
        [205010, 50],
        [1000080, 1],
      ],
      [
        [5008010, 1],
        [5008040, 1],
      ],
      [
        [5008020, 1],
        [5008030, 1],
      ],
    ],
  ],
  [
    chargeType.type2,
    100,
    888,
    [
      [
        [5011010, 1],
        [5011040, 1],
      ],
      [
        [5011020, 1],
        [1000120, 1],
      ],
      [
        [5011030, 1],
        [1000120, 1],
      ],
    ],
  ],
  [
    chargeType.type3,
    18,
    '',
    [
      [
        [1000150, 2],
        [1000080, 1],
        [2, 200],
        [4, 1_000_000],
      ],
    ],
  ],
];

const thanks = THANKS.flatMap(([type, , , days]) => days.map((goods, i) => ({ type, day: i + 1, goods }))).map((row, i) => ({
  id: i + 1,
  ...row,
}));

export const thanksTable = (): RechargeTable => ({
  '1': byKey(
    THANKS,
    ([type]) => type,
    ([type, charge, value]) => {
      const ids = thanks.flatMap((row) => (row.type === type ? [row.id] : []));
      return { type, charge, value, imme_award: '', award_id: ids.length > 1 ? ids.join(',') : ids[0], mail_id: 0 };
    },
  ),
  '2': byKey(
    thanks,
    ({ id }) => id,
    ({ id, type, day, goods }) => ({
      id,
      type,
      day,
      award: awards(...goods.map(([baseId, num]) => item('gain', baseId, num))) || {},
    }),
  ),
});

export const tables = [sample(chargeData, chargeTable), sample(chargeFirstAccData, thanksTable)];
