import { Node } from '../../engine/display/Node';
import { ViewMgr } from './ViewMgr';

/** The layer of all windows; inside it everything is measured in design units. */
export class ViewNode extends Node {
  constructor() {
    super();
    this.name = 'views';
  }

  initView(): void {
    ViewMgr.getInstance().initMgr(this);
  }

  resizeAllView(width: number, height: number): void {
    ViewMgr.getInstance().resizeAllShowUi(width, height);
  }
}
