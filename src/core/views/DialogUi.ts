import type { Button } from '../../engine/ui/Button';
import type { CtrlBase } from '../CtrlBase';
import { ViewUiBase } from './ViewUiBase';

/** A dialog over a mask: its close button closes it, and so does a tap beside it. */
export abstract class DialogUi extends ViewUiBase {
  declare readonly closeBtn: Button;

  constructor(ctrl: CtrlBase) {
    super();
    this.follow(ctrl);
    this.showMask();
    this.setMaskClickFunc(undefined);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
  }
}
