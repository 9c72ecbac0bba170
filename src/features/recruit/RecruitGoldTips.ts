import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import type { EShowType } from '../../player/main/goldDraws';
import { RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';

const RecruitGoldTipsSkin = group({}, [
  group({ id: 'group', width: 620, height: 420, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('元宝购买'),
    group({ horizontalCenter: 0, y: 142 }, [
      label({ styleName: 'name', text: '花费元宝：' }),
      label({ id: 'label1', styleName: 'name', x: 120 }),
    ]),
    label({ id: 'label2', styleName: 'body', align: 'center', lineSpacing: 10, horizontalCenter: 0, y: 200, maxWidth: 540 }),
    jadeButton({ id: 'cancleBtn', label: '取消', horizontalCenter: -130, bottom: 40 }),
    goldButton({ id: 'confirmBtn', label: '确定', horizontalCenter: 130, bottom: 40 }),
  ]),
]);

/** Asks whether to buy draws with gold. */
export class RecruitGoldTips extends skinned(dialog(RecruitCtrl, { isMainDown: false, grows: false }), RecruitGoldTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const recruiting = RecruitCtrl.getInstance();
    this.addClick(this.cancleBtn, () => recruiting.closeTips());
    this.addClick(this.confirmBtn, () => recruiting.confirmGoldRecruit());
    this.addDataEventListener(RecruitConst.UPDATE_TIPS_VIEW_EVT, this.showPrice, this);
  }

  private showPrice(price: string, purchase: string, _: EShowType, isShort: boolean): void {
    this.label1.runs = HtmlUtil.parser(price);
    this.label2.runs = HtmlUtil.parser(purchase);
    this.confirmBtn.refusedWhen = () => isShort;
  }
}
