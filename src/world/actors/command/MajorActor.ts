/*
 * Runs the hero's actions, one think per frame. New actions come in through the three set methods,
 * which ask giveWayTo whether the current one may be replaced; thinkTick then takes the next from
 * the queue and lets it act. With nothing to do, the hero turns to MajorAiMgr. Rows of blows share
 * normalSkillIndex, which moves on with each blow and is reset when the row ends.
 */
import { EActorType, EntityConst } from '../../EntityConst';
import type { PosData } from '../../../core/utils/geometry';
import { ticker } from '../../../engine/time/Ticker';
import { PlayerActor } from '../PlayerActor';
import { EActionType, EAStatus } from './ActionConst';
import type { BaseAction } from './actions';
import { MajorAiMgr } from './MajorAiMgr';

const { MIN_NORMAL_SKILL_INDEX: FIRST_BLOW, MAX_NORMAL_SKILL_INDEX: LAST_BLOW } = EntityConst;

const isWalk = ({ type }: BaseAction) => type === EActionType.dir || type === EActionType.move;
const isBlow = (one: BaseAction | undefined) => one?.type === EActionType.normalSpell;

/** The player's hero, led by hand: does one action after the other, and looks after itself when there is none. */
export class MajorActor extends PlayerActor {
  protected override m_actorType = EActorType.major;
  private current: BaseAction | undefined;
  /** The last one is next. */
  private queue: BaseAction[] = [];
  private normalSkillIndex: number = FIRST_BLOW;

  constructor(handler?: number) {
    super(handler);
    ticker.add(this.thinkTick, this);
  }

  // ---- Walking by hand

  onMoveTo(point: PosData, moreFollows: boolean): void {
    this.moveToPos(point, () => {
      // On a way of several stretches the hero keeps running between them instead of falling into
      // the idle pose.
      if (moreFollows) return;
      this.m_isDirMove = false;
      this.playIdle();
    });
    this.m_isDirMove = true;
  }

  onMoveDir(): void {
    this.playRun();
    this.m_isDirMove = true;
  }

  // ---- Actions

  /** Whether the best of them may take the place of what it does now. */
  private giveWayTo(actions: readonly BaseAction[]): boolean {
    const { current } = this;
    if (!current) return true;
    const priority = Math.max(...actions.map((one) => one.priority));
    // An equal priority wins only against an action that can be broken: a walk replaces a walk,
    // but a strike doesn't replace a strike.
    if (priority < current.priority || (priority === current.priority && !current.isCanBreak)) return false;
    // Tells a walk that is followed by another walk not to stop the hero's legs.
    current.stopAction(actions.some(isWalk));
    this.current = undefined;
    return true;
  }

  private replaceQueue(actions: BaseAction[]): void {
    this.clearActionQueue();
    this.queue = actions;
  }

  setActionQueue(actions: BaseAction[]): boolean {
    if (!this.giveWayTo(actions)) return false;
    this.replaceQueue(actions);
    return true;
  }

  setSingleAction(action: BaseAction): boolean {
    // A finished action stays in current until the next think. Left there, a finished strike would
    // still refuse a walk by its priority.
    if (!this.queue.length && !this.current?.isUnderWay) this.current = undefined;
    if (!this.giveWayTo([action])) return false;
    this.clearActionQueue();
    this.current = action;
    return true;
  }

  /** While it strikes blow after blow the new ones follow the one under way. */
  setNormalSpellQueue(actions: BaseAction[]): boolean {
    // A blow never gives way to another, so it is let into the queue here, as long as the row has
    // blows left. Since the queue is replaced, three presses during one blow leave a single one
    // waiting.
    if (!this.giveWayTo(actions) && (!isBlow(this.current) || this.isFinishNormalOnce())) return false;
    this.replaceQueue(actions);
    return true;
  }

  clearActionQueue(): void {
    // splice empties the queue before any action is told to stop; reverse tells them in the order
    // in which they would have run.
    for (const one of this.queue.splice(0).reverse()) one.stopAction();
  }

  clearAllAction(): void {
    if (this.current?.isUnderWay) this.current.stopAction();
    this.current = undefined;
    this.clearActionQueue();
  }

  stopMajorSkill(): void {
    this.clearAllAction();
    this.stopAttack();
  }

  private thinkTick(): void {
    this.current ??= this.queue.pop();
    const { current } = this;
    if (!current) {
      MajorAiMgr.getInstance().checkState();
      return;
    }
    const status = current.doAction();
    // doAction may have put another action in place, which must not be thrown away here. One that
    // is still ready is dropped below, so a MoveAction gets a single turn.
    if (status === EAStatus.doing || this.current !== current) return;
    this.current = undefined;
    if (status === EAStatus.fail) this.clearActionQueue();
  }

  // ---- Blow after blow

  isQueueHaveNormalSkill(): boolean {
    return this.queue.some(isBlow);
  }

  getNormalSkillName(): string | undefined {
    // Each call uses up a blow: 'atk1' moves the index to 2.
    return this.isFinishNormalOnce() ? undefined : `atk${this.normalSkillIndex++}`;
  }

  getNormalSkillId(): number {
    return this.normalSkillIndex;
  }

  isFinishNormalOnce(): boolean {
    return this.normalSkillIndex > LAST_BLOW;
  }

  resetNormalSkillIndex(): void {
    this.normalSkillIndex = FIRST_BLOW;
  }

  /** Goes on with the next blow at once, when there is one. */
  activeThinkNormalSpell(): boolean {
    if (!this.isQueueHaveNormalSkill() || !isBlow(this.current)) return false;
    this.current!.finishAction();
    // thinkTick takes from the queue only when current is empty. The next blow is started in this
    // call and strikes at the following think.
    this.current = undefined;
    this.thinkTick();
    return true;
  }

  override destroy(): void {
    ticker.remove(this.thinkTick, this);
    super.destroy();
  }
}
