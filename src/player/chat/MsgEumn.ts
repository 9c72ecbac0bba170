import type { ItemDataConfig } from '../../common/tables/playerTables';
import { eventOf } from '../../core/event';
/** Where a line of the chat belongs. */
export enum ChatChannel {
  System = 101,
}

export enum ChatShowType {
  /** A player's line. */
  Normal = 1,
  /** The server's. */
  System = 2,
}

/** Kinds of notices that run over the strip of the main screen. */
export enum NoticeType {
  ChuanwenII = 5,
  RollNotice = 11,
}

/** The names that the chat shares with others. */
export const MsgEumn = {
  ChatChannel,
  ChatShowType,
  NoticeType,

  /**
   * Goods for the message that is being written: their group, then the goods or the record of the equipment's tip, then
   * the row.
   */
  CHAT_SEND_ITEM: eventOf<[group: number, goods: unknown, row?: ItemDataConfig]>('CHAT_SEND_ITEM'),
} as const;
