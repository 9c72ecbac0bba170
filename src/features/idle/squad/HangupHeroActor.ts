import { type ELittleAtkType, type EMovieClipDir } from '../../../world/EntityConst';
import { PosData, TwVector } from '../../../core/utils/geometry';
import { NAttrName } from '../../../world/actors/MoveActor';
import { Bubble } from './Bubble';
import { soldierPlaces } from './formation';
import type { HangupLittleActor } from './HangupLittleActor';
import { ATTACK, SquadActor } from './SquadActor';

const USUAL_LIVES = 50;
const SOLDIERS = 6;
/** The back row falls first. */
const FRONT_ROW = [0, 3] as const;
const BACK_ROW = [3, 6] as const;
const FULL_BAR = 50;
/** Heroes of one side strike from places that are so far apart. */
const ROOM = 56;

/** What flies when a hero strikes: the skill's effects, from one to the other. */
type ShowEffect = (skillId: number, attacker: HangupHeroActor, target: HangupHeroActor) => void;

/** A hero of a squad on the idle map, with the soldiers behind it. Every blow costs one life, whoever strikes. */
export class HangupHeroActor extends SquadActor {
  private m_maxLifeCount: number;
  private m_curLifeCount: number;
  private m_baseId = 0;
  private readonly m_littleArmy: (HangupLittleActor | undefined)[] = Array.from({ length: SOLDIERS });
  private m_atkTarget: HangupHeroActor | undefined;
  private m_atkDistance = 0;
  /** The blow under way has been felt. */
  private hasLanded = false;
  private m_littleAtkType: ELittleAtkType | undefined;
  private m_deadCallback: ((hero: HangupHeroActor) => void) | undefined;
  private m_showEffectCallback: ShowEffect | undefined;
  private m_mtCallback: (() => void) | undefined;
  private m_bubbleGroup: Bubble | undefined;

  constructor(lives = USUAL_LIVES, handler = 0) {
    super(handler);
    this.m_maxLifeCount = this.m_curLifeCount = lives;
    this.setAtkFrameCallback(() => this.atkFrameCallback());
  }

  setBaseId(id: number): void {
    this.m_baseId = id;
  }

  getBaseId(): number {
    return this.m_baseId;
  }

  // ---- Soldiers

  private forArmy(action: (soldier: HangupLittleActor, slot: number) => void): void {
    this.m_littleArmy.forEach((soldier, slot) => soldier && action(soldier, slot));
  }

  /** Takes the place of the one that it had there. */
  addLittleActor(soldier: HangupLittleActor | undefined, slot: number): void {
    if (!soldier) return;
    this.m_littleArmy[slot]?.destroy();
    this.m_littleArmy[slot] = soldier;
    soldier.setMovieClipDir(this.m_movieClipDir);
    soldier.setIsRight(this.dirIsRight());
    this.updateLittlePos(slot);
  }

  getLittleActor(slot: number): HangupLittleActor | undefined {
    return this.m_littleArmy[slot];
  }

  /** The soldiers go back to whoever made them. */
  removeArmy(): HangupLittleActor[] | undefined {
    const soldiers = this.m_littleArmy.filter((one) => one !== undefined);
    this.m_littleArmy.fill(undefined);
    return soldiers.length ? soldiers : undefined;
  }

  updateLittlePos(slot: number): void {
    const place = soldierPlaces(this.m_movieClipDir, this.dirIsRight())[slot];
    if (place) this.m_littleArmy[slot]?.moveTo(this.x + place.x, this.y + place.y);
  }

  /** Called in every frame in which the squad moves. */
  updateAllLittlePos(): void {
    for (let slot = 0; slot < SOLDIERS; slot++) this.updateLittlePos(slot);
  }

  /** To their places around the point where the hero will stand and look that way. */
  armyMove({ x, y }: PosData, facing: EMovieClipDir, isRight: boolean, isHeroSpeed: boolean): void {
    const places = soldierPlaces(facing, isRight);
    const speed = this.getAttr(NAttrName.speed)!;
    this.forArmy((soldier, slot) => {
      if (!places[slot]) return;
      soldier.updateAttr(NAttrName.speed, (!isHeroSpeed && soldier.getAdjustSpeed()) || speed);
      soldier.moveToPos(new PosData(x + places[slot].x, y + places[slot].y));
    });
  }

