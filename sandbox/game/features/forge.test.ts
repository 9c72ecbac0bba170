import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf, give, setRole } from '../wealth';

const server = await useServer();

const WEAPONS = 1;
/** The first three tiers of weapons. */
const TIERS = [5001010, 5002010, 5003010];
const SEWN = 9060010;

/** A player whose bag holds nothing but this. */
function ownerOf(coin: number, ...goods: [baseId: number, num: number][]) {
  const client = new HeadlessClient(server);
  const { player } = client;
  player.storages.bag.length = 0;
  setRole(player, { coin });
  give(
    player,
    goods.map(([base_id, num]) => ({ base_id, num })),
  );
  const owned = () => [player.role.coin, ...TIERS.map((id) => amountOf(player, id))];
  return { client, player, owned };
}

it('forges all that material and coin allow, as it was shown before', () => {
  const { client, owned } = ownerOf(10_000, [TIERS[0], 12]);
  const list = [TIERS[1], TIERS[2]].map((base_id) => ({ base_id, num: 1 }));
  expect(client.answer(17052, { type: WEAPONS })).toEqual({ coin: 6547, type: WEAPONS, list });
  expect(owned()).toEqual([10_000, 12, 0, 0]);
  client.ask(17053, { type: WEAPONS });
  expect(owned()).toEqual([10_000 - 6547, 0, 1, 1]);
  expect(client.answer(17053, { type: WEAPONS })).toMatchObject({ res: 0 });
});

it.each([
  ['too little material', 1, 5, 1001017],
  ['no number', 1, 0, 1001017],
  ['a negative number', 1, -1, 1001017],
  ['too little coin', 1, 4, 1001019],
  ['no such recipe', 999, 1, 1001020],
])('%s takes nothing', (_, id, num, err_code) => {
  const { client, owned } = ownerOf(4223, [TIERS[0], 12]);
  expect(client.answer(17050, { id, num, bind: 1 })).toEqual({ res: 0, err_code });
  expect(owned()).toEqual([4223, 12, 0, 0]);
});

it('sews a silk bag of three different pieces of the right kind', () => {
  const { client, player } = ownerOf(10_000_000, [9050010, 1], [9050020, 1], [9050030, 1], [9040010, 1]);
  const [first, second, third, poor] = player.storages.bag.map(({ id }) => id);
  const sew = (...ids: number[]) => client.answer(17054, { aim_bid: SEWN, cost_items: ids.map((item_id) => ({ item_id })) });
  for (const wrong of [
    [first, second],
    [first, first, second],
    [first, second, poor],
    [first, second, 1],
  ]) {
    expect(sew(...wrong)).toMatchObject({ res: 0 });
  }
  expect(player.storages.bag).toHaveLength(4);
  expect(sew(first, second, third)).toMatchObject({ res: 1 });
  expect([player.role.coin, player.storages.bag.map(({ base_id }) => base_id)]).toEqual([0, [9040010, SEWN]]);
});
