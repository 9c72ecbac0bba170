import type { LookEntry } from '../../common/global/RoleInfo';
import type { int64 } from '../../net/int64';
import type { MsgData } from './MessageParser';
import type { ChatShowType } from './MsgEumn';

/** Who has said a line; the server says nothing of itself. */
interface Speaker {
  rid: int64;
  platform: string;
  zone_id: number;
  name: string;
  lev: number;
  vip_lev: number;
  looks: LookEntry[];
  city: string;
  /** Of a private line. */
  t_id: int64;
}

/** One line of the chat. */
export interface ChatData extends Partial<Speaker> {
  channel: number;
  /** The channel whose label the line carries. */
  prefix: number;
  showType: ChatShowType;
  /** The text of a notice. */
  showString: string;
  msgData: MsgData;
  /** In server seconds. */
  timeInfo: number;
}
