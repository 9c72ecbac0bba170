import { buttonLooks } from '../../core/kit/buttonLooks';
import { goldButton, group, image, jadeButton, label, redDot } from '../../core/kit/elements';
import { GlobalConst } from '../../common/global/GlobalConst';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChatCtrl } from '../chat/ChatCtrl';
import { FriendConst, friendGift } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import type { FriendEntry } from './FriendModel';
import { FriendPage, PAGE } from './FriendPage';
import { playerRow } from './playerRow';

const FriendRow = playerRow<FriendEntry>((friend) => {
  const ctrl = FriendCtrl.getInstance();
  if (ctrl.scStatus) return { right: { label: '删除', act: () => ctrl.askToPart(friend) } };
  const { energy_give_status: isGiven, energy_accept_status: gift } = friend;
  const take = { label: '领取', act: () => ctrl.send11813Msg([friend]) };
  return {
    talk: () => ChatCtrl.getInstance().talkTo(friend),
    left: gift === friendGift.waiting ? take : gift === friendGift.taken ? { label: '已领' } : undefined,
    right: isGiven ? { label: '已赠' } : { label: '赠送', act: () => ctrl.send11812Msg([friend]) },
  };
});

const FriendUiSkin = group({}, [
  group({ right: PAGE.side + 22, top: PAGE.list - 76, layout: row({ gap: 4, align: 'middle' }) }, [
    image({ source: 'tubiao_10', width: 42, height: 42 }),
    label({ id: 'jingliLabel', styleName: 'numberOnPaper' }),
  ]),
  jadeButton({ id: 'shanchuBtn', width: 220, x: 100, bottom: PAGE.buttons }),
  goldButton({ id: 'getAndSendBtn', label: '一键收送', width: 220, x: 400, bottom: PAGE.buttons }),
  redDot({ id: 'red', follows: FriendConst.FRIEND_RED_GIFTS, x: 604, bottom: PAGE.buttons + 50 }),
]);

/** Friends, and what they give each other. */
export class FriendUi extends skinned(FriendPage<FriendEntry>, FriendUiSkin) {
  override name = 'FriendUi';
  protected readonly rowRenderer = FriendRow;
  protected readonly hint = '主公,您还没有好友哦~ 赶快去添加好友吧！';

  protected override childrenCreated(): void {
    super.childrenCreated();
    const ctrl = FriendCtrl.getInstance();
    this.addDataEventListener(FriendConst.UPDATE_FRIEND_LIST, this.update, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showPoints);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showPoints);
    this.addClick(this.getAndSendBtn, () => ctrl.getAndSendLove());
    this.getAndSendBtn.refusedWhen = () => {
      const { giftless, givers } = ctrl.getCurlModel();
      return !giftless.length && !givers.length;
    };
    this.addClick(this.shanchuBtn, () => this.deleteMode(!ctrl.scStatus));
  }

  override onShow(): void {
    super.onShow();
    if (!this.isInPlace) this.deleteMode(false);
    this.showPoints();
    FriendCtrl.getInstance().send11801Msg();
  }

  private deleteMode(on: boolean): void {
    FriendCtrl.getInstance().scStatus = on;
    this.shanchuBtn.label = on ? '取消删除' : '删除好友';
    this.shanchuBtn.look = on ? buttonLooks.red : buttonLooks.jade;
    this.update();
  }

  private update(): void {
    const { friends } = FriendCtrl.getInstance().getCurlModel();
    this.showCount('好友数量', `${friends.length}/${FriendConst.FRIEND_MAX_NUM}`);
    this.showPlayers(friends);
  }

  private showPoints(): void {
    this.jingliLabel.text = RoleCtrl.getInstance().getRoleInfo()?.energy ?? 0;
  }
}
