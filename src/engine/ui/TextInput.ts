import { BaseEvent } from '../events/BaseEvent';
import { Touch } from '../events/TouchEvent';
import { pageOverlay, pageRectOf } from '../app';
import { RESIZE } from './Component';
import { Group } from './Group';
import { Label } from './Label';
import { Picture } from './Picture';
import { CHANGE } from './Toggle';

/** Raised when more was to be written than fits. */
export const FULL = 'full';

const INPUT_METHOD = 229;

/**
 * A field that the player writes into. While it is being written in, a field of the page lies over it, so that the
 * phone's own keyboard and every input method work.
 */
export class TextInput extends Group {
  readonly background = new Picture();
  readonly textDisplay = new Label();
  readonly promptDisplay = new Label();
  /** 0 sets no limit. */
  maxChars = 0;
  multiline = false;
  password = false;
  /** Free space between rim and text. */
  padding = 14;
  private content = '';
  /** Cuts off what a long text has before and behind the part that is seen. */
  private readonly sight = new Group();
  /** How far the text has moved on, along its line or over its lines. */
  private scrolled = 0;
  private field: HTMLInputElement | HTMLTextAreaElement | undefined;

  constructor() {
    super();
    this.touchEnabled = true;
    Object.assign(this.background, { left: 0, right: 0, top: 0, bottom: 0 });
    this.addChild(this.background);
    this.addChild(this.promptDisplay);
    this.addChild(this.sight);
    this.sight.addChild(this.textDisplay);
    this.promptDisplay.fits = true;
    this.textDisplay.addEventListener(RESIZE, this.invalidateLayout, this);
    this.addEventListener(Touch.tap, this.focus, this);
  }

  get text(): string {
    return this.content;
  }

  set text(value: string) {
    this.content = this.maxChars ? [...value].slice(0, this.maxChars).join('') : value;
    if (this.field && this.field.value !== this.content) this.field.value = this.content;
    // Whoever goes on writing does so behind the end.
    this.scrolled = this.multiline ? 0 : Infinity;
    this.refresh();
  }

  /** Takes the text as a whole, or not at all. */
  offer(text: string): boolean {
    const fits = this.excessOf(text) <= 0;
    if (fits) this.text = text;
    else this.dispatchEvent(new BaseEvent(FULL));
    return fits;
  }

  private excessOf(text: string): number {
    return this.maxChars ? [...text].length - this.maxChars : 0;
  }

  get prompt(): string {
    return this.promptDisplay.text;
  }
  set prompt(text: string) {
    this.promptDisplay.text = text;
  }
  get source(): Picture['source'] {
    return this.background.source;
  }
  set source(source: Picture['source']) {
    this.background.source = source;
  }
  get textStyle(): string | undefined {
    return this.textDisplay.styleName;
  }
  set textStyle(name: string | undefined) {
    this.textDisplay.styleName = name;
  }
  get promptStyle(): string | undefined {
    return this.promptDisplay.styleName;
  }
  set promptStyle(name: string | undefined) {
    this.promptDisplay.styleName = name;
  }

  private refresh(): void {
    this.textDisplay.text = this.password ? '•'.repeat([...this.content].length) : this.content;
    this.textDisplay.visible = !this.field;
    this.promptDisplay.visible = !this.field && !this.content;
  }

  protected override arrange(width: number, height: number): void {
    const { sight, textDisplay, promptDisplay, multiline, padding } = this;
    const room = { width: width - padding * 2, height: height - padding };
    for (const part of [promptDisplay, sight]) {
      part.setSize(room.width, room.height);
      part.moveTo(padding, padding / 2);
    }
    promptDisplay.wraps = textDisplay.wraps = multiline;
    promptDisplay.verticalAlign = multiline ? 'top' : 'middle';
    textDisplay.width = multiline ? room.width : undefined;
    const hidden = Math.max(multiline ? textDisplay.height - room.height : textDisplay.width - room.width, 0);
    const shift = Math.min(this.scrolled, hidden);
    textDisplay.moveTo(multiline ? 0 : -shift, multiline ? -shift : Math.round((room.height - textDisplay.height) / 2));
    sight.clipRect = hidden ? { x: 0, y: 0, ...room } : undefined;
    super.arrange(width, height);
  }

