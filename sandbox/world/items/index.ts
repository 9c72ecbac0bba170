/** Everything that a player can own. */
import { itemData, type ItemDataConfig } from '../../../src/common/tables/playerTables';
import { byKey } from '../awards';
import { sample } from '../sample';
import { TITLES } from './titles';
import { ARTIFACTS } from './artifacts';
import { CARDS } from './cards';
import { CURRENCIES } from './currencies';
import { EQUIPMENT } from './equipment';
import { FRAGMENTS } from './fragments';
import { GIFTS } from './gifts';
import { type Goods, itemRow } from './goods';
import { MATERIALS } from './materials';
import { SEALS } from './seals';
import { SILK_BAGS } from './silkBags';
import { DIVINE_WEAPONS } from './weapons';

export { COMPOSITIONS } from './compositions';
export type { Goods };

export const GOODS: Goods[] = [
  ...CURRENCIES,
  ...MATERIALS,
  ...GIFTS,
  ...CARDS,
  ...EQUIPMENT,
  ...DIVINE_WEAPONS,
  ...SEALS,
  ...SILK_BAGS,
  ...FRAGMENTS,
  ...ARTIFACTS,
  ...TITLES,
];

/** The catalogue, by base id. */
export const ITEMS: Record<string, ItemDataConfig> = byKey(GOODS, ({ id }) => id, itemRow);

export const tables = [sample(itemData, () => ({ get_data: ITEMS }))];
