/*
 * Shows a dialog of rules as a scrolling list of sections and makes its paper as tall as they
 * need, within limits. A data event hands the sections to the list. The height isn't set there but
 * in the list's resize handler, because it depends on how tall the sections turn out.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { EndlessTrialDescUiItemRenderer, SECTION_WIDTH } from './EndlessTrialDescUiItemRenderer';
import type { DescSection } from './rules';
import { TipsConst } from './TipsConst';
import { TipsCtrl } from './TipsCtrl';

/** Around the sections. */
const FRAME = { top: 104, bottom: 36 };
const HEIGHT = { least: 300, most: 860 };

const EndlessTrialDescUiSkin = group({}, [
  group({ id: 'group', width: 640, height: HEIGHT.least, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('规则说明'),
    scroller({ id: 'scroll', horizontalCenter: 0, width: SECTION_WIDTH, ...FRAME }, [
      list({ id: 'descList', itemRenderer: EndlessTrialDescUiItemRenderer, layout: { unequal: true, gap: 18 } }),
    ]),
  ]),
]);

/** The rules of a feature, section by section. */
export class EndlessTrialDescUi extends skinned(dialog(TipsCtrl, { grows: false }), EndlessTrialDescUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.descList.addEventListener(RESIZE, this.fitHeight, this);
    this.addDataEventListener(TipsConst.SET_ENDLESS_TRIAL_DESC_UI_DATA, this.setData, this);
  }

  private setData(sections: readonly DescSection[]): void {
    // Without this, new rules could open at the place where the last ones were left.
    this.scroll.scrollToTop();
    this.descList.show(sections);
  }

  /** The paper is as long as the rules, as far as the screen has room. */
  private fitHeight(): void {
    // A list 400 tall gives 400 + 104 + 36 = 540. One of 100 gives 240 and is raised to 300; one
    // of 900 gives 1040 and is cut to 860, and the rest is reached by scrolling.
    this.group.height = Math.min(Math.max(this.descList.height + FRAME.top + FRAME.bottom, HEIGHT.least), HEIGHT.most);
  }
}
