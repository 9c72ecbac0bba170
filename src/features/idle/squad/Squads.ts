/*
 * Holds the two sides of the idle map, the player's squad and its enemies, and joins them to the
 * camera, the skirmishes and the approach to a city. A ticker callback plans the next way when one
 * is asked for and keeps the camera on the squad. Ways end at the host, which decides what is met
 * there; a finished skirmish leads back to the host after a short delay. Figures are made and
 * removed in one place, while the two sides only keep them in slots, so removing somebody for good
 * takes both steps.
 */
import { EMajorMoveExeType, EMovieClipDir } from '../../../world/EntityConst';
import { ECountryType } from '../../../common/global/GlobalConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { Schedule } from '../../../core/Schedule';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import type { PosData } from '../../../core/utils/geometry';
import { ticker } from '../../../engine/time/Ticker';
import { SceneMgr } from '../../../world/SceneMgr';
import { Figures } from './Figures';
import { GhostActor } from './GhostActor';
import type { HangupHeroActor } from './HangupHeroActor';
import { HgRealTimeAiMgr } from './HgRealTimeAiMgr';
import { ENEMY_SOLDIERS, Siege } from './Siege';

/** Who leads the squad over the land. */
interface SquadHost {
  /** Plans the next way, unless one is under way. */
  prepareMoveMonsPoint(): void;
  /** The squad has arrived. */
  executeMoveToMonsPoint(): void;
  /**
   * The siege asks for points one after another and uses each by its turn: the gate first, then,
   * if there are defenders, their line, and then where the sides meet. Undefined at the gate or
   * the meeting leads straight to the attack.
   */
  popCityAtkPoint(): PosData | undefined;
  /** The defenders of the city by their places. */
  getStageBossMonster(): ReadonlyMap<number, number> | undefined;
  getEnemyYeild(): string;
  /** Both sides have met before the city. */
  enterChanllageBoss(): void;
}

/**
 * A country that isn't listed gives undefined, which is handed on as the kind of soldier.
 */
const SOLDIERS_OF: Partial<Record<ECountryType, number>> = {
  [ECountryType.wei]: 800010,
  [ECountryType.shu]: 800020,
  [ECountryType.wu]: 800030,
  [ECountryType.qun]: 800040,
};
const ENEMY_SPEED = 500;
const SQUAD_ATTACK = 1000;
const NEXT_WAY = 100;
const PLACES = 6;

/** The player's squad on the idle map, and those that it meets there. */
export class Squads {
  readonly figures = new Figures();
  readonly siege = new Siege(this);
  private m_ghostActor: GhostActor | undefined;
  private m_hangupEnemyActor: GhostActor | undefined;
  /** Where the camera looked last. */
  private readonly seen = { x: NaN, y: NaN };
  private m_isCameraFollowMajor = true;
  /**
   * A request for one time: the next tick takes it back, whether or not a way is planned.
   */
  private m_isNeedPrepareMove = false;
  /**
   * Set by an ordinary move and cleared by `majorStopMove`. Arriving doesn't clear it here.
   */
  private m_isNormalHging = false;
  private nextWay = 0;
  host: SquadHost | undefined;

  constructor(getIsFighting: () => boolean) {
    // The skirmish manager is shared and keeps one host, so the squads made last are the ones it
    // serves.
    HgRealTimeAiMgr.getInstance().serve({
      getIsFighting,
      getOpenSceneVisible: () => SceneMgr.getInstance().getOpenSceneVisible(),
      nextHangupFight: () => this.nextHangupFight(),
      removeHangupEnemyPlayer: (hero) => this.removeHangupEnemyPlayer(hero),
      removeLittleActor: (soldier) => this.figures.remove(soldier),
      addChildToMap: (child) => SceneMgr.getInstance().openSceneNode?.addChildToMapLayer(child),
      addEffectToLayer: (effect, isOnTop) => SceneMgr.getInstance().openSceneNode?.addEntityEffectChild(effect, isOnTop),
    });
  }

  get squad(): GhostActor | undefined {
    return this.m_ghostActor;
  }

  /** Made when the first enemies come. */
  get enemies(): GhostActor {
    // Reading this getter makes the actor. Code that only wants to know whether there are enemies
    // reads the field instead.
    if (!this.m_hangupEnemyActor) {
      this.m_hangupEnemyActor = new GhostActor(false);
      this.m_hangupEnemyActor.updateSelfSpeed(ENEMY_SPEED);
    }
    return this.m_hangupEnemyActor;
  }

  // ---- The player's squad

