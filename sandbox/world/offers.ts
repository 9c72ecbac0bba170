/** What may lie in the shops that lay out other goods for each player. */
import { refreshShopType } from '../../src/features/shops/ShopConst';
import { WEAPON_HEROES, weaponId } from './divineWeapons';
import { HEROES } from './heroes';
import { COLOUR } from './items/goods';
import { SILK_BAGS } from './items/silkBags';

export interface Offer {
  base_id: number;
  num: number;
  currency: string;
  /** Shops write whole ten thousands or, below one, any price. */
  price: number;
  /** How often it is drawn, beside the others of its shop. */
  weight: number;
}

const offer =
  (currency: string) =>
  (base_id: number, num: number, price: number, weight: number): Offer => ({ base_id, num, currency, price, weight });

/** One of many that are drawn as often together as one thing would be. */
const anyOf = (ids: readonly number[], share: number, make: (id: number, weight: number) => Offer): Offer[] =>
  ids.map((id) => make(id, share / ids.length));

const soul = offer('hero_soul'),
  explore = offer('explore'),
  coin = offer('coin'),
  gold = offer('gold');
const artifactSoul = offer('artifact_soul'),
  strategy = offer('strategy');

const heroes = (star: number) => HEROES.filter((hero) => hero.star === star).map(({ id }) => id);
const silks = (color: number) => SILK_BAGS.filter((bag) => bag.color === color).map(({ id }) => id);

export const OFFERS: Record<refreshShopType, readonly Offer[]> = {
  [refreshShopType.Hero]: [
    soul(1000050, 100, 4000, 20),
    ...anyOf(heroes(4), 60, (id, weight) => soul(id, 50, 9000, weight)),
    ...anyOf(heroes(5), 20, (id, weight) => soul(id, 50, 20_000, weight)),
  ],
  [refreshShopType.Treasure]: [
    explore(1000050, 20, 20, 16),
    explore(1000160, 2, 30, 14),
    explore(1000070, 1, 40, 14),
    explore(2000002, 1, 50, 14),
    explore(1000100, 1, 60, 12),
    explore(100070, 10, 120, 10),
    explore(2000003, 1, 150, 8),
    explore(2000022, 1, 260, 5),
    explore(1000080, 1, 300, 4),
    explore(100020, 10, 400, 3),
  ],
  [refreshShopType.Spirit]: [
    coin(1003010, 2, 20_000, 14),
    coin(1003020, 1, 50_000, 10),
    coin(1000050, 20, 80_000, 14),
    coin(2000001, 1, 20_000, 12),
    coin(2000002, 1, 60_000, 10),
    coin(1002060, 1, 60_000, 8),
    coin(2000008, 1, 200_000, 8),
    gold(1000050, 50, 60, 6),
    gold(1003030, 1, 120, 5),
    gold(1000070, 1, 40, 5),
    gold(1000110, 2, 36, 4),
    gold(1000160, 2, 30, 4),
  ],
  [refreshShopType.Weapon]: [
    artifactSoul(1000150, 1, 6000, 15),
    ...anyOf(
      WEAPON_HEROES.map(({ id }) => weaponId(id)),
      85,
      (id, weight) => artifactSoul(id, 1, 9000, weight),
    ),
  ],
  [refreshShopType.Kit]: [
    ...anyOf(silks(COLOUR.purple), 60, (id, weight) => strategy(id, 1, 600, weight)),
    ...anyOf(silks(COLOUR.orange), 35, (id, weight) => strategy(id, 1, 2000, weight)),
    ...anyOf(silks(COLOUR.red), 5, (id, weight) => strategy(id, 1, 20_000, weight)),
  ],
};
