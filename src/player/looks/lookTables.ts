/** Rows of the tables about chat notices and a player's looks, as the files hold them. */
import { tableOf } from '../../core/table';
import type { AttrMap, AwardList, OrEmpty } from '../../common/tables/playerTables';

/** How a kind of system notice is shown; a style 0 leaves it out of the chat. */
export interface NoticeTypeRow {
  id: number;
  notcie_style_id: number;
  center_style_id: number;
  low_stype_id: number;
}

export interface NoticeStyleRow {
  id: number;
  name: string;
  /** The channel whose label the line carries. */
  prefix: number;
  /** The channel that keeps the line, in brackets: "[4]". */
  notice: string;
}

export interface NoticeTable {
  get_notice_type_data: Record<string, NoticeTypeRow>;
  get_notice_style_data: Record<string, NoticeStyleRow>;
}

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

export interface HeadTable {
  '1': Record<string, HeadRow>;
}

export interface HeadBorderTable {
  '1': Record<string, HeadBorderRow>;
}

export const imageData = tableOf<HeadTable>('image_data');

export const imageFrameData = tableOf<HeadBorderTable>('image_frame_data');
