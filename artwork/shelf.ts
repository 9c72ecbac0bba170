import { cpSync, existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join, relative } from 'node:path';

/** What any checkout on this machine has drawn, by what it was made from: no branch draws again what another one has. */
const SHELF = join(homedir(), '.cache/three-kingdoms');

/** Copies what was made there into the target, and names its files; nothing where nobody has made it yet. */
export function takeFromShelf(id: string, target: string): string[] | undefined {
  const kept = join(SHELF, id);
  if (!existsSync(kept)) return undefined;
  cpSync(kept, target, { recursive: true });
  const files = readdirSync(kept, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  return files.map(({ parentPath, name }) => relative(kept, join(parentPath, name)));
}

/** Laid aside first: who looks at the same moment never finds half of it. */
export function putOnShelf(id: string, target: string, files: readonly string[]): void {
  const aside = join(SHELF, `${id}.${process.pid}`);
  try {
    for (const file of files) {
      mkdirSync(dirname(join(aside, file)), { recursive: true });
      cpSync(join(target, file), join(aside, file));
    }
    renameSync(aside, join(SHELF, id));
  } catch {
    // The home folder can't be written to, or somebody else was quicker.
    rmSync(aside, { recursive: true, force: true });
  }
}
