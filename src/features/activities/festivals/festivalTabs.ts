import { activityIds } from '../DesenoActivityConst';

/** Stands for the first page there is. */
export const FIRST_TAB = 999;

/** A tab of a festival's window: it is there while one of its activities is. */
export interface FestivalTab {
  id: number;
  /** On the tab, and on its page where that has none of its own. */
  title: string;
  icon: string;
  activities: readonly activityIds[];
  /** The role's level from which on it is there. */
  lev?: number;
}

/** From this level on festivals have more. */
export const HIGH_LEVEL = 80;

/** Wine and a spring evening. */
export const SPRING_TABS: readonly FestivalTab[] = [
  { id: 1, title: '对酒任务', icon: 'tab_task', activities: [activityIds.activity_id1901] },
  { id: 2, title: '新将来投', icon: 'tab_hero', activities: [activityIds.activity_id2801] },
  { id: 3, title: '东汉秘宝', icon: 'tab_kit', activities: [activityIds.activity_id2001] },
  { id: 4, title: '限时好礼', icon: 'tab_pack', activities: [activityIds.activity_id1002, activityIds.activity_id1004] },
  { id: 5, title: '限时商市', icon: 'tab_market', activities: [activityIds.activity_id802] },
  { id: 6, title: '名将升星', icon: 'tab_star', activities: [activityIds.activity_id2901] },
  { id: 7, title: '春宴签到', icon: 'tab_calendar', activities: [activityIds.activity_id1801] },
  { id: 8, title: '累计充值', icon: 'tab_sum', activities: [activityIds.activity_id1201] },
];

/** Moon and lanterns. */
export const MOON_TABS: readonly FestivalTab[] = [
  { id: 1, title: '佳节任务', icon: 'tab_task', activities: [activityIds.activity_id1902] },
  { id: 2, title: '名将招募', icon: 'tab_hero', activities: [activityIds.activity_id1102] },
  { id: 3, title: '东汉秘宝', icon: 'tab_kit', activities: [activityIds.activity_id2002] },
  { id: 4, title: '神器现世', icon: 'tab_artifact', activities: [activityIds.activity_id2501], lev: HIGH_LEVEL },
  { id: 5, title: '限时好礼', icon: 'tab_pack', activities: [activityIds.activity_id1001, activityIds.activity_id1003] },
  { id: 6, title: '王者进阶', icon: 'tab_king', activities: [activityIds.activity_id2601], lev: HIGH_LEVEL },
  { id: 7, title: '限时商市', icon: 'tab_market', activities: [activityIds.activity_id801] },
  { id: 8, title: '武将升星', icon: 'tab_star', activities: [activityIds.activity_id1701] },
  { id: 9, title: '连续充值', icon: 'tab_days', activities: [activityIds.activity_id1603] },
];

/** Red knots and cranes. */
export const KNOT_TABS: readonly FestivalTab[] = [
  { id: 1, title: '祥瑞任务', icon: 'tab_task', activities: [activityIds.activity_id1902] },
  { id: 2, title: '名将招募', icon: 'tab_hero', activities: [activityIds.activity_id1102] },
  { id: 3, title: '东汉秘宝', icon: 'tab_kit', activities: [activityIds.activity_id2002] },
  { id: 4, title: '限时好礼', icon: 'tab_pack', activities: [activityIds.activity_id1001, activityIds.activity_id1003] },
  { id: 5, title: '限时商市', icon: 'tab_market', activities: [activityIds.activity_id801] },
  { id: 6, title: '连续充值', icon: 'tab_days', activities: [activityIds.activity_id1602] },
  { id: 7, title: '祥瑞签到', icon: 'tab_calendar', activities: [activityIds.activity_id1801] },
];
