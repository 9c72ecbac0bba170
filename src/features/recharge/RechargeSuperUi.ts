import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, redDot } from '../../core/kit/elements';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { FightCtrl } from '../../battle/FightCtrl';
import { int64 } from '../../net/int64';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { StandingHero } from '../../player/heroes/StandingHero';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { chargeType, RechargeConst } from '../../player/payments/RechargeConst';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import type { ChargeSeries } from '../../player/payments/RechargeModel';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GeneralOfficeTabItem, tabCell } from '../../player/widgets/GeneralOfficeTabItem';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';

const HERO = { base_id: 205010, star: 10, stage: 6, lev: 255, career: 1 };
/** He fights alone, and wins. */
const RECORD = 2;
const HERO_LIGHT = 1_000_165;

/** The two series of rewards: for 6 yuan and for 100. */
const SERIES = [
  { type: chargeType.type1, name: '累充6元', caption: 'cz_artf_sc1', worth: 'cz_artf_sc198' },
  { type: chargeType.type2, name: '累充100元', caption: 'cz_artf_sc2', worth: 'cz_artf_sc998' },
] as const;

const GO = '前往充值';
const CLAIM = '领取奖励';
const TOMORROW = '明日再来';
const DONE = '已领取';

/** One day of a series: what it gives. */
const day = <const First extends string, const Second extends string, const Stamp extends string>(
  number: number,
  first: First,
  second: Second,
  stamp: Stamp,
) =>
  group({ width: 196, height: 196 }, [
    image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ styleName: 'name', size: 20, text: `第${number}天`, horizontalCenter: 0, y: 10 }),
    goodsCell({ id: first, x: 8, y: 54, scale: 0.78 }),
    goodsCell({ id: second, x: 100, y: 54, scale: 0.78 }),
    image({ id: stamp, source: 'stamp_claimed', horizontalCenter: 0, y: 140, visible: false }),
  ]);

const RechargeSuperSkin = group({}, [
  group({ id: 'group', width: 680, height: 900, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('累充豪礼'),
    group({ id: 'tabGroup', horizontalCenter: 0, y: 92, layout: row({ gap: 12 }) }, [
      tabCell({ id: 'itemGroup1', width: 200 }),
      tabCell({ id: 'itemGroup2', width: 200 }),
    ]),
    redDot({ id: 'red1', x: 312, y: 88 }),
    redDot({ id: 'red2', x: 524, y: 88 }),
    image({ source: 'panel_inset', x: 28, y: 176, width: 624, height: 330 }),
    image({ source: 'rays', x: 36, y: 182, width: 300, height: 300, alpha: 0.7 }),
    group({ id: 'heroGroup', x: 186, y: 470, width: 0, height: 0 }),
    image({ id: 'fontImg2', x: 322, y: 212 }),
    image({ id: 'fontImg1', x: 340, y: 306 }),
    jadeButton({ id: 'lookBtn', look: buttonLooks.jadeSmall, label: '武将预览', x: 342, y: 420, width: 146, height: 60 }),
    jadeButton({ id: 'recordBtn', look: buttonLooks.jadeSmall, label: '观看录像', x: 494, y: 420, width: 146, height: 60 }),
    group({ horizontalCenter: 0, y: 522, layout: row({ gap: 14 }) }, [
      day(1, 'item1', 'item2', 'getImg1'),
      day(2, 'item3', 'item4', 'getImg2'),
      day(3, 'item5', 'item6', 'getImg3'),
    ]),
    label({ id: 'moneyLab', styleName: 'body', horizontalCenter: 0, y: 734 }),
    goldButton({ id: 'goBtn', look: buttonLooks.goldBig, horizontalCenter: 0, y: 774, width: 300, height: 92 }),
  ]),
]);

