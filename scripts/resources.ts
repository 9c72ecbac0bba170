import { generate } from '../artwork/generate';

/** `npm run resources`: fills `resource/` and says how far it is. */
const started = Date.now();
const onTerminal = process.stdout.isTTY;
const { missing } = await generate(({ done, total, name }) => {
  const line = `Drawing the game ${String(done).padStart(String(total).length)}/${total}  ${name}`;
  if (onTerminal) process.stdout.write(`\r\x1b[K${line}${done === total ? '\n' : ''}`);
  else if (done === total || done % 50 === 0) console.log(line);
});
if (missing.length) console.warn(`Resource groups name what nothing makes: ${missing.join(' ')}`);
console.log(`Resources are up to date (${((Date.now() - started) / 1000).toFixed(1)} s).`);
