import { describe, expect, it, vi } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { ease } from './ease';
import { Ticker, ticker } from './Ticker';
import { Timer } from './Timer';
import { hasTweens, removeTweens, tween } from './Tween';

const errors = collectErrors();

/** Lets frames of the given lengths pass. */
const pass = (...frames: number[]) => frames.forEach((elapsed) => ticker.tick(elapsed));

describe('Ticker', () => {
  it('runs in order, adds from the next frame, removes at once, and goes on after an error', () => {
    const loop = new Ticker();
    const ran: string[] = [];
    const third = () => ran.push('third');
    const added = () => ran.push('added');
    loop.add(() => {
      ran.push('first');
      loop.remove(third);
      loop.add(added);
      throw new Error('oops');
    });
    loop.add(() => ran.push('second'));
    loop.add(third);
    loop.tick(16);
    expect(ran).toEqual(['first', 'second']);
    expect(errors).toEqual(['a frame callback: oops']);
    loop.tick(16);
    expect(ran).toEqual(['first', 'second', 'first', 'second', 'added']);
  });

  it.each([
    [60, 60],
    [100, 100],
    [120, 60],
    [144, 72],
  ])('draws evenly on a screen of %i pictures a second: %i of them', (rate, drawn) => {
    let show: FrameRequestCallback = () => {};
    vi.stubGlobal('document', { addEventListener: () => {} });
    vi.stubGlobal('cancelAnimationFrame', () => {});
    vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => (show = callback));
    const loop = new Ticker();
    const frames: number[] = [];
    loop.add((elapsed) => frames.push(elapsed));
    loop.start();
    const start = performance.now() + 1000;
    // Not every browser tells parts of a millisecond.
    for (let i = 0; i <= rate; i++) show(start + Math.floor((i * 1000) / rate));
    vi.unstubAllGlobals();
    frames.shift();
    expect(frames).toHaveLength(drawn);
    expect(Math.max(...frames) - Math.min(...frames)).toBeLessThan(1.5);
  });
});

describe('Timer', () => {
  it.each([
    ['keeps its beat over uneven frames', 100, [60, 60, 60, 60], [1, 3]],
    ['makes nothing up after a long frame', 100, [1000, 50, 50], [0, 2]],
    ['fires once a frame however short its period', 0.01, [16, 16, 16], [0, 1, 2]],
  ])('%s', (_, period, frames, expected) => {
    const fired: number[] = [];
    let frame = 0;
    const timer = new Timer(period, 0, () => fired.push(frame)).start();
    for (frame = 0; frame < frames.length; frame++) pass(frames[frame]);
    timer.stop();
    expect(fired).toEqual(expected);
  });

  it('stops by itself after its repeats', () => {
    let fired = 0;
    const timer = new Timer(10, 2, () => fired++).start();
    pass(10, 10, 10, 10);
    expect([fired, timer.running]).toEqual([2, false]);
  });
});

describe('Tween', () => {
  it('runs its steps in turn, each from where the object stands then', () => {
    const box = { x: 0, y: 5 };
    const calls: number[] = [];
    tween(box)
      .to({ x: 100 }, 100)
      .wait(50)
      .call(() => calls.push(box.x))
      .to({ x: 0, y: 10 }, 0);
    pass(50);
    expect(box.x).toBe(50);
    pass(50, 49);
    expect(calls).toEqual([]);
    pass(1);
    expect([calls, box]).toEqual([[100], { x: 0, y: 10 }]);
    expect(hasTweens(box)).toBe(false);
  });

  it('drops waits and calls without running them', () => {
    const box = { x: 0 };
    let called = false;
    tween(box)
      .wait(10)
      .call(() => (called = true));
    tween(box).to({ x: 9 }, 10).loop();
    removeTweens(box);
    pass(20, 20);
    expect([called, box.x]).toEqual([false, 0]);
  });

  it.each(Object.entries(ease))('%s begins at 0 and ends at 1', (_, curve) => {
    expect(curve(0)).toBeCloseTo(0, 5);
    expect(curve(1)).toBeCloseTo(1, 5);
  });
});
