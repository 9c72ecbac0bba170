import { describe, expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { dailyDungeonType } from '../../../src/features/dungeons/DailyDungeonConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { int64 } from '../../../src/net/int64';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { profileOf } from '../people';
import { setRole } from '../wealth';
import { battle } from './dungeons/battles';
import { STAGES } from './dungeons/progress';
import { recordOf } from './fights/records';
import { rosterOf } from './heroes/roster';

const server = await useServer();

const { runningMan, coin, fairyland } = dailyDungeonType;
const [FIRST_COIN, FLOOR, WEI] = [1_020_001, 1_010_000, 1_071_000];
const SEEDS = 40;
const SUNDAY = 0;

const resultOf = (messages: Message[]) =>
  (messages.find(({ id }) => id === 14002)?.data as { result: number } | undefined)?.result;
const states = (messages: Message[]) =>
  Object.fromEntries(messages.flatMap(({ id, data }) => (id === 11004 ? [[(data as { type: number }).type, data]] : [])));
/** On to the next one, just after midnight. */
function goToDay(day: number): void {
  const { clock } = server.world;
  const date = new Date(clock.now() * 1000);
  date.setDate(date.getDate() + ((day - date.getDay() + 7) % 7 || 7));
  clock.moveTo(date.setHours(0, 0, 1, 0) / 1000);
}

/** How many of the fights are won, whatever the dice say. */
function share(client: HeadlessClient, stage: number): number {
  const attacker = profileOf(client.player.id, server.world)!;
  const won = Array.from({ length: SEEDS }, (_, i) => recordOf(battle(STAGES[stage], attacker, i * 7919, 0)).result === 1);
  return won.filter(Boolean).length / SEEDS;
}

it('the first stage is easy, and the next ten floors are worth a try', () => {
  const newcomer = new HeadlessClient(server, '新人', NEWCOMERS_ZONE);
  setRole(newcomer.player, { lev: 15 });
  expect(share(newcomer, FIRST_COIN)).toBe(1);
  const client = new HeadlessClient(server);
  const floors = Array.from({ length: 10 }, (_, i) => share(client, FLOOR + 65 + i));
  expect(floors.reduce((sum, won) => sum + won)).toBeGreaterThanOrEqual(7);
  expect(share(client, FLOOR + 200)).toBe(0);
});

describe('tries', () => {
  it('are two a day, and more for gold', () => {
    const client = new HeadlessClient(server);
    const { role } = client.player;
    const [before, purchases] = [role.gold, role.vip_lev - 1];
    const sweep = () => client.answer(11005, { dungeon_id: FIRST_COIN }).msg;
    const buy = () => client.answer(11007, { dungeon_id: FIRST_COIN, dungeon_type: coin, type: 2 }).msg;
    expect([sweep(), sweep(), sweep()]).toEqual(['', '', '今日挑战次数已用完']);
    expect([buy(), sweep(), sweep()]).toEqual(['', '', '今日挑战次数已用完']);
    expect(Array.from({ length: purchases }, buy)).toEqual([...Array(purchases - 1).fill(''), '今日购买次数已用完']);
    expect(before - role.gold).toBe((20 * purchases * (purchases + 1)) / 2);

    server.world.clock.moveTo(server.world.now() + 86_400);
    const heard = client.heard();
    expect(states(heard)[coin]).toMatchObject({ enter_count: 0, buy_count: 0, total_buy_count: purchases });
    const ids = heard.map(({ id }) => id);
    expect(ids.indexOf(12031)).toBeGreaterThan(ids.lastIndexOf(11004));
  });

  it('are taken by victories, but not by new floors', () => {
    const client = new HeadlessClient(server);
    const won = [1, 2, 3, 4, 5]
      .map((i) => resultOf(client.ask(11001, { dungeon_id: FLOOR + 64 + i })))
      .filter((result) => result === 1);
    expect(won.length).toBeGreaterThan(2);
    expect(client.answer(11004, { type: runningMan })).toMatchObject({ enter_count: 0 });
    expect(resultOf(client.ask(11001, { dungeon_id: FLOOR + 1 }))).toBe(1);
    expect(client.answer(11004, { type: runningMan })).toMatchObject({ enter_count: 1 });
  });
});

it('what is refused has a text and takes nothing', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  setRole(player, { lev: 74 });
  const fight = (dungeon_id: number) => client.answer(11001, { dungeon_id }).msg;
  const buy = (dungeon_id: number, dungeon_type: number, type: number) =>
    client.answer(11007, { dungeon_id, dungeon_type, type }).msg;
  setRole(player, { lev: 74 });
  const before = [player.role.gold, client.answer(11004, { type: coin })];
  expect([fight(7), fight(FLOOR + 70), fight(1_060_018), fight(WEI + 1)]).toEqual([
    '副本不存在',
    '请先通关前置关卡',
    '请先通关前置关卡',
    '等级达到75级开启',
  ]);
  expect([buy(FIRST_COIN, runningMan, 0), buy(FIRST_COIN + 17, coin, 1), buy(FIRST_COIN + 17, coin, 2)]).toEqual([
    '副本不存在',
    '请先通关前置关卡',
    '尚未通关该关卡',
  ]);
  setRole(player, { gold: 5 });
  expect(buy(FIRST_COIN, coin, 2)).not.toBe('');
  setRole(player, { gold: before[0] as number });
  rosterOf(player).lineUps.set(9, []);
  expect(fight(FLOOR + 65)).toBe('请先上阵武将');
  expect([player.role.gold, client.answer(11004, { type: coin })]).toEqual(before);
});

