import type { Node } from '../display/Node';
import { BaseEvent } from './BaseEvent';

/** What a finger or the mouse does, in the order in which it happens. */
export const Touch = {
  begin: 'touchBegin',
  move: 'touchMove',
  end: 'touchEnd',
  /** Began and ended on the same node, and nothing took it over; follows `end`. */
  tap: 'touchTap',
  /** Lifted elsewhere; raised on the node where it began. */
  releaseOutside: 'touchReleaseOutside',
  /** Taken over by a scroller or by the system; no `end` and no `tap` will come. */
  cancel: 'touchCancel',
  /** The mouse's wheel, or two fingers on a touchpad; comes as a `WheelTurn`. */
  wheel: 'wheelTurn',
} as const;

/** Raised on the innermost node that takes touches, then on its ancestors up to the stage. */
export class TouchEvent extends BaseEvent {
  declare target: Node;
  declare currentTarget: Node;

  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
  ) {
    super(type, true);
  }
}

/** How far the wheel was turned, in stage pixels; whoever follows it stops the event. */
export class WheelTurn extends TouchEvent {
  constructor(
    stageX: number,
    stageY: number,
    readonly deltaX: number,
    readonly deltaY: number,
  ) {
    super(Touch.wheel, stageX, stageY);
  }
}
