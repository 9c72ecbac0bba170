import { EActorType, EMovieClipDir } from '../../../world/EntityConst';
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { PosData, TwVector } from '../../../core/utils/geometry';
import { ticker } from '../../../engine/time/Ticker';
import { BaseActor } from '../../../world/actors/BaseActor';
import { facingOf } from '../../../world/actors/facing';
import { formationOf } from './formation';
import type { HangupHeroActor } from './HangupHeroActor';
import type { SkirmishSquad } from './HgRealTimeAiMgr';

const PLACES = 6;
/** Who leads stands in the middle of the front row. */
const LEADER = 1;
const USUAL_SPEED = 300;
/** So far before the enemy the squad stops. */
const STOP_SHORT = 240;

/** 90 from one hero to the next, 100 from one row to the other, along lines that rise by thirty degrees. */
const heroPlaces = formationOf({
  behind: 0,
  across: new PosData(Math.floor(90 * Math.cos(Math.PI / 6)), Math.floor(90 * Math.sin(Math.PI / 6))),
  back: new PosData(100 * Math.cos(Math.PI / 6), 100 * Math.sin(Math.PI / 6)),
});

const reversed = (dir: EMovieClipDir) => (dir === EMovieClipDir.up ? EMovieClipDir.down : EMovieClipDir.up);

interface Travel {
  from: PosData;
  to: PosData;
  time: number;
  startedAt: number;
  arrived: (() => void) | undefined;
}

/** A squad on the map: nobody sees it, but up to six heroes keep their places around it, and go where it goes. */
export class GhostActor extends BaseActor implements SkirmishSquad {
  protected override m_actorType = EActorType.ghost;
  private readonly m_fightActorGroup: (HangupHeroActor | undefined)[] = Array.from({ length: PLACES });
  private m_movieClipDir = EMovieClipDir.none;
  private m_isFaceRight = false;
  private m_moveSpeed = USUAL_SPEED;
  private travel: Travel | undefined;
  /** The squad stopped short of this point. Before it goes on, everybody walks there. */
  private m_moveTempPos: PosData | undefined;
  /** Where it goes after that. */
  private nextTarget: PosData | undefined;
  /** Heroes still on the way to their places, and what follows when all stand there. */
  private readonly walking = new Set<HangupHeroActor>();
  private afterWalk: (() => void) | undefined;

  /** The leader stands on the squad's own point, or with a whole row's distance ahead of it. */
  constructor(
    private readonly m_isRelativeOrigin: boolean,
    handler = 0,
  ) {
    super(handler);
  }

  // ---- Where it looks

  getCurDir(): EMovieClipDir {
    return this.m_movieClipDir;
  }

  dirIsRight(): boolean {
    return this.m_isFaceRight;
  }

  setActorDir(dir: EMovieClipDir, isPassedOn = true): void {
    this.m_movieClipDir = dir;
    if (isPassedOn) this.forAll((hero) => hero.setMovieClipDir(dir, true));
  }

  setIsRight(isRight: boolean, isPassedOn = true): void {
    this.m_isFaceRight = isRight;
    if (isPassedOn) this.forAll((hero) => hero.setIsRight(isRight));
  }

  getCurOpposeDir(): EMovieClipDir {
    return reversed(this.m_movieClipDir);
  }

  getCurOpposeIsRight(): boolean {
    return !this.m_isFaceRight;
  }

  /** How somebody looks whom it goes to meet. */
  private get wayAhead(): ReturnType<typeof facingOf> {
    const target = this.travel?.to ?? this.m_moveTempPos;
    return this.nextTarget ? facingOf(this, this.nextTarget) : target ? facingOf(this, target) : {};
  }

  getOpposeDir(): EMovieClipDir {
    return reversed(this.wayAhead.dir ?? this.m_movieClipDir);
  }

  getOpposeIsRight(): boolean {
    return !(this.wayAhead.isRight ?? this.m_isFaceRight);
  }

  private turnTo({ dir, isRight }: ReturnType<typeof facingOf>): void {
    if (dir !== undefined) this.m_movieClipDir = dir;
    if (isRight !== undefined) this.m_isFaceRight = isRight;
  }

  private passOnFacing(hero: HangupHeroActor): void {
    hero.setMovieClipDir(this.m_movieClipDir, true);
    hero.setIsRight(this.m_isFaceRight);
  }

  // ---- Its heroes

  private forAll(action: (hero: HangupHeroActor) => void): void {
    for (const hero of this.m_fightActorGroup) if (hero) action(hero);
  }

