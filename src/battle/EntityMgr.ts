import { GlobalCtrl } from '../common/global/GlobalCtrl';
import type { SkillEffectRow } from '../common/tables/battleTables';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { SoundMgr } from '../core/SoundMgr';
import { reportError } from '../engine/errors';
import type { Need } from '../engine/resources/line';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { type ActorRole, BonesActor } from './actor/BonesActor';
import { EPlayerType } from '../world/EntityConst';
import { ERoundFightType, ESkillType } from './FightConst';
import { FightFloatMgr } from './floats/FightFloatMgr';
import type { FightHeroEntry, FightRecord, FightRoleEntry, FightRound } from './fightMessages';
import type { FightModel } from './FightModel';
import { framesOf } from './replay/frames';
import { type FightActors, RoundFightAiMgr } from './replay/RoundFightAiMgr';
import { Script, type Steps } from './replay/Script';
import { pause, until } from './replay/waits';
import { RoundFightNode } from './stage/RoundFightNode';

/** One step of a replay takes this long at most; the run-in waits longer for heroes that are still loading. */
const STEP_LIMIT = 5000;
const LOADING_LIMIT = 20_000;
const BETWEEN_FRAMES = 100;
/** From this round on most fights can be skipped. */
const PASS_ROUND = 3;
const SWORN_SIGN = 1000162;
const SKILL_SOUNDS = [1, 2, 3];

/** What the replay must know of those who follow it. */
interface FightHost {
  readonly model: FightModel;
  /** The hero as the record has it at the beginning. */
  getFightActorData(group: number, id: number): FightHeroEntry | undefined;
  getIsJump(): boolean;
  /** Another fight of the same run follows: the left side stays. */
  isStillEndlessFight(): boolean;
  executeFinishFight(isSkipped: boolean): void;
}

type Side = Map<number, BonesActor>;

/** Owns the actors of fights, and plays a record from the run-in to its end. */
export class EntityMgr implements FightActors {
  private static gEntityMgr: EntityMgr | undefined;

  static getInstance(): EntityMgr {
    return (this.gEntityMgr ??= new EntityMgr());
  }

  /** The layer of the world on which fights are played. */
  readonly stage = new RoundFightNode(() => this.fightPass());
  private readonly floats = new FightFloatMgr(this.stage.sceneBelowUpNode, () => this.stage.width / 2);
  private readonly script = new Script(STEP_LIMIT);
  /** By their ids in the fight. */
  private readonly heroes: Record<EPlayerType, Side> = { [EPlayerType.attack]: new Map(), [EPlayerType.defend]: new Map() };
  private readonly artifacts: Record<EPlayerType, Side> = { [EPlayerType.attack]: new Map(), [EPlayerType.defend]: new Map() };
  /** Their bars are red: those whom the player fights, and among strangers the right ones. */
  private foes = EPlayerType.defend;
  private host: FightHost | undefined;
  private ai: RoundFightAiMgr | undefined;
  private m_isFighting = false;
  /** The player has skipped between two fights of a run: the next one is on its way, and is over as soon as it comes. */
  private isPassed = false;

  /** While a fight is shown other features begin none. */
  getIsFighting(): boolean {
    return this.m_isFighting;
  }

  serve(host: FightHost): void {
    this.host = host;
    this.ai = new RoundFightAiMgr(this.stage, this, this.floats, host.model);
  }

  // ---- Actors

  getHeroById(id: number, group: EPlayerType): BonesActor | undefined {
    return this.heroes[group]?.get(id);
  }

  getArtifactById(id: number, group: EPlayerType): BonesActor | undefined {
    return this.artifacts[group]?.get(id);
  }

  /** One that has been built anew in the meantime stays. */
  removeHero(actor: BonesActor): void {
    const side = this.heroes[actor.role.group];
    if (side.get(actor.role.id) === actor) side.delete(actor.role.id);
    this.stage.removeActor(actor);
    actor.destroy();
  }

  fightActorRevive(group: EPlayerType, id: number): BonesActor | undefined {
    const hero = this.host?.getFightActorData(group, id);
    return hero && this.addHero(group, hero);
  }

