import { clientTables } from '../../core/clientTables';
import { Schedule } from '../../core/Schedule';
import { Touch } from '../../engine/events/TouchEvent';
import { Group } from '../../engine/ui/Group';
import { element } from '../../engine/ui/skin';

const REPEAT = 200;

/** What lies in it is a button that goes on acting while it is held: `this.btnGroup.whileHeld(() => this.levelUp())`. */
export class HeldButton extends Group {
  private act: (() => boolean) | undefined;
  private timer = 0;

  constructor() {
    super();
    this.touchEnabled = true;
    this.addEventListener(Touch.begin, this.hold, this);
    for (const type of [Touch.end, Touch.releaseOutside, Touch.cancel]) this.addEventListener(type, this.letGo, this);
  }

  /** Stops by itself when `act` says false. The tap itself is its owner's. */
  whileHeld(act: () => boolean): void {
    this.act = act;
  }

  /** A guide counts single taps. */
  private hold(): void {
    this.letGo();
    if (clientTables().isGuiding()) return;
    this.timer = Schedule.getInstance().timesCall(REPEAT, 0, () => {
      if (!this.act?.()) this.letGo();
    });
  }

  letGo(): void {
    Schedule.getInstance().removeTimesCall(this.timer);
    this.timer = 0;
  }

  protected override removedFromStage(): void {
    super.removedFromStage();
    this.letGo();
  }
}

export const heldButton = element(HeldButton, { centred: true });
