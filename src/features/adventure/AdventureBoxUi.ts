import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { price } from '../../player/widgets/Price';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';

const KEY = 1_001_080;
/** Fragments of heroes with five stars: whoever it is, and by kingdoms. */
const INSIDE = [100_020, 100_030, 100_040, 100_050, 100_060].map((base_id) => ({ base_id, num: 2 }));

const AdventureBoxUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 580, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('古墓宝箱'),
    image({ source: 'panel_inset', left: 24, right: 24, y: 96, height: 192 }),
    label({ styleName: 'name', text: '箱中藏有以下一种', horizontalCenter: 0, y: 110 }),
    rewardStrip({ id: 'goodsItems', horizontalCenter: 0, y: 152, scale: 0.98, layout: row({ gap: 8 }) }),
    rewardStrip({ id: 'goodsItem', horizontalCenter: 0, y: 306 }),
    price({ id: 'numLabel', styleName: 'numberOnPaper', horizontalCenter: 0, y: 428 }),
    goldButton({ id: 'openBtn', label: '开启', horizontalCenter: 0, bottom: 38, width: 240 }),
  ]),
]);

/** A chest that wants a key; one of the layer's guards carries it. */
export class AdventureBoxUi extends skinned(dialog(AdventureCtrl, { grows: false }), AdventureBoxUiSkin) {
  private slab = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.openBtn.refusedWhen = () => this.numLabel.isShort;
    this.addClick(this.openBtn, this.open);
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_BOX_DATA, this.show, this);
  }

  private show(slab: number): void {
    this.slab = slab;
    this.goodsItems.show(INSIDE);
    this.goodsItem.show([{ base_id: KEY, num: 1 }]);
    this.numLabel.showsOwned = true;
    this.numLabel.ask(1, KEY);
  }

  private open(): void {
    if (PropsCtrl.getInstance().ownedNum(KEY) < 1) {
      GlobalCtrl.getInstance().showErrorMsg('钥匙数量不足！');
      return;
    }
    AdventureCtrl.getInstance().encounters.openChest(this.slab);
    this.onHide();
  }
}
