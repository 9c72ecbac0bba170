import { DOMAdapter } from 'pixi.js';
import type { TextRun } from './markup';
import type { TextStyle } from './TextStyle';

type Context = CanvasRenderingContext2D;

/** A row of letters in one look, at its place in the text block. */
export interface Fragment {
  text: string;
  font: string;
  colour: string;
  x: number;
  width: number;
  size: number;
  underline: boolean;
  link: string | undefined;
}

export interface Line {
  fragments: Fragment[];
  width: number;
  /** Top of the line and its baseline, from the top of the block. */
  y: number;
  baseline: number;
  height: number;
}

export interface TextBlock {
  lines: Line[];
  width: number;
  height: number;
}

/** Letters stand in the middle of a line this much higher than they are large. */
const LINE_HEIGHT = 1.2;
const ASCENT = 0.94;

/** No line starts with these, and none ends with those. */
const CLOSING = /[，。、；：？！）》」』】〉”’…%,.;:?!)\]}]/;
const OPENING = /[（《「『【〈“‘([{]/;
/** A line may break before and after any of these; other letters hold together as words. */
const FREE = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef\u3000-\u303f\s]/;

let measuring: Context | undefined;

function context(): Context {
  return (measuring ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as unknown as Context);
}

/** The name stands in quotes: "Serif" without them is whatever the system takes for one. */
export const fontOf = (style: TextStyle, size = style.size, bold = false): string =>
  `${bold ? Math.max(style.weight, 700) : style.weight} ${size}px "${style.face}", sans-serif`;

const widths = new Map<string, Map<string, number>>();
/** Numbers that run are new words all day long: a font forgets them when it knows this many. */
const MOST_WIDTHS = 5000;

/** Widths of single letters are asked for once per font. */
function widthOf(text: string, font: string, spacing: number): number {
  let known = widths.get(font);
  if (!known) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    const measure = context();
    measure.font = font;
    width = measure.measureText(text).width;
    if (known.size >= MOST_WIDTHS) known.clear();
    known.set(text, width);
  }
  return width + spacing * text.length;
}

/** Letters have other widths once their real font has come. */
export function forgetWidths(): void {
  widths.clear();
}

/** Breaks runs into lines no wider than `maxWidth` and gives everything its place; the lines are aligned to the widest one. */
export function layoutText(
  runs: readonly TextRun[],
  style: TextStyle,
  maxWidth: number,
  align: 'left' | 'center' | 'right',
): TextBlock {
  const lines: Line[] = [];
  let fragments: Fragment[] = [];
  let at = 0;

  const finish = (emptyHeight: number) => {
    const size = fragments.reduce((most, fragment) => Math.max(most, fragment.size), 0) || emptyHeight;
    const height = size * LINE_HEIGHT;
    const last = lines.at(-1);
    const y = last ? last.y + last.height + style.lineSpacing : 0;
    lines.push({ fragments, width: at, y, height, baseline: y + size * ASCENT + (height - size) / 2 });
    fragments = [];
    at = 0;
  };

  for (const run of runs) {
    const size = run.size ?? style.size;
    const font = fontOf(style, size, run.bold);
    const { colour = style.colour, underline = false } = run;
    const put = (text: string, width: number) => {
      const last = fragments.at(-1);
      if (last && last.font === font && last.colour === colour && last.underline === underline && last.link === run.link) {
        last.text += text;
        last.width += width;
      } else {
        fragments.push({ text, font, colour, x: at, width, size, underline, link: run.link });
      }
      at += width;
    };
    run.text.split('\n').forEach((paragraph, i) => {
      if (i > 0) finish(size);
      for (const word of words(paragraph)) {
        const width = sum(word, font, style.letterSpacing);
        if (at > 0 && at + width > maxWidth + 0.01) {
          finish(size);
          if (!word.trim()) continue;
        }
        if (width <= maxWidth) put(word, width);
        else {
          // A word wider than the whole line breaks where it must.
          for (const letter of word) {
            const one = widthOf(letter, font, style.letterSpacing);
            if (at > 0 && at + one > maxWidth) finish(size);
            put(letter, one);
          }
        }
      }
    });
  }
  finish(style.size);

  const width = lines.reduce((most, line) => Math.max(most, line.width), 0);
  const push = align === 'left' ? 0 : align === 'center' ? 0.5 : 1;
  if (push) for (const line of lines) for (const fragment of line.fragments) fragment.x += (width - line.width) * push;
  const { y, height } = lines[lines.length - 1];
  return { lines, width, height: y + height };
}

const sum = (word: string, font: string, spacing: number) => {
  if (word.length === 1 || !FREE.test(word)) return widthOf(word, font, spacing);
  let width = 0;
  for (const letter of word) width += widthOf(letter, font, spacing);
  return width;
};

/** The pieces between which a line may break. */
export function words(text: string): string[] {
  const pieces: string[] = [];
  let last = '';
  for (const letter of text) {
    const piece = pieces[pieces.length - 1];
    const joins = piece !== undefined && (CLOSING.test(letter) || OPENING.test(last) || (!FREE.test(letter) && !FREE.test(last)));
    if (joins) pieces[pieces.length - 1] += letter;
    else pieces.push(letter);
    last = letter;
  }
  return pieces;
}
