import type { TouchOwner } from '../display/TouchInput';
import { BaseEvent } from '../events/BaseEvent';
import { Touch, type TouchEvent } from '../events/TouchEvent';
import { Group } from './Group';
import { Picture } from './Picture';
import { CHANGE } from './Toggle';

/** Picks a whole number by dragging a thumb along a track. */
export class Slider extends Group implements TouchOwner {
  readonly trackDisplay = new Picture();
  readonly fillDisplay = new Picture();
  readonly thumbDisplay = new Picture();
  private least = 0;
  private most = 10;
  private current = 0;

  constructor() {
    super();
    this.touchEnabled = true;
    Object.assign(this.trackDisplay, { left: 0, right: 0, verticalCenter: 0 });
    Object.assign(this.fillDisplay, { left: 0, verticalCenter: 0 });
    Object.assign(this.thumbDisplay, { verticalCenter: 0 });
    this.addChild(this.trackDisplay);
    this.addChild(this.fillDisplay);
    this.addChild(this.thumbDisplay);
    this.addEventListener(Touch.begin, this.grab, this);
  }

  get track(): Picture['source'] {
    return this.trackDisplay.source;
  }
  set track(source: Picture['source']) {
    this.trackDisplay.source = source;
  }
  get fill(): Picture['source'] {
    return this.fillDisplay.source;
  }
  set fill(source: Picture['source']) {
    this.fillDisplay.source = source;
  }
  get thumb(): Picture['source'] {
    return this.thumbDisplay.source;
  }
  set thumb(source: Picture['source']) {
    this.thumbDisplay.source = source;
  }
  get minimum(): number {
    return this.least;
  }
  set minimum(value: number) {
    this.least = value;
    this.value = this.current;
  }
  get maximum(): number {
    return this.most;
  }
  set maximum(value: number) {
    this.most = value;
    this.value = this.current;
  }
  get value(): number {
    return this.current;
  }
  set value(value: number) {
    this.current = Math.min(Math.max(Math.round(value), this.least), Math.max(this.most, this.least));
    this.refresh();
  }

  protected override sizeChanged(): void {
    this.refresh();
  }

  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    this.refresh();
  }

  private refresh(): void {
    const span = this.most - this.least;
    const share = span > 0 ? (this.current - this.least) / span : 0;
    const thumb = this.thumbDisplay.width;
    const at = (this.actualWidth - thumb) * share;
    this.thumbDisplay.x = at;
    this.fillDisplay.width = at + thumb / 2;
  }

  private grab(event: TouchEvent): void {
    this.stage?.touch.takeOver(this);
    this.touchMoved(event.stageX, event.stageY);
  }

  touchMoved(stageX: number, stageY: number): void {
    const thumb = this.thumbDisplay.width;
    const room = Math.max(this.actualWidth - thumb, 1);
    const before = this.current;
    this.value = this.least + ((this.globalToLocal(stageX, stageY).x - thumb / 2) / room) * (this.most - this.least);
    if (this.current !== before) this.dispatchEvent(new BaseEvent(CHANGE));
  }

  touchReleased(): void {}
  touchLost(): void {}
}
