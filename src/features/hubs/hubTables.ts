import { tableOf } from '../../core/table';

/** A mode of a hub, as the tables hold it. */
export interface HubRow {
  /** The name of its wide picture. */
  bgImg: string;
  /** When its tries come back. */
  desc: string;
  /** The role level that opens it. */
  lev: number;
}

export interface LilianTable {
  lilian: Record<string, HubRow>;
}

export interface RelicsAdvTable {
  relicsAdv: Record<string, HubRow & { type: number }>;
}

export const lilianData = tableOf<LilianTable>('lilian_data');

export const relicsAdvData = tableOf<RelicsAdvTable>('relics_adv_data');
