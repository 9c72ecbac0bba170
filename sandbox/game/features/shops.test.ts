import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf } from '../wealth';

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
  expect(owned()).toEqual([jade - 90, fragments + 100]);
  expect(client.answer(12101, { ...GOODS, num: 1 })).toMatchObject({ today_buy_count: 3, total_buy_count: 3 });

  const before = owned();
  const codes = [{ num: 4 }, { num: 0 }, { num: 1000 }, { num: 1, type: 101 }, { num: 1, id: 7 }].map((wrong) => {
    const [{ id, data }] = client.ask(12101, { ...GOODS, ...wrong });
    return [id, (data as { code: number }).code];
  });
  expect(codes).toEqual([[12199, 1002024], ...Array(4).fill([12199, 1001999])]);
  expect(owned()).toEqual(before);
});
