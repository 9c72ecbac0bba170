import { EActorType, EMovieClipDir } from '../EntityConst';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { McActNameGroup, type McAni } from '../../core/anim/McAni';
import { PosData } from '../../core/utils/geometry';
import { Node } from '../../engine/display/Node';
import type { FrameLabelEvent } from '../../engine/clips/Clip';
import { tween } from '../../engine/time/Tween';
import { HpBar } from './HpBar';
import { MoveActor } from './MoveActor';

/** The frame of a strike in which it lands. */
const BLOW = '@normal';
/** Figures look along lines that rise and fall so much. */
const SLOPE = Math.PI / 6;
const FALL = { distance: 20, time: 100 };
const REACH = 70;
const NOTICE_Y = 10;
/** Turns blue into a dark plum, and steel into copper. */
const ENEMY_DYE = 0xe88a7c;

/** A figure that fights: its blows land, its life hangs above it, and it falls backwards. */
export class PlayerActor extends MoveActor {
  protected override m_actorType = EActorType.player;
  /** It stands against the player: its bar is red, and its clothes are dyed. Before it gets its bodies. */
  isEnemy = false;
  protected m_isCanUseSkill = true;
  private m_atkFrameCb: (() => void) | undefined;
  private m_topNode: Node | undefined;
  protected m_hpBar: HpBar | undefined;
  private m_noticeAni: AnimationNode | undefined;
  private m_hangupSkillId = 0;
  private m_hangupAtkValue = 0;

  protected override prepare(clip: McAni, name: string): void {
    super.prepare(clip, name);
    if (this.isEnemy) clip.tint = ENEMY_DYE;
    if (name.startsWith(McActNameGroup.skill)) clip.frameCallback = (event) => this.recvFrameEvent(event);
  }

  private recvFrameEvent({ frameLabel }: FrameLabelEvent): void {
    if (frameLabel === BLOW) this.m_atkFrameCb?.();
  }

  setAtkFrameCallback(callback: (() => void) | undefined): void {
    this.m_atkFrameCb = callback;
  }

  getIsCanUseSkill(): boolean {
    return this.m_isCanUseSkill;
  }

  // The owner keeps what it needs for a skirmish with the figure itself.
  setHangupSkillId(id: number): void {
    this.m_hangupSkillId = id;
  }

  getHangupSkillId(): number {
    return this.m_hangupSkillId;
  }

  setHangupAtkValue(value: number): void {
    this.m_hangupAtkValue = value;
  }

  getHangupAtkValue(): number {
    return this.m_hangupAtkValue;
  }

  // ---- Places around it

  /** So far ahead of it, where it looks; behind it with a negative distance. Nowhere before it has turned. */
  private ahead(distance: number): PosData | undefined {
    if (this.m_movieClipDir === EMovieClipDir.none) return undefined;
    const across = distance * Math.cos(SLOPE) * (this.dirIsRight() ? 1 : -1);
    const down = distance * Math.sin(SLOPE) * (this.getIsFront() ? 1 : -1);
    return new PosData(this.x + across, this.y + down);
  }

  /** Where an attacker stands. */
  getEnemyAtkPos(): PosData {
    return this.ahead(REACH) ?? new PosData();
  }

  backForDead(): void {
    const place = this.ahead(-FALL.distance);
    if (place) tween<Node>(this).to(place, FALL.time);
  }

  // ---- Above its head

  private get top(): Node {
    if (!this.m_topNode) {
      this.m_topNode = this.addChild(new Node());
      this.updateTopPos();
    }
    return this.m_topNode;
  }

  /** Over the dead it stays where it was. */
  private updateTopPos(): void {
    if (this.m_topNode && !this.getIsDead()) this.m_topNode.y = -this.getBodyBounds().height;
  }

  override updateBody(clip: McAni | undefined): void {
    super.updateBody(clip);
    this.updateTopPos();
  }

  setTopNodeVisible(visible: boolean): void {
    this.top.visible = visible;
  }

  setHpVisible(visible: boolean): void {
    if (!this.m_hpBar) {
      this.m_hpBar = this.top.addChild(new HpBar());
      this.m_hpBar.isEnemy = this.isEnemy;
    }
    this.m_hpBar.visible = visible;
    this.updateTopPos();
  }

  cutAllHp(): void {
    this.m_hpBar?.drainTo(0);
  }

  setNoticeAni(ani: AnimationNode | undefined): void {
    if (!ani) return;
    this.m_noticeAni?.destroy();
    this.m_noticeAni = this.top.addChild(ani);
    ani.y = NOTICE_Y;
  }

  setNoticeAniVisible(visible: boolean): void {
    if (this.m_noticeAni) this.m_noticeAni.visible = visible;
  }
}
