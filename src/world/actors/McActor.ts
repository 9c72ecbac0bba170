import { EActorType, EEffectNodeType, EEntityDir, EMovieClipDir } from '../EntityConst';
import { McActNameGroup, type McAni } from '../../core/anim/McAni';
import { Node, type Rect } from '../../engine/display/Node';
import { BaseActor } from './BaseActor';

const { action, none, idle, walk, skill } = McActNameGroup;

/** A clip, or what makes it once it is to be seen: most figures never show all that they have. */
export type Body = McAni | (() => McAni);

const isLooped = (name: string) => name === idle || name === walk;

/**
 * A figure drawn as clips: a body for each thing that it does, and a strike that is shown in the body's place until it is
 * over. It owns the clips that it is given; each exists for who is seen from the front and for who is seen from behind.
 */
export class McActor extends BaseActor {
  protected override m_actorType = EActorType.mc;
  protected m_body: McAni | undefined;
  protected m_movieClipDir = EMovieClipDir.none;
  /** One of `McActNameGroup`. */
  protected m_curPlayAction: string = none;
  private m_isFaceRight = true;
  /** By what they show. */
  private readonly front = new Map<string, Body>();
  private readonly back = new Map<string, Body>();
  private bodyName = '';
  private afterBody: (() => void) | undefined;
  private strike: McAni | undefined;
  private afterStrike: (() => void) | undefined;
  private m_effectUpNode: Node | undefined;
  private m_effectDownNode: Node | undefined;

  // ---- Clips

  /** The new clip takes over from the one that it replaces, whatever that is doing. */
  protected setBody(name: string, body: Body | undefined, facing: EMovieClipDir): void {
    if (!body) return;
    const clips = facing === EMovieClipDir.up ? this.back : this.front;
    const old = clips.get(name);
    clips.set(name, body);
    if (typeof body !== 'function') this.prepare(body, name);
    if (!old || typeof old === 'function') return;
    if (old === this.m_body) {
      this.updateBody(this.make(clips, name));
      this.bodyPlayAction(isLooped(name) ? -1 : 1);
    } else if (old === this.strike) this.playStrike(this.make(clips, name)!);
    old.destroy();
  }

  protected bodyOf(name: string): McAni | undefined {
    return this.make(this.m_movieClipDir === EMovieClipDir.up ? this.back : this.front, name);
  }

  private make(clips: Map<string, Body>, name: string): McAni | undefined {
    const body = clips.get(name);
    if (typeof body !== 'function') return body;
    const clip = body();
    clips.set(name, clip);
    this.prepare(clip, name);
    return clip;
  }

  /** A clip becomes one of its own. */
  protected prepare(clip: McAni, _name: string): void {
    clip.finishCallback = () => this.clipEnded(clip);
    this.mirror(clip);
  }

  private clipEnded(clip: McAni): void {
    if (clip === this.m_body) {
      const { afterBody } = this;
      this.afterBody = undefined;
      afterBody?.();
    } else if (clip === this.strike) {
      const { afterStrike } = this;
      this.endStrike();
      afterStrike?.();
    }
  }

  /** Without such a clip it goes on with the one that it shows. */
  protected playBody(name: string, then?: () => void): void {
    this.m_curPlayAction = name;
    this.afterBody = then;
    const clip = this.bodyOf(name);
    if (clip) {
      this.bodyName = name;
      this.updateBody(clip);
    }
    this.bodyPlayAction(isLooped(name) ? -1 : 1);
  }

  bodyPlayAction(times = -1): void {
    this.m_body?.playAct(action, times);
  }

  /** Shows a clip in the place of the one before, below everything else that the figure has. */
  updateBody(clip: McAni | undefined): void {
    if (!clip) return;
    if (this.m_body && this.m_body !== clip) this.removeChild(this.m_body);
    this.m_body = clip;
    clip.visible = !this.strike;
    this.addChildAt(clip, 0);
  }

  setIdleBody(body: Body | undefined, facing: EMovieClipDir): void {
    this.setBody(idle, body, facing);
  }

  playIdle(): void {
    if (this.m_body && this.m_body === this.bodyOf(idle)) this.m_curPlayAction = idle;
    else this.playBody(idle);
  }

