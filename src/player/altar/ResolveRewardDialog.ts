import type { CtrlBase } from '../../core/CtrlBase';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label, list, scroller } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import type { ResolveRewardEntry } from '../heroes/resolveRewards';
import { HeroResolveRewardRenderer } from './resolveRewardRenderers';

const ABREAST = 4;
/** What the dialog takes beside its words and its rows, and how many of them it shows at once. */
const FRAME = { words: 104, gap: 16, foot: 128 };
const ROW = { height: 126, most: 3 };

const ResolveRewardSkin = group({}, [
  group({ id: 'group', width: 620, height: 460, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame({ id: 'titleLabel' }),
    label({ id: 'tipsTxt', styleName: 'body', x: 44, y: FRAME.words, width: 532 }),
    scroller({ id: 'itemScroll', x: 58, width: 504, top: 214, bottom: FRAME.foot }, [
      list({ id: 'goodsList', layout: { abreast: ABREAST } }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', width: 200, height: 76, horizontalCenter: -126, bottom: 32 }),
    goldButton({ id: 'okBtn', width: 200, height: 76, horizontalCenter: 126, bottom: 32 }),
  ]),
]);

/** Tells what comes back for what was chosen, and asks whether it is to go. */
export abstract class ResolveRewardDialog extends skinned(DialogUi, ResolveRewardSkin) {
  constructor(ctrl: CtrlBase) {
    super(ctrl);
    this.setTweenObject(this.group);
  }

  protected ask(title: string, promise: string, act: string, give: () => void): void {
    this.titleLabel.text = title;
    this.tipsTxt.runs = HtmlUtil.parser(promise);
    this.okBtn.label = act;
    this.goodsList.itemRenderer = HeroResolveRewardRenderer;
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, () => {
      give();
      // At once: the altar is what the player wants to see now.
      this.onHide();
    });
  }

  protected show(entries: readonly ResolveRewardEntry[]): void {
    const rows = Math.min(Math.ceil(entries.length / ABREAST), ROW.most);
    const top = FRAME.words + this.tipsTxt.height + FRAME.gap;
    this.itemScroll.top = top;
    this.group.height = top + ROW.height * rows + FRAME.foot;
    this.goodsList.show(entries);
  }
}
