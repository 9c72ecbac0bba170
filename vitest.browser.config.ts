import { defineConfig } from 'vitest/config';

/** Journeys through the running client. */
export default defineConfig({
  test: {
    include: ['test/browser/**/*.journey.ts'],
    globalSetup: ['test/browser/setup.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
