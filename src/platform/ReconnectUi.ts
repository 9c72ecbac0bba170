/*
 * Builds the view that Reconnect shows during its attempts and closes when they end or are given
 * up: a mask, a line of text, a figure and, if it can be had, an effect around it. The constructor
 * adds and starts the animations once. After that resize alone places them, because they are not
 * part of the skin.
 */
import type { AnimationNode } from '../core/anim/AnimationNode';
import { BonesAni } from '../core/anim/BonesAni';
import { group, label } from '../core/kit/elements';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { skinned } from '../engine/ui/skin';
import { GlobalCtrl } from '../common/global/GlobalCtrl';

const MODEL = 'assets/model/ui/900010';
const EFFECT = 1000082;
/** Puts the figure's middle into the ring around it. */
const FEET = 74;

const ReconnectUiSkin = group({}, [
  label({ styleName: 'nameOnPicture', text: '正在重新连接…', horizontalCenter: 0, verticalCenter: 150 }),
]);

/** Covers the game while the client connects again. */
export class ReconnectUi extends skinned(ViewUiBase, ReconnectUiSkin) {
  private readonly figure = new BonesAni(`${MODEL}_ske.json`, `${MODEL}_tex.json`, `${MODEL}_tex.png`, 'Armature');
  /** Not there while the game still loads. */
  private readonly effect: AnimationNode | null = GlobalCtrl.getInstance().getAnimation(EFFECT, EResHttpItemType.uiEft);

  constructor() {
    super();
    this.showMask(true);
    this.setMaskTouchEnable(true);
    if (this.effect) this.addChild(this.effect);
    this.effect?.playAni(-1);
    this.addChild(this.figure);
    this.figure.playAni('stand3');
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // At a height of 1280 the figure goes to y = 640 + 74 = 714, while the effect stays at 640.
    this.figure.moveTo(width / 2, height / 2 + FEET);
    this.effect?.moveTo(width / 2, height / 2);
  }
}
