import type { Node } from '../display/Node';
import type { Stage } from '../display/Stage';
import type { TouchOwner } from '../display/TouchInput';
import { BaseEvent } from '../events/BaseEvent';
import { Touch, type TouchEvent, type WheelTurn } from '../events/TouchEvent';
import { clock } from '../time/clock';
import { ticker } from '../time/Ticker';
import { Component } from './Component';
import { ScrollMarks } from './ScrollMarks';

/** Raised on every change of the position, whoever made it; not by building or destroying. */
export const SCROLL = 'scroll';

/** Content that wants to know which part of it can be seen. */
export interface ScrollContent {
  setSight(x: number, y: number, width: number, height: number): void;
  /** By how much it has grown before the part in sight since it was last asked. */
  takeGrowth?(): number;
}

const isScrollContent = (content: object): content is ScrollContent => 'setSight' in content;

const FEEL = {
  /** A finger that moved this far drags; less is a tap. Stage pixels. */
  dragDistance: 8,
  /** What a throw keeps of its speed per millisecond. */
  glide: 0.9978,
  /** Slower than this, in units per millisecond, it rests. */
  restSpeed: 0.02,
  /** Beyond the end the content follows the finger this much. */
  resistance: 0.45,
  /** How quickly it comes back from beyond the end: the share left after each millisecond. */
  springBack: 0.988,
  /** How smoothly it follows the wheel: the share of the way left after each millisecond. */
  wheel: 0.985,
  /** A finger that rested this long before it lifted throws nothing. */
  restTime: 80,
  longestFrame: 100,
};

/** Further than any content. */
const FAR = 10_000_000;

/** One direction of a scroller. */
interface Axis {
  position: number;
  /** Where code wants it; kept until the content is large enough. */
  wanted: number;
  speed: number;
  /** Where the wheel sends it. */
  goal: number | undefined;
  end: number;
}

const AT_START: Readonly<Axis> = { position: 0, wanted: 0, speed: 0, goal: undefined, end: 0 };

/**
 * A window onto larger content, moved like a phone's own lists: dragged, thrown, stopped, springing back at the ends; or by
 * the mouse's wheel. Where the content goes on behind an edge, a mark says so.
 */
export class Scroller extends Component implements TouchOwner {
  /** What is being shown the player has seen before: nobody is led away from his line. The game says when that is so. */
  static isNothingNew = (): boolean => false;

  /** Whether each direction can be scrolled. */
  horizontal = false;
  vertical = true;
  /** Whether the content gives way beyond its ends. */
  bounces = true;
  /** Free space behind the content's end, where something may cover the scroller's foot for a while. */
  footRoom = 0;
  /** How far from the middle the arrows above and below stand, where captions do. */
  arrowAside = 0;
  private isClipped = true;
  private readonly h: Axis = { ...AT_START };
  private readonly v: Axis = { ...AT_START };
  private readonly marks = new ScrollMarks(this.view);
  private last = { x: 0, y: 0, time: 0 };
  private start = { x: 0, y: 0 };
  private dragging = false;
  private moving = false;
  /** The stage whose touches are watched until it is clear whether this is a tap or a drag. */
  private watched: Stage | undefined;

  constructor() {
    super();
    this.touchEnabled = true;
    this.addEventListener(Touch.begin, this.touched, this);
    this.addEventListener(Touch.wheel, this.turned, this);
  }

  /** What is scrolled: the scroller's one child. */
  get viewport(): Component | undefined {
    return this.children[0] as Component | undefined;
  }

  set viewport(content: Component | undefined) {
    this.removeChildren();
    if (content) this.addChild(content);
  }

  /** False where nothing is seen beyond the edges anyway: cutting off costs as much as drawing everything anew. */
  get clips(): boolean {
    return this.isClipped;
  }

  set clips(value: boolean) {
    this.isClipped = value;
    this.cutOff();
  }

  private cutOff(): void {
    this.clipRect = this.isClipped ? { x: 0, y: 0, width: this.actualWidth, height: this.actualHeight } : undefined;
  }

  override findTouched(x: number, y: number): Node | true | undefined {
    const point = this.fromParent(x, y);
    return this.coversPoint(point.x, point.y) ? super.findTouched(x, y) : undefined;
  }

  // ---- Position, in units of the content

  get scrollH(): number {
    return this.h.position;
  }

  set scrollH(value: number) {
    this.jump(this.h, value);
  }

  get scrollV(): number {
    return this.v.position;
  }

  set scrollV(value: number) {
    this.jump(this.v, value);
  }

