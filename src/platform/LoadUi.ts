import { AnimationNode } from '../core/anim/AnimationNode';
import { button, group, image, label } from '../core/kit/elements';
import type { NotifyViewEvent } from '../core/NotifyViewEvent';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { skinned } from '../engine/ui/skin';
import { LoadConst } from './LoadConst';
import { LoadCtrl } from './LoadCtrl';

const BAR_WIDTH = 586;
const RUNNER = 'assets/effect/packin/ui/1000200';

const LoadUiSkin = group({}, [
  button({ id: 'noticeBtn', look: {}, x: 640, y: 20, width: 72, height: 72, visible: false }),
  label({ id: 'progressLabel', styleName: 'nameOnPicture', size: 21, horizontalCenter: 0, bottom: 142 }),
  image({ source: 'bar_track', horizontalCenter: 0, bottom: 104, width: BAR_WIDTH + 14, height: 26 }),
  image({ id: 'progressImg', source: 'bar_gold', x: 67, bottom: 109, width: 0, height: 16 }),
]);

/** How far the game has loaded, with somebody running along the bar. */
export class LoadUi extends skinned(ViewUiBase, LoadUiSkin) {
  private readonly runner = new AnimationNode(false);

  constructor() {
    super();
    this.follow(LoadCtrl.getInstance());
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noticeBtn, () => {});
    this.addChild(this.runner);
    this.runner.initAniByUrl(`${RUNNER}.json`, `${RUNNER}.png`, 'action');
    this.runner.playAni(-1);
    this.addDataEventListener(LoadConst.UPDATE_PROGRESS_EVENT, this.updateProgress, this);
    this.setProgress(0);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.runner.y = height - 236;
  }

  private updateProgress(event: NotifyViewEvent): void {
    this.setProgress(event.getDataArray<[number]>()[0]);
  }

  private setProgress(percent: number): void {
    this.progressLabel.text = `正在加载游戏资源,请耐心等待${percent}%`;
    this.progressImg.width = Math.floor((BAR_WIDTH / 100) * percent);
    this.runner.x = this.width / 2 - 295 + (590 * percent) / 100;
  }
}
