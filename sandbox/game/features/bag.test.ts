/*
 * Sends requests to a server as a client would and checks two things for each: how the player's
 * goods changed and which messages came back, in order. The cases share one server, but each makes
 * a client of its own.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { COMPOSITIONS } from '../../world/items';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf } from '../wealth';

const server = await useServer();

const COIN = PropsConst.BASE_ID_ICON;
const FRAGMENT = 205040;
/**
 * Read from the composition table, so the expected loss follows the table: two heroes cost twice
 * this number.
 */
const NEEDED = COMPOSITIONS['2'][FRAGMENT].num;
const GOD_FRAGMENT = 14020010;

// Each row holds a title, the message id, the request, the expected changes by base_id and the ids
// of the messages heard. A change of 0 matters: it shows that a refusal took nothing. Amounts are
// net, so seven pieces of wood for 5600 coins mean 800 each.
it.each<[string, number, (idOf: (baseId: number) => number) => object, Record<number, number>, number[]]>([
  [
    'a potion is used up and gives its experience',
    17008,
    (idOf) => ({ id: idOf(1003020), quantity: 3 }),
    { 1003020: -3, [PropsConst.BASE_ID_HERO_EXP]: 150_000 },
    [12001, 17001, 17021],
  ],
  [
    'the last pieces go for good',
    17008,
    (idOf) => ({ id: idOf(1001020), quantity: 3 }),
    { 1001020: -3, [COIN]: 450_000, 1000050: 150 },
    [12001, 17001, 17002, 17021],
  ],
  ['more than there is can not be used', 17008, (idOf) => ({ id: idOf(1003020), quantity: 999 }), { 1003020: 0 }, [17099]],
  ['wood is not for drinking', 17008, (idOf) => ({ id: idOf(1002030), quantity: 1 }), { 1002030: 0 }, [17099]],
  [
    'a sale brings coins',
    17017,
    (idOf) => ({ type: 2, list: [{ id: idOf(1002030), quantity: 7 }] }),
    { 1002030: -7, [COIN]: 5600 },
    [12001, 17001, 17021, 17017],
  ],
  [
    'a silk bag brings strategy',
    17017,
    (idOf) => ({ type: 2, list: [{ id: idOf(9030020), quantity: 1 }] }),
    { 9030020: -1, [COIN]: 0, [PropsConst.BASE_ID_STRATEGY]: 100 },
    [12001, 17002, 17021, 17017],
  ],
  [
    'one thing that is not for sale stops the whole sale',
    17017,
    (idOf) => ({ type: 2, list: [1002030, 1000050].map((baseId) => ({ id: idOf(baseId), quantity: 1 })) }),
    { 1002030: 0, [COIN]: 0 },
    [17099],
  ],
  [
    'nothing is sold twice',
    17017,
    (idOf) => ({ type: 2, list: [40, 40].map((quantity) => ({ id: idOf(1002030), quantity })) }),
    { 1002030: 0, [COIN]: 0 },
    [17099],
  ],
  [
    'a gift gives what was chosen',
    17037,
    (idOf) => ({ id: idOf(2000008), select_id: 1003020, num: 2 }),
    { 2000008: -2, 1003020: 10 },
    [17001, 17021, 17037],
  ],
  ['nothing else', 17037, (idOf) => ({ id: idOf(2000008), select_id: 205010, num: 1 }), { 2000008: 0 }, [17037]],
  ['fragments become heroes', 17051, () => ({ id: FRAGMENT, num: 2 }), { [FRAGMENT]: -2 * NEEDED }, [17001, 20002, 17051]],
  ['when there are enough of them', 17051, () => ({ id: FRAGMENT, num: 3 }), { [FRAGMENT]: 0 }, [17051]],
  [
    'god animals lie in a storage of their own',
    17055,
    () => ({ pieces_bid: GOD_FRAGMENT, num: 1 }),
    { [GOD_FRAGMENT]: -20 },
    [17001, 17001, 17021, 17055],
  ],
])('%s', (_, id, request, changes, said) => {
  const client = new HeadlessClient(server);
  const { player } = client;
  // Object.keys and Object.values list number-like keys in the same ascending order, whatever the
  // order in a row, so amounts and expected changes match by index.
  const has = () => Object.keys(changes).map((baseId) => amountOf(player, Number(baseId)));
  const before = has();
  // Requests need the id of an item, not its base_id. The item must lie in the new player's bag,
  // or the case fails here.
  const data = request((baseId) => player.storages.bag.find((item) => item.base_id === baseId)!.id);
  // The id is a plain number in the table, so the casts pick one message type to satisfy the
  // compiler; the number sent is the row's own.
  const answers = client.ask(id as 17008, data as never);
  expect(has().map((amount, i) => amount - before[i])).toEqual(Object.values(changes));
  // Compares the whole list, so an extra push or a different order fails as well.
  expect(answers.map((message) => message.id)).toEqual(said);
});
