import { IEquipAttrType } from '../../src/player/bag/BackpackConst';
import { sealId } from '../world/seals';
import { fragmentNeeds } from './goodsRules';

/**
 * What a new player finds in the bag: some of every kind, as after some weeks of play. Base id and quantity. What only one
 * feature needs its `begins` gives.
 */
export const STARTING_GOODS: readonly (readonly [baseId: number, quantity: number])[] = [
  // Tokens, materials and potions
  [1000050, 1860],
  [1000090, 12],
  [1000100, 15],
  [1000110, 9],
  [1000150, 60],
  [1000160, 18],
  [1000030, 240],
  [1002030, 67],
  [1002050, 4],
  [1002060, 400],
  [1003010, 88],
  [1003020, 23],
  [1003030, 6],
  [1003070, 5],
  // Gifts and cards
  [1001020, 3],
  [2000001, 14],
  [2000003, 5],
  [2000004, 1],
  [2000005, 2],
  [2000006, 1],
  [2000008, 3],
  [2000022, 2],
  [8001010, 1],
  // Equipment
  [5001010, 12],
  [5002030, 9],
  [5003020, 16],
  [5004010, 7],
  [5005030, 8],
  [5006010, 5],
  [5007020, 6],
  [5008040, 3],
  [5009010, 4],
  [5010030, 2],
  [5011020, 2],
  [5012010, 1],
  [5013010, 1],
  // Seals and war drums
  ...[1, 2, 3, 4, 5].flatMap((colour) => [3, 4].map((line) => [sealId(colour, line), 10] as const)),
  // Hero fragments: some complete, some not
  [205040, fragmentNeeds(205040) * 2 + 14],
  [205050, fragmentNeeds(205050) - 12],
  [305010, 26],
  [105010, 8],
  [204010, fragmentNeeds(204010) + 3],
  [100070, 64],
  [100020, 35],
  // Divine weapons
  [11205010, 2],
  [11205040, 1],
  [11405020, 1],
  // Silk bags
  [9030020, 2],
  [9040160, 2],
  [9050050, 3],
  [9050060, 1],
  [9050070, 1],
  [9050100, 1],
  [9050160, 1],
  [9060030, 2],
  // Fragments of god animals
  [14020010, 46],
  [14030020, 17],
  // A title
  [3000015, 1],
];

const made = (base_id: number, type: IEquipAttrType, value: number) => ({
  base_id,
  exattr: [{ type, target: 0, value, desc: '' }],
});

/** Gear on which something was spent: worn together, the drum's next step makes its hero a master. */
export const STARTING_PIECES = [
  made(11205010, IEquipAttrType.ex_hero_weapon_stren, 15),
  made(sealId(4, 3), IEquipAttrType.ex_hero_seal_stren, 5),
  made(sealId(4, 4), IEquipAttrType.ex_hero_seal_stren, 4),
];

export const NEWCOMERS_GOODS: typeof STARTING_GOODS = [[5001010, 1]];
