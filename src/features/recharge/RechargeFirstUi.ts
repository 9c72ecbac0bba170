import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { StandingHero } from '../../player/heroes/StandingHero';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { chargeType, RechargeConst } from '../../player/payments/RechargeConst';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { BackpackGetArwardItem } from '../../player/rewards/BackpackGetArwardItem';
import { RoleCtrl } from '../../player/role/RoleCtrl';

/** 貂蝉 brings the news. */
const HERO = 405_060;
const GOLD_PER_YUAN = 10;
const FIRST = { x: 73.5, y: 79 };
const STEP = 121;
const button = { horizontalCenter: 0, y: 584, width: 240 };

const RechargeFirstSkin = group({}, [
  group({ id: 'group', width: 620, height: 690, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('每日首充'),
    image({ source: 'panel_inset', x: 28, y: 92, width: 564, height: 284 }),
    image({ source: 'rays', x: 50, y: 96, width: 270, height: 270, alpha: 0.7 }),
    group({ id: 'heroGroup', x: 186, y: 330, width: 0, height: 0 }),
    label({ styleName: 'title', text: '略备薄礼', x: 330, y: 150 }),
    label({ styleName: 'title', text: '聊表谢意', x: 360, y: 220 }),
    group({ id: 'goodsGroup', x: 56, y: 388, width: 508, height: 150 }),
    group({ id: 'missingGroup', horizontalCenter: 0, y: 540, height: 36, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'body', text: '今日再充' }),
      image({ source: 'tubiao_2', width: 32, height: 32 }),
      label({ id: 'moneyBm', styleName: 'numberOnPaper', colour: '#b32a1e' }),
      label({ styleName: 'body', text: '即可领取' }),
    ]),
    label({ id: 'reachedLab', styleName: 'body', text: '今日充值已达成', horizontalCenter: 0, y: 544 }),
    goldButton({ id: 'getBtn', label: '领取奖励', ...button }),
    jadeButton({ id: 'waitBtn', label: '前往充值', ...button }),
  ]),
]);

/** Thanks for the first payment of a day. */
export class RechargeFirstUi extends skinned(dialog(RechargeCtrl, { isDark: true }), RechargeFirstSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const recharge = RechargeCtrl.getInstance();
    const rewardId = () => Number(recharge.getCurlModel().getRechargeConfigByType(chargeType.type3)?.award_id);
    this.addClick(this.getBtn, () => recharge.send12302(chargeType.type3, rewardId()));
    this.addClick(this.waitBtn, () => recharge.showRechargeView());
    this.addDataEventListener(RechargeConst.SCMD_12301, this.showStatus, this);
    const award = recharge.getCurlModel().getRechargeAwardConfig(rewardId())?.award ?? {};
    Object.values(award).forEach((entry, i) => {
      const item = this.goodsGroup.addChild(new BackpackGetArwardItem(PropsCtrl.getInstance().getRewardVo(entry)!));
      item.setPos(FIRST.x + STEP * i, FIRST.y);
      item.showName(false);
      item.visible = true;
    });
    this.heroGroup.addChild(new StandingHero(HERO, 1.25));
    this.showStatus();
  }

  override onShow(): void {
    super.onShow();
    RechargeCtrl.getInstance().send12301();
  }

  private showStatus(): void {
    const model = RechargeCtrl.getInstance().getCurlModel();
    const needed = model.getRechargeConfigByType(chargeType.type3)?.charge ?? 0;
    const paid = RoleCtrl.getInstance().getRoleInfo()?.every_day_charge ?? 0;
    this.getBtn.visible = model.first_charge_red;
    this.waitBtn.visible = !model.first_charge_red;
    this.reachedLab.visible = paid >= needed;
    this.missingGroup.visible = paid < needed;
    this.moneyBm.text = Math.max(needed - paid, 0) * GOLD_PER_YUAN;
  }
}
