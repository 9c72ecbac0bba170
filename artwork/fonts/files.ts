import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import type { FontFile, FontGroup } from '../../src/engine/text/fonts';
import type { Files, Job, Jobs } from '../job';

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
const TITLE = /title|dialogFrame/i;

type OwnGroup = Exclude<FontGroup, 'rare'>;

/** Where the texts of the first screens stand, those of the town, and those of the rest of the game. */
const SOURCES: Record<OwnGroup, string[]> = {
  start: ['settings.ts', 'src/platform', 'src/core', 'sandbox/world/servers.ts'],
  town: ['src/features/mainscreen'],
  game: ['src', 'sandbox/world'],
};
const NAMES = 'sandbox/world/names.ts';
const GROUPS = Object.keys(SOURCES) as OwnGroup[];

const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

function lettersIn(path: string): string {
  if (path.endsWith('.ts')) return readFileSync(path, 'utf8');
  return readdirSync(path, { withFileTypes: true })
    .filter((entry) => entry.isDirectory() || (entry.name.endsWith('.ts') && !entry.name.endsWith('.test.ts')))
    .map((entry) => lettersIn(join(path, entry.name)))
    .join('');
}

const sorted = (text: string) =>
  [...new Set(text + '，。！？：；、（）《》“”…·％—')]
    .filter((letter) => letter > '\x7f')
    .sort()
    .join('');

const read = (paths: string[]) => paths.map((path) => lettersIn(join(ROOT, path))).join('');

type Texts = Record<OwnGroup, string>;

/** What each face's own files hold; some need but one. */
function lettersByFace(): Map<Face, Texts> {
  const sources = GROUPS.map((group) => [group, read(SOURCES[group])] as const);
  const titles = read(SOURCES.game)
    .split('\n')
    .filter((line) => TITLE.test(line))
    .join('');
  const names = read([NAMES]);
  const textsOf = (face: Face): Texts => {
    if (face.only || face.titles) return { start: face.only ?? ASCII + sorted(titles), town: '', game: '' };
    const known = new Set<string>();
    const texts = {} as Texts;
    for (const [group, source] of sources) {
      const text = sorted(group === 'town' && face.names ? source + names : source);
      texts[group] = [...text].filter((letter) => !known.has(letter)).join('');
      for (const letter of text) known.add(letter);
    }
    return { ...texts, start: ASCII + texts.start };
  };
  return new Map(FACES.map((face) => [face, textsOf(face)]));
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
  const letters = [...lettersByFace()];
  const subsets = letters.flatMap(([{ face, weight, pack, name }, texts]) =>
    GROUPS.filter((group) => texts[group]).map((group): Job => ({
      name: `font ${face} ${weight} ${group}`,
      input: texts[group],
      make: () => subset(pack, name, weight, group, texts[group]),
    })),
  );
  return [...subsets, { name: 'theme', input: letters, make: async () => themeFiles(letters) }];
};

const urlOf = (name: string, weight: number, part: string | number) => `assets/font/${name}-${weight}-${part}.woff2`;

async function subset(pack: string, name: string, weight: number, group: string, text: string): Promise<Files> {
  const whole = readFileSync(fileIn(pack, 'files', `${name}-chinese-simplified-${weight}-normal.woff2`));
  return new Map([[urlOf(name, weight, group), await subsetFont(whole, text, { targetFormat: 'woff2' })]]);
}

function themeFiles(letters: [Face, Texts][]): Files {
  const files: Files = new Map();
  const fonts: FontFile[] = [];
  for (const [{ face, weight, pack, name, titles, only }, texts] of letters) {
    const known = new Set<number>();
    const add = (codes: number[], group: FontGroup, url: string) => {
      for (const code of codes) known.add(code);
      fonts.push({ face, weight, url, ranges: rangesOf(codes), group });
    };
    const codes = (text: string) => [...new Set([...text].map((letter) => letter.codePointAt(0)!))];
    for (const group of GROUPS) {
      // The first screens have no title.
      if (texts[group]) add(codes(texts[group]), titles ? 'game' : group, urlOf(name, weight, group));
    }
    if (only) continue;
    const slices = JSON.parse(readFileSync(fileIn(pack, 'unicode.json'), 'utf8')) as Record<string, string>;
    for (const [slice, ranges] of Object.entries(slices)) {
      const number = /^\[(\d+)\]$/.exec(slice)?.[1];
      const rest = number ? codesIn(ranges).filter((code) => !known.has(code)) : [];
      if (!rest.length) continue;
      const url = urlOf(name, weight, number!);
      files.set(url, readFileSync(fileIn(pack, 'files', `${name}-${number}-${weight}-normal.woff2`)));
      add(rest, 'rare', url);
    }
  }
  files.set('default.thm.json', JSON.stringify({ fonts }));
  return files;
}
