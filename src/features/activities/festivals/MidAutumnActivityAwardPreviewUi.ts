import { group, label } from '../../../core/kit/elements';
import { skinned } from '../../../engine/ui/skin';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { AwardPreview } from '../../../player/rewards/AwardPreview';
import { MidAutumnActivityConst } from './MidAutumnActivityConst';
import { MidAutumnActivityCtrl } from './MidAutumnActivityCtrl';

const AwardPreviewSkin = group({}, [label({ id: 'descLabel', styleName: 'body', horizontalCenter: 0, verticalCenter: -94 })]);

/** What so many days of payments bring. */
export class MidAutumnActivityAwardPreviewUi extends skinned(AwardPreview, AwardPreviewSkin) {
  constructor() {
    super();
    this.follow(MidAutumnActivityCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(MidAutumnActivityConst.INIT_AWARD_PREVIEW_INFO, this.showDay, this);
  }

  private showDay(day: number): void {
    this.descLabel.text = `连续充值${day}天后可获得以下物品奖励`;
    const { tar_list = [] } = MidAutumnActivityCtrl.getInstance().getCurlModel().paymentDays ?? {};
    const first = tar_list.find((one) => one.day === day)?.items[0];
    if (!first) return;
    const data = PropsCtrl.getInstance().getItemDataConfigByBaseId(first.base_id);
    this.showItems([{ itemId: first.base_id, count: first.quantity, data }]);
  }

  protected close(): void {
    this.onHide();
  }
}
