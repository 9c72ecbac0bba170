import { group, label } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { signType, WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { AwardPreview } from '../../player/rewards/AwardPreview';
import { boxGoods } from '../../player/rewards/boxGoods';

const SignInAwardPreviewSkin = group({}, [
  label({ id: 'txtLabel', styleName: 'body', horizontalCenter: 0, verticalCenter: -94 }),
]);

/** What a box for days in a row holds. */
export class SignInAwardPreviewUi extends skinned(AwardPreview, SignInAwardPreviewSkin) {
  constructor() {
    super();
    this.follow(WelfareCtrl.getInstance());
    this.showMask(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(WelfareConst.INIT_SIGN_IN_AWARD_PREVIEW, this.showBox, this);
  }

  private showBox(cycle: number, day: number): void {
    this.txtLabel.text = `累计签到${day}天后可获得以下物品奖励`;
    const box = WelfareCtrl.getInstance()
      .getCurlModel()
      .getSignInListByCycle(signType.box, cycle)
      .find((row) => row.day === day);
    this.showItems(boxGoods(box?.award));
  }

  protected close(): void {
    this.onHide();
  }
}
