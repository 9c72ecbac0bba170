import { copyFileSync, existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join, relative } from 'node:path';

/** What any checkout on this machine has drawn, by what it was made from: no branch draws again what another one has. */
const SHELF = join(homedir(), '.cache/three-kingdoms');
const MONTH = 30 * 24 * 60 * 60 * 1000;

/** One by one: Node.js for Windows falls over copying a folder whose path has Chinese letters, such as a user's home. */
function copy(files: readonly string[], from: string, to: string): void {
  for (const file of files) {
    mkdirSync(dirname(join(to, file)), { recursive: true });
    copyFileSync(join(from, file), join(to, file));
  }
}

/** Everything below the folder, with slashes on every system. */
export function filesIn(folder: string): string[] {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  return entries.map(({ parentPath, name }) => relative(folder, join(parentPath, name)).replaceAll('\\', '/'));
}

/** Copies what was made there into the target, and names its files; nothing where nobody has made it yet. */
export function takeFromShelf(id: string, target: string): string[] | undefined {
  const kept = join(SHELF, id);
  if (!existsSync(kept)) return undefined;
  const files = filesIn(kept);
  copy(files, kept, target);
  return files;
}

/** Laid aside first: who looks at the same moment never finds half of it. */
export function putOnShelf(id: string, target: string, files: readonly string[]): void {
  const aside = join(SHELF, `${id}.${process.pid}`);
  try {
    copy(files, target, aside);
    renameSync(aside, join(SHELF, id));
  } catch {
    // The home folder can't be written to or even entered, or somebody else was quicker.
    if (existsSync(aside)) rmSync(aside, { recursive: true, force: true });
  }
}

/** Drops what no checkout has used for a month; this one uses what is named. */
export function tidyShelf(used: ReadonlySet<string>): void {
  try {
    const now = new Date();
    for (const id of readdirSync(SHELF)) {
      const kept = join(SHELF, id);
      if (used.has(id)) utimesSync(kept, now, now);
      else if (now.getTime() - statSync(kept).mtimeMs > MONTH) rmSync(kept, { recursive: true, force: true });
    }
  } catch {
    // There is no shelf, or it isn't ours to tidy.
  }
}
