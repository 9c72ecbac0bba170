import type { AwardList } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

export interface TrialStageRow {
  id: number;
  name: string;
  /** Who waits there. */
  unit_id: number;
  award: AwardList;
}

/** What the first victory at a stage brings, to be claimed once. */
export interface TrialFirstClearRow {
  award: AwardList;
}

/** What places in the day's ranking bring. */
export interface TrialRankRewardRow {
  min: number;
  max: number;
  award: AwardList;
}

export interface TrialTable {
  /** Stages by their numbers. */
  '2': Record<string, TrialStageRow>;
  /** By the stage that earns it. */
  '3': Record<string, TrialFirstClearRow>;
  '4': Record<string, TrialRankRewardRow>;
}

export const trialData = tableOf<TrialTable>('trial_data');
