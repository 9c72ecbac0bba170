import { CanvasSource, DOMAdapter, type ICanvas, Texture } from 'pixi.js';
import type { TextBlock } from './layoutText';
import type { TextStyle } from './TextStyle';

/** A text block drawn once; the picture reaches `margin` units beyond the block on every side, for outlines. */
export class DrawnText {
  private readonly canvas: ICanvas = DOMAdapter.get().createCanvas(1, 1);
  private readonly source = new CanvasSource({ resource: this.canvas, resolution: 1 });
  readonly texture = new Texture({ source: this.source, dynamic: true });
  margin = 0;

  /** `width` is that of the box that the lines are aligned in; `resolution` the pixels per unit. */
  draw(block: TextBlock, style: TextStyle, width: number, resolution: number): void {
    this.margin = Math.ceil(style.outlineWidth) + 2;
    const pixelWidth = Math.ceil((width + this.margin * 2) * resolution);
    const pixelHeight = Math.ceil((block.height + this.margin * 2) * resolution);
    this.source.resize(pixelWidth / resolution, pixelHeight / resolution, resolution);
    const context = this.canvas.getContext('2d') as unknown as CanvasRenderingContext2D;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, this.canvas.width, this.canvas.height);
    context.setTransform(resolution, 0, 0, resolution, this.margin * resolution, this.margin * resolution);
    context.textBaseline = 'alphabetic';
    context.lineJoin = 'round';
    if ('letterSpacing' in context) context.letterSpacing = `${style.letterSpacing}px`;
    if (style.outlineWidth) {
      context.strokeStyle = style.outline;
      context.lineWidth = style.outlineWidth * 2;
      this.each(block, context, (text, x, y) => context.strokeText(text, x, y));
    }
    this.each(block, context, (text, x, y) => context.fillText(text, x, y));
    for (const { fragments, baseline } of block.lines) {
      for (const { underline, colour, x, width: length, size } of fragments) {
        if (!underline) continue;
        context.fillStyle = colour;
        context.fillRect(x, baseline + size * 0.12, length, Math.max(size / 16, 1));
      }
    }
    this.source.update();
  }

  private each({ lines }: TextBlock, context: CanvasRenderingContext2D, paint: (text: string, x: number, y: number) => void): void {
    for (const { fragments, baseline } of lines) {
      for (const { text, font, colour, x } of fragments) {
        context.font = font;
        context.fillStyle = colour;
        paint(text, x, baseline);
      }
    }
  }

  destroy(): void {
    this.texture.destroy(true);
  }
}
