import { resolve } from 'node:path';
import { launchBrowser } from '../test/browser/Client';
import { openScript } from '../test/browser/openScript';
import type { Ratio } from './ratio';

/** Scrolling, moving, playing, waiting: what each costs in a frame. */
export async function frames(): Promise<Ratio[]> {
  const browser = await launchBrowser();
  try {
    const page = await openScript(browser, resolve('bench/page/frames.ts'));
    return await page.evaluate(() => window.compareFrames());
  } finally {
    await browser.close();
  }
}
