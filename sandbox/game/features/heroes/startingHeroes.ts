import { IEquipAttrType } from '../../../../src/player/bag/BackpackConst';
import { equipmentId } from '../../../world/items/equipment';
import { weaponId } from '../../../world/divineWeapons';
import type { Gear, Worn } from './gearWorth';
import { SHEETS, type Growth, worthOf } from './worth';

type Entry = readonly [baseId: number, lev?: number, stage?: number, star?: number];

/** From the first place to the last; a new player wears the head of the first. */
const LINE_UP: readonly Entry[] = [
  [205010, 128, 6, 10],
  [105010, 121, 6, 8],
  [405020, 120, 6, 6],
  // At the highest level of its stage; all that the next stage costs is there.
  [205040, 80, 3],
  // Three levels below the highest
  [305110, 57, 2],
  [405030, 107, 5],
];

/** Whom a new player has locked. */
export const LOCKED_HERO = 305020;

/** Who waits at home. */
const RESERVE: readonly Entry[] = [
  // All that 徐晃 needs for a fifth star,
  [104010, 64, 3],
  [104010],
  [104020, 20, 1],
  // 黄盖 for a sixth,
  [305110],
  [304020],
  [305030, 42, 2],
  // and 吕布 for a seventh; 关羽 lacks one hero of 蜀 for a sixth.
  [405020],
  [405040, 40, 2],
  [405050],
  [205040],
  [204030],
  // Others of four and five stars
  [LOCKED_HERO, 76, 3],
  [305050, 30, 1],
  [105020, 60, 3],
  [105070, 35, 1],
  [105100],
  [405060, 55, 2],
  [204010, 48, 2],
  [204050],
  [304010, 24, 1],
  [304030],
  [404010, 20],
  [404020],
  [104060, 38, 1],
  // Up to three stars
  [103010, 58, 2],
  [103020, 20, 1],
  [103030],
  [102010, 40, 2],
  [102020],
  [101010, 12],
  [203010, 45, 2],
  [203020],
  [203030, 16],
  [202010],
  [202020, 25, 1],
  [201010],
  [303010, 36, 1],
  [303020],
  [302010],
  [301010, 20],
  [403010, 22, 1],
  [403020],
  [402010, 9],
  [401010],
];

const grown = ([base_id, lev = 1, stage = 0, star = SHEETS.get(base_id)!.star]: Entry): Growth => ({ base_id, lev, stage, star });

export const STARTING_LINE_UP = LINE_UP.map(grown);
export const STARTING_RESERVE = RESERVE.map(grown);

/** The only one who stands by a newcomer. */
export const NEWCOMERS_HERO = grown([204060, 5]);

const SET = 10;
/** Worn pieces have ids below those of the bag's goods. */
const worn = (id: number, base_id: number, pos: number, exattr: Worn['exattr'] = []): Worn => ({ id, base_id, pos, exattr });

/** What the line-up wears, by place; the others have yet to be dressed. */
export const STARTING_GEAR: readonly Partial<Gear>[] = [
  {
    eqm_list: [1, 2, 3, 4].map((slot) => worn(slot, equipmentId(SET, slot), slot)),
    weapon_list: [
      worn(5, weaponId(STARTING_LINE_UP[0].base_id), 1, [
        { type: IEquipAttrType.ex_hero_weapon_stren, target: 0, value: 12, desc: '' },
      ]),
    ],
    jinnang_list: [worn(6, 9050120, 1), worn(7, 9040010, 2)],
  },
  { jinnang_list: [worn(8, 9050140, 1), worn(9, 9030050, 2)] },
];

export const STARTING_POWER = STARTING_LINE_UP.reduce((sum, hero, i) => sum + worthOf({ ...hero, ...STARTING_GEAR[i] }).fc, 0);
