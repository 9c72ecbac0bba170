import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { button, group, image, label, shape } from '../../core/kit/elements';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node, Point } from '../../engine/display/Node';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Component } from '../../engine/ui/Component';
import { Shape } from '../../engine/ui/Shape';
import { skinned } from '../../engine/ui/skin';
import { EArrowType, GuideConst } from './GuideConst';
import { GuideCtrl } from './GuideCtrl';
import { NOTICE_STRIP } from '../../player/main/MainConst';

const EFFECTS = { light: 1_000_098, miss: 1_000_099, skip: 1_000_163 };
/** Around the control, in full light; what has no size of its own counts as a small one. */
const HOLE = { margin: 12, least: 84, radius: 28, ring: 7 };
/** Reaches the window's corners wherever its hole is. What the guide speaks of can still be read below it. */
const VEIL = { size: 4800, colour: 0x140a07, alpha: 0.42 };
/** They have darkened all but what was won, which stays in full light. */
const RESULTS: readonly string[] = [ViewConst.recruitEffectUi, ViewConst.backpackGetAwardTipsUi];
/** What a tap brings floats up there, and is seen in full light, too. */
const BRIGHT: readonly string[] = [...RESULTS, ViewConst.heroMainUi];
/** Stands in for the whole screen in windows that any tap beside their content closes. */
const CLOSING = /guideClose$/;
/** The tip of the hand's finger. */
const FINGER = { x: 32, y: 19 };
/** Below the finger the hand needs this much; at the window's lower edge it comes from above. */
const HAND = 96;
const PULSE = { scale: 0.8, time: 350 };
const SKIP = { wait: 2000, fade: 2000, margin: 12 };
/** Captions hang below these pictures: the picture itself is higher up. */
const RAISED: Readonly<Record<string, number>> = {
  upGroup_guideGroup_travelGroup: 25,
  contentGroup_upGroup_welfareGroup: 13,
  contentGroup_upGroup_sevenDays: 13,
};
const HINT = { width: 316, margin: 8, beside: 10, above: 20, below: 104 };
/** Where a hint's words begin, by the end at which its point is, and what lies around them. */
const WORDS = { x: 24, y: 38, belowPoint: 60, around: 86 };

const GuideUiSkin = group({ touchEnabled: false }, [
  group({ id: 'group', left: 0, right: 0, top: 0, bottom: 0 }, [
    group({ id: 'rectGroup' }, [
      shape({
        id: 'veil',
        width: VEIL.size,
        height: VEIL.size,
        anchorOffsetX: VEIL.size / 2,
        anchorOffsetY: VEIL.size / 2,
        colour: VEIL.colour,
        alpha: VEIL.alpha,
        touchEnabled: true,
      }),
    ]),
    image({ id: 'maskImg', source: 'guide_ring', centred: true }),
    group({ id: 'effectGroup' }),
    group({ id: 'txtGroup', width: HINT.width, visible: false }, [
      image({ id: 'arrowImg', source: 'guide_hint', left: 0, right: 0, top: 20, bottom: 0, centred: true }),
      group({ id: 'txtLabelGroup', x: WORDS.x, y: WORDS.y }, [label({ id: 'descLabel', width: HINT.width - WORDS.x * 2 })]),
    ]),
    image({ id: 'mouseImg', source: 'guide_hand', anchorOffsetX: FINGER.x, anchorOffsetY: FINGER.y, visible: false }),
    // Where notices run: no window has anything to tap there.
    button({ id: 'nextStepBtn', look: { up: 'guide_skip' }, right: SKIP.margin, bottom: NOTICE_STRIP.bottom, visible: false }),
  ]),
]);

/** Darkens everything but the control that the player shall tap, and points at it wherever it moves. */
export class GuideUi extends skinned(ViewUiBase, GuideUiSkin) {
  private cur_guide_id = 0;
  private target: Node | undefined;
  private raised = 0;
  private closesWithAnyTap = false;
  private arrow: EArrowType = EArrowType.aboveLeft;
  private mouseX = 0;
  private mouseY = 0;
  /** How far the pointer still is from the target. */
  private readonly lag: Point = { x: 0, y: 0 };
  private miss: AnimationNode | undefined;

