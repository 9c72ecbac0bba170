/*
 * Draws one seal's progress towards the next master level and opens its cultivation when the
 * button is tapped. Everything on the row follows from its data: with a seal it shows name, bar
 * and count, without one just a note that nothing is worn. The tap hands the seal and the way of
 * raising it to the seals part of HeroCtrl, then closes the master window.
 */
import { goldButton, group, image, label, progressBar } from '../../../core/kit/elements';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import { gearCell } from '../../../player/gear/gearCell';
import { ESealWay, type SealDsProgressEntry } from '../../../player/gear/gearRecords';
import { HeroSealItemSlot } from '../../../player/gear/HeroSealItemSlot';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';

const WIDTH = 580;
const SCALE = 0.8;

const ProgressItemSkin = group({ width: WIDTH, height: 112 }, [
  image({ source: 'line_paper', left: 0, right: 0, bottom: 4 }),
  gearCell({ id: 'item', x: 8, y: 6, scale: SCALE }),
  label({ id: 'nameLabel', styleName: 'name', size: 22, x: 118, y: 16 }),
  progressBar({ id: 'bar', x: 118, y: 56, width: 260, height: 26 }),
  label({ id: 'barLabel', styleName: 'count', size: 18, align: 'center', x: 118, y: 57, width: 260 }),
  goldButton({ id: 'btn', width: 150, height: 72, x: WIDTH - 158, y: 14 }),
]);

/** How far one seal is on the way to the next master; the button leads to it. */
export class HeroSealDsProgressItem extends skinned(ItemRenderer<SealDsProgressEntry>, ProgressItemSkin) {
  private readonly slot = new HeroSealItemSlot(this.item, true);

  constructor() {
    super();
    // The bar writes no text of its own, since barLabel shows the count over it.
    this.bar.labelFunction = undefined;
    CommonUtils.regUiClickEffect(this.btn);
    this.btn.addEventListener(Touch.tap, this.cultivate, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cur_value, max_value, sealData, name, type } = this.data;
    this.slot.updateData(sealData, false);
    this.nameLabel.text = sealData ? name : '未穿戴';
    this.btn.label = type === ESealWay.strengthen ? '强 化' : '精 炼';
    // One condition governs all three: an empty place has no progress to show and nothing to
    // raise.
    this.btn.enabled = this.bar.visible = this.barLabel.visible = sealData !== null;
    // Object.assign sets the properties in the order written, so the range is in place before the
    // value. The value is capped but the label isn't: 25 of 20 fills the bar and reads 25/20.
    Object.assign(this.bar, { minimum: 0, maximum: max_value, value: Math.min(cur_value, max_value) });
    this.barLabel.text = `${cur_value}/${max_value}`;
  }

  private cultivate(): void {
    // An entry for an empty place has data but no seal, so both are checked.
    if (!this.data?.sealData) return;
    const { seals } = HeroCtrl.getInstance();
    seals.showHeroSealCultivate(this.data.sealData, this.data.type);
    seals.closeHeroSealDsUi();
  }
}
