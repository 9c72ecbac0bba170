import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image, jadeButton, label, progressBar, redDot } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { RechargeCtrl } from '../../player/payments/RechargeCtrl';
import { WelfareConst } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import type { MonthCardConfig } from '../../player/payments/welfareTables';
import { OFFERS } from '../../player/widgets/OfferWindow';

const DAY = 86_400;
const HEIGHT = 388;
const GAP = 14;

const gains = <const Id extends string>(id: Id, words: string, y: number) =>
  group({ x: 296, y, height: 38, layout: row({ gap: 6, align: 'middle' }) }, [
    label({ styleName: 'body', text: words }),
    image({ source: 'tubiao_2', width: 34, height: 34 }),
    label({ id, styleName: 'numberOnPaper' }),
  ]);

const MonthCardSkin = group({ width: OFFERS.width, height: HEIGHT }, [
  image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ left: 0, right: 0, height: HEIGHT, verticalCenter: 0 }, [
    image({ id: 'cardImg', x: 24, y: 28, width: 240, height: 160 }),
    label({ id: 'nameLab', styleName: 'heading', x: 296, y: 32 }),
    gains('atOnceLab', '激活立得', 84),
    gains('dailyLab', '每日可领', 130),
    label({ id: 'stateLab', styleName: 'body', align: 'center', x: 20, y: 206, width: 636 }),
    progressBar({ id: 'chargeBar', x: 60, y: 242, width: 556, height: 32 }),
    jadeButton({ id: 'chargeBtn', label: '前往充值', horizontalCenter: 0, y: 290, width: 240 }),
    button({ id: 'getBtn', look: buttonLooks.gold, horizontalCenter: 0, y: 290, width: 240, height: 72 }),
    redDot({ id: 'redImg', x: 446, y: 282 }),
  ]),
]);

/** Today's gold waits. */
function isCardDue({ month_id }: Pick<MonthCardConfig, 'month_id'>): boolean {
  const state = WelfareCtrl.getInstance().getCurlModel().getMonthCardDataById(month_id);
  return !!state && state.expire >= NetMgr.getInstance().getTime() && !state.is_award;
}

/** Gold every day for a month, once payments have filled the card. */
class MonthCard extends skinned(Group, MonthCardSkin) {
  constructor() {
    super();
    this.chargeBar.labelDisplay.styleName = 'newfontStyle52';
  }

  show({ month_id, price, immediately_award, days_award }: MonthCardConfig, place: number, isMain: boolean): void {
    const state = WelfareCtrl.getInstance().getCurlModel().getMonthCardDataById(month_id);
    const left = (state?.expire ?? 0) - NetMgr.getInstance().getTime();
    const isActive = left >= 0;
    const isDue = isCardDue({ month_id });
    this.cardImg.source = place ? 'yk_card_small' : 'yk_card_great';
    this.nameLab.text = place ? '月卡' : '至尊月卡';
    this.atOnceLab.text = immediately_award['0'].num ?? 0;
    this.dailyLab.text = days_award['0'].num ?? 0;
    this.stateLab.text = isActive ? `生效中，剩余${Math.floor(left / DAY)}天` : `未激活，累计充值${price}元即可激活`;
    this.chargeBar.maximum = price;
    this.chargeBar.value = state?.charge ?? 0;
    this.chargeBar.labelFunction = (value, most) => `当前充值：${value}/${most}`;
    this.chargeBar.visible = this.chargeBtn.visible = !isActive;
    this.getBtn.visible = isActive;
    this.getBtn.look = isMain ? buttonLooks.gold : buttonLooks.jade;
    this.getBtn.label = isDue ? '领取' : '已领取';
    this.getBtn.refusedWhen = () => !isDue;
    this.redImg.visible = isDue;
  }
}

const monthCard = element(MonthCard);

const MonthCardUiSkin = group({}, [
  group({ x: OFFERS.left, y: OFFERS.top }, [monthCard({ id: 'card1' }), monthCard({ id: 'card2' })]),
]);

/** The two month cards, the dearer one first. */
export class MonthCardUi extends skinned(ViewUiBase, MonthCardUiSkin) {
  private readonly cards = [this.card1, this.card2];

  protected override childrenCreated(): void {
    super.childrenCreated();
    const welfare = WelfareCtrl.getInstance();
    this.hear(WelfareCtrl.getInstance(), WelfareConst.SCMD_30105, this.showCards);
    this.cards.forEach((card, i) => {
      this.addClick(card.chargeBtn, () => RechargeCtrl.getInstance().showRechargeView());
      this.addClick(card.getBtn, () => {
        const row = welfare.getCurlModel().getMonthCardList()[i];
        if (row) welfare.send30107(row.month_id);
      });
    });
    this.showCards();
  }

  /** They share the height of the screen. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const cardHeight = Math.max(Math.floor((height - OFFERS.top - OFFERS.bottom - GAP) / 2), HEIGHT);
    for (const card of this.cards) card.height = cardHeight;
    this.card2.y = cardHeight + GAP;
  }

  override onShow(): void {
    super.onShow();
    WelfareCtrl.getInstance().send30105();
  }

  private showCards(): void {
    const rows = WelfareCtrl.getInstance().getCurlModel().getMonthCardList();
    const first = rows.findIndex(isCardDue);
    this.cards.forEach((card, i) => rows[i] && card.show(rows[i], i, i === first));
  }
}
