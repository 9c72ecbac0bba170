import type { Browser, Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';

/** Opens a page that holds nothing but a script and what it imports. */
export async function openScript(browser: Browser, entry: string): Promise<Page> {
  const bundles = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    build: { write: false, minify: false, target: 'es2022', lib: { entry, formats: ['iife'], name: 'script' } },
  })) as Rolldown.RolldownOutput[];
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  await page.addScriptTag({ content: bundles[0].output[0].code });
  return page;
}
