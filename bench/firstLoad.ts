import { mkdtempSync, rmSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { buildClient, Client, launchBrowser } from '../test/browser/Client';
import type {} from './page/firstLoad';
import type { Ratio } from './ratio';

const MB = 1_000_000;
/** All waits grow alike on a slower line, but what a busy machine takes to compute counts less. */
const SLOWER = 3;
/** 1.5 Mbit a second, as phones have at the edge of a town. */
const LINE = { offline: false, latency: 150 * SLOWER, downloadThroughput: 187_500 / SLOWER, uploadThroughput: 93_750 / SLOWER };
const PATIENCE = 120_000;
const YARDSTICK = '/yardstick';

/** A file of 1 MB beside the client. */
function serveYardstick({ http }: Sandbox): void {
  const [serve] = http.listeners('request') as RequestListener[];
  const file = Buffer.alloc(MB);
  http.off('request', serve).on('request', (request, response) => {
    if (request.url === YARDSTICK) response.end(file);
    else serve(request, response);
  });
}

/** How long a player with an empty store waits on a slow line who logs in at once. */
export async function slowLine(): Promise<Ratio[]> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(folder, '/bench/page/firstLoad.ts', true);
  const [sandbox, browser] = await Promise.all([startSandbox({ client: folder }), launchBrowser()]);
  serveYardstick(sandbox);
  try {
    // Small: what the machine draws by itself must not hold up the line.
    const client = await Client.open(browser, 'about:blank', { width: 360, height: 640 });
    const { page } = client;
    page.setDefaultTimeout(PATIENCE);
    const tools = await page.context().newCDPSession(page);
    await tools.send('Network.enable');
    await tools.send('Network.emulateNetworkConditions', LINE);
    const received: { time: number; bytes: number }[] = [];
    tools.on('Network.dataReceived', ({ encodedDataLength: bytes }) => received.push({ time: Date.now(), bytes }));

    const started = Date.now();
    await page.goto(sandbox.url);
    await client.enterGame();
    await client.tap('mainUpUi', 'funcBtn7');
    await page.waitForFunction(() => window.seen.squad < Infinity);
    const { town, squad } = await page.evaluate(() => window.seen);

    // Whatever is still on its way ends with the client.
    await page.goto(`${sandbox.url}nothing`);
    const yardstick = await page.evaluate(async (url) => {
      const begin = performance.now();
      await (await fetch(url)).arrayBuffer();
      return performance.now() - begin;
    }, YARDSTICK);
    const before = received.reduce((sum, { time, bytes }) => sum + (time < town ? bytes : 0), 0);
    return [
      { name: 'MB that come before the town', value: before / MB, limit: 2.3 },
      { name: 'to the town on a slow line, against a file of 1 MB', value: (town - started) / yardstick, limit: 2.6 },
      { name: 'from there to the squad in the campaign, against the same', value: (squad - town) / yardstick, limit: 2.2 },
    ];
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
