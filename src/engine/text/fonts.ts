import { reportError } from '../errors';
import { type Need, Turn } from '../resources/line';

/**
 * When a font file is fetched: before the first screen, right after it, before the game's own first screen, behind that, or once
 * a text needs it.
 */
export type FontGroup = 'login' | 'start' | 'town' | 'game' | 'rare';

/** One file of a typeface and the characters in it, written as CSS writes ranges: "U+4E00-4E0F, U+5341". */
export interface FontFile {
  face: string;
  weight: number;
  url: string;
  ranges: string;
  group: FontGroup;
}

interface Loadable extends FontFile {
  font: FontFace;
  state: 'waiting' | 'ready' | 'failed';
  turn?: Turn;
  loading?: Promise<void>;
}

/** What the network has lost is asked for again after this long, if a text still needs it. */
const RETRY_DELAY = 5000;

/** By typeface and weight: which file has a character. */
const files = new Map<string, Map<number, Loadable>>();
const waiting = new Set<() => void>();
/** The rare characters come last: until then a text may need a file that isn't known yet. */
let isListWhole = false;

const keyOf = (face: string, weight: number) => `${face} ${weight}`;

function fontOf({ face, url, weight, ranges }: FontFile): FontFace {
  const font = new FontFace(face, `url("${url}")`, { weight: String(weight), unicodeRange: ranges });
  document.fonts.add(font);
  return font;
}

/** Makes the files known. Each is fetched when a text first needs a character of it. */
export function registerFonts(list: FontFile[]): void {
  for (const file of list) {
    const { face, weight, ranges } = file;
    const loadable: Loadable = { ...file, state: 'waiting', font: fontOf(file) };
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
  isListWhole ||= list.some(({ group }) => group === 'rare');
  redrawWaiting();
}

function redrawWaiting(): void {
  const labels = [...waiting];
  waiting.clear();
  for (const redraw of labels) redraw();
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
    if (file ? file.state === 'ready' : isListWhole) continue;
    ready = false;
    if (file) void load(file);
  }
  if (!ready) waiting.add(whenReady);
  return ready;
}

function load(file: Loadable, need: Need = 'now'): Promise<void> {
  if (file.state === 'ready' || file.state === 'failed') return Promise.resolve();
  if (need === 'now') file.turn?.hurry();
  return (file.loading ??= fetchFont(file, (file.turn = new Turn(need))));
}

async function fetchFont(file: Loadable, turn: Turn): Promise<void> {
  try {
    await turn.take(() => file.font.load());
    file.state = 'ready';
  } catch (error) {
    reportError(error, `font ${file.url}`);
    file.state = 'failed';
    setTimeout(() => forgetFailure(file), RETRY_DELAY);
  }
  file.loading = file.turn = undefined;
  redrawWaiting();
}

/** A font that has failed once never comes: another one takes its place. */
function forgetFailure(file: Loadable): void {
  document.fonts.delete(file.font);
  file.font = fontOf(file);
  file.state = 'waiting';
  redrawWaiting();
}

/** Fetches a whole group before texts need it; ends when each of its files has come or failed. */
export async function loadFontGroup(group: FontGroup, need?: Need): Promise<void> {
  const all = [...files.values()].flatMap((characters) => [...characters.values()]);
  const wanted = new Set(all.filter((file) => file.group === group));
  await Promise.all([...wanted].map((file) => load(file, need)));
}
