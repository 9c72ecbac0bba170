import type { Browser, Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';

const SIZE = { width: 720, height: 1280 };

/** Opens a page that holds nothing but a script and what it imports; with a server's address the script can load from there. */
export async function openScript(browser: Browser, entry: string, url = '', viewport = SIZE): Promise<Page> {
  const bundles = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    build: { write: false, minify: false, target: 'es2022', lib: { entry, formats: ['iife'], name: 'script' } },
  })) as Rolldown.RolldownOutput[];
  const page = await browser.newPage({ viewport });
  if (url) {
    await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body: '<body style="margin:0;height:100vh">' }));
    await page.goto(url);
  }
  await page.addScriptTag({ content: bundles[0].output[0].code });
  return page;
}
