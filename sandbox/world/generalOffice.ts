/** What the general's office summons, exchanges and sells. */
import { generalData, type GeneralTable, type SummonRow } from '../../src/features/office/generalTables';
import { byKey, item, money } from './awards';
import { HEROES, type HeroSheet } from './heroes';
import { sample } from './sample';

const KINGDOMS = [1, 2, 3, 4];
const WEI = 1;
const TOKEN = 1000120;
const EXCHANGE_JADE = 1000130;
/** By stars, in exchange jade. */
const EXCHANGES = { 4: 20, 5: 100 };

/** Fragments of a kingdom's heroes of five stars, which leave the hero to chance. */
const kingdomFragment = (realm: number) => 100020 + realm * 10;
const KINGDOM_FRAGMENTS = [
  { number: 15, tex: 600 },
  { number: 20, tex: 800 },
  { number: 25, tex: 600 },
];

/** Fragments that make the whole hero, by its stars. */
const WHOLE_HERO = { 4: 30, 5: 50 };
const FOUR_STARS = 4;
const fourStarWeight = (realm: number) => (realm === WEI ? 1742 : 1750);

/** The first heroes of a kingdom come least often, its last four most often. */
const RARE = { tex: 30, jade: 45 },
  SELDOM = { tex: 90, jade: 35 },
  COMMON = { tex: 100, jade: 25 };
const rarity = (place: number, count: number) => (place >= count - 4 ? COMMON : place >= count - 10 ? SELDOM : RARE);

const heroesOf = (realm: number, star: number): HeroSheet[] =>
  HEROES.filter((hero) => hero.realm === realm && hero.star === star);
const fourStars = (realm: number) => heroesOf(realm, 4).slice(0, FOUR_STARS);

const summons: SummonRow[] = KINGDOMS.flatMap((realm) =>
  [
    ...KINGDOM_FRAGMENTS.map((row) => ({ item_id: kingdomFragment(realm), ...row })),
    ...fourStars(realm).map(({ id }) => ({ item_id: id, number: WHOLE_HERO[4], tex: fourStarWeight(realm) })),
    ...heroesOf(realm, 5).map(({ id }, i, all) => ({ item_id: id, number: WHOLE_HERO[5], tex: rarity(i, all.length).tex })),
  ].map((row) => ({ realm, ...row })),
).map((row, i) => ({ id: i + 1, ...row }));

const generalTable = (): GeneralTable => ({
  '1': byKey(
    KINGDOMS,
    (realm) => realm,
    () => ({
      loss: { '0': item('loss', TOKEN, 1) },
      award: { '0': item('gain', EXCHANGE_JADE, 20), '1': money('gain', 'jade', 1) },
    }),
  ),
  '5': byKey(
    summons,
    ({ id }) => id,
    (row) => row,
  ),
  '6': byKey(
    Object.entries(EXCHANGES),
    ([star]) => star,
    ([, jade]) => ({ loss: { '0': item('loss', EXCHANGE_JADE, jade) } }),
  ),
});

const SOLD_OF_A_KINGDOM = 12;
/** Whole heroes in fragments, and their prices in jade. */
export const SOLD_HEROES = KINGDOMS.flatMap((realm) => [
  ...heroesOf(realm, 5)
    .slice(-SOLD_OF_A_KINGDOM)
    .map(({ id }, i, all) => ({ base_id: id, num: WHOLE_HERO[5], price: rarity(i, all.length).jade })),
  ...fourStars(realm).map(({ id }) => ({ base_id: id, num: WHOLE_HERO[4], price: 5 })),
]);

export const tables = [sample(generalData, generalTable)];
