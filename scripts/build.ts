import { copyFileSync, mkdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { build } from 'vite';
import { inside, storedNames } from '../sandbox/web';
import { makeResources } from './resources';

/** `npm run build`: everything that a real web server needs, in `dist/`. */
const RESOURCE = 'resource';
const VERSION_TABLE = '1_00.54_version.json';

await makeResources();
await build({ logLevel: 'warn' });

const copy = (from: string, to: string) => {
  const target = join('dist', RESOURCE, to);
  mkdirSync(dirname(target), { recursive: true });
  copyFileSync(from, target);
};
const table = JSON.parse(readFileSync(join(RESOURCE, VERSION_TABLE), 'utf8')) as Record<string, string>;
for (const [stored, readable] of storedNames(table, RESOURCE)) copy(inside(RESOURCE, readable)!, stored);
copy(join(RESOURCE, VERSION_TABLE), VERSION_TABLE);
console.log('The client is in dist/. Any web server can serve it.');
