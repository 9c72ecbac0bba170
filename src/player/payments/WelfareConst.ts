import { eventOf } from '../../core/event';

/** The pages of the welfare window. */
export enum tabType {
  signIn = 0,
  monthCard = 1,
  giftWeek = 2,
  giftMonth = 3,
  growUpFund = 4,
}

/** Gifts that are sold again and again, by their `gift_type`. */
export enum giftType {
  day = 100,
  week = 101,
  month = 102,
  /** Each once, on servers of the first year. */
  growUp = 103,
}

/** What the calendar gives each day, and the boxes for days in a row. */
export enum signType {
  day = 100,
  box = 101,
}

/** Privileges that other features ask for. */
export enum privilege {
  tokens = 71,
  quickFight = 72,
  fairyLand = 73,
  artifactSearch = 74,
  travel = 101,
  luxuryTravel = 102,
}

export const WelfareConst = {
  tabType,

  /** The page that the welfare window shall show. */
  SELECT_TAB: eventOf<[tab: tabType]>('SELECT_TAB'),
  /** Each tells that its part of the state has changed: signing in, month cards, gifts, fund, growth gifts, privileges. */
  SCMD_30101: eventOf('SCMD_30101'),
  SCMD_30105: eventOf('SCMD_30105'),
  SCMD_30108: eventOf('SCMD_30108'),
  SCMD_30112: eventOf('SCMD_30112'),
  SCMD_30116: eventOf('SCMD_30116'),
  SCMD_30118: eventOf('SCMD_30118'),
  SCMD_31001: eventOf('SCMD_31001'),
  /** The player has got a privilege. */
  SCMD_31002: eventOf<[giftId: number]>('SCMD_31002'),
  SCMD_31003: eventOf<[privilegeId: number]>('SCMD_31003'),
  SCMD_31004: eventOf<[privilegeId: number]>('SCMD_31004'),
  /** The box whose contents the player wants to see. */
  INIT_SIGN_IN_AWARD_PREVIEW: eventOf<[cycle: number, day: number]>('INIT_SIGN_IN_AWARD_PREVIEW'),
} as const;
