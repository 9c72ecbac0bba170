import { dialogFrame } from '../../../core/kit/dialogFrame';
import { group, image, label, list, panel, redButton, scroller } from '../../../core/kit/elements';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { PropsConst } from '../../../player/items/PropsConst';
import { lit } from '../../../player/tips/rules';
import { numberBar } from '../../../player/widgets/ComNumberBarUi';
import { GoodsItemRenderer } from '../../../player/widgets/GoodsItemRenderer';
import { price } from '../../../player/widgets/Price';
import { AchieveConst } from '../AchieveConst';
import { AchieveCtrl } from '../AchieveCtrl';

const ZhanLingBuyLevSkin = group({}, [
  group({ id: 'group', width: 600, height: 760, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('购买等级'),
    label({ id: 'purchaseLabel', styleName: 'heading', size: 25, horizontalCenter: 0, y: 92 }),
    label({ id: 'gainsLabel', styleName: 'body', horizontalCenter: 0, y: 134 }),
    panel({ source: 'panel_inset', left: 26, right: 26, y: 172, height: 282 }),
    scroller({ id: 'itemScroll', x: 46, y: 182, width: 508, height: 262 }, [
      list({ id: 'itemList', itemRenderer: GoodsItemRenderer, layout: { abreast: 4 } }),
    ]),
    numberBar({ id: 'numberBar', horizontalCenter: 0, y: 480 }),
    group({ horizontalCenter: 0, y: 572, height: 40, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ source: 'tubiao_2', width: 40, height: 40 }),
      price({ id: 'costLabel', styleName: 'numberOnPaper' }),
    ]),
    redButton({ id: 'okBtn', label: '购买', horizontalCenter: 0, bottom: 44 }),
  ]),
]);

/** Levels of the pass for gold, and what they bring at once. */
export class ZhanLingBuyLevUi extends skinned(dialog(AchieveCtrl, { isMainDown: false, isDark: true }), ZhanLingBuyLevSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.okBtn, () => {
      if (NetMgr.getInstance().sendOnce(NProtoNum.S19126, { num: this.numberBar.getCurNumber() })) this.onHide();
    });
    this.okBtn.refusedWhen = () => this.costLabel.isShort;
    this.numberBar.setBackFun((count) => this.showPurchase(count));
    this.addDataEventListener(AchieveConst.SET_ZHAN_LING_INFO_DATA, this.levelCame, this);
    this.levelCame();
  }

  /** Also with the answer to the last purchase. */
  private levelCame(): void {
    const { season, kind } = AchieveCtrl.getInstance().pass;
    if (!season || !kind || this.isClosing) return;
    const left = kind.max_lev - season.lev;
    if (left < 1) {
      this.onHide();
      return;
    }
    this.numberBar.setMaxNum(left);
    this.numberBar.setCurNum(Math.min(Math.max(this.numberBar.getCurNumber(), 1), left));
  }

  private showPurchase(count: number): void {
    const { pass } = AchieveCtrl.getInstance();
    const level = (pass.season?.lev ?? 0) + count;
    const rewards = pass.rewardsUpTo(level);
    this.purchaseLabel.runs = HtmlUtil.parser(`购买${lit(count)}级，升至${lit(level)}级`);
    this.gainsLabel.runs = HtmlUtil.parser(`升至${lit(level)}级，可立即解锁${lit(rewards.length)}件奖励`);
    this.costLabel.ask(count * (pass.kind?.lev_price ?? 0), PropsConst.BASE_ID_GOLD);
    this.itemList.show(rewards);
  }
}
