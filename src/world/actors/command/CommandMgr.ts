/*
 * Turns the player's wishes into actions and hands them to the hero set in major. Each command
 * first asks the hero whether it is able to obey, and the hero's queue then decides whether the
 * new action may replace the current one.
 */
import { PosData } from '../../../core/utils/geometry';
import type { EWheelDir } from './ActionConst';
import { DirAction, MoveAction, NormalSpellAction, SpellAction } from './actions';
import type { MajorActor } from './MajorActor';

/** What the player tells the hero on a map. */
export class CommandMgr {
  private static gCommandMgr: CommandMgr | undefined;

  static getInstance(): CommandMgr {
    return (this.gCommandMgr ??= new CommandMgr());
  }

  /** Without a hero commands do nothing. */
  major: MajorActor | undefined;

  majorMove({ x, y }: PosData): void {
    const { major } = this;
    // Whole pixels, rounded down: (10.7, -0.5) becomes (10, -1).
    if (major?.isCanMove()) major.setSingleAction(new MoveAction(major, new PosData(Math.floor(x), Math.floor(y))));
  }

  majorDirMove(point: PosData, dir: EWheelDir): void {
    const { major } = this;
    if (major?.isCanMove() && !major.getIsHitting()) major.setSingleAction(new DirAction(major, point, dir));
  }

  stopMajorMove(): void {
    if (this.major?.getIsMoving()) this.major.clearAllAction();
  }

  majorNormalAttack(): void {
    const { major } = this;
    if (!major?.getIsCanUseSkill() || major.getIsHitting()) return;
    major.stopMove();
    major.setNormalSpellQueue([new NormalSpellAction(major)]);
  }

  majorSpell(skillId: number): boolean {
    const { major } = this;
    if (!major?.getIsCanUseSkill()) return false;
    // The walk ends even if the queue then refuses the spell, as it does during another strike.
    major.stopMove();
    return major.setActionQueue([new SpellAction(major, skillId)]);
  }
}
