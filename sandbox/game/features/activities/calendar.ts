import { activityIds, activityStatus } from '../../../../src/features/activities/DesenoActivityConst';
import { TOKENS } from '../../../world/activities';
import { midnight, nextWeek } from '../../Clock';
import type { Player } from '../../Player';
import { partOfWorld, type World } from '../../World';

/** Days of the server, both included; and after how many they come again. */
interface Days {
  from: number;
  to?: number;
  every?: number;
  /** Operators can bring festivals forward, all together. */
  isFestival?: true;
}

const FORTNIGHTLY: Days = { from: 5, to: 11, every: 14 };
const DAY = 86_400;
/** Markets sell for two days more, and so does the lucky beast. */
const SALE = 2 * DAY;

/** Three festivals follow each other, a week each, from this day on; then the first one comes again. */
const FIRST_FESTIVAL = 5;
const WEEK = 7;
const FESTIVALS = 3;

/** In these days of a festival, counted from 1. */
const festival = (number: 1 | 2 | 3, from = 1, to = WEEK): Days => {
  const before = FIRST_FESTIVAL - 1 + (number - 1) * WEEK;
  return { from: before + from, to: before + to, every: FESTIVALS * WEEK, isFestival: true };
};

const CALENDAR: Readonly<Partial<Record<activityIds, readonly Days[]>>> = {
  [activityIds.activity_id2]: [{ from: 1, to: 14 }],
  [activityIds.activity_id3]: [FORTNIGHTLY],
  [activityIds.activity_id5]: [{ from: 1 }],
  [activityIds.activity_id6]: [{ from: 1, to: 7 }],
  [activityIds.activity_id7]: [FORTNIGHTLY],
  [activityIds.activity_id1301]: [FORTNIGHTLY],
  [activityIds.activity_id1401]: [FORTNIGHTLY],
  [activityIds.activity_id1501]: [FORTNIGHTLY],
  [activityIds.activity_id2401]: [FORTNIGHTLY],
  // Its shop closes with the festival's window.
  [activityIds.activity_id103]: [festival(1, 1, 5)],
  [activityIds.activity_id1901]: [festival(1)],
  [activityIds.activity_id1902]: [festival(2), festival(3)],
  [activityIds.activity_id1801]: [festival(1), festival(3)],
  [activityIds.activity_id1701]: [festival(2)],
  [activityIds.activity_id2901]: [festival(1)],
  [activityIds.activity_id1002]: [festival(1, 1, 3)],
  [activityIds.activity_id1004]: [festival(1, 4)],
  [activityIds.activity_id1001]: [festival(2, 1, 3), festival(3, 1, 3)],
  [activityIds.activity_id1003]: [festival(2, 4), festival(3, 4)],
  [activityIds.activity_id2601]: [festival(2)],
  [activityIds.activity_id802]: [festival(1)],
  [activityIds.activity_id801]: [festival(2), festival(3)],
  [activityIds.activity_id2801]: [festival(1)],
  [activityIds.activity_id2001]: [festival(1)],
  [activityIds.activity_id1102]: [festival(2), festival(3)],
  [activityIds.activity_id2002]: [festival(2), festival(3)],
  [activityIds.activity_id2501]: [festival(2)],
  [activityIds.activity_id2201]: [festival(3)],
  [activityIds.activity_id1201]: [festival(1)],
  [activityIds.activity_id1602]: [festival(3)],
  [activityIds.activity_id1603]: [festival(2)],
  // On earlier days the town would have no room for its icon.
  [activityIds.activity_id2701]: [festival(1, WEEK), festival(2, WEEK), festival(3, WEEK)],
};

/** The client keeps one state for all of a row: only one of them is ever open. */
const EXCLUSIVE: readonly (readonly activityIds[])[] = [
  [activityIds.activity_id801, activityIds.activity_id802],
  [activityIds.activity_id1001, activityIds.activity_id1002, activityIds.activity_id1003, activityIds.activity_id1004],
  [activityIds.activity_id1602, activityIds.activity_id1603],
  [activityIds.activity_id1901, activityIds.activity_id1902],
  [activityIds.activity_id2001, activityIds.activity_id2002],
];

