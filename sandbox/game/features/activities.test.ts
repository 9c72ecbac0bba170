/*
 * Plays the activities through headless clients against one server, whose world and clock all the
 * tests share. The first test reads the calendar before the others change it; those open or end
 * the rounds they need with the word 活动 and let days pass by moving the clock. They compare what
 * clients are answered, what arrives by letter and what comes unasked.
 */
import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { AdventureConst } from '../../../src/features/adventure/AdventureConst';
import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { ETaskState } from '../../../src/player/goals/Goal';
import { useServer } from '../../../test/server';
import { RACES, rewardOfPlace, TOKENS } from '../../world/activities';
import { EDeed } from '../../world/deeds';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { rosterOf } from './heroes/roster';
import { recharge } from './recharge';

const server = await useServer();
const { world } = server;
const GOLD = 2;
const { activity_id3, activity_id5, activity_id6, activity_id104, activity_id1301, activity_id1401, activity_id2401 } =
  activityIds;

const listed = (client: HeadlessClient) => client.answer(19002, {}).activity_list.map(({ activity_id }) => activity_id);
/**
 * Runs the word as if this player had said it. It changes the calendar for his whole server, and 0
 * days ends the round.
 */
const say = ({ player }: HeadlessClient, id: number, days: number) => world.features.words.get('活动')!(player, id, days);
/**
 * Hour 24 is the coming midnight in local time, and one second more makes sure that it has passed.
 */
const nextDay = () => world.clock.moveTo(new Date(world.now() * 1000).setHours(24, 0, 1, 0) / 1000);
const goldIn = (goods: readonly (readonly [number, number])[]) => goods.find(([baseId]) => baseId === GOLD)?.[1] ?? 0;

it('a week after its opening a server has everything at once, a new one what begins with it', () => {
  expect(listed(new HeadlessClient(server))).toEqual(expect.arrayContaining([2, 3, 5, 6, 7, 1301, 1401, 1501, 2401]));
  // Compared exactly, order included, while the older server's list may hold more than the ids
  // named.
  expect(listed(new HeadlessClient(server, '新人', NEWCOMERS_ZONE))).toEqual([2, 5, 6]);
});

it('in every round each target and each place is paid once, and nothing is left to claim', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const random = randomFrom(3);
  const race = RACES.find(({ id }) => id === activity_id1301)!;
  for (let round = 1; round <= 3; round++) {
    // Ends whatever round is running, so that the next call begins a fresh one.
    say(client, race.id, 0);
    // Counted after the old round has ended: its letters would otherwise be taken for those of the
    // round under test.
    const before = lettersOf(player).length;
    say(client, race.id, 1);
    for (let i = 0; i < 20; i++) {
      player.did(race.counts, Math.floor(random() * 4));
      const { times } = race.targets[Math.floor(random() * race.targets.length)];
      // Claims come at random, so some are too early and some repeated. The answers aren't looked
      // at here; the sums below would show a target paid twice.
      if (random() < 0.3) client.answer(19045, { activity_id: race.id, times });
    }
    const { times: count, list } = client.answer(19043, { activity_id: race.id });
    const claimed = list.filter(({ status }) => status === ETaskState.gain).map(({ times }) => times);
    nextDay();
    // Reached but not claimed: this is what the end of the round still owes.
    const due = race.targets.filter(({ times }) => times <= count && !claimed.includes(times));
    const letters = lettersOf(player)
      .slice(before)
      .filter(({ subject }) => subject.startsWith(race.name));
    const targets = letters.filter(({ subject }) => subject.endsWith('目标奖励'));
    const gold = targets.flatMap(({ goods }) => goods).reduce((sum, { base_id, num }) => (base_id === GOLD ? sum + num : sum), 0);
    // However many targets are due, they come in a single letter. Two of them with 50 and 100 gold
    // would make one letter with 150; with none due there is no letter at all.
    expect([targets.length, gold]).toEqual([due.length ? 1 : 0, due.reduce((sum, { goods }) => sum + goldIn(goods), 0)]);
    const place = Number(/第(\d+)名/.exec(letters.find(({ subject }) => subject.endsWith('排行奖励'))!.text)![1]);
    // Besides the letter for targets there is exactly one more, the one for the place.
    expect(letters.length - targets.length).toBe(1);
    expect(letters.at(-1)!.goods.find(({ base_id }) => base_id === GOLD)!.num).toBe(goldIn(rewardOfPlace(place)));
    const after = client.answer(19043, { activity_id: race.id }).list;
    // A target that was reached but left unclaimed must not stay claimable after its letter, or it
    // would be paid twice.
    expect(after.some(({ status }) => status === ETaskState.finish)).toBe(false);
    expect(client.answer(19045, { activity_id: race.id, times: race.targets[0].times }).res).toBe(0);
  }
});

