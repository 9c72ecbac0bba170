import { buttonLooks } from '../../../core/kit/buttonLooks';
import { button, group, image, label, redDot } from '../../../core/kit/elements';
import type { TabData } from '../../../core/views/TabData';
import { Touch } from '../../../engine/events/TouchEvent';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { skinned } from '../../../engine/ui/skin';
import type { FestivalTab } from './festivalTabs';

const FestivalTabSkin = group({ width: 160, height: 72 }, [
  button({ id: 'tabBtn', x: 4, width: 152, height: 72 }, [
    image({ id: 'iconImg', x: 10, y: 12, width: 42, height: 42 }),
    label({ id: 'nameLab', wraps: false, fits: true, x: 54, y: 20, width: 90, height: 30 }),
  ]),
  redDot({ id: 'redPoint', x: 134, y: 0 }),
]);

/** The tabs of a festival: a sign each, and the chosen one wears the festival's colour. */
export const festivalTabs = (tabs: readonly FestivalTab[], face: string) =>
  class extends skinned(ItemRenderer<TabData>, FestivalTabSkin) {
    constructor() {
      super();
      this.tabBtn.look = { ...buttonLooks.tab, disabled: `tab_${face}` };
      this.tabBtn.addEventListener(Touch.tap, () => this.data?.clickCb?.());
    }

    protected override dataChanged(): void {
      if (!this.data) return;
      const { tabName, isSelect, isVisible, isRedVisible } = this.data;
      this.iconImg.source = tabs.find(({ title }) => title === tabName)?.icon;
      this.nameLab.text = tabName;
      this.nameLab.styleName = isSelect ? 'tabOn' : 'tabOff';
      this.nameLab.size = 22;
      this.tabBtn.enabled = !isSelect;
      this.tabBtn.visible = isVisible;
      this.redPoint.visible = isRedVisible;
    }
  };
