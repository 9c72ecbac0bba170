import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { button, group, image, label, remoteIcon } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Group } from '../../engine/ui/Group';
import { Picture } from '../../engine/ui/Picture';
import { skinned } from '../../engine/ui/skin';
import { EmbattleCtrl } from '../formation/EmbattleCtrl';
import { ERoundFightType } from '../FightConst';

const SIGN = { y: 11, width: 90, height: 90 };
const ARTIFACTS = { size: 40, distance: 45, abreast: 4, top: 70, left: 115, right: 565 };
const TIP = { stay: 500, fade: 200 };

const FightHudSkin = group({}, [
  group({ horizontalCenter: 0, y: 0, width: 720, height: 180 }, [
    image({ source: 'fightbg1' }),
    image({ source: 'nonematrix', x: 11, ...SIGN }),
    remoteIcon({ id: 'leftSign', x: 11, ...SIGN, touchEnabled: true }),
    image({ source: 'nonematrix', x: 619, ...SIGN }),
    remoteIcon({ id: 'rightSign', x: 619, ...SIGN, touchEnabled: true }),
    label({ id: 'leftName', styleName: 'newfontStyle1', horizontalCenter: -138, y: 18 }),
    label({ id: 'rightName', styleName: 'newfontStyle1', horizontalCenter: 138, y: 18 }),
    group({ horizontalCenter: 0, y: 130, width: 160, height: 34 }, [
      image({ source: 'fightroundbg', width: 160 }),
      label({ id: 'roundText', styleName: 'newfontStyle2', horizontalCenter: 0, verticalCenter: 0 }),
    ]),
    group({ id: 'leftArtifacts' }),
    group({ id: 'rightArtifacts' }),
  ]),
  group({ id: 'playScaleGroup', left: 60, bottom: 188, width: 120, height: 42, centred: true, touchEnabled: true }, [
    image({ source: 'zz_icon_sudubg' }),
    image({ id: 'playScaleImg', source: 'zz_icon_sudu1', x: 63, y: 0 }),
  ]),
  label({ id: 'scaleTips', styleName: 'newfontStyle52', left: 60, bottom: 238, alpha: 0 }),
  button({ id: 'passBtn', look: { up: 'y_yh_tb2' }, right: 42, bottom: 177, touchMargin: 8 }),
]);

/** What stands around a fight: names, signs, the round, and the buttons for haste. */
export class FightHud extends skinned(Group, FightHudSkin) {
  private readonly halos = [0, 0];

  constructor(onPass: () => void) {
    super();
    // Taps between its parts are for nobody.
    this.touchEnabled = false;
    for (const part of [this.passBtn, this.playScaleGroup]) CommonUtils.regUiClickEffect(part);
    this.passBtn.addEventListener(Touch.tap, onPass);
    this.playScaleGroup.addEventListener(Touch.tap, this.nextSpeed, this);
    [this.leftSign, this.rightSign].forEach((sign, i) =>
      sign.addEventListener(Touch.tap, () => EmbattleCtrl.getInstance().showMatrixUi(this.halos[i])),
    );
  }

  setPlayerName(left: string, right: string): void {
    this.leftName.text = left;
    this.rightName.text = right;
  }

  setRoundText(round: number, rounds: number): void {
    this.roundText.text = `第 ${round}/${rounds} 回合`;
  }

  // ---- Formations and artifacts

  /** 0 is none. A tap on its place tells what all of them bring. */
  showHalo(isLeft: boolean, halo: number): void {
    const sign = isLeft ? this.leftSign : this.rightSign;
    sign.icon = halo ? `matrix/halo${halo}.png` : '';
    this.halos[isLeft ? 0 : 1] = halo;
  }

  showArtifactIcons(isLeft: boolean, baseIds: readonly number[]): void {
    const icons = isLeft ? this.leftArtifacts : this.rightArtifacts;
    icons.destroyChildren();
    baseIds.forEach((baseId, i) => {
      const { size, distance, abreast, top, left, right } = ARTIFACTS;
      const icon = icons.addChild(new Picture(`ft${baseId}`));
      icon.setSize(size, size);
      const across = distance * (i % abreast);
      icon.moveTo(isLeft ? left + across : right - across, top + distance * Math.floor(i / abreast));
    });
  }

  // ---- Buttons

  setPassBtnVisible(isVisible: boolean): void {
    this.passBtn.visible = isVisible;
  }

  /** Fights that are only looked at are left, others skipped. */
  setPassBtnT(type: ERoundFightType, recordType: number): void {
    const isLeft = type === ERoundFightType.chanllage || (recordType > 0 && type !== ERoundFightType.endlessTrial);
    this.passBtn.look = { up: isLeft ? 'zz_icon_tuichu' : 'y_yh_tb2' };
  }

  showSpeed(): void {
    this.playScaleImg.source = `zz_icon_sudu${this.speed}`;
  }

  /** The speed of the next fight. */
  speed = 1;

  private nextSpeed(): void {
    const steps = GlobalCtrl.getInstance().maxSpeedIndex;
    if (steps > 1) {
      this.speed = (this.speed % steps) + 1;
      this.showSpeed();
    }
    const { scaleTips: tip } = this;
    tip.text = steps > 1 ? '设置成功，将会在下次战斗起效' : '达到vip1后可开启2倍速率';
    tip.alpha = 1;
    removeTweens(tip);
    tween(tip).wait(TIP.stay).to({ alpha: 0 }, TIP.fade);
  }
}
