import type { Node } from '../display/Node';
import type { Stage } from '../display/Stage';
import type { TouchOwner } from '../display/TouchInput';
import { BaseEvent } from '../events/BaseEvent';
import { Touch, type TouchEvent } from '../events/TouchEvent';
import { clock } from '../time/clock';
import { ticker } from '../time/Ticker';
import { Component } from './Component';

/** Raised on every change of the position, whoever made it; not by building or destroying. */
export const SCROLL = 'scroll';

/** Content that wants to know which part of it can be seen. */
export interface ScrollContent {
  setSight(x: number, y: number, width: number, height: number): void;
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
  /** A finger that rested this long before it lifted throws nothing. */
  restTime: 80,
  longestFrame: 100,
};

/** One direction of a scroller. */
interface Axis {
  position: number;
  /** Where code wants it; kept until the content is large enough. */
  wanted: number;
  speed: number;
  end: number;
}

/** A window onto larger content, moved like a phone's own lists: dragged, thrown, stopped, springing back at the ends. */
export class Scroller extends Component implements TouchOwner {
  /** Whether each direction can be scrolled. */
  horizontal = false;
  vertical = true;
  /** Whether the content gives way beyond its ends. */
  bounces = true;
  private isClipped = true;
  private readonly h: Axis = { position: 0, wanted: 0, speed: 0, end: 0 };
  private readonly v: Axis = { position: 0, wanted: 0, speed: 0, end: 0 };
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
    if (this.stage && !this.layoutPending) {
      this.put(axis, Math.min(Math.max(value, 0), axis.end));
      return;
    }
    // Content that is still to come may be long enough.
    this.put(axis, value);
    this.invalidateLayout();
  }

  /** The furthest position; known once the content is laid out. */
  get maxScrollH(): number {
    this.settle();
    return this.h.end;
  }

  get maxScrollV(): number {
    this.settle();
    return this.v.end;
  }

  private settle(): void {
    if (this.layoutPending) this.validateNow();
  }

  scrollToTop(): void {
    this.stop();
    this.scrollV = 0;
    this.scrollH = 0;
  }

  /** Ends a throw where it is. */
  stop(): void {
    this.h.speed = 0;
    this.v.speed = 0;
    this.h.wanted = this.h.position;
    this.v.wanted = this.v.position;
    this.rest();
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
    const { viewport, h, v } = this;
    if (!viewport) return;
    viewport.x = viewport.anchorOffsetX - h.position;
    viewport.y = viewport.anchorOffsetY - v.position;
    if (isScrollContent(viewport)) viewport.setSight(h.position, v.position, this.actualWidth, this.actualHeight);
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
    h.end = this.horizontal ? Math.max(viewport.width - width, 0) : 0;
    v.end = this.vertical ? Math.max(viewport.height - height, 0) : 0;
    if (!this.dragging && !this.moving) {
      // Not an event: what listens keeps the place that it asked for.
      h.position = Math.min(Math.max(h.wanted, 0), h.end);
      v.position = Math.min(Math.max(v.wanted, 0), v.end);
    }
    this.showPosition();
  }

  // ---- Dragging

  private touched(event: TouchEvent): void {
    const { stage } = this;
    if (!stage) return;
    const flying = this.moving && Math.hypot(this.h.speed, this.v.speed) > FEEL.restSpeed * 5;
    this.start = { x: event.stageX, y: event.stageY };
    this.mark(event.stageX, event.stageY);
    this.rest();
    this.h.speed = 0;
    this.v.speed = 0;
    if (flying) {
      // The finger stops a throw; it doesn't also press what happens to lie under it.
      this.grab();
      return;
    }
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
    this.moving = true;
    ticker.add(this.advance, this);
  }

  touchLost(): void {
    this.last.time = 0;
    this.touchReleased();
  }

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
    } else if (Math.abs(axis.speed) > FEEL.restSpeed) {
      const next = axis.position + axis.speed * time;
      axis.speed *= FEEL.glide ** time;
      this.put(axis, this.bounces ? next : Math.min(Math.max(next, 0), axis.end));
      if (!this.bounces && (next <= 0 || next >= axis.end)) axis.speed = 0;
    } else axis.speed = 0;
    axis.wanted = axis.position;
    return axis.speed !== 0 || axis.position < 0 || axis.position > axis.end;
  }

  protected override removedFromStage(): void {
    this.unwatch();
    this.rest();
    this.dragging = false;
  }

  override destroy(): void {
    this.rest();
    super.destroy();
  }
}
