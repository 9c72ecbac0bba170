import type { BuffRow } from '../../common/tables/battleTables';
import type { LentHero } from '../../battle/formation/formationMessages';
import type { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import type { RewardVo } from '../../player/items/RewardVo';
import type { TrialFirstClearRow } from './trialTables';

/** How far the player has ever come, and today; both lists in ascending order. */
export interface EndlessTrialState {
  max_id: number;
  start_id: number;
  status: number;
  today_max_count: number;
  /** Stages whose first victory was rewarded. */
  first_award_ids: number[];
  today_pass_ids: number[];
}

/** A hero that somebody lends. */
export interface AssistHeroEntry extends LentHero {
  /** The player has chosen to borrow it. */
  is_select?: boolean;
}

/** The borrowed hero that stands in the saved team. */
export interface AssistChoice {
  role_id: int64;
  pos: number;
}

export interface EndlessBuffOption {
  id: number;
  buff_base: BuffRow | undefined;
}

/** With its life as it goes into the next stage. */
export type EndlessTeamHero = Received<11033>['hero_list'][number];

/** What the player sees before each pick. */
export interface EndlessBuffPanelData {
  enter_id: number;
  buffList: EndlessBuffOption[];
  heroList: EndlessTeamHero[];
}

export interface EndlessFightResult {
  buff_base: BuffRow | undefined;
  /** The last stage that was fought with it. */
  getRewardGKId: number;
}

export interface EndlessAccumulatedReward {
  coin: number;
  exp: number;
}

export interface EndlessRankRow {
  rank: number;
  /** Stages. */
  num: number;
  name: string;
}

export interface EndlessRankRewardRow {
  min: number;
  max: number;
  rewardList: readonly RewardVo[];
}

export interface FirstClearRewardEntry {
  id: number;
  rewardData: TrialFirstClearRow;
}
