/** The names that the chat shares with others. */
export const MsgEumn = {
  /** Goods for the message that is being written: their group, then the goods or the record of the equipment's tip, then the row. */
  CHAT_SEND_ITEM: 'CHAT_SEND_ITEM',
} as const;
