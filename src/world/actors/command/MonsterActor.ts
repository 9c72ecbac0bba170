/*
 * Drives a monster by a status that is looked at every frame. It rests, looks for its target,
 * walks up to it, strikes and rests again; walks and strikes report back through callbacks that
 * set the next status. A blow with a shock breaks into this, and a timer shakes the body until the
 * shock is over. Zero life or the dead status ends the cycle.
 */
import { EActorType, EMonsterAiStatus, EntityConst } from '../../EntityConst';
import { PosData } from '../../../core/utils/geometry';
import { ticker } from '../../../engine/time/Ticker';
import { Timer } from '../../../engine/time/Timer';
import { MoveActor } from '../MoveActor';

const LIFE = 100_000;
const LONGEST_REST = 5000;
const FLIGHT = 500;
/** Within `near` it strikes, within `seen` it comes closer. */
const RANGE = { near: { x: 100, y: 10 }, seen: 400, beside: 50 };

const { SHOCK_INTERVAL_TIMER, SHOCK_ADD_Y } = EntityConst;

/** A monster that wanders about a map, strikes whom it meets, and shakes when it is struck. */
export class MonsterActor extends MoveActor {
  protected override m_actorType = EActorType.monster;
  /** Whom it goes for. */
  target: MoveActor | undefined;
  private status = EMonsterAiStatus.interval;
  /**
   * Drawn once, so a monster rests equally long each time, while several of them don't move in
   * step.
   */
  private readonly rest = Math.random() * LONGEST_REST;
  private statusSince = ticker.time;
  private maxHp = LIFE;
  private curHp = LIFE;
  private readonly shockTimer = new Timer(SHOCK_INTERVAL_TIMER, 0, this.checkShock, this);
  private shockEnd = 0;
  private shockStep = 0;

  constructor(handler?: number) {
    super(handler);
    ticker.add(this.checkAi, this);
  }

  setMaxHp(hp: number): void {
    this.maxHp = this.curHp = hp;
  }

  get life(): { curHp: number; maxHp: number } {
    return { curHp: this.curHp, maxHp: this.maxHp };
  }

  get aiStatus(): EMonsterAiStatus {
    return this.status;
  }

  isCanAttacked(): boolean {
    return this.status !== EMonsterAiStatus.dead;
  }

  dead(): void {
    this.status = EMonsterAiStatus.dead;
  }

  /** The blow shakes it for so many milliseconds, unless it is striking itself. */
  attackedByMajor(damage: number, shock: number): void {
    // Damage counts in any status; the lines below are about the shake alone.
    this.curHp = Math.max(this.curHp - damage, 0);
    const { dead, attacking, attacked } = EMonsterAiStatus;
    if (!shock || this.status === dead || this.status === attacking) return;
    this.stopMove();
    // A further blow during the shake moves its end and starts the pattern anew, without playing
    // the hit or starting the timer again.
    if (this.status !== attacked) {
      this.status = attacked;
      this.playHit();
      this.shockTimer.start();
    }
    this.shockEnd = ticker.time + shock;
    this.shockStep = 0;
  }

  private checkShock(): void {
    if (ticker.time < this.shockEnd) {
      // The offset is set, not added, so missed or repeated steps can't make the body drift, and 0
      // puts it back.
      if (this.m_body) this.m_body.y = SHOCK_ADD_Y[this.shockStep];
      this.shockStep = (this.shockStep + 1) % SHOCK_ADD_Y.length;
      return;
    }
    if (this.m_body) this.m_body.y = 0;
    this.stopHit();
    this.shockTimer.stop();
    // Goes straight to idle, so the monster looks for its target without resting first.
    this.turnTo(EMonsterAiStatus.idle);
  }

  private checkAi(): void {
    // The statuses without a branch below wait for something else: none for the end of a walk,
    // attacking for the end of the clip, attacked for the shock timer.
    if (this.curHp <= 0) return;
    if (this.status === EMonsterAiStatus.interval) {
      if (ticker.time - this.statusSince > this.rest) this.status = EMonsterAiStatus.idle;
    } else if (this.status === EMonsterAiStatus.idle) this.lookAround();
    else if (this.status === EMonsterAiStatus.skill) this.strikeTarget();
    else if (this.status === EMonsterAiStatus.freeRun) this.flee();
  }

  private lookAround(): void {
    const { target } = this;
    // Set before anything else, so the monster doesn't look again in each frame of its walk.
    // Without a target it stays like this until a shock brings it back to idle.
    this.status = EMonsterAiStatus.none;
    if (!target) return;
    const [dx, dy] = [target.x - this.x, target.y - this.y].map(Math.abs);
    if (this.isNear()) this.status = EMonsterAiStatus.skill;
    else if (dx < RANGE.seen || dy < RANGE.seen) {
      // It stops on its own side of the target: from 0 towards a target at 200 it walks to 150,
      // which is near enough to strike.
      const side = target.x > this.x ? -1 : 1;
      this.walk(target.x + RANGE.beside * side, target.y, EMonsterAiStatus.skill);
    }
  }

  private isNear(): boolean {
    const { target } = this;
    return !!target && Math.abs(target.x - this.x) <= RANGE.near.x && Math.abs(target.y - this.y) <= RANGE.near.y;
  }

  private walk(x: number, y: number, next: EMonsterAiStatus): void {
    this.moveToPos(new PosData(x, y), () => {
      this.playIdle();
      this.turnTo(next);
    });
  }

  /** The dead do nothing more. */
  private turnTo(status: EMonsterAiStatus): void {
    if (!this.isCanAttacked()) return;
    this.status = status;
    // The rest is measured from here, so a change to interval has to go through turnTo.
    this.statusSince = ticker.time;
  }

  private strikeTarget(): void {
    // The target may have moved or been taken away during the walk, so the distance is checked
    // again.
    if (!this.isNear()) {
      this.turnTo(EMonsterAiStatus.interval);
      return;
    }
    this.setIsRight(this.target!.x > this.x);
    this.status = EMonsterAiStatus.attacking;
    this.playSkill('attack', () => this.turnTo(EMonsterAiStatus.interval));
  }

  private flee(): void {
    this.status = EMonsterAiStatus.none;
    this.walk(this.x + (this.dirIsRight() ? -FLIGHT : FLIGHT), this.y, EMonsterAiStatus.interval);
  }

  override destroy(): void {
    ticker.remove(this.checkAi, this);
    this.shockTimer.stop();
    super.destroy();
  }
}
