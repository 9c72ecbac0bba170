import { AnimationNode } from '../core/anim/AnimationNode';
import { image, label } from '../core/kit/elements';
import { ViewUiBase } from '../core/views/ViewUiBase';
import type { Label } from '../engine/ui/Label';
import type { Picture } from '../engine/ui/Picture';

const BAR_WIDTH = 586;
/** How far the bar and the hooves upon it are from the foot of the screen. */
const TRACK = 212;
const HOOVES = 236;
const RUNNER = 'assets/effect/packin/ui/1000200';

/** The bar at the foot of the screen, to be spread into a skin. */
export const progressParts = () =>
  [
    label({ id: 'progressLabel', styleName: 'nameOnPicture', size: 21, horizontalCenter: 0, bottom: 162 }),
    image({ source: 'login_bar_track', horizontalCenter: 0, bottom: TRACK - 9, width: BAR_WIDTH + 38, height: 44 }),
    image({ id: 'progressImg', source: 'login_bar_fill', x: 67, bottom: TRACK + 5, width: 0, height: 16 }),
  ] as const;

/** Says what is going on and how far it is, with somebody running along the bar. */
export abstract class ProgressUi extends ViewUiBase {
  declare readonly progressLabel: Label;
  declare readonly progressImg: Picture;
  private readonly runner = new AnimationNode(false);

  constructor() {
    super();
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addChild(this.runner);
    this.runner.initAniByUrl(`${RUNNER}.json`, `${RUNNER}.png`, 'action');
    this.runner.playAni(-1);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.runner.y = height - HOOVES;
  }

  protected setProgress(text: string, percent: number): void {
    this.progressLabel.text = text;
    this.progressImg.width = Math.floor((BAR_WIDTH / 100) * percent);
    this.runner.x = this.width / 2 - 295 + (590 * percent) / 100;
  }
}
