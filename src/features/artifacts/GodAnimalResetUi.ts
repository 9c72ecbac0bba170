/*
 * Asks the player to confirm that an artifact goes back to fragments at a fixed price. An event
 * brings the refund and the artifact's id; the id is kept until the confirm button sends it with
 * request 31306 and closes the dialog. The button is refused while the price label reports a
 * shortage.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { RewardVo } from '../../player/items/RewardVo';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

/**
 * Used for the label and for its test of shortage; the request carries only the artifact's id, not
 * this price.
 */
const PRICE = 500;
/** More aren't shown. */
const SHOWN = 3;
const WORDS =
  '回收后神器将会消失并转化成等量<font color=#448822>神器碎片</font>，同时<font color=#448822>100%返还</font>神器升级、升星所消耗的材料';

const GodAnimalResetSkin = group({}, [
  group({ id: 'group', width: 560, height: 470, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神器重生'),
    group({ horizontalCenter: 0, y: 98, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'name', text: '重置需要消耗' }),
      image({ source: 'tubiao_2', width: 42, height: 42 }),
      price({ id: 'costLabel', styleName: 'numberOnPaper' }),
    ]),
    label({ id: 'descLab', styleName: 'body', size: 20, x: 44, y: 150, width: 472 }),
    rewardStrip({ id: 'refund', horizontalCenter: 0, y: 222, layout: row({ gap: 20 }) }),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 56, bottom: 34 }),
    goldButton({ id: 'okBtn', label: '重生', right: 56, bottom: 34 }),
  ]),
]);

/** Asks whether an artifact is to become fragments again. */
export class GodAnimalResetUi extends skinned(dialog(GodAnimalCtrl), GodAnimalResetSkin) {
  /**
   * Set together with the refund, so the id that is sent belongs to the refund on display; 0 until
   * the event has come.
   */
  private id = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The text holds font tags, so it is parsed into runs. It never changes, so once is enough.
    this.descLab.runs = HtmlUtil.parser(WORDS);
    this.costLabel.ask(PRICE, PropsConst.BASE_ID_GOLD);
    // A function and not a value, so the shortage is read when the button needs it.
    this.okBtn.refusedWhen = () => this.costLabel.isShort;
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.okBtn, () => {
      GodAnimalCtrl.getInstance().send31306(this.id);
      this.onHide();
    });
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RESET_UI_DATA, this.show, this);
  }

  private show(refund: readonly RewardVo[], id: number): void {
    this.id = id;
    // Five rewards show the first three, two show both. `slice` copies, so the sender's array
    // stays whole.
    this.refund.show(refund.slice(0, SHOWN));
  }
}
