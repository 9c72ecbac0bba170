import { heroEqmData } from '../../../../src/common/tables/playerTables';
import { heroSealData, heroWeaponData } from '../../../../src/common/tables/heroTables';
import type { AttrMap, EquipSetTable, OrEmpty } from '../../../../src/common/tables/playerTables';
import type { SealTable, WeaponTable } from '../../../../src/common/tables/heroTables';
import { IEquipAttrType } from '../../../../src/player/bag/BackpackConst';
import { SHARED_TALENTS } from '../../../world/divineWeapons';
import { ITEMS } from '../../../world/items';
import { PLANS } from '../../../world/items/silkBags';
import { contentOf } from '../../../world/tables';
import type { Item } from '../../Storages';

const { suitMap, suitAttr } = contentOf(heroEqmData) as EquipSetTable;
const { strengthen: WEAPON_LEVELS } = contentOf(heroWeaponData) as WeaponTable;
const SEALS = contentOf(heroSealData) as SealTable;

/** A piece that a hero wears. */
export interface Worn {
  id: number;
  base_id: number;
  pos: number;
  exattr: Item['exattr'];
}

/** What a hero wears, by kind. */
export interface Gear {
  eqm_list: Worn[];
  weapon_list: Worn[];
  jinnang_list: Worn[];
  seal_list: Worn[];
}

export const levelOf = ({ exattr }: Pick<Worn, 'exattr'>, type: IEquipAttrType): number =>
  exattr.find((extra) => extra.type === type)?.value ?? 0;

export const sealKey = (baseId: number, level: number): number =>
  ITEMS[baseId].type * 10_000 + ITEMS[baseId].color * 1000 + level;

type Attrs = OrEmpty<AttrMap> | undefined;

function ofEquipment(worn: readonly Worn[]): Attrs[] {
  if (!worn.length) return [];
  const pieces = (suitId: number) => worn.filter(({ base_id }) => suitMap[base_id]?.suit_id === suitId).length;
  return [
    ...worn.map(({ base_id }) => ITEMS[base_id].attr),
    ...Object.values(suitAttr).flatMap(({ suit_id, num, attr }) => (pieces(suit_id) >= num ? [attr] : [])),
  ];
}

function ofWeapon(weapon: Worn): Attrs[] {
  const level = levelOf(weapon, IEquipAttrType.ex_hero_weapon_stren);
  const talents = Object.entries(SHARED_TALENTS).flatMap(([from, attr]) => (Number(from) <= level ? [attr] : []));
  return [ITEMS[weapon.base_id].attr, WEAPON_LEVELS[level].attr, ...talents];
}

/** The lower of two seals makes the master. */
function ofSeals(worn: readonly Worn[]): Attrs[] {
  if (!worn.length) return [];
  const reached = (type: IEquipAttrType) => (worn.length < 2 ? 0 : Math.min(...worn.map((seal) => levelOf(seal, type))));
  const strengthened = reached(IEquipAttrType.ex_hero_seal_stren);
  const refined = reached(IEquipAttrType.ex_hero_seal_refine);
  return [
    ...worn.flatMap((seal) => [
      ITEMS[seal.base_id].attr,
      SEALS['2'][sealKey(seal.base_id, levelOf(seal, IEquipAttrType.ex_hero_seal_stren))].attr,
      SEALS['3'][sealKey(seal.base_id, levelOf(seal, IEquipAttrType.ex_hero_seal_refine))].attr,
    ]),
    Object.values(SEALS['5']).findLast(({ stren_lev }) => stren_lev <= strengthened)?.attr,
    Object.values(SEALS['4']).findLast(({ refine_lev }) => refine_lev <= refined)?.attr,
  ];
}

const ofSilkBags = (worn: readonly Worn[]): Attrs[] => worn.map(({ base_id }) => PLANS.get(base_id)?.attr);

/** Silk bags count for a fixed power, whatever they make of their wearer. */
export const silkPower = (worn: readonly Worn[] = []): number =>
  worn.reduce((sum, { base_id }) => sum + (PLANS.get(base_id)?.power ?? 0), 0);

/** All that a hero's gear gives, by attribute. */
export function gearAttrs(gear: Partial<Gear>): Map<number, number> {
  const { eqm_list = [], weapon_list = [], jinnang_list = [], seal_list = [] } = gear;
  const given = [...ofEquipment(eqm_list), ...weapon_list.flatMap(ofWeapon), ...ofSilkBags(jinnang_list), ...ofSeals(seal_list)];
  const sums = new Map<number, number>();
  for (const attrs of given) {
    for (const [key, value] of Object.entries(attrs || {})) sums.set(Number(key), (sums.get(Number(key)) ?? 0) + Number(value));
  }
  return sums;
}
