import { pathToFileURL } from 'node:url';
import { tooLarge } from '../artwork/budget';
import { generate, TARGET } from '../artwork/generate';

/** Fills `resource/`, says how far it is, and names the files. */
export async function makeResources(): Promise<string[]> {
  const started = Date.now();
  const { files, missing } = await generate(({ done, total, name }) => {
    const line = `Drawing the game ${String(done).padStart(String(total).length)}/${total}  ${name}`;
    if (process.stdout.isTTY) process.stdout.write(`\r\x1b[K${line}${done === total ? '\n' : ''}`);
    else if (done === total || done % 50 === 0) console.log(line);
  });
  if (missing.length) throw new Error(`Resource groups name what nothing makes: ${missing.join(' ')}`);
  for (const complaint of await tooLarge(TARGET)) console.warn(`Too large for phones: ${complaint}`);
  console.log(`Resources are up to date (${((Date.now() - started) / 1000).toFixed(1)} s).`);
  return files;
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await makeResources();
