import { Clip, CLIP_COMPLETE, FrameLabelEvent } from '../../engine/clips/Clip';
import type { Rect } from '../../engine/display/Node';
import { whenBack } from '../../engine/resources/download';
import type { EResHttpItemType } from '../resources/NResMgrConst';
import { Schedule } from '../Schedule';
import { McMgr } from './McMgr';

/** The clips and states of actors that are drawn frame by frame. */
export const McActNameGroup = {
  none: 'none',
  /** The label that every body clip plays. */
  action: 'action',
  idle: 'idle',
  walk: 'walk',
  atk: 'atk',
  hit: 'hit',
  skill: 'skill',
  dead: 'dead',
} as const;

/** Callers learn of a load a moment after it, when they have set up the rest. */
const LOAD_CALLBACK_DELAY = 100;

/** A frame clip that fetches its file by itself, and remembers until then what to play. */
export class McAni extends Clip {
  private m_curDataPath = '';
  private m_status: 'none' | 'loaded' | 'failed' = 'none';
  private m_waitActName: string | undefined;
  private m_waitPlayTime = -1;
  private m_finishCb: (() => void) | undefined;
  private m_frameCb: ((event: FrameLabelEvent) => void) | undefined;
  private m_loadCb: ((success: boolean) => void) | undefined;

  constructor(dataPath?: string, texPath?: string, name?: string, itemType?: EResHttpItemType) {
    super();
    this.addEventListener(CLIP_COMPLETE, this.onComplete, this);
    this.addEventListener(FrameLabelEvent.TYPE, this.onFrameLabel, this);
    if (dataPath && texPath && name) this.loadMc(dataPath, texPath, name, itemType!);
  }

  loadMc(dataPath: string, texPath: string, name: string, itemType: EResHttpItemType): void {
    if (!dataPath || !texPath) return;
    this.reset();
    this.m_curDataPath = dataPath;
    const arrived = (clip: Clip | undefined) => {
      this.finishLoad(clip !== undefined);
      if (!clip) whenBack(askAgain);
    };
    const askAgain = () => {
      if (this.m_status === 'failed' && this.m_curDataPath === dataPath) this.loadMc(dataPath, texPath, name, itemType);
    };
    McMgr.getInstance().createMcByUrl(dataPath, texPath, itemType, name, arrived, this, this);
  }

  private finishLoad(success: boolean): void {
    this.m_status = success ? 'loaded' : 'failed';
    const { m_waitActName: label, m_waitPlayTime: count } = this;
    this.m_waitActName = undefined;
    if (label) this.playAct(label, count);
    Schedule.getInstance().onceCall(LOAD_CALLBACK_DELAY, () => this.m_loadCb?.(success));
  }

  private onComplete(): void {
    this.m_finishCb?.();
  }

  private onFrameLabel(event: FrameLabelEvent): void {
    this.m_frameCb?.(event);
  }

  /** Plays the label now or when the clip has come; -1 without end. One that can't be had is over at once. */
  playAct(label: string, count = -1): void {
    if (!label) return;
    // What plays without end goes on when a clip that was lost comes after all.
    const isOver = this.isMcExist || (this.isMcSettled && count >= 0);
    this.m_waitActName = isOver ? undefined : label;
    this.m_waitPlayTime = count;
    if (this.isMcSettled) this.gotoAndPlay(label, count);
  }

  stopAct(): void {
    this.stop();
  }

  set finishCallback(callback: (() => void) | undefined) {
    this.m_finishCb = callback;
  }

  set frameCallback(callback: ((event: FrameLabelEvent) => void) | undefined) {
    this.m_frameCb = callback;
  }

  set loadCallback(callback: ((success: boolean) => void) | undefined) {
    this.m_loadCb = callback;
  }

  get isMcExist(): boolean {
    return this.m_status === 'loaded';
  }

  /** It is there, or never will be. */
  get isMcSettled(): boolean {
    return this.m_status !== 'none';
  }

  getMcBound(): Rect {
    return this.getBounds();
  }

  private reset(): void {
    const { m_curDataPath: path } = this;
    if (this.isMcExist) {
      this.fill();
      McMgr.getInstance().returnMc(path);
    } else if (path) McMgr.getInstance().removeLoadMc(path, this);
    this.m_status = 'none';
    this.m_curDataPath = '';
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.reset();
    this.m_finishCb = this.m_frameCb = this.m_loadCb = undefined;
    this.m_waitActName = undefined;
    super.destroy();
  }
}
