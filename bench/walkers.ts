import { resolve } from 'node:path';
import { launchBrowser } from '../test/browser/Client';
import { openScript } from '../test/browser/openScript';
import type {} from './page/walkers';
import type { Ratio } from './ratio';

/** Figures that walk over a land, with the camera behind them. */
export async function walkers(): Promise<Ratio[]> {
  const browser = await launchBrowser();
  try {
    const page = await openScript(browser, resolve('bench/page/walkers.ts'));
    return await page.evaluate(() => window.compareWalkers());
  } finally {
    await browser.close();
  }
}
