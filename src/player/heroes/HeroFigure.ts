/*
 * Loads a hero's skeleton and, once it is there, runs the appearance: idle pose, voice line, then
 * a greeting that waits for its effects. Loading and a repeated show of a loaded hero both end in
 * the same appearance step. From there a frame call polls the effects, plays the greeting once and
 * removes itself; the end of that animation leads back to idle. A new show or the destruction of
 * the figure first cancels whatever greeting is pending or playing its effects.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { Schedule } from '../../core/Schedule';
import { SoundMgr } from '../../core/SoundMgr';
import { Node } from '../../engine/display/Node';
import { heroShadow } from './StandingHero';

const SCALE = 2.5;
/** What a hero does when it appears. */
const GREETING = 'free';

/** A hero as it stands in a window: says its line, greets the player once each time that it is shown, and then waits. */
export class HeroFigure extends Node {
  private readonly bones = this.addChild(new BonesAni());
  private readonly shadow = this.addChild(heroShadow());
  /**
   * 0 until the first show; afterwards it tells a repeated hero from a new one.
   */
  private heroId = 0;
  /** Effects of the greeting that are still loading. */
  private awaited: number[] = [];
  /**
   * Owned here from the moment the greeting starts until forgetGreeting destroys them.
   */
  private effects: AnimationNode[] = [];

  /** The window lets go of the voices when it closes. */
  constructor(
    private readonly window: object,
    private readonly onAppear?: () => void,
  ) {
    super();
    this.bones.scale = this.shadow.scale = SCALE;
    this.bones.bonesLoadedCb = () => this.appear();
    // The greeting is played once, so its end would leave the hero still without this return to
    // idle.
    this.bones.bonesCompleteCb = () => this.bones.playAni(NBonesActNameGroup.idle);
  }

  show(heroId: number): void {
    // Comes before the branch, so that showing the same hero again doesn't leave the old effects
    // beside the new ones.
    this.forgetGreeting();
    if (heroId === this.heroId) {
      // A loaded skeleton won't report loading again, so the appearance is started by hand. While
      // it is still loading, the callback will do it, once for all the calls made so far.
      if (this.bones.isFinishLoaded) this.appear();
      return;
    }
    this.heroId = heroId;
    this.shadow.visible = true;
    const files = GlobalCtrl.getInstance().getModelResPathGroup(heroId);
    if (files) this.bones.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(heroId));
  }

  private appear(): void {
    const global = GlobalCtrl.getInstance();
    this.shadow.visible = false;
    this.bones.playAni(NBonesActNameGroup.idle);
    this.onAppear?.();
    SoundMgr.getInstance().playHeroFreeSound(global.getHeroModelId(this.heroId), this.window);
    if (!this.bones.isAniExist(GREETING)) return;
    this.awaited = global.getHeroFreeEffectIds(this.heroId) ?? [];
    // Passing true asks for the effect; the poll in greetWhenReady leaves it out and only looks.
    for (const id of this.awaited) global.isEffectExist(id, true);
    Schedule.getInstance().addFrameCall(this.greetWhenReady, this);
  }

  private greetWhenReady(): void {
    const global = GlobalCtrl.getInstance();
    // With no effects the list is empty, every() is true and the greeting starts at the first
    // frame call.
    if (!this.awaited.every((id) => global.isEffectExist(id))) return;
    // Without this the greeting would start anew with each frame.
    Schedule.getInstance().removeFrameCall(this.greetWhenReady, this);
    this.bones.playAni(GREETING, 1);
    // An effect that can't be had gives an empty list and drops out; the greeting plays without
    // it.
    this.effects = this.awaited.flatMap((id) => global.getHeroFreeEffect(id) ?? []);
    for (const effect of this.effects) effect.setParentEx(this.bones);
  }

  private forgetGreeting(): void {
    Schedule.getInstance().removeFrameCall(this.greetWhenReady, this);
    // splice(0) empties the list as it hands the effects over, so a second call finds nothing to
    // destroy twice.
    for (const effect of this.effects.splice(0)) effect.destroy();
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.forgetGreeting();
    // Must be the same object that was given to playHeroFreeSound, as the use is booked under it.
    SoundMgr.getInstance().removeFreeSoundUse(this.window);
    super.destroy();
  }
}
