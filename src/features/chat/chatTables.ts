import { tableOf } from '../../core/table';

/** How a kind of system notice is shown; a style 0 leaves it out of the chat. */
interface NoticeTypeRow {
  id: number;
  notcie_style_id: number;
  center_style_id: number;
  low_stype_id: number;
}

interface NoticeStyleRow {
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

/** A face that laughs or weeps in the middle of a line. */
export interface FaceRow {
  id: number;
  /** The room that it takes. */
  width: number;
  /** Its skeleton's name. */
  res_id: string;
}

export interface FaceTable {
  '1': Record<string, FaceRow>;
}

export const faceData = tableOf<FaceTable>('face_data');
export const noticeData = tableOf<NoticeTable>('notice_data');
