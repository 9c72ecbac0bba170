import type { Comparison } from '../../core/utils/sorting';
import type { List } from '../../engine/ui/List';
import type { RewardVo } from '../items/RewardVo';

/** How far a task is, or a chest. */
export enum ETaskState {
  doing = 0,
  /** Reached: its reward waits. */
  finish = 1,
  gain = 2,
}

/** Something to reach, as the pages of the window list it. */
export interface Goal {
  id: number;
  name: string;
  /** More about it, beside what it gives. */
  note?: string;
  /** What must come first: it stands in the place of the way there. */
  waitsFor?: string | undefined;
  progress: number;
  target: number;
  rewards: readonly RewardVo[];
  state: ETaskState;
  /** How far the player came stays there once he has had the reward. */
  keepsProgress?: boolean;
  /** Leads to where the player gets on with it. */
  go(): void;
  claim(): void;
}

const placeOf = ({ status }: { status: number }): number =>
  status === ETaskState.finish ? 0 : status === ETaskState.gain ? 2 : 1;

/** What waits for the player comes first, what he has had comes last; among equals `tie` decides, or else their order. */
export const byState = <One extends { status: number }>(list: readonly One[], tie?: Comparison<One>): One[] =>
  [...list].sort((a, b) => placeOf(a) - placeOf(b) || (tie?.(a, b) ?? 0));

/**
 * The rows of an open page: who stands there stays in his place, so that nothing moves away under a finger. What is new
 * stands on top when it can be claimed, and else below.
 */
export function inPlace(shown: readonly Goal[], goals: readonly Goal[]): Goal[] {
  const kept = shown.flatMap(({ id }) => goals.find((goal) => goal.id === id) ?? []);
  const added = goals.filter((goal) => !kept.includes(goal));
  const isDue = ({ state }: Goal) => state === ETaskState.finish;
  return [...added.filter(isDue), ...kept, ...added.filter((goal) => !isDue(goal))];
}

/** A page's goals as they are now, each in its place. */
export const refreshGoals = (list: List, goals: readonly Goal[]): void =>
  list.refresh(inPlace(list.shown as readonly Goal[], goals));
