import { guardPower, LAST_SHIP } from '../../../world/expedition';
import { range } from '../../../world/awards';
import { peopleOn, type Profile, profileOf } from '../../people';
import type { Player } from '../../Player';
import { fullLivesOf, type Lives } from '../fights/records';
import { withPower } from '../fights/teams';

/** Who holds a ship, and what is left of his heroes. */
export interface Guard {
  id: number;
  team: Profile;
  fullLives: ReadonlyMap<number, number>;
  lives: Lives;
  isBeaten: boolean;
}

/** Other people of the player's server: for each ship the one whose own power comes nearest, as strong as the ship demands. */
export function guardsFor(player: Player, difficulty: number): Guard[] {
  const people = peopleOn(player.role.zone_id).map((id) => profileOf(id, player.world)!);
  return range(1, LAST_SHIP).map((id) => {
    const power = guardPower(difficulty, id);
    const far = ({ fc }: Profile) => Math.abs(fc - power);
    const nearest = people.reduce((best, one) => (far(one) < far(best) ? one : best));
    people.splice(people.indexOf(nearest), 1);
    const team = { ...nearest, fc: Math.round(power), hero_list: withPower(nearest.hero_list, power) };
    return { id, team, fullLives: fullLivesOf(team), lives: new Map(), isBeaten: false };
  });
}
