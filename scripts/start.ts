import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { play } from './play';
import { makeResources } from './resources';

/** `npm start`: builds the client as it is now, for development, and plays it. */
const folder = mkdtempSync(join(tmpdir(), 'client-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());

await Promise.all([
  makeResources(),
  build({ mode: 'development', logLevel: 'error', build: { outDir: folder, emptyOutDir: true, minify: false } }),
]);
await play({ client: folder });
