import { type Armature, SkeletonCompleteEvent, SkeletonFrameEvent } from '../../engine/clips/Armature';
import { Node } from '../../engine/display/Node';
import { removeTweens, tween } from '../../engine/time/Tween';
import { BonesMgr } from './BonesMgr';

/** The animations of jointed actors. */
export const NBonesActNameGroup = {
  none: 'none',
  idle: 'stand',
  move: 'move',
  hit: 'hit',
  dead: 'dead',
  atk: 'attack1',
  skill: 'attack2',
} as const;

const RETRY_DELAY = 3000;

/** Shows one jointed figure, asks again when it can't be loaded, and remembers what to play until it has come. */
export class BonesAni extends Node {
  private m_curBonesDataUrl = '';
  private m_curTexDataUrl = '';
  private m_curTexUrl = '';
  private m_curBonesName = '';
  private m_bones: Armature | undefined;
  private m_waitAniName: string | undefined;
  private m_waitPlayTime = 0;
  private m_playScale = 1;
  private m_isLoadFailed = false;
  private m_room: { from: number; to: number } | undefined;
  bonesFrameCb: ((event: SkeletonFrameEvent) => void) | undefined;
  bonesCompleteCb: ((event: SkeletonCompleteEvent) => void) | undefined;
  bonesLoadedCb: (() => void) | undefined;

  constructor(bonesDataUrl?: string, texDataUrl?: string, texUrl?: string, name?: string) {
    super();
    if (bonesDataUrl && texDataUrl && texUrl && name) this.loadBones(bonesDataUrl, texDataUrl, texUrl, name);
  }

  loadBones(bonesDataUrl: string, texDataUrl: string, texUrl: string, name: string): void {
    if (!bonesDataUrl || !texDataUrl || !texUrl) return;
    this.reset();
    this.m_curBonesDataUrl = bonesDataUrl;
    this.m_curTexDataUrl = texDataUrl;
    this.m_curTexUrl = texUrl;
    this.m_curBonesName = name;
    this.loadBonesAgain();
  }

  private loadBonesAgain(): void {
    const { m_curBonesDataUrl: data, m_curTexDataUrl: atlas, m_curTexUrl: texture, m_curBonesName: name } = this;
    if (data) BonesMgr.getInstance().createBonesByUrl(data, atlas, texture, name, (armature) => this.finishLoad(armature), this);
  }

  private finishLoad(armature: Armature | undefined): void {
    this.m_isLoadFailed = !armature;
    if (!armature) {
      if (this.m_curBonesDataUrl) tween<Node>(this).wait(RETRY_DELAY).call(this.loadBonesAgain, this);
      return;
    }
    this.m_bones = this.addChildAt(armature, 0);
    armature.addEventListener(SkeletonCompleteEvent.TYPE, this.onComplete, this);
    armature.addEventListener(SkeletonFrameEvent.TYPE, this.onFrame, this);
    armature.timeScale = this.m_playScale;
    const { m_waitAniName: name, m_waitPlayTime: count } = this;
    this.m_waitAniName = undefined;
    if (name) this.playAni(name, count);
    this.bonesLoadedCb?.();
    this.stepAside();
  }

  private stepAside(): void {
    const { m_room: room, m_bones: bones } = this;
    if (!room || !bones) return;
    const { left, right } = bones.reach;
    this.x = Math.min(Math.max(0, room.from - left * this.scaleX), room.to - right * this.scaleX);
  }

  private onComplete(event: SkeletonCompleteEvent): void {
    this.bonesCompleteCb?.(event);
  }

  private onFrame(event: SkeletonFrameEvent): void {
    this.bonesFrameCb?.(event);
  }

  /** Plays from the beginning, now or when the figure has come; 0 without end. */
  playAni(name: string, count = 0): void {
    if (!name) return;
    if (this.m_bones) this.m_bones.play(name, count);
    else {
      this.m_waitAniName = name;
      this.m_waitPlayTime = count;
    }
  }

  isAniExist(name: string): boolean {
    return this.m_bones?.hasAnimation(name) ?? false;
  }

  get bonesPlayScale(): number {
    return this.m_playScale;
  }

  set bonesPlayScale(scale: number) {
    this.m_playScale = scale;
    if (this.m_bones) this.m_bones.timeScale = scale;
  }

  /**
   * Weapons and feathers end between these places of its parent: who reaches further from the parent's middle, where everybody
   * stands, steps aside.
   */
  set room(room: { from: number; to: number }) {
    this.m_room = room;
    this.stepAside();
  }

  get isFinishLoaded(): boolean {
    return this.m_bones !== undefined;
  }

  /** It couldn't be had so far; it goes on asking. */
  get isLoadFailed(): boolean {
    return this.m_isLoadFailed;
  }

  /** Nobody is there any more, nor on the way. */
  protected reset(): void {
    removeTweens(this);
    const { m_bones: armature, m_curBonesDataUrl: url } = this;
    if (armature) BonesMgr.getInstance().removeBones(armature, url);
    else if (url) BonesMgr.getInstance().removeLoadBones(url, this);
    this.m_bones = undefined;
    this.m_curBonesDataUrl = this.m_curTexDataUrl = this.m_curTexUrl = this.m_curBonesName = '';
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.reset();
    this.m_waitAniName = undefined;
    this.bonesFrameCb = this.bonesCompleteCb = undefined;
    super.destroy();
  }
}
