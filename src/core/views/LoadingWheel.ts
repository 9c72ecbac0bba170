/*
 * Shows a picture that turns by a fixed angle on each tick, from its construction until it is
 * destroyed.
 */
import { ticker } from '../../engine/time/Ticker';
import { Picture } from '../../engine/ui/Picture';
import { ResMgr } from '../resources/ResMgr';

const DEGREES_PER_FRAME = 5;

/** Turns while something is on its way. */
export class LoadingWheel extends Picture {
  constructor() {
    super(ResMgr.getInstance().getDefaultRes('sys_pic_loading'));
    // The picture turns about this point, not about its corner.
    this.anchorOffsetX = this.anchorOffsetY = 77;
    ticker.add(this.step, this);
  }

  private step(): void {
    this.rotation += DEGREES_PER_FRAME;
  }

  override destroy(): void {
    // Must name the same method and owner as `add` did, or the ticker would go on calling `step`.
    ticker.remove(this.step, this);
    super.destroy();
  }
}
