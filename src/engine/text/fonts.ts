import { reportError } from '../errors';

/**
 * When a font file is fetched: before the first screen, before the game's own first screen, right after that, or once a text
 * needs it.
 */
export type FontGroup = 'start' | 'town' | 'game' | 'rare';

/** One file of a typeface and the characters in it, written as CSS writes ranges: "U+4E00-4E0F, U+5341". */
export interface FontFile {
  face: string;
  weight: number;
  url: string;
  ranges: string;
  group: FontGroup;
}

interface Loadable {
  url: string;
  group: FontGroup;
  font: FontFace;
  state: 'waiting' | 'loading' | 'ready' | 'failed';
  loading?: Promise<void>;
}

/** By typeface and weight: which file has a character. */
const files = new Map<string, Map<number, Loadable>>();
const waiting = new Set<() => void>();

const keyOf = (face: string, weight: number) => `${face} ${weight}`;

/** Makes the files known. Each is fetched when a text first needs a character of it. */
export function registerFonts(list: FontFile[]): void {
  for (const { face, weight, url, ranges, group } of list) {
    const loadable: Loadable = {
      url,
      group,
      state: 'waiting',
      font: new FontFace(face, `url("${url}")`, { weight: String(weight), unicodeRange: ranges }),
    };
    document.fonts.add(loadable.font);
    const key = keyOf(face, weight);
    const characters = files.get(key) ?? new Map<number, Loadable>();
    files.set(key, characters);
    for (const range of ranges.split(',')) {
      const [first, last = first] = range
        .trim()
        .replace(/^U\+/i, '')
        .split('-')
        .map((code) => parseInt(code, 16));
      for (let code = first; code <= last; code++) if (!characters.has(code)) characters.set(code, loadable);
    }
  }
}

/**
 * Whether the text can be drawn in its typeface now. If not, the files it lacks are fetched and `whenReady` is called
 * after each has come; until then the system's own letters stand in.
 */
export function fontsReady(face: string, weight: number, text: string, whenReady: () => void): boolean {
  const characters = files.get(keyOf(face, weight));
  if (!characters) return true;
  let ready = true;
  for (const character of text) {
    const file = characters.get(character.codePointAt(0)!);
    if (!file || file.state === 'ready' || file.state === 'failed') continue;
    ready = false;
    if (file.state === 'waiting') load(file);
  }
  if (!ready) waiting.add(whenReady);
  return ready;
}

function load(file: Loadable): Promise<void> {
  if (file.state === 'ready' || file.state === 'failed') return Promise.resolve();
  file.state = 'loading';
  return (file.loading ??= file.font
    .load()
    .then(
      () => {
        file.state = 'ready';
      },
      (error) => {
        file.state = 'failed';
        reportError(error, `font ${file.url}`);
      },
    )
    .finally(() => {
      const labels = [...waiting];
      waiting.clear();
      for (const redraw of labels) redraw();
    }));
}

/** Fetches a whole group ahead of its first use; ends when each of its files has come or failed. */
export async function loadFontGroup(group: FontGroup): Promise<void> {
  const all = [...files.values()].flatMap((characters) => [...characters.values()]);
  const wanted = new Set(all.filter((file) => file.group === group));
  await Promise.all([...wanted].map((file) => load(file)));
}
