/** What the windows of the idle campaign show. */
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { int64 } from '../../net/int64';

/** Income of a minute. */
export interface HgIncomeInfo {
  roleExp: number;
  heroExp: number;
  coinCount: number;
  /** Travel. */
  intelligence: number;
}

/** A stage's place in its chapter: "3/10", and as a share. */
export interface HgStageProgress {
  content: string;
  precent: number;
}

export interface HgAwardShow {
  itemId: number;
  count: number;
  data?: ItemDataConfig;
}

/** What a chest or a quick fight has paid. */
export interface HgGain {
  /** From the chest. */
  isHangup: boolean;
  timeContent: string;
  isVip: boolean;
  lv: number;
  curExp: int64;
  maxExp: int64;
  /** Before the request; `lastMaxExp` is 0 unless a level was gained. */
  lastCurExp: number;
  lastMaxExp: number;
  awardsInfo?: HgAwardShow[];
}

export interface HgBossAwardEntry {
  stageId: number;
  stageName: string;
  /** "（11/15）": cities taken, and the one that is meant. */
  stageContent: string;
  itemData: HgAwardShow[];
  /** The city has been taken; the award has been claimed. */
  isPass: boolean;
  isGain: boolean;
}

/** A card of the list of chapters. */
export interface HgChapterEntry {
  num: number;
  chapterName: string;
  bgIndex: number;
  isPass: boolean;
  /** The stamp falls on it now. */
  isShowPassAct?: boolean;
  /** Where the squad is in it. */
  hgContent?: string;
  /** The role's level that it asks for, above the player's own. */
  limitLv?: number;
  isLock?: boolean;
  /** The walker is on his way to it (true), or there (false). */
  isWaitEnter?: boolean;
  awardsInfo?: HgIncomeInfo;
  itemData: HgAwardShow[];
}

export interface HgQuickBaseData {
  /** Everything counts twice today. */
  isDouble: boolean;
  /** The player has the privilege of more quick fights. */
  isActive: boolean;
  awardsInfo: HgAwardShow[];
}

export interface HgQuickCountData {
  isFree: boolean;
  /** How many can still be bought. */
  content?: string;
  isOver?: boolean;
  isActive?: boolean;
  spend?: number;
}
