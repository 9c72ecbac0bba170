import type { Received } from '../../net/received';
import { ETaskState } from '../../player/goals/Goal';
import { type RewardVo, rewardsIn } from '../../player/items/RewardVo';
import { idsIn, rowsOf, today } from './activityRows';
import { accDayChargeData, activityAccChargeData, activityTaxData } from './activityTables';

/** Something to reach in an activity: a number of levies, or of yuan. */
export interface Target {
  /** As it is claimed. */
  id: number;
  name?: string;
  times: number;
  status: ETaskState;
  rewards: readonly RewardVo[];
}

const stateOf = (isTaken: boolean, isReached: boolean): ETaskState =>
  isTaken ? ETaskState.gain : isReached ? ETaskState.finish : ETaskState.doing;

export function levyTargets({ activity_id, task_list, tax_times }: Received<19021>): Target[] {
  const rows = rowsOf(activityTaxData, '2').filter((row) => row.activity_id === activity_id);
  return rows.map(({ id, name, client_value: times, award }) => {
    const isTaken = task_list.some(({ task_id }) => task_id === id);
    return { id, name, times, status: stateOf(isTaken, tax_times >= times), rewards: rewardsIn(award) };
  });
}

export function paymentTargets({ task_list, acc_charge }: Received<19028>): Target[] {
  const ids = idsIn(today(rowsOf(activityAccChargeData, '1'))?.task_id_list);
  const rows = rowsOf(activityAccChargeData, '2').filter(({ id }) => ids.includes(id));
  return rows.map(({ id, value: times, award }) => {
    const isTaken = task_list.some(({ task_id }) => task_id === id);
    return { id, times, status: stateOf(isTaken, acc_charge >= times), rewards: rewardsIn(award) };
  });
}

export function dayTargets({ cycle, days, reward_his }: Received<19101>): Target[] {
  const rows = rowsOf(accDayChargeData, '1').filter((row) => row.cycle_start <= cycle && cycle <= row.cycle_end);
  return rows.map(({ id, day: times, award }) => {
    const isTaken = reward_his.some((one) => one.id === id);
    return { id, times, status: stateOf(isTaken, days >= times), rewards: rewardsIn(award) };
  });
}

export const raceTargets = ({ list }: Received<19043>): Target[] =>
  list
    .map(({ times, status, items }) => ({ id: times, times, status, rewards: items.map((item) => ({ bind: 1, ...item })) }))
    .sort((a, b) => a.times - b.times);