  armyPlayRun(): void {
    this.forArmy((soldier) => soldier.playRun());
  }

  armyPlayIdle(): void {
    this.forArmy((soldier) => soldier.playIdle());
  }

  stopArmyMove(): void {
    this.forArmy((soldier) => soldier.stopMove());
  }

  stopArmyAttack(): void {
    this.forArmy((soldier) => soldier.stopAttack());
  }

  updateLittlePlayersSpeed(speed: number): void {
    this.forArmy((soldier) => soldier.updateAttr(NAttrName.speed, speed));
  }

  setRemoveLittleCb(callback: (soldier: HangupLittleActor) => void): void {
    this.forArmy((soldier) => soldier.setRemoveCallback(callback));
  }

  setLittleAtkType(type: ELittleAtkType): void {
    this.m_littleAtkType = type;
  }

  getLittleAtkType(): ELittleAtkType | undefined {
    return this.m_littleAtkType;
  }

  private littleActorDead([from, to]: readonly [from: number, to: number]): void {
    for (let slot = from; slot < to; slot++) {
      const soldier = this.m_littleArmy[slot];
      this.m_littleArmy[slot] = undefined;
      soldier?.dead();
    }
  }

  override setIsRight(isRight: boolean, withArmy = true): void {
    super.setIsRight(isRight);
    if (withArmy) this.forArmy((soldier) => soldier.setIsRight(isRight));
  }

  override setMovieClipDir(facing: EMovieClipDir, withArmy = false): void {
    super.setMovieClipDir(facing);
    if (withArmy) this.forArmy((soldier) => soldier.setMovieClipDir(facing));
  }

  // ---- Attack

  setSkillDistance(distance: number): void {
    this.m_atkDistance = distance;
  }

  /** On its way to its target, or striking. Whoever is led away or stopped is free for another one. */
  isInFighting(): boolean {
    return this.m_atkTarget !== undefined && (this.getIsMoving() || this.getIsAttacking());
  }

  /** Strikes once: from where it stands, or after it has come near enough. It keeps away from where comrades stand. */
  attackHero(target: HangupHeroActor | undefined, distance: number, comrades: readonly HangupHeroActor[] = []): void {
    if (!target) return;
    this.m_atkTarget = target;
    if (distance <= this.m_atkDistance) {
      this.useSkill();
      this.forArmy((soldier) => soldier.useAttackAction(this.m_movieClipDir, this.dirIsRight()));
      return;
    }
    const { x, y } = this.placeBefore(target, comrades);
    this.moveToPos(new PosData(x, y), () => {
      this.playIdle();
      this.useSkill();
    });
    const places = soldierPlaces(this.m_movieClipDir, this.dirIsRight());
    this.forArmy((soldier, slot) => {
      const place = places[slot];
      if (place) soldier.goAndAttack(new PosData(x + place.x, y + place.y), this.m_movieClipDir, this.dirIsRight());
    });
  }

  /** On the straight way to the target; where that place is taken, as little beside it as there is room. */
  private placeBefore(target: HangupHeroActor, comrades: readonly HangupHeroActor[]): PosData {
    const { m_atkDistance: reach } = this;
    const way = TwVector.subtract(target, this);
    TwVector.normalize(way);
    const step = reach > ROOM ? 2 * Math.asin(ROOM / 2 / reach) : Math.PI;
    const taken = comrades.filter((one) => one !== this).map((one) => one.getEndPos());
    const at = (turn: number) => {
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      const x = Math.floor(target.x - (way.x * cos - way.y * sin) * reach);
      const y = Math.floor(target.y - (way.x * sin + way.y * cos) * reach);
      return new PosData(x, y);
    };
    for (let turn = 0; turn <= Math.PI; turn += step) {
      for (const place of turn ? [at(turn), at(-turn)] : [at(0)]) {
        if (taken.every((other) => Math.hypot(other.x - place.x, other.y - place.y) >= ROOM - 2)) return place;
      }
    }
    return at(0);
  }

