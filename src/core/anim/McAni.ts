import { type Clip, CLIP_COMPLETE, FrameLabelEvent } from '../../engine/clips/Clip';
import { Node, type Rect } from '../../engine/display/Node';
import { removeTweens } from '../../engine/time/Tween';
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

/** Shows one frame clip of a file and remembers what to play until it has come. */
export class McAni extends Node {
  private m_curDataPath = '';
  private m_mcNode: Clip | undefined;
  private m_waitActName: string | undefined;
  private m_waitPlayTime = -1;
  private m_finishCb: (() => void) | undefined;
  private m_frameCb: ((event: FrameLabelEvent) => void) | undefined;
  private m_loadCb: ((success: boolean) => void) | undefined;

  constructor(dataPath?: string, texPath?: string, name?: string, itemType?: EResHttpItemType) {
    super();
    if (dataPath && texPath && name) this.loadMc(dataPath, texPath, name, itemType!);
  }

  loadMc(dataPath: string, texPath: string, name: string, itemType: EResHttpItemType): void {
    if (!dataPath || !texPath) return;
    this.reset();
    this.m_curDataPath = dataPath;
    McMgr.getInstance().createMcByUrl(dataPath, texPath, itemType, name, (clip) => this.finishLoad(clip), this);
  }

  private finishLoad(clip: Clip | undefined): void {
    if (clip) {
      clip.addEventListener(CLIP_COMPLETE, this.onComplete, this);
      clip.addEventListener(FrameLabelEvent.TYPE, this.onFrameLabel, this);
      this.m_mcNode = this.addChild(clip);
      const { m_waitActName: label, m_waitPlayTime: count } = this;
      this.m_waitActName = undefined;
      if (label) this.playAct(label, count);
    } else {
      this.m_curDataPath = '';
    }
    Schedule.getInstance().onceCall(LOAD_CALLBACK_DELAY, () => this.m_loadCb?.(clip !== undefined));
  }

  private onComplete(): void {
    this.m_finishCb?.();
  }

  private onFrameLabel(event: FrameLabelEvent): void {
    this.m_frameCb?.(event);
  }

  /** Plays the label now or when the clip has come; -1 without end. */
  playAct(label: string, count = -1): void {
    if (!label) return;
    if (this.m_mcNode) this.m_mcNode.gotoAndPlay(label, count);
    else {
      this.m_waitActName = label;
      this.m_waitPlayTime = count;
    }
  }

  stopAct(): void {
    this.m_mcNode?.stop();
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
    return this.m_mcNode !== undefined;
  }

  getMcBound(): Rect {
    return this.m_mcNode?.getBounds() ?? { x: 0, y: 0, width: 0, height: 0 };
  }

  private reset(): void {
    const { m_mcNode: clip, m_curDataPath: path } = this;
    if (clip) {
      removeTweens(clip);
      McMgr.getInstance().removeMc(clip, path);
    } else if (path) McMgr.getInstance().removeLoadMc(path, this);
    this.m_mcNode = undefined;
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
