import { BonesAni } from '../core/anim/BonesAni';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { label } from '../core/kit/elements';
import { group } from '../core/kit/elements';
import { skinned } from '../engine/ui/skin';

const MODEL = 'assets/model/ui/900010';

const ReconnectUiSkin = group({}, [
  label({ styleName: 'nameOnPicture', text: '正在重新连接…', horizontalCenter: 0, verticalCenter: 150 }),
]);

/** Covers the game while the client connects again. */
export class ReconnectUi extends skinned(ViewUiBase, ReconnectUiSkin) {
  private readonly figure = new BonesAni(`${MODEL}_ske.json`, `${MODEL}_tex.json`, `${MODEL}_tex.png`, 'Armature');

  constructor() {
    super();
    this.showMask(true);
    this.setMaskTouchEnable(true);
    this.addChild(this.figure);
    this.figure.playAni('stand3');
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.figure.moveTo(width / 2, height / 2);
  }
}
