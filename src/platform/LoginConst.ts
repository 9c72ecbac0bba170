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
  SELECT_BEGIN_SERVER_EVT: 'SELECT_BEGIN_SERVER_EVT',
  /** The tabs of the server list. */
  UPDATE_BIG_SERVER_EVT: 'UPDATE_BIG_SERVER_EVT',
  /** The position of the chosen tab. */
  SELECT_BIG_SERVER_EVT: 'SELECT_BIG_SERVER_EVT',
  /** The rows of the chosen tab. */
  UPDATE_SMALL_SERVER_EVT: 'UPDATE_SMALL_SERVER_EVT',
  /** Whether the platform logs in by itself. */
  UPDATE_LOGIN_EVT: 'UPDATE_LOGIN_EVT',
  /** The two warning lines. */
  UPDATE_LOGIN_WARING_EVT: 'UPDATE_LOGIN_WARING_EVT',
  /** Logo name, whether it is loaded from the network, its position. */
  UPDATE_LOGO_EVT: 'UPDATE_LOGO_EVT',
  /** The channel's background, or nothing. */
  UPDATE_LOGIN_BG_EVT: 'UPDATE_LOGIN_BG_EVT',
  UPDATE_NOTICE_VIEW_EVT: 'UPDATE_NOTICE_VIEW',
} as const;
