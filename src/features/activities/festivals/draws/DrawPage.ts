/*
 * The common page of festival draws shows the treasure, the time left, the promise and the prices,
 * and passes taps on to its kind of draw. Showing the page asks the server for news; the answer is
 * kept in the kind's record and announced by an event, which leads to refresh. Prices are also
 * renewed when the backpack changes, without the rest. Subclasses supply the activity, kind,
 * picture, verb and promise, and may extend refresh. Nothing is drawn from the record until both
 * its state and the table row are there.
 */
import { buttonLooks } from '../../../../core/kit/buttonLooks';
import { countdown, goldButton, group, image, jadeButton, label, redDot } from '../../../../core/kit/elements';
import { loadedPicture } from '../../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../../core/utils/CommonUtils';
import { HtmlUtil } from '../../../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../../../core/views/ViewUiBase';
import { row } from '../../../../engine/ui/layouts';
import { skinned } from '../../../../engine/ui/skin';
import { NetMgr } from '../../../../net/NetMgr';
import { FightCtrl } from '../../../../battle/FightCtrl';
import { BackpackConst } from '../../../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../../../player/items/PropsCtrl';
import { TipsCtrl } from '../../../../player/tips/TipsCtrl';
import { OFFERS } from '../../../../player/widgets/OfferWindow';
import { price } from '../../../../player/widgets/Price';
import { timeLeft } from '../../../../player/widgets/timeLeft';
import { type DrawKind, TEN } from './drawKinds';
import type { DrawRow } from './drawTables';

/** Below the picture: what is promised, what draws bring beside, what they cost. Measured from the window's foot. */
const FOOT = { promise: 474, middle: 318, cost: 270, buttons: OFFERS.bottom + 2 };
const SCENE = { left: OFFERS.left, right: OFFERS.right, top: OFFERS.top - 6, bottom: FOOT.promise };
/** The picture is as high as the tallest phones need it; what stands in it grows on them. */
const SCENE_HEIGHT = 880;
/**
 * The height of the scene at which the treasure stands in its natural size; resize measures
 * against it.
 */
const USUAL_HEIGHT = 522;
/** Where its floor is, above the lower edge. */
export const FLOOR = 76;
const COLUMN = 320;

const sideButton = <const Id extends string>(id: Id, words: string, top: number) =>
  jadeButton({ id, look: buttonLooks.jadeSmall, label: words, right: 34, top, width: 112, height: 56, touchMargin: 8 });

/** A price is green or red on this dark ground. */
const cost = <const Icon extends string, const Count extends string>(icon: Icon, count: Count) =>
  [image({ id: icon, width: 40, height: 40 }), price({ id: count, styleName: 'numberOnPaper' })] as const;

/**
 * The free button and the single draw lie in the same place, so offerFree has to show just one of
 * them. The treasure's group has no size: its origin is a point on the floor, and scaling it grows
 * what stands there from that point.
 */
const DrawPageSkin = group({}, [
  group({ id: 'sceneGroup', ...SCENE }, [
    image({ id: 'bgImg', left: 0, right: 0, bottom: 0, height: SCENE_HEIGHT }),
    group({ id: 'treasureGroup', horizontalCenter: 0, bottom: FLOOR, width: 0, height: 0 }),
  ]),
  image({ source: 'hd_frame', ...SCENE }),
  label({ id: 'timeLab', styleName: 'nameOnPicture', size: 20, left: 44, top: SCENE.top + 18 }),
  group({ left: 40, top: SCENE.top + 50, width: 150, height: 46 }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ id: 'assetImg', x: 6, y: 2, width: 42, height: 42 }),
    label({ id: 'assetLab', styleName: 'number', align: 'center', x: 50, y: 8, width: 92 }),
  ]),
  sideButton('tipsBtn', '规则', SCENE.top + 16),
  sideButton('awardBtn', '概率', SCENE.top + 82),
  sideButton('recordBtn', '演示', SCENE.top + 148),
  image({ source: 'row_lacquer', left: SCENE.left, right: SCENE.right, bottom: FOOT.promise - 50, height: 54 }),
  label({ id: 'numLab', styleName: 'nameOnDark', horizontalCenter: 0, bottom: FOOT.promise - 39 }),
  group({ left: 34, bottom: FOOT.cost, width: COLUMN, height: 44, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
    ...cost('onceIcon1', 'onceRecruit1'),
    countdown({ id: 'freeTimeLab', styleName: 'bodySmall' }),
  ]),
  group(
    { right: 34, bottom: FOOT.cost, width: COLUMN, height: 44, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) },
    [...cost('onceIcon2', 'onceRecruit2')],
  ),
  // Nobody draws before it is known what that costs.
  jadeButton({ id: 'onceBtn1', left: 74, bottom: FOOT.buttons, width: 240, height: 76, visible: false }),
  jadeButton({ id: 'freeBtn1', left: 74, bottom: FOOT.buttons, width: 240, height: 76, visible: false }),
  redDot({ id: 'freeGreen1', left: 288, bottom: FOOT.buttons + 50, visible: false }),
  goldButton({ id: 'onceBtn2', right: 74, bottom: FOOT.buttons, width: 240, height: 76, visible: false }),
]);

/** What stands between the promise and the prices. */
export const MIDDLE = { left: OFFERS.left, right: OFFERS.right, bottom: FOOT.middle, height: 104 };

