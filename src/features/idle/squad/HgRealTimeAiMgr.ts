/*
 * Runs a skirmish between two squads as a small state machine driven by the ticker. Starting one
 * readies the heroes, waits until the figures of both sides can be seen, and then lets each frame
 * hand targets to those who have none. Once the enemies are dead and no hero of the squad is still
 * fighting, a short pause leads to the finishing state, whose frame cleans up and tells the host
 * to go on. Delays are tweens on the manager itself, so ending the fight cancels them together.
 * The host does what concerns the map: removing figures, adding icons and effects.
 */
import { EEftAtkType } from '../../../battle/FightConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { PosData } from '../../../core/utils/geometry';
import type { Node } from '../../../engine/display/Node';
import { ticker } from '../../../engine/time/Ticker';
import { removeTweens, tween } from '../../../engine/time/Tween';
import { flyEffect, flyTo } from './flyEffect';
import type { HangupHeroActor } from './HangupHeroActor';
import type { HangupLittleActor } from './HangupLittleActor';
import { dropSpoils } from './spoils';

/**
 * With `none` the ticker may still be running: the fight is then being prepared or pausing before
 * its end, and a frame does nothing.
 */
export enum EHgRealTimeAiStatus {
  none = 0,
  /** Whoever has no target gets one. */
  checkAtk = 1,
  /** It ends with the next frame. */
  finish = 2,
}

/** One side of a skirmish, as its anchor on the map tells of it. */
export interface SkirmishSquad {
  getChildren(): readonly HangupHeroActor[] | undefined;
  /** Those who have no target, and those who can be one. */
  getCanFightChildren(): readonly HangupHeroActor[] | undefined;
  getCanAtkedChildren(): readonly HangupHeroActor[] | undefined;
  getIsChildrenDead(): boolean;
  /**
   * Holds back the end of the fight: even with all enemies dead, the closing pause starts only
   * when this is false for the squad.
   */
  hadFightingChild(): boolean;
  readonly isAllFinishInit: boolean;
  removeChildByIt(hero: HangupHeroActor): void;
  setActorsHpVisible(visible: boolean): void;
  setFightNoticeAni(ani: AnimationNode): void;
  setFightNoticeShow(visible: boolean): void;
  resetChildrenIdle(): void;
}

/** The map on which it takes place. */
export interface SkirmishHost {
  /** A round fight is played elsewhere. */
  getIsFighting(): boolean;
  getOpenSceneVisible(): boolean;
  nextHangupFight(): void;
  removeHangupEnemyPlayer(hero: HangupHeroActor): void;
  removeLittleActor(soldier: HangupLittleActor): void;
  addChildToMap(child: Node): void;
  addEffectToLayer(effect: Node, isOnTop: boolean): void;
}

const LIVES = { squad: 5000, enemy: 3 };
/** Crossed blades over the enemy's leader. */
const NOTICE = 1000003;
const WAIT = { notice: 500, figures: 100, first: 200, end: 300 };

/** A skirmish on the idle map: everybody strikes the nearest enemy, until no enemy is left. */
export class HgRealTimeAiMgr {
  private static gHgRealTimeAiMgr: HgRealTimeAiMgr | undefined;

  static getInstance(): HgRealTimeAiMgr {
    return (this.gHgRealTimeAiMgr ??= new HgRealTimeAiMgr());
  }

  private host: SkirmishHost | undefined;
  private m_status = EHgRealTimeAiStatus.none;
  private m_isTicking = false;
  private m_atkGhost: SkirmishSquad | undefined;
  private m_defGhost: SkirmishSquad | undefined;
  /**
   * Effects still in the air. One that lands takes itself out; the rest are destroyed when the
   * fight ends.
   */
  private readonly m_flyEffectGroup = new Set<AnimationNode>();

  serve(host: SkirmishHost): void {
    this.host = host;
  }

  isAiWoring(): boolean {
    return this.m_isTicking;
  }

