import type { AnimationNode } from '../../core/anim/AnimationNode';
import { eventOf } from '../../core/event';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type {
  HgAwardShow,
  HgBossAwardEntry,
  HgChapterEntry,
  HgGain,
  HgIncomeInfo,
  HgQuickBaseData,
  HgQuickCountData,
  HgStageProgress,
} from './hangupRecords';

export type { HgAwardShow };

/** How full the chest looks: empty, from 1, 5, 29 and 59 minutes on. */
export enum EHangupTimeType {
  zero = 0,
  one = 1,
  two = 2,
  three = 3,
  four = 4,
}

/** What the fight tab's red dot stands for. */
export enum EHgRedType {
  bossAward = 0,
  quick = 1,
  chanllage = 2,
  online = 3,
  travel = 4,
}

/** What the idle campaign tells its windows. */
export const HangupConst = {
  /** No chapter lies there. */
  NULL_MAP_ID: 0,
  /** Followed by what the red dot stands for. */
  HANGUP_RED_: 'HANGUP_RED_',

  UPDATE_HG_INFO_EVT: eventOf<[income: HgIncomeInfo]>('UPDATE_HG_INFO_EVT'),
  /** The idle time, which share of the limit it is, and how full the chest looks. */
  UPDATE_HG_TIME_EVT: eventOf<[time: string, share: number, chest: EHangupTimeType]>('UPDATE_HG_TIME_EVT'),
  UPDATE_CHANLLAGE_EVT:
    eventOf<[isChapterWaiting: boolean, label: string, isCooling: boolean, canAttack: boolean]>('UPDATE_CHANLLAGE_EVT'),
  UPDATE_FIGHT_STAGE_INFO_EVT:
    eventOf<[title: string, progress: HgStageProgress, caption: string]>('UPDATE_FIGHT_STAGE_INFO_EVT'),
  HANGUP_UI_SHOW_EVT: eventOf<[challenge: AnimationNode | undefined, chest: readonly AnimationNode[]]>('HANGUP_UI_SHOW_EVT'),
  UPDATE_GAIN_VIEW_EVT: eventOf<[gain: HgGain]>('UPDATE_GAIN_VIEW_EVT'),

  // Red dots of the idle screen's buttons.
  CHANLLAGE_RED_EVT: eventOf<[isRed: boolean]>('CHANLLAGE_RED_EVT'),
  UPDATE_QUICK_RED_POINT_EVT: eventOf<[isRed: boolean]>('UPDATE_QUICK_RED_POINT_EVT'),
  UPDATE_BOSS_RED_POINT_EVT: eventOf<[isRed: boolean]>('UPDATE_BOSS_RED_POINT_EVT'),

  // Awards for cities.
  STAGE_AWARD_VISIBLE_EVT: eventOf<[isShown: boolean]>('STAGE_AWARD_VISIBLE_EVT'),
  UPDATE_STAGE_AWARD_EVT:
    eventOf<[row: ItemDataConfig, count: number, progress: string, canClaim: boolean]>('UPDATE_STAGE_AWARD_EVT'),
  UPDATE_BOSS_VIEW_EVT: eventOf<[rows: readonly HgBossAwardEntry[]]>('UPDATE_BOSS_VIEW_EVT'),
  UPDATE_BOSS_ITEM_STATUS_EVT: eventOf<[stageId: number]>('UPDATE_BOSS_ITEM_STATUS_EVT'),

  // Chapters.
  INIT_CHAPTER_EVT: eventOf<[chapters: readonly HgChapterEntry[], current: number, isEntering: boolean]>('INIT_CHAPTER_EVT'),
  ENTER_CHAPTER_MOVE_EVT: eventOf<[from: number]>('ENTER_CHAPTER_MOVE_EVT'),
  CHANGE_ENTER_STATUS_EVT: eventOf<[chapter: number]>('CHANGE_ENTER_STATUS_EVT'),
  INIT_STAGE_SHOW_EVT:
    eventOf<[name: string, before: HgIncomeInfo | undefined, now: HgIncomeInfo | undefined]>('INIT_STAGE_SHOW_EVT'),

  // Quick fights.
  UPDATE_QUICK_BASE_EVT: eventOf<[data: HgQuickBaseData]>('UPDATE_QUICK_BASE_EVT'),
  UPDATE_QUICK_CHALLAGE_EVT: eventOf<[data: HgQuickCountData]>('UPDATE_QUICK_CHALLAGE_EVT'),

  SHOW_MODEL_EVT: eventOf<[command: string]>('SHOW_MODEL_EVT'),
} as const;
