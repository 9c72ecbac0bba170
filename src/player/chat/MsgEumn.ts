import type { ItemDataConfig } from '../../common/tables/playerTables';
import { eventOf } from '../../core/event';
import type { ChatData } from './ChatData';

/** Where a line of the chat belongs, by the server's numbers. */
export enum ChatChannel {
  Mix = 0,
  World = 1,
  Team = 2,
  /** Also holds what comes on `Bubble`. */
  Scene = 3,
  Guild = 4,
  Private = 5,
  Bubble = 6,
  Danmaku = 7,
  /** All servers. */
  MixWorld = 8,
  Group = 9,
  TeamStatic = 10,
  /** What concerns the player alone. */
  Personage = 11,
  Trumpet = 12,
  Recruit = 13,
  /** Players who live in the same province. */
  Province = 14,
  // Labels of notices.
  Hearsay = 100,
  System = 101,
  Answer = 102,
}

/** The window's tabs by their places. */
export enum ChatChannelTab {
  SameProvince = 0,
  NeighbourServer = 1,
  World = 2,
  Guild = 3,
  Private = 4,
  System = 5,
}

export enum ChatShowType {
  /** A player's line. */
  Normal = 1,
  /** The server's. */
  System = 2,
  Voice = 4,
}

/** Kinds of notices. */
export enum NoticeType {
  Float = 1,
  Confirm = 2,
  FloatAndSystem = 3,
  ChuanwenI = 4,
  /** This one and `RollNotice` run over the strip of the main screen as well. */
  ChuanwenII = 5,
  ChuanwenIII = 6,
  SystemNotice = 7,
  SystemNoticeII = 8,
  Danmaku = 9,
  ChuanwenWorld = 10,
  RollNotice = 11,
  WorldChatNotice = 12,
  Coin = 13,
  RaceAnswer = 14,
  SceneChatNotice = 22,
  GuildNotice = 32,
  TeamNoticeII = 41,
  TeamNotice = 42,
}

/** The names that the chat shares with others. */
export const MsgEumn = {
  ChatChannel,
  ChatChannelTab,
  ChatShowType,
  NoticeType,

  /** A line has come. */
  SHOW_MESSAGE: eventOf<[line: ChatData]>('SHOW_MESSAGE'),
  /** How many lines wait to be read has changed. */
  UPDATE_CHAT_INF0_NUM: eventOf('UPDATE_CHAT_INF0_NUM'),
  /** A partner of private talks has been removed. */
  REFRESH_PRIVATE_PERSON_LIST: eventOf('REFRESH_PRIVATE_PERSON_LIST'),
  /** A partner's lines have been read, or new ones wait. */
  CHAT_PRIVATE_RED_UPDATE: eventOf('CHAT_PRIVATE_RED_UPDATE'),
  /** The player talks to somebody else. */
  CHAT_SELECT_PRIVATE_PERSON: eventOf('CHAT_SELECT_PRIVATE_PERSON'),
  CLICK_FACE_ITEM: eventOf<[faceId: number]>('CLICK_FACE_ITEM'),
  /** The chat's window has opened or closed. */
  CHAT_VIEW_OPEN: eventOf<[isOpen: boolean]>('CHAT_VIEW_OPEN'),
  /**
   * Goods for the message that is being written: their group, then the goods or the record of the equipment's tip, then
   * the row.
   */
  CHAT_SEND_ITEM: eventOf<[group: number, goods: unknown, row?: ItemDataConfig]>('CHAT_SEND_ITEM'),
} as const;
