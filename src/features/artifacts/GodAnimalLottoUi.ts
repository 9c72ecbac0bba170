/*
 * Runs the screen where one of four targets is chosen and searched for once or ten times. The
 * chosen target lives in the controller's search state, where the reward dialog reads it too, and
 * the server's state arrives there as scmd31401Data. priceOf turns both, together with the bag,
 * into a price; showPrices writes it and pay acts on it. Answers to 31401 lead to refresh, which
 * decides between the free and the paid button, and answers to 31402 lead to celebrate, which
 * refreshes and plays the burst.
 */
import { playEffect } from '../../common/global/playEffect';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { backButton, countdown, goldButton, group, helpButton, image, jadeButton, label } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { EShowType } from '../../player/main/goldDraws';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { price } from '../../player/widgets/Price';
import { RecruitCtrl } from '../recruit/RecruitCtrl';
import { lines } from '../../player/tips/rules';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { artifactFigure } from '../../player/items/ArtifactFigure';
import { rewardsIn } from '../../player/items/RewardVo';
import { SHOW_TIME } from './ArtifactSearch';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const TEN = 10;
const COMPASS = PropsConst.BASE_ID_GODANIMAL_LOTTO_ID;
const ICONS = { compass: 'tubiao_33', gold: 'tubiao_2' };
/**
 * A price of 2000 becomes 1600 and one of 220 becomes 176; priceOf rounds the product to a whole
 * number.
 */
const PRIVILEGED_SHARE = 0.8;

/**
 * The numbers in these words are fixed, while the prices and the daily limit on the screen come
 * from the configuration, so a change there has to be repeated here.
 */
const RULES = lines(
  '【搜寻神器】分为单次搜寻和十连搜寻，单次搜寻需要消耗1枚神器罗盘或220元宝，十连搜寻需要消耗10枚神器罗盘或2000元宝',
  '每天0点会刷新3次免费搜寻次数，前一天未消耗次数不累计到新的一天',
  '每天元宝搜寻神器次数上限为10次',
);

/** Where the four hover, in the order of their cards. */
const TARGETS = [
  { id: 13_040_030, x: 0, y: -420 },
  { id: 13_040_040, x: -220, y: -200 },
  { id: 13_040_050, x: 220, y: -200 },
  { id: 13_040_060, x: 0, y: 0 },
] as const;
const GLOW = { id: 1_000_223, scale: 2 };
const BURST = { id: 1_000_222, scale: 4, y: 125 };

/**
 * The skin sets the cards 174 apart, which leaves gaps of 12. The last one ends at 540 + 162 =
 * 702, with the same margin of 18 as on the left.
 */
const CARD = { width: 162, height: 156 };

const TargetCardSkin = group(CARD, [
  image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
  goodsCell({ id: 'item', x: 24, y: 8 }),
  label({ id: 'nameLabel', align: 'center', wraps: false, fits: true, x: 6, y: 122, width: 150, height: 28 }),
  image({ id: 'select', source: 'frame_select', left: -5, right: -5, top: -5, bottom: -5, visible: false }),
]);

/** One of the artifacts that can be searched for. */
class TargetCard extends skinned(Group, TargetCardSkin) {
  private readonly slot = new ItemSlot(this.item, true);

  /**
   * An id without a goods record gives an empty name in the style of colour 0.
   */
  show(baseId: number): void {
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
    this.slot.updateData([], goods);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST[goods?.color ?? 0];
    this.nameLabel.text = goods?.name ?? '';
  }
}
/**
 * With its children closed to touch, the card takes the tap as a whole, even over the goods cell.
 */
const targetCard = element(TargetCard, { centred: true, touchChildren: false });

/**
 * The type parameters keep the ids as literal types, from which the skinned class gets its named
 * parts; as plain strings those names would be lost.
 */
const cost = <const Icon extends string, const Count extends string, const Off extends string>(
  icon: Icon,
  count: Count,
  off: Off,
  x: number,
) =>
  group({ x, y: 956, width: 260, height: 44, layout: row({ gap: 6, align: 'middle', justify: 'middle' }) }, [
    image({ id: icon, width: 42, height: 42 }),
    price({ id: count, styleName: 'nameOnPicture' }),
    label({ id: off, styleName: 'floatingGain', size: 20, text: '8折' }),
  ]);

