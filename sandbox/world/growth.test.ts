import { expect, it } from 'vitest';
import { randomFrom } from '../../artwork/kit/random';
import { mapFighting } from '../../src/common/global/combatPower';
import { IEquipAttrType } from '../../src/player/bag/BackpackConst';
import type { Gear } from '../game/features/heroes/gearWorth';
import { STARTING_GEAR, STARTING_LINE_UP } from '../game/features/heroes/startingHeroes';
import { type Growth, worthOf } from '../game/features/heroes/worth';
import { EQUIPMENT, equipmentId } from './items/equipment';
import { sealId } from './seals';
import { weaponId } from './divineWeapons';

const { ex_hero_weapon_stren: WEAPON, ex_hero_seal_stren: STRENGTHENED, ex_hero_seal_refine: REFINED } = IEquipAttrType;
type Levels = readonly (readonly [type: IEquipAttrType, value: number])[];

const worn = (base_id: number, pos: number, levels: Levels = []) => ({
  id: 0,
  base_id,
  pos,
  exattr: levels.map(([type, value]) => ({ type, target: 0, value, desc: '' })),
});

/** 赵云 as the sample player has him: level 128, ten stars, equipment of the tenth tier, a weapon of level 12, two silk bags. */
const BEST = { ...STARTING_LINE_UP[0], ...STARTING_GEAR[0] };
const { lev, base_id, jinnang_list: bags = [] } = BEST;

const weapon = (level: number) => ({ weapon_list: [worn(weaponId(base_id), 1, [[WEAPON, level]])] });
const equipment = (...tiers: number[]) => ({ eqm_list: tiers.map((tier, i) => worn(equipmentId(tier, i + 1), i + 1)) });
const bag = (id: number) => ({ jinnang_list: [...bags, worn(id, 3)] });
const seals = (colour: number, ...levels: Levels) => ({
  seal_list: [3, 4].map((line, i) => worn(sealId(colour, line), i + 1, levels)),
});
/** From what he was before to what he is then; where nothing is said of it, he is as he stands there. */
type Step = readonly [way: string, power: number, then: Partial<Growth & Gear>, before?: Partial<Growth & Gear>];

/**
 * What each way to grow brings him in combat power. A number that is turned shows here what it makes of its way beside the
 * others.
 */
const WAYS: readonly Step[] = [
  ['a level', 2700, { lev: lev + 1 }],
  ['ten levels', 27_800, { lev: lev + 10 }],
  ['the sixth stage', 8700, {}, { stage: 5 }],
  ['the ninth star', 41_500, { star: 9 }, { star: 8 }],
  ['the tenth star', 55_300, {}, { star: 9 }],
  ['a piece of the next tier', 500, equipment(11, 10, 10, 10)],
  ['four pieces of the next tier', 3400, equipment(11, 11, 11, 11)],
  ['four pieces of the last tier', 47_900, equipment(17, 17, 17, 17)],
  ['his weapon', 14_400, weapon(0), { weapon_list: [] }],
  ['its levels up to 12', 5000, {}, weapon(0)],
  ['its levels up to 25', 13_100, weapon(25), weapon(0)],
  ['its levels up to 50', 48_700, weapon(50), weapon(0)],
  ['a purple silk bag', 2700, bag(9030010)],
  ['an orange silk bag', 6000, bag(9040060)],
  ['a red silk bag', 13_000, bag(9050100)],
  ['a golden silk bag', 27_000, bag(9060030)],
  ['two orange seals', 2900, seals(4)],
  ['ten levels of both', 19_800, seals(4, [STRENGTHENED, 10]), seals(4)],
  ['six refinements of both', 11_000, seals(4, [REFINED, 6]), seals(4)],
];

it('the ways to grow stand in their proportions', () => {
  const powerOf = (hero: Partial<Growth & Gear>) => worthOf({ ...BEST, ...hero }).fc;
  const gains = WAYS.map(([way, , then, before = {}]) => [way, Math.round((powerOf(then) - powerOf(before)) / 100) * 100]);
  expect(gains).toEqual(WAYS.map(([way, power]) => [way, power]));
});

it('nobody gets weaker by a better piece of equipment, whatever else he wears', () => {
  const random = randomFrom(7);
  const one = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
  const pieceFor = (slot: number) => one(EQUIPMENT.filter(({ type }) => type === slot));
  const masters = seals(5, [STRENGTHENED, 50], [REFINED, 30]);
  for (let i = 0; i < 3000; i++) {
    const hero = { ...one(STARTING_LINE_UP), ...one([{}, masters]) };
    const pieces = [1, 2, 3, 4].map(pieceFor);
    const slot = one([1, 2, 3, 4]);
    const better = pieceFor(slot);
    if (mapFighting(better.attr) <= mapFighting(pieces[slot - 1].attr)) continue;
    const powerIn = (wears: typeof pieces) => worthOf({ ...hero, eqm_list: wears.map(({ id, type }) => worn(id, type!)) }).fc;
    const names = pieces.map(({ name }) => name).join(' ');
    expect(powerIn(pieces.with(slot - 1, better)), `${better.name} beside ${names}`).toBeGreaterThan(powerIn(pieces));
  }
});