  addFightActor(hero: HangupHeroActor, slot: number): void {
    this.m_fightActorGroup[slot] = hero;
    this.passOnFacing(hero);
    this.updateFightActorPos(slot);
  }

  /** From its own point; nowhere before it has turned somewhere. */
  getFightActorPos(slot: number): PosData | undefined {
    const { m_movieClipDir: dir, m_isFaceRight: isRight } = this;
    const place = heroPlaces(dir, isRight)[slot];
    if (!place || this.m_isRelativeOrigin) return place;
    const ahead = heroPlaces(reversed(dir), !isRight)[LEADER + PLACES / 2]!;
    return new PosData(place.x + ahead.x, place.y + ahead.y);
  }

  getFightActorRealPos(slot: number): PosData {
    const place = this.getFightActorPos(slot);
    return new PosData(this.x + (place?.x ?? 0), this.y + (place?.y ?? 0));
  }

  updateFightActorPos(slot: number): void {
    const hero = this.m_fightActorGroup[slot];
    const place = this.getFightActorPos(slot);
    if (!hero || !place) return;
    hero.moveTo(this.x + place.x, this.y + place.y);
    hero.updateAllLittlePos();
  }

  updatePos(x: number, y: number, withHeroes = true): void {
    this.moveTo(x, y);
    if (withHeroes) for (let slot = 0; slot < PLACES; slot++) this.updateFightActorPos(slot);
  }

  getMainPlayerPos(): Readonly<PosData> | undefined {
    return this.m_fightActorGroup[LEADER];
  }

  getHgChildByStand(slot: number): HangupHeroActor | undefined {
    return this.m_fightActorGroup[slot];
  }

  getChildren(): readonly HangupHeroActor[] | undefined {
    const heroes = this.m_fightActorGroup.filter((hero) => hero !== undefined);
    return heroes.length ? heroes : undefined;
  }

  getChildrenCount(): number {
    return this.getChildren()?.length ?? 0;
  }

  removeChildByIt(hero: HangupHeroActor): void {
    const slot = this.m_fightActorGroup.indexOf(hero);
    if (slot >= 0) this.removeChildByStand(slot);
  }

  removeChildByStand(slot: number): HangupHeroActor | undefined {
    const hero = this.m_fightActorGroup[slot];
    this.m_fightActorGroup[slot] = undefined;
    if (hero) this.finishWalk(hero);
    return hero;
  }

  clearAllChild(): void {
    for (let slot = 0; slot < PLACES; slot++) this.removeChildByStand(slot);
  }

  // ---- In a skirmish

  getCanFightChildren(): readonly HangupHeroActor[] | undefined {
    return this.getChildren()?.filter((hero) => !hero.isInFighting() && !hero.getIsDead() && hero.visible);
  }

  getCanAtkedChildren(): readonly HangupHeroActor[] | undefined {
    return this.getChildren()?.filter((hero) => !hero.getIsDead() && hero.visible);
  }

  getIsChildrenDead(): boolean {
    return this.getChildren()?.every((hero) => hero.getIsDead()) ?? true;
  }

  hadFightingChild(): boolean {
    return this.getChildren()?.some((hero) => hero.isInFighting()) ?? false;
  }

  get isAllFinishInit(): boolean {
    return this.getChildren()?.every((hero) => !hero.visible || hero.isFinishInit) ?? true;
  }

  setActorsHpVisible(visible: boolean): void {
    this.forAll((hero) => hero.setHpVisible(visible));
  }

  setFightNoticeAni(ani: AnimationNode): void {
    this.m_fightActorGroup[LEADER]?.setNoticeAni(ani);
  }

  setFightNoticeShow(visible: boolean): void {
    this.m_fightActorGroup[LEADER]?.setNoticeAniVisible(visible);
  }

  resetChildrenIdle(): void {
    this.forAll((hero) => {
      hero.stopMove();
      hero.stopArmyMove();
      hero.stopAttack();
      hero.stopArmyAttack();
      hero.playIdle();
      hero.armyPlayIdle();
    });
  }

  // ---- On its way

  updateSelfSpeed(speed: number): void {
    this.m_moveSpeed = speed;
  }

