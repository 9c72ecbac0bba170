import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';

const FONT = '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2';

/** Puts the letters of the page's first words into the page: they are read before anything else has loaded. */
export const firstLetters = (): Plugin => ({
  name: 'first-letters',
  async transformIndexHtml(html) {
    const letters = [...new Set(html)].filter((letter) => letter > '\x7f').join('');
    const font = await subsetFont(readFileSync(createRequire(import.meta.url).resolve(FONT)), letters, { targetFormat: 'woff2' });
    const data = Buffer.from(font).toString('base64');
    const children = `@font-face { font-family: Start; src: url(data:font/woff2;base64,${data}); }`;
    return [{ tag: 'style', children, injectTo: 'head' }];
  },
});
