/*
 * Shows one marked-up text in a box that fits it, up to the height the screen allows; beyond that
 * the text scrolls. The SHOW_STRING_TIPS event brings the text and the wanted top, and the box is
 * placed again whenever the text or the screen changes size.
 */
import { group, label, panel, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { RESIZE } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import type { StringTipsData } from './tipRecords';
import { TIP_MARGIN, TIP_WIDTH } from './tipFrame';
import { TipsConst } from './TipsConst';
import { TipView } from './TipView';

const PADDING = { x: 36, y: 32 };

const StringTipsSkin = group({}, [
  group({ id: 'group', width: TIP_WIDTH, horizontalCenter: 0 }, [
    panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
    scroller({ id: 'textScroll', x: PADDING.x, y: PADDING.y, width: TIP_WIDTH - PADDING.x * 2 }, [
      label({ id: 'descLabel', styleName: 'bodyOnDark', lineSpacing: 9, width: TIP_WIDTH - PADDING.x * 2 }),
    ]),
  ]),
]);

/** A text: the rules of something, or help with it. */
export class StringTips extends skinned(TipView, StringTipsSkin) {
  private wantedTop = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The box is measured from the label, so a later change of the label's height has to place it
    // again.
    this.descLabel.addEventListener(RESIZE, this.standAt, this);
    this.addDataEventListener(TipsConst.SHOW_STRING_TIPS, this.setText, this);
  }

  private setText({ str, y = 0 }: StringTipsData): void {
    this.descLabel.runs = HtmlUtil.parser(str);
    this.wantedTop = y;
    this.standAt();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.standAt();
  }

  /** Where it was asked for, but always on the screen. */
  private standAt(): void {
    const { height } = this;
    // On a height of 1280 the text gets at most 1280 - 184 = 1096, which makes the box 1160.
    const text = Math.min(this.descLabel.height, height - (TIP_MARGIN + PADDING.y) * 2);
    const box = text + PADDING.y * 2;
    this.textScroll.height = text;
    this.group.height = box;
    // A wanted top of 0 counts as none and centres the box. For a box of 1160 on 1280, a wanted
    // 300 becomes min(300, 60) = 60.
    this.group.y = this.wantedTop ? Math.min(this.wantedTop, height - box - TIP_MARGIN) : (height - box) / 2;
  }
}
