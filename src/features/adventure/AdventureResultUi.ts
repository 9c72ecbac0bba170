import { closeHint } from '../../core/kit/closeHint';
import { group, label, panel } from '../../core/kit/elements';
import { popup } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { AwardGrid, awardScroll, COLUMNS, RESULT } from '../../player/rewards/AwardGrid';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { FoundGoods } from './adventureRecords';

const PATIENCE = 5000;
/** Around what was found; of more than three rows one sees how they end. */
const FRAME = { top: 70, bottom: 14 };
const MOST_HEIGHT = 3 * RESULT.height;

const AdventureResultUiSkin = group({}, [
  group({ id: 'group', width: 600, height: 250, horizontalCenter: 0, verticalCenter: -60, centred: true, touchEnabled: true }, [
    ...bannerLight,
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    ...bannerRibbon,
    label({ id: 'img3', styleName: 'title', size: 44, text: '探索所得', horizontalCenter: 0, y: -68, visible: false }),
    awardScroll(FRAME.top),
    closeHint(),
  ]),
]);

/** What was found under the slabs. */
export class AdventureResultUi extends skinned(popup(AdventureCtrl), AdventureResultUiSkin) {
  private readonly awards = new AwardGrid(this.awardScroll, { most: MOST_HEIGHT });
  private timer = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_RESULT_UI_DATA, this.show, this);
    unfold(this, this.img3);
  }

  /** More may be found while it is open. */
  private show(goods: readonly FoundGoods[]): void {
    this.stop(this.timer);
    this.timer = this.after(PATIENCE, this.close);
    this.group.height = FRAME.top + this.awards.show(goods) + FRAME.bottom;
    this.awardScroll.width = Math.min(goods.length, COLUMNS) * RESULT.width;
  }

  protected override close(): void {
    AdventureCtrl.getInstance().closeResultUi();
  }
}
