import { playEffect } from '../../common/global/playEffect';
import { backButton, button, group, helpButton, image, label, progressBar } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { fitScenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { recruitColumns } from './recruitColumns';
import { ERecruitType, RecruitConst } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';

const DESIGN = { width: 720, height: 1280 };
const BAR = { x: 108, y: 310, width: 404, height: 22 };
const { BASE_ID_GOLD: GOLD, BASE_ID_ENERGY: FRIENDSHIP } = PropsConst;
const FULL = { bar: 1_000_154, button: 1_000_155 };
/** How the panel leaves for the show. */
const AWAY = { distance: 360, time: 300 };

const RecruitUiSkin = group({}, [
  image({ id: 'bgImage', ...DESIGN, horizontalCenter: 0, verticalCenter: 0 }),
  image({ id: 'bgImgUp', horizontalCenter: 0 }),
  image({ id: 'bgImgDown', horizontalCenter: 0 }),
  image({ id: 'girlImage', horizontalCenter: 0, verticalCenter: -180 }),
  group({ id: 'bgGroup', ...DESIGN, centred: true }, [
    label({ styleName: 'nameOnPicture', size: 22, text: '招募积分', x: BAR.x, y: BAR.y - 34 }),
    image({ source: 'bar_track', x: BAR.x - 5, y: BAR.y - 5, width: BAR.width + 10, height: BAR.height + 10 }),
    progressBar({ id: 'recruitProgress', ...BAR, track: '', fill: 'bar_gold', labelFunction: () => '' }),
    group({ id: 'progressEffect', x: BAR.x + BAR.width / 2, y: BAR.y + BAR.height / 2 }),
    label({ id: 'recruitLabel', styleName: 'count', align: 'center', x: BAR.x, y: BAR.y - 3, width: BAR.width }),
    button({ id: 'pointBtn', look: { up: 'js_btn_jifen' }, x: 536, y: 262 }),
    group({ id: 'pointEffectGroup', x: 536, y: 262, width: 112, height: 112, centred: true, touchEnabled: true, visible: false }),
    ...recruitColumns,
  ]),
  helpButton({ id: 'describeBtn', right: 24, y: 140 }),
  backButton({ id: 'retBtn', x: 16, y: 134 }),
]);

/** The tavern, where heroes are drawn. */
export class RecruitUi extends skinned(ViewUiBase, RecruitUiSkin) {
  private readonly scenery = { bgImg: this.bgImage, bgImgUp: this.bgImgUp, bgImgDown: this.bgImgDown };
  private readonly freeParts = {
    war: [this.freeBtn1, this.freeGreen1, this.greenCount1, this.freeRecruit1],
    famous: [this.freeBtn3, this.freeGreen3, this.greenCount3, this.freeRecruit3],
  };
  private readonly paidParts = {
    war: [this.onceBtn1, this.onceRed1, this.onceIcon1, this.onceRecruit1, this.redCount1, this.freeTime1],
    famous: [this.onceBtn3, this.onceRed3, this.redCount3, this.freeTime3],
  };
  /** What draws with tokens, and what others are paid with. */
  private readonly prices = {
    war: { once: [this.onceRecruit1], ten: [this.tenRecruit1] },
    friend: { once: [this.onceRecruit2], ten: [this.tenRecruit2] },
    famous: { once: [this.onceRecruit3, this.onceGoldText], ten: [this.tenRecruit3, this.tenGoldText] },
  };
  private tokens = { war: 0, famous: 0 };
  private isPanelShown = true;

  constructor() {
    super();
    this.follow(RecruitCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this.scenery, 'recruit/js_pic_bg1.jpg', 'recruit/js_pic_bg1_shang.jpg', 'recruit/js_pic_bg1_xia.jpg');
    this.girlImage.source = loadedPicture('recruit/js_pic_bg2.png');

    const recruiting = RecruitCtrl.getInstance();
    for (const time of [this.freeTime1, this.freeTime3]) time.words = (left) => `${CommonUtils.getTimeFormat(left)}后免费`;
    const { war, friend, famous } = ERecruitType;
    this.setPrices();
    this.addClick(this.freeBtn1, () => recruiting.freeRecruit(war));
    this.addClick(this.freeBtn3, () => recruiting.freeRecruit(famous));
    for (const [kind, once, ten, prices] of [
      [war, this.onceBtn1, this.tenBtn1, this.prices.war],
      [friend, this.onceBtn2, this.tenBtn2, this.prices.friend],
      [famous, this.onceBtn3, this.tenBtn3, this.prices.famous],
    ] as const) {
      this.addClick(once, () => recruiting.onceRecruit(kind));
      this.addClick(ten, () => recruiting.tenRecruit(kind));
      once.refusedWhen = () => prices.once.some(({ isShort }) => isShort);
      ten.refusedWhen = () => prices.ten.some(({ isShort }) => isShort);
    }
    this.addClick(this.pointBtn, () => recruiting.showPointView());
    this.addClick(this.pointEffectGroup, () => recruiting.showPointView());
    this.addClick(this.describeBtn, () => recruiting.showDesView());
    this.addClick(this.retBtn, () => recruiting.closeRecruitView());

    this.addDataEventListener(RecruitConst.UPDATE_FREE_VIEW_EVT, this.showFree, this);
    this.addDataEventListener(RecruitConst.UPDATE_TIME_VIEW_EVT, this.showTimes, this);
    this.addDataEventListener(RecruitConst.UPDATE_CURRENY_VIEW_EVT, this.showStock, this);
    this.addDataEventListener(RecruitConst.UPDATE_POINT_VIEW_EVT, this.showPoints, this);
    this.addDataEventListener(RecruitConst.VIEW_VISIBLE_EVT, this.showPanel, this);
    this.addDataEventListener(RecruitConst.UPDATE_TEN_RECRUIT_EVT, this.showTenPrice, this);
    this.addDataEventListener(RecruitConst.UPDATE_RED_POINT_EVT, this.showDots, this);
    this.addDataEventListener(RecruitConst.IS_RECRUIT_RET_EVT, (mayLeave) => (this.retBtn.visible = mayLeave), this);
    this.addDataEventListener(RecruitConst.MUST_IS_SHOW_EVT, (isShown) => (this.mustImg.visible = isShown), this);
  }

  /** On taller screens the scenery goes on above and below. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this.scenery);
    this.bgGroup.y = height / 2;
    if (this.isPanelShown) this.bgGroup.x = width / 2;
  }

  /** Who has no free draw may draw for a token: that counts as well. */
  override guideTarget(step: GuideStep): Node | undefined {
    const target = super.guideTarget(step);
    if (target === this.freeBtn1 && !target.visible) return this.onceBtn1;
    return target === this.freeBtn3 && !target.visible ? this.onceBtn3 : target;
  }

  /** It leaves for the show, and is back at once when the show has been closed. */
  private showPanel(isShown: boolean): void {
    this.isPanelShown = isShown;
    removeTweens(this.bgGroup);
    if (isShown) this.bgGroup.x = this.width / 2;
    else tween(this.bgGroup).to({ x: this.width + AWAY.distance }, AWAY.time);
  }

  private showFree(isWarFree: boolean, isFamousFree: boolean, needsGold: boolean): void {
    for (const [kind, isFree] of [
      ['war', isWarFree],
      ['famous', isFamousFree],
    ] as const) {
      for (const part of this.freeParts[kind]) part.visible = isFree;
      for (const part of this.paidParts[kind]) part.visible = !isFree;
    }
    this.onceIcon3.visible = this.onceRecruit3.visible = !isFamousFree && !needsGold;
    this.onceGoldIcon.visible = this.onceGoldText.visible = !isFamousFree && needsGold;
  }

  private setPrices(): void {
    const { FRIEND_ONCE_COUNT, FRIEND_TEN_COUNT, FAMOUS_ONCE_GOLD, FAMOUS_TEN_GOLD, RECRUIT_TEN_COUNT } = RecruitConst;
    const warTokens = () => this.tokens.war;
    const famousTokens = () => this.tokens.famous;
    this.onceRecruit1.ask(1, warTokens);
    this.tenRecruit1.ask(RECRUIT_TEN_COUNT, warTokens);
    this.onceRecruit2.ask(FRIEND_ONCE_COUNT, FRIENDSHIP);
    this.tenRecruit2.ask(FRIEND_TEN_COUNT, FRIENDSHIP);
    this.onceRecruit3.ask(1, famousTokens);
    this.onceGoldText.ask(FAMOUS_ONCE_GOLD, GOLD);
    this.tenRecruit3.ask(RECRUIT_TEN_COUNT, famousTokens);
    this.tenGoldText.ask(FAMOUS_TEN_GOLD, GOLD);
  }

  private showTimes(war: number, famous: number): void {
    this.freeTime1.run(war);
    this.freeTime3.run(famous);
  }

  private showStock(war: number, friendship: number, famous: number): void {
    this.tokens = { war, famous };
    this.curreny1.text = war;
    this.curreny2.text = friendship;
    this.curreny3.text = famous;
  }

  private showPoints(points: number, most: number): void {
    const isFull = points >= most;
    this.recruitLabel.text = `${points}/${most}`;
    this.recruitProgress.maximum = isFull ? 1 : most;
    this.recruitProgress.value = isFull ? 1 : points;
    this.pointBtn.visible = !isFull;
    this.pointEffectGroup.visible = isFull;
    this.progressEffect.destroyChildren();
    this.pointEffectGroup.destroyChildren();
    if (!isFull) return;
    playEffect(this.progressEffect, FULL.bar, { count: -1 });
    const button = playEffect(this.pointEffectGroup, FULL.button, { count: -1 });
    button?.moveTo(this.pointEffectGroup.width / 2, this.pointEffectGroup.height / 2);
  }

  private showTenPrice(needsGold: boolean): void {
    this.tenIcon3.visible = this.tenRecruit3.visible = !needsGold;
    this.tenGoldIcon.visible = this.tenGoldText.visible = this.discountImage.visible = needsGold;
  }

  private showDots(war: boolean, famous: boolean): void {
    this.oneRedPoint.visible = war;
    this.tenRedPoint.visible = famous;
  }

  override onDestroy(): void {
    RecruitCtrl.getInstance().setIsRecruiting(false);
    super.onDestroy();
  }
}
