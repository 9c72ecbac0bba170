import { button, group } from '../core/kit/elements';
import type { NotifyViewEvent } from '../core/NotifyViewEvent';
import { skinned } from '../engine/ui/skin';
import { LoadConst } from './LoadConst';
import { LoadCtrl } from './LoadCtrl';
import { progressParts, ProgressUi } from './ProgressUi';

const LoadUiSkin = group({}, [
  button({ id: 'noticeBtn', look: {}, x: 640, y: 20, width: 72, height: 72, visible: false }),
  ...progressParts(),
]);

/** How far the game has loaded. */
export class LoadUi extends skinned(ProgressUi, LoadUiSkin) {
  constructor() {
    super();
    this.follow(LoadCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noticeBtn, () => {});
    this.addDataEventListener(LoadConst.UPDATE_PROGRESS_EVENT, this.updateProgress, this);
    this.showPercent(0);
  }

  private updateProgress(event: NotifyViewEvent): void {
    this.showPercent(event.getDataArray<[number]>()[0]);
  }

  private showPercent(percent: number): void {
    this.setProgress(`正在加载游戏资源,请耐心等待${percent}%`, percent);
  }
}
