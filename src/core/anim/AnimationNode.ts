import { type Clip, CLIP_COMPLETE } from '../../engine/clips/Clip';
import { Node } from '../../engine/display/Node';
import { whenBack } from '../../engine/resources/download';
import { ticker } from '../../engine/time/Ticker';
import { removeTweens, tween } from '../../engine/time/Tween';
import { EResHttpItemType } from '../resources/NResMgrConst';
import { PosData, TwVector } from '../utils/geometry';
import { McMgr } from './McMgr';

/** Effect files hold one clip whose frames carry this label. */
const RUN = 'run';

/** An effect: loads its clip, plays it now or after a delay, hides it when it isn't playing, and tells when it ended. */
export class AnimationNode extends Node {
  private m_curDataPath = '';
  private m_movieClip: Clip | undefined;
  private m_isLoadFailed = false;
  private m_isPlayAfterLoad = false;
  private m_playTimes = 1;
  private m_playDelay = 0;
  private m_mvScaleX = 1;
  private m_mvScaleY = 1;
  private m_mvOffsetX = 0;
  private m_mvOffsetY = 0;
  private m_origFrameRate = 1;
  private m_playScale = 1;
  private m_isTouch = false;
  private m_isUpChild = true;
  private m_back_fun: (() => void) | undefined;

  constructor(private m_isAllowVisible = true) {
    super();
  }

  initAniByUrl(dataPath: string, texPath: string, name: string, itemType = EResHttpItemType.uiEft): void {
    if (!dataPath || !texPath || !name) return;
    this.reset();
    this.m_curDataPath = dataPath;
    const arrived = (clip: Clip | undefined) => {
      this.finishLoad(clip);
      if (!clip) whenBack(askAgain);
    };
    const askAgain = () => {
      if (this.m_isLoadFailed && this.m_curDataPath === dataPath) this.initAniByUrl(dataPath, texPath, name, itemType);
    };
    McMgr.getInstance().createMcByUrl(dataPath, texPath, itemType, name, arrived, this);
  }

  private finishLoad(clip: Clip | undefined): void {
    if (!clip) {
      this.m_isLoadFailed = true;
      if (this.m_isPlayAfterLoad) this.endUnplayable();
      return;
    }
    clip.addEventListener(CLIP_COMPLETE, this.onPlayEnd, this);
    this.m_movieClip = this.addChild(clip);
    if (this.m_isAllowVisible) clip.visible = false;
    if (this.m_isPlayAfterLoad) {
      this.m_isPlayAfterLoad = false;
      const delay = this.m_playDelay;
      this.m_playDelay = 0;
      this.playAni(this.m_playTimes, delay);
    }
    this.setMcScale(this.m_mvScaleX, this.m_mvScaleY);
    this.setOffset(this.m_mvOffsetX, this.m_mvOffsetY);
    this.isTouch = this.m_isTouch;
    this.m_origFrameRate = clip.frameRate;
    this.aniPlayScale = this.m_playScale;
  }

  /** Whoever waits for the end of a counted play must not wait for ever: it ends in the next frame. */
  private endUnplayable(): void {
    if (this.m_playTimes >= 0) ticker.add(this.endUnplayed, this);
  }

  private endUnplayed(): void {
    ticker.remove(this.endUnplayed, this);
    if (!this.m_isLoadFailed) return;
    this.m_isPlayAfterLoad = false;
    this.m_back_fun?.();
  }

  /** -1 without end. Until the clip has come the request is remembered; the delay then runs from its arrival. */
  playAni(count = 1, delay = 0): void {
    const clip = this.m_movieClip;
    if (!clip || delay > 0) this.m_playTimes = count;
    if (!clip) {
      this.m_isPlayAfterLoad = true;
      this.m_playDelay = delay;
      if (this.m_isLoadFailed) this.endUnplayable();
    } else if (delay > 0) tween<Node>(this).wait(delay).call(this.playDelayed, this);
    else {
      if (this.m_isAllowVisible) clip.visible = true;
      clip.gotoAndPlay(RUN, count);
    }
  }

