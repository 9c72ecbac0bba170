import { readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { resolve } from 'node:path';
import type { Ratio } from '../bench/ratio';
import { setErrorReporter } from '../src/engine/errors';
import { makeResources } from './resources';

/**
 * `npm run bench`: how our ways compare with a yardstick measured in the same run, and what the client takes of memory and
 * of the line. Every function of bench/*.ts is one.
 */
const HELPERS = new Set(['ratio.ts', 'navigator.ts', 'texts.ts']);

type Benchmark = () => Ratio[] | Promise<Ratio[]>;

/** Outside of a browser no picture comes, nobody is connected, and parts of the client run that nobody has started as a whole. */
const EXPECTED = [/^resource "assets\//, /: WebSocket is not defined$/, /: The client was started before its tables were set$/];
const told = new Set<string>();

/** Any other fault of the client is told once. */
setErrorReporter((error, where) => {
  const fault = `${where}: ${error instanceof Error ? error.message : String(error)}`;
  if (told.has(fault) || EXPECTED.some((one) => one.test(fault))) return;
  told.add(fault);
  console.error(`${where}:`, error);
});

await makeResources();

const modules = readdirSync('bench')
  .filter((file) => file.endsWith('.ts') && !HELPERS.has(file))
  .sort();
const table: string[] = [];
let over = 0;
let broken = 0;
for (const file of modules) {
  console.log(`Measuring ${file} …`);
  const benchmarks = Object.values((await import(pathToFileURL(resolve('bench', file)).href)) as Record<string, Benchmark>);
  for (const run of benchmarks) {
    try {
      for (const { name, value, limit } of await run()) {
        const isOver = value > limit;
        if (isOver) over++;
        table.push(`${isOver ? 'TOO MUCH' : '      ok'}  ${value.toFixed(2).padStart(5)} of ${limit}  ${name}`);
      }
    } catch (error) {
      broken++;
      table.push(`  BROKEN  ${file}`);
      console.error(`${file}:`, error);
    }
  }
}
console.log(['', ...table, `${over} over their limits, ${broken} broken`].join('\n'));
process.exit(over || broken ? 1 : 0);
