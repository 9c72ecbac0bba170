/*
 * Drives the look and the taps of a single tab whose cell is handed in from outside. A tap only
 * reports the tab's index through `backFun`; nothing is selected until the owner answers with
 * `setSelect`. The owner calls `destory` to take the listeners off the cell again.
 */
import { group, image, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';

/**
 * Both pictures fill the cell and only one is seen at a time. The cell starts with the unselected
 * look, which matches `is_select` being false.
 */
const TabCellSkin = group({ width: 140, height: 72 }, [
  image({ id: 'normalImage', source: 'tab_off', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'selectImage', source: 'tab_on', left: 0, right: 0, top: 0, bottom: 0, visible: false }),
  label({
    id: 'txtLabel',
    styleName: 'newfontStyle8',
    align: 'center',
    wraps: false,
    fits: true,
    left: 8,
    right: 8,
    height: 34,
    verticalCenter: -2,
  }),
]);

/** One tab by itself. A `GeneralOfficeTabItem` runs it. */
class TabCell extends skinned(Group, TabCellSkin) {}

export const tabCell = element(TabCell, { centred: true });

/** Runs one tab of a row that its owner lays out: `tab.backFun = (index) => …`, `tab.setSelect(true)`. */
export class GeneralOfficeTabItem {
  is_select = false;
  backFun: ((index: number) => void) | undefined;

  /**
   * The index is handed back unchanged on a tap, so it must be the one the owner knows the tab by.
   */
  constructor(
    private readonly m_itemView: TabCell,
    readonly index: number,
  ) {
    m_itemView.addEventListener(Touch.tap, this.clickItem, this);
    CommonUtils.regUiClickEffect(m_itemView, CommonUtils.scaleValue);
  }

  private clickItem(): void {
    this.backFun?.(this.index);
  }

  /**
   * Keeps the flag and the look in step; `setVisible` alone changes the look and leaves
   * `is_select` as it was.
   */
  setSelect(on: boolean): void {
    this.is_select = on;
    this.setVisible(on);
  }

  /** The look alone. */
  setVisible(on: boolean): void {
    const { selectImage, normalImage, txtLabel } = this.m_itemView;
    selectImage.visible = on;
    normalImage.visible = !on;
    txtLabel.styleName = on ? 'newfontStyle7' : 'newfontStyle8';
  }

  /**
   * The listener is removed with the same function and the same `this` it was added with,
   * otherwise it would stay on the cell.
   */
  destory(): void {
    this.m_itemView.removeEventListener(Touch.tap, this.clickItem, this);
    CommonUtils.unRegUiClickEffect(this.m_itemView);
  }
}
