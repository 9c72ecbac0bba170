import { rmSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { resolve } from 'node:path';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { buildClient, Client, launchBrowser } from '../test/browser/Client';
import { launchOther } from '../test/browser/otherEngines';
import { PLATFORM } from './play';

/**
 * Plays a walk against a fresh client and sandbox: `npx tsx scripts/look.ts walk.ts [width height]`. Its screenshots land
 * in out/screens. PLATFORM names the client's platform, BROWSER another engine than Chromium: `webkit`, which is Safari's,
 * or `firefox`. A walk is a file such as this one, in out/ for example:
 *
 *     import type { Client } from '../test/browser/Client';
 *
 *     export default async (client: Client) => {
 *       await client.enterGame();
 *       await client.tap('mainUpUi', 'currencyGroup1_addBtn');
 *       await client.waitFor('taxesLevyUi', 'tier1_levyBtn');
 *       await client.screenshot('taxes');
 *     };
 */
export type Walk = (client: Client, sandbox: Sandbox) => Promise<void>;

const [script, width = '720', height = '1280'] = process.argv.slice(2);
if (!script) {
  console.error('Which walk? npx tsx scripts/look.ts walk.ts [width height]');
  process.exit(1);
}
const { default: walk } = (await import(pathToFileURL(resolve(script)).href)) as { default: Walk };
const folder = resolve(`out/client-${process.pid}`);
await buildClient(folder);
const { BROWSER: engine } = process.env;
const [sandbox, browser] = await Promise.all([
  startSandbox({ client: folder, platform: PLATFORM }),
  engine === 'webkit' || engine === 'firefox' ? launchOther(engine) : launchBrowser(),
]);
const client = await Client.open(browser, sandbox.url, { width: Number(width), height: Number(height) });
try {
  await walk(client, sandbox);
} catch (error) {
  console.error(error);
  process.exitCode = 1;
}
console.log('open views:', (await client.views()).join(' '));
for (const complaint of new Set(client.complaints)) console.log('complaint:', complaint.slice(0, 400));
await browser.close();
await sandbox.close();
rmSync(folder, { recursive: true, force: true });
process.exit();
