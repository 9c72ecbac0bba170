import { Touch, TouchEvent, WheelTurn } from '../events/TouchEvent';
import { clock } from '../time/clock';
import type { Node } from './Node';
import type { Stage } from './Stage';

/** Whoever takes a running touch over, as a scroller does once the finger drags. */
export interface TouchOwner {
  touchMoved(stageX: number, stageY: number): void;
  touchReleased(stageX: number, stageY: number): void;
  touchLost(): void;
}

/** A touch this soon after a tap, and this near to it, is the second half of a double tap. Milliseconds, stage pixels. */
const DOUBLE_TAP = { time: 500, distance: 30 };

/** A finger rolls this far while it taps or lies still. Stage pixels. */
const ROLL = 10;

/** One that has lain still for longer than this may belong to the hand that holds the phone. Milliseconds. */
const REST = 600;

/** Whoever moves further over a list wants to see more of it, also where there is no more. Stage pixels. */
const SWIPE = 40;

const NOBODY: TouchOwner = { touchMoved() {}, touchReleased() {}, touchLost() {} };

/** Turns one finger, or the mouse, into touch events. Further fingers are ignored, unless the first one only rests. */
export class TouchInput {
  private pointer: number | undefined;
  private began: Node | undefined;
  private owner: TouchOwner | undefined;
  private lastTap: { node: Node; x: number; y: number; time: number } | undefined;
  private tapCount = 0;
  private latest: { x: number; y: number; time: number } | undefined;
  private start = { x: 0, y: 0 };
  /** Where the finger lies, and since when. */
  private rest = { x: 0, y: 0, time: 0 };
  /** The running touch began on a list, whether that can move or not. */
  isOverList = false;
  /** Whatever happens just now the player has tapped for. */
  isTapping = false;

  constructor(private readonly stage: Stage) {}

  /** The node on which the running touch began. */
  get pressed(): Node | undefined {
    return this.began;
  }

  /** How often the player has tapped: tells whether something new was wished for since. */
  get taps(): number {
    return this.tapCount;
  }

  /** Where the player has tapped within this time, in milliseconds. */
  tappedWithin(time: number): { x: number; y: number } | undefined {
    return this.latest && clock() - this.latest.time < time ? this.latest : undefined;
  }

  /** The finger means what was on the screen when it came down. */
  begin(pointer: number, x: number, y: number, time = clock()): void {
    if (this.isResting) this.cancel();
    if (this.pointer !== undefined) return;
    this.pointer = pointer;
    this.start = { x, y };
    this.rest = { x, y, time: clock() };
    const node = this.nodeAt(x, y);
    this.owner = this.isSecondHalf(x, y) || !this.stage.wasInSight(node, time) ? NOBODY : undefined;
    if (this.owner) return;
    this.began = node;
    this.began.dispatchEvent(new TouchEvent(Touch.begin, x, y));
  }

  move(pointer: number, x: number, y: number): void {
    if (pointer !== this.pointer) return;
    if (Math.hypot(x - this.rest.x, y - this.rest.y) > ROLL) this.rest = { x, y, time: clock() };
    if (this.owner) this.owner.touchMoved(x, y);
    else this.nodeAt(x, y).dispatchEvent(new TouchEvent(Touch.move, x, y));
  }

  end(pointer: number, x: number, y: number): void {
    if (pointer !== this.pointer) return;
    const { began, owner } = this;
    const isSwipe = this.isOverList && this.distanceTo(x, y) > SWIPE;
    this.forget();
    if (owner) {
      owner.touchReleased(x, y);
      return;
    }
    const node = this.nodeAt(x, y);
    node.dispatchEvent(new TouchEvent(Touch.end, x, y));
    if (!began) return;
    if (node === began && !isSwipe) {
      this.tap(began);
      return;
    }
    if (began.destroyed) return;
    began.dispatchEvent(new TouchEvent(Touch.releaseOutside, x, y));
    // Many things shrink or grow under the finger. They have their size back now: whoever came down on their edge means them.
    if (this.distanceTo(x, y) < ROLL && this.nodeAt(this.start.x, this.start.y) === began) this.tap(began);
  }

  private tap(node: Node): void {
    const { x, y } = this.start;
    this.tapCount++;
    this.latest = { x, y, time: clock() };
    this.isTapping = true;
    if (!node.destroyed) node.dispatchEvent(new TouchEvent(Touch.tap, x, y));
    this.isTapping = false;
    this.lastTap = { node, x, y, time: clock() };
  }

  /** The system took the finger away: a call, a gesture, a lost pointer. Without a pointer: whichever is down. */
  cancel(pointer = this.pointer): void {
    if (pointer !== this.pointer) return;
    const { began, owner } = this;
    this.forget();
    if (owner) owner.touchLost();
    else if (began && !began.destroyed) began.dispatchEvent(new TouchEvent(Touch.cancel, 0, 0));
  }

  /** Not while a button is pressed: what moves away under it would be released elsewhere. */
  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    if (this.pointer === undefined) this.nodeAt(x, y).dispatchEvent(new WheelTurn(x, y, deltaX, deltaY));
  }

  /** From now on only the owner hears of the running touch; what was pressed is let go. */
  takeOver(owner: TouchOwner): void {
    if (this.pointer === undefined || this.owner) return;
    this.owner = owner;
    const { began } = this;
    if (began && !began.destroyed) began.dispatchEvent(new TouchEvent(Touch.cancel, 0, 0));
  }

  /** The second half of a double tap doesn't press what the first one has opened or uncovered. */
  private isSecondHalf(x: number, y: number): boolean {
    const { lastTap: last } = this;
    this.lastTap = undefined;
    return (
      last !== undefined &&
      clock() - last.time < DOUBLE_TAP.time &&
      Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP.distance &&
      this.nodeAt(last.x, last.y) !== last.node
    );
  }

  private forget(): void {
    this.pointer = undefined;
    this.began = undefined;
    this.owner = undefined;
    this.isOverList = false;
  }

  private get isResting(): boolean {
    return this.pointer !== undefined && clock() - this.rest.time > REST;
  }

  private distanceTo(x: number, y: number): number {
    return Math.hypot(x - this.start.x, y - this.start.y);
  }

  private nodeAt(x: number, y: number): Node {
    // What was added since the last frame has no place yet: its buttons would all be hit in one corner.
    this.stage.validateNow();
    const hit = this.stage.findTouched(x, y);
    return hit && hit !== true ? hit : this.stage;
  }
}