it('the race in the tomb remembers the deepest layer, though the tomb begins anew', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const words = world.features.words;
  // Reads the player's own value in the ranking, so it covers what the race has noted and not
  // where he stands in the tomb.
  const depth = () => client.answer(15001, { type: RankType.maoxian, page: 1, num: 1 }).self_val1.dataNum;
  say(client, activity_id2401, 0);
  say(client, activity_id2401, 1);
  expect(depth()).toBe(0);
  const able = rosterOf(player).heroes.filter(({ base_id }) => !AdventureConst.NOT_FIGHT_HERO_LIST.includes(base_id));
  // One hero for each `base_id`, since the map keeps the last of equal ones, and five at the most.
  const team = [...new Map(able.map((hero) => [hero.base_id, hero])).values()].slice(0, 5);
  client.answer(11065, { list: team.map(({ id }) => ({ id })) });
  words.get('皇陵')!(player, 30);
  // A potion kills the first guard: who has uncovered nothing isn't counted.
  client.answer(11079, { grid_id: 17 });
  // The deed makes the race note the depth. The second one, after the tomb was set back to 0, must
  // not lower the 30.
  player.did(EDeed.layers);
  words.get('皇陵')!(player, 0);
  player.did(EDeed.layers);
  expect(depth()).toBe(30);
});

it('tokens come from fights while their market is open, and it sells for two days more', () => {
  const client = new HeadlessClient(server, '商人', NEWCOMERS_ZONE);
  const market = () => client.answer(19024, { activity_id: activity_id104 });
  const buy = () => client.answer(19025, { activity_id: activity_id104, shop_id: 300_014, num: 1 });
  const fight = () =>
    (client.ask(14105, {}).find(({ id }) => id === 14106)!.data as { list: { base_id: number; num: number }[] }).list;
  const found = () => fight().find(({ base_id }) => base_id === TOKENS[activity_id104])?.num;
  expect([found(), buy().msg]).toEqual([undefined, '活动已结束']);
  say(client, activity_id104, 1);
  world.clock.moveTo(world.now() + 7200);
  // The entries are evaluated from left to right, so the order matters: the fight brings 20
  // tokens, the purse shows them, and the ware costs 5, which leaves 15.
  expect([found(), market().item_num, buy().res, market().item_num]).toEqual([20, 20, 1, 15]);
  say(client, activity_id104, 0);
  // The round has ended, so fights bring no tokens, but what is left in the purse can still be
  // spent.
  expect([found(), market().status, buy().res]).toEqual([undefined, 2, 1]);
  // Three midnights go beyond the two days of selling. After that the purse is empty too.
  for (let day = 0; day < 3; day++) nextDay();
  expect([market().status, market().item_num, buy().res]).toEqual([3, 0, 0]);
});

it('a pack is sold up to its limit, a day’s payments open its tiers, and a new day begins anew', () => {
  const client = new HeadlessClient(server, '财主', NEWCOMERS_ZONE);
  say(client, activity_id6, 3);
  const { player } = client;
  for (let i = 0; i < 4; i++) recharge(player, 41);
  // Paid for four times, the pack is recorded three times.
  expect(client.answer(19026, { activity_id: activity_id5 }).buy_list).toEqual([{ shop_id: 41, num: 3 }]);
  const { acc_charge, task_list } = client.answer(19028, { activity_id: activity_id6 });
  // Four payments on one day are one day for the ladder, which counts days and not payments.
  expect([acc_charge, task_list, client.answer(19101, {}).days]).toEqual([120, [], 1]);
  nextDay();
  expect(client.answer(19028, { activity_id: activity_id6 }).acc_charge).toBe(0);
  recharge(player, 41);
  // The day's sum went back to 0, but the ladder goes on from the day before.
  expect(client.answer(19101, {}).days).toBe(2);
});

it('a deed over the open page moves its row at once', () => {
  const client = new HeadlessClient(server);
  say(client, activity_id3, 2);
  client.heard();
  const { tax_times } = client.answer(19021, { activity_id: activity_id3 });
  // Nothing is asked after this, so the 19022 below can only have come by itself.
  client.player.did(EAchieveType.taxesLevy);
  expect(client.heard().find(({ id }) => id === 19022)?.data).toEqual({ activity_id: activity_id3, tax_times: tax_times + 1 });
});

it('who is away finds everything as it stands when he is back', () => {
  const client = new HeadlessClient(server);
  say(client, activity_id1401, 0);
  const { rid } = client.player.role;
  // Enters the game again after the round has ended, then asks for the race as a returning client
  // would.
  client.ask(10007, { rid, time: 0, ticket: '', currentpf: 'release' });
  const state = client.answer(19046, { activity_id: activity_id1401 });
  expect(state.list.some(({ status }) => status === ETaskState.finish)).toBe(false);
  expect(listed(client)).not.toContain(activity_id1401);
});
