import { ticker } from '../../engine/time/Ticker';
import { Picture } from '../../engine/ui/Picture';
import { ResMgr } from '../resources/ResMgr';
import { ViewUiBase } from './ViewUiBase';

const DEGREES_PER_FRAME = 5;

/** Turns while the pictures of a window are on their way. The player goes on meanwhile: taps go through it. */
export class ViewLoadUi extends ViewUiBase {
  private readonly image = new Picture(ResMgr.getInstance().getDefaultRes('sys_pic_loading'));

  constructor() {
    super();
    this.touchEnabled = false;
    Object.assign(this.image, { anchorOffsetX: 77, anchorOffsetY: 77 });
    this.addChild(this.image);
    this.skinLoadComplete();
    ticker.add(this.loadImageTick, this);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.image.moveTo(width / 2, height / 2);
  }

  private loadImageTick(): void {
    this.image.rotation += DEGREES_PER_FRAME;
  }

  override onDestroy(): void {
    super.onDestroy();
    ticker.remove(this.loadImageTick, this);
  }
}
