import { combData, type CombRecipe, type CombTable } from '../../../src/common/tables/playerTables';
import { awards, byKey, item, money, range } from '../awards';
import { sample } from '../sample';
import { sealId } from '../seals';
import { equipmentId } from './equipment';
import { fragmentCompositions } from './fragments';
import { GROUP } from './goods';

const KIND = { equipment: 1, seal: 2 };

const recipe = (type1: number, type2: number, material: number, num: number, coin: number, result: number): CombRecipe => ({
  type1,
  type2,
  loss: awards(item('loss', material, num)),
  currency_loss: awards(money('loss', 'coin', coin)),
  gain: awards(item('gain', result, 1)),
});

/** What the smith takes for a piece of the second tier, of the third and so on; and for a seal of the next colour. */
const EQUIPMENT_PRICES = [
  1056, 2323, 4994, 10487, 21498, 42996, 83842, 155107, 286947, 487809, 780494, 1170741, 1639037, 2294651, 2753581, 3166618,
];
const SEAL_PRICES = [100000, 300000, 900000, 2700000];

const equipment = range(1, 4).flatMap((slot) =>
  EQUIPMENT_PRICES.map((coin, i) => recipe(slot, KIND.equipment, equipmentId(i + 1, slot), 3, coin, equipmentId(i + 2, slot))),
);

const seals = SEAL_PRICES.flatMap((coin, i) =>
  range(1, 8).map((line) => recipe(Math.ceil(line / 2), KIND.seal, sealId(i + 1, line), 4, coin, sealId(i + 2, line))),
);

/** The last two plans are in no chest: they are sewn of three others. */
const SEWN = [9060010, 9060020];
const RED = 3;

export const COMPOSITIONS: CombTable = {
  '1': Object.fromEntries([...equipment, ...seals].map((row, i) => [i + 1, row])),
  '5': byKey(
    SEWN,
    (id) => id,
    () => ({ num: 3, group: GROUP.silkBag, type: RED, currency_loss: awards(money('loss', 'coin', 10000000)) }),
  ),
  ...fragmentCompositions(),
};

export const tables = [sample(combData, () => COMPOSITIONS)];
