import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { treasureData, type TreasureTable } from '../../../src/features/shops/treasure/treasureTables';
import { contentOf } from '../../world/tables';
import { PRECIOUS, PRIZE_BLOCKS } from '../../world/treasure';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf, give } from '../wealth';
import { Wheel } from './treasure';

const server = await useServer();
const { 5: published } = contentOf(treasureData) as TreasureTable;

const DRAWS = 100_000;
const TICKET = 1_000_100;
const EXPLORE = 8;

it('a hundred thousand draws keep the published odds', () => {
  const { kind, levels, prizes } = PRIZE_BLOCKS[0];
  const odds = Object.values(published).filter((row) => row.type === kind && row.level_lower === levels[0]);
  const wheel = new Wheel(prizes, randomFrom(11));
  const counts = new Map(prizes.map((prize) => [prize, 0]));
  for (let i = 0; i < DRAWS; i++) {
    wheel.fill();
    const { prize } = wheel.turn();
    counts.set(prize, counts.get(prize)! + 1);
  }
  const wrong = [...counts.values()].flatMap((count, i) => {
    const share = parseFloat(odds[i].item_pro) / 100;
    const spread = Math.sqrt(share * (1 - share) * DRAWS);
    return Math.abs(count - share * DRAWS) > 4 * spread ? [`${odds[i].item_name}: ${count}`] : [];
  });
  expect(wrong).toEqual([]);
});

it('something precious is won once; another takes its place when the wheel stands', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  give(player, [{ base_id: TICKET, num: 5000 }]);
  const wheelOf = () => client.answer(30601, {}).treasure_list[0].item_list;
  let before = wheelOf();
  let draw = client.answer(30602, { type: 1, num_type: 1 });
  while (!draw.item_list.length) {
    before = wheelOf();
    draw = client.answer(30602, { type: 1, num_type: 1 });
  }
  const [{ box_index }] = draw.item_list;
  expect(draw).toMatchObject({
    stop_base_id: box_index,
    record_list: [{ name: player.role.name, base_id: before[box_index - 1].base_id }],
  });
  expect(PRIZE_BLOCKS[2].prizes.find(({ base_id }) => base_id === before[box_index - 1].base_id)!.group).toBe(
    PRECIOUS[box_index === 1 ? 0 : 1],
  );
  expect(
    wheelOf()
      .map(({ is_reward }) => is_reward)
      .indexOf(0),
  ).toBe(box_index - 1);
  client.heard();
  server.world.clock.moveTo(server.world.now() + 6);
  expect(client.heard().map(({ id }) => id)).toContain(30601);
  expect(wheelOf().map(({ is_reward }) => is_reward)).toEqual(Array(8).fill(1));
});

it('luck fills chests, each is claimed once, and all of them begin anew', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const claim = (luck_id: number) => client.answer(30603, { luck_id });
  expect(claim(2)).toMatchObject({ res: 0 });
  const points = amountOf(player, EXPLORE);
  expect(client.answer(30602, { type: 1, num_type: 1 })).toMatchObject({ res: 1, luck: 300 });
  expect(amountOf(player, EXPLORE) - points).toBe(10);
  expect([claim(2), claim(2)]).toMatchObject([{ res: 1, luck: 300, luck_list: [{ luck_id: 1 }, { luck_id: 2 }] }, { res: 0 }]);
  give(player, [{ base_id: TICKET, num: 60 }]);
  for (const _ of Array(5)) client.ask(30602, { type: 1, num_type: 2 });
  expect([3, 4, 5].map(claim)).toMatchObject([{ luck: 1050 }, { luck: 1050 }, { luck: 50, luck_list: [] }]);
});

it('other goods cost nothing every six hours, and the client hears when', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const refresh = () => {
    const { gold } = player.role;
    const { next_time } = client.answer(30604, { type: 2 });
    return [gold - player.role.gold, next_time - server.world.now()];
  };
  expect([refresh(), refresh()]).toEqual([
    [0, 6 * 3600],
    [30, 6 * 3600],
  ]);
  client.heard();
  server.world.clock.moveTo(server.world.now() + 6 * 3600);
  const told = client.heard().findLast(({ id }) => id === 30601);
  expect(told?.data).toMatchObject({ left_advance_time: 0 });
});
