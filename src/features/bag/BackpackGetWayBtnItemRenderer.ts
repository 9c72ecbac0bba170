/*
 * Shows one place where goods can be had as an icon button. The renderer's data is just a numeric
 * key: it picks the icon file when the data changes, and on a tap it is looked up in GetWayCtrl,
 * which then handles the entry found.
 */
import { group, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';

const BackpackItemNormalBtnRendererSkin = group({ width: 130, height: 126 }, [
  group({ id: 'itemGroup', width: 117, height: 125, x: 6, centred: true, touchEnabled: true }, [remoteIcon({ id: 'iconImg' })]),
]);

/** A place where goods are obtained, by its key; a tap leads there. */
export class BackpackGetWayBtnItemRenderer extends skinned(ItemRenderer<number>, BackpackItemNormalBtnRendererSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.itemGroup);
    this.itemGroup.addEventListener(Touch.tap, this.clickItem, this);
  }

  protected override dataChanged(): void {
    // Key 12 gives getWayIcon/bb_icon_12.png; an undefined key or 0 builds no path.
    this.iconImg.icon = this.data ? `getWayIcon/bb_icon_${this.data}.png` : '';
  }

  private clickItem(): void {
    // The lookup is skipped without a key, and a key that has no entry makes the tap do nothing.
    const entry = this.data && GetWayCtrl.getInstance().getGetWayDataByKey(this.data);
    if (entry) GetWayCtrl.getInstance().getWayHandler(entry);
  }
}
