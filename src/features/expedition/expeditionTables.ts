import { tableOf } from '../../core/table';
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';

/** Rows of the expedition's table, as the file holds them. */
export interface ExpeditionStageRow {
  diff: number;
  id: number;
  /** Stages are listed by it, the highest first. */
  key: number;
  /** 0: the ship lies on the left. */
  c_location: number;
  /** How large the ship is, from 0. */
  c_lv: number;
  award: OrEmpty<AwardList>;
}

/** A chest behind a stage. */
export interface ExpeditionBoxRow {
  diff: number;
  id: number;
  award: OrEmpty<AwardList>;
}

export interface ExpeditionDiffRow {
  diff: number;
  /** The power that the player must have. */
  fc: number;
  /** What a day can bring. */
  award: OrEmpty<AwardList>;
}

export interface ExpeditionTable {
  '2': Record<string, ExpeditionStageRow>;
  '3': Record<string, ExpeditionBoxRow>;
  '5': Record<string, ExpeditionDiffRow>;
}

export const expeditionData = tableOf<ExpeditionTable>('expedition_data');
