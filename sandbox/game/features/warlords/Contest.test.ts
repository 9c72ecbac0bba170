/*
 * Lets evenings pass before a client exists, then checks that bracket and ranking name the same
 * champion.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../../test/server';
import { nextWeekday } from '../../Clock';
import { HeadlessClient } from '../../HeadlessClient';

const server = await useServer();
const { world } = server;

it('whoever comes after an evening that nobody has seen finds one champion on all pages', () => {
  world.clock.hold();
  // Day 6 is sought from day 2 at 21, so one evening at least lies behind.
  world.moveTo(nextWeekday(nextWeekday(world.now(), 2, 21), 6, 23));
  const client = new HeadlessClient(server);
  for (const [bracket, top] of [
    [14244, 14246],
    [14274, 14276],
  ] as const) {
    const champion = client.answer(bracket, {}).list.find(({ stage }) => stage === 7)!;
    expect(client.answer(top, {}).top_list[0].name).toBe(champion.name);
  }
});
