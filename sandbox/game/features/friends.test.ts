import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { friendGift, friendRelationType } from '../../../src/features/friends/FriendConst';
import { int64 } from '../../../src/net/int64';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { HeadlessClient } from '../HeadlessClient';
import { isHere, nameOf, peopleOn } from '../people';
import { friendsOf } from './friends';

const MINUTE = 60;
const DAY = 86_400;

const server = await useServer();
const { clock, players } = server.world;

const relations = (client: HeadlessClient) => client.answer(11801, {}).list;
const keyOf = (id: number) => ({ id: int64.from(id), platform: '', zone_id: 1 });
const ids = (list: readonly number[]) => ({ ids: list.map((id) => ({ id: int64.from(id) })) });

it('the sample player has friends, two enemies, gifts and applications', () => {
  const client = new HeadlessClient(server);
  const list = relations(client);
  const count = (is: (one: (typeof list)[number]) => boolean) => list.filter(is).length;
  expect([
    count(({ type }) => type === friendRelationType.friend),
    count(({ type }) => type === friendRelationType.black),
    count((one) => one.energy_accept_status === friendGift.waiting),
    client.answer(11811, {}).friend_request.length,
  ]).toEqual([18, 2, 6, 3]);
});

it('a gift comes back from whoever is here, and each friend gives once a day', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  relations(client);
  const giver = friendsOf(player).find((id) => isHere(id, server.world))!;
  const give = () => client.answer(11812, ids([giver]));
  const take = () => client.answer(11813, ids([giver]));
  take();
  const { energy } = player.role;
  expect([give(), give()]).toMatchObject([
    { res: 1, energy_give_count: 1 },
    { res: 0, code: 1013009 },
  ]);
  expect(player.deeds.sum(EAchieveType.friendGift)).toBe(1);
  clock.moveTo(clock.now() + DAY);
  client.heard();
  give();
  clock.moveTo(clock.now() + 2 * MINUTE);
  expect(client.heard().some(({ id }) => id === 11814)).toBe(true);
  expect([take(), take()]).toMatchObject([{ res: 1 }, { res: 0, code: 1013010 }]);
  expect(player.role.energy).toBe(energy + 5);
});

it('most people who are asked agree within a minute; nobody is asked twice a day', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const before = friendsOf(player);
  const strangers = peopleOn(1)
    .filter((id) => !relations(client).some((one) => one.id.dataNum === id))
    .slice(5, 17);
  const ask = (id: number) => client.answer(11804, keyOf(id));
  for (const id of strangers) expect(ask(id)).toMatchObject({ res: 1 });
  expect([ask(strangers[0]), ask(before[0]), ask(player.id), ask(99)]).toMatchObject(
    [1013004, 1013003, 1013006, 18].map((code) => ({ res: 0, code })),
  );
  clock.moveTo(clock.now() + MINUTE);
  const agreed = friendsOf(player).length - before.length;
  expect(agreed).toBeGreaterThan(strangers.length / 2);
  expect(agreed).toBeLessThan(strangers.length);
  expect(player.deeds.progress({ type: EAchieveType.haveFriend, client_value: 99 })).toBe(friendsOf(player).length);
});

it('people are found by their whole names, players too', () => {
  const client = new HeadlessClient(server);
  const [somebody] = peopleOn(1);
  expect(client.answer(11808, { name: nameOf(somebody) }).id.dataNum).toBe(somebody);
  expect(client.answer(11808, { name: players[0].role.name })).toMatchObject({ online: 1 });
  expect(client.ask(11808, { name: nameOf(somebody).slice(1) })).toMatchObject([{ id: 11899, data: { code: 1013020 } }]);
});
