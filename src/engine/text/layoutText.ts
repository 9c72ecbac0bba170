import { type Context, newContext } from './context';
import type { TextRun } from './markup';
import type { TextStyle } from './TextStyle';
import { CLOSING, FREE, insideWords, letters, MARKS } from './words';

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
  /** Nothing is drawn here. */
  isGap: boolean;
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
/** Sums of widths are this far from exact. */
const ROUNDING = 0.01;

/** A caption looks best when its lines are equally long. Running text fills them: it has more lines, or long ones. */
const CAPTION = { lines: 3, letters: 20 };
/** Where a speaker takes breath. */
const PAUSE = /[，。；：？！…]$/;
/** Two lines part there when the shorter one has at least this share of the longer. */
const LEAST_SHARE = 0.4;

let measuring: Context | undefined;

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
    measuring ??= newContext(1, 1);
    measuring.font = font;
    width = measuring.measureText(text).width;
    if (known.size >= MOST_WIDTHS) known.clear();
    known.set(text, width);
  }
  return width + spacing * text.length;
}

/** Letters have other widths once their real font has come. */
export function forgetWidths(): void {
  widths.clear();
}

/** What can't be divided between two lines: a word, or one letter of a word that is wider than a line. */
interface Piece {
  text: string;
  width: number;
  /** No line begins with it: its run begins with the end of a sentence, or within a word. */
  clings: boolean;
  look: Pick<Fragment, 'font' | 'colour' | 'size' | 'underline' | 'link' | 'isGap'>;
}

interface Paragraph {
  pieces: Piece[];
  /** How high it is when it is empty. */
  size: number;
}

/**
 * Breaks runs between words into lines no wider than `maxWidth` and gives everything its place; the lines are aligned to
 * the widest one.
 */
export function layoutText(
  runs: readonly TextRun[],
  style: TextStyle,
  maxWidth: number,
  align: 'left' | 'center' | 'right',
): TextBlock {
  const lines: Line[] = [];
  const paragraphs = paragraphsOf(runs, style, maxWidth).map(({ pieces, size }) => {
    // Most texts fit, and nobody asks for their words.
    const fits = widthOfAll(pieces) <= maxWidth + ROUNDING;
    const words = fits ? pieces : joinWords(pieces, maxWidth);
    return { words, size, full: fits ? [pieces] : breakLines(words, maxWidth, Infinity) };
  });
  const count = paragraphs.reduce((sum, { full }) => sum + full.length, 0);
  const hasLongLines =
    align === 'left' && paragraphs.some(({ full }) => full.length > 1 && lettersIn(full[0]) >= CAPTION.letters);
  const isText = hasLongLines || count > CAPTION.lines;
  for (const { words, size, full } of paragraphs) {
    const broken = joinLonely(isText ? full : breakEvenly(words, maxWidth, full), maxWidth);
    for (const line of broken) lines.push(placeLine(line, size, lines.at(-1), style));
  }
  const width = lines.reduce((most, line) => Math.max(most, line.width), 0);
  const push = align === 'left' ? 0 : align === 'center' ? 0.5 : 1;
  if (push) for (const line of lines) for (const fragment of line.fragments) fragment.x += (width - line.width) * push;
  const { y, height } = lines[lines.length - 1];
  return { lines, width, height: y + height };
}

function paragraphsOf(runs: readonly TextRun[], style: TextStyle, maxWidth: number): Paragraph[] {
  const paragraphs: Paragraph[] = [{ pieces: [], size: style.size }];
  for (const { text, size = style.size, bold, colour = style.colour, underline = false, link, gap } of runs) {
    const look = { font: fontOf(style, size, bold), colour, size, underline, link, isGap: gap !== undefined };
    if (gap !== undefined) paragraphs[paragraphs.length - 1].pieces.push({ text: '', width: gap, clings: false, look });
    text.split('\n').forEach((paragraph, i) => {
      if (i > 0) paragraphs.push({ pieces: [], size });
      const { pieces } = paragraphs[paragraphs.length - 1];
      for (const [n, word] of letters(paragraph).entries()) {
        const clings = n === 0 && CLOSING.test(word[0]);
        const width = sum(word, look.font, style.letterSpacing);
        if (width <= maxWidth) pieces.push({ text: word, width, clings, look });
        else
          for (const letter of word)
            pieces.push({ text: letter, width: widthOf(letter, look.font, style.letterSpacing), clings: false, look });
      }
    });
  }
  return paragraphs;
}

/** Letters of one word become one piece, unless it is wider than a line. */
function joinWords(all: readonly Piece[], maxWidth: number): Piece[] {
  const textOf = ({ text, look }: Piece) => (look.isGap ? ' ' : text);
  const inside = insideWords(all.map(textOf).join(''));
  const pieces: Piece[] = [];
  let at = 0;
  for (let from = 0, to = 0; from < all.length; from = to) {
    do at += textOf(all[to++]).length;
    while (to < all.length && inside[at]);
    const word = all.slice(from, to);
    if (widthOfAll(word) > maxWidth) {
      pieces.push(...word);
      continue;
    }
    let last: Piece | undefined;
    for (const piece of word) {
      if (last?.look === piece.look) {
        last.text += piece.text;
        last.width += piece.width;
      } else pieces.push((last = { ...piece, clings: piece.clings || last !== undefined }));
    }
  }
  return pieces;
}

