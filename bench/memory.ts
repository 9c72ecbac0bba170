import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { startSandbox } from '../sandbox/server';
import { buildClient, Client, launchBrowser } from '../test/browser/Client';
import type {} from './page/memory';
import type { Ratio } from './ratio';

const MB = 1_000_000;
/** After this long nothing is left of what isn't drawn. Milliseconds. */
const REST = 20_000;

/** What the client takes of a phone's memory. */
export async function lightOnAPhone(): Promise<Ratio[]> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(folder, '/bench/page/memory.ts', true);
  const [sandbox, browser] = await Promise.all([startSandbox({ client: folder }), launchBrowser()]);
  try {
    const client = await Client.open(browser, sandbox.url);
    const { page } = client;
    const textures = async () => (await page.evaluate(() => window.memory.textures())) / MB;
    await client.enterGame();
    await page.waitForTimeout(REST);
    const atRest = await textures();
    const ofPage = await memoryOf(browser, page);
    await client.tap('mainUpUi', 'funcBtn3');
    await client.waitFor('backpackSystemUi');
    await page.waitForTimeout(3000);
    return [
      { name: 'MB of textures in the town', value: atRest, limit: 35 },
      { name: 'MB of textures with the bag open', value: await textures(), limit: 55 },
      // With the voices and sounds of the first minutes, which have come by then.
      ...ofPage.map((value) => ({ name: 'MB that the town’s page takes', value: value / MB, limit: 250 })),
    ];
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Bytes of the process that runs the page, where the system tells them. */
async function memoryOf(browser: Browser, page: Page): Promise<number[]> {
  const tools = await page.context().newCDPSession(page);
  await tools.send('HeapProfiler.collectGarbage');
  const { processInfo } = await (await browser.newBrowserCDPSession()).send('SystemInfo.getProcessInfo');
  const files = processInfo.filter(({ type }) => type === 'renderer').map(({ id }) => `/proc/${id}/status`);
  const sizes = files.filter(existsSync).map((file) => Number(/VmRSS:\s+(\d+)/.exec(readFileSync(file, 'utf8'))![1]) * 1024);
  // The browser keeps smaller ones in store.
  return sizes.length ? [Math.max(...sizes)] : [];
}
