import { Sprite } from 'pixi.js';
import { reportError } from '../errors';
import type { TouchEvent } from '../events/TouchEvent';
import { Touch } from '../events/TouchEvent';
import { BaseEvent } from '../events/BaseEvent';
import { DrawnText } from '../text/drawText';
import { fontsReady } from '../text/fonts';
import { fontOf, forgetWidths, layoutText, type TextBlock } from '../text/layoutText';
import type { TextRun } from '../text/markup';
import { offTextResolution, onTextResolution, textResolution } from '../text/resolution';
import { mayBeTextStyle, resolveTextStyle, type TextStyle } from '../text/TextStyle';
import { Component } from './Component';

/** Raised by a label when a link in it is tapped. */
export class LinkEvent extends BaseEvent {
  static readonly TYPE = 'link';

  constructor(readonly text: string) {
    super(LinkEvent.TYPE);
  }
}

/** Raised by a label when its letters have new places, also within the same size: what lies in its gaps follows. */
export const LAID_OUT = 'laidOut';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** So much of their size letters reach above the baseline with their middle. */
const LETTER_MIDDLE = 0.36;
/** Text that is too long for its box is shrunk at most to this share of its size, then cut with an ellipsis. */
const SMALLEST = 0.6;

/**
 * Shows text. It is as large as its letters, wraps at a fixed width or `maxWidth`, and with `fits` stays inside its
 * fixed box, whatever a player or the server sends.
 */
export class Label extends Component {
  private content: readonly TextRun[] = [];
  private plainText = '';
  private isRich = false;
  private named: string | undefined;
  private own: Partial<TextStyle> | undefined;
  private style: TextStyle | undefined;
  private alignment: Align = 'left';
  private vertical: VerticalAlign = 'top';
  private widest: number | undefined;
  private breaks = true;
  private staysInside = false;
  private drawn: DrawnText | undefined;
  private block: TextBlock | undefined;
  private blockWidth = 0;
  /** The style in use: smaller than asked where the text had to shrink. */
  private usedStyle: TextStyle | undefined;

  constructor(text = '') {
    super(new Sprite());
    this.text = text;
  }

  // ---- Content

