import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Clock, dayOf, nextHour, weekOf } from './Clock';
import { collectErrors } from '../../test/errors';
import { closedServer, HeadlessClient } from './HeadlessClient';
import { partOf } from './Player';

const HOUR = 3600;
const DAY = 24 * HOUR;
const SATURDAY = new Date(2026, 0, 31, 12);

beforeEach(() => void vi.useFakeTimers({ now: SATURDAY, toFake: ['Date', 'setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

it('a month passes in a moment, with everything in its order and at its time', () => {
  const clock = new Clock();
  const start = clock.now();
  const diary: [hours: number, what: string][] = [];
  const write = (what: string) => diary.push([(clock.now() - start) / HOUR, what]);
  clock.repeat(
    (now) => nextHour(now, [0]),
    () => write('day'),
  );
  clock.repeat(
    (now) => nextHour(now, [0, 9, 19]),
    () => write('levies'),
  );
  clock.at(start + 8 * HOUR, () => {
    write('sent');
    clock.at(clock.now() + 2 * HOUR, () => write('arrived'));
  });
  clock.moveTo(start + 30 * DAY);
  expect(diary.slice(0, 6)).toEqual([
    [7, 'levies'],
    [8, 'sent'],
    [10, 'arrived'],
    [12, 'day'],
    [12, 'levies'],
    [21, 'levies'],
  ]);
  expect(diary.filter(([, what]) => what === 'day').length).toBe(30);
  expect(clock.now()).toBe(start + 30 * DAY);

  // From there on it goes by itself.
  diary.length = 0;
  vi.advanceTimersByTime(DAY * 1000);
  expect(diary.map(([hours]) => hours - 30 * 24)).toEqual([7, 12, 12, 21]);
  clock.stop();
});

it('what is known of a day or a week begins anew with it', async () => {
  const { player } = new HeadlessClient(await closedServer(SATURDAY.getTime() / 1000));
  const { clock } = player.world;
  const parts = [partOf(() => ({ count: 0 })), partOf(() => ({ count: 0 }), dayOf), partOf(() => ({ count: 0 }), weekOf)];
  const counts = ['Saturday', 'Sunday', 'Monday'].map(() => {
    const counted = parts.map((part) => ++part(player).count);
    clock.moveTo(clock.now() + DAY);
    return counted;
  });
  expect(counts).toEqual([
    [1, 1, 1],
    [2, 1, 2],
    [3, 1, 1],
  ]);
});

it('operators move the clock on for everybody, who hears once what has changed', async () => {
  const server = await closedServer(SATURDAY.getTime() / 1000);
  const { clock } = server.world;
  const operator = new HeadlessClient(server);
  const other = new HeadlessClient(server);
  other.ask(30702, { type: 1 });
  const say = (cmd: string) => operator.answer(10110, { cmd }).msg;

  const today = dayOf(clock.now());
  expect(say('时刻 7 2059')).toContain('2月1日');
  expect([dayOf(clock.now()) - today, new Date(clock.now() * 1000).getHours()]).toEqual([1, 20]);
  const heard = other.heard();
  const told = (id: number) => heard.filter((message) => message.id === id).map(({ data }) => data);
  expect([10010, 30701].map((id) => told(id).length)).toEqual([1, 1]);
  // News of long ago.
  expect(told(10410)).toEqual([]);
  expect(told(30701)[0].tax_list).toContainEqual({ type: 1, left_times: 1 });

  // The same hour comes again in a week.
  expect(say('时刻 7 2059')).toContain('2月8日');
  for (const wrong of ['时刻', '时刻 8', '时刻 1 2400', '时刻 1 1060', '时刻 1 -1', '时刻 1.5'])
    expect(say(wrong)).toBe('没有这个指令');
  clock.stop();
});

describe('when one of the world’s people fails', () => {
  const errors = collectErrors();

  it('it is told, and the world goes on', () => {
    const clock = new Clock();
    const done: string[] = [];
    clock.at(clock.now() + 1, () => {
      throw new Error('nobody is there');
    });
    clock.at(clock.now() + 2, () => done.push('next'));
    clock.moveTo(clock.now() + 1);
    vi.advanceTimersByTime(1000);
    clock.stop();
    expect([errors, done]).toEqual([['in the world: nobody is there'], ['next']]);
  });
});
