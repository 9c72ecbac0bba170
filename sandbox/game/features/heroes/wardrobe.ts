import type { Player } from '../../Player';
import type { Item } from '../../Storages';
import { itemsChanged, takeItems } from '../../wealth';
import type { Gear, Worn } from './gearWorth';

/** Puts a piece that was worn back into the bag, with all that was spent on it. */
const store = (player: Player, { base_id, exattr }: Worn): void => itemsChanged(player, player.storages.add(base_id, 1, exattr));

/** Takes off what a hero wears in a place; false when there is nothing. */
export function takeOff(player: Player, hero: Gear, list: keyof Gear, pos: number): boolean {
  const worn = hero[list].find((piece) => piece.pos === pos);
  if (!worn) return false;
  hero[list] = hero[list].filter((piece) => piece !== worn);
  store(player, worn);
  return true;
}

/** Puts a piece on a hero; what was worn there comes back. */
export function wear(player: Player, hero: Gear, list: keyof Gear, piece: Worn): void {
  takeOff(player, hero, list, piece.pos);
  hero[list] = [...hero[list], piece].sort((a, b) => a.pos - b.pos);
}

/** The same with a piece of the bag. */
export function putOn(player: Player, hero: Gear, list: keyof Gear, pos: number, item: Item): void {
  const { base_id, exattr } = item;
  takeItems(player, [{ item, quantity: 1 }]);
  wear(player, hero, list, { id: player.storages.newId(), base_id, pos, exattr });
}

export const allWornBy = ({ eqm_list, weapon_list, jinnang_list, seal_list }: Gear): Worn[] => [
  ...eqm_list,
  ...weapon_list,
  ...jinnang_list,
  ...seal_list,
];

/** All that a hero wears comes back. */
export function undress(player: Player, hero: Gear): void {
  for (const worn of allWornBy(hero)) store(player, worn);
  Object.assign(hero, { eqm_list: [], weapon_list: [], jinnang_list: [], seal_list: [] } satisfies Gear);
}
