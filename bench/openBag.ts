import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { STARTING_GOODS } from '../sandbox/game/startingGoods';
import { startSandbox } from '../sandbox/server';
import { buildClient, Client, launchBrowser } from '../test/browser/Client';
import { fillBag } from '../test/browser/fillBag';
import type {} from './page/openBag';
import type { Ratio } from './ratio';

const GOODS = Array.from({ length: 500 }, (_, i) => STARTING_GOODS[i % STARTING_GOODS.length]);

/** From the tap on the bag to its first drawn frame, in the running client. */
export async function openingTheBag(): Promise<Ratio[]> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  await buildClient(folder, '/bench/page/openBag.ts');
  const [sandbox, browser] = await Promise.all([startSandbox({ client: folder }), launchBrowser()]);
  try {
    const client = await Client.open(browser, sandbox.url);
    await client.enterGame();
    fillBag(sandbox, GOODS);
    // Once with all pictures still to come, so that later ones only build.
    await client.tap('mainUpUi', 'funcBtn3');
    await client.waitFor('backpackSystemUi');
    await client.page.waitForTimeout(5000);
    await client.tap('mainUpUi', 'funcBtn1');
    const value = await client.page.evaluate(() => window.compareOpening());
    return [{ name: `open the bag with ${GOODS.length} goods, against building its objects by hand`, value, limit: 2 }];
  } finally {
    await browser.close();
    await sandbox.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
