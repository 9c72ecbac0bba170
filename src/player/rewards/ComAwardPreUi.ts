import { GlobalConst } from '../../common/global/GlobalConst';
import { type BoxAwardItem, GlobalCtrl } from '../../common/global/GlobalCtrl';
import { AwardPreview } from './AwardPreview';

/** What is inside a box, for every feature: `GlobalCtrl.getInstance().showBoxPreviewAward(items)`. */
export class ComAwardPreUi extends AwardPreview {
  constructor() {
    super();
    this.follow(GlobalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GlobalConst.UPDATE_BOX_AWARDS_EVT, this.updateBoxAwards, this);
  }

  private updateBoxAwards(items: BoxAwardItem[]): void {
    this.showItems(items);
  }

  protected close(): void {
    GlobalCtrl.getInstance().closeBoxPreviewAward();
  }
}
