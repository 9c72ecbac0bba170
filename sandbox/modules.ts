import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

/** What a file exports, by its path below the folder in which it was found. */
export type Module<Exports> = readonly [file: string, exports: Exports];

/**
 * Imports the modules of a folder, so that no list names them. One after the other: the tests' loader runs a module twice
 * when it is first asked for under two names at once, here by its address and there by another module's import.
 */
export async function modulesIn<Exports>(folder: URL, isWanted: (file: string) => boolean): Promise<Module<Exports>[]> {
  const files = readdirSync(fileURLToPath(folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && isWanted(file))
    .sort();
  const modules: Module<Exports>[] = [];
  for (const file of files) modules.push([file, (await import(new URL(file, folder).href)) as Exports]);
  return modules;
}

/** Puts what the files bring into one table. Two that bring the same would hide each other: that is an error. */
export function merge<Value>(
  what: string,
  modules: readonly Module<readonly (readonly [string, Value])[]>[],
): Map<string, Value> {
  const table = new Map<string, Value>();
  const owners = new Map<string, string>();
  for (const [file, entries] of modules) {
    for (const [key, value] of entries) {
      if (owners.has(key)) throw new Error(`${what} ${key} comes from both ${owners.get(key)} and ${file}`);
      owners.set(key, file);
      table.set(key, value);
    }
  }
  return table;
}
