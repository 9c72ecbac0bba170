import { eventOf } from '../../core/event';
import type { GuideStep } from '../../core/views/GuideStep';
import type { Node } from '../../engine/display/Node';
import type { AwardGoods } from '../../player/bag/BackpackConst';
import type { GuideStoryLine, RoleLevUpRow } from './guideTables';

export const GuideConst = {
  /** Points at a control. */
  SHOW_GUIDE_UI_VIEW: eventOf<[target: Node, step: GuideStep]>('SHOW_GUIDE_UI_VIEW'),
  SHOW_GUIDE_STORY_DATA: eventOf<[lines: readonly GuideStoryLine[]]>('SHOW_GUIDE_STORY_DATA'),
  SHOW_GUIDE_ROLE_LEV_UP_DATA:
    eventOf<[rewards: readonly AwardGoods[], previews: readonly RoleLevUpRow[], lastLevel: number, level: number]>(
      'SHOW_GUIDE_ROLE_LEV_UP_DATA',
    ),
  /** Marks the last target instead of pointing at it. */
  SHOW_GUIDE_PAUSE_HANDLER: eventOf('SHOW_GUIDE_PAUSE_HANDLER'),
} as const;

/** What the player shall see before a step. */
export enum EGuideStart {
  town = 1,
  fight = 2,
}

/** On which side of the pointer a hint stands. */
export enum EArrowType {
  aboveLeft = 1,
  aboveRight = 2,
  belowLeft = 3,
  belowRight = 4,
}

/** Leads to the first recharge. */
export const FIRST_CHARGE_GUIDE = 100181;

/** Guides that wait for what a tap has brought about, by what lets them go on. */
export const getAward_guide_list: readonly number[] = [100030, 100090, 100150, 100160, 100170];
export const recruit_guide_list: readonly number[] = [100010, 100070];
export const f_view_guide_list: readonly number[] = [
  100080, 100140, 100150, 100160, 100170, 100180, 100190, 100200, 100210, 100220, 100230,
];
export const fs_view_guide_list: readonly number[] = [100020, 100050, 100100, 100120];