/** Draws of a festival: the treasure itself, when it comes at the latest, and what one more draw and ten cost. */
export abstract class DrawPage<Kind extends DrawKind = DrawKind> extends skinned(ViewUiBase, DrawPageSkin) {
  protected abstract readonly activity: number;
  protected abstract readonly kind: Kind;
  protected abstract readonly picture: string;
  /** How much larger the treasure can be on tall phones. */
  protected readonly mostGrowth: number = 1.3;
  /** What drawing is called: "招募". */
  protected abstract readonly verb: string;

  /** "剩余<…>次招募内必出UP武将". */
  protected abstract promise(): string;

  /** What it costs, its rules and its goods, whichever activity of this kind the server has told of last. */
  protected get row(): DrawRow | undefined {
    return this.kind.record.getRow(this.activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { kind, verb } = this;
    this.bgImg.source = loadedPicture(this.picture);
    this.assetImg.source = kind.ways.icon;
    this.freeBtn1.label = `免费${verb}`;
    this.onceBtn1.label = `${verb}1次`;
    // TEN also goes into the price and the request, so the label cannot promise another number
    // than is drawn.
    this.onceBtn2.label = `${verb}${TEN}次`;
    this.freeTimeLab.words = (left) => `${CommonUtils.getTimeFormat(left)}后刷新`;

    this.addClick(this.tipsBtn, () => TipsCtrl.getInstance().showStringTips({ str: this.row?.desc ?? '' }));
    // Until the first state has come there is nothing to explain, and the tap does nothing.
    this.addClick(this.awardBtn, () => kind.record.state && kind.ways.showInfo());
    this.addClick(this.recordBtn, () => kind.record.state && FightCtrl.getInstance().lookRecord(kind.record.state.record_id));
    // Reading isOpen also tells a late player that the festival is over, so it is read at the tap
    // and not to decide how a button looks.
    this.addClick(this.freeBtn1, () => kind.isOpen && kind.ways.draw(1));
    // Hands over the same row that showPrices uses, so that what is charged follows from what is
    // shown.
    this.addClick(this.onceBtn1, () => kind.isOpen && kind.pay(1, this.row));
    this.addClick(this.onceBtn2, () => kind.isOpen && kind.pay(TEN, this.row));
    // A function and not a value: the price label is asked when the button needs to know, after
    // prices or belongings may have changed.
    this.onceBtn1.refusedWhen = () => this.onceRecruit1.isShort;
    this.onceBtn2.refusedWhen = () => this.onceRecruit2.isShort;
    this.hear(kind.ways.ctrl, kind.ways.changed, this.refresh);
    this.hear(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_CHANGED, this.showPrices);
  }

  override onShow(): void {
    super.onShow();
    // The record is shared by activities of one kind. What it holds is shown at once only if it is
    // about this one; the server is asked either way, and its answer brings the next refresh.
    if (this.kind.record.state?.activity_id === this.activity) this.refresh();
    this.kind.ways.ask(this.activity);
  }

  protected refresh(): void {
    const { state } = this.kind.record;
    // The draw buttons are made hidden and stay so on this early return, as no price is known.
    if (!state || !this.row) return;
    const now = NetMgr.getInstance().getTime();
    this.numLab.runs = HtmlUtil.parser(this.promise());
    const left = state.end_time - now;
    this.timeLab.text = timeLeft(left);
    this.recordBtn.visible = state.record_id.dataNum !== 0;
    this.showPrices();
    this.onceBtn2.visible = true;

    // Either a free draw is left over or the waiting time has passed. With none left,
    // next_free_time at 1000 and now at 940, the countdown runs for 60 and then calls freeAgain.
    const isFree = state.left_free_times > 0 || state.next_free_time <= now;
    this.offerFree(isFree);
    if (isFree) this.freeTimeLab.text = '';
    else this.freeTimeLab.run(state.next_free_time - now, () => this.freeAgain());
  }

  private showPrices(): void {
    const { kind, row } = this;
    // The backpack can change before the server has answered, so this needs its own check besides
    // the one in refresh.
    if (!kind.record.state || !row) return;
    this.assetLab.text = PropsCtrl.getInstance().findGoodsNum(kind.ways.token);
    // Each button is priced by itself. With 4 tokens in the bag and prices of 1 and 10 tokens, the
    // single draw shows tokens and the ten show gold.
    const draws = [
      { times: 1, icon: this.onceIcon1, cost: this.onceRecruit1 },
      { times: TEN, icon: this.onceIcon2, cost: this.onceRecruit2 },
    ];
    for (const { times, icon, cost } of draws) {
      const { count, icon: source, purse } = kind.priceOf(times, row);
      icon.source = source;
      cost.ask(count, purse);
    }
  }

  private offerFree(isFree: boolean): void {
    this.freeBtn1.visible = this.freeGreen1.visible = isFree;
    // Button, icon and price of the single draw go together. The countdown shares their row but is
    // left out, because refresh and freeAgain set its words.
    for (const part of [this.onceBtn1, this.onceIcon1, this.onceRecruit1]) part.visible = !isFree;
  }

  /**
   * Offers the free draw as soon as the countdown ends, without waiting for a new state from the
   * server.
   */
  private freeAgain(): void {
    this.offerFree(true);
    this.freeTimeLab.text = '';
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const room = { width: width - SCENE.left - SCENE.right, height: height - SCENE.top - SCENE.bottom };
    // The picture has a fixed height and hangs on the lower edge, so on shorter screens its upper
    // part has to be cut off here.
    this.sceneGroup.clipRect = { x: 0, y: 0, ...room };
    // Grows with the room but does not shrink below 1: 783 of height would give 1.5 and is held to
    // 1.3 by the usual limit, while 400 still gives 1.
    this.treasureGroup.scale = Math.min(Math.max(room.height / USUAL_HEIGHT, 1), this.mostGrowth);
  }
}
