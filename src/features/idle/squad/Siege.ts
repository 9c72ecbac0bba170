import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../../core/anim/AnimationNode';
import { McMgr } from '../../../core/anim/McMgr';
import { EResHttpItemType } from '../../../core/resources/NResMgrConst';
import { Schedule } from '../../../core/Schedule';
import { PosData } from '../../../core/utils/geometry';
import { NAttrName } from '../../../world/actors/MoveActor';
import { SceneMgr } from '../../../world/SceneMgr';
import type { HangupHeroActor } from './HangupHeroActor';
import type { Squads } from './Squads';

/** Whoever stands against the player leads these. */
export const ENEMY_SOLDIERS = 800010;
/** Stands open, with dust and torchlight. */
const GATE = 1000047;
const SPEED = { usual: 300, march: 600, defenders: 1000 };
/** Each side halts so far before the point where they meet: their soldiers stand between them. */
const APART = 110;
const WAIT = { gate: 60, next: 20, shout: 200 };

/** On the way there from where somebody stands. */
function before(meeting: PosData, from: PosData): PosData {
  const way = Math.hypot(meeting.x - from.x, meeting.y - from.y);
  const share = Math.max(1 - APART / way, 0);
  return new PosData(Math.round(from.x + (meeting.x - from.x) * share), Math.round(from.y + (meeting.y - from.y) * share));
}

/** What goes before the fight for a city: the squad marches up, the defenders come out of the gate, and both close in. */
export class Siege {
  private m_doorEffect: AnimationNode | undefined;
  private m_hgYeildTimer = 0;
  /** Places and heroes of those who are still inside. */
  private m_bossMonsterGroup: [place: number, baseId: number][] = [];
  private m_bossMonsterCount = 0;
  /** On the way from the gate to their places. */
  private readonly m_chanllageOutBoss = new Set<HangupHeroActor>();

  constructor(private readonly squads: Squads) {}

  private after(delay: number, action: () => void): void {
    Schedule.getInstance().removeTimesCall(this.m_hgYeildTimer);
    this.m_hgYeildTimer = Schedule.getInstance().onceCall(delay, action);
  }

  /** The gate and the defenders are on their way while the player arranges the team. */
  preload(defenders: Iterable<number>): void {
    const global = GlobalCtrl.getInstance();
    global.preLoadAniRes(GATE, EResHttpItemType.uiEft, false);
    const models = [...defenders].map((baseId) => global.getHangupModelInfos(baseId));
    for (const { jsonPath, texPath } of [...models, global.getMcModelInfos(ENEMY_SOLDIERS)].flatMap((pair) => pair ?? []))
      McMgr.getInstance().preLoadMcRes(jsonPath, texPath, EResHttpItemType.mc);
  }

  /** To the squad's halt before the gate. Where there is none, nobody comes out. */
  begin(halt: PosData): void {
    const { squad, host } = this.squads;
    squad?.resetTempPos();
    const gate = host?.popCityAtkPoint();
    if (gate) {
      this.showGate(gate);
      squad?.updateSelfSpeed(SPEED.march);
    }
    squad?.moveToPos(halt, true, true, () => (gate ? this.lineUp() : this.attack()));
  }

  private showGate({ x, y }: PosData): void {
    if (!this.m_doorEffect) {
      const gate = GlobalCtrl.getInstance().getAnimation(GATE, EResHttpItemType.uiEft);
      if (!gate) return;
      SceneMgr.getInstance().openSceneNode?.addChildToMapLayer(gate);
      this.m_doorEffect = gate;
    }
    this.m_doorEffect.visible = true;
    this.m_doorEffect.playAni(-1);
    this.m_doorEffect.moveTo(x, y);
  }

  hideGate(): void {
    if (this.m_doorEffect) this.m_doorEffect.visible = false;
  }

  private lineUp(): void {
    const { squads } = this;
    squads.hideGhostBubble();
    const defenders = squads.host?.getStageBossMonster();
    if (!defenders?.size) {
      this.after(WAIT.gate, () => this.closeIn());
      return;
    }
    this.m_bossMonsterGroup = [...defenders];
    this.m_bossMonsterCount = defenders.size;
    const place = squads.host?.popCityAtkPoint();
    if (place) squads.enemies.updatePos(place.x, place.y, false);
    squads.enemies.setActorDir(squads.squad!.getCurOpposeDir());
    squads.enemies.setIsRight(squads.squad!.getCurOpposeIsRight());
    this.after(WAIT.gate, () => this.sendOut());
  }

  /** One after the other. Who can't be shown counts as arrived. */
  private sendOut(): void {
    const next = this.m_bossMonsterGroup.shift();
    if (!next) return;
    this.after(WAIT.next, () => this.sendOut());
    const [place, baseId] = next;
    const models = GlobalCtrl.getInstance().getHangupModelInfos(baseId);
    if (!models || !this.m_doorEffect) {
      this.arrive();
      return;
    }
    const { enemies, figures } = this.squads;
    const hero = figures.createHero(models, ENEMY_SOLDIERS, true);
    hero.updateAttr(NAttrName.speed, SPEED.defenders);
    hero.updateLittlePlayersSpeed(SPEED.defenders);
    this.squads.arm(hero, baseId, 0);
    hero.startReplacePreBody();
    hero.moveTo(this.m_doorEffect.x, this.m_doorEffect.y);
    hero.setMovieClipDir(enemies.getCurDir(), true);
    hero.setIsRight(enemies.dirIsRight());
    hero.updateAllLittlePos();
    const target = enemies.getFightActorRealPos(place - 1);
    this.m_chanllageOutBoss.add(hero);
    hero.moveToPos(target, () => this.bossMonsterArrive(hero, place - 1));
    hero.armyMove(target, enemies.getCurDir(), enemies.dirIsRight(), true);
  }

  private bossMonsterArrive(hero: HangupHeroActor, slot: number): void {
    this.m_chanllageOutBoss.delete(hero);
    hero.playIdle();
    this.squads.enemies.addFightActor(hero, slot);
    this.arrive();
  }

  private arrive(): void {
    if (--this.m_bossMonsterCount > 0) return;
    this.squads.showGhostBubble(this.squads.host?.getEnemyYeild() ?? '', false);
    this.after(WAIT.shout, () => this.closeIn());
  }

  private closeIn(): void {
    const { squads } = this;
    squads.hideGhostBubble(false);
    const meeting = squads.host?.popCityAtkPoint();
    if (!meeting) {
      this.attack();
      return;
    }
    squads.enemies.moveToPos(before(meeting, squads.enemies), true, false);
    if (squads.squad) squads.squad.moveToPos(before(meeting, squads.squad), true, false, () => this.attack());
  }

  private attack(): void {
    this.squads.hideGhostBubble();
    this.squads.host?.enterChanllageBoss();
    this.squads.squad?.updateSelfSpeed(SPEED.usual);
  }

  /** Those who already stand in their places stay there. */
  stop(): void {
    Schedule.getInstance().removeTimesCall(this.m_hgYeildTimer);
    this.m_bossMonsterGroup = [];
    for (const hero of this.m_chanllageOutBoss) this.squads.figures.removeWithArmy(hero);
    this.m_chanllageOutBoss.clear();
    this.hideGate();
    this.squads.hideGhostBubble();
    this.squads.squad?.updateSelfSpeed(SPEED.usual);
  }
}
