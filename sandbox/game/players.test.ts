import { expect, it } from 'vitest';
import { useServer } from '../../test/server';
import { int64 } from '../../src/net/int64';
import { ENoticeKind } from '../../src/player/bag/BackpackConst';
import { PropsConst } from '../../src/player/items/PropsConst';
import { rosterOf } from './features/heroes/roster';
import { HeadlessClient, loginOf, type Message } from './HeadlessClient';
import { give, setRole } from './wealth';

const GOLD = PropsConst.BASE_ID_GOLD;

const server = await useServer();

const idsOf = (messages: Message[]) => messages.map(({ id }) => id);
const find = (messages: Message[], id: number) => messages.find((message) => message.id === id)?.data;

it('what came while a player was away is shown once he is back in the game, in one popup', () => {
  const client = new HeadlessClient(server, '赵子龙');
  const { player } = client;
  const { gold } = player.role;
  const entry = { rid: player.role.rid, time: 0, ticket: '', currentpf: 'release' };
  const getsGold = () => [5, 7].forEach((num) => give(player, [{ base_id: GOLD, num }], ENoticeKind.popup));
  const comesBack = (id: 10006 | 10007) => {
    player.session!.leave();
    getsGold();
    client.ask(10000, loginOf('赵子龙', 1));
    return client.ask(id, entry);
  };

  const login = comesBack(10006);
  expect(idsOf(login)).toEqual([12011, 10006]);
  expect(find(login, 12011)!.gold).toBe(gold + 12);
  const first = client.ask(30701, {});
  expect(idsOf(first)).toEqual([17021, 30701]);
  expect(find(first, 17021)!.list).toEqual([{ base_id: GOLD, num: 12 }]);

  const reconnect = comesBack(10007);
  expect(idsOf(reconnect).slice(0, 3)).toEqual([10007, 12011, 17021]);
  expect(idsOf(client.ask(30701, {}))).toEqual([30701]);

  getsGold();
  expect(idsOf(client.heard())).toEqual([12001, 17021]);
});

it('players of one world know each other, by their newest names', () => {
  const [one, other] = ['关云长', '张翼德'].map((name) => new HeadlessClient(server, name));
  const whoIs = ({ player }: HeadlessClient) => ({ id: int64.from(player.id), platform: '', zone_id: 1 });
  const friendsOf = (client: HeadlessClient) =>
    find(client.ask(11801, {}), 11801)!.list as { name: string; online: number; type: number }[];
  const isFriend = (client: HeadlessClient, { player }: HeadlessClient) =>
    friendsOf(client).find(({ name }) => name === player.role.name)?.type === 0;
  other.ask(11801, {});
  one.ask(12072, { name: '美髯公' });
  one.ask(11804, whoIs(other));
  expect(find(other.heard(), 11809)).toMatchObject({ name: '美髯公', online: 1 });
  other.ask(11805, { ...whoIs(one), name: '', flag: 1 });
  expect([isFriend(one, other), isFriend(other, one)]).toEqual([true, true]);
  expect(find(other.ask(12064, { role_id: int64.from(one.player.id) }), 12064)).toMatchObject({ name: '美髯公' });
  expect(find(other.ask(12072, { name: '美髯公' }), 12072)).toMatchObject({ res: 0 });

  other.ask(11806, whoIs(one));
  expect(isFriend(one, other)).toBe(false);
  expect(find(one.ask(11804, whoIs(other)), 11804)).toMatchObject({ res: 0 });
});

it('a VIP task is finished by the deed that it asks for, and pays once', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const power = 34;
  setRole(player, { vip_lev: 7 });
  give(
    player,
    [PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_HERO_EXP].map((base_id) => ({ base_id, num: 100_000_000 })),
  );
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 0 });
  const raise = ({ id }: { id: number }) =>
    client.ask(20004, { id }).find((message) => message.id === 12402)?.data.progress === 1;
  expect(
    rosterOf(player)
      .lineUp(1)
      .some((hero) => Array.from({ length: 100 }).some(() => raise(hero))),
  ).toBe(true);
  expect(player.role.fc).toBeGreaterThanOrEqual(1_500_000);
  const { gold } = player.role;
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 1 });
  expect(find(client.ask(12403, { task_id: power }), 12403)).toMatchObject({ res: 0 });
  expect(player.role.gold).toBeGreaterThan(gold);
});

it('the fight that the first payments lead to is always there, and won by one hero', () => {
  const client = new HeadlessClient(server);
  const record = find(client.ask(14009, { record_id: int64.from(2) }), 14002) as {
    result: number;
    hero_stat: { group: number }[];
  };
  const sizes = [1, 2].map((group) => record.hero_stat.filter((hero) => hero.group === group).length);
  expect([record.result, ...sizes]).toEqual([1, 1, 6]);
});
