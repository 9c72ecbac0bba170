import { copyFileSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { build } from 'vite';
import { inside, PACKED, storedNames } from '../sandbox/web';
import { VERSION_TABLE } from '../src/core/resources/version';
import { makeResources } from './resources';

/** `npm run build`: everything that a real web server needs, in `dist/`. */
const RESOURCE = 'resource';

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

/** What fits into one packet of the network gains nothing. */
const SMALL = 1400;
const packings = [
  ['.br', promisify<Buffer, Buffer>(brotliCompress)],
  ['.gz', (content: Buffer) => promisify<Buffer, { level: number }, Buffer>(gzip)(content, { level: 9 })],
] as const;

/** Packed once here rather than by the server at every request. */
const texts = readdirSync('dist', { recursive: true, encoding: 'utf8' }).filter((path) => PACKED.has(extname(path)));
await Promise.all(
  texts.flatMap((path) => {
    const file = join('dist', path);
    const content = readFileSync(file);
    return packings.map(async ([ending, pack]) => {
      if (content.length > SMALL) writeFileSync(file + ending, await pack(content));
    });
  }),
);
console.log('The client is in dist/. Any web server can serve it.');
