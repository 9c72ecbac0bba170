import { defineConfig } from 'vitest/config';
import { firstLetters } from './scripts/firstLetters.ts';

export default defineConfig({
  base: './',
  publicDir: false,
  plugins: [firstLetters()],
  build: { target: 'es2022', outDir: 'dist', chunkSizeWarningLimit: 1500 },
  test: {
    include: ['{src,sandbox,artwork}/**/*.test.ts'],
    setupFiles: ['test/nodeSetup.ts'],
    pool: 'threads',
    testTimeout: 30_000,
  },
});
