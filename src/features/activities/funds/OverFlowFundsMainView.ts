import { goldButton, group, image, jadeButton, label, panel } from '../../../core/kit/elements';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { GameWorld } from '../../../core/GameWorld';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { Group } from '../../../engine/ui/Group';
import { element, skinned } from '../../../engine/ui/skin';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { type RewardVo, rewardsIn } from '../../../player/items/RewardVo';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { goodsCell } from '../../../player/widgets/goodsCell';
import { ItemSlot } from '../../../player/widgets/ItemSlot';
import { OFFERS, OfferWindow } from '../../../player/widgets/OfferWindow';
import { OVER } from '../../../player/widgets/timeLeft';
import { OverFlowFundsConst } from './OverFlowFundsConst';
import { FUND_GROUNDS, OverFlowFundsCtrl } from './OverFlowFundsCtrl';

/** Days that show what all thirty together bring of a kind. */
const PREVIEWS = [2, 3, 7, 14, 21, 28, 29];
const ABREAST = 4;
const CELL = { width: 152, height: 158 };
const PICTURE = { width: OFFERS.width, height: 804 };
const DESIGN_HEIGHT = 1280;
const LOWER = OFFERS.top + 452;

const FundPreviewSkin = group({ width: CELL.width, height: CELL.height }, [
  goodsCell({ id: 'item', x: (CELL.width - 114) / 2 }),
  label({ id: 'day', align: 'center', fits: true, wraps: false, y: 120, width: CELL.width, height: 28 }),
]);

/** Something that the fund brings, and how much of it in all. */
class FundPreview extends skinned(Group, FundPreviewSkin) {
  private readonly slot = new ItemSlot(this.item);

  show(reward: RewardVo): void {
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(reward.base_id);
    this.slot.updateData(reward);
    this.day.styleName = PropsConst.STYLE_COLOR_LIST2[goods?.color ?? 0];
    this.day.text = goods?.name ?? '';
  }
}
const preview = element(FundPreview);

const OverFlowFundsSkin = group({}, [
  image({ id: 'bgImg', x: OFFERS.left, y: OFFERS.top - 6, ...PICTURE }),
  image({ id: 'bgImgDown', x: OFFERS.left, y: OFFERS.top - 6 + PICTURE.height, width: PICTURE.width }),
  label({ id: 'titleLab', styleName: 'title', size: 46, letterSpacing: 4, horizontalCenter: 0, y: OFFERS.top + 8 }),
  label({ styleName: 'nameOnPicture', size: 20, text: '三十天共可获得', horizontalCenter: 0, y: OFFERS.top + 66 }),
  panel({ left: OFFERS.left + 12, right: OFFERS.right + 12, top: OFFERS.top + 100, height: 344 }),
  ...PREVIEWS.map((_, i) => {
    const inRow = i < ABREAST ? ABREAST : PREVIEWS.length - ABREAST;
    const left = (720 - inRow * CELL.width) / 2;
    return preview({
      name: `itemGroup${i + 1}`,
      x: left + (i % ABREAST) * CELL.width,
      y: OFFERS.top + 116 + Math.floor(i / ABREAST) * CELL.height,
    });
  }),
  group({ id: 'awardGroup', horizontalCenter: 0, y: LOWER }, [
    jadeButton({ id: 'awardBtn', look: buttonLooks.jadeSmall, label: '每日奖励', width: 176, height: 60 }),
  ]),
  group({ id: 'activationGroup', y: LOWER + 72, width: 720, height: 270, visible: false }, [
    panel({ left: 150, right: 150, top: 0, height: 152 }),
    goodsCell({ id: 'curItem', x: 176, y: 18 }),
    label({ id: 'dayLab', styleName: 'name', x: 308, y: 32, width: 240 }),
    label({ id: 'timeLab', styleName: 'bodySmall', x: 308, y: 74, width: 240 }),
    goldButton({ id: 'getBtn', horizontalCenter: 0, y: 166, width: 240 }),
  ]),
  group({ id: 'noActivationGroup', y: LOWER + 72, width: 720, height: 270, visible: false }, [
    panel({ left: 130, right: 130, top: 0, height: 118 }),
    label({ id: 'offerLab', styleName: 'body', align: 'center', lineSpacing: 8, x: 150, y: 22, width: 420 }),
    goldButton({ id: 'buyBtn', horizontalCenter: 0, y: 136, width: 240 }),
  ]),
]);

