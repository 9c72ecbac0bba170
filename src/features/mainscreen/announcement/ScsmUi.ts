/*
 * Fills a scrollable dialog with announcements, each drawn as a heading above its description. The
 * dialog asks for nothing itself: the entries arrive as the payload of a data event, `show` hands
 * them to the list, and the list's renderers write each entry into their two labels. The confirm
 * button runs `onHide`.
 */
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, label, list, scroller } from '../../../core/kit/elements';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import { ItemRenderer } from '../../../engine/ui/ItemRenderer';
import { column } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { type Announcement, ScsmCost } from './ScsmCost';
import { ScsmCtrl } from './ScsmCtrl';

const WIDTH = 560;

const ScsmDescItemRendererSkin = group({ width: WIDTH, layout: column({ gap: 14 }) }, [
  label({ id: 'titleTxt', styleName: 'heading', width: WIDTH }),
  label({ id: 'descTxt', width: WIDTH, lineSpacing: 12 }),
]);

/** One announcement with its title. */
export class ScsmDescItemRenderer extends skinned(ItemRenderer<Announcement>, ScsmDescItemRendererSkin) {
  /**
   * Without data both labels are emptied, so a renderer keeps no words of an entry it showed
   * before.
   */
  protected override dataChanged(): void {
    this.titleTxt.text = this.data?.title ?? '';
    // Only the description passes through the parser and is set as runs; the title is set as it
    // stands.
    this.descTxt.runs = HtmlUtil.parser(this.data?.desc ?? '');
  }
}

const ScsmUiSkin = group({}, [
  group({ width: 660, height: 860, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('说明'),
    scroller({ id: 'itemScroll', horizontalCenter: 0, width: WIDTH, top: 110, bottom: 130 }, [
      list({ id: 'descList', itemRenderer: ScsmDescItemRenderer, layout: { unequal: true, gap: 24 } }),
    ]),
    goldButton({ id: 'okBtn', label: '知道了', horizontalCenter: 0, bottom: 36 }),
  ]),
]);

/** The panel with the town's announcement. */
export class ScsmUi extends skinned(dialog(ScsmCtrl, { grows: false }), ScsmUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.okBtn, this.onHide);
    this.addDataEventListener(ScsmCost.SET_SCSM_DESC_UI_DATA, this.show, this);
  }

  private show(entries: readonly Announcement[]): void {
    // A list that was scrolled down earlier would otherwise open a new announcement in its middle.
    this.itemScroll.scrollToTop();
    this.descList.show(entries);
  }
}
