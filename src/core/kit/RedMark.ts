import { ticker } from '../../engine/time/Ticker';
import { Picture } from '../../engine/ui/Picture';
import { RedCtrl } from '../RedCtrl';
import { RedDot } from '../RedDot';

/** A red dot that keeps itself: while it is on the screen it looks at its place in the tree of `RedCtrl`. */
export class RedMark extends Picture {
  private dot = '';
  private changesSeen = -1;

  override get visible(): boolean {
    return super.visible;
  }

  /** Before the login there are marks, too, but not yet their picture; nor do any show there. */
  override set visible(isVisible: boolean) {
    if (isVisible) this.source ??= 'red_dot';
    super.visible = isVisible;
  }

  /** The name of its place in the tree; without one whoever owns the mark shows and hides it. */
  get follows(): string {
    return this.dot;
  }

  set follows(dot: string) {
    if (dot === this.dot) return;
    this.dot = dot;
    if (dot && this.stage) this.addedToStage();
    else ticker.remove(this.look, this);
  }

  protected override addedToStage(): void {
    super.addedToStage();
    if (!this.dot) return;
    ticker.add(this.look, this);
    this.changesSeen = -1;
    this.look();
  }

  protected override removedFromStage(): void {
    super.removedFromStage();
    ticker.remove(this.look, this);
  }

  /** In every frame; mostly nothing has changed. */
  private look(): void {
    if (RedDot.changes === this.changesSeen) return;
    this.changesSeen = RedDot.changes;
    this.visible = RedCtrl.getInstance().getRedDotIsShow(this.dot);
  }
}