it('every tenth floor has an award that is claimed once', () => {
  const client = new HeadlessClient(server);
  const waiting = () =>
    client
      .answer(11004, { type: runningMan })
      .his_list.flatMap(({ dungeon_id, is_pass_award }) => (is_pass_award ? [] : [dungeon_id - FLOOR]));
  const claim = (floor: number) => client.answer(11006, { dungeon_id: FLOOR + floor }).res;
  expect(waiting()).toEqual([50, 60]);
  expect([claim(50), claim(50), claim(55), claim(70), waiting()]).toEqual([1, 0, 0, 0, [60]]);
});

it('a climbed floor can be watched, by the player and by others', () => {
  const client = new HeadlessClient(server);
  const floor = FLOOR + 65;
  while (resultOf(client.ask(11001, { dungeon_id: floor })) !== 1);
  const { self_record_id, minfc_record_id, minfc_value } = client.answer(11015, { dungeon_id: floor });
  expect(minfc_value).toBeLessThanOrEqual(client.player.role.fc);
  for (const record_id of [self_record_id, minfc_record_id]) {
    expect(client.ask(14009, { record_id }).find(({ id }) => id === 14002)?.data).toMatchObject({ result: 1, record_type: 1 });
  }
  expect(client.answer(14009, { record_id: int64.from(99_999_999) }).res).toBe(0);
});

describe('the secret areas', () => {
  it('open by the day of the week, and ask for heroes of their kingdom', () => {
    const client = new HeadlessClient(server);
    setRole(client.player, { lev: 96 });
    const open = [1, 2, 3, 4, 5, 6, SUNDAY].map((day) => {
      goToDay(day);
      const { dungeon_list } = client.answer(11004, { type: fairyland });
      return [...new Set(dungeon_list.map(({ dungeon_id }) => Math.floor(dungeon_id / 1000) - 1070))];
    });
    expect(open).toEqual([[1], [2], [3], [4], [1, 2], [3, 4], [1, 2, 3, 4]]);

    const roster = rosterOf(client.player);
    const shu = roster.heroes.find(({ realm }) => realm === 2)!;
    roster.lineUps.set(16, [{ pos: 1, id: shu.id }]);
    expect(client.answer(11001, { dungeon_id: WEI + 1 }).msg).toBe('上阵武将不符合秘境要求');
  });

  it('begin anew on Monday, when the ranking pays', () => {
    const client = new HeadlessClient(server);
    setRole(client.player, { lev: 96 });
    goToDay(SUNDAY);
    const won = [1, 2].map((stage) => resultOf(client.ask(11001, { dungeon_id: WEI + stage })));
    const own = () => client.answer(15001, { type: RankType.fairyland, page: 1, num: 100 });
    const { self_rank, self_val1 } = own();
    expect([won, self_val1.dataNum, self_rank > 0]).toEqual([[1, 1], 2, true]);
    client.heard();
    goToDay(1);
    const heard = client.heard();
    expect(states(heard)[fairyland].his_list).toEqual([]);
    const isPaid = lettersOf(client.player).some(({ subject }) => subject === '九州秘境排行奖励');
    expect([isPaid, own().self_rank]).toEqual([self_rank <= 50, 0]);
  });
});
