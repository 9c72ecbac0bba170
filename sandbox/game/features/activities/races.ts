import { activityIds } from '../../../../src/features/activities/DesenoActivityConst';
import { RankType } from '../../../../src/features/rank/RankConst';
import { ETaskState } from '../../../../src/player/goals/Goal';
import { type Race, rewardOfPlace, roundOf as roundIdOf } from '../../../world/activities';
import type { Refusal } from '../../answers';
import { merged, type Reward } from '../../goodsRules';
import { sendMail } from '../../mail';
import { peopleOn, powerOf, zoneOf } from '../../people';
import { partOf, type Player } from '../../Player';
import type { Ranking, Standing } from '../../ServerFeature';
import { partOfWorld } from '../../World';
import { compare, ranked } from '../rankings';
import { roundOf, roundOn } from './calendar';

/** What the sample player has done in the races before he came here. */
const PAST: Readonly<Partial<Record<activityIds, number>>> = {
  [activityIds.activity_id3]: 4,
  [activityIds.activity_id1301]: 6,
  [activityIds.activity_id1401]: 3,
  [activityIds.activity_id1501]: 9,
  [activityIds.activity_id2401]: 2,
};
/** Where his two layers of the tomb have led him. */
const PAST_DEPTH = { val1: 20, val2: 34 };
const HOUR = 3600;

/** A player's part in one round of a race. */
class Run {
  readonly claimed = new Set<number>();
  /** Done before he came here. */
  before = 0;
  /** How deep he has come, where that is what counts. */
  deepest: Standing | undefined;
  /** What it came to when the race ended. */
  final: { count: number; points: number } | undefined;

  constructor(readonly start: number) {}
}

const runsOf = partOf(() => new Map<number, Run>());

function runOf(player: Player, { id }: Race): Run {
  const runs = runsOf(player);
  const { start, end } = roundOf(player, id) ?? { start: 0, end: 0 };
  const known = runs.get(id);
  if (known?.start === start) return known;
  const run = new Run(start);
  // Whoever comes when it is over has no part in it.
  if (player.world.now() >= end) run.final = { count: 0, points: 0 };
  else if (!known && !player.isNewcomer) {
    run.before = PAST[id] ?? 0;
    run.deepest = PAST_DEPTH;
  }
  runs.set(id, run);
  return run;
}

function done(player: Player, race: Race, kind = race.counts): number {
  const { before, start } = runOf(player, race);
  return before + player.deeds.sum(kind, start);
}

export const countOf = (player: Player, race: Race): number => runOf(player, race).final?.count ?? done(player, race);
const pointsOf = (player: Player, race: Race): number => runOf(player, race).final?.points ?? done(player, race, race.ranks);

const asRewards = (goods: readonly (readonly [number, number])[]): Reward[] => goods.map(([base_id, num]) => ({ base_id, num }));

/** The targets as the client lists them. */
export function targetsOf(player: Player, race: Race) {
  const count = countOf(player, race);
  const { claimed } = runOf(player, race);
  return race.targets.map(({ times, goods }) => ({
    times,
    status: claimed.has(times) ? ETaskState.gain : count >= times ? ETaskState.finish : ETaskState.doing,
    items: goods.map(([base_id, quantity]) => ({ base_id, quantity })),
  }));
}

export const stateOf = (player: Player, race: Race) => ({
  activity_id: race.id,
  unique_id: roundIdOf(race.id),
  times: countOf(player, race),
  list: targetsOf(player, race),
  end_time: roundOf(player, race.id)?.end ?? 0,
});

/** Returns what the target gives, or why it gives nothing. */
export function claimTarget(player: Player, race: Race | undefined, times: number): Reward[] | NonNullable<Refusal> {
  const target = race?.targets.find((one) => one.times === times);
  if (!race || !target || countOf(player, race) < times) return '目标尚未达成';
  const { claimed } = runOf(player, race);
  if (claimed.has(times)) return '该奖励已领取';
  claimed.add(times);
  return asRewards(target.goods);
}

// ---- Rankings

/** From the strongest on a server to the weakest, counted from 1. */
const strengthsOn = partOfWorld((world) => {
  const zones = new Map<number, Map<number, number>>();
  return (zone: number): Map<number, number> => {
    let places = zones.get(zone);
    if (!places) {
      const strongest = peopleOn(zone)
        .map((id) => ({ id, power: powerOf(id, world) }))
        .sort((a, b) => b.power - a.power);
      zones.set(zone, (places = new Map(strongest.map(({ id }, i) => [id, i + 1]))));
    }
    return places;
  };
});

const standingInTomb: Ranking = (id, world, time) => world.features.rankings.get(String(RankType.adventure))?.(id, world, time);

/** The tomb begins anew every other day; its race remembers the best of them. */
const depthRanking =
  (race: Race): Ranking =>
  (id, world, time) => {
    const player = world.findById(id);
    return player ? runOf(player, race).deepest : standingInTomb(id, world, time);
  };

/** The player has left a layer of the tomb. */
export function noteDepth(player: Player, race: Race): void {
  const run = runOf(player, race);
  const now = standingInTomb(player.id, player.world, player.world.now());
  if (now && !(run.deepest && compare(run.deepest, now) <= 0)) run.deepest = now;
}

/** Others do more the stronger they are, hour by hour. */
export const rankingOf = (race: Race): Ranking => (race.top ? rankingUpTo(race.top, race) : depthRanking(race));

const rankingUpTo =
  (top: number, race: Race): Ranking =>
  (id, world, time) => {
    const player = world.findById(id);
    if (player) {
      const val1 = pointsOf(player, race);
      return val1 ? { val1 } : undefined;
    }
    const zone = zoneOf(id);
    const round = roundOn(world, zone, race.id, time);
    if (!round) return undefined;
    const places = strengthsOn(world)(zone);
    const share = Math.floor((Math.min(time, round.end) - round.start) / HOUR) / ((round.end - round.start) / HOUR);
    const val1 = Math.floor(top * ((places.size + 1 - places.get(id)!) / places.size) ** 3 * share);
    return val1 ? { val1 } : undefined;
  };

/** The race is over: what was reached and not claimed comes by mail, and so does what the place brings. */
export function endRace(player: Player, race: Race): void {
  const run = runOf(player, race);
  if (run.final) return;
  const round = roundOf(player, race.id)!;
  run.final = { count: done(player, race), points: done(player, race, race.ranks) };
  const due = race.targets.filter(({ times }) => run.final!.count >= times && !run.claimed.has(times));
  for (const { times } of due) run.claimed.add(times);
  if (due.length) {
    const goods = merged(due.flatMap(({ goods }) => asRewards(goods)));
    sendMail(player, `${race.name}目标奖励`, '活动已经结束，主公尚未领取的目标奖励请查收。', goods);
  }
  const place = ranked(player, rankingOf(race), round.end).findIndex(({ id }) => id === player.id) + 1;
  if (place) {
    sendMail(player, `${race.name}排行奖励`, `活动已经结束，主公位列第${place}名，奖励请查收。`, asRewards(rewardOfPlace(place)));
  }
}