  constructor() {
    super();
    this.follow(GuideCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuideConst.SHOW_GUIDE_UI_VIEW, this.pointAt, this);
    this.addDataEventListener(GuideConst.SHOW_GUIDE_PAUSE_HANDLER, this.markTarget, this);
    this.addObjEvtListener(this.veil, Touch.tap, this.tappedBeside, this);
    this.addClick(this.nextStepBtn, () => GuideCtrl.getInstance().skipGuide(this.cur_guide_id));
    playEffect(this.effectGroup, EFFECTS.light, { count: -1 });
    this.every(0, this.keepUp);
  }

  private pointAt(target: Node, step: GuideStep): void {
    this.cur_guide_id = step.guideId;
    this.target = target;
    this.raised = RAISED[step.targetPath] ?? 0;
    this.arrow = step.arrow_type || this.arrow;
    this.descLabel.text = step.txt;
    this.txtGroup.visible = step.txt !== '';
    this.txtGroup.height = this.descLabel.height + WORDS.around;
    const isResult = RESULTS.includes(step.uiName);
    this.veil.alpha = BRIGHT.includes(step.uiName) ? 0 : VEIL.alpha;
    this.closesWithAnyTap = isResult && CLOSING.test(step.targetPath);
    const { starX, starY } = GuideCtrl.getInstance();
    this.keepUp();
    this.glideFrom(starX, starY);
    this.offerSkip(step.skip === 1);
  }

  // ---- The place

  /** Lists scroll, towns are dragged, phones are turned: everything stays with the target. */
  private keepUp(): void {
    const { target } = this;
    if (!target?.stage) return;
    const { x, y } = this.placeIn(target, 0.5);
    this.mouseX = x;
    this.mouseY = y - this.raised;
    const guide = GuideCtrl.getInstance();
    guide.starX = this.mouseX;
    guide.starY = this.mouseY;
    this.fitHole(target);
    for (const part of [this.veil, this.maskImg, this.effectGroup]) part.moveTo(this.mouseX, this.mouseY);
    this.mouseImg.moveTo(this.mouseX + this.lag.x, this.mouseY + this.lag.y);
    const isLow = this.mouseY + HAND > this.height;
    this.mouseImg.rotation = isLow ? 180 : 0;
    this.placeHint(isLow ? HAND : 0);
    this.placeSkip();
  }

  private fitHole(target: Node): void {
    const { margin, least, radius, ring } = HOLE;
    const [start, end] = [this.placeIn(target, 0), this.placeIn(target, 1)];
    const sizeOf = (from: number, to: number) => Math.max(Math.abs(to - from), least) + margin * 2;
    const [width, height] = [sizeOf(start.x, end.x), sizeOf(start.y + this.raised, end.y - this.raised)];
    if (width === this.veil.hole?.width && height === this.veil.hole.height) return;
    this.veil.hole = { width, height, radius };
    this.maskImg.setSize(width + ring, height + ring);
  }

  /** On the diagonal of a control: 0 is its beginning, 1 its end. */
  private placeIn(target: Node, share: number): Point {
    const size = target instanceof Component ? target : { width: 0, height: 0 };
    const { x, y } = target.localToGlobal(size.width * share, size.height * share);
    return this.globalToLocal(x, y);
  }

  /** On the step's side of the pointer; on the other one where the window ends. */
  private placeHint(handAbove: number): void {
    const { txtGroup: hint, mouseX: x, mouseY: y, arrow } = this;
    const { width, height } = hint;
    const hole = this.veil.hole!;
    // A banner or a page has what it shows where the hint would stand.
    const isLarge = hole.height > height * 2;
    const aside = isLarge && hole.width < width ? hole.width / 2 : 0;
    const over = isLarge && !aside ? hole.height / 2 : HINT.above;
    const left = x - width + HINT.beside - aside;
    const right = x + HINT.beside + aside;
    const above = y - height - over - handAbove;
    const wantsLeft = arrow === EArrowType.aboveLeft || arrow === EArrowType.belowLeft;
    const isLeft = wantsLeft ? left >= HINT.margin : right + width > this.width - HINT.margin;
    const isAbove = arrow <= EArrowType.aboveRight && above >= HINT.margin;
    this.arrowImg.scaleX = isLeft ? 1 : -1;
    this.arrowImg.scaleY = isAbove ? 1 : -1;
    this.txtLabelGroup.y = isAbove ? WORDS.y : WORDS.belowPoint;
    hint.moveTo(
      Math.min(Math.max(isLeft ? left : right, HINT.margin), this.width - width - HINT.margin),
      isAbove ? above : Math.min(y + HINT.below, this.height - height - HINT.margin),
    );
  }

