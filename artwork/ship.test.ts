import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { VERSION_TABLE } from '../src/core/resources/version';
import { ship } from './ship';

const root = mkdtempSync(join(tmpdir(), 'ship-'));
afterAll(() => rmSync(root, { recursive: true }));

const write = (folder: string, files: Record<string, string>) => {
  for (const [file, content] of Object.entries(files)) {
    mkdirSync(dirname(join(root, folder, file)), { recursive: true });
    writeFileSync(join(root, folder, file), content);
  }
  return Object.keys(files);
};
const HEROES = 'config/game/hero_data.json';
const NOTICES = 'config/global/notice.json';
const ICON = 'assets/icon/hero/1.png';

/** What a client gets for the file: under its stored name, or else under its own. */
function fetched(file: string): string | undefined {
  const read = (path: string) => readFileSync(join(root, 'dist', path), 'utf8');
  const [, folder = '', key, ending] = /^(assets\/|config\/)?(.*(\..*))$/.exec(file)!;
  const digest = JSON.parse(read(VERSION_TABLE))[key];
  const stored = digest ? folder + digest + ending : file;
  return existsSync(join(root, 'dist', stored)) ? read(stored) : undefined;
}

it("a team's own files take the sample world's places in every build, and names that the sample doesn't know are told", async () => {
  const build = (heroes: string) => {
    const files = write('sample', { [HEROES]: heroes, [ICON]: 'sample', [NOTICES]: 'sample', 'version.manifest': '{}' });
    return ship({ resource: join(root, 'sample'), files, own: join(root, 'own'), target: join(root, 'dist') });
  };
  expect(await build('old sample')).toEqual([]);
  expect([HEROES, ICON, NOTICES].map(fetched)).toEqual(['old sample', 'sample', '{"error":"success","data":[]}']);

  const newIcon = 'assets/icon/hero/2.png';
  // Some copy the whole sample, with what says what is in it.
  write('own', { [HEROES]: '\uFEFF{}', [NOTICES]: '{}', [newIcon]: 'own', 'default.res.json': '{}', 'config/.DS_Store': '' });
  expect(await build('newer sample')).toEqual([newIcon]);
  expect([HEROES, ICON, NOTICES, newIcon].map(fetched)).toEqual(['\uFEFF{}', 'sample', '{}', 'own']);
  expect(JSON.parse(fetched('default.res.json')!).groups.config).toEqual(['hero_data_json']);
  // Another notice can be laid down without a new build.
  expect(existsSync(join(root, 'dist', NOTICES))).toBe(true);

  write('own', { [HEROES]: '{"1":{},}' });
  await expect(build('newest sample')).rejects.toThrow(HEROES);
});
