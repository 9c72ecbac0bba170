import { vi } from 'vitest';
import { download } from '../src/engine/resources/download';

async function fetchOne(answer: () => Promise<Response>): Promise<void> {
  const { fetch } = globalThis;
  globalThis.fetch = answer;
  await download('a', (file) => file.text()).finally(() => (globalThis.fetch = fetch));
}

/** No file comes through any more. */
export async function loseNetwork(): Promise<void> {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const end = fetchOne(() => Promise.reject(new TypeError('Failed to fetch'))).catch(() => {});
  await vi.advanceTimersByTimeAsync(10_000);
  await end;
  vi.useRealTimers();
}

/** Whoever waits for that asks again. */
export const bringNetworkBack = (): Promise<void> => fetchOne(() => Promise.resolve(new Response('a')));