/** All that there can be; operators open the other markets. */
export const ACTIVITIES: readonly activityIds[] = [
  ...new Set([...Object.keys(CALENDAR), ...Object.keys(TOKENS)].map((id) => Number(id) as activityIds)),
];

export interface Round {
  start: number;
  end: number;
}

/** What operators have opened and closed, by server and activity. */
const spoken = partOfWorld(() => new Map<string, Round>());

/** By how many days operators have brought the festivals forward, by server. */
const broughtForward = partOfWorld(() => new Map<number, number>());

function planned(world: World, zone: number, id: number, time: number): Round | undefined {
  const rounds = (CALENDAR[id as activityIds] ?? []).flatMap((days) => roundIn(days, world, zone, time) ?? []);
  return rounds.reduce<Round | undefined>((last, round) => (last && last.start > round.start ? last : round), undefined);
}

function roundIn({ from, to, every, isFestival }: Days, world: World, zone: number, time: number): Round | undefined {
  const opened = world.openedAt(zone);
  const sooner = isFestival ? (broughtForward(world).get(zone) ?? 0) : 0;
  const today = world.dayOn(zone, time) + sooner;
  if (today < from) return undefined;
  const before = (every ? Math.floor((today - from) / every) * every : 0) - sooner;
  return { start: midnight(opened, from - 1 + before), end: to ? midnight(opened, to + before) : nextWeek(time) };
}

/** The round that runs on a server, or else the last one. */
export function roundOn(world: World, zone: number, id: number, time = world.now()): Round | undefined {
  const plan = planned(world, zone, id, time);
  const word = spoken(world).get(`${zone} ${id}`);
  return word && (!plan || word.start >= plan.start) ? word : plan;
}

export const roundOf = ({ world, role }: Player, id: number, time?: number): Round | undefined =>
  roundOn(world, role.zone_id, id, time);

const hasSale = (id: number): boolean => id in TOKENS || id === activityIds.activity_id2201;
export const closingTime = (id: number, { end }: Round): number => (hasSale(id) ? end + SALE : end);

export function statusOf(player: Player, id: number, time = player.world.now()): activityStatus {
  const round = roundOf(player, id, time);
  if (!round || time >= closingTime(id, round)) return activityStatus.close2;
  return time < round.end ? activityStatus.open : activityStatus.end;
}

export const isRunning = (player: Player, id: activityIds): boolean => statusOf(player, id) === activityStatus.open;

/** Opens an activity until the midnight after so many days, or ends it now. What it excludes ends, or comes after it. */
export function setRound({ world, role: { zone_id: zone } }: Player, id: number, days: number): boolean {
  const now = world.now();
  const say = (one: number, round: Round) => spoken(world).set(`${zone} ${one}`, round);
  const runningRound = (one: number) => {
    const round = roundOn(world, zone, one);
    return round && now < round.end ? round : undefined;
  };
  const round = runningRound(id);
  if (!days && !round) return false;
  let end = now;
  if (days) {
    const excluded = EXCLUSIVE.find((row) => row.includes(id))?.filter((one) => one !== id) ?? [];
    for (const one of excluded) {
      const other = runningRound(one);
      if (other) say(one, { start: other.start, end: now });
    }
    const begins = (day: number) =>
      excluded.some((one) => planned(world, zone, one, midnight(now, day))?.start === midnight(now, day));
    let last = 1;
    while (last < days && !begins(last)) last++;
    end = midnight(now, last);
  }
  say(id, { start: round?.start ?? now, end });
  return true;
}

/** The festival with this number begins today, and the others follow it. */
export function beginFestival({ world, role: { zone_id: zone } }: Player, number: number): boolean {
  if (!(number >= 1 && number <= FESTIVALS)) return false;
  broughtForward(world).set(zone, FIRST_FESTIVAL + (FESTIVALS + number - 1) * WEEK - world.dayOn(zone));
  for (const [id, days] of Object.entries(CALENDAR)) if (days[0].isFestival) spoken(world).delete(`${zone} ${id}`);
  return true;
}