  private jump(axis: Axis, value: number): void {
    axis.wanted = value;
    axis.speed = 0;
    axis.goal = undefined;
    if (this.stage && !this.layoutPending) {
      this.put(axis, Math.min(Math.max(value, 0), axis.end));
      return;
    }
    // Content that is still to come may be long enough.
    this.put(axis, value);
    this.invalidateLayout();
  }

  /** The furthest position; known once the content is laid out. */
  get maxScrollV(): number {
    this.settle();
    return this.v.end;
  }

  private settle(): void {
    if (this.layoutPending) this.validateNow();
  }

  /** Runs there from where it is; a finger stops it. */
  glideTo(position: number): void {
    this.settle();
    this.v.speed = 0;
    this.v.goal = Math.min(Math.max(position, 0), this.v.end);
    this.move();
  }

  scrollToTop(): void {
    if (Scroller.isNothingNew()) return;
    this.stop();
    this.scrollV = 0;
    this.scrollH = 0;
  }

  /** Stays there, whatever comes, until somebody scrolls. */
  scrollToEnd(): void {
    this.stop();
    this.scrollV = FAR;
  }

  /** Ends a throw where it is. */
  stop(): void {
    this.halt();
    this.h.wanted = this.h.position;
    this.v.wanted = this.v.position;
  }

  private halt(): void {
    for (const axis of [this.h, this.v]) {
      axis.speed = 0;
      axis.goal = undefined;
    }
    this.rest();
  }

  private move(): void {
    this.moving = true;
    ticker.add(this.advance, this);
  }

  private rest(): void {
    if (this.moving) ticker.remove(this.advance, this);
    this.moving = false;
  }

  private put(axis: Axis, position: number): void {
    if (axis.position === position) return;
    axis.position = position;
    this.showPosition();
    if (!this.destroyed && this.hasEventListener(SCROLL)) this.dispatchEvent(new BaseEvent(SCROLL));
  }

  private showPosition(): void {
    const { viewport, h, v, actualWidth: width, actualHeight: height } = this;
    if (!viewport) return;
    viewport.x = viewport.anchorOffsetX - h.position;
    viewport.y = viewport.anchorOffsetY - v.position;
    if (isScrollContent(viewport)) viewport.setSight(h.position, v.position, width, height);
    if (!this.isClipped) return;
    const beyond = { top: v.position, bottom: v.end - v.position, left: h.position, right: h.end - h.position };
    this.marks.show(width, height, beyond, this.arrowAside);
  }

  // ---- Layout

  protected override measure() {
    const { viewport } = this;
    return { width: viewport?.measuredWidth ?? 0, height: viewport?.measuredHeight ?? 0 };
  }

  protected override sizeChanged(): void {
    this.cutOff();
  }

  protected override arrange(width: number, height: number): void {
    const { viewport, h, v } = this;
    if (!viewport) return;
    if (isScrollContent(viewport)) viewport.setSight(h.position, v.position, width, height);
    viewport.layoutSize(
      this.horizontal ? undefined : (viewport.explicitWidth ?? width),
      this.vertical ? undefined : (viewport.explicitHeight ?? height),
    );
    h.end = this.horizontal ? Math.max(viewport.width * viewport.scaleX - width, 0) : 0;
    v.end = this.vertical ? Math.max(viewport.height * viewport.scaleY + this.footRoom - height, 0) : 0;
    if (isScrollContent(viewport)) this.keepPlace(this.vertical ? v : h, viewport.takeGrowth?.() ?? 0);
    if (!this.dragging && !this.moving) {
      // Not an event: what listens keeps the place that it asked for.
      h.position = Math.min(Math.max(h.wanted, 0), h.end);
      v.position = Math.min(Math.max(v.wanted, 0), v.end);
    }
    this.showPosition();
  }

  /** Whoever reads stays at his line while those before it grow. */
  private keepPlace(axis: Axis, growth: number): void {
    axis.position += growth;
    axis.wanted += growth;
    if (axis.goal !== undefined) axis.goal += growth;
  }

  // ---- Dragging

  private touched(event: TouchEvent): void {
    const { stage } = this;
    if (!stage) return;
    const flying = this.moving && Math.hypot(this.h.speed, this.v.speed) > FEEL.restSpeed * 5;
    this.start = { x: event.stageX, y: event.stageY };
    this.mark(event.stageX, event.stageY);
    this.halt();
    if (flying) {
      // The finger stops a throw; it doesn't also press what happens to lie under it.
      this.grab();
      return;
    }
    stage.touch.isOverList = true;
    this.unwatch();
    this.watched = stage;
    stage.addEventListener(Touch.move, this.watch, this);
    for (const type of [Touch.end, Touch.cancel]) stage.addEventListener(type, this.unwatch, this);
  }

