/** A piece of text with what differs from the label's own style. */
export interface TextRun {
  text: string;
  colour?: string;
  size?: number;
  bold?: boolean;
  underline?: boolean;
  /** What the label tells when this piece is tapped. */
  link?: string;
  /** Without a text: leaves so much room for a picture, see `Label.gaps`. */
  gap?: number;
}

type Style = Omit<TextRun, 'text'>;

const TAG = /<(\/?)\s*(font|b|u|a)\b([^<>]*?)\/?>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+))/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };
const LINK = 'event:';

/**
 * Reads the markup of labels: font with color, size and bold; b; u; a with href "event:…". Everything else, broken
 * tags too, is text. Nothing here ever becomes part of a page.
 */
export function parseMarkup(source: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { tag: string; style: Style }[] = [];
  let style: Style = {};
  let from = 0;
  const add = (text: string) => {
    if (!text) return;
    const plain = text.replace(/&(lt|gt|amp|quot|apos|nbsp);/g, (_, name: string) => ENTITIES[name]);
    const last = runs.at(-1);
    if (last && sameStyle(last, style)) last.text += plain;
    else runs.push({ text: plain, ...style });
  };

  for (const match of source.matchAll(TAG)) {
    const [whole, closing, name, attributes] = match;
    const tag = name.toLowerCase();
    if (closing && open.at(-1)?.tag !== tag) continue;
    add(source.slice(from, match.index));
    from = match.index + whole.length;
    if (closing) style = open.pop()!.style;
    else {
      open.push({ tag, style });
      style = { ...style, ...styleOf(tag, attributes) };
    }
  }
  add(source.slice(from));
  return runs;
}

function styleOf(tag: string, attributes: string): Style {
  if (tag === 'b') return { bold: true };
  if (tag === 'u') return { underline: true };
  const style: Style = {};
  for (const [, name, single, double, bare] of attributes.matchAll(ATTRIBUTE)) {
    const value = (single ?? double ?? bare ?? '').trim();
    if (tag === 'a') {
      if (name.toLowerCase() === 'href' && value.startsWith(LINK)) style.link = value.slice(LINK.length);
    } else if (name.toLowerCase() === 'color') {
      if (/^#[0-9a-f]{6}$/i.test(value)) style.colour = value.toLowerCase();
    } else if (name.toLowerCase() === 'size') {
      if (Number(value) > 0) style.size = Number(value);
    } else if (name.toLowerCase() === 'bold') style.bold = value === 'true';
  }
  return style;
}

const sameStyle = (a: Style, b: Style) =>
  a.colour === b.colour && a.size === b.size && a.bold === b.bold && a.underline === b.underline && a.link === b.link;

/** Makes any text safe to stand inside markup: names and other texts that players write. */
export const escapeMarkup = (text: string): string => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
