import { beforeEach, vi } from 'vitest';
import { loader } from '../src/engine/resources/Loader';

type Answer = (asset: unknown, name: string) => void;

/** A loader whose downloads end when the test says so. What comes is by default its own name. */
export function useDownloads() {
  const waiting = new Map<string, Answer[]>();
  const held = new Map<string, unknown>();
  /** Keys and URLs in the order of their downloads, and what was let go. */
  const asked: string[] = [];
  const released: string[] = [];
  const ask = (name: string, answer: Answer) => {
    if (held.has(name)) {
      answer(held.get(name), name);
      return;
    }
    asked.push(name);
    waiting.set(name, [...(waiting.get(name) ?? []), answer]);
  };
  const end = (name: string, asset: unknown) => {
    const answers = waiting.get(name);
    if (!answers) throw new Error(`Nobody waits for ${name}`);
    waiting.delete(name);
    if (asset !== undefined) held.set(name, asset);
    for (const answer of answers) answer(asset, name);
  };
  beforeEach(() => {
    waiting.clear();
    held.clear();
    asked.length = released.length = 0;
    vi.spyOn(loader, 'getResByUrl').mockImplementation((url, _type, answer) => ask(url, answer));
    vi.spyOn(loader, 'getResAsync').mockImplementation(ask);
    vi.spyOn(loader, 'getRes').mockImplementation((name) => held.get(name));
    vi.spyOn(loader, 'destroyRes').mockImplementation((name) => {
      released.push(name);
      return held.delete(name);
    });
    return () => vi.restoreAllMocks();
  });
  return {
    asked,
    released,
    arrive: (name: string, asset: unknown = name) => end(name, asset),
    fail: (name: string) => end(name, undefined),
  };
}