const sideButton = <const Id extends string>(id: Id, words: string, y: number) =>
  jadeButton({ id, look: buttonLooks.jadeSmall, label: words, right: 16, y, width: 138, height: 60 });

/**
 * freeBtn1 lies exactly on onceBtn1, so only one of them may be visible at a time; offerFree sees
 * to that. maskGroup stands last so that it covers everything before it.
 */
const GodAnimalLottoSkin = group({}, [
  ...scenery,
  group({ id: 'content', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0, touchEnabled: false }, [
    group({ x: 360, y: 746, touchEnabled: false, touchChildren: false }, [
      group({ id: 'effectGroup2' }),
      artifactFigure({ id: 'figure0', x: TARGETS[0].x, y: TARGETS[0].y }),
      artifactFigure({ id: 'figure1', x: TARGETS[1].x, y: TARGETS[1].y }),
      artifactFigure({ id: 'figure2', x: TARGETS[2].x, y: TARGETS[2].y }),
      artifactFigure({ id: 'figure3', x: TARGETS[3].x, y: TARGETS[3].y }),
    ]),
    targetCard({ id: 'selectItem0', x: 18, y: 772 }),
    targetCard({ id: 'selectItem1', x: 192, y: 772 }),
    targetCard({ id: 'selectItem2', x: 366, y: 772 }),
    targetCard({ id: 'selectItem3', x: 540, y: 772 }),
    countdown({ id: 'freeTimeLab', styleName: 'nameOnPicture', size: 20, align: 'center', x: 77, y: 932, width: 260 }),
    label({ id: 'numLab', styleName: 'nameOnPicture', size: 20, align: 'center', x: 363, y: 932, width: 300 }),
    cost('onceIcon1', 'onceRecruit1', 'zheLab0', 77),
    cost('onceIcon2', 'onceRecruit2', 'zheLab', 383),
    jadeButton({ id: 'onceBtn1', label: '搜寻1次', x: 92, y: 1002, width: 230, height: 76 }),
    jadeButton({ id: 'freeBtn1', label: '免费搜寻', x: 92, y: 1002, width: 230, height: 76, visible: false }),
    goldButton({ id: 'onceBtn2', label: '搜寻10次', x: 398, y: 1002, width: 230, height: 76 }),
    label({
      id: 'activeLab',
      styleName: 'nameOnPicture',
      size: 19,
      text: '激活神器特权，元宝搜寻享8折优惠',
      horizontalCenter: 0,
      y: 1081,
    }),
    group({ id: 'effectGroup', x: 360, y: 310, touchEnabled: false, touchChildren: false }),
  ]),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ x: 112, y: 138, width: 168, height: 52 }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: ICONS.compass, x: 8, y: 4, width: 44, height: 44 }),
    label({ id: 'assetLab', styleName: 'number', align: 'center', x: 52, y: 11, width: 106 }),
  ]),
  helpButton({ id: 'tipsBtn', x: 296, y: 141 }),
  sideButton('awardBtn', '奖励预览', 136),
  sideButton('shopBtn', '神器商店', 208),
  group({ id: 'maskGroup', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true, visible: false }),
]);

/** The cavern where legendary artifacts are searched for. */
export class GodAnimalLottoUi extends skinned(ViewUiBase, GodAnimalLottoSkin) {
  /**
   * A field is set as soon as the base constructor returns, so the skin's parts have to exist by
   * then. The card at index 0 stands for target 1.
   */
  private readonly cards = [this.selectItem0, this.selectItem1, this.selectItem2, this.selectItem3];