  private playDelayed(): void {
    const clip = this.m_movieClip;
    if (!clip) return;
    clip.visible = true;
    clip.gotoAndPlay(RUN, this.m_playTimes);
  }

  private onPlayEnd(): void {
    const clip = this.m_movieClip!;
    if (this.m_isAllowVisible) clip.visible = false;
    clip.gotoLastFrame();
    this.m_back_fun?.();
  }

  stopAni(): void {
    this.m_movieClip?.stop();
  }

  resetFirstFrame(): void {
    this.m_movieClip?.gotoAndStop(RUN);
  }

  setOffset(x = 0, y = 0): void {
    this.m_mvOffsetX = x;
    this.m_mvOffsetY = y;
    this.m_movieClip?.moveTo(x, y);
  }

  setMcScale(scaleX: number, scaleY: number): void {
    this.m_mvScaleX = scaleX;
    this.m_mvScaleY = scaleY;
    if (!this.m_movieClip) return;
    this.m_movieClip.scaleX = scaleX;
    this.m_movieClip.scaleY = scaleY;
  }

  /** The direction to a point of the parent, as `getAngle` counts it. */
  getRotateByPos(x: number, y: number): number | undefined {
    const clip = this.m_movieClip;
    return clip && TwVector.getAngle(new PosData(clip.x - (x - this.x), clip.y - (y - this.y)));
  }

  setMcRotate(angle: number): void {
    if (this.m_movieClip) this.m_movieClip.rotation = angle;
  }

  /** Moves the clip until it stands over a point of the parent. */
  startMoveTween(target: PosData, delay: number, duration: number): void {
    const clip = this.m_movieClip;
    if (clip)
      tween<Node>(clip)
        .wait(delay)
        .to({ x: target.x - this.x, y: target.y - this.y }, duration);
  }

  setMovieVisible(visible: boolean): void {
    if (this.m_movieClip) this.m_movieClip.visible = visible;
  }

  setIsAllowAutoVisible(allowed: boolean): void {
    this.m_isAllowVisible = allowed;
  }

  /** Called at the end of every counted play. */
  setBackFun(callback: (() => void) | undefined): void {
    this.m_back_fun = callback;
  }

  isLoadFinish(): boolean {
    return this.m_movieClip !== undefined;
  }

  setParentEx(parent: Node | undefined): void {
    parent?.addChildAt<Node>(this, this.m_isUpChild ? parent.numChildren : 0);
  }

  get isTouch(): boolean {
    return this.m_isTouch;
  }

  set isTouch(value: boolean) {
    this.m_isTouch = value;
    this.touchEnabled = value;
    this.touchChildren = value;
    if (this.m_movieClip) this.m_movieClip.touchEnabled = value;
  }

  get isUpChild(): boolean {
    return this.m_isUpChild;
  }

  set isUpChild(value: boolean) {
    this.m_isUpChild = value;
  }

  setFrameRate(rate: number): void {
    if (this.m_movieClip) this.m_movieClip.frameRate = rate;
  }

  getFrameRate(): number | undefined {
    return this.m_movieClip?.frameRate;
  }

  get aniPlayScale(): number {
    return this.m_playScale;
  }

  /** How much faster than drawn it plays. */
  set aniPlayScale(scale: number) {
    this.m_playScale = scale;
    this.setFrameRate(this.m_origFrameRate * scale);
  }

  private reset(): void {
    const { m_movieClip: clip, m_curDataPath: path } = this;
    if (clip) {
      removeTweens(clip);
      McMgr.getInstance().removeMc(clip, path);
    } else if (path) McMgr.getInstance().removeLoadMc(path, this);
    this.m_movieClip = undefined;
    this.m_curDataPath = '';
    this.m_origFrameRate = 1;
    this.m_isLoadFailed = false;
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.m_back_fun = undefined;
    ticker.remove(this.endUnplayed, this);
    this.reset();
    super.destroy();
  }
}
