import { defineConfig } from 'vitest/config';
import { earlyCode } from './scripts/earlyCode.ts';
import { firstLetters } from './scripts/firstLetters.ts';
import { VERSION_TABLE } from './src/core/resources/version.ts';

export default defineConfig({
  base: './',
  publicDir: false,
  define: { 'import.meta.env.VERSION_TABLE': JSON.stringify(VERSION_TABLE) },
  plugins: [firstLetters(), earlyCode()],
  // Older iPhones, which get no newer Safari, read the code, too.
  build: { target: 'safari15.4', outDir: 'dist', chunkSizeWarningLimit: 1500 },
  test: {
    include: ['{src,sandbox,artwork}/**/*.test.ts'],
    setupFiles: ['test/nodeSetup.ts'],
    pool: 'threads',
    // A thread reads pixi.js once for all its files; nodeSetup.ts gives each file the client's own modules anew.
    isolate: false,
    maxWorkers: 2,
    // Machines that do other things as well take their time; a test that hangs is still found.
    testTimeout: 120_000,
  },
});
