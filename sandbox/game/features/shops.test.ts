/*
 * Buys goods through a headless client on a real sandbox server and checks the replies, the
 * player's amounts and the purchase counts. The first test buys in bulk and then sends requests
 * that must change nothing. The second moves the server's clock, which the tests share, to see a
 * daily and a weekly limit come free again.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf, give } from '../wealth';

const server = await useServer();

/** 张辽 in fragments: 50 for 45 jade. */
const GOODS = { type: 601, id: 601001, use_type: 0 };
const FRAGMENT = 105020;

it('goods are sold in any number, and purchases are counted', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const owned = () => [PropsConst.BASE_ID_JADE, FRAGMENT].map((id) => amountOf(player, id));
  const [jade, fragments] = owned();
  expect(client.ask(12101, { ...GOODS, num: 2 }).map(({ id }) => id)).toEqual([12001, 17001, 17021, 12101]);
  // Two lots at 45 jade cost 90, and two lots of 50 fragments bring 100.
  expect(owned()).toEqual([jade - 90, fragments + 100]);
  expect(client.answer(12101, { ...GOODS, num: 1 })).toMatchObject({ today_buy_count: 3, total_buy_count: 3 });

  const before = owned();
  // Four passes the quantity check and fails at a later one, hence its own code; 0, 1000 and -1
  // lie outside 1 to 999, and id 7 has no price.
  const codes = [{ num: 4 }, { num: 0 }, { num: 1000 }, { num: -1 }, { num: 1, id: 7 }].map((wrong) => {
    const [{ id, data }] = client.ask(12101, { ...GOODS, ...wrong });
    return [id, (data as { code: number }).code];
  });
  expect(codes).toEqual([[12199, 1002024], ...Array(4).fill([12199, 1001999])]);
  expect(owned()).toEqual(before);
});

it('whoever has had his share comes back tomorrow, or next week', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const daily = { type: 101, id: 101008, num: 1, use_type: 0 };
  const weekly = { type: 501, id: 501009, num: 2, use_type: 0 };
  give(player, [{ base_id: PropsConst.BASE_ID_CONTRIBUTION, num: 50_000 }]);
  const buyBoth = () => [daily, weekly].map((goods) => client.ask(12101, goods).at(-1)!.id);
  const sold = () => [buyBoth(), buyBoth()];
  const tomorrow = () => server.world.clock.moveTo(server.world.now() + 86_400);
  // Starting on a Monday keeps the next day in the same week, while seven days on is the following
  // week.
  while (new Date(server.world.now() * 1000).getDay() !== 1) tomorrow();
  expect(sold()).toEqual([
    [12101, 12101],
    [12199, 12199],
  ]);
  tomorrow();
  // The lists are picked by position afterwards, so this relies on shop 101 being told before shop
  // 501.
  const told = client.heard().filter(({ id, data }) => id === 12100 && [101, 501].includes(data.type as number));
  const countOf = (i: number, id: number) => (told[i].data.goods as { id: number }[]).find((goods) => goods.id === id);
  expect([countOf(0, daily.id), countOf(1, weekly.id)]).toMatchObject([{ today_buy_count: 0 }, { week_buy_count: 2 }]);
  expect(sold()[0]).toEqual([12101, 12199]);
  for (const _ of Array(6)) tomorrow();
  expect(sold()[0]).toEqual([12101, 12101]);
});
