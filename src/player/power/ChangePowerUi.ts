import { digits, group, image } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { ticker } from '../../engine/time/Ticker';
import { removeTweens, tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ChangePowerConst, type ChangePowerData } from './ChangePowerConst';
import { ChangePowerCtrl } from './ChangePowerCtrl';
import { PowerCount } from './PowerCount';

const FADE_TIME = 600;
const FONTS = { rise: 'num4_fnt', fall: 'num3_fnt' };
/** Its place: below the currencies, to the right of the player's own power. Nothing that a player raises stands there. */
const PLACE = { right: 6, top: 60, width: 352, scale: 0.62 };

const ChangePowerSkin = group({}, [
  group({ id: 'corner', right: PLACE.right, top: PLACE.top, width: 0 }, [
    group({ id: 'plate', right: 0, height: 96 }, [
      image({ source: 'row_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
      group({ left: 24, right: 24, top: 0, bottom: 4, layout: row({ gap: 10, align: 'middle' }) }, [
        image({ source: 'icon_power' }),
        digits({ id: 'powerLabel', font: 'mainfightnum4_fnt' }),
        image({ id: 'arrowImg', source: 'sys_icon_1shang' }),
        digits({ id: 'changePowerLabel', font: FONTS.rise }),
      ]),
    ]),
  ]),
]);

/** Counts from the old combat power to the new one and fades away. Taps go through it. */
export class ChangePowerUi extends skinned(ViewUiBase, ChangePowerSkin) {
  private count: PowerCount | undefined;
  private power = 0;

  constructor() {
    super();
    this.follow(ChangePowerCtrl.getInstance());
    this.isMainDown = false;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(ChangePowerConst.SHOW_CHANGE_POWER_VIEW, this.showChange, this);
  }

  /** A further change goes on from the number that is shown. */
  private showChange({ cur_power, last_power }: ChangePowerData): void {
    const difference = cur_power - last_power;
    if (!this.count) this.power = last_power;
    this.powerLabel.text = this.power;
    this.arrowImg.source = difference > 0 ? 'sys_icon_1shang' : 'sys_icon_2shang';
    this.changePowerLabel.font = difference > 0 ? FONTS.rise : FONTS.fall;
    this.changePowerLabel.text = Math.abs(difference);
    this.corner.scale = Math.min(PLACE.scale, PLACE.width / this.plate.width);
    this.count = new PowerCount({ cur_power, last_power: this.power });
    removeTweens(this);
    this.alpha = 1;
    ticker.add(this.step, this);
  }

  private step(): void {
    const changes = ChangePowerCtrl.getInstance();
    if (changes.isToldElsewhere) {
      changes.closeView();
      return;
    }
    const { power, isLast } = this.count!.next();
    this.powerLabel.text = this.power = power;
    if (!isLast) return;
    ticker.remove(this.step, this);
    tween<Node>(this)
      .to({ alpha: 0 }, FADE_TIME)
      .call(() => changes.closeView());
  }

  override onDestroy(): void {
    ticker.remove(this.step, this);
    super.onDestroy();
  }
}
