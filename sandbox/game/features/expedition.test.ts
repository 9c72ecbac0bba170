import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { embattleHelpType, embattleType } from '../../../src/battle/formation/EmbattleConst';
import { int64 } from '../../../src/net/int64';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { expeditionOf } from './expedition/Day';
import { rosterOf } from './heroes/roster';

const server = await useServer();
const LINE_UP = embattleType.expedition;
const HARD = 2;

const state = (client: HeadlessClient) => client.answer(11041, {});
function goToNextDay(): void {
  const { clock } = server.world;
  clock.moveTo(new Date(clock.now() * 1000).setHours(24, 0, 1, 0) / 1000);
}

/** The strongest who live stand in the team, no two alike; false when nobody is left. */
function arrange(client: HeadlessClient, most = 6): boolean {
  const { day } = expeditionOf(client.player);
  const alive = rosterOf(client.player).heroes.filter(({ id }) => day.lifeOf(id));
  const best = alive
    .sort((a, b) => b.fc - a.fc)
    .filter(({ base_id }, i, all) => all.findIndex((one) => one.base_id === base_id) === i);
  const list = best.slice(0, most).map(({ id }, i) => ({ pos: i + 1, id }));
  return list.length > 0 && client.answer(14010, { type: LINE_UP, sign: 2, list }).res === 1;
}

const fight = (client: HeadlessClient, owner = new int64(), place = 0) =>
  client.answer(11043, { assist_role_id: owner, assist_pos: place, id: state(client).cur_id });

it('the best six who live come to the last ships, day after day', () => {
  const client = new HeadlessClient(server);
  const days = Array.from({ length: 20 }, () => {
    client.answer(11042, { diff: HARD });
    let burnt = 0;
    while (burnt < 15 && arrange(client)) burnt += fight(client).is_win;
    goToNextDay();
    return burnt;
  });
  const average = days.reduce((sum, count) => sum + count) / days.length;
  expect(average).toBeGreaterThanOrEqual(12);
  expect(average).toBeLessThanOrEqual(15);
}, 30_000);

it('wounds stay on both sides, and a prayer mends them for incense', () => {
  const client = new HeadlessClient(server);
  expect([3, HARD, 1].map((diff) => client.answer(11042, { diff }).res)).toEqual([0, 1, 0]);
  arrange(client, 2);
  while (fight(client).is_win) arrange(client, 2);
  const { guard_list, cur_id, incense } = state(client);
  const { enemy_hero_list } = guard_list[cur_id - 1];
  expect(enemy_hero_list.some(({ hp, hp_max }) => hp < hp_max)).toBe(true);
  const fallen = client.answer(11046, { type: 1 }).hero_list;
  expect(fallen.length > 1 && fallen.every(({ hp }) => hp === 0)).toBe(true);
  const { hp_list } = client.answer(14012, { type: LINE_UP, sign: 2 });
  expect(hp_list.find(({ id }) => id === fallen[0].id)?.hp).toBe(0);
  const pray = () => client.ask(11047, { type: 1, id: fallen[0].id }).filter(({ id }) => id === 11045 || id === 11047);
  if (!incense) expect(pray()).toMatchObject([{ data: { res: 0, msg: '香火不足' } }]);
  client.player.world.features.words.get('远征')!(client.player, cur_id);
  expect(pray()).toMatchObject([{ id: 11045, data: { incense: incense + 2 } }, { data: { res: 1 } }]);
  expect(pray()).toMatchObject([{ data: { res: 0 } }]);
  expect(client.answer(11046, { type: 1 }).hero_list).toHaveLength(fallen.length - 1);
});

it('a blessing serves one fight, and a borrowed hero one victory', () => {
  const client = new HeadlessClient(server);
  client.answer(11042, { diff: 1 });
  arrange(client, 3);
  fight(client);
  expect(client.answer(11048, {}).res).toBe(1);
  expect(state(client).bless_buffs).toHaveLength(1);
  const { expedition } = embattleHelpType;
  const own = new Set(rosterOf(client.player).heroes.map(({ base_id }) => base_id));
  const lists = client.answer(14020, { type: expedition });
  const friend = lists.friend_list.findLast(({ fc }) => fc < 500_000)!;
  expect(own.size).toBeGreaterThan(0);
  client.answer(14022, { type: expedition, role_id: friend.role_id });
  expect(fight(client, friend.role_id, 6)).toMatchObject({ res: 1, is_win: 1 });
  expect(state(client).bless_buffs).toEqual([]);
  expect(fight(client, friend.role_id, 6).res).toBe(0);
  const { hp_list } = client.answer(14012, { type: LINE_UP, sign: 2 });
  expect(hp_list.some(({ rid, id }) => rid.isEqual(friend.role_id) && id === friend.id)).toBe(true);
});

it('chests come once, and by mail at midnight; then all is new', () => {
  const client = new HeadlessClient(server);
  const letters = () => lettersOf(client.player).length;
  client.answer(11042, { diff: 1 });
  expect(client.answer(11044, { id: 3 }).res).toBe(0);
  client.player.world.features.words.get('远征')!(client.player, 7);
  expect([client.answer(11044, { id: 3 }).res, client.answer(11044, { id: 3 }).res]).toEqual([1, 0]);
  const before = letters();
  goToNextDay();
  expect(letters()).toBeGreaterThan(before);
  expect(state(client)).toMatchObject({ cur_diff: 0, guard_list: [], incense: 0, reward_guard_ids: [] });
});
