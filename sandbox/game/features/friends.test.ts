import { afterAll, expect, it } from 'vitest';
import { friendGift, friendRelationType } from '../../../src/features/friends/FriendConst';
import { int64 } from '../../../src/net/int64';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { closedServer, HeadlessClient, type Message } from '../HeadlessClient';
import { isHere, nameOf, peopleOn } from '../people';
import { friendsOf } from './friends';

const MINUTE = 60;
const DAY = 86_400;

const server = await closedServer();
const { clock, players } = server.world;
afterAll(() => clock.stop());

interface Friend {
  id: int64;
  type: number;
  energy_accept_status: number;
}
const find = (messages: Message[], id: number) => messages.find((message) => message.id === id)?.data;
const relations = (client: HeadlessClient) => find(client.ask(11801, {}), 11801)!.list as Friend[];
const keyOf = (id: number) => ({ id: int64.from(id), platform: '', zone_id: 1 });
const ids = (list: readonly number[]) => ({ ids: list.map((id) => ({ id: int64.from(id) })) });

it('the sample player has friends, two enemies, gifts and applications', () => {
  const client = new HeadlessClient(server);
  const list = relations(client);
  const count = (is: (one: Friend) => boolean) => list.filter(is).length;
  expect([
    count(({ type }) => type === friendRelationType.friend),
    count(({ type }) => type === friendRelationType.black),
    count((one) => one.energy_accept_status === friendGift.waiting),
    (find(client.ask(11811, {}), 11811)!.friend_request as unknown[]).length,
  ]).toEqual([18, 2, 6, 3]);
});

it('a gift comes back from whoever is here, and each friend gives once a day', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  relations(client);
  const giver = friendsOf(player).find((id) => isHere(id, server.world))!;
  const give = () => find(client.ask(11812, ids([giver])), 11812);
  const take = () => find(client.ask(11813, ids([giver])), 11813);
  const { energy } = player.role;
  take();
  const before = player.role.energy;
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
  expect([player.role.energy, before >= energy]).toEqual([before + 5, true]);
});

it('most people who are asked agree within a minute; nobody is asked twice a day', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const before = friendsOf(player);
  const strangers = peopleOn(1)
    .filter((id) => !relations(client).some((one) => one.id.dataNum === id))
    .slice(5, 17);
  const ask = (id: number) => find(client.ask(11804, keyOf(id)), 11804);
  for (const id of strangers) expect(ask(id)).toMatchObject({ res: 1 });
  expect([ask(strangers[0]), ask(before[0]), ask(player.id), ask(99)]).toMatchObject(
    [1013004, 1013003, 1013006, 18].map((code) => ({ res: 0, code })),
  );
  clock.moveTo(clock.now() + MINUTE);
  const agreed = friendsOf(player).length - before.length;
  expect(agreed).toBeGreaterThan(strangers.length / 2);
  expect(agreed).toBeLessThan(strangers.length);
});

it('people are found by their whole names, players too', () => {
  const client = new HeadlessClient(server);
  const search = (name: string) => client.ask(11808, { name });
  const [somebody] = peopleOn(1);
  expect((find(search(nameOf(somebody)), 11808)!.id as int64).dataNum).toBe(somebody);
  expect(find(search(players[0].role.name), 11808)).toMatchObject({ online: 1 });
  expect(find(search(nameOf(somebody).slice(1)), 11899)).toEqual({ code: 1013020 });
});
