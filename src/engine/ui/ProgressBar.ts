import { Group } from './Group';
import { Label } from './Label';
import { Picture } from './Picture';

/** Shows how far a value is between a minimum and a maximum. */
export class ProgressBar extends Group {
  readonly trackDisplay = new Picture();
  readonly fillDisplay = new Picture();
  readonly labelDisplay = new Label();
  private least = 0;
  private most = 100;
  private current = 0;
  private words: ((value: number, maximum: number) => string) | undefined = (value, maximum) => `${value}/${maximum}`;
  /** Free space between the track's rim and the fill. */
  private rim = 0;

  constructor() {
    super();
    Object.assign(this.trackDisplay, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.labelDisplay, { horizontalCenter: 0, verticalCenter: 0 });
    this.addChild(this.trackDisplay);
    this.addChild(this.fillDisplay);
    this.addChild(this.labelDisplay);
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
  get inset(): number {
    return this.rim;
  }
  set inset(value: number) {
    this.rim = value;
    this.refresh();
  }
  get minimum(): number {
    return this.least;
  }
  set minimum(value: number) {
    this.least = value;
    this.refresh();
  }
  get maximum(): number {
    return this.most;
  }
  set maximum(value: number) {
    this.most = value;
    this.refresh();
  }
  get value(): number {
    return this.current;
  }
  set value(value: number) {
    this.current = value;
    this.refresh();
  }

  /** Words for the label; none hides it. */
  get labelFunction(): ((value: number, maximum: number) => string) | undefined {
    return this.words;
  }
  set labelFunction(words: ((value: number, maximum: number) => string) | undefined) {
    this.words = words;
    this.refresh();
  }

  protected override sizeChanged(): void {
    this.refresh();
  }

  private refresh(): void {
    const span = this.most - this.least;
    const share = span > 0 ? Math.min(Math.max((this.current - this.least) / span, 0), 1) : 0;
    const { fillDisplay, rim } = this;
    const room = this.actualWidth - rim * 2;
    // A fill with round ends can't be narrower than these: they are pressed together.
    const { texture } = fillDisplay;
    const ends = texture?.grid ? texture.width - texture.grid.width : 0;
    const width = Math.max(room * share, Math.min(ends, room));
    fillDisplay.moveTo(rim, rim);
    fillDisplay.setSize(width, this.actualHeight - rim * 2);
    fillDisplay.scaleX = width > 0 ? (room * share) / width : 1;
    fillDisplay.visible = share > 0;
    this.labelDisplay.visible = this.words !== undefined;
    if (this.words) this.labelDisplay.text = this.words(this.current, this.most);
  }
}
