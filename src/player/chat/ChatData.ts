import type { ChatShowType } from './MsgEumn';

/** One line of the chat. */
export interface ChatData {
  channel: number;
  /** The channel whose label the line carries. */
  prefix: number;
  showType: ChatShowType;
  /** The text of a notice. */
  showString: string;
}
