import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';
import type { dailyDungeonType } from './DailyDungeonConst';

export interface DungeonCondition {
  type: 'cond';
  /** "lev" and "fight_capacity" ask for a role of this level or power; in the secret areas entry "2" asks for a kingdom. */
  label: string;
  target_value: string;
}

/** A stage of a dungeon, a floor of the tower, or a stage of a secret area. */
export interface DungeonBaseConfig {
  id: number;
  name: string;
  /** How hard a daily dungeon's stage is: grades 1 to 6, and steps within the last three. */
  diff: number;
  diff_lv: number;
  /** Its neighbours; 0 at the ends of a chain. */
  pre_id: number;
  next_id: number;
  type: dailyDungeonType;
  round: number;
  /** Who defends it. */
  unit_id: number;
  /** Their power. */
  fc: number;
  /** The number of a floor or stage. */
  pass: number;
  enter_conds: OrEmpty<Record<string, DungeonCondition>>;
  auto_conds: OrEmpty<Record<string, DungeonCondition>>;
  zero_reset: number;
  /** For every clear, and for the first one; then what may come besides. */
  award: OrEmpty<AwardList>;
  show_award: OrEmpty<AwardList>;
  first_award: OrEmpty<AwardList>;
  first_show_award: OrEmpty<AwardList>;
  /** To be claimed once by whoever has passed the floor. */
  pass_award: OrEmpty<AwardList>;
}

export interface DungeonTypeConfig {
  /** Free tries a day, and more with the privilege. */
  count: number;
  privilege_count: number;
}

/** What a purchase costs, from one number of the day to another. */
export interface DungeonCostConfig {
  type: dailyDungeonType;
  min_count: number;
  max_count: number;
  gold: number;
}

export interface DungeonTable {
  baseConfig: Record<string, DungeonBaseConfig>;
  typeConfig: Record<string, DungeonTypeConfig>;
  costConfig: Record<string, DungeonCostConfig>;
}

export const dungeonData = tableOf<DungeonTable>('dungeon_data');

/** A secret area. */
export interface SecretAreaConfig {
  name: string;
  type: dailyDungeonType;
  /** So many stages are shown at least. */
  number: number;
  /** Whom the area favours. */
  txt: string;
  skill1_id: OrEmpty<number>;
  skill2_id: OrEmpty<number>;
  skill3_id: OrEmpty<number>;
}

/** What places in the week's ranking bring. */
export interface SecretAreaRankConfig {
  min: number;
  max: number;
  award: AwardList;
}

export interface FairylandTable {
  secretArea: Record<string, SecretAreaConfig>;
  secretAreaRank: Record<string, SecretAreaRankConfig>;
}

export const fairylandData = tableOf<FairylandTable>('fairyland_data');
