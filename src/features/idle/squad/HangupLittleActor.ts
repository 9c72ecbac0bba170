import type { EMovieClipDir } from '../../../world/EntityConst';
import type { PosData } from '../../../core/utils/geometry';
import { Node } from '../../../engine/display/Node';
import { tween } from '../../../engine/time/Tween';
import { ATTACK, SquadActor } from './SquadActor';

const FLIGHT = { across: 100 * Math.cos(Math.PI / 6), time: 600, turn: -720, top: 110, end: 50 };

/** A soldier: keeps its place near its hero, strikes beside it without hurting anybody, and falls before it. */
export class HangupLittleActor extends SquadActor {
  private m_adjustSpeed = 0;

  /** How fast it goes to another place in the rows; 0 as fast as its hero. */
  setAdjustSpeed(speed: number): void {
    this.m_adjustSpeed = speed;
  }

  getAdjustSpeed(): number {
    return this.m_adjustSpeed;
  }

  /** A soldier changes whatever it does: its hero has changed already. */
  protected override isAtEase(): boolean {
    return true;
  }

  goAndAttack(place: PosData, facing: EMovieClipDir, isRight: boolean): void {
    this.moveToPos(place, () => this.useAttackAction(facing, isRight));
  }

  useAttackAction(facing: EMovieClipDir, isRight: boolean): void {
    this.setMovieClipDir(facing);
    this.setIsRight(isRight);
    this.playSkill(ATTACK);
  }

  dead(): void {
    this.stopMove();
    this.stopAttack();
    this.backForDead();
    if (this.isFinishInit) this.playDead(() => this.finishPlayDead());
    else this.finishPlayDead();
  }

  /** Is flung away, turning over and over. */
  flyForDead(): void {
    const { x, y } = this;
    const { across, time, turn, top, end } = FLIGHT;
    tween<Node>(this).to({ x: x + (this.dirIsRight() ? -across : across), rotation: turn }, time);
    tween<Node>(this)
      .to({ y: y - top }, time / 2)
      .to({ y: y - end }, time / 2)
      .call(() => this.finishPlayDead());
  }

  /** Its hero's place is empty. */
  blank(): void {
    this.undress();
  }
}
