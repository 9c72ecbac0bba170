import type { ArtifactTable } from '../../common/tables/battleTables';
import type { AttrMap, AwardList, OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

/** A kind of artifact. */
export interface GodAnimalBaseRow {
  name: string;
  /** Its part in a fight, in a few letters; some kinds have none. */
  position: string;
  modelId: number;
  max_lev: number;
  /** What melting one gives. */
  soul_score: AwardList;
  /** The fragments that make one. */
  return: AwardList;
  /** At level 1, without a star. */
  base_attr: AttrMap;
}

/** Two kinds that give something once the player has had both. */
export interface GodAnimalHandbookRow {
  god_animal_id1: number;
  god_animal_id2: number;
  title: string;
  attr: AttrMap;
  power: number;
}

export interface GodAnimalLevelRow {
  color: number;
  lev: number;
  /** Of the next level; empty at the highest. */
  item_cost: OrEmpty<AwardList>;
  /** All that the levels up to this one have cost. */
  return: OrEmpty<AwardList>;
  attr: OrEmpty<AttrMap>;
}

export interface GodAnimalStarRow {
  /** What it adds to the four attributes, in ten-thousandths. */
  attr_per: number;
  /** Copies that the next star costs: "{self,2}". */
  loss: string;
  item_loss: OrEmpty<AwardList>;
  /** So many whole artifacts one of this star stands for. */
  num: number;
  return: OrEmpty<AwardList>;
}

export interface GodAnimalSkillRow {
  skill_id: number;
  star: number;
  skill_desc: string;
}

/** Kinds, pairs, levels, stars, places and skills; models by their ids. */
export interface GodAnimalTable extends ArtifactTable {
  1: Record<string, GodAnimalBaseRow>;
  2: Record<string, GodAnimalHandbookRow>;
  /** By 1000 times the colour, and the level. */
  3: Record<string, GodAnimalLevelRow>;
  /** By 100 times the colour, and the star. */
  4: Record<string, GodAnimalStarRow>;
  5: Record<string, { role_lv: number }>;
  /** By 100 times the kind, and the star. */
  6: Record<string, GodAnimalSkillRow>;
}

export const godAnimalData = tableOf<GodAnimalTable>('god_animal_data');

/** What a search for one of the four targets costs, and what comes with it. */
export interface GodAnimalLottoRow {
  type: number;
  god_animal_id: number;
  free_times: number;
  pri_free: number;
  gold_times: number;
  pri_gold: number;
  single_award: AwardList;
  multi_award: AwardList;
  single_gold_loss: AwardList;
  multi_gold_loss: AwardList;
  single_item_loss: AwardList;
  multi_item_loss: AwardList;
}

export interface GodAnimalLottoProbRow {
  id: number;
  type: number;
  award_type: number;
  award_title: string;
  item_id: number;
  number: number;
  /** As it is shown: "0.05%". */
  prob: string;
}

export interface SearchTable {
  1: Record<string, GodAnimalLottoRow>;
  4: Record<string, GodAnimalLottoProbRow>;
}

export const searchArtifactData = tableOf<SearchTable>('search_artifact_data');
