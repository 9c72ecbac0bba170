/** Everything that a player can own. */
import type { IconLook } from '../../../artwork/icons/look';
import type { ItemDataConfig } from '../../../src/player/playerTables';
import { TITLES } from './titles';
import { ARTIFACTS } from './artifacts';
import { CARDS } from './cards';
import { CURRENCIES } from './currencies';
import { EQUIPMENT, equipmentSets } from './equipment';
import { fragmentCompositions, FRAGMENTS } from './fragments';
import { GIFTS } from './gifts';
import { type Goods, itemRow } from './goods';
import { MATERIALS } from './materials';
import { SEALS } from './seals';
import { SILK_BAGS, silkBagTable } from './silkBags';
import { DIVINE_WEAPONS } from './weapons';

export type { Goods };

export const GOODS: Goods[] = [
  ...CURRENCIES, ...MATERIALS, ...GIFTS, ...CARDS, ...EQUIPMENT, ...DIVINE_WEAPONS, ...SEALS, ...SILK_BAGS,
  ...FRAGMENTS, ...ARTIFACTS, ...TITLES,
];

/** The catalogue, by base id. */
export const ITEMS: Record<string, ItemDataConfig> = Object.fromEntries(GOODS.map((goods) => [goods.id, itemRow(goods)]));
/** What the pictures of the catalogue show, by the number in the column `icon`. */
export const ITEM_LOOKS: Record<string, IconLook> = Object.fromEntries(GOODS.map(({ id, look }) => [id, look]));

export const EQUIPMENT_SETS = equipmentSets();
export const COMPOSITIONS = fragmentCompositions();
export { silkBagTable };
