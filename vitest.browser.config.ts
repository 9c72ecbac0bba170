import { defineConfig } from 'vitest/config';

/** Journeys through the running client. */
export default defineConfig({
  test: {
    include: ['test/browser/**/*.journey.ts'],
    globalSetup: ['test/browser/setup.ts'],
    // Without a graphics card every browser page keeps a processor busy.
    maxWorkers: 4,
    testTimeout: 240_000,
    hookTimeout: 120_000,
    // A busy machine needs longer than the second that is usual.
    expect: { poll: { timeout: 10_000 } },
  },
});
