import { button, group } from '../../core/kit/elements';
import type { TabData } from '../../core/views/TabData';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';

interface PicturedTab extends TabData {
  /** The key of its pictures: "1" behind it is the chosen one's, "2" that of the others. */
  tabResourceImg: string;
}

const ShopTabRendererSkin = group({ width: 120, height: 72 }, [button({ id: 'tabBtn', width: 120, height: 72 })]);

/** A tab of a row that is made of records, each with pictures of its own. */
export class ShopTabBtnUi extends skinned(ItemRenderer<PicturedTab>, ShopTabRendererSkin) {
  constructor() {
    super();
    this.tabBtn.addEventListener(Touch.tap, () => this.data?.clickCb?.());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { tabName, tabResourceImg, isSelect, isVisible } = this.data;
    this.tabBtn.label = tabName;
    this.tabBtn.look = { up: tabResourceImg + (isSelect ? '1' : '2') };
    this.tabBtn.enabled = !isSelect;
    this.tabBtn.visible = isVisible;
  }
}
