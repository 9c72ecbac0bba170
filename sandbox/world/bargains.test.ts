import { expect, it } from 'vitest';
import { RecruitConst } from '../../src/features/recruit/RecruitConst';
import { shopData, type ShopTable } from '../../src/features/shops/shopTables';
import { PropsConst } from '../../src/player/items/PropsConst';
import { type GrowGiftConfig, growGiftData } from '../../src/player/payments/welfareTables';
import { contentsOf, type Reward, rewardsOf, times } from '../game/goodsRules';
import { GIFTS } from './firstWeek';
import { OFFERS } from './offers';
import { contentOf } from './tables';
import { DISCOUNTS, WARES } from './tombEvents';

const { BASE_ID_GOLD: GOLD, TO_ID } = PropsConst;

interface Price {
  what: number;
  currency: number;
  /** For one piece. */
  price: number;
}

/** Goods that hold one thing count as that: all potions are experience. */
function unpacked(goods: Reward): Reward {
  const held = contentsOf(goods.base_id);
  return held.length === 1 ? times(held, goods.num)[0] : goods;
}

function priced(currency: number, price: number, goods: Reward): Price {
  const { base_id: what, num } = unpacked(goods);
  return { what, currency, price: price / num };
}

const shelves = Object.values((contentOf(shopData) as ShopTable)['1']).map(({ base_id, num, today_buy_loss }) => {
  const [{ discount, loss }] = Object.values(today_buy_loss || {});
  const [cost] = rewardsOf(loss);
  return { isReduced: discount > 0, ...priced(cost.base_id, cost.num, { base_id, num }) };
});
const usual: Price[] = [
  ...shelves.filter(({ isReduced }) => !isReduced),
  ...Object.values(OFFERS)
    .flat()
    .map(({ currency, price, ...goods }) => priced(TO_ID[currency], price, goods)),
  // Who has no token draws for gold.
  priced(GOLD, RecruitConst.FAMOUS_ONCE_GOLD, { base_id: 1000080, num: 1 }),
];

it('what is marked as cheaper costs less than anywhere else', () => {
  const reduced: Price[] = [
    ...shelves.filter(({ isReduced }) => isReduced),
    ...WARES.map(({ currency, price, goods: [base_id, num] }) =>
      priced(currency, (price * DISCOUNTS.most) / 10, { base_id, num }),
    ),
  ];
  const isNoBargain = ({ what, currency, price }: Price) =>
    usual.some((other) => other.what === what && other.currency === currency && other.price <= price);
  expect(reduced.filter(isNoBargain)).toEqual([]);
});

it('a growth gift costs less than what is in it', () => {
  const firstWeek = GIFTS.flatMap(({ current_price, award }) => {
    const [[{ num: price }], [goods]] = [rewardsOf(current_price), rewardsOf(award)];
    return price ? [priced(GOLD, price, goods)] : [];
  });
  const inGold = [...usual, ...firstWeek].filter(({ currency }) => currency === GOLD);
  /** What it costs where it is cheapest; what gold doesn't buy counts for nothing. */
  const worthOf = (goods: Reward) => {
    const { base_id, num } = unpacked(goods);
    const prices = inGold.flatMap(({ what, price }) => (what === base_id ? [price] : []));
    return prices.length ? Math.min(...prices) * num : 0;
  };
  const gifts = Object.values((contentOf(growGiftData) as { '1': Record<string, GrowGiftConfig> })['1']);
  const isDear = ({ present_price, award }: GrowGiftConfig) =>
    rewardsOf(award).reduce((sum, reward) => sum + worthOf(reward), 0) <= present_price;
  expect(gifts.filter(isDear)).toEqual([]);
});