  /** Where there is nobody to fight the squad goes on at once. */
  startFightAi(squad: SkirmishSquad | undefined, enemies: SkirmishSquad | undefined): void {
    // Set even when there is nobody to fight, so the skirmish counts as running until the next
    // frame. The host is thus told from the ticker and not from inside this call.
    this.m_isTicking = true;
    ticker.add(this.aiTick, this);
    if (!squad || !enemies || enemies.getIsChildrenDead()) {
      this.m_status = EHgRealTimeAiStatus.finish;
      return;
    }
    this.m_atkGhost = squad;
    this.m_defGhost = enemies;
    for (const hero of squad.getChildren() ?? []) {
      this.prepare(hero, LIVES.squad);
      hero.resetHpProgress();
    }
    for (const hero of enemies.getChildren() ?? []) {
      this.prepare(hero, LIVES.enemy);
      hero.setRemoveLittleCb((soldier) => this.host?.removeLittleActor(soldier));
    }
    this.showNotice(enemies);
    this.after(WAIT.notice, () => this.finishFightPrepare());
  }

  private prepare(hero: HangupHeroActor, lives: number): void {
    hero.setRemoveCallback((one) => this.recvRemoveActor(one));
    hero.setShowEffectCb((skillId, attacker, target) => this.showActorSkillEffect(skillId, attacker, target));
    hero.setMaxLifeCount(lives);
  }

  private after(delay: number, action: () => void): void {
    // Bound to the manager so that `removeTweens(this)` drops whatever is pending. A delay kept
    // elsewhere could set the status again after the fight has ended.
    tween(this).wait(delay).call(action);
  }

  /** The first time it is only loaded. */
  private showNotice(enemies: SkirmishSquad): void {
    const global = GlobalCtrl.getInstance();
    const notice = global.isAniExist(NOTICE) ? global.getAnimation(NOTICE, EResHttpItemType.hgFightEft) : null;
    if (!notice) {
      global.preLoadAniRes(NOTICE, EResHttpItemType.hgFightEft, true);
      return;
    }
    notice.playAni(1);
    enemies.setFightNoticeAni(notice);
  }

  private get areAllThere(): boolean {
    return Boolean(this.m_atkGhost?.isAllFinishInit && this.m_defGhost?.isAllFinishInit);
  }

  /** Bars hang over nobody who is still to come. */
  private finishFightPrepare(): void {
    // Asks again every 100 until both sides are ready. If the last figure is ready at 650, the
    // checks at 500 and 600 fail, the one at 700 passes, and targets are handed out from 900 on.
    if (!this.areAllThere) {
      this.after(WAIT.figures, () => this.finishFightPrepare());
      return;
    }
    this.m_defGhost?.setFightNoticeShow(false);
    this.m_atkGhost?.setActorsHpVisible(true);
    this.m_defGhost?.setActorsHpVisible(true);
    this.after(WAIT.first, () => (this.m_status = EHgRealTimeAiStatus.checkAtk));
  }

  private aiTick(): void {
    if (this.m_status === EHgRealTimeAiStatus.finish) {
      // Cleans up before telling the host, so the host finds the manager idle and its own changes
      // aren't wiped by the cleanup.
      this.finishFightAi();
      this.host?.nextHangupFight();
      return;
    }
    const { m_atkGhost: squad, m_defGhost: enemies } = this;
    if (this.m_status !== EHgRealTimeAiStatus.checkAtk || !squad || !enemies || !this.areAllThere) return;
    if (enemies.getIsChildrenDead() && !squad.hadFightingChild()) {
      // Leaving `checkAtk` keeps the following frames from starting the closing pause again. The
      // manager still counts as running during the pause.
      this.m_status = EHgRealTimeAiStatus.none;
      this.after(WAIT.end, () => (this.m_status = EHgRealTimeAiStatus.finish));
      return;
    }
    // The squad chooses first in each frame, the enemies after it.
    this.checkAtkTargets(squad, enemies);
    this.checkAtkTargets(enemies, squad);
  }

