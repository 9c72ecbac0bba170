import type { BoxAwardItem } from '../../common/global/GlobalCtrl';
import type { LookEntry, RoleInfo } from '../../common/global/RoleInfo';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { eventOf } from '../../core/event';
import type { int64 } from '../../net/int64';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { Figure } from '../../player/looks/figures';
import type { ArenaTargetAward } from './arenaMessages';

/** What a challenge costs that isn't free. */
export const TICKET = 1_000_110;

/** A chest of the season. */
export enum EAwardStatus {
  /** The player hasn't challenged often enough. */
  doing = 0,
  have = 1,
  canGain = 2,
}

/** A fight in the player's list, as he sees it. */
export enum EFightResultType {
  atkSuccess = 1,
  atkFail = 2,
  defSuccess = 3,
  defFail = 4,
}

/** Whether the player has seen his latest records. */
export enum ERecordStatus {
  wait = 0,
  see = 1,
  none = 2,
}

export interface ArenaSelfInfo {
  /** The player's place; 0 until the server has told it. */
  queue: number;
  point: number;
  /** Challenges since the season began. */
  chanllageCount: number;
  fight: number;
  /** What the place brings each evening, and at the season's end: as text with markup, and as goods. */
  dailyAward: string;
  queueAward: string;
  dailyDataGroup: BoxAwardItem[];
  queueDataGroup: BoxAwardItem[];
}

export interface ArenaEnemyViewData extends Figure {
  name: string;
  point: number;
  fight: number;
  lvContent: string;
  vip?: number;
}

export interface ArenaEnemyDetailInfo extends Figure {
  name: string;
  point: number;
  fight: number;
  /** Empty without a guild. */
  guildName: string;
  lvContent: string;
}

export interface ArenaHead {
  rid: int64;
  lev: number;
  vip: number;
  looks: readonly LookEntry[];
}

/** A fight in the list, with the player on the left. Without a known result it only has its time. */
export interface ArenaRecordRow {
  recordId: int64;
  time: string;
  type: EFightResultType;
  selfName?: string;
  enemyName?: string;
  selfId?: int64;
  enemyId?: int64;
  selfLev?: number;
  enemyLev?: number;
  selfLooks?: readonly LookEntry[];
  enemyLooks?: readonly LookEntry[];
  isWin?: boolean;
  /** It has changed the player's points, by `differPoint`. */
  isChange?: boolean;
  differPoint?: number;
  isUp?: boolean;
}

/** One side of a challenge that has been fought; after a victory with what it has changed. */
export interface ArenaFightSide {
  name: string;
  point: number;
  id: int64;
  lev: number;
  looks: readonly LookEntry[];
  differPoint?: number;
  isUp?: boolean;
}

export interface ArenaResultAwardItem {
  itemId: number;
  /** The catalogue's row, with the count. */
  data: (ItemDataConfig & { num: number }) | undefined;
  name: string | undefined;
}

/** Places that bring the same: one, or several by their title. */
export interface ArenaAwardBand {
  queueIndex?: number;
  title?: string;
  itemDataGroup: BoxAwardItem[];
}

/** What the arena tells its windows. */
export const ArenaConst = {
  EAwardStatus,
  EFightResultType,
  ERecordStatus,

  UPDATE_ENEMY_LIST_EVT: eventOf<[rivals: readonly ArenaEnemyViewData[]]>('UPDATE_ENEMY_LIST_EVT'),
  UPDATE_FRESH_BTN_EVT: eventOf<[isEnabled: boolean, wait?: string]>('UPDATE_FRESH_BTN_EVT'),
  UPDATE_SELF_VIEW_EVT:
    eventOf<[own: ArenaSelfInfo, name: string, vip: number, role: Pick<RoleInfo, 'lev'>]>('UPDATE_SELF_VIEW_EVT'),
  UPDATE_REMAIN_TIME_EVT: eventOf<[secondsLeft: number]>('UPDATE_REMAIN_TIME_EVT'),
  UPDATE_AWARD_LIST_EVT: eventOf<[isDaily: boolean, bands: readonly ArenaAwardBand[] | null]>('UPDATE_AWARD_LIST_EVT'),
  UPDATE_AWARD_SELF_EVT: eventOf<[place: number, rewards?: readonly BoxAwardItem[]]>('UPDATE_AWARD_SELF_EVT'),
  UPDATE_AWARD_STATUS_EVT: eventOf<[chests: readonly ArenaTargetAward[]]>('UPDATE_AWARD_STATUS_EVT'),
  UPDATE_INFO_VIEW_EVT:
    eventOf<[tickets: number, rival: ArenaEnemyDetailInfo, heroes: ReadonlyMap<number, HeroRecord>, head: ArenaHead]>(
      'UPDATE_INFO_VIEW_EVT',
    ),
  UPDATE_ITEM_VIEW_EVT: eventOf<[tickets: number]>('UPDATE_ITEM_VIEW_EVT'),
  UPDATE_FIGHT_RESULT_EVT:
    eventOf<[own: ArenaFightSide, rival: ArenaFightSide, rewards: readonly ArenaResultAwardItem[] | null]>(
      'UPDATE_FIGHT_RESULT_EVT',
    ),
  UPDATE_RECORD_EVT: eventOf<[rows: readonly ArenaRecordRow[]]>('UPDATE_RECORD_EVT'),
  UPDATE_CHANLLAGE_BTN_EVT: eventOf<[isFree: boolean]>('UPDATE_CHANLLAGE_BTN_EVT'),
  UPDATE_RECORD_RED_EVT: eventOf<[isRed: boolean]>('UPDATE_RECORD_RED_EVT'),
};
