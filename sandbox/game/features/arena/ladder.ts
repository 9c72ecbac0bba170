import { EFunOpenLevel } from '../../../../src/common/global/GlobalConst';
import { PEOPLE, peopleOn, profileOf, zoneOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { Ranking } from '../../ServerFeature';
import { partOfWorld, type World } from '../../World';

/** Nobody has fewer points. */
export const LEAST = 1000;
const MOST_ABOVE = 1000;
/** After a season everybody keeps this share of his points. */
const KEPT = 0.7;
const WEEK = 7 * 86_400;
/** The sample player's points when he comes here. */
const SAMPLE_POINTS = 1050;

/** A player's points, and those with which he began the season: among equals they decide. */
const standingOf = partOf(({ isNewcomer }) => ({
  points: isNewcomer ? LEAST : SAMPLE_POINTS,
  before: isNewcomer ? 0 : SAMPLE_POINTS,
}));

/** When everybody's points fell for the last time, and what fights with players have changed since for others. */
const seasonOf = partOfWorld(() => ({ fell: undefined as number | undefined, changes: new Map<number, number>() }));

/** What a server's people usually have, by their ids: the stronger one is, the more. */
const usual = new Map<number, ReadonlyMap<number, number>>();

function usualPoints(id: number, world: World): number {
  const zone = zoneOf(id);
  if (!usual.has(zone)) {
    const strongest = peopleOn(zone)
      .map((one) => ({ one, power: profileOf(one, world)!.fc }))
      .sort((a, b) => b.power - a.power);
    const points = (i: number) => LEAST + MOST_ABOVE * ((PEOPLE - 1 - i) / (PEOPLE - 1)) ** 3;
    usual.set(zone, new Map(strongest.map(({ one }, i) => [one, points(i)])));
  }
  return usual.get(zone)!.get(id)!;
}

/** Who isn't a player climbs back evenly in the week after the fall. */
export function pointsOf(id: number, world: World): number {
  const player = world.findById(id);
  if (player) return standingOf(player).points;
  const { fell, changes } = seasonOf(world);
  const goal = usualPoints(id, world);
  const start = Math.max(goal * KEPT, LEAST);
  const share = fell === undefined ? 1 : Math.min((world.now() - fell) / WEEK, 1);
  return Math.max(Math.round(start + (goal - start) * share) + (changes.get(id) ?? 0), LEAST);
}

export function changePoints(id: number, by: number, world: World): void {
  const player = world.findById(id);
  const { changes } = seasonOf(world);
  if (player) standingOf(player).points += by;
  else changes.set(id, (changes.get(id) ?? 0) + by);
}

/** A season's points are worth less in the next one. */
export function letPointsFall(world: World): void {
  const season = seasonOf(world);
  season.fell = world.now();
  season.changes.clear();
  for (const player of world.players) {
    const standing = standingOf(player);
    standing.before = standing.points;
    standing.points = Math.max(Math.round(standing.points * KEPT), LEAST);
  }
}

export const isInArena = ({ role }: Player): boolean => role.lev >= EFunOpenLevel.arena;

export const byPoints: Ranking = (id, world) => {
  const player = world.findById(id);
  if (!player) return { val1: pointsOf(id, world), val2: usualPoints(id, world) };
  return isInArena(player) ? { val1: pointsOf(id, world), val2: standingOf(player).before } : undefined;
};

/** Puts a player before whoever has as many points. */
export const setStanding = (player: Player, points: number, before: number): void =>
  void Object.assign(standingOf(player), { points, before });
