import { NBonesActNameGroup } from '../../../core/anim/BonesAni';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { PlayerFigure } from '../../../player/heroes/PlayerFigure';
import type { Figure } from '../../../player/looks/figures';

/** So quickly a fall is over before anybody sees it. */
const AT_ONCE = 1000;

/** A boss: it staggers when somebody strikes it, and lies there once it is beaten. */
export class BossFigure extends PlayerFigure {
  private hasFallen = false;

  constructor() {
    super();
    this.bonesCompleteCb = () => {
      if (!this.hasFallen) this.playAni(NBonesActNameGroup.idle);
    };
  }

  /** Who looks on sees it fall. */
  showBoss(boss: Figure, hasFallen: boolean, isWatched: boolean): void {
    this.show(boss);
    this.bonesPlayScale = hasFallen && !isWatched ? AT_ONCE : 1;
    if (hasFallen) this.playAni(NBonesActNameGroup.dead, 1);
    else if (this.hasFallen) this.playAni(NBonesActNameGroup.idle);
    CommonUtils.setComponentGray(this, !hasFallen || isWatched);
    this.hasFallen = hasFallen;
  }

  stagger(): void {
    this.playAni(NBonesActNameGroup.hit, 1);
  }
}
