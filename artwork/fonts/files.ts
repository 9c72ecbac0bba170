import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import type { FontFile, FontGroup } from '../../src/engine/text/fonts';
import { CHAPTERS } from '../../sandbox/world/chapters';
import { SERVER_LIST } from '../../sandbox/world/servers';
import type { Files, Job, Jobs } from '../job';
import type { Family } from '../kit/fonts';
import { openFont } from '../kit/openFont';

const require = createRequire(import.meta.url);
const ROOT = resolve(dirname(fileURLToPath(import.meta.url)), '../..');

interface Face {
  face: string;
  weight: number;
  pack: string;
  name: string;
  /** It writes nothing but these. */
  only?: string;
  /** It writes nothing but the titles of windows. */
  titles?: true;
  /** It writes the player's name, which is there with the town. */
  names?: true;
}

/** The typefaces that the client writes with, and the packages that ship them. */
const FACES: Face[] = [
  { face: 'Serif', weight: 900, pack: '@fontsource/noto-serif-sc', name: 'noto-serif-sc', names: true },
  { face: 'Sans', weight: 500, pack: '@fontsource/noto-sans-sc', name: 'noto-sans-sc' },
  { face: 'Sans', weight: 700, pack: '@fontsource/noto-sans-sc', name: 'noto-sans-sc' },
  {
    face: 'Sans',
    weight: 900,
    pack: '@fontsource/noto-sans-sc',
    name: 'noto-sans-sc',
    only: '0123456789+-x×/%.,:万亿级LvV IP阶星',
  },
  { face: 'Brush', weight: 400, pack: '@fontsource/ma-shan-zheng', name: 'ma-shan-zheng', titles: true },
];
/** A line of source that gives a window its title. */
const TITLE = /title|dialogFrame|plaque/i;
/** Each new stage is announced by such a title, too, and only for a moment: no letter can be fetched meanwhile. */
const STAGES = CHAPTERS.map(({ name }) => name).join('');

type OwnGroup = Exclude<FontGroup, 'rare'>;

const LOGIN_SCREENS = ['LoginUi', 'LoginBgUi', 'SelectServerUi', 'LoadUi', 'ProgressUi'];
const MAIN_SCREENS = ['idle', 'heroes', 'bag'];

/** Where texts stand. A letter comes with the first that has it: most players never read what `start` is for. */
const SOURCES: [OwnGroup, string[]][] = [
  ['login', ['settings.ts', ...LOGIN_SCREENS.map((name) => `src/platform/${name}.ts`)]],
  // A newcomer names himself over the town.
  ['town', ['src/features/mainscreen', 'src/features/guide/GuideNameUi.ts']],
  ['start', ['src/platform', 'src/core', 'sandbox/world/servers.ts']],
  ['game', [...MAIN_SCREENS.map((name) => `src/features/${name}`), 'src/player', 'src/common', 'src/battle']],
  ['game', ['sandbox/world/guideStories.ts', 'src/features/guide']],
  ['game', ['src', 'sandbox/world']],
];
const SERVERS = SERVER_LIST.message.server_list.map(({ zone_name }) => zone_name).join('');
const NAMES = 'sandbox/world/names.ts';
/** Behind the town letters come in files of so many: a short text needs but a few of them. */
const IN_A_FILE = 170;

/** Most of a source; every face has these letters. */
const CODE = /[\n -~]+/g;
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

function lettersIn(path: string): string {
  if (path.endsWith('.ts')) return readFileSync(path, 'utf8');
  return readdirSync(path, { withFileTypes: true })
    .filter((entry) => entry.isDirectory() || (entry.name.endsWith('.ts') && !entry.name.endsWith('.test.ts')))
    .map((entry) => lettersIn(join(path, entry.name)))
    .join('');
}

const PUNCTUATION = '，。！？：；、（）《》“”…·％—';

/** Every face reads the same sources. */
const sources = new Map<string, string>();

function read(paths: string[]): string {
  for (const path of paths) if (!sources.has(path)) sources.set(path, lettersIn(join(ROOT, path)));
  return paths.map((path) => sources.get(path)).join('');
}

/** Sorted, so that a text which moves to another place changes no file. */
const textOf = (letters: string[]) => letters.sort().join('');

/** What one file of a face holds. */
interface Part {
  group: OwnGroup;
  name: string;
  text: string;
}

