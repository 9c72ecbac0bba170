import { Sprite } from 'pixi.js';
import type { Rect } from '../display/Node';
import type { TextureUser } from '../display/Texture';
import { BaseEvent } from '../events/BaseEvent';
import type { ClipData, ClipFrame } from '../formats/clip';
import type { ClipFactory } from './ClipFactory';
import { PlayedNode } from './PlayedNode';

/** Raised when a counted play has shown its last frame. */
export const CLIP_COMPLETE = 'clipComplete';

/** Raised when the play head passes a mark inside a label. */
export class FrameLabelEvent extends BaseEvent {
  static readonly TYPE = 'frameLabel';

  constructor(readonly frameLabel: string) {
    super(FrameLabelEvent.TYPE);
  }
}

const NOTHING: ClipData = { frameRate: 24, frames: [], labels: [] };

/** A frame animation. A factory fills it. */
export class Clip extends PlayedNode implements TextureUser {
  private data = NOTHING;
  private factory: ClipFactory | undefined;
  /** Counted from 1, as labels and callers do. */
  private current = 1;
  private first = 1;
  private last = 0;
  private time = 0;
  /** Plays still to come; below 0 without end. */
  private plays = 0;
  private rate = NOTHING.frameRate;

  constructor() {
    super(new Sprite());
    this.showFrame();
  }

  /** @internal Without an animation it shows nothing. */
  fill(data = NOTHING, factory?: ClipFactory): void {
    this.factory?.texture.removeUser(this);
    this.data = data;
    this.factory = factory;
    this.rate = data.frameRate;
    this.current = this.first = 1;
    this.last = data.frames.length;
    factory?.texture.addUser(this);
    this.showFrame();
  }

  get totalFrames(): number {
    return this.data.frames.length;
  }

  get currentFrame(): number {
    return this.current;
  }

  get frameRate(): number {
    return this.rate;
  }

  set frameRate(rate: number) {
    this.rate = rate;
  }

  /**
   * Plays a label: `times` below 0 without end, 0 as once. Where there is nothing to play a counted play ends in the next
   * frame.
   */
  gotoAndPlay(label: string | number, times = -1): void {
    this.seek(label);
    this.plays = times === 0 ? 1 : times;
    this.time = 0;
    this.showFrame();
    this.run(true);
  }

  gotoAndStop(place: string | number): void {
    this.seek(place);
    this.showFrame();
    this.run(false);
  }

  private seek(place: string | number): void {
    if (typeof place === 'number') {
      this.current = Math.min(Math.max(place, 1), Math.max(this.totalFrames, 1));
      this.first = 1;
      this.last = this.totalFrames;
      return;
    }
    const label = this.data.labels.find(({ name }) => name === place);
    this.first = label?.first ?? 1;
    this.last = label?.last ?? 0;
    this.current = this.first;
  }

  /** Shows the last frame of what was played and stays there. */
  gotoLastFrame(): void {
    this.current = Math.max(this.last, 1);
    this.showFrame();
    this.run(false);
  }

  /** @internal */
  advance(elapsed: number): void {
    this.time += elapsed;
    const length = 1000 / (this.rate || 1);
    if (this.last < this.first) {
      this.finish();
      return;
    }
    let moved = false;
    while (this.running && this.time >= length) {
      this.time -= length;
      moved = true;
      if (this.current < this.last) {
        this.current++;
        this.tellMarks();
      } else if (this.plays > 0 && --this.plays === 0) {
        this.finish();
        return;
      } else {
        this.current = this.first;
        this.tellMarks();
      }
    }
    if (moved) this.showFrame();
  }

  private finish(): void {
    const counted = this.plays >= 0;
    this.showFrame();
    this.run(false);
    if (counted) this.dispatchEvent(new BaseEvent(CLIP_COMPLETE));
  }

  private tellMarks(): void {
    const { events } = this.data;
    if (events) for (const { name, frame } of events) if (frame === this.current) this.dispatchEvent(new FrameLabelEvent(name));
  }

  private get frame(): ClipFrame | undefined {
    return this.data.frames[this.current - 1];
  }

  /** @internal */
  textureReleased(): void {
    this.showFrame();
  }

  private showFrame(): void {
    const { frame } = this;
    const picture = frame && this.factory?.picture(frame);
    const sprite = this.view as Sprite;
    sprite.visible = this.visible && picture !== undefined;
    if (!picture) return;
    sprite.texture = picture;
    sprite.pivot.set(this.anchorOffsetX - frame!.x, this.anchorOffsetY - frame!.y);
  }

  protected override applyTransform(): void {
    super.applyTransform();
    const { frame } = this;
    if (frame) this.view.pivot.set(this.anchorOffsetX - frame.x, this.anchorOffsetY - frame.y);
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    this.showFrame();
  }

  /** The area that all frames together cover. */
  getBounds(): Rect {
    let left = Infinity,
      top = Infinity,
      right = -Infinity,
      bottom = -Infinity;
    for (const frame of this.data.frames) {
      const picture = this.factory?.picture(frame);
      if (!picture) continue;
      left = Math.min(left, frame.x);
      top = Math.min(top, frame.y);
      right = Math.max(right, frame.x + picture.orig.width);
      bottom = Math.max(bottom, frame.y + picture.orig.height);
    }
    return right < left ? { x: 0, y: 0, width: 0, height: 0 } : { x: left, y: top, width: right - left, height: bottom - top };
  }

  override destroy(): void {
    this.factory?.texture.removeUser(this);
    super.destroy();
  }
}
