import { expect, it } from 'vitest';
import { RankType } from '../../../src/features/rank/RankConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { useServer } from '../../../test/server';
import { nextHour } from '../Clock';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf, setRole } from '../wealth';

const server = await useServer();
const { clock } = server.world;

const { fc, campagin, guild, arena, warlords, kfHeroTop, kfGodAnimal, maoxian } = RankType;
const pageOf = (client: HeadlessClient, type: RankType, num = 100) => client.answer(15001, { type, page: 1, num });

it('every row is a person with the power that it shows, and whoever grows moves alone', () => {
  const client = new HeadlessClient(server);
  const before = pageOf(client, fc);
  for (const { role_id, val1, lev, name } of before.list.slice(0, 5)) {
    expect(client.answer(12064, { role_id })).toMatchObject({ fc: val1.dataNum, lev, name });
  }
  const [first, second] = before.list;
  setRole(client.player, { fc: second.val1.dataNum + 1 });
  const after = pageOf(client, fc);
  const names = ({ list }: typeof after) => list.map(({ name }) => name);
  const own = client.player.role.name;
  expect([after.self_rank, after.list[0].name]).toEqual([2, first.name]);
  expect(names(after).filter((name) => name !== own)).toEqual(
    names(before)
      .filter((name) => name !== own)
      .slice(0, 99),
  );
});

it('who has never fought in a tournament has his power all the same', () => {
  const client = new HeadlessClient(server);
  const { self_rank, self_val2 } = pageOf(client, warlords);
  expect([self_rank, self_val2]).toEqual([0, client.player.role.fc]);
});

it('a guild stands there once, and its members stand where it does', () => {
  const client = new HeadlessClient(server);
  const { list, self_rank, desc } = pageOf(client, guild);
  expect([new Set(list.map((one) => one.desc)).size, self_rank, desc]).toEqual([list.length, 0, '']);
  expect(list.map(({ val1 }) => val1.dataNum)).toEqual(list.map(({ val1 }) => val1.dataNum).sort((a, b) => b - a));
});

it.each([kfHeroTop, kfGodAnimal])('ranking %i shows at most fifty people, and what each of them has', (type) => {
  const { list } = pageOf(new HeadlessClient(server), type);
  expect([list.length > 20, list.length <= 50, list.every(({ extra, val4 }) => extra.length > 0 && val4 > 0)]).toEqual([
    true,
    true,
    true,
  ]);
});

it('whoever leads is worshipped once a day, and hears it', () => {
  const client = new HeadlessClient(server);
  const leader = new HeadlessClient(server);
  setRole(leader.player, { fc: 90_000_000 });
  const coins = () => amountOf(client.player, PropsConst.BASE_ID_ICON);
  const before = coins();
  const worship = (type: RankType) => client.answer(15006, { type }).res;
  leader.heard();
  expect([pageOf(client, fc, 1).is_worship, worship(fc), worship(fc), coins() - before]).toEqual([0, 1, 0, 20_000]);
  expect([pageOf(client, fc, 1).is_worship, pageOf(client, campagin, 1).is_worship]).toEqual([1, 0]);
  expect(
    leader
      .heard()
      .filter(({ id }) => id === 15007)
      .map(({ data }) => data),
  ).toEqual([{ from_name: client.player.role.name }]);
  // Nobody is worshipped for points, nor where nobody stands.
  expect([arena, maoxian].flatMap((type) => [pageOf(client, type, 1).is_worship, worship(type)])).toEqual([1, 0, 1, 0]);
  clock.moveTo(nextHour(clock.now(), [0]));
  expect(pageOf(client, fc, 1).is_worship).toBe(0);
});
