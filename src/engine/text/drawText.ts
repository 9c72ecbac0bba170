import { CanvasSource, ImageSource, Texture, type TextureSource } from 'pixi.js';
import { freeWithSource } from '../display/Texture';
import { type Context, newContext } from './context';
import type { TextBlock } from './layoutText';
import type { TextStyle } from './TextStyle';

/** Weak phones draw no larger picture; a long text loses sharpness instead. */
const LARGEST_SIDE = 2048;
/** Pixels of texts that nobody shows any more but that are kept, because the next window may say the same. */
const SPARE_PIXELS = 3_000_000;

/**
 * A text block drawn once, shared by all labels that show the same; the picture reaches `margin` units beyond the
 * block on every side, for outlines. Whoever gets one gives it back.
 */
export class DrawnText {
  readonly margin: number;
  readonly texture: Texture;
  private readonly pixels: number;
  private users = 0;

  /** `width` is that of the box that the lines are aligned in; `resolution` the pixels per unit. */
  private constructor(
    private readonly key: string,
    block: TextBlock,
    style: TextStyle,
    width: number,
    resolution: number,
  ) {
    this.margin = Math.ceil(style.outlineWidth) + 2;
    const [fullWidth, fullHeight] = [width + this.margin * 2, block.height + this.margin * 2];
    resolution = Math.min(resolution, LARGEST_SIDE / Math.max(fullWidth, fullHeight));
    const pixelWidth = Math.ceil(fullWidth * resolution);
    const pixelHeight = Math.ceil(fullHeight * resolution);
    this.pixels = pixelWidth * pixelHeight;
    const source = drawOn(pixelWidth, pixelHeight, (context) => {
      context.setTransform(resolution, 0, 0, resolution, this.margin * resolution, this.margin * resolution);
      paint(context, block, style);
    });
    source.resolution = resolution;
    this.texture = new Texture({ source });
  }

  private static readonly known = new Map<string, DrawnText>();
  /** Those without a user, the one that was given back first in front. */
  private static readonly spare = new Set<DrawnText>();
  private static sparePixels = 0;

  static get(block: TextBlock, style: TextStyle, width: number, resolution: number): DrawnText {
    const key = keyOf(block, style, width, resolution);
    let drawn = this.known.get(key);
    if (!drawn) this.known.set(key, (drawn = new DrawnText(key, block, style, width, resolution)));
    if (this.spare.delete(drawn)) this.sparePixels -= drawn.pixels;
    drawn.users++;
    return drawn;
  }

  giveBack(): void {
    if (--this.users) return;
    if (DrawnText.known.get(this.key) !== this) {
      freeWithSource(this.texture);
      return;
    }
    DrawnText.spare.add(this);
    DrawnText.sparePixels += this.pixels;
    for (const oldest of DrawnText.spare) {
      if (DrawnText.sparePixels <= SPARE_PIXELS) break;
      DrawnText.drop(oldest);
    }
  }

  private static drop(drawn: DrawnText): void {
    this.spare.delete(drawn);
    this.sparePixels -= drawn.pixels;
    this.known.delete(drawn.key);
    freeWithSource(drawn.texture);
  }

  /** The same letters look different now: a font has come. What is shown stays until its labels ask again. */
  static forgetAll(): void {
    for (const drawn of this.spare) this.drop(drawn);
    this.known.clear();
  }
}

/** One canvas serves all texts where the browser can take the picture off it: making one costs more than drawing on it. */
let easel: Context | undefined;

function drawOn(width: number, height: number, draw: (context: Context) => void): TextureSource {
  const context = easel ?? newContext(width, height);
  const { canvas } = context;
  if (!('transferToImageBitmap' in canvas)) {
    draw(context);
    return new CanvasSource({ resource: canvas });
  }
  easel = context;
  Object.assign(canvas, { width, height });
  draw(context);
  return new ImageSource({ resource: canvas.transferToImageBitmap(), alphaMode: 'premultiplied-alpha' });
}

/** Everything that the picture depends on. */
function keyOf({ lines, height }: TextBlock, style: TextStyle, width: number, resolution: number): string {
  const { outline, outlineWidth, letterSpacing } = style;
  let key = `${width}x${height}@${resolution} ${outlineWidth ? outline + outlineWidth : ''} ${letterSpacing}`;
  for (const { fragments, baseline } of lines) {
    for (const { text, font, colour, x, underline } of fragments) {
      key += `\n${x},${baseline} ${font} ${colour}${underline ? '_' : ''} ${text}`;
    }
  }
  return key;
}

function paint(context: Context, block: TextBlock, style: TextStyle): void {
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  let { letterSpacing } = style;
  // Older iPhones can't space letters: each is put by itself.
  if ('letterSpacing' in context) {
    context.letterSpacing = `${letterSpacing}px`;
    letterSpacing = 0;
  }
  if (style.outlineWidth) {
    context.strokeStyle = style.outline;
    context.lineWidth = style.outlineWidth * 2;
    each(block, context, letterSpacing, (text, x, y) => context.strokeText(text, x, y));
  }
  each(block, context, letterSpacing, (text, x, y) => context.fillText(text, x, y));
  for (const { fragments, baseline } of block.lines) {
    for (const { underline, colour, x, width, size } of fragments) {
      if (!underline) continue;
      context.fillStyle = colour;
      context.fillRect(x, baseline + size * 0.12, width, Math.max(size / 16, 1));
    }
  }
}

function each({ lines }: TextBlock, context: Context, spacing: number, put: (text: string, x: number, y: number) => void): void {
  for (const { fragments, baseline } of lines) {
    for (const { text, font, colour, x } of fragments) {
      context.font = font;
      context.fillStyle = colour;
      let at = x;
      for (const part of spacing ? text : [text]) {
        put(part, at, baseline);
        if (spacing) at += context.measureText(part).width + spacing;
      }
    }
  }
}
