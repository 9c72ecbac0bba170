import { EActorType, type EMovieClipDir } from '../EntityConst';
import { McActNameGroup } from '../../core/anim/McAni';
import { PosData, TwVector } from '../../core/utils/geometry';
import { ticker } from '../../engine/time/Ticker';
import { facingOf } from './facing';
import { type Body, McActor } from './McActor';

export const NAttrName = { speed: 'speed' } as const;

const { walk, hit, dead } = McActNameGroup;

/** A figure that walks in straight lines, is struck, and falls. */
export class MoveActor extends McActor {
  protected override m_actorType = EActorType.move;
  /** Map pixels a second. */
  private m_moveSpeed = 300;
  private m_isMoving = false;
  /** It is led by hand, without a place to go to. */
  protected m_isDirMove = false;
  protected m_canMove = true;
  private m_moveStartPos = new PosData();
  private m_moveTargetPos = new PosData();
  private m_moveCallback: (() => void) | undefined;
  private m_startTime = 0;
  private m_moveTotalTime = 0;

  // ---- Walking

  /** Turns towards the place and sets out from where it stands. An earlier walk ends here, and nobody is told. */
  moveToPos(target: PosData, arrived?: () => void): void {
    const start = this.getCurPos();
    const { dir, isRight } = facingOf(start, target);
    if (dir !== undefined) this.setMovieClipDir(dir);
    if (isRight !== undefined) this.setIsRight(isRight);
    this.m_moveStartPos = start;
    this.m_moveTargetPos = new PosData(target.x, target.y);
    this.m_moveCallback = arrived;
    this.m_startTime = ticker.time;
    this.m_moveTotalTime = (1000 * TwVector.getLength(TwVector.subtract(start, target))) / this.m_moveSpeed;
    this.playRun();
    this.m_isMoving = true;
    ticker.add(this.checkMove, this);
  }

  /** One step in every frame; all that walk take it at the same time. */
  private checkMove(): void {
    const { m_moveStartPos: start, m_moveTargetPos: target } = this;
    const share = (ticker.time - this.m_startTime) / this.m_moveTotalTime;
    // Who is there already has no way to take a share of.
    if (share < 1) {
      this.moveTo(Math.ceil(start.x * (1 - share) + target.x * share), Math.ceil(start.y * (1 - share) + target.y * share));
      return;
    }
    const { m_moveCallback: arrived } = this;
    this.endMove();
    this.moveTo(target.x, target.y);
    if (arrived) arrived();
    else this.playIdle();
  }

  private endMove(): void {
    this.m_isMoving = false;
    this.m_moveCallback = undefined;
    ticker.remove(this.checkMove, this);
  }

  stopMove(): void {
    if (!this.getIsMoving()) return;
    this.endMove();
    this.m_isDirMove = false;
    this.playIdle();
  }

  isCanMove(): boolean {
    return this.m_canMove;
  }

  getIsMoving(): boolean {
    return this.m_isMoving || this.m_isDirMove;
  }

  /** Where it stands, or will when it is there. */
  getEndPos(): PosData {
    return this.m_isMoving ? this.m_moveTargetPos : this.getCurPos();
  }

  updateAttr(key: string, value: number): void {
    if (key === NAttrName.speed) this.m_moveSpeed = value;
  }

  getAttr(key: string): number | undefined {
    return key === NAttrName.speed ? this.m_moveSpeed : undefined;
  }

  // ---- Bodies

  setRunBody(body: Body | undefined, facing: EMovieClipDir): void {
    this.setBody(walk, body, facing);
  }

  /** Who walks already keeps its step, unless it must. */
  playRun(isForced = false): void {
    if (isForced || !this.getIsMoving()) this.playBody(walk);
  }

  setHitBody(body: Body | undefined, facing: EMovieClipDir): void {
    this.setBody(hit, body, facing);
  }

  playHit(): void {
    if (!this.getIsHitting() && this.bodyOf(hit)) this.playBody(hit, () => this.playIdle());
  }

  stopHit(): void {
    if (this.getIsHitting()) this.playIdle();
  }

  getIsHitting(): boolean {
    return this.m_curPlayAction === hit;
  }

  setDeadBody(body: Body | undefined, facing: EMovieClipDir): void {
    this.setBody(dead, body, facing);
  }

  /** Who can't be seen falling has fallen at once. */
  playDead(then?: () => void): void {
    if (this.bodyOf(dead)) this.playBody(dead, then);
    else {
      this.m_curPlayAction = dead;
      then?.();
    }
  }

  getIsDead(): boolean {
    return this.m_curPlayAction === dead;
  }

  override destroy(): void {
    this.endMove();
    super.destroy();
  }
}
