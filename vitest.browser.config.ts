import { defineConfig } from 'vitest/config';

/** Journeys through the running client. */
export default defineConfig({
  test: {
    include: ['test/browser/**/*.journey.ts'],
    globalSetup: ['test/browser/setup.ts'],
    // Without a graphics card every browser page keeps a processor busy.
    maxWorkers: 4,
    // A processor that others keep busy can drop a tap now and then; what fails twice is a fault.
    retry: 1,
    testTimeout: 240_000,
    hookTimeout: 120_000,
    // A busy machine needs longer than the second that is usual.
    expect: { poll: { timeout: 10_000 } },
  },
});
