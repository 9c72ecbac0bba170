import { activityIds, activityStatus } from '../../../../src/features/activities/DesenoActivityConst';
import { TOKENS } from '../../../world/activities';
import { dayOf, nextWeek } from '../../Clock';
import type { Player } from '../../Player';
import { partOfWorld, type World } from '../../World';

/** Days of the server, both included; and after how many they come again. */
interface Days {
  from: number;
  to?: number;
  every?: number;
}

const FORTNIGHTLY: Days = { from: 5, to: 11, every: 14 };
const DAY = 86_400;
/** Markets sell for two days more. */
const SALE = 2 * DAY;

const CALENDAR: Readonly<Partial<Record<activityIds, Days>>> = {
  [activityIds.activity_id2]: { from: 1, to: 14 },
  [activityIds.activity_id3]: FORTNIGHTLY,
  [activityIds.activity_id5]: { from: 1 },
  [activityIds.activity_id6]: { from: 1, to: 7 },
  [activityIds.activity_id7]: FORTNIGHTLY,
  [activityIds.activity_id1301]: FORTNIGHTLY,
  [activityIds.activity_id1401]: FORTNIGHTLY,
  [activityIds.activity_id1501]: FORTNIGHTLY,
  [activityIds.activity_id2401]: FORTNIGHTLY,
};

/** All that there can be; operators open the other markets. */
export const ACTIVITIES: readonly activityIds[] = [
  ...new Set([...Object.keys(CALENDAR), ...Object.keys(TOKENS)].map((id) => Number(id) as activityIds)),
];

export interface Round {
  start: number;
  end: number;
}

/** The midnight at which so many days after another one end. */
export function midnight(time: number, days: number): number {
  const date = new Date(time * 1000);
  date.setDate(date.getDate() + days);
  return date.setHours(0, 0, 0, 0) / 1000;
}

/** What operators have opened and closed, by server and activity. */
const spoken = partOfWorld(() => new Map<string, Round>());

function planned(world: World, zone: number, id: number, time: number): Round | undefined {
  const days = CALENDAR[id as activityIds];
  const opened = world.openedAt(zone);
  const today = dayOf(time) - dayOf(opened) + 1;
  if (!days || today < days.from) return undefined;
  const { from, to, every } = days;
  const before = every ? Math.floor((today - from) / every) * every : 0;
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

export const closingTime = (id: number, { end }: Round): number => (id in TOKENS ? end + SALE : end);

export function statusOf(player: Player, id: number, time = player.world.now()): activityStatus {
  const round = roundOf(player, id, time);
  if (!round || time >= closingTime(id, round)) return activityStatus.close2;
  return time < round.end ? activityStatus.open : activityStatus.end;
}

export const isRunning = (player: Player, id: activityIds): boolean => statusOf(player, id) === activityStatus.open;

/** Opens an activity until the midnight after so many days, or ends it now. */
export function setRound({ world, role }: Player, id: number, days: number): boolean {
  const now = world.now();
  const round = roundOn(world, role.zone_id, id);
  const runs = round !== undefined && now < round.end;
  if (!days && !runs) return false;
  spoken(world).set(`${role.zone_id} ${id}`, { start: runs ? round.start : now, end: days ? midnight(now, days) : now });
  return true;
}
