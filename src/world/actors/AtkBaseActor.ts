import { EActorType, type EEffectNodeType, EMovieClipDir } from '../../battle/EntityConst';
import { McActNameGroup, type McAni } from '../../core/anim/McAni';
import type { Node } from '../../engine/display/Node';
import { McActor } from './McActor';

const { walk, hit } = McActNameGroup;
const ONLY_SIDE = EMovieClipDir.none;

/** A simple fighter that is drawn from one side only. */
export class AtkBaseActor extends McActor {
  protected override m_actorType = EActorType.atkBase;
  private m_stayPos = 0;
  private readonly m_roundEffectGroup = new Map<number, Node>();

  override setIdleBody(clip: McAni | undefined): void {
    super.setIdleBody(clip, ONLY_SIDE);
  }

  setWalkBody(clip: McAni | undefined): void {
    this.setBody(walk, clip, ONLY_SIDE);
  }

  playWalk(): void {
    this.playBody(walk);
  }

  setHitBody(clip: McAni | undefined): void {
    this.setBody(hit, clip, ONLY_SIDE);
  }

  playHit(then?: () => void): void {
    this.playBody(hit, then);
  }

  override updateSkillBody(name: string, clip: McAni | undefined): void {
    super.updateSkillBody(name, clip, ONLY_SIDE);
  }

  /** The effect of a buff goes with the buff. */
  override addSkillEffect(effect: Node, isUpper: boolean, place: EEffectNodeType, buffId?: number): void {
    super.addSkillEffect(effect, isUpper, place);
    if (buffId !== undefined) this.m_roundEffectGroup.set(buffId, effect);
  }

  override removeSkillEffect(effect: Node, isUpper: boolean): void {
    super.removeSkillEffect(effect, isUpper);
    const buff = [...this.m_roundEffectGroup].find(([, one]) => one === effect);
    if (buff) this.m_roundEffectGroup.delete(buff[0]);
  }

  removeEffectByBuffId(buffId: number): void {
    this.m_roundEffectGroup.get(buffId)?.removeFromParent();
    this.m_roundEffectGroup.delete(buffId);
  }

  setCurStayPos(place: number): void {
    this.m_stayPos = place;
  }

  getCurStayPos(): number {
    return this.m_stayPos;
  }
}

export class AtkPlayerActor extends AtkBaseActor {
  protected override m_actorType = EActorType.atkPlayer;
}
