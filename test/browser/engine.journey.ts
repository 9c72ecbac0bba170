import { resolve } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { openScript } from './openScript';
import type { EnginePage } from './page/engine';

/** Everything that the engine draws, on a page of its own. */
let browser: Awaited<ReturnType<typeof chromium.connect>>;
let page: Page;
const complaints: string[] = [];

beforeAll(async () => {
  browser = await chromium.connect(inject('browser'));
  page = await openScript(browser, resolve('test/browser/page/engine.ts'));
  page.on('console', (message) => complaints.push(message.text()));
  page.on('pageerror', (error) => complaints.push(error.message));
  await run((engine) => engine.drawAll());
});
afterAll(async () => {
  await browser?.close();
  expect(complaints).toEqual([]);
});

const run = <T>(action: (engine: EnginePage) => T) => page.evaluate(`(${action.toString()})(window.page)`) as Promise<Awaited<T>>;

it('rests while nothing changes', async () => {
  await run((engine) => engine.frames(3));
  const [texts, uploads, drawn] = await run((engine) => engine.idleWork());
  expect([texts, uploads]).toEqual([0, 0]);
  // Once in a while it draws all the same.
  expect(drawn).toBeLessThan(200);
});

it('lets touches through the hole in a picture', async () => {
  expect(await run((engine) => engine.hole)).toEqual([true, false]);
});

it('takes letters from input methods only when they are finished, and no more than fit', async () => {
  await run((engine) => engine.addInput());
  await run((engine) => engine.frames(2));
  await page.mouse.click(100, 530);
  const keyboard = await page.context().newCDPSession(page);
  await keyboard.send('Input.imeSetComposition', { text: 'guan', selectionStart: 4, selectionEnd: 4 });
  expect(await run((engine) => engine.written)).toEqual([]);
  await keyboard.send('Input.insertText', { text: '关羽' });
  await page.keyboard.type('123');
  await page.keyboard.press('Enter');
  expect(await run((engine) => engine.written)).toEqual(['关羽', '关羽1', '关羽12']);
});

it('fits another window also while a field is being written in', async () => {
  await page.addStyleTag({ content: 'body { position: fixed; inset: 0; margin: 0; }' });
  await run((engine) => engine.frames(3));
  const size = page.viewportSize()!;
  await page.mouse.click(100, 530);
  const field = page.locator('input');
  await field.waitFor();
  await page.setViewportSize({ ...size, height: 700 });
  await field.waitFor({ state: 'detached' });
  expect((await page.locator('canvas').boundingBox())?.height).toBe(700);
  await page.setViewportSize(size);
});

it('shows everything again after the graphics context was lost', async () => {
  const before = await page.screenshot();
  await run((engine) => engine.loseContext());
  expect((await page.screenshot()).equals(before)).toBe(true);
});

it('draws on when pictures are freed that are still shown', async () => {
  await run((engine) => engine.releaseAll());
  await run((engine) => engine.frames(3));
  expect(complaints).toEqual([]);
});
