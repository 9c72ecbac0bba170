/*
 * Holds the single things the hero can be told to do, each with a status that MajorActor reads
 * after every think. The first doAction asks isExecute whether to begin, and later ones call
 * onDoing. Walks have low priority and can be broken; strikes have high priority, can't be broken,
 * and end through the callback of their clip.
 */
import type { PosData } from '../../../core/utils/geometry';
import { EActionType, EAPriority, EAStatus, type EWheelDir } from './ActionConst';
import type { MajorActor } from './MajorActor';

/** Something that the player's hero is to do. It takes its turn in the hero's queue. */
export abstract class BaseAction {
  abstract readonly type: EActionType;
  readonly isCanBreak: boolean = true;
  readonly priority: EAPriority = EAPriority.low;
  protected status = EAStatus.ready;

  constructor(protected readonly actor: MajorActor) {}

  /**
   * isExecute may itself finish or stop the action, so the status is read after it. Once finished
   * or failed, an action does nothing more and reports the same status again.
   */
  doAction(): EAStatus {
    if (this.status === EAStatus.doing) this.onDoing();
    else if (this.status === EAStatus.ready && this.isExecute()) this.status = EAStatus.doing;
    return this.status;
  }

  protected isExecute(): boolean {
    return true;
  }

  protected onDoing(): void {}

  /** Whatever takes its place may want the hero to go on walking. */
  stopAction(_keepsMoving = false): void {
    this.status = EAStatus.fail;
  }

  finishAction(): void {
    this.status = EAStatus.finish;
  }

  /**
   * An action that still waits in the queue counts as under way, too.
   */
  get isUnderWay(): boolean {
    return this.status === EAStatus.ready || this.status === EAStatus.doing;
  }
}

abstract class WalkAction extends BaseAction {
  override stopAction(keepsMoving = false): void {
    super.stopAction();
    if (!keepsMoving) this.actor.stopMove();
  }
}

/** Ends where the hero stands; it doesn't make him walk there. */
export class MoveAction extends WalkAction {
  readonly type = EActionType.move;

  constructor(
    actor: MajorActor,
    private readonly target: PosData,
  ) {
    super(actor);
  }

  protected override isExecute(): boolean {
    const { actor, target } = this;
    // A pixel of tolerance on both axes: at 99.4 the hero has reached 100.
    if (Math.abs(actor.x - target.x) <= 1 && Math.abs(actor.y - target.y) <= 1) {
      actor.stopMove();
      this.finishAction();
    } else if (!actor.isCanMove()) this.stopAction();
    // It never gets to doing. Away from its target it stays ready, and the hero drops it after
    // this one turn.
    return false;
  }
}

/** Lasts until another one takes its place. */
export class DirAction extends WalkAction {
  readonly type = EActionType.dir;

  constructor(
    actor: MajorActor,
    readonly target: PosData,
    readonly dir: EWheelDir,
  ) {
    super(actor);
  }

  protected override isExecute(): boolean {
    if (!this.actor.isCanMove()) this.stopAction();
    // Once begun, it isn't checked again: onDoing is empty, so the status stays at doing.
    return this.actor.isCanMove();
  }
}

abstract class StrikeAction extends BaseAction {
  override readonly isCanBreak = false;
  override readonly priority = EAPriority.high;
  private isStriking = false;

  protected override onDoing(): void {
    // onDoing comes with each think, but the skill must be played once.
    if (this.isStriking) return;
    this.isStriking = true;
    this.strike();
  }

  protected abstract strike(): void;
}

/** The next blow of a row. */
export class NormalSpellAction extends StrikeAction {
  readonly type = EActionType.normalSpell;

  protected strike(): void {
    const { actor } = this;
    const name = actor.getNormalSkillName();
    if (!name) {
      // The row has no blow left. The failure also makes the hero clear its queue.
      this.stopAction();
      return;
    }
    actor.playSkill(name, () => {
      // If another blow waits, the hero has finished this action itself and the index must go on;
      // otherwise the row begins anew with the next press.
      if (actor.activeThinkNormalSpell()) return;
      actor.resetNormalSkillIndex();
      this.finishAction();
    });
  }
}

export class SpellAction extends StrikeAction {
  readonly type = EActionType.spell;

  constructor(
    actor: MajorActor,
    private readonly skillId: number,
  ) {
    super(actor);
  }

  protected strike(): void {
    // Skill names count from 0, ids from 1: id 2 plays 'skill1'.
    this.actor.playSkill(`skill${this.skillId - 1}`, () => this.finishAction());
  }
}
