import { readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { resolve } from 'node:path';
import type { Ratio } from '../bench/ratio';
import { makeResources } from './resources';

/**
 * `npm run bench`: how our ways compare with a yardstick measured in the same run, and what the client takes of memory and
 * of the line. Every function of bench/*.ts is one.
 */
const HELPERS = new Set(['ratio.ts', 'navigator.ts', 'texts.ts']);

type Benchmark = () => Ratio[] | Promise<Ratio[]>;

await makeResources();

const modules = readdirSync('bench')
  .filter((file) => file.endsWith('.ts') && !HELPERS.has(file))
  .sort();
let over = 0;
let broken = 0;
for (const file of modules) {
  const benchmarks = Object.values((await import(pathToFileURL(resolve('bench', file)).href)) as Record<string, Benchmark>);
  for (const run of benchmarks) {
    try {
      for (const { name, value, limit } of await run()) {
        const isOver = value > limit;
        if (isOver) over++;
        console.log(`${isOver ? 'TOO MUCH' : '      ok'}  ${value.toFixed(2).padStart(5)} of ${limit}  ${name}`);
      }
    } catch (error) {
      broken++;
      console.error(`  BROKEN  ${file}:`, error);
    }
  }
}
console.log(`${over} over their limits, ${broken} broken`);
process.exit(over || broken ? 1 : 0);
