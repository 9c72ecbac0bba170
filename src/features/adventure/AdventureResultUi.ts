import { closeHint } from '../../core/kit/closeHint';
import { group, label, panel } from '../../core/kit/elements';
import { popup } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { bannerLight, bannerRibbon, unfold } from '../../player/rewards/banner';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { FoundGoods } from './adventureRecords';

const PATIENCE = 5000;

const AdventureResultUiSkin = group({}, [
  group({ id: 'group', width: 600, height: 250, horizontalCenter: 0, verticalCenter: -60, centred: true, touchEnabled: true }, [
    ...bannerLight,
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    ...bannerRibbon,
    label({ id: 'img3', styleName: 'title', size: 44, text: '探索所得', horizontalCenter: 0, y: -68, visible: false }),
    rewardStrip({ id: 'itemList', horizontalCenter: 0, y: 76, layout: row({ gap: 18 }) }),
    closeHint(),
  ]),
]);

/** What was found under the slabs. */
export class AdventureResultUi extends skinned(popup(AdventureCtrl), AdventureResultUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_RESULT_UI_DATA, this.show, this);
    this.after(PATIENCE, this.close);
    unfold(this, this.img3);
  }

  private show(goods: readonly FoundGoods[]): void {
    this.itemList.show(goods.map(({ base_id, num }) => ({ base_id, num, quantity: num })));
  }

  protected override close(): void {
    AdventureCtrl.getInstance().closeResultUi();
  }
}
