import { expect, it, vi } from 'vitest';
import { Turn } from './line';

it('what nobody waits for gives way, until somebody hurries it', async () => {
  vi.useFakeTimers();
  const begun: string[] = [];
  const ends = new Map<string, () => void>();
  const load = (name: string, turn: Turn) => {
    void turn.take(() => {
      begun.push(name);
      return new Promise<void>((done) => ends.set(name, done));
    });
  };
  const end = async (name: string, wait = 1000) => {
    await vi.advanceTimersByTimeAsync(0);
    ends.get(name)!();
    await vi.advanceTimersByTimeAsync(wait);
    return begun.splice(0);
  };

  load('scene', new Turn());
  const letters = new Turn('later');
  for (const name of ['music', 'icon', 'picture']) load(name, new Turn('later'));
  load('letters', letters);
  letters.hurry();
  expect(await end('letters')).toEqual(['scene', 'letters']);
  // The next file is asked for as soon as one has come.
  expect(await end('scene', 10)).toEqual([]);
  load('sheet', new Turn());
  expect(await end('sheet')).toEqual(['sheet', 'music', 'icon']);
  load('window', new Turn());
  expect(await end('music')).toEqual(['window']);
  expect(await end('window')).toEqual(['picture']);
  for (const name of ['icon', 'picture']) await end(name);
  vi.useRealTimers();
});
