import { expect, it, vi } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { fontsReady, loadFontGroup, registerFonts } from './fonts';

const errors = collectErrors();

it('letters that were lost on their way, or aren’t known yet, come as long as a text needs them', async () => {
  // Must come before the first failure, so that the retry's 5000 ms timer is a faked one.
  vi.useFakeTimers();
  /** How often each file was asked for; the first time it is lost. */
  const asked: Record<string, number> = {};
  const inUse = new Set<unknown>();
  vi.stubGlobal('document', { fonts: inUse });
  vi.stubGlobal(
    'FontFace',
    class {
      constructor(
        readonly family: string,
        private readonly url: string,
      ) {}
      load() {
        asked[this.url] = (asked[this.url] ?? 0) + 1;
        return asked[this.url] === 1 ? Promise.reject(new Error('lost')) : Promise.resolve();
      }
    },
  );
  const file = (url: string, ranges: string, group: 'login' | 'rare') => ({ face: 'Serif', weight: 900, url, ranges, group });
  registerFonts([file('own', 'U+5173', 'login')]);
  await loadFontGroup('login');
  let isReady = false;
  // Hands itself over again each time, since the waiting callbacks are cleared before they are
  // called.
  const draw = () => void (isReady = fontsReady('Serif', 900, '关羽', draw));
  draw();
  expect([isReady, errors]).toEqual([false, ['font own: lost']]);
  registerFonts([file('rare', 'U+7fbd', 'rare')]);
  await vi.advanceTimersByTimeAsync(20_000);
  // Two fonts in use, not four: a failed one is deleted when its replacement is added.
  expect([isReady, asked, inUse.size]).toEqual([true, { 'url("own")': 2, 'url("rare")': 2 }, 2]);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
