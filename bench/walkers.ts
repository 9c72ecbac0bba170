import { resolve } from 'node:path';
import { launchBrowser } from '../test/browser/Client';
import { openScript } from '../test/browser/openScript';
import type {} from './page/walkers';
import type { Ratio } from './ratio';

/** The figures of the idle map: what they cost while they walk. */
export async function walkers(): Promise<Ratio[]> {
  const browser = await launchBrowser();
  try {
    const page = await openScript(browser, resolve('bench/page/walkers.ts'));
    return await page.evaluate(() => window.compareWalkers());
  } finally {
    await browser.close();
  }
}