  get text(): string {
    return this.plainText;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.plainText && this.content.length <= 1 && !this.isRich) return;
    this.plainText = text;
    this.content = text ? [{ text }] : [];
    this.isRich = false;
    this.changed();
  }

  /** Text with its own styles and links, as `parseMarkup` gives it. */
  get runs(): readonly TextRun[] {
    return this.content;
  }

  set runs(runs: readonly TextRun[]) {
    this.content = runs;
    this.plainText = runs.map(({ text }) => text).join('');
    this.isRich = true;
    this.touchEnabled = this.touchEnabled || runs.some(({ link }) => link !== undefined);
    if (this.touchEnabled && !this.hasEventListener(Touch.tap)) this.addEventListener(Touch.tap, this.tapped, this);
    this.changed();
  }

  private tapped(event: TouchEvent): void {
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    const link = this.linkAt(x, y);
    if (link) this.dispatchEvent(new LinkEvent(link));
  }

  /** The link under a point of the label. */
  linkAt(x: number, y: number): string | undefined {
    if (!this.block) return undefined;
    const top = this.blockTop;
    const line = this.block.lines.find((one) => y >= one.y + top && y < one.y + top + one.height);
    return line?.fragments.find((one) => x >= one.x && x < one.x + one.width)?.link;
  }

  /** The middles of the gaps that its runs leave, level with the letters beside them. */
  get gaps(): { x: number; y: number }[] {
    if (!this.block) this.layOut();
    const rise = this.look.size * LETTER_MIDDLE - this.blockTop;
    return this.block!.lines.flatMap(({ fragments, baseline }) =>
      fragments.flatMap(({ isGap, x, width }) => (isGap ? { x: x + width / 2, y: baseline - rise } : [])),
    );
  }

  // ---- Looks

  get styleName(): string | undefined {
    return this.named;
  }

  set styleName(name: string | undefined) {
    if (this.named === name) return;
    this.named = name;
    this.restyle();
  }

  private overrule(part: Partial<TextStyle>): void {
    if ((Object.keys(part) as (keyof TextStyle)[]).every((key) => part[key] === this.own?.[key])) return;
    this.own = { ...this.own, ...part };
    this.restyle();
  }

  private restyle(): void {
    this.style = undefined;
    this.changed();
  }

  private get look(): TextStyle {
    if (!this.style && this.named && !mayBeTextStyle(this.named)) {
      reportError(new Error(`there is no text style "${this.named}"`), this.describe());
    }
    return (this.style ??= resolveTextStyle(this.named, this.own));
  }

  get size(): number {
    return this.look.size;
  }
  set size(size: number) {
    this.overrule({ size });
  }
  get colour(): string {
    return this.look.colour;
  }
  set colour(colour: string) {
    this.overrule({ colour });
  }
  get face(): string {
    return this.look.face;
  }
  set face(face: string) {
    this.overrule({ face });
  }
  get weight(): number {
    return this.look.weight;
  }
  set weight(weight: number) {
    this.overrule({ weight });
  }
  get outline(): string {
    return this.look.outline;
  }
  set outline(outline: string) {
    this.overrule({ outline });
  }
  get outlineWidth(): number {
    return this.look.outlineWidth;
  }
  set outlineWidth(outlineWidth: number) {
    this.overrule({ outlineWidth });
  }
  get lineSpacing(): number {
    return this.look.lineSpacing;
  }
  set lineSpacing(lineSpacing: number) {
    this.overrule({ lineSpacing });
  }
  get letterSpacing(): number {
    return this.look.letterSpacing;
  }
  set letterSpacing(letterSpacing: number) {
    this.overrule({ letterSpacing });
  }

  get align(): Align {
    return this.alignment;
  }
  set align(align: Align) {
    if (align !== this.alignment) {
      this.alignment = align;
      this.changed();
    }
  }
  get verticalAlign(): VerticalAlign {
    return this.vertical;
  }
  set verticalAlign(align: VerticalAlign) {
    this.vertical = align;
    this.applyTransform();
  }
  get maxWidth(): number | undefined {
    return this.widest;
  }
  set maxWidth(width: number | undefined) {
    if (width !== this.widest) {
      this.widest = width;
      this.changed();
    }
  }
  /** False keeps everything on one line. */
  get wraps(): boolean {
    return this.breaks;
  }
  set wraps(value: boolean) {
    if (value !== this.breaks) {
      this.breaks = value;
      this.changed();
    }
  }
  /** Shrinks, then cuts, what doesn't fit the fixed width and height. */
  get fits(): boolean {
    return this.staysInside;
  }
  set fits(value: boolean) {
    if (value !== this.staysInside) {
      this.staysInside = value;
      this.changed();
    }
  }

  // ---- Layout and drawing

  private changed(): void {
    this.block = undefined;
    this.invalidateSize();
  }

  /** The width at which lines break. */
  private get room(): number {
    const fixed = this.explicitWidth ?? (this.actualWidth && this.isStretched ? this.actualWidth : undefined);
    return this.breaks ? (fixed ?? this.widest ?? Infinity) : Infinity;
  }

  private get isStretched(): boolean {
    return (this.left !== undefined && this.right !== undefined) || this.percentWidth !== undefined;
  }

  protected override measure() {
    this.layOut();
    return { width: Math.ceil(this.block!.width), height: Math.ceil(this.block!.height) };
  }

  protected override sizeChanged(width: number): void {
    const followsBox = this.alignment !== 'left' || this.isStretched || this.staysInside;
    if (this.block && this.blockWidth !== width && followsBox) this.changed();
    else this.applyTransform();
  }

  protected override arrange(): void {
    if (!this.block) this.layOut();
    this.paint();
    if (this.hasEventListener(LAID_OUT)) this.dispatchEvent(new BaseEvent(LAID_OUT));
  }

  private layOut(): void {
    const { look } = this;
    const room = this.room;
    const box = this.explicitWidth ?? (this.isStretched ? this.actualWidth : 0);
    let style = look;
    let runs = this.content;
    let block = layoutText(runs, style, room, this.alignment);
    if (this.staysInside && box) {
      const height = this.explicitHeight ?? Infinity;
      const tooLarge = (one: TextBlock) => one.width > box + 0.5 || one.height > height + 0.5;
      for (let share = 0.9; tooLarge(block) && share >= SMALLEST; share -= 0.1) {
        const scaled = (size: number) => Math.round(size * share);
        style = { ...look, size: scaled(look.size) };
        // Words that have a size of their own shrink with the rest.
        runs = this.content.map((run) => (run.size ? { ...run, size: scaled(run.size) } : run));
        block = layoutText(runs, style, room, this.alignment);
      }
      while (tooLarge(block) && runs.length) {
        runs = shorter(runs);
        block = layoutText(runs, style, room, this.alignment);
      }
    }
    const line = Math.max(box, block.width);
    if (this.alignment !== 'left' && box) {
      const push = (line - block.width) * (this.alignment === 'center' ? 0.5 : 1);
      for (const { fragments } of block.lines) for (const fragment of fragments) fragment.x += push;
    }
    this.block = block;
    this.blockWidth = this.actualWidth;
    this.usedStyle = style;
    this.invalidateLayout();
  }

  private paint(): void {
    const sprite = this.view as Sprite;
    if (!this.content.length) {
      sprite.visible = false;
      return;
    }
    const style = this.usedStyle!;
    const block = this.block!;
    fontsReady(style.face, style.weight, this.plainText, this.fontsCame);
    const right = Math.max(0, ...block.lines.flatMap(({ fragments }) => fragments.map(({ x, width }) => x + width)));
    const before = this.drawn;
    this.drawn = DrawnText.get(block, style, right, textResolution());
    before?.giveBack();
    sprite.texture = this.drawn.texture;
    if (!before) onTextResolution(this.redraw);
    sprite.visible = this.visible;
    this.applyTransform();
  }

  private readonly redraw = (): void => {
    if (this.block) this.invalidateLayout();
  };

  private readonly fontsCame = (): void => {
    if (this.destroyed) return;
    forgetWidths();
    DrawnText.forgetAll();
    this.changed();
  };

  private get blockTop(): number {
    const spare = this.actualHeight - (this.block?.height ?? 0);
    return this.vertical === 'top' ? 0 : Math.round(this.vertical === 'middle' ? spare / 2 : spare);
  }

  /** The drawn picture begins a little outside the block, for outlines. */
  protected override applyTransform(): void {
    const { view, drawn } = this;
    const margin = drawn?.margin ?? 0;
    view.position.set(this.x, this.y);
    view.scale.set(this.scaleX, this.scaleY);
    view.pivot.set(this.anchorOffsetX + margin, this.anchorOffsetY + margin - this.blockTop);
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    this.view.visible = value && this.content.length > 0;
  }

  /** The width that a text would take on one line of this label. */
  widthOf(text: string): number {
    return layoutText([{ text }], this.look, Infinity, 'left').width;
  }

  override destroy(): void {
    offTextResolution(this.redraw);
    super.destroy();
    this.drawn?.giveBack();
    this.drawn = undefined;
  }

  /** @internal For messages to developers. */
  get font(): string {
    return fontOf(this.look);
  }
}

/** One letter less, and an ellipsis instead. */
function shorter(runs: readonly TextRun[]): TextRun[] {
  const kept = runs.map((run) => ({ ...run }));
  const last = kept[kept.length - 1];
  last.text = [...last.text.replace(/…$/, '')].slice(0, -1).join('');
  if (last.text) last.text += '…';
  else kept.pop();
  return kept;
}
