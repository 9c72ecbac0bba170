/** Rows of the idle campaign's tables, as the files hold them. */
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

export interface HgStageRow {
  name: string;
  chapter: number;
  /** The role's level that the stage's boss asks for. */
  lev_limit: number;
  reward: OrEmpty<AwardList>;
  show_reward: OrEmpty<AwardList>;
  /** Income of a minute: the role's experience, the heroes', coins, travel. */
  pm_role_exp: number;
  pm_hero_exp: number;
  pm_coin: number;
  pm_info: number;
  mon_dmg: number;
  /** Heroes of the enemies on the land, by their base ids: "403010;301010". */
  mon_warehouse: string;
  /** How many of them come, and how often: "2:20;4:20". */
  monster_count: string;
  we_shout: string;
  enemy_shout: string;
  /** Who defends the city: "1#403010;3#301010", by place. */
  city_mon: string;
}

export interface HgChapterRow {
  name: string;
  /** The number of its map. */
  scene: number;
  born_point: number;
  /** Where enemies are met: "1:420#1560;2:980#1640". */
  mon_point: string;
  /** Which of these places a road joins: "1:2#6;2:1#3". */
  adj_point: string;
  atk_city_points: string;
  /** Its stages in their order, joined by ",". */
  list: string;
  bg_index: number;
  scene_effect: string;
}

export interface HgBossAwardRow {
  stage_id: number;
  reward: AwardList;
  /** 1: the idle screen shows it before it is reached. */
  show_sign: number;
}

export interface GuardTable {
  stageData: Record<string, HgStageRow>;
  chapterData: Record<string, HgChapterRow>;
  bossAwardData: Record<string, HgBossAwardRow>;
}

export const mainGuardData = tableOf<GuardTable>('main_guard_data');

/** What heroes say on their way. */
export const tips = tableOf<Record<string, { describe: string }>>('tips');
