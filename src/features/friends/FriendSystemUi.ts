import { SystemBaseWin } from '../../core/views/SystemBaseWin';
import type { TabPage } from '../../core/views/TabbedWin';
import { ChatChannel } from '../../player/chat/MsgEumn';
import { ChatCtrl } from '../chat/ChatCtrl';
import { FriendAddFriendUi } from './FriendAddFriendUi';
import { FriendApplyUi } from './FriendApplyUi';
import { FriendConst } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import { FriendEnemyUi } from './FriendEnemyUi';
import { FriendUi } from './FriendUi';

const TABS: readonly TabPage[] = [
  { name: '好友', page: FriendUi, red: FriendConst.FRIEND_RED_GIFTS },
  { name: '申请列表', page: FriendApplyUi, red: FriendConst.FRIEND_RED_APPLY },
  { name: '添加好友', page: FriendAddFriendUi },
  { name: '黑名单', page: FriendEnemyUi },
];

/** Friends and those who want to be, new ones, and the blacklist. */
export class FriendSystemUi extends SystemBaseWin {
  constructor() {
    super();
    this.follow(FriendCtrl.getInstance());
    this.isMainDown = false;
    this.isTall = true;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle('好友');
    this.openTabs(TABS);
    FriendCtrl.getInstance().send11811Msg();
    // Friends are of this server: what is shared from here on is, too.
    ChatCtrl.getInstance().getCurlModel().curChannel = ChatChannel.World;
  }
}
