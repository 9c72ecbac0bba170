import type { AwardList } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** What the places from `low` to `up` bring. */
export interface PlaceRewardRow {
  low: number;
  up: number;
  award: AwardList;
}

export interface ArenaTable {
  /** Each evening, by the number of the band, the best places first. */
  rankreward: Record<string, PlaceRewardRow>;
  /** At the end of a season, likewise. */
  seasonreward: Record<string, PlaceRewardRow>;
  /** Chests by the season's challenges that open them. */
  targetreward: Record<string, { award: AwardList }>;
}

export const arenaData = tableOf<ArenaTable>('arena_data');