  createMajor(): void {
    // A second call would replace the squad and lose the heroes in it.
    if (this.m_ghostActor) return;
    this.m_ghostActor = new GhostActor(true);
    this.m_ghostActor.setActorDir(EMovieClipDir.up);
    // Also behind the town: whoever comes back finds the squad where it would be.
    ticker.add(this.checkMajorPos, this, true);
  }

  isHangupMajorExist(): boolean {
    return this.m_ghostActor !== undefined;
  }

  isHangupMajorEmpty(): boolean {
    // Also true while there is no squad at all.
    return !this.m_ghostActor?.getChildrenCount();
  }

  updateMajorPos({ x, y }: PosData): void {
    this.m_ghostActor?.updatePos(x, y);
  }

  setIsNeedPrepareMove(isNeeded: boolean): void {
    this.m_isNeedPrepareMove = isNeeded;
  }

  /** A hero comes to a place of the line-up, from 1 on, or takes over from another one there. */
  addMajorHangupHero(position: number, baseId: number): void {
    const { m_ghostActor: squad } = this;
    const global = GlobalCtrl.getInstance();
    // Undefined without a squad too, so the one check below covers both cases.
    const models = squad && global.getHangupModelInfos(baseId);
    if (!models) return;
    const soldiers = SOLDIERS_OF[global.getHeroCountry(baseId)];
    // Has to be asked before the hero is added, since the squad is no longer empty afterwards.
    if (this.isHangupMajorEmpty()) this.m_isNeedPrepareMove = true;
    const slot = position - 1;
    const old = squad.getHgChildByStand(slot);
    // Places count from 1 and slots from 0, so place 3 is slot 2. Whoever is in the slot keeps its
    // actor and only changes bodies; this also brings back a hero hidden by
    // `hideHgMajorSurplusPlayer`.
    if (old) {
      this.figures.changeHero(old, models, soldiers);
      old.setLittleAtkType(global.getHangupLittleAtkType(baseId));
      old.startReplacePreBody();
      old.showExistHgBody();
      return;
    }
    const hero = this.figures.createHero(models, soldiers);
    hero.setBaseId(baseId);
    this.arm(hero, baseId, SQUAD_ATTACK);
    squad.addFightActor(hero, slot);
    hero.startReplacePreBody();
  }

  arm(hero: HangupHeroActor, baseId: number, attack: number): void {
    const global = GlobalCtrl.getInstance();
    const skill = global.getHeroHangupSkillId(baseId);
    hero.setHangupSkillId(skill);
    // The distance belongs to the skill, so the skill has to be looked up first.
    hero.setSkillDistance(global.getHangupSkillDistance(skill));
    hero.setHangupAtkValue(attack);
    hero.setLittleAtkType(global.getHangupLittleAtkType(baseId));
  }

  /** Nobody stands at these places of the line-up any more. */
  hideHgMajorSurplusPlayer(positions: readonly number[]): void {
    for (const position of positions) {
      const hero = this.m_ghostActor?.getHgChildByStand(position - 1);
      if (!hero) continue;
      // The hero loses its bodies but keeps its slot, so `addMajorHangupHero` finds it there and
      // dresses it again.
      hero.resetHgBody();
      this.m_ghostActor!.finishWalk(hero);
      this.m_ghostActor!.updateFightActorPos(position - 1);
    }
  }

  /** The same for good: whoever comes there later is made anew. */
  clearHgMajorSurplusPlayer(positions: readonly number[]): void {
    for (const position of positions) {
      const hero = this.m_ghostActor?.removeChildByStand(position - 1);
      if (hero) this.figures.removeWithArmy(hero);
    }
  }

  // ---- Its ways

  get isNormalHging(): boolean {
    return this.m_isNormalHging;
  }

  majorMoveTo(target: PosData, isToEnd: boolean, atOnce: boolean, kind = EMajorMoveExeType.normal): void {
    // For any other kind the siege takes over: `isToEnd` and `atOnce` aren't used, and the way
    // doesn't count as an ordinary one.
    if (kind !== EMajorMoveExeType.normal) {
      this.siege.begin(target);
      return;
    }
    this.m_isNormalHging = true;
    this.m_ghostActor?.moveToPos(target, isToEnd, atOnce, () => this.host?.executeMoveToMonsPoint());
  }

  majorStopMove(): void {
    this.m_ghostActor?.stopAllMove();
    this.m_isNormalHging = false;
  }

