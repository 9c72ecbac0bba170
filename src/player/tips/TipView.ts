import { ViewUiBase } from '../../core/views/ViewUiBase';
import { TipsCtrl } from './TipsCtrl';

/** A tip lies above all windows; a tap beside it closes it. */
export abstract class TipView extends ViewUiBase {
  constructor() {
    super();
    this.follow(TipsCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
    this.setMaskClickFunc(this.close, this);
  }

  protected close(): void {
    this.onHide();
  }
}

/** A tip that takes the others with it when it closes. */
export abstract class JointTipView extends TipView {
  protected override close(): void {
    TipsCtrl.getInstance().closeAllTips();
  }
}