  private addHero(group: EPlayerType, hero: FightHeroEntry): BonesActor | undefined {
    const global = GlobalCtrl.getInstance();
    const { id, base_id: baseId, star, pos } = hero;
    const files = global.getModelResPathGroup(baseId, star);
    if (!files) return undefined;
    const rect = global.getHeroRectByBaseId(baseId, star);
    const role: ActorRole = { id, baseId, group, pos, star, files, rect };
    const actor = new BonesActor(role, this.stage.newShadowItem());
    actor.createTopView(hero.name, hero.lev, hero.realm || global.getHeroCountry(baseId), group === this.foes);
    actor.setLife({ maxHp: hero.hp_max.dataNum, curHp: hero.hp.dataNum, anger: hero.anger });
    const sign = hero.sworn === 1 ? global.getAnimation(SWORN_SIGN, EResHttpItemType.roundFightEft) : null;
    if (sign) {
      sign.playAni(-1);
      actor.addPeachEffect(sign);
    }
    this.heroes[group].set(id, actor);
    this.stage.addBonesActor(actor);
    return actor;
  }

  /** Puts one side on the stage. */
  fightPlayerAppear({ group, halo_id, hero_list, ga_list }: FightRoleEntry): void {
    const isLeft = group === EPlayerType.attack;
    const side = isLeft ? EPlayerType.attack : EPlayerType.defend;
    for (const hero of hero_list) this.addHero(side, hero);
    this.stage.hud.showHalo(isLeft, halo_id);
    this.stage.hud.showArtifactIcons(
      isLeft,
      ga_list.map(({ base_id }) => base_id),
    );
    for (const { id, base_id: baseId } of ga_list) {
      const files = GlobalCtrl.getInstance().getArtifactModelInfo(baseId);
      if (!files) continue;
      const artifact = new BonesActor({ id, baseId, group: side, pos: 0, star: 0, files });
      this.artifacts[side].set(id, artifact);
      this.stage.addArtifactActor(artifact);
    }
  }

  private clearSide(group: EPlayerType): void {
    for (const actor of [...this.heroes[group].values(), ...this.artifacts[group].values()]) {
      this.stage.removeActor(actor);
      actor.destroy();
    }
    this.heroes[group].clear();
    this.artifacts[group].clear();
  }

  // ---- The course of a fight

  /** Begins a fight, or the next one of a run whose left side is there already. */
  enterRoundFight(record: FightRecord, effects: readonly SkillEffectRow[], isPassShown: boolean): void {
    const { role_list, round_list, max_round, scene_id, type, record_type } = record;
    const { stage } = this;
    this.m_isFighting = true;
    if (this.isPassed) {
      this.end(true);
      return;
    }
    const staying = new Set(this.heroes[EPlayerType.attack].values());
    if (staying.size) this.clearSide(EPlayerType.attack);
    this.clearSide(EPlayerType.defend);
    // What the player has set during a run holds from its end on.
    if (!stage.visible) stage.hud.speed = GlobalCtrl.getInstance().curSpeedIndex;
    stage.showFightScene(scene_id, effects);
    const playerId = RoleCtrl.getInstance().getRoleInfo()?.rid;
    const own = playerId && role_list.find(({ id }) => id.isEqual(playerId));
    this.foes = own?.group === EPlayerType.defend ? EPlayerType.attack : EPlayerType.defend;
    for (const role of role_list) this.fightPlayerAppear(role);
    const nameOf = (isLeft: boolean) => role_list.find(({ group }) => (group === EPlayerType.attack) === isLeft)?.name ?? '';
    stage.hud.setPlayerName(nameOf(true), nameOf(false));
    stage.hud.setRoundText(1, max_round);
    stage.hud.setPassBtnT(type, record_type);
    stage.hud.setPassBtnVisible(isPassShown);
    stage.hud.showSpeed();
    this.preLoadEffects(round_list);

    const newcomers = staying.size ? stage.sideOf(EPlayerType.defend) : [...stage.heroes];
    stage.setActorShowPos(newcomers);
    this.script.run(this.play(record, newcomers), () => this.finishRoundFight());
  }

