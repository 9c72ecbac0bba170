import { Group } from '../../engine/ui/Group';

/** A part of a skin that a slot fills: the slot goes with it, so that nobody must think of that. */
export class Cell extends Group {
  filledBy: { destroy(): void } | undefined;

  override destroy(): void {
    this.filledBy?.destroy();
    super.destroy();
  }
}
