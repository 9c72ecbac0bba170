import { isDeepStrictEqual } from 'node:util';
import { afterEach, expect, it, vi } from 'vitest';
import { randomFrom } from '../../artwork/kit/random';
import { AttrNameConst } from '../../src/common/global/AttrNameConst';
import { int64 } from '../../src/net/int64';
import { GProtoSendMsg, type ProtoField } from '../../src/net/schema';
import { storageTypeGroup } from '../../src/player/bag/BackpackConst';
import { CURRENCIES } from '../../src/player/items/PropsConst';
import { closedServer, HeadlessClient, type Message } from './HeadlessClient';
import { amountOf } from './wealth';

const WEEK = 7 * 86_400;
const REQUESTS = 2000;
/** So often at once nothing is given for nothing. */
const ENDLESS = 20;
const NUMBERS = [-0x80000000, -1, 0, 1, 1, 1, 1, 2, 2, 3, 10, 0x7fff, 0x7fffffff];
const TEXTS = ['', '诸葛孔明', '司马仲达', '?', '长'.repeat(300)];

const random = randomFrom(7);
const one = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

/** Ids that the players were told. */
const ids = new Set([0]);
const learn = (data: object | undefined): void => {
  for (const [name, value] of Object.entries(data ?? {})) {
    if (Array.isArray(value)) value.forEach(learn);
    else if (name.endsWith('id')) ids.add(value instanceof int64 ? value.dataNum : value);
  }
};

/** Sound or not: of what the players know, and of nonsense. */
const request = (fields: readonly ProtoField[]): object =>
  Object.fromEntries(
    fields.map(({ name, type, fields: inner }) => {
      const number = name.endsWith('id') && random() < 0.9 ? one([...ids]) : one(NUMBERS);
      if (type === 'array') return [name, Array.from({ length: one([0, 1, 2]) }, () => request(inner!))];
      return [name, type === 'string' ? one(TEXTS) : type === 'int64' ? int64.from(number) : number];
    }),
  );

/** Amounts by the role's field or the id of the goods. */
type Wealth = Record<string, number>;

function wealthOf({ player }: HeadlessClient): Wealth {
  const money = CURRENCIES.flatMap(({ baseId, field }) => (field ? [[field, amountOf(player, baseId)]] : []));
  const { backpack, godAnimal } = storageTypeGroup;
  const goods = [backpack, godAnimal].flatMap((type) => player.storages.list(type));
  return Object.fromEntries([...money, ...goods.map(({ id, quantity }) => [id, quantity])]) as Wealth;
}

/** Keeps a client's books by what the server tells it. */
function book(books: Wealth, { id, data }: Message): void {
  const list = (name: string) => data[name] as Record<string, number>[];
  const fieldOf = (key: number) => AttrNameConst.roleConst[key]!;
  if (id === 12001) for (const { key, val } of list('attrs')) if (fieldOf(key) in books) books[fieldOf(key)] = val;
  if (id === 17001) for (const item of list('items')) books[item.id] = item.quantity;
  if (id === 17002) for (const item of list('items')) delete books[item.id];
}

const hasLost = (before: Wealth, now: Wealth) => Object.entries(before).some(([what, amount]) => !(now[what] >= amount));
const isRefusal = ({ data }: Message) => data && (data.res === 0 || ('code' in data && !('res' in data) && data.code !== 0));

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('whatever two players ask for in a week, nothing appears or vanishes without a cause', async () => {
  vi.setSystemTime(new Date(2026, 0, 5, 8));
  const unseeded = vi.spyOn(Math, 'random');
  const server = await closedServer();
  const { clock, features } = server.world;
  const clients = [new HeadlessClient(server), new HeadlessClient(server)];
  const books = clients.map(wealthOf);
  const hear = (who: number, messages = clients[who].heard()) => {
    for (const message of messages) {
      learn(message.data);
      book(books[who], message);
    }
    return messages;
  };
  const faults = new Set<string>();
  const count = { refusals: 0, changes: 0 };
  for (let turn = 0; turn < REQUESTS; turn++) {
    clock.moveTo(clock.now() + Math.floor((random() * 2 * WEEK) / REQUESTS));
    [0, 1].forEach((who) => hear(who));
    const [asks, other] = random() < 0.5 ? [0, 1] : [1, 0];
    const id = Number(one(Object.keys(features.replies)));
    const data = request(GProtoSendMsg.get(id)!);
    for (let isGift = true, times = 1; isGift; times++) {
      const before = books.map((wealth) => ({ ...wealth }));
      const isRefused = hear(asks, clients[asks].ask(id as 17008, data as never)).some(isRefusal);
      hear(other);
      const now = clients.map(wealthOf);
      const isSame = isDeepStrictEqual(now, before);
      isGift = !isSame && !hasLost(before[asks], now[asks]) && times < ENDLESS;
      count.refusals += Number(isRefused);
      count.changes += Number(!isSame);
      const wrong: Record<string, boolean> = {
        'nobody is told': !isDeepStrictEqual(now, books),
        'less than nothing is left': now.some((wealth) => Object.values(wealth).some((amount) => !(amount >= 0))),
        'a refusal changes something': isRefused && !isSame,
        'somebody else pays': hasLost(before[other], now[other]),
        'it gives without end': times === ENDLESS,
      };
      for (const what of Object.keys(wrong)) if (wrong[what]) faults.add(`${what}: ${id} ${JSON.stringify(data)}`);
    }
  }
  clock.stop();
  expect([...faults].slice(0, 10)).toEqual([]);
  expect(Math.min(count.refusals, count.changes), 'sound and unsound requests').toBeGreaterThan(50);
  expect(unseeded).not.toHaveBeenCalled();
});
