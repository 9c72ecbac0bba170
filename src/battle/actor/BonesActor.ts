import type { ModelResPathGroup } from '../../common/global/GlobalModel';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { BonesAni, NBonesActNameGroup } from '../../core/anim/BonesAni';
import { GameConfig } from '../../core/GameConfig';
import { PosData, RectData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { EBonesActorDir, EEffectNodeType, EntityConst, EPlayerType } from '../../world/EntityConst';
import { BuffMarks, CountedSign } from './BuffMarks';
import { HeroTopView } from './HeroTopView';

/** Artifacts have no rectangle of their own. */
const USUAL_HEIGHT = 180;
/** How far a fallen hero reaches behind its feet, and how long it takes to come away from the edge. */
const LYING = 185;
const STEP_IN = 200;
const STRUCK = { colour: 0xff7a6a, time: 140 };
/** Copies of a hero that dashes: how far behind, and how much of them is seen. */
const TRAIL = [
  { delay: 40, alpha: 0.4 },
  { delay: 80, alpha: 0.22 },
];
const SWORN_SIGN = { x: 42, y: 30 };
const HURT_SIGN = { y: 42, near: 40, far: 52, besideSworn: { left: -3, right: -9 } };

/** What a motion tells while it plays: a blow's number and throw, a shake's time, or the ids of effects. */
export type FrameEventHandler = (name: string, number: number, text: string) => void;

/** Who an actor is in its fight. */
export interface ActorRole {
  id: number;
  baseId: number;
  group: EPlayerType;
  /** 1 to 3 in front, 4 to 6 behind; artifacts have none. */
  pos: number;
  star: number;
  files: ModelResPathGroup;
  rect?: RectData;
}

/** A hero or an artifact on the stage of a fight. It knows its life and rage, and shows what happens to it. */
export class BonesActor extends Node {
  readonly buffs = new BuffMarks();
  /** Where it stands while nothing happens. */
  readonly home = new PosData();
  /** From the stage's middle to the window's edge. */
  room = Infinity;
  /** It has fallen, but strikes once more before it goes. */
  isDeadUseSkill = false;
  /** It dies, and nothing can be done to it any more. */
  isFalling = false;
  /** Flies through the air, or runs back from there. */
  isShowing = false;
  skillFrameCb: FrameEventHandler | undefined;

  private readonly figure = this.addChild(new Node());
  private readonly under = this.figure.addChild(new Node());
  private readonly body = this.figure.addChild(new BonesAni());
  private readonly over = this.figure.addChild(new Node());
  private top: HeroTopView | undefined;
  private isTopShown = true;
  private swornSign: Node | undefined;
  private hurtSign: CountedSign | undefined;
  private isLying = false;
  private afterAction: (() => void) | undefined;
  /** Stands for the moment in which it is red. */
  private readonly struck = {};
  /** Stands for a motion that nobody sees. */
  private readonly unseen = {};
  private curHp = 0;
  private maxHp = 0;
  private anger = 0;

  constructor(
    readonly role: ActorRole,
    private readonly shadow?: Node,
  ) {
    super();
    if (shadow) this.addChildAt(shadow, 0);
    this.body.bonesFrameCb = ({ name, ints, strings }) => this.skillFrameCb?.(name, ints[0] ?? Number.NaN, strings[0] ?? '');
    this.body.bonesCompleteCb = () => this.endAction();
    this.body.scaleX = this.under.scaleX = this.over.scaleX = this.direction;
    this.body.bonesPlayScale = GameConfig.globalSpeed;
    this.body.bonesLoadedCb = () => this.showAround();
    this.load(this.body);
    this.playIdle();
    this.showAround();
  }

  /** Without its figure, a shadow and a bar would belong to nobody. */
  private showAround(): void {
    const isThere = this.body.isFinishLoaded;
    if (this.shadow) this.shadow.visible = isThere;
    if (this.top) this.top.visible = isThere && this.isTopShown;
  }

  private load(body: BonesAni): void {
    const { files, baseId } = this.role;
    body.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, String(baseId));
  }

  get direction(): EBonesActorDir {
    return this.role.group === EPlayerType.attack ? EBonesActorDir.right : EBonesActorDir.left;
  }

  /** Whether it can be shown, as far as that will ever be so. */
  get isReady(): boolean {
    return this.body.isFinishLoaded || this.body.isLoadFailed;
  }

  /** From the feet up to the head. */
  get headY(): number {
    const { rect } = this.role;
    return rect?.height ? rect.orgY - rect.height : -USUAL_HEIGHT;
  }

  /** Where words about it begin to rise. */
  get floatPoint(): PosData {
    return new PosData(this.x, this.y + this.headY + 10);
  }

  // ---- Life and rage

  createTopView(name: string, level: number, realm: number, isFoe = false): void {
    this.top = this.addChild(new HeroTopView());
    this.top.y = this.headY;
    this.top.headHeight = -this.headY;
    this.top.showHero(name, level, realm, isFoe);
    this.showAround();
  }

  get life(): { curHp: number; maxHp: number; anger: number } {
    const { curHp, maxHp, anger } = this;
    return { curHp, maxHp, anger };
  }

  /** As it is told: a new life may come before the new maximum that it belongs to. */
  setLife({ curHp, maxHp, anger }: { curHp?: number; maxHp?: number; anger?: number }, isDrainedLater = false): void {
    if (anger !== undefined) {
      this.anger = Math.max(anger, 0);
      this.top?.showRage(this.anger);
    }
    if (curHp === undefined && maxHp === undefined) return;
    this.maxHp = maxHp ?? this.maxHp;
    this.curHp = Math.max(curHp ?? this.curHp, 0);
    this.top?.showLife(this.maxHp > 0 ? Math.min(this.curHp / this.maxHp, 1) : 0, isDrainedLater);
  }

  get isDead(): boolean {
    return this.top !== undefined && this.curHp <= 0 && !this.isDeadUseSkill;
  }

  /** What a blow takes runs out of the bar when the attack is over. */
  skillCutHp(amount: number, isDrainedLater = true): void {
    if (amount > 0 && this.curHp > 0) this.setLife({ curHp: this.curHp - amount }, isDrainedLater);
  }

  addCurHp(amount: number): void {
    this.setLife({ curHp: Math.min(this.curHp + amount, this.maxHp) });
  }

  startHpMoving(): void {
    this.top?.drain();
  }

  changeAnger(by: number): void {
    this.setLife({ anger: this.anger + by });
  }

  setTopNodeVisible(isVisible: boolean): void {
    this.isTopShown = isVisible;
    this.showAround();
    this.buffs.setBuffVisible(isVisible);
  }

  // ---- Motions

  private endAction(): void {
    const { afterAction } = this;
    this.afterAction = undefined;
    afterAction?.();
  }

  private act(name: string, then: () => void): void {
    this.afterAction = then;
    this.body.playAni(name, 1);
    // What can't be shown is over at once.
    if (this.body.isFinishLoaded) return;
    removeTweens(this.unseen);
    tween(this.unseen)
      .wait(1)
      .call(() => this.endAction());
  }

  playIdle(): void {
    this.afterAction = undefined;
    if (this.isLying) this.lieDown(false);
    this.body.playAni(NBonesActNameGroup.idle);
  }

  playHit(): void {
    this.act(NBonesActNameGroup.hit, () => this.isDead || this.playIdle());
    this.flash();
  }

  /** Falls and rises again. */
  playStagger(then: () => void): void {
    this.lieDown(true);
    this.act(NBonesActNameGroup.dead, () => {
      this.playIdle();
      then();
    });
    this.flash();
  }

  playDie(then: () => void): void {
    this.isFalling = true;
    this.lieDown(true);
    this.setTopNodeVisible(false);
    this.act(NBonesActNameGroup.dead, then);
  }

  private lieDown(isLying: boolean): void {
    this.isLying = isLying;
    this.stayInSight(this.x);
  }

  /** Who lies near the window's edge is drawn nearer to the middle; its place stays the same. */
  private stayInSight(x: number): void {
    const beyond = this.isLying ? Math.max(LYING - this.room - x * this.direction, 0) : 0;
    removeTweens(this.figure);
    tween<Node>(this.figure).to({ x: beyond * this.direction }, STEP_IN / GameConfig.globalSpeed);
  }

  playSkill(name: string, then: () => void): void {
    this.act(name, () => {
      this.playIdle();
      then();
    });
  }

  /** A struck hero is red for a moment. */
  private flash(): void {
    this.body.tint = STRUCK.colour;
    removeTweens(this.struck);
    tween(this.struck)
      .wait(STRUCK.time / GameConfig.globalSpeed)
      .call(() => (this.body.tint = 0xffffff));
  }

  /** In a straight line; `duration` is in milliseconds of the fight's own speed. */
  moveIn(duration: number, x: number, y: number, then: () => void): void {
    this.stopMoving();
    if (this.isLying) this.stayInSight(x);
    tween<Node>(this).to({ x, y }, duration).call(then);
  }

  playRun(x: number, y: number, then: () => void): void {
    const distance = Math.hypot(x - this.x, y - this.y);
    this.afterAction = undefined;
    this.body.playAni(NBonesActNameGroup.move);
    this.isShowing = true;
    const { frameTime, globalSpeed } = GameConfig;
    this.moveIn(Math.floor(((distance / EntityConst.ACTOR_MOVE_SPEED) * frameTime) / globalSpeed), x, y, () => {
      this.isShowing = false;
      this.playIdle();
      then();
    });
  }

  /** Two fading copies follow it. */
  leaveTrail(duration: number, x: number, y: number): void {
    const { parent } = this;
    if (!parent || !this.body.isFinishLoaded) return;
    for (const { delay, alpha } of TRAIL) {
      const copy = parent.addChildAt(new BonesAni(), parent.getChildIndex(this));
      copy.scaleX = this.direction;
      copy.alpha = alpha;
      copy.moveTo(this.x, this.y);
      this.load(copy);
      copy.playAni(NBonesActNameGroup.move);
      tween<Node>(copy)
        .wait(delay)
        .to({ x, y }, duration)
        .to({ alpha: 0 }, delay)
        .call(() => copy.destroy());
    }
  }

  stopMoving(): void {
    removeTweens(this);
  }

  goHome(): void {
    this.stopMoving();
    this.isShowing = false;
    this.moveTo(this.home.x, this.home.y);
    if (!this.isDead) this.playIdle();
  }

  // ---- Effects

  /** Turned with the actor; at its head, its middle or its feet. */
  addEffect(effect: Node, isOver: boolean, place: EEffectNodeType): void {
    if (place === EEffectNodeType.head) effect.y = this.headY;
    if (place === EEffectNodeType.middle) effect.y = this.headY / 2;
    (isOver ? this.over : this.under).addChild(effect);
  }

  clearAllEffect(): void {
    this.over.destroyChildren();
    this.under.destroyChildren();
  }

  /** Sworn brothers carry a sign beside their bars. */
  addPeachEffect(effect: AnimationNode): void {
    if (!this.top) return;
    this.swornSign = this.top.addChild(effect);
    effect.moveTo(SWORN_SIGN.x * this.direction, SWORN_SIGN.y);
  }

  /** Who takes more damage than others carries a sign with the number of layers. */
  retainHurtFloor(effect: () => AnimationNode | null): void {
    if (!this.hurtSign) {
      const sign = this.top && effect();
      if (!sign) return;
      this.hurtSign = this.top!.addChild(new CountedSign(sign));
      const isRight = this.direction === EBonesActorDir.right;
      const { near, far, besideSworn, y } = HURT_SIGN;
      const alone = isRight ? near : -far;
      this.hurtSign.moveTo(this.swornSign ? (isRight ? besideSworn.left : besideSworn.right) : alone, y);
    }
    this.hurtSign.change(1);
  }

  releaseHurtFloor(): void {
    if (!this.hurtSign || this.hurtSign.change(-1)) return;
    this.hurtSign.destroy();
    this.hurtSign = undefined;
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.skillFrameCb = this.afterAction = undefined;
    removeTweens(this.struck);
    removeTweens(this.unseen);
    super.destroy();
  }
}
