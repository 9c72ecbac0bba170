/*
 * Turns fragments into whole heroes or god animals, as many at a time as the player asks for. An
 * event brings the fragment; its handler looks up how many make one piece, fills the progress bar
 * and gives offerAll a function that counts the possible pieces. The compose button relies on the
 * same bar to refuse a tap, and the fragment's item group decides which request is sent.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label, progressBar } from '../../core/kit/elements';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { goodsCell } from '../../player/widgets/goodsCell';
import { type AwardGoods, BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { rowOf } from '../../player/bag/bagCells';
import { StackDialog } from './StackDialog';

const BackpackDebrisCompoundSkin = group({}, [
  group({ id: 'group', width: 640, height: 480, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('碎片合成'),
    image({ source: 'row_lacquer', x: 20, y: 80, width: 600, height: 146 }),
    goodsCell({ id: 'goodsItem', x: 40, y: 95 }),
    label({ id: 'nameLabel', size: 26, x: 176, y: 106, width: 410, height: 34, fits: true }),
    progressBar({ id: 'progress', x: 174, y: 160, width: 410, height: 32, inset: 4, visible: false }),
    numberBar({ id: 'numberBar', horizontalCenter: 0, y: 250 }),
    goldButton({ id: 'hechengBtn', label: '合成', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** Asks how many heroes, or god animals, to make of a stack of fragments. */
export class BackpackDebrisCompoundUi extends skinned(StackDialog, BackpackDebrisCompoundSkin) {
  private fragment: ItemShowData | AwardGoods | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.progress.labelDisplay.styleName = 'count';
    this.addClick(this.hechengBtn, this.clickCompose);
    // Evaluated against the bar's current state: with 20 owned of 30 needed the tap is refused.
    this.hechengBtn.refusedWhen = () => this.progress.value < this.progress.maximum;
    this.addDataEventListener(BackpackConst.BACKPACK_SET_DEBRIS_COMPOUND_TIPS, this.setFragment, this);
  }

  private setFragment(fragment: ItemShowData | AwardGoods): void {
    const row = rowOf(fragment);
    const needed = BackpackCtrl.getInstance().getHeroCombDataByBaseId(fragment.base_id)?.num;
    // A missing recipe and a needed number of 0 both stop here, which also keeps the division
    // below from dividing by zero.
    if (!row || !needed) return;
    this.fragment = fragment;
    this.showGoods(fragment, row, PropsConst.STYLE_COLOR_LIST);
    Object.assign(this.progress, { minimum: 0, maximum: needed, visible: true });
    // The count is taken afresh on each call and read back from the bar, so the bar must hold the
    // full number even beyond its maximum: 95 held with 30 needed gives 3 pieces.
    this.offerAll(() => {
      this.progress.value = PropsCtrl.getInstance().findGoodsNum(fragment.base_id);
      return Math.floor(this.progress.value / needed);
    });
  }

  /**
   * Closes when there is no fragment or the request returned true; a false result leaves the
   * dialog open with its number.
   */
  private clickCompose(): void {
    if (!this.fragment || this.compose(this.fragment, this.numberBar.getCurNumber())) this.onHide();
  }

  private compose(fragment: ItemShowData | AwardGoods, count: number): boolean {
    const backpack = BackpackCtrl.getInstance();
    const isHero = rowOf(fragment)?.group === PropsConst.ITEM_GROUP_4;
    return isHero ? backpack.send17051(fragment.base_id, count) : backpack.send17055(fragment.base_id, count);
  }
}
