/*
 * Draws the lands of the idle game in a bare page, without the rest of the client, and looks for
 * holes in them. For each screen size the page is started once, a squad is led across every map,
 * and screenshots are searched for the colour behind the land. Console output is collected all the
 * while and must be empty at the end.
 */
import { resolve } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, describe, expect, inject, it } from 'vitest';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { IDLE_MAPS } from '../../sandbox/world/idleMaps';
import { openScript } from './openScript';
import type { LandPage } from './page/land';

/**
 * Only for the type checker: the callbacks given to evaluate run in the page, where this object
 * exists.
 */
declare const window: { page: LandPage };

let browser: Browser;
let sandbox: Sandbox;

beforeAll(async () => {
  [browser, sandbox] = await Promise.all([chromium.connect(inject('browser')), startSandbox()]);
});
afterAll(async () => {
  // Either may be unset when beforeAll failed, and the other must still be closed.
  await browser?.close();
  await sandbox?.close();
});

/** Pixels in which neither land nor figures can be seen. */
async function gapsIn(screenshot: Buffer): Promise<number> {
  const { data, info } = await sharp(screenshot).raw().toBuffer({ resolveWithObject: true });
  let gaps = 0;
  // Steps from pixel to pixel, as raw data holds info.channels bytes for each.
  for (let at = 0; at < data.length; at += info.channels) {
    // Strong magenta shows where nothing was drawn. The limits allow for slight blending: 250, 10,
    // 250 counts as a gap, 230, 0, 255 does not.
    if (data[at] > 240 && data[at + 1] < 15 && data[at + 2] > 240) gaps++;
  }
  return gaps;
}

describe.each([
  ['a phone of the design’s shape', { width: 360, height: 640 }],
  ['a taller phone', { width: 360, height: 780 }],
])('on %s', (_, size) => {
  it('a squad walks over every land from edge to edge, in the middle of the screen and on land without gaps', async () => {
    const page = await openScript(browser, resolve('test/browser/page/land.ts'), sandbox.url, size);
    const complaints: string[] = [];
    // Any console message counts, even a harmless one, so the page has to stay silent.
    page.on('console', (message) => complaints.push(message.text()));
    page.on('pageerror', (error) => complaints.push(error.message));
    await page.evaluate(() => window.page.start());
    for (const map of Object.keys(IDLE_MAPS).map(Number)) {
      await page.evaluate((id) => window.page.enter(id), map);
      await page.evaluate(() => window.page.muster(0, 940));
      await page.evaluate(() => window.page.walk(960, 1100, 1200));
      const { x, y } = (await page.evaluate(() => window.page.middle))!;
      // The squad must stand at half the screen: 180, 390 on the taller phone.
      expect([Math.round(x), Math.round(y)]).toEqual([size.width / 2, size.height / 2]);
      await page.evaluate(() => window.page.walk(1920, 1600, 1200));
      // The screenshot waits until the land is sharp, so that no unfinished picture is searched.
      await page.waitForFunction(() => window.page.isSharp());
      expect(await gapsIn(await page.screenshot())).toBe(0);
    }
    // Land that lies between two pixels of the screen must not let anything through either.
    for (const scale of [0.613, 0.75, 0.997]) {
      await page.evaluate((to) => window.page.showTilesOnly(to), scale);
      expect(await gapsIn(await page.screenshot())).toBe(0);
    }
    expect(complaints).toEqual([]);
    await page.close();
  });
});
