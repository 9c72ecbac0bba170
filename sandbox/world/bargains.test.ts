import { expect, it } from 'vitest';
import { RecruitConst } from '../../src/features/recruit/RecruitConst';
import { shopData, type ShopTable } from '../../src/features/shops/shopTables';
import { PropsConst } from '../../src/player/items/PropsConst';
import { type RewardVo, rewardsIn } from '../../src/player/items/RewardVo';
import { type GrowGiftConfig, growGiftData } from '../../src/player/payments/welfareTables';
import { GIFTS } from './firstWeek';
import { ITEMS } from './items';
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
function unpacked(baseId: number, num: number): { what: number; count: number } {
  const held = Object.entries(ITEMS[baseId]?.effect || {});
  return held.length === 1 ? { what: Number(held[0][0]), count: Number(held[0][1]) * num } : { what: baseId, count: num };
}

function priced(currency: number, price: number, baseId: number, num: number): Price {
  const { what, count } = unpacked(baseId, num);
  return { what, currency, price: price / count };
}

const shelves = Object.values((contentOf(shopData) as ShopTable)['1']).map(({ base_id, num, today_buy_loss }) => {
  const [{ discount, loss }] = Object.values(today_buy_loss || {});
  const [{ base_id: currency, quantity }] = rewardsIn(loss);
  return { isReduced: discount > 0, ...priced(currency, quantity, base_id, num) };
});
const usual: Price[] = [
  ...shelves.filter(({ isReduced }) => !isReduced),
  ...Object.values(OFFERS)
    .flat()
    .map(({ currency, price, base_id, num }) => priced(TO_ID[currency], price, base_id, num)),
  // Who has no token draws for gold.
  priced(GOLD, RecruitConst.FAMOUS_ONCE_GOLD, 1000080, 1),
];

it('what is marked as cheaper costs less than anywhere else', () => {
  const reduced: Price[] = [
    ...shelves.filter(({ isReduced }) => isReduced),
    ...WARES.map(({ currency, price, goods: [baseId, num] }) => priced(currency, (price * DISCOUNTS.most) / 10, baseId, num)),
  ];
  const isNoBargain = ({ what, currency, price }: Price) =>
    usual.some((other) => other.what === what && other.currency === currency && other.price <= price);
  expect(reduced.filter(isNoBargain)).toEqual([]);
});

it('a growth gift costs less than what is in it', () => {
  const firstWeek = GIFTS.flatMap(({ current_price, award }) => {
    const [[{ quantity: price }], [{ base_id, quantity }]] = [rewardsIn(current_price), rewardsIn(award)];
    return price ? [priced(GOLD, price, base_id, quantity)] : [];
  });
  const inGold = [...usual, ...firstWeek].filter(({ currency }) => currency === GOLD);
  /** What it costs where it is cheapest; what gold doesn't buy counts for nothing. */
  const worthOf = ({ base_id, quantity }: RewardVo) => {
    const { what, count } = unpacked(base_id, quantity);
    const prices = inGold.flatMap((one) => (one.what === what ? [one.price] : []));
    return prices.length ? Math.min(...prices) * count : 0;
  };
  const gifts = Object.values((contentOf(growGiftData) as { '1': Record<string, GrowGiftConfig> })['1']);
  const isDear = ({ present_price, award }: GrowGiftConfig) =>
    rewardsIn(award).reduce((sum, reward) => sum + worthOf(reward), 0) <= present_price;
  expect(gifts.filter(isDear)).toEqual([]);
});
