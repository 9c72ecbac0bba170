import type { PosData } from '../core/utils/geometry';
import type { ServerData, ServerGroupTab, ServerListItem } from './ServerList';
import { eventOf } from '../core/event';
export enum EServerType {
  recomed = 0,
  self = 1,
  all = 2,
}

export enum ENoticeType {
  update = 1,
  newServer = 2,
  activity = 3,
  system = 4,
  version = 5,
}

export const LoginConst = {
  EServerType,
  ENoticeType,
  /** The chosen server. */
  SELECT_BEGIN_SERVER_EVT: eventOf<[server: ServerData]>('SELECT_BEGIN_SERVER_EVT'),
  /** The tabs of the server list. */
  UPDATE_BIG_SERVER_EVT: eventOf<[tabs: ServerGroupTab[]]>('UPDATE_BIG_SERVER_EVT'),
  /** The position of the chosen tab. */
  SELECT_BIG_SERVER_EVT: eventOf<[position: number]>('SELECT_BIG_SERVER_EVT'),
  /** The rows of the chosen tab. */
  UPDATE_SMALL_SERVER_EVT: eventOf<[rows: ServerListItem[] | undefined]>('UPDATE_SMALL_SERVER_EVT'),
  /** Whether the platform logs in by itself. */
  UPDATE_LOGIN_EVT: eventOf<[isOutside: boolean]>('UPDATE_LOGIN_EVT'),
  /** The two warning lines. */
  UPDATE_LOGIN_WARING_EVT: eventOf<[lines: readonly [string, string]]>('UPDATE_LOGIN_WARING_EVT'),
  /** Logo name, whether it is loaded from the network, its position. */
  UPDATE_LOGO_EVT: eventOf<[name: string, isRemote: boolean, position: PosData | null]>('UPDATE_LOGO_EVT'),
  /** The channel's background, or nothing. */
  UPDATE_LOGIN_BG_EVT: eventOf<[name: string | null]>('UPDATE_LOGIN_BG_EVT'),
  UPDATE_NOTICE_VIEW_EVT: eventOf('UPDATE_NOTICE_VIEW'),
} as const;
