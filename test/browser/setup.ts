/*
 * Builds the client into a fresh temporary folder while a browser server starts, and provides the
 * folder path and the browser's WebSocket endpoint to the tests. The returned teardown closes the
 * browser before it deletes the folder.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildClient, serveBrowser } from './Client';

declare module 'vitest' {
  export interface ProvidedContext {
    client: string;
    browser: string;
  }
}

/** One build of the client and one browser serve all journeys. */
export default async function setup({ provide }: TestProject): Promise<() => Promise<void>> {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  const [browser] = await Promise.all([serveBrowser(), buildClient(folder)]);
  provide('client', folder);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  };
}
