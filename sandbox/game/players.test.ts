/*
 * Plays through whole exchanges with headless clients and checks the ids, order and data of the
 * messages they get. The tests cover returning players, friends, VIP tasks and levels, and one
 * fixed fight. Clients ask by message id, while some steps change the player directly to reach a
 * state quickly.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../test/server';
import { int64 } from '../../src/net/int64';
import { ENoticeKind } from '../../src/player/bag/BackpackConst';
import { PropsConst } from '../../src/player/items/PropsConst';
import { sideOf } from './features/fights/records';
import { heroesChanged, rosterOf } from './features/heroes/roster';
import { HeadlessClient, loginOf, type Message } from './HeadlessClient';
import { profileOf } from './people';
import { give, setRole } from './wealth';

const GOLD = PropsConst.BASE_ID_GOLD;

/**
 * Started once for the file, so the tests share one world and what one leaves there stays for the
 * next. That is why they compare with values read beforehand.
 */
const server = await useServer();

const idsOf = (messages: Message[]) => messages.map(({ id }) => id);
/**
 * Gives the data of the first message with this id, or undefined if none came.
 */
const find = (messages: Message[], id: number) => messages.find((message) => message.id === id)?.data;

it('what came while a player was away is shown once he is back in the game, in one popup', () => {
  const client = new HeadlessClient(server, '赵子龙');
  const { player } = client;
  const { gold } = player.role;
  const entry = { rid: player.role.rid, time: 0, ticket: '', currentpf: 'release' };
  // Two separate gifts, so that a single popup with 12 proves that they were added up.
  const getsGold = () => [5, 7].forEach((num) => give(player, [{ base_id: GOLD, num }], ENoticeKind.popup));
  // The order is the point: the gold comes after the session has left and before the new login.
  // Only the messages of the last request are returned.
  const comesBack = (id: 10006 | 10007) => {
    player.session!.leave();
    getsGold();
    client.ask(10000, loginOf('赵子龙', 1));
    return client.ask(id, entry);
  };

  const login = comesBack(10006);
  // After 10006 the popup is held back. It comes with the next request, ahead of that request's
  // own answer.
  expect(idsOf(login)).toEqual([12011, 10006]);
  expect(find(login, 12011)!.gold).toBe(gold + 12);
  const first = client.ask(30701, {});
  expect(idsOf(first)).toEqual([17021, 30701]);
  expect(find(first, 17021)!.list).toEqual([{ base_id: GOLD, num: 12 }]);

  // After 10007 the popup comes along with the entry itself, so the following request brings
  // nothing but its answer.
  const reconnect = comesBack(10007);
  expect(idsOf(reconnect).slice(0, 3)).toEqual([10007, 12011, 17021]);
  expect(idsOf(client.ask(30701, {}))).toEqual([30701]);

  // For a player who is present nothing waits: both messages are there without another request.
  getsGold();
  expect(idsOf(client.heard())).toEqual([12001, 17021]);
});

it('players of one world know each other, by their newest names', () => {
  const [one, other] = ['关云长', '张翼德'].map((name) => new HeadlessClient(server, name));
  const whoIs = ({ player }: HeadlessClient) => ({ id: int64.from(player.id), platform: '', zone_id: 1 });
  const friendsOf = (client: HeadlessClient) =>
    find(client.ask(11801, {}), 11801)!.list as { name: string; online: number; type: number }[];
  // Somebody missing from the list gives undefined, which is not 0, so he is no friend either.
  const isFriend = (client: HeadlessClient, { player }: HeadlessClient) =>
    friendsOf(client).find(({ name }) => name === player.role.name)?.type === 0;
  other.ask(11801, {});
  // Renamed before the request is sent, so the 11809 that reaches the other must carry the new
  // name.
  one.ask(12072, { name: '美髯公' });
  one.ask(11804, whoIs(other));
  expect(find(other.heard(), 11809)).toMatchObject({ name: '美髯公', online: 1 });
  other.ask(11805, { ...whoIs(one), name: '', flag: 1 });
  expect([isFriend(one, other), isFriend(other, one)]).toEqual([true, true]);
  expect(find(other.ask(12064, { role_id: int64.from(one.player.id) }), 12064)).toMatchObject({ name: '美髯公' });
  expect(find(other.ask(12072, { name: '美髯公' }), 12072)).toMatchObject({ res: 0 });

  // One side's removal ends the friendship for both, and the request that follows is refused.
  other.ask(11806, whoIs(one));
  expect(isFriend(one, other)).toBe(false);
  expect(find(one.ask(11804, whoIs(other)), 11804)).toMatchObject({ res: 0 });
});

it('a VIP task is finished by the deed that it asks for, and pays once', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const power = 35;
  setRole(player, { vip_lev: 8 });
  // The VIP level alone is not enough: the task is refused until its deed is done.
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 0 });
  const team = rosterOf(player).heroes.slice(0, 6);
  for (const hero of team) Object.assign(hero, { lev: 200, stage: 6, star: 10 });
  // The heroes were edited in place, so this call is what makes the player's power and the task's
  // progress follow.
  heroesChanged(player, team);
  expect(client.heard().find(({ id, data }) => id === 12402 && data.task_id === power)?.data.progress).toBe(1);
  expect(player.role.fc).toBeGreaterThanOrEqual(2_300_000);
  const { gold } = player.role;
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 1 });
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 0 });
  expect(player.role.gold).toBeGreaterThan(gold);
});

it('a new VIP level makes the team stronger, also in fights, and has room for more heroes', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const { fc } = player.role;
  const lifeOf = () => Math.max(...sideOf(profileOf(player.id, server.world)!).heroes.map(({ attr_list }) => attr_list[0].value));
  // Both are read before the level changes, to be compared with afterwards.
  const [life, { places }] = [lifeOf(), { ...rosterOf(player) }];
  // Deeds large enough to finish the four tasks below, which are claimed before level 7 is.
  for (const kind of [2, 20, 22, 23]) player.did(kind, 1_000_000_000);
  for (const task_id of [7, 20, 33, 46]) client.ask(12403, { task_id });
  expect(find(client.ask(12405, { vip_lev: 7 }), 12405)).toMatchObject({ res: 1 });
  expect(player.role.fc).toBeGreaterThan(fc);
  expect(lifeOf()).toBeGreaterThan(life);
  expect(rosterOf(player).places).toBe(places + 10);
});

it('the fight that the first payments lead to is always there, and won by one hero', () => {
  const client = new HeadlessClient(server);
  // Asked by a new client that has fought nothing; the record comes back under another id, 14002.
  const record = find(client.ask(14009, { record_id: int64.from(2) }), 14002) as {
    result: number;
    hero_stat: { group: number }[];
  };
  const sizes = [1, 2].map((group) => record.hero_stat.filter((hero) => hero.group === group).length);
  // Result 1, with one hero in group 1 against six in group 2.
  expect([record.result, ...sizes]).toEqual([1, 1, 6]);
});
