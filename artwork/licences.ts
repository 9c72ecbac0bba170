/*
 * Copies the licence out of each font's installed npm package and offers it as an asset named
 * after the font.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Files, Job } from './job';

/**
 * ES modules have no require of their own, and resolve is needed to find the package folders.
 */
const require = createRequire(import.meta.url);

/** The typefaces may be handed on only together with their licence. */
const TYPEFACES = ['ma-shan-zheng', 'noto-sans-sc', 'noto-serif-sc'];

export const jobs = (): Job[] => [
  {
    name: 'licences',
    make: async (): Promise<Files> =>
      new Map(
        TYPEFACES.map((name) => [
          `assets/font/${name}.LICENSE.txt`,
          readFileSync(join(dirname(require.resolve(`@fontsource/${name}/package.json`)), 'LICENSE')),
        ]),
      ),
  },
];
