import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { SkillRow } from '../../common/tables/battleTables';
import { NBonesActNameGroup } from '../../core/anim/BonesAni';
import { GameConfig } from '../../core/GameConfig';
import { SoundMgr } from '../../core/SoundMgr';
import { PosData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import type { BonesActor } from '../actor/BonesActor';
import {
  EFightAttrType,
  EFightAtkType,
  EntityConst,
  type EPlayerType,
  ERoundAtkType,
  ERoundObjType,
} from '../../world/EntityConst';
import { ESkillType } from '../FightConst';
import type { FightModel } from '../FightModel';
import { EAttrType } from '../floats/floatLooks';
import type { FightFloatMgr } from '../floats/FightFloatMgr';
import { MIDDLE, rowY } from '../stage/places';
import type { RoundFightNode } from '../stage/RoundFightNode';
import { applyBuffs, type BuffContext } from './buffs';
import { applyChanges } from './changes';
import type { Frame, FrameAttkInfo, FrameTarget } from './frames';
import type { Steps } from './Script';
import { SkillEffects } from './SkillEffects';
import { SkillBlows } from './SkillBlows';
import { pause, until } from './waits';

/** How far a hero dashes in a frame of the game. */
const ROUND_FRAME_PIXEL = 50;
const REST = 50;
const TOTAL_STAYS = { withFriends: 500, alone: 300 };
const FADE = 200;
/** What lights a target up when darkness falls. */
const MEETS: readonly number[] = [EFightAttrType.avoid, EFightAttrType.hp, EFightAttrType.crit, EFightAttrType.invincible];

/** What the replay asks of those who own the actors. */
export interface FightActors {
  getHeroById(id: number, group: EPlayerType): BonesActor | undefined;
  getArtifactById(id: number, group: EPlayerType): BonesActor | undefined;
  removeHero(actor: BonesActor): void;
  fightActorRevive(group: EPlayerType, id: number): BonesActor | undefined;
}

/** Somebody whom a skill touches. Who falls isn't touched any more. */
export interface Touched extends FrameTarget {
  group: EPlayerType;
  actor: BonesActor | undefined;
}

/** The frame that is played, with its actors. */
export interface PlayedFrame {
  attack: FrameAttkInfo;
  skill: SkillRow | undefined;
  attacker: BonesActor | undefined;
  enemies: Touched[];
  friends: Touched[];
}

export const present = (touched: readonly Touched[]): BonesActor[] => touched.flatMap(({ actor }) => actor ?? []);

/** How long a dash takes. */
export const calculateMoveTime = (distance: number): number =>
  Math.ceil(((distance / ROUND_FRAME_PIXEL) * GameConfig.frameTime) / GameConfig.globalSpeed);

/** Plays a fight frame by frame: who acts steps forward, strikes, goes back, and what it did takes hold. */
export class RoundFightAiMgr {
  readonly effects: SkillEffects;

  constructor(
    readonly stage: RoundFightNode,
    readonly actors: FightActors,
    readonly floats: FightFloatMgr,
    readonly model: FightModel,
  ) {
    this.effects = new SkillEffects(stage, model);
  }

  *executeOneFrame({ attack, buffs }: Frame): Steps {
    const frame = attack && this.prepare(attack);
    if (frame) {
      if (frame.attack.atkObjType === ERoundObjType.artifact) yield* this.artifactActs(frame);
      else yield* this.heroActs(frame);
      applyChanges(this, frame);
      yield* this.waitForFlying(frame.enemies);
      this.leaveAfterLastBlow(frame);
    }
    if (!buffs.length) return;
    const context: BuffContext = { effects: this.effects, model: this.model, floats: this.floats, actors: this.actors };
    applyBuffs(context, buffs, (actor) => this.die(actor));
    yield pause(REST);
  }

  private prepare(attack: FrameAttkInfo): PlayedFrame {
    const { atkId, atkObjType, playerType, enemyType, skillId } = attack;
    const find = (group: EPlayerType) => (target: FrameTarget) => ({
      ...target,
      group,
      actor: this.actors.getHeroById(target.id, group),
    });
    const isArtifact = atkObjType === ERoundObjType.artifact;
    const attacker = isArtifact ? this.actors.getArtifactById(atkId, playerType) : this.actors.getHeroById(atkId, playerType);
    const enemies = attack.enemies.map(find(enemyType));
    for (const { actor, changes } of enemies)
      if (actor && changes.some(({ key }) => key === EFightAttrType.deadUseSkill)) actor.isDeadUseSkill = true;
    return { attack, attacker, enemies, friends: attack.friends.map(find(playerType)), skill: this.model.getSkillData(skillId) };
  }

  // ---- Heroes

  private *heroActs(frame: PlayedFrame): Steps {
    const { attack, attacker, skill } = frame;
    const blows = new SkillBlows(this, frame);
    if (!attack.skillId) return;
    if (!attacker || attacker.isDead || !skill) {
      // Nobody is seen to do it, and still it has happened.
      blows.finish();
      return;
    }
    if (attack.atkType === ERoundAtkType.addAtk || attack.atkType === ERoundAtkType.addSkill) {
      this.floats.show(attacker, EAttrType.addAtk);
      yield pause(REST);
    }
    const isGreat = skill.type === ESkillType.anger;
    if (isGreat) {
      yield this.showName(attack.skillId, attacker);
      this.stage.startSkillShow(this.litBy(frame, attacker), attacker);
    } else this.stage.actorJump(attacker);

    attacker.setTopNodeVisible(false);
    const from = new PosData(attacker.x, attacker.y);
    const hasMoved = yield* this.approach(attacker, this.strikePlace(frame, attacker));
    yield* this.strike(frame, attacker, blows);
    if (hasMoved && !attacker.isDeadUseSkill) {
      yield (done) => attacker.moveIn(this.timeTo(attacker, from), from.x, from.y, done);
      attacker.moveTo(from.x, from.y);
    }
    if (isGreat) this.stage.finishSkillShow();
    else this.stage.actorJump(undefined);
    attacker.setTopNodeVisible(true);
  }

  private showName(skillId: number, attacker: BonesActor) {
    const picture = `${EntityConst.SKILL_NAME_PRE_PATH}${skillId}skill.png`;
    return (done: () => void) =>
      this.stage.skillName.play(picture, attacker.x, attacker.y + attacker.headY, `skill/${skillId}_0`, done);
  }

  /** A hero's skill lights those whom it strikes, an artifact's everybody whom it touches. */
  private litBy({ enemies, friends }: PlayedFrame, attacker?: BonesActor): Set<BonesActor> {
    const met = attacker ? enemies.filter(({ changes }) => changes.some(({ key }) => MEETS.includes(key))) : enemies;
    return new Set([...present(enemies.length ? met : friends), ...(attacker ? [attacker] : [])]);
  }

  /** Where a skill is used; nothing when it is used on the spot. */
  private strikePlace({ skill, enemies, attack }: PlayedFrame, attacker: BonesActor): PosData | undefined {
    const { act_type: kind, act_offset: offset } = skill!;
    const [first] = enemies;
    const target = kind === EFightAtkType.random ? enemies[Math.floor(Math.random() * enemies.length)]?.actor : first?.actor;
    const isHero = attack.atkObjType === ERoundObjType.hero;
    const before = (x: number, y: number) => new PosData(x - offset * attacker.direction, y);
    switch (kind) {
      case EFightAtkType.self:
        return offset && isHero ? before(attacker.x, attacker.y) : undefined;
      case EFightAtkType.middle:
        return before(MIDDLE.x, MIDDLE.y);
      case EFightAtkType.horizontal:
        return target && before(target.x, rowY(target.role.pos));
      case EFightAtkType.single:
      case EFightAtkType.vertical:
      case EFightAtkType.local:
      case EFightAtkType.random:
        return target && before(target.x, target.y);
      default:
        return undefined;
    }
  }

  private timeTo(actor: BonesActor, to: PosData): number {
    return calculateMoveTime(Math.hypot(to.x - actor.x, to.y - actor.y));
  }

  private *approach(attacker: BonesActor, to: PosData | undefined): Generator<(done: () => void) => void, boolean, boolean> {
    if (!to) return false;
    const duration = this.timeTo(attacker, to);
    attacker.leaveTrail(duration, to.x, to.y);
    yield (done) => attacker.moveIn(duration, to.x, to.y, done);
    return true;
  }

  private *strike(frame: PlayedFrame, attacker: BonesActor, blows: SkillBlows): Steps {
    const { attack, skill } = frame;
    const isHero = attack.atkObjType === ERoundObjType.hero;
    const effects = this.model.getSkillEffectData(attack.skillId);
    const [target] = present(frame.enemies);
    this.playSound(isHero ? attack.skillId : attacker.role.baseId, skill!.voice_time);
    this.effects.playAttack(effects?.atkGroup ?? [], attacker, present(frame.enemies), { attacker, target });
    if (isHero) this.breakShields(frame.enemies);
    attacker.skillFrameCb = (name, number, text) => blows.tell(name, number, text);
    yield (done) => attacker.playSkill(skill!.skill_act, done);
    attacker.skillFrameCb = undefined;
    blows.finish();
    tween<Node>(this.stage.total)
      .wait(frame.friends.length ? TOTAL_STAYS.withFriends : TOTAL_STAYS.alone)
      .call(() => this.stage.total.hideAllFloat());
  }

  /** A fight that is skipped takes the cries with it that were still to come. */
  private playSound(id: number, delay: number): void {
    const play = () => SoundMgr.getInstance().playSkillSound(`skill/${id}_${GlobalCtrl.getInstance().curSpeedIndex}`);
    if (delay > 0) tween<Node>(this.stage).wait(delay).call(play);
    else play();
  }

  /** A shield that has gone already is seen to break. */
  private breakShields(enemies: readonly Touched[]): void {
    for (const actor of present(enemies)) {
      const { brokenShields } = actor.buffs;
      if (!brokenShields.size) continue;
      for (const kind of brokenShields) actor.buffs.removeBuffEffect(kind);
      brokenShields.clear();
      this.floats.show(actor, EAttrType.clear);
    }
  }

  // ---- Artifacts

  private *artifactActs(frame: PlayedFrame): Steps {
    const { attack, attacker, skill } = frame;
    const blows = new SkillBlows(this, frame);
    if (!attack.skillId) return;
    if (!attacker || !skill) {
      blows.finish();
      return;
    }
    this.stage.startSkillShow(this.litBy(frame));
    const place = this.strikePlace(frame, attacker);
    if (place) attacker.moveTo(place.x, place.y);
    attacker.visible = true;
    yield* this.strike(frame, attacker, blows);
    attacker.visible = false;
    this.stage.finishSkillShow();
  }

  // ---- Deaths

  /** Nobody goes on while others are still in the air; who stays there for too long is put back. */
  private *waitForFlying(enemies: readonly Touched[]): Steps {
    const flying = () => present(enemies).filter(({ isShowing }) => isShowing);
    if (!flying().length) return;
    const isLate = yield until(() => !flying().length);
    if (isLate) for (const actor of flying()) actor.goHome();
  }

  /** Falls, fades and is gone; the fight goes on meanwhile. */
  die(actor: BonesActor): void {
    if (actor.isFalling) return;
    actor.stopMoving();
    actor.isShowing = false;
    actor.playDie(() => {
      tween<Node>(actor)
        .to({ alpha: 0 }, FADE)
        .call(() => this.actors.removeHero(actor));
    });
  }

  /** Who has fallen and struck once more goes at last. */
  private leaveAfterLastBlow({ attacker, attack }: PlayedFrame): void {
    if (!attacker?.isDeadUseSkill || !attack.skillId) return;
    attacker.isDeadUseSkill = false;
    this.actors.removeHero(attacker);
  }

  /** Helpers and victims rise with a gesture of who calls them back. */
  callBack(frame: PlayedFrame, touched: Touched): void {
    frame.attacker?.playSkill(NBonesActNameGroup.atk, () => {});
    const known = touched.actor ?? this.actors.getHeroById(touched.id, touched.group);
    if (known) this.actors.removeHero(known);
    touched.actor = this.actors.fightActorRevive(touched.group, touched.id);
  }
}
