import { LoadingWheel } from './LoadingWheel';
import { ViewUiBase } from './ViewUiBase';

/** While the pictures of a window are on their way, or the server is late. The player goes on meanwhile: taps go through it. */
export class ViewLoadUi extends ViewUiBase {
  private readonly wheel = this.addChild(new LoadingWheel());

  constructor() {
    super();
    this.touchEnabled = false;
    this.skinLoadComplete();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.wheel.moveTo(width / 2, height / 2);
  }
}