  private static canBeStruck(target: HangupHeroActor | undefined): target is HangupHeroActor {
    return target !== undefined && !target.destroyed && !target.getIsDead() && target.isFinishInit;
  }

  private useSkill(): void {
    if (!this.m_atkTarget) return;
    if (!HangupHeroActor.canBeStruck(this.m_atkTarget)) {
      this.finishAttack();
      return;
    }
    this.hasLanded = false;
    this.playSkill(ATTACK, () => {
      // Without a picture of it the blow is felt all the same, or the skirmish would never end.
      if (!this.hasLanded) this.atkFrameCallback();
      this.finishAttack();
    });
  }

  private atkFrameCallback(): void {
    this.hasLanded = true;
    this.m_mtCallback?.();
    const { m_atkTarget: target } = this;
    if (!target) return;
    if (HangupHeroActor.canBeStruck(target)) target.attackedByEnemy();
    this.m_showEffectCallback?.(this.getHangupSkillId(), this, target);
  }

  private finishAttack(): void {
    this.m_atkTarget = undefined;
    this.stopArmyMove();
    this.stopArmyAttack();
  }

  override stopAttack(): void {
    super.stopAttack();
    this.m_atkTarget = undefined;
  }

  setShowEffectCb(callback: ShowEffect | undefined): void {
    this.m_showEffectCallback = callback;
  }

  setMtCallback(callback: (() => void) | undefined): void {
    this.m_mtCallback = callback;
  }

  // ---- Life

  setMaxLifeCount(count: number): void {
    this.m_maxLifeCount = this.m_curLifeCount = count;
  }

  resetHpProgress(): void {
    this.m_hpBar?.fill();
  }

  override getIsDead(): boolean {
    return this.m_curLifeCount <= 0 || super.getIsDead();
  }

  setDeadCallback(callback: ((hero: HangupHeroActor) => void) | undefined): void {
    this.m_deadCallback = callback;
  }

  attackedByEnemy(): void {
    const { m_maxLifeCount: max } = this;
    const left = --this.m_curLifeCount;
    this.m_hpBar?.drainTo(Math.ceil((FULL_BAR * left) / max));
    if (left <= 0) this.die();
    else if (left === Math.ceil((2 * max) / 3)) this.littleActorDead(BACK_ROW);
    else if (left === Math.ceil(max / 3)) this.littleActorDead(FRONT_ROW);
  }

  private die(): void {
    const { m_deadCallback: died } = this;
    this.m_deadCallback = undefined;
    this.littleActorDead([0, SOLDIERS]);
    this.stopMove();
    this.stopAttack();
    this.backForDead();
    this.playDead(() => this.finishPlayDead());
    died?.(this);
  }

  // ---- Words

  setBubbleVisible(isShown: boolean, text = ''): void {
    const isSaid = isShown && text !== '';
    if (isSaid) {
      this.m_bubbleGroup ??= this.addChild(new Bubble());
      this.m_bubbleGroup.y = -this.getBodyBounds().height;
      this.m_bubbleGroup.say(text);
    }
    if (this.m_bubbleGroup) this.m_bubbleGroup.visible = isSaid;
  }

  // ---- Looks

  protected override dressed(): void {
    this.forArmy((soldier) => soldier.startReplacePreBody());
  }

  /** Its place in the line-up is empty: it stays in the squad, unseen. */
  resetHgBody(): void {
    this.stopMove();
    this.stopAttack();
    this.undress();
    this.visible = false;
    this.forArmy((soldier) => soldier.blank());
  }

  showExistHgBody(): void {
    this.visible = true;
  }

  override destroy(): void {
    this.m_deadCallback = this.m_showEffectCallback = this.m_atkTarget = undefined;
    this.m_littleArmy.fill(undefined);
    super.destroy();
  }
}
