import { describe, expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { embattleHelpType, embattleType } from '../../../src/battle/formation/EmbattleConst';
import type { FightRecord } from '../../../src/battle/fightMessages';
import { statusType } from '../../../src/features/trial/EndlessTrialConst';
import { int64 } from '../../../src/net/int64';
import { EPlayerType } from '../../../src/world/EntityConst';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { setRole } from '../wealth';
import { rosterOf } from './heroes/roster';

const server = await useServer();

const { emdless, expedition } = embattleHelpType;
const NOBODY = { assist_role_id: new int64(), assist_pos: 0 };
const ENERGY = 10;

const enter = (client: HeadlessClient, helper = NOBODY) => client.answer(11033, helper);
const state = (client: HeadlessClient) => client.answer(11030, { sign: 1 });
const idsOf = (list: readonly { id: number }[]) => list.map(({ id }) => id);
const textOf = (messages: Message[]) => (messages.find(({ id }) => id === 11099)?.data as { msg: string } | undefined)?.msg;
function goToNextDay(): void {
  const { clock } = server.world;
  clock.moveTo(new Date(clock.now() * 1000).setHours(24, 0, 1, 0) / 1000);
}

/** With whatever is offered first, until all have fallen: the stages that were won. */
function play(client: HeadlessClient): number {
  const { enter_id } = enter(client);
  for (;;) {
    const [buff] = enter(client).buff_list;
    const { is_win, ids } = client.answer(11031, { ...NOBODY, buff_id: buff.id });
    if (!is_win) return ids.at(-1)!.id - enter_id;
  }
}

it('runs end near the best stage, and begin ten below it the next day', () => {
  const client = new HeadlessClient(server);
  const { max_id, start_id, status } = state(client);
  expect([max_id - start_id, status]).toEqual([10, statusType.prepare]);
  const won = Array.from({ length: 20 }, () => play(client));
  const average = won.reduce((sum, count) => sum + count) / won.length;
  expect(average).toBeGreaterThan(8);
  expect(average).toBeLessThan(13);
  const best = Math.max(max_id, start_id - 1 + Math.max(...won));
  expect(state(client)).toMatchObject({ max_id: best, start_id, status: statusType.end });
  goToNextDay();
  expect(state(client)).toMatchObject({ max_id: best, start_id: best - 10, status: statusType.prepare, today_pass_ids: [] });
});

it('the team goes on with its wounds, and its dead stay away', () => {
  const client = new HeadlessClient(server);
  enter(client);
  let hadDead = false;
  for (let isOver = false; !isOver;) {
    const { buff_list, hero_list } = enter(client);
    const buff = buff_list.find(({ id }) => id !== 3106)!;
    const { ids, is_win } = client.answer(11031, { ...NOBODY, buff_id: buff.id });
    const records = ids.map((stage) => client.ask(11034, stage).find(({ id }) => id === 14002)!.data as unknown as FightRecord);
    const ours = records.map(({ role_list }) => role_list.find(({ group }) => group === EPlayerType.attack)!.hero_list);
    const begun = ours[0].map(({ id, hp }) => [id, hp.dataNum]);
    expect(begun).toEqual(hero_list.flatMap(({ id, hp }) => (hp ? [[id, hp]] : [])));
    ours.slice(1).forEach((heroes, i) => {
      const dead = records[i].hero_stat.filter(({ group, is_die }) => group === EPlayerType.attack && is_die).map(({ id }) => id);
      expect(idsOf(heroes)).toEqual(idsOf(ours[i]).filter((id) => !dead.includes(id)));
      hadDead ||= dead.length > 0;
    });
    isOver = !is_win;
  }
  expect(hadDead).toBe(true);
});

it('who comes back finds the same run, and midnight ends it with its pay', () => {
  const client = new HeadlessClient(server);
  const first = enter(client);
  expect(enter(client)).toEqual(first);
  expect(client.answer(11031, { ...NOBODY, buff_id: 1 })).toMatchObject({ res: 0, ids: [] });
  const { coin } = client.player.role;
  client.heard();
  goToNextDay();
  const told = client.heard().findLast(({ id }) => id === 11030)!.data as { status: number };
  expect([told.status, client.player.role.coin > coin]).toEqual([statusType.prepare, true]);
  expect(client.answer(11031, { ...NOBODY, buff_id: first.buff_list[0].id }).res).toBe(0);
});

describe('lent heroes', () => {
  const lists = (client: HeadlessClient, type = emdless) => client.answer(14020, { type });
  const lend = (client: HeadlessClient, hero_id: number, type = emdless) => client.answer(14021, { type, hero_id }).msg;
  const borrow = (client: HeadlessClient, role_id: int64, type = emdless) => client.answer(14022, { type, role_id }).msg;

  it('are there for somebody without friends, too: one of them is too strong', () => {
    const client = new HeadlessClient(server, '独行侠', NEWCOMERS_ZONE);
    const own = rosterOf(client.player).heroes[0];
    own.fc = 100_000;
    const { friend_list } = lists(client);
    const answers = friend_list.map(({ role_id }) => borrow(client, role_id));
    expect(answers.sort()).toEqual(['', '', '', '', '该武将战力过高，无法借用']);
    expect(lists(client)).toMatchObject({ select_list: { length: 4 }, friend_list: { length: 1 } });
  });

  it('stand in the team where there is room for them', () => {
    const client = new HeadlessClient(server);
    const team = (places: number[]) => {
      const list = places.map((pos, i) => ({ pos, id: rosterOf(client.player).heroes[i].id }));
      return client.answer(14010, { type: embattleType.trial, sign: 0, list }).res;
    };
    const friend = lists(client).friend_list.find(({ fc, base_id }) => fc < 400_000 && base_id !== 205010)!;
    const helper = (assist_pos: number) => ({ assist_role_id: friend.role_id, assist_pos });
    expect([team([]), team([1])]).toEqual([0, 1]);
    expect(textOf(client.ask(11033, helper(2)))).toBe('请先选择要借用的武将');
    borrow(client, friend.role_id);
    expect([1, 7].map((place) => textOf(client.ask(11033, helper(place))))).toEqual(['站位有误', '站位有误']);
    expect(enter(client, helper(2)).hero_list.map(({ base_id }) => base_id)).toEqual([205010, friend.base_id]);
  });

  it.each([emdless, expedition])('are changed once a day, and bring thanks in the morning: %i', (type) => {
    const client = new HeadlessClient(server);
    const [first, second, third] = rosterOf(client.player).heroes.map(({ id }) => id);
    expect([first, second, third].map((id) => lend(client, id, type))).toEqual(['', '', '每天只能更换一次支援武将']);
    expect(lists(client, type).public_list).toMatchObject([{ id: second }]);
    for (let day = 0; day < 5; day++) goToNextDay();
    const letters = lettersOf(client.player).filter(({ subject }) => subject === '好友支援感谢信');
    const thanks = letters.flatMap(({ goods }) => goods.map(({ num }) => num));
    expect([thanks.length > 0, thanks.every((points) => points > 0 && points % ENERGY === 0)]).toEqual([true, true]);
  });

  it('go on expeditions, three a day', () => {
    const client = new HeadlessClient(server);
    const weak = lists(client, expedition).friend_list.filter(({ fc }) => fc < 500_000);
    const answers = weak.slice(0, 4).map(({ role_id }) => borrow(client, role_id, expedition));
    expect(answers).toEqual(['', '', '', '今日借用次数已用完']);
  });
});

it('a first victory is rewarded once, and low levels wait', () => {
  const client = new HeadlessClient(server);
  const claim = (id: number) => client.answer(11032, { id }).msg;
  expect([claim(105), claim(105), claim(115), claim(7)]).toEqual(['', '奖励已领取', '尚未通关该关卡', '尚未通关该关卡']);
  setRole(client.player, { lev: 24 });
  expect(textOf(client.ask(11033, NOBODY))).toBe('角色25级开启');
});