/** Thanks for all payments together: two series of three days each. */
export class RechargeSuperUi extends skinned(dialog(RechargeCtrl, { isDark: true }), RechargeSuperSkin) {
  private readonly tabs = [this.itemGroup1, this.itemGroup2].map((cell, i) => new GeneralOfficeTabItem(cell, i));
  private readonly slots = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6].map(
    (cell) => new ItemSlot(cell),
  );
  private readonly stamps = [this.getImg1, this.getImg2, this.getImg3];
  private shownTab = 0;
  /** By the player, or by the first answer. */
  private isChosen = false;
  /** What the button would claim. */
  private rewardId = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    SERIES.forEach(({ name }, i) => ([this.itemGroup1, this.itemGroup2][i].txtLabel.text = name));
    for (const tab of this.tabs) tab.backFun = (index) => this.choose(index);
    this.addClick(this.goBtn, this.go);
    this.addClick(this.lookBtn, () => HeroCtrl.getInstance().openHeroHandBookMainUi(HERO, false));
    this.addClick(this.recordBtn, () => FightCtrl.getInstance().lookRecord(int64.from(RECORD)));
    this.addDataEventListener(RechargeConst.SCMD_12301, () => this.choose(this.showStatus()), this);
    this.heroGroup.addChild(new StandingHero(HERO.base_id, 1.25));
    // What is known may be of yesterday: the answer chooses anew.
    this.showTab(this.showStatus());
  }

  override onShow(): void {
    super.onShow();
    RechargeCtrl.getInstance().send12301();
  }

  /** Tells the tab for which there is something to do, until one is chosen. */
  private showStatus(): number {
    const model = RechargeCtrl.getInstance().getCurlModel();
    this.red1.visible = model.super_charge_red6;
    this.red2.visible = model.super_charge_red100;
    const isFirstReached = model.getSeries(chargeType.type1)?.isReached;
    if (this.isChosen) return this.shownTab;
    return !model.super_charge_red6 && (model.super_charge_red100 || isFirstReached) ? 1 : 0;
  }

  private choose(index: number): void {
    this.isChosen = true;
    this.showTab(index);
  }

  private showTab(index: number): void {
    this.shownTab = index;
    this.tabs.forEach((tab, i) => tab.setSelect(i === index));
    const { type, caption, worth } = SERIES[index];
    this.fontImg2.source = caption;
    this.fontImg1.source = worth;
    this.moneyLab.text = `已累充：${RoleCtrl.getInstance().getRoleInfo()?.money ?? 0}元`;
    const series = RechargeCtrl.getInstance().getCurlModel().getSeries(type);
    if (series) this.showSeries(series, index);
  }

  private showSeries(series: ChargeSeries, index: number): void {
    const model = RechargeCtrl.getInstance().getCurlModel();
    const goods = series.ids.flatMap((id) => Object.values(model.getRechargeAwardConfig(id)?.award ?? {}));
    this.slots.forEach((slot, i) => {
      const reward = PropsCtrl.getInstance().getRewardVo(goods[i]);
      slot.updateData(reward ?? undefined);
      if (reward) slot.playEff();
    });
    if (index === 0) this.slots[0].playEff(HERO_LIGHT);
    this.stamps.forEach((stamp, i) => (stamp.visible = series.claimed.includes(series.ids[i])));
    this.goBtn.label = this.deedFor(series);
    this.goBtn.look = [GO, CLAIM].includes(this.goBtn.label) ? buttonLooks.goldBig : buttonLooks.jadeBig;
  }

  /** One reward a day. */
  private deedFor({ isReached, ids, claimed, day: passed }: ChargeSeries): string {
    if (!isReached) return GO;
    if (claimed.length === ids.length) return DONE;
    if (claimed.length > 0 && passed === claimed.length - 1) return TOMORROW;
    this.rewardId = ids[claimed.length];
    return CLAIM;
  }

  private go(): void {
    const recharge = RechargeCtrl.getInstance();
    if (this.goBtn.label === GO) recharge.showRechargeView();
    else if (this.goBtn.label === CLAIM) recharge.send12302(SERIES[this.shownTab].type, this.rewardId);
    else this.onHide();
  }

  override onDestroy(): void {
    for (const tab of this.tabs) tab.destory();
    super.onDestroy();
  }
}
