import { tableOf } from '../../core/table';
import type { GuideStep } from '../../core/views/GuideStep';
import type { ExpTable, FeaturePreviewRow } from '../../player/main/mainTables';

export interface GuideRow {
  id: number;
  name: string;
  /** The guide before it. */
  prev: number | '';
  /** The role's level from which on it is due. */
  lev: number;
  remark: string;
}

/** A step as the table writes it; what doesn't apply is the empty text. */
export type GuideStepRow = Omit<GuideStep, 'guideId'> & { id: number; type: number; next_id: number; desc: string };

export interface GuideStoryLine {
  story_id: number;
  name_img: string;
  role_img: string;
  /** Lines follow each other by it. */
  txt_id: number;
  /** While it is being said, and once it has been; both marked up. */
  start_txt: string;
  end_txt: string;
}

export interface GuideTable {
  '1': Record<string, GuideRow>;
  '2': Record<string, GuideStepRow>;
  '3': Record<string, GuideStoryLine & { id: number }>;
}

export const guideData = tableOf<GuideTable>('guide_data');
export const expData = tableOf<ExpTable>('exp_data');

/** A feature that a level opens, with its id. */
export type RoleLevUpRow = Pick<FeaturePreviewRow, 'function' | 'txt' | 'open_lv' | 'lv_min' | 'lv_max'> & { id: number };
