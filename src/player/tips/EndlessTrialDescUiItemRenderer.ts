/*
 * Draws one section of rules, a title over a line with the parsed description below, and makes
 * itself as tall as that text requires.
 */
import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import type { DescSection } from './rules';

export const SECTION_WIDTH = 572;
const BODY_Y = 52;

const EndlessTrialDescUiItemRendererSkin = group({ width: SECTION_WIDTH, height: BODY_Y }, [
  label({ id: 'titleTxt', styleName: 'heading', size: 26, colour: '#b32a1e' }),
  image({ source: 'line_paper', left: 0, right: 0, y: 40 }),
  label({ id: 'descTxt', styleName: 'body', y: BODY_Y, width: SECTION_WIDTH }),
]);

/** One section of the rules. */
export class EndlessTrialDescUiItemRenderer extends skinned(ItemRenderer<DescSection>, EndlessTrialDescUiItemRendererSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.titleTxt.text = this.data.title;
    this.descTxt.runs = HtmlUtil.parser(this.data.desc);
    // This has to follow the setting of the runs, which decide the label's height. The text starts
    // at 52, so a description 100 tall makes a section of 152.
    this.height = BODY_Y + this.descTxt.height;
  }
}
