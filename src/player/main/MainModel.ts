import { ModelBase } from '../../core/ModelBase';
import type { ChatData } from '../chat/ChatData';
import { MainConst } from './MainConst';

/** Tells the frame of changes (events of `MainConst`). */
export class MainModel extends ModelBase {
  /** Runs a line over the notice strip. */
  showNotice(chatData: ChatData): void {
    this.sendEvent(MainConst.CHAT_SHOW_NOTICE_SCROLL, chatData);
  }
}
