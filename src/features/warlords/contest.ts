import type { TableName } from '../../core/table';
import type { EActivityId } from '../../player/main/NCityConst';
import type { DescSection } from '../../player/tips/rules';
import type { warlordsKfIds } from './warlordsKfMessages';
import type { warlordsIds } from './warlordsMessages';
import type { ContestTable } from './warlordsTables';

/** The messages of either tournament, by what they say. */
export type ContestIds = {
  readonly [Kind in keyof typeof warlordsIds]: (typeof warlordsIds)[Kind] | (typeof warlordsKfIds)[Kind];
};

const HOUR = 21;
const DAY = 86_400;
const WEEK = 7;

/** All in which one tournament differs from another: the windows are the same. */
export interface Contest {
  ids: ContestIds;
  /** What the ranks bring. */
  table: TableName<ContestTable>;
  icon: EActivityId;
  /** Its windows, by what they show. */
  views: Readonly<Record<'main' | 'bet' | 'awards' | 'games' | 'result' | 'start' | 'end', string>>;
  /** Days of the week, 0 for Sunday; it begins at nine in the evening. */
  days: readonly number[];
  /** The day of the server from which on there are any. */
  firstDay: number;
  /** Days until the start that the champions' page speaks of, where that isn't the next one. */
  daysToShow?: (now: number) => number | undefined;
  /** When it takes place, in words. */
  schedule: string;
  /** What is said before "now" while it runs. */
  runningWords: string;
  /** What the countdown says before the day itself. */
  nextWords: string;
  /** After a date. */
  dayWord: string;
  /** Titles of the best four. */
  titles: readonly number[];
  /** Why somebody who never came has no match. */
  notQualified: string;
  /** Its name in the notice of its beginning. */
  name: string;
  rules: readonly DescSection[];
}

/** Server times are read on the calendar of the player's device. */
const dateOf = (seconds: number): Date => new Date(seconds * 1000);

/** Nine in the evening, so many days from now. */
export function eveningIn(now: number, days: number): number {
  return dateOf(now + days * DAY).setHours(HOUR, 0, 0, 0) / 1000;
}

/** Days until its day of the week, today included. */
export const daysUntilDay = ({ days: [day] }: Contest, now: number): number => (day - dateOf(now).getDay() + WEEK) % WEEK;

export const isContestDay = ({ days }: Contest, now: number): boolean => days.includes(dateOf(now).getDay());
export const isEvening = (now: number): boolean => dateOf(now).getHours() >= HOUR;

/** Days until the next one, as long as it hasn't begun. */
export function daysUntil({ days }: Contest, now: number): number {
  const today = dateOf(now).getDay();
  const first = isEvening(now) ? 1 : 0;
  return Math.min(...days.map((day) => ((day - today - first + 2 * WEEK) % WEEK) + first));
}

/** The day of the last one, today included. */
export function lastDate({ days }: Contest, now: number): string {
  const today = dateOf(now).getDay();
  const ago = Math.min(...days.map((day) => (today - day + WEEK) % WEEK));
  const date = dateOf(now - ago * DAY);
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ${HOUR}:00:00`;
}

export function monthAndDay({ dayWord }: Contest, seconds: number): string {
  const date = dateOf(seconds);
  return `${date.getMonth() + 1}月${date.getDate()}${dayWord}`;
}