  private watch(event: TouchEvent): void {
    const dx = Math.abs(event.stageX - this.start.x);
    const dy = Math.abs(event.stageY - this.start.y);
    if (Math.max(dx, dy) < FEEL.dragDistance) return;
    const mine = dx > dy ? this.horizontal && this.h.end > 0 : this.vertical && this.v.end > 0;
    this.unwatch();
    if (mine) this.grab();
  }

  private unwatch(): void {
    const { watched } = this;
    if (!watched) return;
    this.watched = undefined;
    watched.removeEventListener(Touch.move, this.watch, this);
    for (const type of [Touch.end, Touch.cancel]) watched.removeEventListener(type, this.unwatch, this);
  }

  private grab(): void {
    this.dragging = true;
    this.stage!.touch.takeOver(this);
  }

  private mark(stageX: number, stageY: number): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    this.last = { x, y, time: clock() };
  }

  touchMoved(stageX: number, stageY: number): void {
    const before = this.last;
    this.mark(stageX, stageY);
    const elapsed = Math.max(this.last.time - before.time, 1);
    if (this.horizontal) this.drag(this.h, before.x - this.last.x, elapsed);
    if (this.vertical) this.drag(this.v, before.y - this.last.y, elapsed);
  }

  private drag(axis: Axis, distance: number, elapsed: number): void {
    const beyond = axis.position < 0 || axis.position > axis.end;
    const next = axis.position + distance * (beyond ? FEEL.resistance : 1);
    axis.speed = axis.speed * 0.4 + (distance / elapsed) * 0.6;
    this.put(axis, this.bounces ? next : Math.min(Math.max(next, 0), axis.end));
  }

  touchReleased(): void {
    this.dragging = false;
    if (clock() - this.last.time > FEEL.restTime) {
      this.h.speed = 0;
      this.v.speed = 0;
    }
    this.move();
  }

  touchLost(): void {
    this.last.time = 0;
    this.touchReleased();
  }

  // ---- The wheel

  /** A list that lies on its side follows the mouse's one wheel, too. One at its end leaves the wheel to what it lies in. */
  private turned(event: WheelTurn): void {
    const { stageX, stageY, deltaX, deltaY } = event;
    const from = this.globalToLocal(stageX, stageY);
    const to = this.globalToLocal(stageX + deltaX, stageY + deltaY);
    const [x, y] = [to.x - from.x, to.y - from.y];
    const follows = [this.push(this.h, this.vertical || Math.abs(x) > Math.abs(y) ? x : y), this.push(this.v, y)];
    if (!follows.includes(true)) return;
    event.stopPropagation();
    this.move();
  }

  /** Gives false where there is no way on. */
  private push(axis: Axis, distance: number): boolean {
    const from = axis.goal ?? axis.position;
    const goal = Math.min(Math.max(from + distance, 0), axis.end);
    if (goal === from) return false;
    axis.goal = goal;
    axis.speed = 0;
    return true;
  }

  // ---- By itself

  private advance(elapsed: number): void {
    const time = Math.min(elapsed, FEEL.longestFrame);
    const busyH = this.glide(this.h, time);
    const busyV = this.glide(this.v, time);
    if (!busyH && !busyV) this.rest();
  }

  /** Gives false once the axis is at rest inside its ends. */
  private glide(axis: Axis, time: number): boolean {
    const nearest = Math.min(Math.max(axis.position, 0), axis.end);
    if (nearest !== axis.position) {
      axis.speed = 0;
      const left = (axis.position - nearest) * FEEL.springBack ** time;
      this.put(axis, Math.abs(left) < 0.5 ? nearest : nearest + left);
    } else if (axis.goal !== undefined) {
      const left = (axis.goal - axis.position) * FEEL.wheel ** time;
      this.put(axis, axis.goal - (Math.abs(left) < 0.5 ? 0 : left));
      if (axis.position === axis.goal) axis.goal = undefined;
    } else if (Math.abs(axis.speed) > FEEL.restSpeed) {
      const next = axis.position + axis.speed * time;
      axis.speed *= FEEL.glide ** time;
      this.put(axis, this.bounces ? next : Math.min(Math.max(next, 0), axis.end));
      if (!this.bounces && (next <= 0 || next >= axis.end)) axis.speed = 0;
    } else axis.speed = 0;
    const isBusy = axis.speed !== 0 || axis.goal !== undefined || axis.position < 0 || axis.position > axis.end;
    // Texts that rest between two pixels are blurred.
    if (!isBusy) this.put(axis, Math.min(Math.round(axis.position), axis.end));
    axis.wanted = axis.position;
    return isBusy;
  }

  protected override removedFromStage(): void {
    this.unwatch();
    this.halt();
    this.dragging = false;
  }

  override destroy(): void {
    this.rest();
    this.marks.destroy();
    super.destroy();
  }
}
