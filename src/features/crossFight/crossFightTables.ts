import type { OrEmpty } from '../../common/tables/playerTables';
import { tableOf } from '../../core/table';

export interface CrossFightRow {
  type: number;
  /** 0 while it is only announced. */
  fin: number;
  /** The level of the world that opens it. */
  cond1: OrEmpty<number>;
  cond1_txt: string;
  cond2_txt: string;
  /** The name of its wide picture. */
  bgImg: string;
  /** What stands there while it is closed, and when it is held. */
  up_txt: string;
  down_txt: string;
}

export interface CrossFightTable {
  crossfight: Record<string, CrossFightRow>;
}

export const crossfightData = tableOf<CrossFightTable>('crossfight_data');
