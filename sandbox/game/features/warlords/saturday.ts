import { OTHER_ZONES, VETERANS_ZONE } from '../../../world/servers';
import { peopleOn, powerOf, strangersFrom } from '../../people';
import type { World } from '../../World';
import type { Evening } from './Evening';
import { warlords } from './ownServer';
import { winsOf } from './Tournament';

/** The servers that meet. */
export const ZONES = [VETERANS_ZONE, ...OTHER_ZONES];
/** So many come from each server. */
export const BEST = 4;
const [THURSDAY, FRIDAY] = [4, 5];
export const SATURDAY = 6;

export const takesPart = (zone: number): boolean => zone === VETERANS_ZONE;

const hourOn = (now: number, day: number, hour: number): number => {
  const time = new Date(now * 1000);
  time.setDate(time.getDate() + day - time.getDay());
  return time.setHours(hour, 0, 0, 0) / 1000;
};
/** The hours of the week that begins on Sunday: who comes is known, then who meets, and then it is fought. */
export const votesOpen = (now: number): number => hourOn(now, THURSDAY, 22);
export const groupsKnown = (now: number): number => hourOn(now, FRIDAY, 7);
export const startOf = (now: number): number => hourOn(now, SATURDAY, 21);

const strongest = (world: World, ids: readonly number[]): number[] =>
  [...ids].sort((a, b) => powerOf(b, world) - powerOf(a, world)).slice(0, BEST);

/** The best of the own server's last tournament, and of all others. */
export function entrantsOf(world: World, start = startOf(world.now())): number[] {
  // Who came before the world began nobody remembers.
  const own =
    start < world.startedAt
      ? strongest(world, peopleOn(VETERANS_ZONE))
      : (warlords.lastOf(world, VETERANS_ZONE)?.tournament.ranks ?? []).slice(0, BEST).map(({ id }) => id);
  return [...own, ...OTHER_ZONES.flatMap((zone) => strongest(world, strangersFrom(zone)))];
}

/** Later victories count more; then all their power together decides. */
export function scoresOf(evening: Evening): { zone_id: number; score: number }[] {
  const { tournament } = evening;
  const servers = new Map(ZONES.map((zone_id) => [zone_id, { zone_id, score: 0, fc: 0 }]));
  for (const { team } of tournament.entrants) servers.get(team.zone_id)!.fc += team.fc;
  tournament.fightUntil(evening.told());
  for (const match of tournament.matches) {
    const games = evening.gamesOf(match);
    const winner = match.sides.find((_, side) => winsOf(games, side) === match.needed);
    if (winner) servers.get(winner.team.zone_id)!.score += tournament.steps[match.first].stage - 1;
  }
  const ranked = [...servers.values()].sort((a, b) => b.score - a.score || b.fc - a.fc);
  return ranked.map(({ zone_id, score }) => ({ zone_id, score }));
}
