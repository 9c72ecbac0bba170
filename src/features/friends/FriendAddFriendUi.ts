import { goldButton, group, input, jadeButton } from '../../core/kit/elements';
import { ViewMgr } from '../../core/views/ViewMgr';
import { skinned } from '../../engine/ui/skin';
import { FriendConst } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import type { Candidate } from './FriendModel';
import { FriendPage, PAGE } from './FriendPage';
import { playerRow } from './playerRow';

const NAME_LENGTH = 7;

const ask = ({ id, platform, zone_id }: Candidate) => FriendCtrl.getInstance().send11804Msg(id, platform, zone_id);

const CandidateRow = playerRow<Candidate>((player) => ({
  right: player.ysq ? { label: '已申请' } : { label: '申请', act: () => ask(player) },
}));

const FriendAddFriendUiSkin = group({}, [
  input({
    id: 'inputTxt',
    prompt: '请输入玩家名字',
    maxChars: NAME_LENGTH,
    x: PAGE.side,
    top: PAGE.list,
    width: 508,
    height: 72,
  }),
  jadeButton({ id: 'sousuoBtn', label: '搜索', width: 156, right: PAGE.side, top: PAGE.list }),
  jadeButton({ id: 'leftBtn', label: '换一批', width: 220, x: 100, bottom: PAGE.buttons }),
  goldButton({ id: 'rightBtn', label: '全部申请', width: 220, x: 400, bottom: PAGE.buttons }),
]);

/** Finds new friends: those who would suit, or somebody by his name. */
export class FriendAddFriendUi extends skinned(FriendPage<Candidate>, FriendAddFriendUiSkin) {
  override name = 'FriendAddFriendUi';
  protected readonly rowRenderer = CandidateRow;
  protected readonly hint = '主公，暂时没有推荐好友哦~';
  /** Whom the button for all of them asks; somebody who was looked for isn't among them. */
  private recommended: readonly Candidate[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemScroll.top = PAGE.list + 80;
    const ctrl = FriendCtrl.getInstance();
    this.addDataEventListener(FriendConst.UPDATE_FRIEND_LIST, this.showFriends, this);
    this.addDataEventListener(FriendConst.SCMD_11810_HANDLER, this.recommend, this);
    this.addDataEventListener(FriendConst.SCMD_11808_HANDLER, (player) => this.showPlayers([player]), this);
    this.addClick(this.sousuoBtn, this.search);
    this.addClick(this.leftBtn, () => ctrl.send11810Msg());
    this.addClick(this.rightBtn, () => this.recommended.forEach(ask));
    this.rightBtn.refusedWhen = () => this.recommended.every(({ ysq }) => ysq);
  }

  override onShow(): void {
    super.onShow();
    this.showFriends();
    if (!this.isInPlace) FriendCtrl.getInstance().send11810Msg();
  }

  private search(): void {
    const { text } = this.inputTxt;
    if (text) FriendCtrl.getInstance().send11808Msg(text);
    else ViewMgr.getInstance().showTips('请输入玩家名字');
  }

  private recommend(players: readonly Candidate[]): void {
    this.recommended = players;
    this.showPlayers(players);
  }

  private showFriends(): void {
    const { friends } = FriendCtrl.getInstance().getCurlModel();
    this.showCount('好友数量', `${friends.length}/${FriendConst.FRIEND_MAX_NUM}`);
  }
}
