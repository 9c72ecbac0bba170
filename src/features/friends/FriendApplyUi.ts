import { goldButton, group, jadeButton } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { FriendConst } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import type { Applicant } from './FriendModel';
import { FriendPage, PAGE } from './FriendPage';
import { playerRow } from './playerRow';

const answer = (applicant: Applicant, accepts: boolean) => FriendCtrl.getInstance().send11805Msg(accepts, applicant);

const ApplicantRow = playerRow<Applicant>((applicant) => ({
  left: { label: '拒绝', act: () => answer(applicant, false) },
  right: { label: '同意', act: () => answer(applicant, true) },
}));

const FriendApplyUiSkin = group({}, [
  jadeButton({ id: 'noBtn', label: '全部拒绝', width: 220, x: 100, bottom: PAGE.buttons }),
  goldButton({ id: 'okBtn', label: '全部同意', width: 220, x: 400, bottom: PAGE.buttons }),
]);

/** Those who want to become friends. */
export class FriendApplyUi extends skinned(FriendPage<Applicant>, FriendApplyUiSkin) {
  override name = 'FriendApplyUi';
  protected readonly rowRenderer = ApplicantRow;
  protected readonly hint = '主公，暂无好友申请哦~';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(FriendConst.UPDATE_FRIEND_LIST, this.update, this);
    this.addDataEventListener(FriendConst.UPDATE_APPLY_LIST_DATA, this.update, this);
    this.addClick(this.noBtn, () => this.answerAll(false));
    this.addClick(this.okBtn, () => this.answerAll(true));
    const nobodyWaits = () => !FriendCtrl.getInstance().getCurlModel().applicants.length;
    this.noBtn.refusedWhen = this.okBtn.refusedWhen = nobodyWaits;
  }

  override onShow(): void {
    super.onShow();
    this.update();
    FriendCtrl.getInstance().send11811Msg();
  }

  private answerAll(accepts: boolean): void {
    for (const applicant of FriendCtrl.getInstance().getCurlModel().applicants) answer(applicant, accepts);
  }

  private update(): void {
    const { friends, applicants } = FriendCtrl.getInstance().getCurlModel();
    this.showCount('好友数量', `${friends.length}/${FriendConst.FRIEND_MAX_NUM}`);
    this.showPlayers(applicants);
  }
}
