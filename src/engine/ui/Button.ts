import { Touch } from '../events/TouchEvent';
import { ticker } from '../time/Ticker';
import { Group } from './Group';
import { Label } from './Label';
import { Picture } from './Picture';

/** The pictures and letters of a button in its states. What a state lacks it takes from `up`. */
export interface ButtonLook {
  up?: string;
  down?: string;
  disabled?: string;
  /** Toggles that are on. */
  selected?: string;
  /** Text styles by state; letters are centred, `labelY` moves them down. */
  labelStyle?: string;
  selectedLabelStyle?: string;
  disabledLabelStyle?: string;
  labelY?: number;
  /** What its pictures keep free of letters at both sides: longer captions shrink. */
  labelMargin?: number;
}

/** Can be tapped. Shows a picture for each state, a caption and an icon. */
export class Button extends Group {
  readonly background = new Picture();
  readonly iconDisplay = new Picture();
  readonly labelDisplay = new Label();
  /** How far beyond its edges a finger still meets it: small buttons are for large fingers too. */
  touchMargin = 0;
  private looks: ButtonLook = {};
  private on = true;
  private pressed = false;
  private refusal: (() => boolean) | undefined;
  private isRefused = false;

  constructor() {
    super();
    this.touchEnabled = true;
    Object.assign(this.background, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.iconDisplay, { horizontalCenter: 0, verticalCenter: 0 });
    Object.assign(this.labelDisplay, { horizontalCenter: 0, verticalCenter: 0 });
    this.addChild(this.background);
    this.addChild(this.iconDisplay);
    this.addChild(this.labelDisplay);
    this.addEventListener(Touch.begin, this.press, this);
    for (const type of [Touch.end, Touch.cancel, Touch.releaseOutside]) this.addEventListener(type, this.letGo, this);
  }

  get look(): ButtonLook {
    return this.looks;
  }

  set look(look: ButtonLook) {
    this.looks = look;
    if (look.labelMargin !== undefined) this.labelMargin = look.labelMargin;
    this.refresh();
  }

  get label(): string {
    return this.labelDisplay.text;
  }

  set label(text: string) {
    this.labelDisplay.text = text;
  }

  /** Keeps captions that somebody else chooses inside: they shrink until they have this much room on both sides. */
  get labelMargin(): number | undefined {
    return this.labelDisplay.left;
  }

  set labelMargin(margin: number | undefined) {
    Object.assign(this.labelDisplay, { left: margin, right: margin, align: 'center', wraps: false, fits: margin !== undefined });
  }

  get icon(): Picture['source'] {
    return this.iconDisplay.source;
  }

  set icon(source: Picture['source']) {
    this.iconDisplay.source = source;
  }

  /** A disabled button gets no touches at all. */
  get enabled(): boolean {
    return this.on;
  }

  set enabled(value: boolean) {
    if (this.on === value) return;
    this.on = value;
    this.touchEnabled = value;
    this.touchChildren = value;
    this.pressed = false;
    this.refresh();
  }

  /**
   * While this is true the button looks disabled, and can still be tapped: what it asks for will be refused, and the player
   * hears why. It is looked at in every frame.
   */
  get refusedWhen(): (() => boolean) | undefined {
    return this.refusal;
  }

  set refusedWhen(refusal: (() => boolean) | undefined) {
    this.refusal = refusal;
    if (this.stage) this.addedToStage();
  }

  protected override addedToStage(): void {
    super.addedToStage();
    if (!this.refusal) return;
    ticker.add(this.lookForRefusal, this);
    this.lookForRefusal();
  }

  protected override removedFromStage(): void {
    super.removedFromStage();
    ticker.remove(this.lookForRefusal, this);
  }

  private lookForRefusal(): void {
    const isRefused = this.refusal?.() ?? false;
    if (isRefused === this.isRefused) return;
    this.isRefused = isRefused;
    this.refresh();
  }

  protected override coversPoint(x: number, y: number): boolean {
    const { touchMargin: margin, actualWidth, actualHeight } = this;
    return x >= -margin && y >= -margin && x < actualWidth + margin && y < actualHeight + margin;
  }

  private press(): void {
    this.pressed = true;
    this.refresh();
  }

  private letGo(): void {
    this.pressed = false;
    this.refresh();
  }

  protected get isSelected(): boolean {
    return false;
  }

  protected refresh(): void {
    const { look, isSelected, pressed } = this;
    const isOff = !this.on || this.isRefused;
    this.background.source = (isOff && look.disabled) || (isSelected && look.selected) || (pressed && look.down) || look.up;
    const style = (isOff && look.disabledLabelStyle) || (isSelected && look.selectedLabelStyle) || look.labelStyle;
    if (style) this.labelDisplay.styleName = style;
    this.labelDisplay.verticalCenter = look.labelY ?? 0;
  }
}