const monthAndDay = (time: number): string => {
  const date = new Date(time * 1000);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
};

/** A fund: what it brings, and today's reward, or the way to buy it. */
export class OverFlowFundsUi extends skinned(ViewUiBase, OverFlowFundsSkin) {
  protected readonly fundId: number = 81;
  protected readonly grounds: readonly [string, string] = FUND_GROUNDS[0];
  private readonly funds = OverFlowFundsCtrl.getInstance().getCurlModel();
  private readonly slot = new ItemSlot(this.curItem);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const [ground, below] = this.grounds.map(loadedPicture);
    this.bgImg.source = ground;
    this.bgImgDown.source = below;
    const { price = 0, month_id = 0, value = 0 } = this.funds.getBaseConfig(this.fundId) ?? {};
    this.titleLab.text = `${price}元基金`;
    this.offerLab.text = `立得${price * 10}元宝，每天一份奖励\n总价值${value}元宝，错过的日子可以补领`;
    this.buyBtn.label = `${price}元`;
    const refusal = () => (this.funds.isSaleOver ? OVER : this.funds.getCardStatus(month_id) ? undefined : '请先激活至尊月卡');
    this.buyBtn.refusedWhen = () => refusal() !== undefined;
    this.addClick(this.buyBtn, () => {
      const why = refusal();
      if (why) ViewMgr.getInstance().showTips(why);
      else RechargeCtrl.getInstance().rechargeMoney(this.fundId);
    });
    this.addClick(this.awardBtn, () => OverFlowFundsCtrl.getInstance().openOverFlowFundsAwardView(this.fundId));
    this.addClick(this.getBtn, () => {
      const day = this.funds.getCurrentDay(this.fundId);
      if (day?.isDue) OverFlowFundsCtrl.getInstance().send12304(day.row.id);
    });
    const days = this.funds.getAwardListById(this.fundId);
    PREVIEWS.forEach((day, i) => {
      const [sum] = rewardsIn(days[day - 1]?.preview_award);
      if (sum) (this.getChildByName(`itemGroup${i + 1}`) as FundPreview).show(sum);
    });
    this.hear(OverFlowFundsCtrl.getInstance(), OverFlowFundsConst.SCMD_12303, this.refresh);
  }

  override onShow(): void {
    super.onShow();
    OverFlowFundsCtrl.getInstance().send12303();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = GameWorld.winHeight - DESIGN_HEIGHT;
    this.bgImgDown.visible = rest > 0;
    this.bgImgDown.height = Math.max(rest, 1);
    // What lies below the goods spreads over the room that there is.
    const more = Math.max(rest, 0) / 4;
    this.awardGroup.y = LOWER + more;
    this.activationGroup.y = this.noActivationGroup.y = LOWER + 72 + more * 2;
  }

  private refresh(): void {
    const fund = this.funds.getScmdData(this.fundId);
    this.activationGroup.visible = fund !== undefined;
    this.noActivationGroup.visible = !fund;
    if (!fund) return;
    const { row, isDue } = this.funds.getCurrentDay(this.fundId) ?? { row: undefined, isDue: false };
    const [reward] = rewardsIn(row?.award);
    this.slot.updateData(reward);
    this.dayLab.text = row && isDue && row.day < fund.day ? `补领第${row.day}天` : `当前累计：${fund.day}天`;
    this.timeLab.text = `领取时间${monthAndDay(fund.active_time)}~${monthAndDay(fund.expire_time)}`;
    this.getBtn.label = isDue ? '领取' : '已领取';
    this.getBtn.enabled = isDue;
  }
}

export class OverFlowFundsUi2 extends OverFlowFundsUi {
  protected override readonly fundId = 82;
  protected override readonly grounds = FUND_GROUNDS[1];
}

const PAGES = [
  { id: 81, name: '128基金', page: OverFlowFundsUi, isLeftOut: false },
  { id: 82, name: '328基金', page: OverFlowFundsUi2, isLeftOut: false },
];

/** The two funds. */
export class OverFlowFundsMainView extends OfferWindow {
  constructor() {
    super();
    this.follow(OverFlowFundsCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.titleLabel.text = '超值基金';
    this.openPages(PAGES);
    this.addDataEventListener(OverFlowFundsConst.SCMD_12303, this.showReds, this);
    this.showReds();
  }

  private showReds(): void {
    const funds = OverFlowFundsCtrl.getInstance().getCurlModel();
    for (const { id } of PAGES) this.setPageRed(id, funds.getFundRed(id));
  }
}
