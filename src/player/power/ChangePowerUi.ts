import { digits, group, image, label } from '../../core/kit/elements';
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

const ChangePowerSkin = group({}, [
  group({ horizontalCenter: 0, verticalCenter: -190, height: 104 }, [
    image({ source: 'row_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ left: 30, right: 30, top: 2, bottom: 6, layout: row({ gap: 10, align: 'middle' }) }, [
      image({ source: 'icon_power' }),
      label({ styleName: 'name', size: 26, colour: '#fff1cc', text: '战力' }),
      digits({ id: 'powerLabel', font: 'mainfightnum4_fnt' }),
      image({ id: 'arrowImg', source: 'sys_icon_1shang' }),
      digits({ id: 'changePowerLabel', font: FONTS.rise }),
    ]),
  ]),
]);

/** Counts from the old combat power to the new one and fades away. Taps go through it. */
export class ChangePowerUi extends skinned(ViewUiBase, ChangePowerSkin) {
  private count: PowerCount | undefined;

  constructor() {
    super();
    this.follow(ChangePowerCtrl.getInstance());
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(ChangePowerConst.SHOW_CHANGE_POWER_VIEW, this.showChange, this);
  }

  private showChange(change: ChangePowerData): void {
    const difference = change.cur_power - change.last_power;
    this.powerLabel.text = change.last_power;
    this.arrowImg.source = difference > 0 ? 'sys_icon_1shang' : 'sys_icon_2shang';
    this.changePowerLabel.font = difference > 0 ? FONTS.rise : FONTS.fall;
    this.changePowerLabel.text = Math.abs(difference);
    this.count = new PowerCount(change);
    ticker.add(this.step, this);
  }

  private step(): void {
    const { power, isLast } = this.count!.next();
    this.powerLabel.text = power;
    if (!isLast) return;
    ticker.remove(this.step, this);
    tween<Node>(this)
      .to({ alpha: 0 }, FADE_TIME)
      .call(() => ChangePowerCtrl.getInstance().closeView());
  }

  override onDestroy(): void {
    ticker.remove(this.step, this);
    removeTweens(this);
    super.onDestroy();
  }
}