  constructor() {
    super();
    this.follow(GodAnimalCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'godAnimal/ss_bg_cq.jpg', 'godAnimal/ss_bg_cq_shang.jpg', 'godAnimal/ss_bg_cq_xia.jpg');
    const { search } = GodAnimalCtrl.getInstance();
    const figures = [this.figure0, this.figure1, this.figure2, this.figure3];
    // One index ties together the place, the figure, the card and the target number, which is the
    // index plus one. Reordering TARGETS would therefore make a card select another target in the
    // configuration.
    TARGETS.forEach(({ id, x, y }, i) => {
      figures[i].show(id);
      this.cards[i].show(id);
      this.addClick(this.cards[i], () => this.select(i + 1));
      playEffect(this.effectGroup2, GLOW.id, { count: -1, scale: GLOW.scale, y })?.moveTo(x, y);
    });
    // Each opening starts at the first target and overwrites whatever was left in the search
    // state.
    this.select(1);
    // Has to be set before refresh below, which may start the countdown at once.
    this.freeTimeLab.words = (left) => `${CommonUtils.getTimeFormat(left)}后刷新`;

    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.tipsBtn, () => TipsCtrl.getInstance().showRules([{ title: '基础规则', desc: RULES }]));
    this.addClick(this.awardBtn, () => search.showGodAnimalLottoRewardUi());
    this.addClick(this.shopBtn, () => search.showGodAnimalLottoShopUi());
    // The free search sends the same message as a single one paid in compasses, but needs no price
    // and so goes past pay.
    this.addClick(this.freeBtn1, () => search.send31402(1));
    this.addClick(this.onceBtn1, () => this.pay(1));
    this.addClick(this.onceBtn2, () => this.pay(TEN));
    this.onceBtn1.refusedWhen = () => this.onceRecruit1.isShort;
    this.onceBtn2.refusedWhen = () => this.onceRecruit2.isShort;
    this.addDataEventListener(GodAnimalConst.SCMD_31401, this.refresh, this);
    this.addDataEventListener(GodAnimalConst.SCMD_31402, this.celebrate, this);
    // A changed bag can tip the price from compasses to gold or back, so the prices are worked out
    // again.
    this.hear(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_CHANGED, this.showPrices);
    // Draws what the search state already holds, if anything. The request goes out after the
    // listeners are in place, and its answer draws the screen again.
    this.refresh();
    search.send31401();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  /**
   * The target is stored before showPrices runs, since priceOf looks up the costs by it.
   */
  private select(target: number): void {
    GodAnimalCtrl.getInstance().search.select_lotto_type = target;
    this.cards.forEach(({ select }, i) => (select.visible = i + 1 === target));
    this.showPrices();
  }

  /** Compasses pay without a question. The bag lacks those of the last search before its answer comes. */
  private pay(times: number): void {
    if (NetMgr.getInstance().isAwaited(NProtoNum.S31402)) return;
    // The price is worked out afresh at the tap, by the same method that fed the labels, so the
    // currency charged matches the one shown as long as showPrices has followed each change.
    if (this.priceOf(times).isGold) RecruitCtrl.getInstance().showTips(times, EShowType.godAnimal);
    else GodAnimalCtrl.getInstance().search.send31402(times);
  }

  /** Gold pays where compasses don't suffice, as often as the day lets it: ten only all at once. */
  private priceOf(times: number) {
    const { search } = GodAnimalCtrl.getInstance();
    // Before the first answer both count as 0, so gold isn't for sale and prices stand in
    // compasses.
    const { left_buy_times = 0, active = 0 } = search.scmd31401Data ?? {};
    const target = GodAnimalCtrl.getInstance().getCurlModel().getGodAnimalLottoLossConfig(search.select_lotto_type);
    const isSingle = times === 1;
    const [compasses] = rewardsIn(isSingle ? target?.single_item_loss : target?.multi_item_loss);
    const [gold] = rewardsIn(isSingle ? target?.single_gold_loss : target?.multi_gold_loss);
    // Without a configured amount, one compass is counted for each search.
    const needed = compasses?.quantity ?? times;
    // With a gold_times of 10 and 10 purchases left, both buttons can ask for gold. With 9 left a
    // single search still can, but ten can't, as the day's allowance has to be untouched.
    const isForSale = gold && (isSingle ? left_buy_times > 0 : left_buy_times === target?.gold_times);
    // Enough compasses come before gold: where 10 are needed, 10 in the bag pay, while 9 give way
    // to gold if it is for sale. If it isn't, the price stays in compasses although the player is
    // short of them. Past this test gold is known to exist.
    if (!isForSale || PropsCtrl.getInstance().findGoodsNum(COMPASS) >= needed)
      return { count: needed, isGold: false, isCheaper: false };
    return {
      count: active ? Math.round(gold.quantity * PRIVILEGED_SHARE) : gold.quantity,
      isGold: true,
      isCheaper: active === 1,
    };
  }

