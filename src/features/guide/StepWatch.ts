import { Schedule } from '../../core/Schedule';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import { Node } from '../../engine/display/Node';
import { Touch } from '../../engine/events/TouchEvent';
import { clock } from '../../engine/time/clock';
import { Component } from '../../engine/ui/Component';

/** A guide whose control doesn't come for this long is given up. */
const PATIENCE = 10_000;
/** What comes of a tap begins within this time. */
const ANSWER = 2500;
/** A frame after a break counts no more than this. */
const LONGEST_FRAME = 250;
/** While one of these is shown, what is missing may still come. */
const WAITS: readonly string[] = [
  ViewConst.viewLoadUi,
  ViewConst.reconnectUi,
  ViewConst.disconnectUi,
  // A new hero is looked at for as long as the player likes.
  ViewConst.heroPreviewUi,
];

/** What the watch tells of the step that it was given last. */
interface StepListener {
  /** The control can be tapped, or no longer. */
  found(target: Node, step: GuideStep): void;
  lost(): void;
  done(step: GuideStep): void;
  /** The control doesn't come. */
  failed(step: GuideStep): void;
  /** What a step's tap should have brought about doesn't come. */
  cameToNothing(): void;
}

/**
 * Follows the step that is shown. Windows close, lists are filled anew, dialogs come up over everything: in every frame it
 * looks where the step's control is, and whether a tap would reach it.
 */
export class StepWatch {
  private step: GuideStep | undefined;
  private view: ViewUiBase | undefined;
  /** What the player can tap now, and what hears the tap for it. */
  private target: Node | undefined;
  private heard: readonly Node[] = [];
  private isTapped = false;
  private isUnderWay: (() => boolean) | undefined;
  private missing = 0;
  private lastFrame = 0;

  constructor(private readonly listener: StepListener) {}

  start(step: GuideStep): void {
    this.stop();
    this.step = step;
    this.isTapped = false;
    this.missing = 0;
    this.lastFrame = clock();
    const views = ViewMgr.getInstance();
    if (!step.story_id) {
      this.view = views.getViewByName(step.uiName);
      views.showViewGuideByName(step.uiName, step);
    }
    Schedule.getInstance().addFrameCall(this.look, this);
    this.look();
  }

  /** A step's tap is done, and something shall come of it. */
  waitWhile(isUnderWay: () => boolean): void {
    this.stop();
    this.isUnderWay = isUnderWay;
    this.missing = 0;
    this.lastFrame = clock();
    Schedule.getInstance().addFrameCall(this.look, this);
  }

  stop(): void {
    Schedule.getInstance().removeFrameCall(this.look, this);
    this.step = this.view = this.isUnderWay = undefined;
    this.lose();
  }

  private look(): void {
    const { step, isUnderWay } = this;
    if (isUnderWay && this.countMissing(isUnderWay()) >= ANSWER) this.listener.cameToNothing();
    if (!step) return;
    // However a story was closed, it counts as read.
    const isRead = step.story_id && !ViewMgr.getInstance().viewIsVisible(ViewConst.guideStoryUi);
    if (this.isTapped || isRead || this.view?.isGuideStepDone(step)) this.listener.done(step);
    else if (!step.story_id) this.followControl(step);
  }

  private followControl(step: GuideStep): void {
    this.followView(step);
    const target = this.view && !this.view.isOpening && !this.view.isClosing ? this.view.guideTarget(step) : undefined;
    const met = target && metAt(target);
    const isFree = met !== undefined && (target!.contains(met) || isOfPointer(met));
    if (isFree) this.find(target!, met, step);
    else this.lose();
    // A control below a dialog will be there again.
    const isThere = isFree || (met !== undefined && !this.view!.contains(met));
    if (this.countMissing(isThere) >= PATIENCE) this.listener.failed(step);
  }

  /** A view that was closed and opens again is led to its step again. */
  private followView({ uiName }: GuideStep): void {
    const views = ViewMgr.getInstance();
    const view = views.getViewByName(uiName);
    if (this.view && view !== this.view) views.showViewGuideByName(uiName, this.step!);
    this.view = view;
  }

  private find(target: Node, met: Node, step: GuideStep): void {
    const isNew = target !== this.target;
    if (!isNew && (this.heard.includes(met) || !target.contains(met))) return;
    this.forget();
    this.target = target;
    // A tap whose action closes the window doesn't get from the button to what lies around it.
    this.heard = target.contains(met) ? [target, met] : [target];
    for (const node of this.heard) node.addOnceListener(Touch.tap, this.tapped, this);
    if (isNew) this.listener.found(target, step);
  }

  private lose(): void {
    if (!this.target) return;
    this.forget();
    this.listener.lost();
  }

  private forget(): void {
    for (const node of this.heard) node.removeEventListener(Touch.tap, this.tapped, this);
    this.heard = [];
    this.target = undefined;
  }

  /** What the tap does by itself comes first: the next step may close the window. */
  private tapped(): void {
    this.isTapped = true;
  }

  /** For how long what the guide waits for hasn't been there. */
  private countMissing(isThere: boolean): number {
    const now = clock();
    const views = ViewMgr.getInstance();
    if (isThere || WAITS.some((id) => views.isUpViewVisible(id) || views.viewIsVisible(id))) this.missing = 0;
    else this.missing += Math.min(now - this.lastFrame, LONGEST_FRAME);
    this.lastFrame = now;
    return this.missing;
  }
}

/** What a tap on the middle of a control would meet; nothing where the control isn't on the screen. */
function metAt(target: Node): Node | undefined {
  const { stage } = target;
  for (let node: Node | undefined = target; node; node = node.parent) if (!node.visible) return undefined;
  if (!stage) return undefined;
  stage.validateNow();
  const { x, y } =
    target instanceof Component ? target.localToGlobal(target.width / 2, target.height / 2) : target.localToGlobal();
  const met = stage.findTouched(x, y);
  return met instanceof Node && met !== stage ? met : undefined;
}

/** The pointer's own dark layer is on its way to the control. */
const isOfPointer = (node: Node): boolean => ViewMgr.getInstance().openViews.get(ViewConst.guideUi)?.contains(node) ?? false;