  /** At the window's right edge; at the left one where it would cover the control. */
  private placeSkip(): void {
    const { nextStepBtn: skip, mouseX: x, mouseY: y } = this;
    const hole = this.veil.hole!;
    const bottom = this.height - NOTICE_STRIP.bottom;
    const isInWay =
      x + hole.width / 2 > this.width - SKIP.margin - skip.width &&
      y + hole.height / 2 > bottom - skip.height &&
      y - hole.height / 2 < bottom;
    skip.right = isInWay ? undefined : SKIP.margin;
    skip.left = isInWay ? SKIP.margin : undefined;
  }

  // ---- The pointer

  /** Comes from where the last step was. */
  private glideFrom(fromX: number, fromY: number): void {
    removeTweens(this.lag);
    removeTweens(this.mouseImg);
    this.mouseImg.scale = 1;
    this.mouseImg.visible = true;
    if (fromX < 0 && fromY < 0) {
      this.pulse();
      return;
    }
    Object.assign(this.lag, { x: fromX - this.mouseX, y: fromY - this.mouseY });
    tween(this.lag)
      .to({ x: 0, y: 0 }, Math.hypot(this.mouseX, this.mouseY) / 2)
      .call(this.pulse, this);
    this.keepUp();
  }

  private pulse(): void {
    tween<Node>(this.mouseImg)
      .to({ scaleX: PULSE.scale, scaleY: PULSE.scale }, PULSE.time)
      .to({ scaleX: 1, scaleY: 1 }, PULSE.time)
      .loop();
  }

  private tappedBeside({ stageX, stageY }: TouchEvent): void {
    if (this.closesWithAnyTap) this.target?.dispatchEvent(new TouchEvent(Touch.tap, stageX, stageY));
    else this.showMiss();
  }

  private showMiss(): void {
    this.miss ??= playEffect(this, EFFECTS.miss);
    this.miss?.moveTo(this.mouseX, this.mouseY);
    this.miss?.playAni(1);
  }

  /** Late, so that nobody skips by accident. */
  private offerSkip(isOffered: boolean): void {
    const { nextStepBtn: skip } = this;
    removeTweens(skip);
    skip.visible = false;
    if (!isOffered) return;
    if (skip.children.every((child) => child.name !== 'sparkle')) this.addSparkle();
    tween<Node>(skip)
      .wait(SKIP.wait)
      .call(() => Object.assign(skip, { visible: true, alpha: 0 }))
      .to({ alpha: 1 }, SKIP.fade);
  }

  private addSparkle(): void {
    const { nextStepBtn: skip } = this;
    const sparkle = playEffect(skip, EFFECTS.skip, { count: -1 });
    sparkle?.moveTo(skip.width / 2, skip.height / 2);
    if (sparkle) sparkle.name = 'sparkle';
  }

  private markTarget(): void {
    const { target } = this;
    for (const part of [this.mouseImg, this.effectGroup, this.nextStepBtn, this.txtGroup]) part.visible = false;
    if (!(target instanceof Component)) return;
    const mark = Object.assign(new Shape(), { colour: 0xff0000, alpha: 0.8 });
    mark.setSize(target.width, target.height);
    mark.moveTo(this.mouseX - target.width / 2, this.mouseY - target.height / 2);
    this.rectGroup.addChild(mark);
  }

  override onDestroy(): void {
    removeTweens(this.lag);
    super.onDestroy();
  }
}
