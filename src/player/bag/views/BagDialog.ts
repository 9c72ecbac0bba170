import { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { Button } from '../../../engine/ui/Button';
import { BackpackCtrl } from '../BackpackCtrl';

/** A dialog of the bag: its close button closes it, and so does a tap beside it. */
export abstract class BagDialog extends ViewUiBase {
  declare readonly closeBtn: Button;

  constructor() {
    super();
    this.follow(BackpackCtrl.getInstance());
    this.showMask();
    this.setMaskClickFunc(undefined);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
  }
}