  private checkMajorPos(): void {
    if (this.m_isNeedPrepareMove) {
      this.m_isNeedPrepareMove = false;
      // During an ordinary way the request is dropped, not put off. This comes before the
      // visibility check below, so the squad goes on while the map is hidden.
      if (!this.m_isNormalHging) this.host?.prepareMoveMonsPoint();
    }
    // Behind the town nobody sees who stands before whom.
    if (!SceneMgr.getInstance().getOpenSceneVisible()) return;
    this.figures.sortActorShield();
    const { m_ghostActor: squad, seen } = this;
    if (!squad || !this.m_isCameraFollowMajor) return;
    // The camera follows the main hero if there is one, otherwise the squad's own position.
    const { x, y } = squad.getMainPlayerPos() ?? squad;
    if (x === seen.x && y === seen.y) return;
    seen.x = x;
    seen.y = y;
    SceneMgr.getInstance().openSceneNode?.updateCameraPos(x, y);
  }

  setIsCameraFollowMajor(isFollowing: boolean): void {
    this.m_isCameraFollowMajor = isFollowing;
  }

  /** The camera looks for the squad anew. */
  resetMajorMove(): void {
    // NaN equals nothing, not even itself, so the next comparison fails and the camera is moved
    // even if the squad hasn't stirred.
    this.seen.x = this.seen.y = NaN;
  }

  // ---- Its enemies

  addHangupMonster(slot: number, baseId: number, attack: number): void {
    // Here `slot` counts from 0 already, unlike the places of the player's line-up.
    const models = GlobalCtrl.getInstance().getHangupModelInfos(baseId);
    if (!models) return;
    const hero = this.figures.createHero(models, ENEMY_SOLDIERS, true);
    this.arm(hero, baseId, attack);
    this.enemies.addFightActor(hero, slot);
    hero.startReplacePreBody();
  }

  /** They wait at the point, and look at the squad that comes. */
  fixHangupOrientate({ x, y }: PosData): void {
    const { m_ghostActor: squad, m_hangupEnemyActor: enemies } = this;
    if (!squad || !enemies) return;
    enemies.setActorDir(squad.getOpposeDir());
    enemies.setIsRight(squad.getOpposeIsRight());
    enemies.updatePos(x, y);
  }

  clearHangupEnemy(): void {
    const { m_hangupEnemyActor: enemies } = this;
    if (!enemies) return;
    enemies.stopAllMove();
    for (let slot = PLACES - 1; slot >= 0; slot--) {
      const hero = enemies.removeChildByStand(slot);
      if (hero) this.figures.removeWithArmy(hero);
    }
  }

  private removeHangupEnemyPlayer(hero: HangupHeroActor): void {
    // Comes for fallen heroes of either side. During a skirmish the manager has already asked both
    // sides to let the hero go; after its end it no longer knows them, and an enemy that falls
    // late leaves its side here.
    this.m_hangupEnemyActor?.removeChildByIt(hero);
    this.figures.removeWithArmy(hero);
  }

  // ---- Fights

  get isSkirmishing(): boolean {
    return HgRealTimeAiMgr.getInstance().isAiWoring();
  }

  startHangupFight(): void {
    // Either side may be undefined; the skirmish then ends with the next frame and the host plans
    // another way.
    HgRealTimeAiMgr.getInstance().startFightAi(this.m_ghostActor, this.m_hangupEnemyActor);
  }

  finishHangupFight(): void {
    // A way planned after the last skirmish could still be waiting. Without this it would start
    // after everything has been cleared.
    Schedule.getInstance().removeTimesCall(this.nextWay);
    HgRealTimeAiMgr.getInstance().finishFightAi();
    this.clearHangupEnemy();
  }

  private nextHangupFight(): void {
    // The number is kept so that `finishHangupFight` can call the way off.
    this.nextWay = Schedule.getInstance().onceCall(NEXT_WAY, () => this.host?.prepareMoveMonsPoint());
  }

  /** The fight for the city is shown elsewhere. */
  prepareHangupFight(): void {
    this.siege.hideGate();
    this.clearHangupEnemy();
  }

  stopChanllageShow(): void {
    this.siege.stop();
  }

  // ---- Words

  private sideOf(isMine: boolean): readonly HangupHeroActor[] {
    // Reads the fields and not the getter, so that asking for words doesn't create the enemies.
    const side = isMine ? this.m_ghostActor : this.m_hangupEnemyActor;
    return side?.getChildren()?.filter(({ visible }) => visible) ?? [];
  }

  /** One of them says it. */
  showGhostBubble(text: string, isMine = true): void {
    const heroes = this.sideOf(isMine);
    // With nobody visible the list is empty, the lookup gives undefined and nothing is said.
    heroes[CommonUtils.randomArrayIndex(heroes.length)]?.setBubbleVisible(true, text);
  }

  hideGhostBubble(isMine = true): void {
    for (const hero of this.sideOf(isMine)) hero.setBubbleVisible(false);
  }
}
