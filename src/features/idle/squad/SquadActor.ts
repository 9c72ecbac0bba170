import { EMovieClipDir, EUpateMcBodyType } from '../../../world/EntityConst';
import { McActNameGroup } from '../../../core/anim/McAni';
import { ticker } from '../../../engine/time/Ticker';
import type { Body } from '../../../world/actors/McActor';
import { PlayerActor } from '../../../world/actors/PlayerActor';

const { idle, walk } = McActNameGroup;
/** The only way in which squads strike. */
export const ATTACK = 'attack';

type Pending = Map<EUpateMcBodyType, Body>;

const dropAll = (bodies: Pending) => {
  for (const body of bodies.values()) if (typeof body !== 'function') body.destroy();
  bodies.clear();
};

/** Who belongs to a squad. New bodies are put on together, when all have come and it has nothing else to do. */
export class SquadActor extends PlayerActor {
  private readonly m_preUpdateBodyUp: Pending = new Map();
  private readonly m_preUpdateBodyDown: Pending = new Map();
  private m_startPreReplace = false;
  private m_isFinishInit = false;
  private m_removeCallback: ((actor: this) => void) | undefined;

  /** It can be seen, as far as its files can be had. */
  get isFinishInit(): boolean {
    return this.m_isFinishInit;
  }

  /** It waits with the others until `startReplacePreBody`. */
  preUpdateMcBody(body: Body | undefined, kind: EUpateMcBodyType, isUp: boolean): void {
    if (!body) return;
    const bodies = isUp ? this.m_preUpdateBodyUp : this.m_preUpdateBodyDown;
    const old = bodies.get(kind);
    if (old && typeof old !== 'function') old.destroy();
    bodies.set(kind, body);
  }

  startReplacePreBody(): void {
    this.m_startPreReplace = true;
    if (!this.isPreBodysLoaded()) ticker.add(this.checkPreBodysStatus, this);
    else if (this.isAtEase()) this.transPreBody();
  }

  /** What can't be had counts as loaded: it leaves a gap. */
  private isPreBodysLoaded(): boolean {
    for (const bodies of [this.m_preUpdateBodyUp, this.m_preUpdateBodyDown]) {
      for (const body of bodies.values()) if (typeof body !== 'function' && !body.isMcSettled) return false;
    }
    return true;
  }

  /** It stands, or is carried along by its squad. Who wears nothing yet doesn't wait for that. */
  protected isAtEase(): boolean {
    return !this.m_isFinishInit || this.m_curPlayAction === idle || (this.m_curPlayAction === walk && !this.getIsMoving());
  }

  private checkPreBodysStatus(): void {
    if (!this.isPreBodysLoaded()) return;
    ticker.remove(this.checkPreBodysStatus, this);
    if (this.isAtEase()) this.transPreBody();
  }

  protected transPreBody(): void {
    if (!this.m_startPreReplace || !this.isPreBodysLoaded()) return;
    this.m_startPreReplace = false;
    ticker.remove(this.checkPreBodysStatus, this);
    this.putOn(this.m_preUpdateBodyUp, EMovieClipDir.up);
    this.putOn(this.m_preUpdateBodyDown, EMovieClipDir.down);
    const wasBare = !this.m_isFinishInit;
    this.m_isFinishInit = true;
    this.isShadowVisiable(true);
    if (this.m_curPlayAction === idle) this.playIdle();
    else if (this.m_curPlayAction === walk && (wasBare || !this.getIsMoving())) this.playRun(true);
    this.dressed();
  }

  /** It has put on new bodies. */
  protected dressed(): void {}

  private putOn(bodies: Pending, facing: EMovieClipDir): void {
    this.setIdleBody(bodies.get(EUpateMcBodyType.idle), facing);
    this.setRunBody(bodies.get(EUpateMcBodyType.run), facing);
    this.updateSkillBody(ATTACK, bodies.get(EUpateMcBodyType.skill), facing);
    this.setDeadBody(bodies.get(EUpateMcBodyType.dead), facing);
    bodies.clear();
  }

  clearPreMcBody(): void {
    dropAll(this.m_preUpdateBodyUp);
    dropAll(this.m_preUpdateBodyDown);
    this.m_startPreReplace = false;
    ticker.remove(this.checkPreBodysStatus, this);
  }

  /** Nothing is left of it to be seen, until it puts on new bodies. */
  protected undress(): void {
    this.resetBodys();
    this.isShadowVisiable(false);
    this.m_isFinishInit = false;
  }

  override playIdle(): void {
    super.playIdle();
    this.transPreBody();
  }

  override playRun(isForced = false): void {
    super.playRun(isForced);
    this.transPreBody();
  }

  setRemoveCallback(callback: ((actor: this) => void) | undefined): void {
    this.m_removeCallback = callback;
  }

  /** Told once. */
  protected finishPlayDead(): void {
    const { m_removeCallback: removed } = this;
    this.m_removeCallback = undefined;
    removed?.(this);
  }

  override destroy(): void {
    this.m_removeCallback = undefined;
    this.clearPreMcBody();
    super.destroy();
  }
}
