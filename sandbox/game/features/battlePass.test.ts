/*
 * Plays the battle pass and the daily tasks through a client while the server's clock is moved day
 * by day. The first test searches a whole season for double payments and rewards that can't be
 * claimed; the others check how weekly trials rotate and how missed daily rewards arrive by mail.
 * The tests share one server and its clock, so none of them may rely on a fixed date.
 */
import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { ETaskState } from '../../../src/player/goals/Goal';
import { EDeed } from '../../world/deeds';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { recharge } from './recharge';

const server = await useServer();
const ADVANCED = 1301;

const nextDay = () => {
  const { clock } = server.world;
  // Hour 24 rolls over to the next day, and the clock ends one second past local midnight. The
  // clock counts seconds, Date milliseconds.
  clock.moveTo(new Date(clock.now() * 1000).setHours(24, 0, 1, 0) / 1000);
};

it('a month of random deeds, claims and purchases pays nothing twice, and every dot can be put out', () => {
  // A fixed seed, so a failing run repeats with the same deeds and purchases.
  const random = randomFrom(3);
  const client = new HeadlessClient(server);
  const { player } = client;
  const season = () => client.answer(19121, {});
  const { id } = season();
  let { lev } = season();
  const paid = new Map<string, number>();
  // Counts only claims that were accepted; a count above 1 means something was paid twice.
  const claim = (what: string, refused: boolean) => !refused && paid.set(what, (paid.get(what) ?? 0) + 1);
  // Ends with the season. As 31 days outlast the rest of any month, the season has changed by the
  // end.
  for (let day = 0; day < 31 && season().id === id; day++) {
    for (const kind of [EDeed.draws, EDeed.floors, EDeed.trials, EDeed.bargains, 4, 11, 25, 39, 40]) {
      // From 0 to 7 deeds of each kind, so some days leave tasks unfinished.
      player.did(kind, Math.floor(random() * 8));
    }
    if (day === 9) recharge(player, ADVANCED);
    if (random() < 0.2) client.ask(19126, { num: 1 });
    for (const { task_id } of client.answer(30501, {}).task_list) client.ask(30503, { task_id });
    for (const index of [1, 2, 3, 4]) {
      claim(`chest ${day} ${index}`, !client.answer(30504, { index }).res);
      // The same chest again on purpose: this one has to be refused.
      claim(`chest ${day} ${index}`, !client.answer(30504, { index }).res);
    }
    const { week_tasks, month_tasks } = client.answer(19122, {});
    // Each trial is asked for twice. The key has no day in it, so a second payment on a later day
    // is caught too.
    for (const trial of [...week_tasks, ...week_tasks]) claim(`week ${trial.id}`, !client.answer(19130, trial).res);
    for (const trial of [...month_tasks, ...month_tasks]) claim(`month ${trial.id}`, !client.answer(19131, trial).res);
    for (let level = 0; level <= 51; level++) client.ask(19129, { lev: level });
    // After the levels were claimed one by one, claiming all must find nothing.
    expect(client.answer(19127, {}).res).toBe(0);
    client.ask(19128, {});
    const now = client.answer(19122, {});
    const left = [...now.week_tasks, ...now.month_tasks].filter(({ status }) => status === ETaskState.finish);
    // A reached level is due if its free reward is open, or its other one once the pass is
    // advanced.
    const due = now.lev_award.filter((one) => one.lev <= now.lev && (!one.is_reward || (now.is_adv && !one.is_adv_reward)));
    // Nothing may be left that would keep a dot lit, and the level may not fall within a season.
    expect([left, due, season().lev >= lev]).toEqual([[], [], true]);
    ({ lev } = season());
    nextDay();
  }
  expect([...paid].filter(([, times]) => times > 1)).toEqual([]);
  // Kinds run 1, 2, 3 and then 1 again, and the new season starts from nothing.
  expect(season()).toMatchObject({ id: (id % 3) + 1, lev: 0, is_adv: 0, is_reward_week: 0 });
  // Also in the middle of a week they count anew: only today's login.
  expect(client.answer(19122, {}).week_tasks.filter(({ value }) => value > 1)).toEqual([]);
});

it('no weekly trial comes again within four weeks', () => {
  const client = new HeadlessClient(server);
  const seen = Array.from({ length: 4 }, () => {
    const { week_tasks } = client.answer(19122, {});
    for (let day = 0; day < 7; day++) nextDay();
    // Only the last three digits count, so ids that differ just in their thousands are taken for
    // the same trial.
    return week_tasks.map(({ id }) => id % 1000);
  });
  // Four weeks of seven trials, with no repetition among them.
  expect(new Set(seen.flat()).size).toBe(28);
});

it('what was reached yesterday and not taken comes by mail, but not to who has no tasks yet', () => {
  const newcomer = new HeadlessClient(server, '新人', NEWCOMERS_ZONE);
  const client = new HeadlessClient(server);
  // Asking gives this player his tasks; the newcomer doesn't ask and so has nothing to be sent.
  client.ask(30501, {});
  client.player.did(25, 5);
  client.heard();
  nextDay();
  const letterTo = ({ player }: HeadlessClient) => lettersOf(player).find(({ subject }) => subject === '日常任务奖励');
  const letter = letterTo(client);
  expect(letterTo(newcomer)).toBeUndefined();
  // Their points alone open no chest.
  expect(letter?.goods).toEqual([{ base_id: 2, num: 30 }]);
  // The new day starts without yesterday's progress; task 1 is the exception.
  expect(client.answer(30501, {}).task_list.every(({ progress, task_id }) => !progress || task_id === 1)).toBe(true);
});