  // ---- What is left

  private refresh(): void {
    const { scmd31401Data: state } = GodAnimalCtrl.getInstance().search;
    const seconds = state ? state.next_free_time - NetMgr.getInstance().getTime() : 0;
    // With 2 free searches left nothing is awaited. With none left and 300 seconds to go the
    // countdown runs; with none left and the time already past, the search is offered as free.
    const isWaiting = state?.left_free_times === 0 && seconds > 0;
    // Hidden only once the privilege is known to be active, so the line also shows before the
    // first answer.
    this.activeLab.visible = state?.active !== 1;
    // An earlier countdown has to stop first, or it could write over the text set next.
    this.freeTimeLab.halt();
    this.freeTimeLab.text = state?.left_free_times ? `剩余免费次数：${state.left_free_times}` : '';
    // Without any state the paid button shows, since nothing is known yet about free searches.
    this.offerFree(state !== undefined && !isWaiting);
    if (isWaiting) this.freeTimeLab.run(seconds, () => this.freeAgain());
  }

  /**
   * Swaps the free button with the paid one and its price. showPrices has to come last, because
   * the discount mark takes its visibility from that of the price.
   */
  private offerFree(isFree: boolean): void {
    this.freeBtn1.visible = isFree;
    for (const part of [this.onceBtn1, this.onceIcon1, this.onceRecruit1]) part.visible = !isFree;
    this.showPrices();
  }

  /**
   * Runs when the countdown ends. The free button comes back without asking the server; the next
   * answer sets it from the state again.
   */
  private freeAgain(): void {
    this.freeTimeLab.text = '';
    this.offerFree(true);
  }

  /** They follow the bag and the target: a tap takes what is written there. */
  private showPrices(): void {
    const { search } = GodAnimalCtrl.getInstance();
    const most = GodAnimalCtrl.getInstance().getCurlModel().getGodAnimalLottoLossConfig(search.select_lotto_type)?.gold_times;
    this.assetLab.text = PropsCtrl.getInstance().findGoodsNum(COMPASS);
    // Reads 0/0 as long as neither the server's state nor the target's configuration is there.
    this.numLab.text = `元宝抽取次数：${search.scmd31401Data?.left_buy_times ?? 0}/${most ?? 0}`;
    const rows = [
      { times: 1, icon: this.onceIcon1, cost: this.onceRecruit1, off: this.zheLab0 },
      { times: TEN, icon: this.onceIcon2, cost: this.onceRecruit2, off: this.zheLab },
    ];
    // Both prices go through priceOf, so one may stand in gold while the other stands in
    // compasses.
    for (const { times, icon, cost, off } of rows) {
      const { count, isGold, isCheaper } = this.priceOf(times);
      icon.source = isGold ? ICONS.gold : ICONS.compass;
      cost.ask(count, isGold ? PropsConst.BASE_ID_GOLD : COMPASS);
      // Leaving the layout as well lets the row centre the icon and the price without a gap. While
      // the free search is offered the price is hidden, and the mark goes with it.
      off.visible = off.includeInLayout = isCheaper && cost.visible;
    }
  }

  // ---- Something was found

  /** The burst, and a held breath in which nothing can be tapped. */
  private celebrate(): void {
    this.refresh();
    this.maskGroup.visible = true;
    // Clears a burst left from an earlier search, so that two don't lie on each other.
    this.effectGroup.destroyChildren();
    playEffect(this.effectGroup, BURST.id, { scale: BURST.scale, y: BURST.y });
    // Nothing else here hides the mask, so the screen takes taps again only when this tween
    // reaches its call.
    tween<Node>(this.maskGroup)
      .wait(SHOW_TIME)
      .call(() => (this.maskGroup.visible = false));
  }
}
