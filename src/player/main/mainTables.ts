/** Rows of the tables about the town and the role's levels, as the files hold them. */
import { tableOf } from '../../core/table';

export interface TownIconRow {
  id: number;
  icon_name: string;
  /** The icon's line in the column of icons. */
  icon_type: number;
  sort: number;
  lev: number;
  /** Animation over the icon, 0 for none. */
  effect: number;
  /** 1: shown as soon as the level is reached, without a feature asking for it. */
  is_always: number;
}

export interface SystemTable {
  system_icon: Record<string, TownIconRow>;
}

/** A feature that a level opens, announced on the way there. */
export interface FeaturePreviewRow {
  lv_min: number;
  lv_max: number;
  function: string;
  fun_icon: string;
  open_lv: number;
  txt: string;
}

export interface ExpTable {
  /** Experience to the next level and the gold given for reaching this one, by role level. */
  '1': Record<string, { exp: number; gold: number }>;
  '2': Record<string, FeaturePreviewRow>;
}

export const systemData = tableOf<SystemTable>('system_data');
