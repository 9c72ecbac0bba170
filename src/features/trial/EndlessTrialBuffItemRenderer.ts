import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { skinned } from '../../engine/ui/skin';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessBuffOption } from './trialRecords';

export const BUFF = { width: 316, height: 246 };

const EndlessTrialBuffItemRendererSkin = group(BUFF, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 8 }),
  remoteIcon({ id: 'picImg', horizontalCenter: 0, y: 10, width: 110, height: 110 }),
  label({ id: 'nameLabel', styleName: 'name', align: 'center', wraps: false, fits: true, x: 12, y: 124, width: 292, height: 34 }),
  jadeButton({ id: 'okBtn', look: buttonLooks.jade, label: '选择', horizontalCenter: 0, y: 160, width: 200 }),
]);

/** One of the buffs that the team may take along. */
export class EndlessTrialBuffItemRenderer extends skinned(ItemRenderer<EndlessBuffOption>, EndlessTrialBuffItemRendererSkin) {
  constructor() {
    super();
    this.okBtn.addEventListener(Touch.tap, () => this.data && EndlessTrialCtrl.getInstance().run.choiceBuffId(this.data.id));
  }

  protected override dataChanged(): void {
    this.picImg.icon = this.data ? `buff/${this.data.id}.png` : '';
    if (this.data?.buff_base) this.nameLabel.runs = HtmlUtil.parser(this.data.buff_base.name);
  }
}
