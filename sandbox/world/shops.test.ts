import { expect, it } from 'vitest';
import { refreshShopType, shopType } from '../../src/features/shops/ShopConst';
import { shopData, type ShopTable } from '../../src/features/shops/shopTables';
import { rewardVo } from '../../src/player/items/RewardVo';
import { ITEMS } from './items';
import { OFFERS } from './offers';
import { contentOf } from './tables';

const { 1: fixed } = contentOf(shopData) as ShopTable;
/** The places that goods name as where they are obtained. */
const PLACES: [place: number, shop: number][] = [
  [10, shopType.Normal],
  [30, shopType.Expedition],
  [40, shopType.Arena],
  [50, shopType.Guild],
  [20, refreshShopType.Hero],
  [60, refreshShopType.Treasure],
  [70, refreshShopType.Spirit],
  [80, refreshShopType.Weapon],
  [90, refreshShopType.Kit],
];

interface Sold {
  shop: number;
  base_id: number;
  num: number;
  currency: string;
  price: number;
}

const sold: Sold[] = [
  ...Object.values(fixed).map(({ shop_type: shop, base_id, num, label: currency, price }) => ({
    shop,
    base_id,
    num,
    currency,
    price,
  })),
  // At half their price.
  ...Object.entries(OFFERS).flatMap(([shop, offers]) =>
    offers.map((one) => ({ ...one, shop: Number(shop), price: one.price / 2 })),
  ),
];

it('whoever is sent to a shop finds there what he lacks, or something that holds it', () => {
  const lost = PLACES.flatMap(([place, shop]) => {
    const goods = sold
      .filter((one) => one.shop === shop)
      .flatMap(({ base_id }) => [String(base_id), ...Object.keys(ITEMS[base_id].effect || {})]);
    const named = Object.entries(ITEMS).filter(([, { link }]) => link.split(',').includes(String(place)));
    return named.filter(([id]) => !goods.includes(id)).map(([, { name }]) => `${name}: ${place}`);
  });
  expect(lost).toEqual([]);
});

it('nothing is bought to be sold again', () => {
  const profits = sold.filter(({ base_id, num, currency, price }) => {
    const { can_sell, sell_prize } = ITEMS[base_id];
    const gain = can_sell && sell_prize ? sell_prize['0'] : undefined;
    return gain?.label === currency && rewardVo(gain)!.quantity * num > price;
  });
  expect(profits).toEqual([]);
});
