/*
 * Narrows the two-sided clip figure to one set of bodies and ties effects to buff ids. Every
 * setter passes the same facing to the inherited clip store, and the play methods pick from it by
 * name. Effects added with a buff id are also kept in a map, so they can be taken off by that id
 * alone.
 */
import { EActorType, type EEffectNodeType, EMovieClipDir } from '../EntityConst';
import { McActNameGroup } from '../../core/anim/McAni';
import type { Node } from '../../engine/display/Node';
import { type Body, McActor } from './McActor';

const { walk, hit } = McActNameGroup;
/**
 * Any facing but up is stored with the front clips, which are also the ones looked up until the
 * figure is turned up.
 */
const ONLY_SIDE = EMovieClipDir.none;

/** A simple fighter that is drawn from one side only. */
export class AtkBaseActor extends McActor {
  protected override m_actorType = EActorType.atkBase;
  private m_stayPos = 0;
  private readonly m_roundEffectGroup = new Map<number, Node>();

  override setIdleBody(body: Body | undefined): void {
    super.setIdleBody(body, ONLY_SIDE);
  }

  setWalkBody(body: Body | undefined): void {
    this.setBody(walk, body, ONLY_SIDE);
  }

  playWalk(): void {
    this.playBody(walk);
  }

  setHitBody(body: Body | undefined): void {
    this.setBody(hit, body, ONLY_SIDE);
  }

  /**
   * Plays once; another body played before the end drops the callback uncalled.
   */
  playHit(then?: () => void): void {
    this.playBody(hit, then);
  }

  override updateSkillBody(name: string, body: Body | undefined): void {
    super.updateSkillBody(name, body, ONLY_SIDE);
  }

  /** The effect of a buff goes with the buff. */
  override addSkillEffect(effect: Node, isUpper: boolean, place: EEffectNodeType, buffId?: number): void {
    super.addSkillEffect(effect, isUpper, place);
    if (buffId !== undefined) this.m_roundEffectGroup.set(buffId, effect);
  }

  /**
   * The caller gives no buff id, so the entry is searched by its node.
   */
  override removeSkillEffect(effect: Node, isUpper: boolean): void {
    super.removeSkillEffect(effect, isUpper);
    const buff = [...this.m_roundEffectGroup].find(([, one]) => one === effect);
    if (buff) this.m_roundEffectGroup.delete(buff[0]);
  }

  /**
   * Works for upper and lower effects alike; an unknown id changes nothing.
   */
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
