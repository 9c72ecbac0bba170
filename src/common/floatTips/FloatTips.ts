import { GameWorld } from '../../core/GameWorld';
import { group } from '../../core/kit/elements';
import { Schedule } from '../../core/Schedule';
import { PosData } from '../../core/utils/geometry';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { ease } from '../../engine/time/ease';
import { tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { skinned } from '../../engine/ui/skin';
import { BagItemDropOutNode } from './BagItemDropOutNode';
import { FloatTipsConst, floatTipsModel } from './floatTipsModel';
import type { ItemDropTip } from './ItemDropTip';
import { MainStrTips } from './MainStrTips';
import { TipQueue } from './TipQueue';

/** In milliseconds. */
const TEXT = { pace: 400, move: 300, stay: 1500, fade: 500 };
const DROP = { pace: 200, grow: 260, rise: 1300, solid: 800, fade: 500, height: -110, makeWay: 180 };
const CLOSE_DELAY = 2000;
/** Where texts and goods float, as a share of the window's height. */
const PLACE = { text: 0.42, drop: 0.72 };
/** A text that comes so soon after a tap is the answer to it, and floats above the finger. */
const ANSWER = { time: 3000, above: 58 };
/** Where they go on beside a popup that has opened below them: from the window's upper and lower end. */
const ROOM = { text: 70, drop: 64 };
/** What texts keep free at the window's ends and sides. */
const FREE = { top: 200, bottom: 180, side: 10 };

const floatTipsSkin = group({}, [group({ id: 'dropOutGroup' }), group({ id: 'strGroup' })]);

/**
 * Short texts and received goods that float up over every screen. `ViewMgr.showTips` makes the layer and it goes by
 * itself, some time after the last of them.
 */
export class FloatTips extends skinned(Group, floatTipsSkin) {
  private readonly drops = new TipQueue<ItemDropTip>(
    DROP.pace,
    (drop) => this.dropItem(drop),
    () => this.closeTipsView(),
  );
  private readonly texts = new TipQueue<string>(
    TEXT.pace,
    (text) => this.addLine(text),
    () => this.closeTipsView(),
  );
  private closing = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    floatTipsModel.addEventListener(FloatTipsConst.ITEM_FLOAT_TIPS_EVT, this.showItemTips, this);
    floatTipsModel.addEventListener(FloatTipsConst.STR_FLOAT_TIPS_EVT, this.showStrTips, this);
    floatTipsModel.addEventListener(FloatTipsConst.MAKE_ROOM_EVT, this.makeRoom, this);
  }

  private showItemTips(item: ItemDropTip): void {
    this.add(this.drops, item);
  }

  private showStrTips(text: string): void {
    this.add(this.texts, text);
  }

  private add<T>(queue: TipQueue<T>, item: T | undefined): void {
    if (item === undefined) return;
    this.stopClosing();
    const { winWidth, winHeight } = GameWorld;
    if (!this.strGroup.numChildren) this.placeTexts(winWidth, winHeight);
    if (!this.dropOutGroup.numChildren) this.dropOutGroup.moveTo(winWidth / 2, winHeight * PLACE.drop);
    queue.add(item);
  }

  private makeRoom(): void {
    this.strGroup.y = ROOM.text;
    this.dropOutGroup.y = GameWorld.winHeight - ROOM.drop;
  }

  private placeTexts(winWidth: number, winHeight: number): void {
    const tap = this.stage?.touch.tappedWithin(ANSWER.time);
    if (!tap) {
      this.strGroup.moveTo(winWidth / 2, winHeight * PLACE.text);
      return;
    }
    const { x, y } = GameWorld.convertWorldToViewPos(new PosData(tap.x, tap.y));
    this.strGroup.moveTo(x, Math.min(Math.max(y - ANSWER.above, FREE.top), winHeight - FREE.bottom));
  }

  /** The newest line is the lowest; it pushes the others up. */
  private addLine(text: string): void {
    const line = this.strGroup.addChild(new MainStrTips(text));
    const farthest = GameWorld.winWidth - FREE.side - line.width;
    line.x = Math.max(Math.min(this.strGroup.x - line.width / 2, farthest), FREE.side) - this.strGroup.x;
    let y = 0;
    for (const one of ([...this.strGroup.children] as MainStrTips[]).reverse()) {
      y -= one.height;
      tween<Node>(one).to({ y }, TEXT.move);
    }
    tween<Node>(line.tweenGroup).wait(TEXT.stay).to({ alpha: 0 }, TEXT.fade).call(line.destroy, line);
  }

  /** Goods that are on their way make room for the next. */
  private dropItem(drop: ItemDropTip): void {
    const older = this.dropOutGroup.children as BagItemDropOutNode[];
    for (const { tweenGroup } of older) tween<Node>(tweenGroup).to({ y: tweenGroup.y - tweenGroup.height }, DROP.makeWay);
    const node = this.dropOutGroup.addChild(new BagItemDropOutNode(drop));
    node.x = -node.width / 2;
    node.init();
    tween<Node>(node.tweenGroup)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, DROP.grow, ease.backOut)
      .wait(DROP.solid)
      .to({ alpha: 0.2 }, DROP.fade);
    tween<Node>(node).wait(DROP.grow).to({ y: DROP.height }, DROP.rise, ease.sineOut).call(node.destroy, node);
  }

  // ---- The end

  private closeTipsView(): void {
    if (!this.drops.isIdle || !this.texts.isIdle) return;
    this.closing = Schedule.getInstance().onceCall(CLOSE_DELAY, () => ViewMgr.getInstance().closeTips());
  }

  private stopClosing(): void {
    Schedule.getInstance().removeTimesCall(this.closing);
  }

  override destroy(): void {
    this.stopClosing();
    this.drops.stop();
    this.texts.stop();
    floatTipsModel.removeEventListener(FloatTipsConst.ITEM_FLOAT_TIPS_EVT, this.showItemTips, this);
    floatTipsModel.removeEventListener(FloatTipsConst.STR_FLOAT_TIPS_EVT, this.showStrTips, this);
    floatTipsModel.removeEventListener(FloatTipsConst.MAKE_ROOM_EVT, this.makeRoom, this);
    super.destroy();
  }
}
