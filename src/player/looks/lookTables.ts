/** Rows of the tables about a player's looks and his settings, as the files hold them. */
import { tableOf } from '../../core/table';
import type { AttrMap, AwardList, OrEmpty } from '../../common/tables/playerTables';

export interface HeadRow {
  id: number;
  name: string;
  /** The hero whose picture it is. */
  icon: number;
  sort: number;
  cond1: OrEmpty<AwardList>;
  cond2: OrEmpty<AwardList>;
}

/** A border around the head; its id is also its animation's. */
export interface HeadBorderRow {
  id: number;
  /** Yuan recharged in total from which on it is listed. */
  show: number;
  name: string;
  desc: string;
  sort: number;
  /** Seconds, 0 for ever. */
  time: number;
  attr: OrEmpty<AttrMap>;
}

/** A hero that stands for the player. */
export interface FigureRow {
  id: number;
  /** The hero's base id. */
  base_id: number;
  name: string;
  icon: number;
  desc: string;
  sort: number;
  cond1: OrEmpty<AwardList>;
  cond1_txt: string;
  cond2: OrEmpty<AwardList>;
  cond2_txt: string;
}

/** A title; its id is also its picture's. */
export interface TitleRow {
  id: number;
  name: string;
  desc: string;
  /** What earns it, as goals name it; empty when none does. */
  type: string;
  sort: number;
  is_unique: number;
  /** Seconds, 0 for ever. */
  time: number;
  attr: OrEmpty<AttrMap>;
  attr_txt: string;
}

/** The ground of the player's lines in the chat; its id is also its pictures'. */
export interface BubbleRow {
  id: number;
  name: string;
  /** Seconds, 0 for ever. */
  time: number;
  act: string;
  desc: string;
  attr: OrEmpty<AttrMap>;
}

export interface CityRow {
  /** Of the province. */
  pid: number;
  province: string;
  cid: number;
  city: string;
}

/** How the players of one channel reach those who help them. */
export interface ServiceRow {
  name: string;
  /** The public account. */
  desc1: string;
  /** The service's messenger id; where it is empty the build's own holds. */
  desc2: string;
  /** The game's website; empty when there is none. */
  desc3: string;
}

export interface QuestionRow {
  question: string;
  answer: string;
}

interface RowsById<Row> {
  '1': Record<string, Row>;
}

export type HeadTable = RowsById<HeadRow>;
export type HeadBorderTable = RowsById<HeadBorderRow>;
export type FigureTable = RowsById<FigureRow>;
export type TitleTable = RowsById<TitleRow>;
export type BubbleTable = RowsById<BubbleRow>;
/** By the cities' ids. */
export type CityTable = RowsById<CityRow>;

export interface ServiceTable {
  /** By channel; in-house builds have none. */
  service: Record<string, ServiceRow>;
  /** By their place, from 1. */
  fqa: Record<string, QuestionRow>;
}

export const imageData = tableOf<HeadTable>('image_data');
export const imageFrameData = tableOf<HeadBorderTable>('image_frame_data');
export const figureData = tableOf<FigureTable>('figure_data');
export const designationData = tableOf<TitleTable>('designation_data');
export const bubbleData = tableOf<BubbleTable>('bubble_data');
export const cityData = tableOf<CityTable>('city_data');
export const serviceTipsData = tableOf<ServiceTable>('service_tips_data');
