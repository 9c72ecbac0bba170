import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { refreshShopType, shopType } from '../../../src/features/shops/ShopConst';
import { shopData, type ShopTable } from '../../../src/features/shops/shopTables';
import type { Payload, RecvSchemas } from '../../../src/net/schema';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { GUIDE_CHAIN } from '../../world/guides';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { contentOf } from '../../world/tables';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { rewardsOf } from '../goodsRules';
import { amountOf, give, setRole } from '../wealth';

const server = await useServer();
const { 1: GOODS, refresh_shop: COSTS } = contentOf(shopData) as ShopTable;
const { Hero, Treasure, Spirit, Weapon, Kit } = refreshShopType;
const SHOPS = [Hero, Treasure, Spirit, Weapon, Kit];
const PURSES = ['gold', 'coin', 'hero_soul', 'exploit', 'prestige', 'explore', 'contribution', 'artifact_soul', 'strategy'].map(
  (label) => PropsConst.TO_ID[label],
);

const ADVANCED_TICKET = 1_000_090;

type Laid = Payload<RecvSchemas[12110]>;
type Limited = Payload<RecvSchemas[12100]>;

/** Plays on what the server has told last. */
function customer() {
  const client = new HeadlessClient(server);
  const laid = new Map<number, Laid>();
  const limited = new Map<number, Limited>();
  const hear = (messages: Message[]) => {
    for (const { id, data } of messages) {
      if (id === 12110) laid.set(data.type as number, data as unknown as Laid);
      if (id === 12100) limited.set(data.type as number, data as unknown as Limited);
    }
    return messages.at(-1);
  };
  for (const type of SHOPS) hear(client.ask(12110, { type }));
  for (const type of [shopType.Normal, shopType.Guild]) hear(client.ask(12100, { type }));
  return { client, player: client.player, laid, limited, hear };
}

it('a week of shopping: the price is the one that was shown, limits hold, nobody owes anything', () => {
  const { client, player, laid, limited, hear } = customer();
  const random = randomFrom(5);
  const one = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
  /** What an act has cost of a currency. */
  const cost = (baseId: number, act: () => void) => {
    const before = amountOf(player, baseId);
    act();
    return before - amountOf(player, baseId);
  };
  const done = { fixed: 0, slots: 0, refreshes: 0, draws: 0, refused: 0 };

  const buyFixed = () => {
    const shop = one([...limited.values()]);
    const goods = one(shop.goods);
    const [{ loss }] = Object.values(GOODS[goods.id].today_buy_loss || {});
    const [price] = rewardsOf(loss);
    const num = one([1, 2, 3]);
    let answer: Message | undefined;
    const ask = () => (answer = hear(client.ask(12101, { type: shop.type, id: goods.id, num, use_type: 0 })));
    const paid = cost(price.base_id, ask);
    const isSold = answer?.id === 12101;
    expect(paid).toBe(isSold ? price.num * num : 0);
    if (!isSold) return void done.refused++;
    Object.assign(goods, answer!.data);
    if (goods.today_buy_count_max) expect(goods.today_buy_count).toBeLessThanOrEqual(goods.today_buy_count_max);
    if (goods.week_buy_count_max) expect(goods.week_buy_count).toBeLessThanOrEqual(goods.week_buy_count_max);
    done.fixed++;
  };
  const buySlot = () => {
    const { type, list } = one([...laid.values()]);
    const slot = one(list);
    const paid = cost(PropsConst.TO_ID[slot.lable], () => hear(client.ask(12111, { type, pos: slot.pos })));
    const isSold = paid > 0;
    expect(paid).toBe(isSold ? slot.price : 0);
    expect(isSold && slot.is_buy).toBeFalsy();
    if (isSold) slot.is_buy = 1;
    done[isSold ? 'slots' : 'refused']++;
  };
  const refresh = () => {
    const before = one([...laid.values()]);
    const [price] = rewardsOf(COSTS[before.type].refresh_loss_1);
    const paid = cost(price.base_id, () => hear(client.ask(12112, { type: before.type })));
    if (laid.get(before.type) === before) return void done.refused++;
    expect(paid).toBe(before.free__count_left > 0 ? 0 : price.num);
    done.refreshes++;
  };

  const draw = () => {
    const num_type = one([1, 2]);
    let isDrawn = 0;
    const paid = cost(ADVANCED_TICKET, () => (isDrawn = client.answer(30602, { type: 2, num_type }).res));
    expect(paid).toBe(isDrawn && (num_type === 1 ? 1 : 10));
    done[isDrawn ? 'draws' : 'refused']++;
  };

  for (let hour = 0; hour < 7 * 24; hour++) {
    for (const _ of Array(12)) one([buyFixed, buySlot, buySlot, refresh, draw])();
    expect(PURSES.filter((id) => amountOf(player, id) < 0)).toEqual([]);
    // Little enough that much can't be paid.
    if (hour % 12 === 0)
      give(player, [...PURSES.map((base_id) => ({ base_id, num: 9000 })), { base_id: ADVANCED_TICKET, num: 60 }]);
    server.world.clock.moveTo(server.world.now() + 3600);
    hear(client.heard());
    // As the client does when its countdown has ended.
    for (const type of SHOPS) hear(client.ask(12110, { type }));
  }
  for (const count of Object.values(done)) expect(count).toBeGreaterThan(100);
});

it('what lies in a shop: nine different things, some cheaper, all with short prices', () => {
  const { client, laid, hear } = customer();
  give(
    client.player,
    PURSES.map((base_id) => ({ base_id, num: 100_000 })),
  );
  const lists = SHOPS.flatMap((type) =>
    Array.from({ length: 20 }, () => {
      hear(client.ask(12112, { type }));
      return laid.get(type)!.list;
    }),
  );
  const slots = lists.flat();
  expect(new Set(lists.map((list) => new Set(list.map(({ base_id }) => base_id)).size))).toEqual(new Set([9]));
  expect(slots.filter(({ price }) => !Number.isInteger(price) || (price > 10_000 && price % 10_000))).toEqual([]);
  const share = slots.filter(({ discount }) => discount).length / slots.length;
  expect([share > 0.15, share < 0.35]).toEqual([true, true]);
});

it('a hero shop that was bought empty has others next time; the last one comes first', () => {
  const { client, player, laid, hear } = customer();
  setRole(player, { hero_soul: 1_000_000 });
  for (const { pos } of laid.get(Hero)!.list) expect(client.answer(12111, { type: Hero, pos })).toMatchObject({ res: 1 });
  expect(client.answer(12111, { type: Hero, pos: 1 })).toMatchObject({ res: 0, code: 1002043 });
  hear(client.ask(12110, { type: Hero }));
  expect(laid.get(Hero)!.list.filter(({ is_buy }) => is_buy)).toEqual([]);
});

it('the good to which the tutorial points is a bargain, and a newcomer can pay for it', () => {
  const client = new HeadlessClient(server, '新客', NEWCOMERS_ZONE);
  setRole(client.player, { lev: GUIDE_CHAIN.find(({ id }) => id === 100_060)!.lev });
  const { lable, price, discount } = client.answer(12110, { type: Spirit }).list[3];
  expect([lable, price <= 20_000, discount]).toEqual(['coin', true, 5]);
});