/** The face's own files; some faces need but one. */
function partsOf(face: Face): Part[] {
  if (face.only) return [{ group: 'town', name: 'town', text: face.only }];
  const groupOf = (group: OwnGroup): OwnGroup => (face.titles ? 'game' : group);
  const letters: Record<OwnGroup, string[]> = { login: [], town: [], start: [], game: [] };
  letters[groupOf('login')].push(...ASCII);
  const known = new Set<string>();
  for (const [group, paths] of SOURCES) {
    let source = read(paths);
    if (group === 'login') source += SERVERS;
    if (group === 'town' && face.names) source += read([NAMES]);
    if (face.titles) {
      const titles = source.split('\n').filter((line) => TITLE.test(line));
      source = titles.join('') + (group === 'game' ? STAGES : '');
    }
    for (const letter of PUNCTUATION + source.replace(CODE, '')) {
      if (!known.has(letter)) letters[groupOf(group)].push(letter);
      known.add(letter);
    }
  }
  const { game, ...others } = letters;
  const whole = Object.entries(others).map(([group, all]) => ({ group: group as OwnGroup, name: group, text: textOf(all) }));
  const files = Array.from({ length: Math.ceil(game.length / IN_A_FILE) }, (_, i): Part => {
    const text = textOf(game.slice(i * IN_A_FILE, (i + 1) * IN_A_FILE));
    return { group: 'game', name: `game${i}`, text };
  });
  return [...whole, ...files].filter(({ text }) => text);
}

const fileIn = (pack: string, ...path: string[]) => join(dirname(require.resolve(`${pack}/package.json`)), ...path);

const rangesOf = (codes: number[]): string => {
  const ranges: [number, number][] = [];
  for (const code of [...codes].sort((a, b) => a - b)) {
    const last = ranges.at(-1);
    if (last && code === last[1] + 1) last[1] = code;
    else ranges.push([code, code]);
  }
  return ranges.map(([from, to]) => `U+${from.toString(16)}${to > from ? `-${to.toString(16)}` : ''}`).join(',');
};

const codesIn = (ranges: string): number[] =>
  ranges.split(',').flatMap((range) => {
    const [from, to = from] = range
      .trim()
      .replace(/^U\+/i, '')
      .split('-')
      .map((code) => parseInt(code, 16));
    return Array.from({ length: to - from + 1 }, (_, i) => from + i);
  });

/** Small files of what the game itself writes; the packages' own slices for any other letter that somebody sends. */
export const jobs: Jobs = () => {
  const faces = FACES.map((face): [Face, Part[]] => [face, partsOf(face)]);
  const subsets = faces.flatMap(([{ face, weight, pack, name }, parts]) =>
    parts.map((part): Job => ({
      name: `font ${face} ${weight} ${part.name}`,
      input: part.text,
      make: () => subset(pack, name, weight, part),
    })),
  );
  return [...subsets, { name: 'theme', input: faces, make: () => themeFiles(faces) }];
};

const urlOf = (name: string, weight: number, part: string | number) => `assets/font/${name}-${weight}-${part}.woff2`;

async function subset(pack: string, name: string, weight: number, part: Part): Promise<Files> {
  const whole = readFileSync(fileIn(pack, 'files', `${name}-chinese-simplified-${weight}-normal.woff2`));
  return new Map([[urlOf(name, weight, part.name), await subsetFont(whole, part.text, { targetFormat: 'woff2' })]]);
}

/**
 * The letters that the client itself writes, and the long list of all others. A few of its own are only in the packages'
 * slices.
 */
async function themeFiles(faces: [Face, Part[]][]): Promise<Files> {
  const files: Files = new Map();
  const [own, rare]: FontFile[][] = [[], []];
  for (const [{ face, weight, pack, name, only }, parts] of faces) {
    const known = new Set<number>();
    const font = await openFont(`${face} ${weight}` as Family);
    for (const part of parts) {
      const written = [...part.text].filter((letter) => font.charToGlyphIndex(letter));
      const codes = written.map((letter) => letter.codePointAt(0)!);
      for (const code of codes) known.add(code);
      own.push({ face, weight, url: urlOf(name, weight, part.name), ranges: rangesOf(codes), group: part.group });
    }
    if (only) continue;
    const slices = JSON.parse(readFileSync(fileIn(pack, 'unicode.json'), 'utf8')) as Record<string, string>;
    for (const [slice, ranges] of Object.entries(slices)) {
      const number = /^\[(\d+)\]$/.exec(slice)?.[1];
      const rest = number ? codesIn(ranges).filter((code) => !known.has(code)) : [];
      if (!rest.length) continue;
      const url = urlOf(name, weight, number!);
      files.set(url, readFileSync(fileIn(pack, 'files', `${name}-${number}-${weight}-normal.woff2`)));
      rare.push({ face, weight, url, ranges: rangesOf(rest), group: 'rare' });
    }
  }
  files.set('default.thm.json', JSON.stringify({ fonts: own }));
  files.set('rare.thm.json', JSON.stringify({ fonts: rare }));
  return files;
}
