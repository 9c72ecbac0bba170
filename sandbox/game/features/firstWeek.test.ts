/*
 * Goes through the first week's packages, goals, bargains and boxes as a client would, by sending
 * requests and looking at the answers. Deeds are put in directly on the player, and days pass by
 * moving the world's clock. The tests use one server, each with a player of its own.
 */
import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { ETaskState } from '../../../src/player/goals/Goal';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { useServer } from '../../../test/server';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { TARGETS } from '../../world/firstWeek';
import { HEROES } from '../../world/heroes';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { give, setRole } from '../wealth';

const server = await useServer();

const nextDay = () => {
  const { clock } = server.world;
  // The clock counts seconds and `Date` milliseconds. Hour 24 rolls over into the next day, and
  // the extra second puts the time clearly behind midnight.
  clock.moveTo(new Date(clock.now() * 1000).setHours(24, 0, 1, 0) / 1000);
};

it('ten days of random deeds and claims bring each package, goal, bargain and box once', () => {
  const random = randomFrom(5);
  const client = new HeadlessClient(server, '小乔', NEWCOMERS_ZONE);
  const { player } = client;
  const had = new Map<string, number>();
  // A refusal has a `res` of 0 and isn't counted, so `had` holds successes only.
  const claim = (what: string, { res }: { res: number }) => res && had.set(what, (had.get(what) ?? 0) + 1);
  const kinds = [
    ...new Set(TARGETS.flatMap(({ count }) => ('deeds' in count ? [count.deeds] : 'highest' in count ? [count.highest] : []))),
  ];
  for (let day = 1; day <= 10; day++) {
    setRole(player, { gold: 20_000 });
    for (const kind of kinds) player.did(kind, Math.floor(random() * 60));
    // Everything is asked for again on the same day and on later ones, so a reward that could be
    // had twice would be counted twice. Skipping a fifth of the goals and bargains spreads them
    // over different days.
    for (let twice = 0; twice < 2; twice++) {
      for (let one = 1; one <= 8; one++) claim(`package ${one}`, client.answer(30802, { day: one }));
      for (let id = 0; id <= 99; id++) if (random() < 0.8) claim(`goal ${id}`, client.answer(30904, { task_id: id }));
      for (let id = 0; id <= 22; id++) if (random() < 0.8) claim(`bargain ${id}`, client.answer(30906, { gift_id: id }));
      for (let id = 0; id <= 5; id++) claim(`box ${id}`, client.answer(30905, { treasure_id: id }));
    }
    nextDay();
  }
  // What was never obtained isn't in the map and goes unnoticed here; only the packages are also
  // checked for being complete.
  expect([...had].filter(([, times]) => times !== 1)).toEqual([]);
  expect([...had.keys()].filter((what) => what.startsWith('package'))).toHaveLength(7);
});

it('a hero made of fragments counts as a fusion, for few newcomers draw what six new stars take', () => {
  const client = new HeadlessClient(server, '步练师', NEWCOMERS_ZONE);
  const { id } = HEROES.find(({ star }) => star === 5)!;
  give(client.player, [{ base_id: id, num: 150 }]);
  client.ask(17051, { id, num: 3 });
  const goals = TARGETS.flatMap(({ task_id, name }) => (name.includes('合成') ? [task_id] : []));
  const told = client.answer(30901, {}).day_list.flatMap(({ task_list }) => task_list);
  const counts = told.flatMap(({ task_id, progress }) => (goals.includes(task_id) ? [progress] : []));
  // Progress stops at what a goal asks for, so three fusions show as 1 and 2 on the smaller goals.
  expect(counts).toEqual([1, 2, 3, 3, 3, 3]);
  expect(client.player.deeds.sum(EAchieveType.synthHero), 'VIP levels ask for it, too').toBe(3);
});

it('whoever reaches all goals without money opens the last box', () => {
  const client = new HeadlessClient(server, '大乔', NEWCOMERS_ZONE);
  const { player } = client;
  setRole(player, { gold: 450 });
  // Six midnights lead from the first day to the seventh, when the goals of all days count.
  for (let day = 1; day < 7; day++) nextDay();
  for (const { count } of TARGETS) {
    // Kind 31 is left out, and goals with `of` are read off the heroes, so no deed moves them.
    // Both stay open in the count below.
    if ('deeds' in count && count.deeds !== 31) player.did(count.deeds, 100);
    if ('highest' in count) player.did(count.highest, 100);
  }
  const { day_list, finish_num } = client.answer(30901, {});
  const open = day_list.flatMap(({ task_list }) => task_list).filter(({ status }) => status === ETaskState.doing);
  // Payments, and two tabs that look at the heroes.
  expect([open.length, finish_num]).toEqual([7 + 12, 98 - 19]);
  const gifts = [1, 4, 7, 10, 13, 16, 19, 2, 5].map((gift_id) => client.answer(30906, { gift_id }).res);
  expect(gifts).toEqual(gifts.map(() => 1));
  // Each of the nine bargains adds a point: 79 become 88.
  expect(client.answer(30901, {}).finish_num).toBe(98 - 19 + 9);

  // The last day's goals stay for a day more.
  const isPaidOut = () => lettersOf(player).some(({ subject }) => subject === '七日目标奖励');
  // On the eighth day the answer still says day 7 and boxes still open; on the ninth they are
  // refused and the letter has come.
  nextDay();
  expect([client.answer(30901, {}).day, client.answer(30905, { treasure_id: 1 }).res, isPaidOut()]).toEqual([7, 1, false]);
  nextDay();
  expect([client.answer(30905, { treasure_id: 2 }).res, isPaidOut()]).toEqual([0, true]);
});
