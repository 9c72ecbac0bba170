import { eventOf } from '../../core/event';

export const AchieveConst = {
  /** The page that the window shall show, by its place. */
  ACHIEVE_PAGE_SELECT_EVT: eventOf<[page: number]>('ACHIEVE_PAGE_SELECT_EVT'),
  /** Daily tasks, their points or chests have changed. */
  UPDATE_TASK_BASE_EVT: eventOf('UPDATE_TASK_BASE_EVT'),
  UPDATE_ACHIEVET_BASE_EVT: eventOf('UPDATE_ACHIEVET_BASE_EVT'),
  /** Something has been reached: a daily task, or else an achievement. */
  UPDATE_TIPS_VIEW_EVT: eventOf<[isTask: boolean, name: string]>('UPDATE_TIPS_VIEW_EVT'),
  /** The battle pass: its season, the rewards of its levels, its trials. */
  SET_ZHAN_LING_INFO_DATA: eventOf('SET_ZHAN_LING_INFO_DATA'),
  UPDATE_ZHAN_LING_REWARD_DATA: eventOf('UPDATE_ZHAN_LING_REWARD_DATA'),
  UPDATE_ZHAN_LING_TRIALS: eventOf('UPDATE_ZHAN_LING_TRIALS'),

  /** Red dots: all that can be claimed in the window, and each page's own. */
  ACHIEVE_ACT_RED: 'ACHIEVE_ACT_RED',
  TASK_RED: 'TASK_RED',
  ACHIEVE_RED: 'ACHIEVE_RED',
  ZHAN_LING_RED_MAIN: 'ZHAN_LING_RED_MAIN',
  ZHAN_LING_RED_LEV_REWARD_PAGE: 'ZHAN_LING_RED_LEV_REWARD_PAGE',
  ZHAN_LING_RED_SHI_LIAN_TASK_PAGE: 'ZHAN_LING_RED_SHI_LIAN_TASK_PAGE',
  ZHAN_LING_RED_SHI_LIAN_WEEK_TASK_PAGE: 'ZHAN_LING_RED_SHI_LIAN_WEEK_TASK_PAGE',
  ZHAN_LING_RED_SHI_LIAN_MONTH_TASK_PAGE: 'ZHAN_LING_RED_SHI_LIAN_MONTH_TASK_PAGE',
  ZHAN_LING_RED_WEEK_GIFT: 'ZHAN_LING_RED_WEEK_GIFT',
} as const;