  /** From the feet, as large as the body ever is while it does what it does now. */
  getBodyBounds(): Rect {
    const { m_body: body } = this;
    if (!body) return { x: 0, y: 0, width: 0, height: 0 };
    const { x, y, width, height } = body.getMcBound();
    const { scaleX, scaleY } = body;
    return {
      x: Math.min(x * scaleX, (x + width) * scaleX),
      y: y * scaleY,
      width: width * Math.abs(scaleX),
      height: height * scaleY,
    };
  }

  resetBodys(): void {
    this.m_body = this.strike = this.afterBody = this.afterStrike = undefined;
    for (const clips of [this.front, this.back]) {
      for (const clip of clips.values()) if (typeof clip !== 'function') clip.destroy();
      clips.clear();
    }
  }

  // ---- Facing

  dirIsRight(): boolean {
    return this.m_isFaceRight;
  }

  setIsRight(isRight: boolean): void {
    this.m_isFaceRight = isRight;
    this.updateDir();
  }

  /** All clips are drawn looking to the right. */
  updateDir(): void {
    for (const clips of [this.front, this.back]) {
      for (const clip of clips.values()) if (typeof clip !== 'function') this.mirror(clip);
    }
    for (const node of [this.m_effectUpNode, this.m_effectDownNode]) if (node) this.mirror(node);
  }

  private mirror(node: Node): void {
    node.scaleX = Math.abs(node.scaleX) * (this.m_isFaceRight ? EEntityDir.right : EEntityDir.left);
  }

  /** The body turns with it, where there is one for the other side. The dead lie as they fell. */
  setMovieClipDir(facing: EMovieClipDir): void {
    if (facing === this.m_movieClipDir) return;
    this.m_movieClipDir = facing;
    const { bodyName, m_curPlayAction: current } = this;
    const clip = this.bodyOf(bodyName);
    if (!clip || !this.m_body || clip === this.m_body || bodyName === McActNameGroup.dead) return;
    this.playBody(bodyName, this.afterBody);
    this.m_curPlayAction = current;
  }

  /** A figure that has not turned yet is seen from the front. */
  getIsFront(): boolean {
    return this.m_movieClipDir !== EMovieClipDir.up;
  }

  // ---- Strikes

  updateSkillBody(name: string, body: Body | undefined, facing: EMovieClipDir): void {
    this.setBody(skill + name, body, facing);
  }

  /** Who has no such strike is done with it at once. */
  playSkill(name: string, then?: () => void): void {
    const clip = this.bodyOf(skill + name);
    if (!clip) {
      then?.();
      return;
    }
    this.afterStrike = then;
    this.m_curPlayAction = skill;
    this.playStrike(clip);
  }

  private playStrike(clip: McAni): void {
    if (this.strike && this.strike !== clip) this.removeChild(this.strike);
    this.strike = this.addChildAt(clip, this.m_body ? 1 : 0);
    if (this.m_body) this.m_body.visible = false;
    clip.playAct(action, 1);
  }

  /** Whoever waits for its end isn't told. */
  stopAttack(): void {
    this.endStrike();
  }

  private endStrike(): void {
    if (!this.strike) return;
    this.strike.stopAct();
    this.removeChild(this.strike);
    this.strike = this.afterStrike = undefined;
    if (this.m_body) this.m_body.visible = true;
    this.playIdle();
  }

  getIsAttacking(): boolean {
    return this.strike !== undefined;
  }

  // ---- Effects

  /** Both lie over the body, one above the other, and turn with it. */
  private effectNode(isUpper: boolean): Node {
    if (!this.m_effectUpNode) {
      const above = (this.m_body ? 1 : 0) + (this.strike ? 1 : 0);
      this.m_effectDownNode = this.addChildAt(new Node(), above);
      this.m_effectUpNode = this.addChildAt(new Node(), above + 1);
      this.updateDir();
    }
    return isUpper ? this.m_effectUpNode : this.m_effectDownNode!;
  }

  /** At its head, its middle or its feet. */
  addSkillEffect(effect: Node, isUpper: boolean, place: EEffectNodeType): void {
    const { y: top, height } = this.getBodyBounds();
    if (place === EEffectNodeType.head) effect.y = top;
    if (place === EEffectNodeType.middle) effect.y = top + height / 2;
    this.effectNode(isUpper).addChild(effect);
  }

  removeSkillEffect(effect: Node, isUpper: boolean): void {
    this.effectNode(isUpper).removeChild(effect);
  }

  override destroy(): void {
    this.resetBodys();
    super.destroy();
  }
}
