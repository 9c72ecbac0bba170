import { copyFileSync, existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { VERSION_TABLE } from '../src/core/resources/version';
import { CONFIGURATION, indexFiles, storedName } from './indexFiles';
import { filesIn } from './shelf';

interface World {
  /** The sample world, and its files. */
  resource: string;
  files: readonly string[];
  /** What a team has brought takes the place of the sample world's files of the same paths. */
  own: string;
  target: string;
}

/** Written anew for every build: they say what there is. */
const INDEXES = [CONFIGURATION, VERSION_TABLE];
const NOTICES = 'config/global/notice.json';
/** The sample world's news concern nobody else. */
const NO_NEWS = JSON.stringify({ error: 'success', data: [] });

/** One comma too many, and nobody would get past the loading screen. */
function checkJson(path: string): void {
  try {
    // Some editors put a mark at the front, which browsers pass over.
    JSON.parse(readFileSync(path, 'utf8').replace(/^\uFEFF/, ''));
  } catch (error) {
    throw new Error(`${path} can't be read: ${(error as Error).message}`);
  }
}

/** Lays out the files as a web server keeps them; names those that the team has brought and the sample world doesn't know. */
export async function ship({ resource, files, own, target }: World): Promise<string[]> {
  const isMeant = (file: string) => !INDEXES.includes(file) && !file.split('/').some((part) => part.startsWith('.'));
  const brought = new Set(existsSync(own) ? filesIn(own).filter(isMeant) : []);
  for (const file of brought) if (file.endsWith('.json')) checkJson(join(own, file));
  const others = [...brought].filter((file) => !files.includes(file)).sort();
  const find = (file: string) => join(file === CONFIGURATION ? target : brought.has(file) ? own : resource, file);

  mkdirSync(target, { recursive: true });
  await indexFiles(target, files, find, others);
  const versions = JSON.parse(readFileSync(join(target, VERSION_TABLE), 'utf8')) as Record<string, string>;
  renameSync(join(target, CONFIGURATION), join(target, storedName(CONFIGURATION, versions)));
  for (const file of [...files, ...others]) {
    const stored = join(target, storedName(file, versions));
    mkdirSync(dirname(stored), { recursive: true });
    if (file === NOTICES && !brought.has(file)) writeFileSync(stored, NO_NEWS);
    else copyFileSync(find(file), stored);
  }
  return others;
}
