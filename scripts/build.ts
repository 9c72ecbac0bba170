import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { build } from 'vite';
import { TARGET } from '../artwork/generate';
import { UNVERSIONED } from '../artwork/indexFiles';
import { ship } from '../artwork/ship';
import { PACKED } from '../sandbox/web';
import { makeResources } from './resources';

/** `npm run build`: everything that a real web server needs, in `dist/`. */
const OWN = 'own';
const RESOURCES = join('dist', 'resource');

const files = await makeResources();
await build({ logLevel: 'warn' });
const unknown = await ship({ resource: TARGET, files, own: OWN, target: RESOURCES });

/** What fits into one packet of the network gains nothing. */
const SMALL = 1400;
const packings = [
  ['.br', promisify<Buffer, Buffer>(brotliCompress)],
  ['.gz', (content: Buffer) => promisify<Buffer, { level: number }, Buffer>(gzip)(content, { level: 9 })],
] as const;

/** Whoever lays down another one needn't pack it, too. */
const changing = UNVERSIONED.map((file) => join('resource', file));
/** Packed once here rather than by the server at every request. */
const texts = readdirSync('dist', { recursive: true, encoding: 'utf8' }).filter(
  (path) => PACKED.has(extname(path)) && !changing.includes(path),
);
await Promise.all(
  texts.flatMap((path) => {
    const file = join('dist', path);
    const content = readFileSync(file);
    return packings.map(async ([ending, pack]) => {
      if (content.length > SMALL) writeFileSync(file + ending, await pack(content));
    });
  }),
);
if (unknown.length) {
  console.warn(
    `Nothing in the sample world has these names, so they take no place. New pictures and sounds may; is one misspelt?`,
  );
  for (const file of unknown) console.warn(`  ${OWN}/${file}`);
}
console.log('The client is in dist/. Any web server can serve it.');
