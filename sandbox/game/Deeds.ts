import { EAchieveType } from '../../src/player/goals/EAchieveType';
import { bestStageOf } from '../world/trial';
import { type DeedKind, EDeed } from '../world/deeds';
import { dayOf } from './Clock';
import { STARTING_LINE_UP, STARTING_POWER } from './features/heroes/startingHeroes';
import { START_LEVEL } from './RoleState';

/** What the sample player had done before he came here. */
const PAST: Partial<Record<DeedKind, number>> = {
  [EAchieveType.fightValue]: STARTING_POWER,
  [EAchieveType.level]: START_LEVEL,
  [EAchieveType.level1]: 57,
  [EAchieveType.trainFloor]: 64,
  [EAchieveType.heroFar]: bestStageOf(STARTING_POWER),
  [EAchieveType.heroLevel]: STARTING_LINE_UP[0].lev,
  [EAchieveType.haveFriend]: 18,
  [EAchieveType.traveList1]: 18,
  [EAchieveType.traveList2]: 46,
  [EAchieveType.arenaQueue1]: 40,
  [EAchieveType.haveStarHero1]: 12,
  [EAchieveType.synthHero]: 3,
};

const { level, fightValue, haveFriend, heroLevel, level1, trainFloor, heroFar, arenaPoint, arenaQueue } = EAchieveType;
/** Of these the highest value counts, of all others how often they were done. */
const RECORDS: readonly DeedKind[] = [
  ...[level, fightValue, haveFriend, heroLevel, level1, trainFloor, heroFar, arenaPoint, arenaQueue],
  ...[0, 1, 2].map((difficulty) => EDeed.expeditionStage + difficulty),
];

/** A row of a task table. */
interface Task {
  type: DeedKind;
  /** What is to be reached, where the player only sees whether it is. */
  value?: number;
  /** Up to where the player sees it count. */
  client_value: number;
}

/** The one count of what a player does, by kind: how often on each day, and the highest value ever reached. */
export class Deeds {
  private readonly days: Map<number, Map<DeedKind, number>>;
  private readonly records: Map<DeedKind, number>;

  constructor(isNewcomer: boolean) {
    const past = isNewcomer ? {} : PAST;
    this.days = new Map([[0, new Map(entries(past))]]);
    this.records = new Map(entries(past));
  }

  report(kind: DeedKind, value: number, now: number): void {
    const day = dayOf(now);
    const sums = this.days.get(day) ?? new Map<DeedKind, number>();
    this.days.set(day, sums.set(kind, (sums.get(kind) ?? 0) + value));
    this.records.set(kind, Math.max(this.records.get(kind) ?? 0, value));
  }

  /** How often since then, counted by whole days; ever, when no time is given. */
  sum(kind: DeedKind, since = 0): number {
    const first = since ? dayOf(since) : 0;
    return [...this.days].reduce((sum, [day, sums]) => (day >= first ? sum + (sums.get(kind) ?? 0) : sum), 0);
  }

  highest(kind: DeedKind): number {
    return this.records.get(kind) ?? 0;
  }

  /** How far a task is, as the player sees it; `since` as above. */
  progress({ type, client_value: goal, value = goal }: Task, since = 0): number {
    if (!RECORDS.includes(type)) return Math.min(this.sum(type, since), goal);
    const reached = this.highest(type);
    return value === goal ? Math.min(reached, goal) : reached >= value ? goal : 0;
  }
}

function entries(counts: typeof PAST): [DeedKind, number][] {
  return Object.entries(counts).map(([kind, count]) => [Number(kind), count]);
}
