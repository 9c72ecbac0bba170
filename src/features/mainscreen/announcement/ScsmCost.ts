import { eventOf } from '../../../core/event';

export interface Announcement {
  title: string;
  /** Marked up. */
  desc: string;
}

export const ScsmCost = {
  /** What the panel shows. */
  SET_SCSM_DESC_UI_DATA: eventOf<[entries: readonly Announcement[]]>('SET_SCSM_DESC_UI_DATA'),
} as const;
