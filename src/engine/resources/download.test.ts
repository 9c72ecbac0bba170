import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { download } from './download';

type Answer = (signal: AbortSignal) => Response | Promise<Response>;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const lost: Answer = () => Promise.reject(new TypeError('Failed to fetch'));
/** Says its size at once and comes whole after a while, or never. */
const slow =
  (time: number, size = 3): Answer =>
  (signal) =>
    new Response(
      new ReadableStream<Uint8Array>({
        async start(controller) {
          signal.addEventListener('abort', () => controller.error(signal.reason));
          await new Promise((done) => setTimeout(done, time));
          if (signal.aborted) return;
          controller.enqueue(new TextEncoder().encode('abc'));
          controller.close();
        },
      }),
      { headers: { 'content-length': String(size) } },
    );

/** What becomes of a file, and how often it was asked for. */
const outcome = async (...answers: Answer[]): Promise<[string, number]> => {
  const fetch = vi.fn(async (_url: string, { signal }: { signal: AbortSignal }) => answers.shift()!(signal));
  vi.stubGlobal('fetch', fetch);
  const result = download('a', (answer) => answer.text()).catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(300_000);
  return [await result, fetch.mock.calls.length];
};

it.each([
  ['comes after two losses of the network', [lost, lost, slow(0)], 'abc', 3],
  ['comes after the server was too busy for it', [() => new Response('', { status: 503 }), slow(0)], 'abc', 2],
  ['is waited for when it is large and the network slow', [slow(60_000, 200_000)], 'abc', 1],
  ['begins anew when the rest doesn’t come', [slow(250_000), slow(0)], 'abc', 2],
  ['is not asked for again when the server refuses it', [() => new Response('', { status: 404 })], 'the server answered 404', 1],
])('a file %s', async (_, answers, expected, tries) => {
  expect(await outcome(...answers)).toEqual([expected, tries]);
});

it('after a file that was given up others are tried once, until one comes', async () => {
  expect(await outcome(lost, lost, lost)).toEqual(['Failed to fetch', 3]);
  expect(await outcome(lost, slow(0))).toEqual(['Failed to fetch', 1]);
  expect(await outcome(slow(0))).toEqual(['abc', 1]);
  expect(await outcome(lost, slow(0))).toEqual(['abc', 2]);
});