/** Makes full lines about equally long, as many as they are. */
function breakEvenly(pieces: readonly Piece[], maxWidth: number, full: Piece[][]): Piece[][] {
  const atPause = full.length === 2 ? breakAtPause(pieces, maxWidth) : undefined;
  if (atPause) return atPause;
  const even = full.length > 1 ? breakLines(pieces, maxWidth, full.length) : full;
  return even.length > full.length ? full : even;
}

/** Two lines with the pause between them that comes closest to the middle. */
function breakAtPause(pieces: readonly Piece[], maxWidth: number): Piece[][] | undefined {
  const all = widthOfAll(pieces);
  let best: Piece[][] | undefined;
  let shortest = 0;
  let at = 0;
  for (const [i, { text, width }] of pieces.entries()) {
    at += width;
    const [shorter, longer] = [Math.min(at, all - at), Math.max(at, all - at)];
    const next = pieces[i + 1];
    if (!PAUSE.test(text) || next?.clings || next?.text === ' ' || longer > maxWidth + ROUNDING) continue;
    if (shorter < longer * LEAST_SHARE || shorter <= shortest) continue;
    shortest = shorter;
    best = [pieces.slice(0, i + 1), pieces.slice(i + 1)];
  }
  return best;
}

/** Fills each line with its share of what is left for so many lines; with `Infinity` as far as it goes. */
function breakLines(pieces: readonly Piece[], maxWidth: number, count: number): Piece[][] {
  const lines: Piece[][] = [[]];
  let left = widthOfAll(pieces);
  let at = 0;
  for (const [i, piece] of pieces.entries()) {
    let width = piece.width;
    for (let next = i + 1; pieces[next]?.clings; next++) width += pieces[next].width;
    // The word that comes closest to the share ends the line.
    const isFair = count < Infinity && at + width / 2 > left / (count - lines.length + 1) + ROUNDING;
    if (at > 0 && !piece.clings && (isFair || at + width > maxWidth + ROUNDING)) {
      lines.push([]);
      left -= at;
      at = 0;
      // A blank doesn't begin a line.
      if (!piece.look.isGap && !piece.text.trim()) {
        left -= piece.width;
        continue;
      }
    }
    lines[lines.length - 1].push(piece);
    at += piece.width;
  }
  return lines;
}

/** A single letter in the last line gets the word before it for company. */
function joinLonely(lines: Piece[][], maxWidth: number): Piece[][] {
  if (lines.length === 1) return lines;
  const [before, last] = lines.slice(-2);
  const isLonely = last.length === 1 && !last[0].look.isGap && [...last[0].text].filter((one) => !CLOSING.test(one)).length < 2;
  const from = before.findLastIndex(({ clings }) => !clings);
  const company = before.slice(from);
  if (isLonely && from > 0 && widthOfAll(company) + last[0].width <= maxWidth) last.unshift(...before.splice(from));
  return lines;
}

function placeLine(pieces: readonly Piece[], emptySize: number, above: Line | undefined, style: TextStyle): Line {
  const fragments: Fragment[] = [];
  let look: Piece['look'] | undefined;
  for (const piece of pieces) {
    if (piece.look === look) {
      const last = fragments[fragments.length - 1];
      last.text += piece.text;
      last.width += piece.width;
    } else fragments.push({ ...piece.look, text: piece.text, x: 0, width: piece.width });
    look = piece.look;
  }
  let width = 0;
  for (const fragment of fragments) {
    // Browsers draw neighbouring marks closer than each by itself.
    if (MARKS.test(fragment.text)) fragment.width = widthOf(fragment.text, fragment.font, style.letterSpacing);
    fragment.x = width;
    width += fragment.width;
  }
  const size = fragments.reduce((most, fragment) => Math.max(most, fragment.size), 0) || emptySize;
  const height = size * LINE_HEIGHT;
  const y = above ? above.y + above.height + style.lineSpacing : 0;
  return { fragments, width, y, height, baseline: y + size * ASCENT + (height - size) / 2 };
}

const lettersIn = (pieces: readonly Piece[]) => pieces.reduce((sum, { text }) => sum + text.length, 0);
const widthOfAll = (pieces: readonly Piece[]) => pieces.reduce((sum, { width }) => sum + width, 0);

const sum = (word: string, font: string, spacing: number) => {
  if (word.length === 1 || !FREE.test(word)) return widthOf(word, font, spacing);
  let width = 0;
  for (const letter of word) width += widthOf(letter, font, spacing);
  return width;
};
