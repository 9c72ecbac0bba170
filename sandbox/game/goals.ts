/*
 * Measures an achievement in one of three ways: by the weakest weapon of the main line-up, by how
 * many heroes reach a threshold, or by the player's recorded deeds.
 */
import { IEquipAttrType } from '../../src/player/bag/BackpackConst';
import type { Count } from '../world/goals';
import { levelOf } from './features/heroes/gearWorth';
import { MAIN_LINE_UP, rosterOf } from './features/heroes/roster';
import type { Player } from './Player';

const PLACES = 6;

/** The lowest divine weapon of a full line-up. */
function lowestWeapon(player: Player): number {
  const roster = rosterOf(player);
  const levels = roster.lineUp(MAIN_LINE_UP).map(({ id }) => {
    const [weapon] = roster.find(id)?.weapon_list ?? [];
    return weapon ? levelOf(weapon, IEquipAttrType.ex_hero_weapon_stren) : 0;
  });
  // Five heroes count as 0 however good their weapons are. The check also keeps an empty line-up
  // from giving Infinity.
  return levels.length < PLACES ? 0 : Math.min(...levels);
}

/** How far a player is with what an achievement counts, up to its goal. */
export function progressOf(player: Player, count: Count, target: number): number {
  // All or nothing: with weapons at 15 and one at 4, a demand of 5 gives 0.
  if ('weapons' in count) return lowestWeapon(player) >= count.weapons ? target : 0;
  if ('heroes' in count) {
    const value = { stars: 'star', levels: 'lev' } as const;
    const reached = rosterOf(player).heroes.filter((hero) => hero[value[count.heroes]] >= count.atLeast);
    return Math.min(reached.length, target);
  }
  return player.deeds.progress({ type: count.deed, client_value: target, value: count.atLeast ?? target });
}