  private *play({ round_list, max_round, type }: FightRecord, newcomers: readonly BonesActor[]): Steps {
    const { stage } = this;
    yield pause(BETWEEN_FRAMES);
    stage.showWheel(!stage.isReady);
    for (let waited = 0; waited < LOADING_LIMIT && !stage.isReady; waited += STEP_LIMIT) yield until(() => stage.isReady);
    stage.showWheel(false);
    this.preLoadSounds(round_list);
    stage.playRunIn(newcomers);
    if (newcomers.length) yield until(() => newcomers.every(({ isShowing }) => !isShowing));
    yield (done) => stage.playFightShow(done);
    for (const round of round_list) {
      let isBegun = false;
      for (const frame of framesOf(round)) {
        if (!isBegun) stage.hud.setRoundText(round.round, max_round);
        if (!isBegun && type !== ERoundFightType.hangup && round.round >= PASS_ROUND) stage.hud.setPassBtnVisible(true);
        isBegun = true;
        try {
          yield* this.ai!.executeOneFrame(frame);
        } catch (error) {
          // The fight goes on without what this frame would have shown.
          reportError(error, 'a frame of a fight');
          stage.finishSkillShow();
        }
        yield pause(BETWEEN_FRAMES);
      }
    }
  }

  private skillsOf(rounds: readonly FightRound[]): number[] {
    const plays = rounds.flatMap(({ skill_action_list }) => skill_action_list.flatMap(({ skill_play_list }) => skill_play_list));
    return [...new Set(plays.map(({ skill_id }) => skill_id))].filter((id) => this.host!.model.getSkillData(id));
  }

  /** Everything that skills will show is on its way before the first one. */
  private preLoadEffects(rounds: readonly FightRound[]): void {
    for (const id of this.skillsOf(rounds)) {
      const { atkGroup = [], hitGroup = [] } = this.host!.model.getSkillEffectData(id) ?? {};
      this.ai!.effects.preload([...atkGroup, ...hitGroup]);
    }
  }

  /** Sounds come while the heroes run in: on old phones every file more would keep them waiting. Each speed has its own. */
  private preLoadSounds(rounds: readonly FightRound[]): void {
    const skills = this.skillsOf(rounds);
    const named = skills.filter((id) => this.host!.model.getSkillData(id)!.type === ESkillType.anger);
    const artifacts = Object.values(this.artifacts).flatMap((side) => [...side.values()].map(({ role }) => role.baseId));
    const load = (ids: readonly number[], step: number, need: Need) => {
      for (const id of ids) SoundMgr.getInstance().loadSkillSound(`skill/${id}_${step}`, need);
    };
    load([...skills, ...artifacts], GlobalCtrl.getInstance().curSpeedIndex, 'now');
    load(named, 0, 'now');
    for (const step of SKILL_SOUNDS) load([...skills, ...artifacts], step, 'soon');
  }

  finishRoundFight(): void {
    this.end(false);
  }

  /** Skips what is left of a fight; not every player may, unless it is `forced`. */
  fightPass(forced = false): void {
    if (!forced && !this.host?.getIsJump()) return;
    if (this.m_isFighting) this.end(true);
    else this.isPassed = true;
  }

  private end(isSkipped: boolean): void {
    const wasFighting = this.m_isFighting;
    const staysOn = !isSkipped && this.host?.isStillEndlessFight();
    this.clearStage(!staysOn);
    if (wasFighting) this.host?.executeFinishFight(isSkipped);
  }

  /** Takes everything off the stage without a word to anybody. */
  clearStage(isOver = true): void {
    this.script.stop();
    this.m_isFighting = false;
    SoundMgr.getInstance().removeAllSkillSound();
    this.clearSide(EPlayerType.defend);
    if (!isOver) return;
    this.isPassed = false;
    this.clearSide(EPlayerType.attack);
    if (!this.stage.visible) return;
    this.stage.hideFightScene();
    GlobalCtrl.getInstance().curSpeedIndex = this.stage.hud.speed;
    GlobalCtrl.getInstance().saveCurSpeedIndex();
  }
}