  /**
   * Goes to a point, or to where an enemy can be met who stands there. When it must turn, its heroes walk to their new
   * places first, unless it turns `atOnce`.
   */
  moveToPos(target: PosData | undefined, isToEnd: boolean, atOnce: boolean, arrived?: () => void): void {
    if (this.m_moveTempPos) {
      this.walkOn(this.m_moveTempPos, target, () => this.moveToPos(target, isToEnd, false, arrived));
      return;
    }
    this.nextTarget = undefined;
    if (!target) return;
    const before = { dir: this.m_movieClipDir, isRight: this.m_isFaceRight };
    this.turnTo(facingOf(this, target));
    const isTurning = before.dir !== this.m_movieClipDir || before.isRight !== this.m_isFaceRight;

    const from = this.getCurPos();
    const whole = TwVector.getLength(TwVector.subtract(from, target));
    const way = isToEnd ? whole : Math.max(whole - STOP_SHORT, 0);
    if (!isToEnd) this.m_moveTempPos = new PosData(target.x, target.y);
    const share = whole ? way / whole : 0;
    const to = isToEnd
      ? new PosData(target.x, target.y)
      : new PosData(Math.floor(from.x + (target.x - from.x) * share), Math.floor(from.y + (target.y - from.y) * share));
    this.travel = { from, to, time: (way / this.m_moveSpeed) * 1000, startedAt: ticker.time, arrived };
    if (isTurning && !atOnce) {
      ticker.remove(this.checkMove, this);
      this.walkToPlaces(() => this.setOut());
      return;
    }
    this.dropWalk();
    this.forAll((hero) => this.passOnFacing(hero));
    this.setOut();
  }

  private setOut(): void {
    if (!this.travel) return;
    this.travel.startedAt = ticker.time;
    this.forAll((hero) => {
      // Whoever is still on the way to his place is carried along from now on.
      hero.stopMove();
      hero.stopArmyMove();
      hero.playRun();
      hero.armyPlayRun();
    });
    ticker.add(this.checkMove, this);
  }

  private checkMove(): void {
    const { from, to, time, startedAt, arrived } = this.travel!;
    const share = (ticker.time - startedAt) / time;
    // Who is there already has no way to take a share of.
    if (share < 1) {
      this.updatePos(Math.ceil(from.x * (1 - share) + to.x * share), Math.ceil(from.y * (1 - share) + to.y * share));
      return;
    }
    this.updatePos(to.x, to.y);
    this.endTravel();
    this.standStill();
    arrived?.();
  }

  private endTravel(): void {
    this.travel = undefined;
    ticker.remove(this.checkMove, this);
  }

  private standStill(): void {
    this.forAll((hero) => {
      hero.playIdle();
      hero.armyPlayIdle();
    });
  }

  /** Everybody goes on to the point before which the squad stopped. */
  private walkOn(point: PosData, next: PosData | undefined, then: () => void): void {
    this.m_moveTempPos = undefined;
    this.endTravel();
    this.turnTo(facingOf(this, point));
    this.updatePos(point.x, point.y, false);
    this.nextTarget = next;
    this.walkToPlaces(then);
  }

  private walkToPlaces(then: () => void): void {
    this.dropWalk();
    this.afterWalk = then;
    this.forAll((hero) => this.walking.add(hero));
    this.m_fightActorGroup.forEach((hero, slot) => {
      if (!hero) return;
      const place = this.getFightActorRealPos(slot);
      hero.armyMove(place, this.m_movieClipDir, this.m_isFaceRight, false);
      if (hero.x === place.x && hero.y === place.y) this.finishWalk(hero);
      else hero.moveToPos(place, () => this.finishWalk(hero));
    });
    this.checkWalk();
  }

  /** It stands at its place, or will never get there: nobody waits for it. */
  finishWalk(hero: HangupHeroActor): void {
    if (!this.walking.delete(hero)) return;
    hero.playIdle();
    this.passOnFacing(hero);
    this.checkWalk();
  }

  private checkWalk(): void {
    const { afterWalk } = this;
    if (this.walking.size || !afterWalk) return;
    this.afterWalk = undefined;
    afterWalk();
  }

  private dropWalk(): void {
    this.walking.clear();
    this.afterWalk = undefined;
  }

  /** The next way begins where it stands. */
  resetTempPos(): void {
    this.m_moveTempPos = undefined;
  }

  stopAllMove(): void {
    this.dropWalk();
    this.endTravel();
    this.m_moveTempPos = this.nextTarget = undefined;
    this.forAll((hero) => {
      hero.stopMove();
      hero.stopArmyMove();
      hero.setMovieClipDir(this.m_movieClipDir, true);
    });
    this.standStill();
  }

  override destroy(): void {
    this.dropWalk();
    this.endTravel();
    super.destroy();
  }
}