  /** Opens the keyboard. Browsers allow it only within a touch. */
  focus(): void {
    const overlay = pageOverlay();
    if (this.field || !overlay) return;
    const field = (this.field = document.createElement(this.multiline ? 'textarea' : 'input'));
    if (field instanceof HTMLInputElement) field.type = this.password ? 'password' : 'text';
    field.value = this.content;
    field.setAttribute('autocomplete', 'off');
    // A phone would write another account's name than the one that was typed on a computer.
    field.setAttribute('autocapitalize', 'off');
    this.placeField(field);
    field.addEventListener('input', () => {
      // While an input method composes, its unfinished letters don't count yet.
      if (!(field as HTMLInputElement & { composing?: boolean }).composing) this.typed(field.value);
    });
    field.addEventListener('compositionstart', () => Object.assign(field, { composing: true }));
    field.addEventListener('compositionend', () => {
      Object.assign(field, { composing: false });
      this.typed(field.value);
    });
    field.addEventListener('keydown', (event) => {
      const { key, isComposing, keyCode } = event as KeyboardEvent;
      // An input method's own keys have this code; Safari sends the one that ends a word when it no longer composes.
      if (!this.multiline && key === 'Enter' && !isComposing && keyCode !== INPUT_METHOD) field.blur();
    });
    field.addEventListener('blur', () => {
      // The player looks into another window: the browser gives the keyboard back to this field.
      if (document.activeElement !== field) this.finish();
    });
    overlay.append(field);
    field.focus();
    this.refresh();
  }

  private placeField(field: HTMLElement): void {
    const { x, y, width, height } = pageRectOf(this);
    const scale = height / (this.actualHeight || 1);
    const {
      textDisplay: { size, colour },
    } = this;
    Object.assign(field.style, {
      position: 'absolute',
      left: `${x}px`,
      top: `${y}px`,
      width: `${width}px`,
      height: `${height}px`,
      boxSizing: 'border-box',
      padding: `${this.multiline ? (this.padding / 2) * scale : 0}px ${this.padding * scale}px`,
      margin: '0',
      border: 'none',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      color: colour,
      caretColor: colour,
      font: `500 ${size * scale}px Sans, sans-serif`,
      pointerEvents: 'auto',
    });
  }

  private typed(value: string): void {
    const before = this.content;
    const { field } = this;
    const excess = this.excessOf(value);
    if (field && excess > 0) {
      // What is new stands before the cursor: what was there stays.
      const end = field.selectionEnd ?? value.length;
      const kept = [...value.slice(0, end)].slice(0, -excess).join('');
      value = kept + value.slice(end);
      field.value = value;
      field.setSelectionRange(kept.length, kept.length);
      this.dispatchEvent(new BaseEvent(FULL));
    }
    this.text = value;
    if (this.content !== before) this.dispatchEvent(new BaseEvent(CHANGE));
  }

  /** How far the text has moved on for the cursor. */
  private placeOf(field: HTMLInputElement | HTMLTextAreaElement): number {
    if (this.multiline) return (field.scrollTop * this.actualHeight) / field.clientHeight;
    const before = this.textDisplay.text.slice(0, field.selectionEnd ?? undefined);
    return Math.max(this.textDisplay.widthOf(before) - this.sight.width, 0);
  }

  private finish(): void {
    const { field } = this;
    if (!field) return;
    this.field = undefined;
    this.scrolled = this.placeOf(field);
    field.remove();
    if (this.destroyed) return;
    this.refresh();
    this.invalidateLayout();
  }

  protected override removedFromStage(): void {
    this.finish();
  }
}
