import { button, goldButton, group, jadeButton } from '../core/kit/elements';
import { skinned } from '../engine/ui/skin';
import { LoadConst } from './LoadConst';
import { LoadCtrl } from './LoadCtrl';
import { LoginCtrl } from './LoginCtrl';
import { progressParts, ProgressUi } from './ProgressUi';

const LoadUiSkin = group({}, [
  button({ id: 'noticeBtn', look: {}, x: 640, y: 20, width: 72, height: 72, visible: false }),
  ...progressParts(),
  group({ id: 'waysOn', width: 460, height: 72, horizontalCenter: 0, bottom: 76, visible: false }, [
    jadeButton({ id: 'backBtn', label: '返回登录', horizontalCenter: -130 }),
    goldButton({ id: 'retryBtn', label: '重新加载', horizontalCenter: 130 }),
  ]),
]);

/** How far the game has loaded, and the ways on when it can't. */
export class LoadUi extends skinned(ProgressUi, LoadUiSkin) {
  constructor() {
    super();
    this.follow(LoadCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noticeBtn, () => {});
    this.addClick(this.backBtn, () => LoginCtrl.getInstance().backToLogin());
    this.addClick(this.retryBtn, () => LoadCtrl.getInstance().loadGameRes());
    this.addDataEventListener(LoadConst.UPDATE_PROGRESS_EVENT, this.updateProgress, this);
    this.addDataEventListener(LoadConst.LOAD_FAILED_EVENT, this.showWaysOn, this);
    this.showPercent(0);
  }

  private updateProgress(percent: number): void {
    this.waysOn.visible = false;
    this.showPercent(percent);
  }

  private showPercent(percent: number): void {
    this.setProgress(`正在加载游戏资源,请耐心等待${percent}%`, percent);
  }

  private showWaysOn(): void {
    this.progressLabel.text = '游戏资源加载失败，请检查网络后重试';
    this.waysOn.visible = true;
  }
}
