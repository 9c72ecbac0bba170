import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildClient, Client, launchBrowser } from '../test/browser/Client';
import type {} from './page/town';
import type { Ratio } from './ratio';

const FRAMES = 3000;
/** Code that the browser hasn't compiled to its best yet allocates more; on a busy machine that takes a while. */
const WARM_UPS = 10;
/** A few numbers with fractions. */
const BYTES = 64;

/** A board with guards, and with slabs that one of them has left. */
async function enterTomb(client: Client): Promise<void> {
  const [pick, potion, finds] = ['adventureHeroMainUi', 'adventureUseSpecialUi', 'adventureResultUi'];
  await client.goToTown();
  while (!(await client.part('cityMainUi', 'func7'))?.tappable) await client.drag('cityMainUi', 'funcScroll', -200, 0);
  await client.tap('cityMainUi', 'func7');
  await client.tap('relicsAdvUi', 'itemList_0_itemGroup');
  await client.tap(pick, 'buzhenBtn');
  await client.tap(pick, 'enterBtn');
  await client.tap('adventureMainUi', 'funGroup3');
  await client.tap(potion, 'guard17');
  await client.tap(potion, 'okBtn');
  await client.waitFor(finds);
  await client.waitUntilClosed(finds);
}

/** What one frame of the town costs while nobody touches it, and one of the tomb, in the running client. */
export async function atRest(): Promise<Ratio[]> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(folder, '/bench/page/town.ts');
  const [sandbox, browser] = await Promise.all([startSandbox({ client: folder }), launchBrowser()]);
  try {
    const client = await Client.open(browser, sandbox.url);
    await client.enterGame();
    const isAtRest = () => client.page.waitForFunction(() => window.town.isComplete());
    await isAtRest();
    const enemies = await client.page.evaluate(() => window.town.enemies());
    await client.page.evaluate(() => window.town.stopSquad());
    await isAtRest();
    const garbage = { name: 'bytes that a frame of the town leaves behind', value: await garbageOf(client.page), limit: BYTES };
    const town = await client.page.evaluate(() => window.town.compare());
    await enterTomb(client);
    await isAtRest();
    const tomb = await client.page.evaluate(() => window.town.compareAgain("the tomb's board"));
    return [...town, enemies, garbage, tomb];
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Everything that is allocated counts, also what is collected again at once. */
async function garbageOf(page: Page): Promise<number> {
  const rest = () => page.evaluate((frames) => window.town.rest(frames), FRAMES);
  const profiler = await page.context().newCDPSession(page);
  for (let i = 0; i < WARM_UPS; i++) await rest();
  await profiler.send('HeapProfiler.enable');
  await profiler.send('HeapProfiler.startSampling', {
    samplingInterval: 128,
    includeObjectsCollectedByMajorGC: true,
    includeObjectsCollectedByMinorGC: true,
  });
  await rest();
  const { profile } = await profiler.send('HeapProfiler.stopSampling');
  const sizeOf = (node: typeof profile.head): number => node.children.reduce((sum, child) => sum + sizeOf(child), node.selfSize);
  return sizeOf(profile.head) / FRAMES;
}
