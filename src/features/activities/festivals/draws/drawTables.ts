/** Rows of the tables of festivals' draws, as the files hold them. */
import type { AwardList, OrEmpty } from '../../../../common/tables/playerTables';
import { tableOf } from '../../../../core/table';

type Rows<Row> = Record<string, Row>;

/** A draw while it runs: what it costs, and its rules. */
export interface DrawRow {
  id: number;
  activity_id: number;
  unique_id: number;
  activity_name: string;
  /** The libraries that it draws from. */
  normal_group: number;
  single_gold_loss: AwardList;
  multi_gold_loss: AwardList;
  single_item_loss: AwardList;
  multi_item_loss: AwardList;
  /** What gold buys beside the draws. */
  single_award: AwardList;
  multi_award: AwardList;
  desc: string;
  /** The featured goods, joined by ",". */
  show_item: string;
}

/** Things that come equally often or seldom: the first library of a group holds the best. */
export interface LibraryRow {
  id: number;
  group: number;
  type: number;
  /** Of 10,000 draws. */
  weight: number;
  /** One of these or something better comes within so many draws; 0 where nothing is promised. */
  every_ensure: number;
  is_up: number;
  /** What all libraries of its type bring together. */
  prob: string;
}

/** Something that may be drawn, and how often. */
export interface PrizeRow {
  id: number;
  unique_id: number;
  type: number;
  prob: string;
  is_up: number;
}
export interface HeroPrizeRow extends PrizeRow {
  hero_id: number;
}
export interface GoodsPrizeRow extends PrizeRow {
  item_id: number;
  number: number;
}

export interface DrawTable<Prize extends PrizeRow = PrizeRow> {
  '1': Rows<DrawRow>;
  '2': Rows<LibraryRow>;
  '5': Rows<Prize>;
}

/** Goods for the points that silk bags bring. */
export interface KitWareRow {
  id: number;
  unique_id: number;
  activity_id: number;
  award: AwardList;
  price: AwardList;
  /** 0 for as many as one likes. */
  purchase_times: number;
  /** 1 for a bargain. */
  value: number;
  level: number;
}

export const famousCallData = tableOf<DrawTable<HeroPrizeRow>>('activity_famous_call_data');
export const newHeroCallData = tableOf<DrawTable<HeroPrizeRow>>('activity_new_hero_call_data');
export const eastHanData = tableOf<DrawTable<GoodsPrizeRow> & { '6': Rows<KitWareRow> }>('activity_east_han_data');
export const artifactDrawData = tableOf<DrawTable<GoodsPrizeRow>>('activity_artifact_data');

/** The beast's festival, and how much of each cup it takes from a player. */
export interface BeastRow {
  activity_id: number;
  unique_id: number;
  name: string;
  sliver_upper: number;
  copper_upper: number;
  desc: string;
}

export interface BeastLevelRow {
  unique_id: number;
  lev: number;
  /** What fills the level; 0 for the last. */
  contribution: number;
  award: OrEmpty<AwardList>;
}

/** What may lie in a lucky bag. */
export interface BagRow {
  weight: number;
  award: AwardList;
}

export interface BeastPlaceRow {
  unique_id: number;
  lower: number;
  upper: number;
  award: AwardList;
}

export interface BeastWareRow {
  unique_id: number;
  shop_id: number;
  cost_score: AwardList;
  limit_num: number;
  award: AwardList;
}

export const luckBeastData = tableOf<{
  '1': Rows<BeastRow>;
  '2': Rows<BeastLevelRow>;
  '4': Rows<BagRow>;
  '5': Rows<BeastPlaceRow>;
  '6': Rows<BeastWareRow>;
}>('activity_luck_beast_data');
