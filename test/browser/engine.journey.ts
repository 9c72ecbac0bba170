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

it('goes on hearing fingers after one whose end the browser has kept to itself, and follows one of two', async () => {
  await run((engine) => engine.watchTouches());
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', ...fingers: [id: number, x: number, y: number][]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: fingers.map(([id, x, y]) => ({ id, x, y })) });
  const heard = () => run((engine) => engine.touched.splice(0));

  await page.evaluate(() =>
    addEventListener('pointerup', (event) => event.stopImmediatePropagation(), { capture: true, once: true }),
  );
  await touch('touchStart', [1, 600, 20]);
  await touch('touchEnd');
  await touch('touchStart', [1, 610, 30]);
  await touch('touchEnd');
  expect(await heard()).toEqual(['touchBegin', 'touchCancel', 'touchBegin', 'touchTap']);

  await touch('touchStart', [1, 600, 20]);
  await touch('touchStart', [1, 600, 20], [2, 610, 90]);
  await touch('touchEnd', [1, 600, 20]);
  await touch('touchEnd');
  expect(await heard()).toEqual(['touchBegin', 'touchTap']);
});

it('takes letters from input methods only when they are finished, and no more than fit', async () => {
  await run((engine) => engine.addInput());
  await run((engine) => engine.frames(2));
  await page.mouse.click(100, 530);
  const keyboard = await page.context().newCDPSession(page);
  await keyboard.send('Input.imeSetComposition', { text: 'guan', selectionStart: 4, selectionEnd: 4 });
  expect(await run((engine) => engine.written)).toEqual([]);
  await keyboard.send('Input.insertText', { text: '关羽' });
  // In Safari the key that ended the word comes only now.
  await page.locator('input').dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  // The player looks into another window and comes back.
  await page.locator('input').dispatchEvent('blur');
  await page.keyboard.type('123');
  // Nor does it push out what was there.
  await page.keyboard.press('Home');
  await page.keyboard.type('4');
  await page.keyboard.press('Enter');
  expect(await run((engine) => engine.written)).toEqual(['关羽', '关羽1', '关羽12']);
});

it('lets go of a field also where the browser doesn’t tell it, as after a look at the address bar', async () => {
  await page.mouse.click(100, 530);
  const field = page.locator('input');
  await field.waitFor();
  await page.evaluate(() => addEventListener('blur', (event) => event.stopImmediatePropagation(), { capture: true, once: true }));
  await page.mouse.click(600, 20);
  await field.waitFor({ state: 'detached' });
});

it('fits another window also while a field is being written in', async () => {
  await page.addStyleTag({ content: 'body { position: fixed; inset: 0; margin: 0; }' });
  await run((engine) => engine.frames(3));
  const size = page.viewportSize()!;
  await page.mouse.click(100, 530);
  const field = page.locator('input');
  await field.waitFor();
  await page.setViewportSize({ width: 600, height: 700 });
  await field.waitFor({ state: 'detached' });
  const height = async () => (await page.locator('canvas').boundingBox())?.height;
  expect(await height()).toBe(700);
  await page.setViewportSize(size);
  await expect.poll(height).toBe(size.height);
});

it('lifts a field above the phone’s keyboard, and lets the game down again once no finger rests on it', async () => {
  const size = page.viewportSize()!;
  const top = async () => (await page.locator('canvas').boundingBox())!.y;
  await page.mouse.click(100, 530);
  await page.setViewportSize({ ...size, height: 400 });
  await expect.poll(top).toBeLessThan(0);
  const field = (await page.locator('input').boundingBox())!;
  expect(field.y + field.height).toBeLessThan(400);
  const lifted = await top();
  await page.mouse.move(300, 100);
  await page.mouse.down();
  await page.locator('input').waitFor({ state: 'detached' });
  expect(await top()).toBe(lifted);
  await page.mouse.up();
  await expect.poll(top).toBe(0);
  await page.setViewportSize(size);
  await expect.poll(async () => (await page.locator('canvas').boundingBox())!.height).toBe(size.height);
});

it('fills the window again after something was typed, whether the keyboard goes first or the field', async () => {
  const size = page.viewportSize()!;
  const low = { ...size, height: 400 };
  const place = async () => (await page.locator('canvas').boundingBox())!;
  const whole = { x: 0, y: 0, ...size };
  for (const end of ['field', 'keyboard']) {
    await page.mouse.click(100, 530);
    await page.setViewportSize(low);
    await expect.poll(async () => (await place()).y).toBeLessThan(0);
    if (end === 'keyboard') await page.setViewportSize(size);
    await page.keyboard.press('Enter');
    await expect.poll(async () => (await place()).y).toBe(0);
    await page.setViewportSize(size);
    await expect.poll(place).toEqual(whole);
  }
  // No keyboard made it lower, but somebody's hand.
  await page.mouse.click(100, 530);
  await page.setViewportSize(low);
  await page.keyboard.press('Enter');
  await expect.poll(place).toEqual({ x: 0, y: 0, ...low });
  await page.setViewportSize(size);
  await expect.poll(place).toEqual(whole);
});

it('shows its picture while the window changes its size', async () => {
  const size = page.viewportSize()!;
  const colour = page.evaluate(
    () =>
      new Promise((done) => {
        const canvas = document.querySelector('canvas')!;
        const before = canvas.width;
        // Hears of it after the engine, and before the browser shows the page.
        new ResizeObserver(() => {
          if (canvas.width === before) return;
          const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d')!;
          copy.drawImage(canvas, 0, 0);
          done([...copy.getImageData(30, 30, 1, 1).data]);
        }).observe(document.body);
      }),
  );
  await page.setViewportSize({ ...size, width: 600 });
  expect(await colour).toEqual([0xc0, 0x39, 0x2b, 255]);
  await page.setViewportSize(size);
});

it('is as sharp as the monitor to which its window is moved', async () => {
  const screen = await page.context().newCDPSession(page);
  const density = () => page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.width / canvas.clientWidth);
  for (const deviceScaleFactor of [2, 1]) {
    await screen.send('Emulation.setDeviceMetricsOverride', { ...page.viewportSize()!, deviceScaleFactor, mobile: false });
    await expect.poll(density).toBe(deviceScaleFactor);
  }
});

it('shows everything again after the graphics context was lost', async () => {
  const before = await page.screenshot();
  await run((engine) => engine.loseContext());
  await expect.poll(async () => (await page.screenshot()).equals(before), { timeout: 10_000 }).toBe(true);
});

it('draws on when words are freed whose place another label’s have taken', async () => {
  await run((engine) => engine.repeatWords());
  expect(complaints).toEqual([]);
});

it('draws on when pictures are freed that are still shown', async () => {
  await run((engine) => engine.releaseAll());
  await run((engine) => engine.frames(3));
  expect(complaints).toEqual([]);
});