  private checkAtkTargets(attackers: SkirmishSquad, others: SkirmishSquad): void {
    for (const hero of attackers.getCanFightChildren() ?? []) {
      // The candidates are asked for anew for each hero, so what an earlier hero's attack changed
      // already counts for the next one.
      this.checkAtkTarget(hero, others.getCanAtkedChildren() ?? [], attackers.getCanAtkedChildren());
    }
  }

  /** Among those who are equally near the first one. */
  private checkAtkTarget(
    hero: HangupHeroActor,
    candidates: readonly HangupHeroActor[],
    comrades: readonly HangupHeroActor[] | undefined,
  ): void {
    let nearest: HangupHeroActor | undefined;
    let distance = Infinity;
    for (const one of candidates) {
      const way = Math.hypot(one.x - hero.x, one.y - hero.y);
      // With distances 50, 30 and 30 the second is taken: the third isn't nearer, so it is
      // skipped. Without candidates the hero is still called, with no target and a distance of
      // Infinity.
      if (way >= distance) continue;
      nearest = one;
      distance = way;
    }
    hero.attackHero(nearest, distance, comrades);
  }

  /** May come after the end: the last one still falls then. */
  private recvRemoveActor(hero: HangupHeroActor): void {
    // The callback doesn't say which side the hero belongs to, so both are asked to let it go.
    // After the end both are undefined, and only the host's part below is left.
    this.m_atkGhost?.removeChildByIt(hero);
    this.m_defGhost?.removeChildByIt(hero);
    const { host } = this;
    if (!host) return;
    // Comes before the removal below, because the spoils are dropped from the hero itself. They
    // are left out while a round fight is on or the map is hidden.
    if (!host.getIsFighting() && host.getOpenSceneVisible()) dropSpoils(hero, (icon) => host.addChildToMap(icon));
    host.removeHangupEnemyPlayer(hero);
  }

  /** Ends it at once. */
  finishFightAi(): void {
    // Can be called at any moment, also when no skirmish is running. It doesn't call
    // `nextHangupFight`; only a fight that ends through the ticker leads on to the next way.
    this.m_isTicking = false;
    this.m_status = EHgRealTimeAiStatus.none;
    ticker.remove(this.aiTick, this);
    removeTweens(this);
    // Both sides are put back in order before their references are dropped. Only the attacking
    // squad returns to idle.
    this.m_atkGhost?.setActorsHpVisible(false);
    this.m_atkGhost?.resetChildrenIdle();
    this.m_defGhost?.setActorsHpVisible(false);
    this.m_atkGhost = this.m_defGhost = undefined;
    for (const effect of this.m_flyEffectGroup) effect.destroy();
    this.m_flyEffectGroup.clear();
  }

  /** Those effects of the skill fly that hit a single enemy: to the middle of its body. */
  private showActorSkillEffect(skillId: number, attacker: HangupHeroActor, target: HangupHeroActor): void {
    const global = GlobalCtrl.getInstance();
    // Worked out once, when the effect starts: a target at y 400 with a body 120 high is hit at
    // 340. Later steps of the target don't change the aim.
    const to = new PosData(target.x, target.y - target.getBodyBounds().height / 2);
    for (const id of global.getHgSkillFlyEffect(skillId) ?? []) {
      if (global.getCurlModel().getEffectData(id)?.attack_type !== EEftAtkType.single) continue;
      const effect = flyEffect(id, skillId, attacker, () => target);
      if (!effect) continue;
      this.host?.addEffectToLayer(effect, true);
      this.m_flyEffectGroup.add(effect);
      flyTo(effect, to, () => {
        // Leaves the group before it is destroyed, so the end of the fight doesn't destroy it a
        // second time.
        this.m_flyEffectGroup.delete(effect);
        effect.destroy();
      });
    }
  }
}
