import { FriendConst, friendRelationType } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import type { FriendEntry } from './FriendModel';
import { FriendPage, PAGE } from './FriendPage';
import { playerRow } from './playerRow';

const BlacklistedRow = playerRow<FriendEntry>(({ id, platform, zone_id }) => ({
  right: { label: '移除', act: () => FriendCtrl.getInstance().send11807Msg(id, platform, zone_id) },
}));

/** Those from whom the player wants to hear nothing. */
export class FriendEnemyUi extends FriendPage<FriendEntry> {
  override name = 'FriendEnemyUi';
  protected readonly rowRenderer = BlacklistedRow;
  protected readonly hint = '主公,您还没有黑名单哦~';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemScroll.bottom = PAGE.buttons;
    this.addDataEventListener(FriendConst.UPDATE_FRIEND_LIST, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    this.update();
  }

  private update(): void {
    const blacklisted = FriendCtrl.getInstance().getCurlModel().getFriendListByType(friendRelationType.black);
    this.showCount('黑名单数', blacklisted.length);
    this.showPlayers(blacklisted);
  }
}
