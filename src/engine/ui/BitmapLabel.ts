import { Container, Sprite } from 'pixi.js';
import { BitmapFont } from '../text/BitmapFont';
import { findAsset } from './assets';
import { Component } from './Component';

/** Shows numbers in drawn letters: fast enough for counters that run and damage that flies. */
export class BitmapLabel extends Component {
  private letters: BitmapFont | undefined;
  private wantedFont: BitmapFont | string | undefined;
  private content = '';
  private spacing: number | undefined;
  private readonly row = new Container();
  private textAlign: 'left' | 'center' | 'right' = 'left';

  constructor() {
    super();
    this.view.addChild(this.row);
  }

  get text(): string {
    return this.content;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.content) return;
    this.content = text;
    this.rebuild();
  }

  /** A font, or the key of one. */
  get font(): BitmapFont | string | undefined {
    return this.wantedFont;
  }

  set font(font: BitmapFont | string | undefined) {
    this.wantedFont = font;
    if (typeof font !== 'string') this.useFont(font);
    else {
      findAsset(font, this, (asset) => {
        if (this.wantedFont === font && !this.destroyed) this.useFont(asset instanceof BitmapFont ? asset : undefined);
      });
    }
  }

  private useFont(font: BitmapFont | undefined): void {
    this.letters = font;
    this.rebuild();
  }

  get letterSpacing(): number | undefined {
    return this.spacing;
  }

  set letterSpacing(value: number | undefined) {
    this.spacing = value;
    this.rebuild();
  }

  get align(): 'left' | 'center' | 'right' {
    return this.textAlign;
  }

  set align(align: 'left' | 'center' | 'right') {
    this.textAlign = align;
    this.invalidateLayout();
  }

  private rebuild(): void {
    const { row, letters } = this;
    let at = 0;
    let used = 0;
    for (const letter of letters ? this.content : '') {
      const texture = letters!.get(letter);
      if (!texture) continue;
      const sprite = (row.children[used] as Sprite | undefined) ?? row.addChild(new Sprite());
      sprite.texture = texture.pixi;
      sprite.x = at;
      sprite.visible = true;
      at += texture.width + (this.spacing ?? letters!.letterSpacing);
      used++;
    }
    while (row.children.length > used) row.removeChildAt(used).destroy();
    this.invalidateSize();
    this.invalidateLayout();
  }

  protected override measure() {
    const { letters, row } = this;
    const last = row.children.at(-1) as Sprite | undefined;
    return { width: last ? last.x + last.texture.width : 0, height: letters?.lineHeight ?? 0 };
  }

  protected override arrange(width: number): void {
    const share = this.textAlign === 'left' ? 0 : this.textAlign === 'center' ? 0.5 : 1;
    this.row.x = (width - this.measuredWidth) * share;
  }
}
