import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { basename, extname, join, posix } from 'node:path';
import sharp from 'sharp';
import { VERSION_TABLE } from '../src/core/resources/version';
import type { PictureSize, ResourceConfig, ResourceType } from '../src/engine/formats/resources';
import type { SheetData } from '../src/engine/formats/sheet';
import { HOUSE_SHEETS, PANORAMA_PICTURES } from '../src/features/mainscreen/city/townLayout';

/** Pictures that are loaded with a group and fetched by key; every other single picture is loaded by its path. */
const LAND = PANORAMA_PICTURES.map(({ name }) => `${name}.webp`);
const KEYED_PICTURES = ['loginfixbg.jpg', 'loginbg.jpg', 'login_ini.jpg', 'cityBg.jpg', 'battlebg.png', ...LAND];

const keyOf = (file: string) => file.replace(/\.(\w+)$/, '_$1');

/** What the town shows, also where only a swipe leads. */
const TOWN = ['preload_json', 'preload2_json', 'city_json', ...LAND.map(keyOf), ...HOUSE_SHEETS.map((name) => `${name}_json`)];

/** The groups that the client loads before a role enters; "config" holds every configuration table. */
const GROUPS: Record<string, string[]> = {
  preload: ['DynamicConfig_json', 'login_ini_jpg', 'login_json', 'uncompress_json', 'loginfixbg_jpg'],
  base: [
    ...TOWN,
    'main_json',
    'signs_json',
    'frames_json',
    'cards_json',
    'common_json',
    'common1_json',
    'common2_json',
    'fightui_json',
    'guide_json',
    'taxesLevy_json',
    'chat_json',
    'battlebg_png',
    'cityBg_jpg',
  ],
  num: [
    'fightnum1',
    'fightnum2',
    'fightnum3',
    'fightnum4',
    'fightnum5',
    'num1',
    'num2',
    'num3',
    'num4',
    'num5',
    'vipnum3',
    'mainfightnum1',
    'mainfightnum4',
  ].map((name) => `${name}_fnt`),
};

/** Sheets whose pictures the client fetches after their groups. */
const LATER = new Set([...GROUPS.base, ...GROUPS.num].filter((key) => !TOWN.includes(key)));

/** Fetched under their own names, so that others can take their place without a new build. */
export const UNVERSIONED = ['version.manifest', 'config/global/notice.json'];
export const CONFIGURATION = 'default.res.json';

/** The version table knows files without these folders. */
const FOLDERS = /^(assets|config)\//;

/** Where a web server keeps the file. */
export function storedName(file: string, versions: Record<string, string>): string {
  const digest = versions[file.replace(FOLDERS, '')];
  return digest ? `${FOLDERS.exec(file)?.[0] ?? ''}${digest}${extname(file)}` : file;
}

async function pictureSize(sheet: string, find: (file: string) => string): Promise<PictureSize> {
  const { file } = JSON.parse(readFileSync(find(sheet), 'utf8')) as SheetData;
  const { width, height } = await sharp(find(posix.join(posix.dirname(sheet), file))).metadata();
  return [width, height];
}

/**
 * Writes the resource configuration and the version table for the generated files; gives what groups lack. The files may
 * lie elsewhere, and others beside them, which nothing calls by a key.
 */
export async function indexFiles(
  root: string,
  files: readonly string[],
  find = (file: string) => join(root, file),
  others: readonly string[] = [],
): Promise<string[]> {
  const config: ResourceConfig = { groups: { ...GROUPS, config: [] }, resources: {} };
  for (const file of files) {
    const type = typeOf(file);
    if (!type) continue;
    const name = basename(file);
    const key = keyOf(name);
    if (config.resources[key]) throw new Error(`${file} and ${config.resources[key].url} share the key ${key}`);
    config.resources[key] = { type, url: file };
    if (type !== 'image' && LATER.has(key)) config.resources[key].later = await pictureSize(file, find);
    if (file.startsWith('config/game/')) config.groups.config.push(key);
  }
  writeFileSync(join(root, CONFIGURATION), JSON.stringify(config));

  const versions: Record<string, string> = {};
  for (const file of [CONFIGURATION, ...files, ...others]) {
    if (UNVERSIONED.includes(file)) continue;
    const content = createHash('sha1')
      .update(readFileSync(find(file)))
      .digest('hex');
    versions[file.replace(FOLDERS, '')] = content.slice(0, 8);
  }
  writeFileSync(join(root, VERSION_TABLE), JSON.stringify(versions));
  return Object.values(config.groups)
    .flat()
    .filter((key) => !config.resources[key]);
}

function typeOf(file: string): ResourceType | undefined {
  if (file.startsWith('config/')) return 'json';
  if (!file.startsWith('assets/ui/')) return undefined;
  if (extname(file) === '.json') return 'sheet';
  if (extname(file) === '.fnt') return 'font';
  return KEYED_PICTURES.includes(basename(file)) ? 'image' : undefined;
}
