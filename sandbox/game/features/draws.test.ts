import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { ETaskState } from '../../../src/player/goals/Goal';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { EDeed } from '../../world/deeds';
import { DRAW_TOKENS } from '../../world/festivalDraws';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { rosterOf } from './heroes/roster';
import { amountOf, charge, give, setRole } from '../wealth';

const server = await useServer();
const { world } = server;
const { activity_id1102, activity_id2001, activity_id2002, activity_id2201, activity_id2801 } = activityIds;
const { BASE_ID_GOLD: GOLD, BASE_ID_HERO_EXP: EXPERIENCE, BASE_ID_SECRET: SECRET, BASE_ID_DEVOTE_SCORE: POINTS } = PropsConst;

const say = ({ player }: HeadlessClient, word: string, ...values: number[]) => world.features.words.get(word)!(player, ...values);
/** The next time that the clock shows this. */
function moveTo(hour: number, minute = 0): void {
  const time = new Date(world.now() * 1000).setHours(hour, minute, 0, 0) / 1000;
  world.clock.moveTo(time > world.now() ? time : time + 86_400);
}

it('a draw takes what is free first, then tokens, then gold, which brings goods along', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  say(client, '节日', 1);
  moveTo(9);
  const wealth = () => [DRAW_TOKENS.newHero, GOLD, EXPERIENCE].map((id) => amountOf(player, id));
  /** What a draw has changed of tokens, gold and experience. */
  const draw = (times: number) => {
    const before = wealth();
    const { res } = client.answer(19079, { times });
    return [res, ...wealth().map((amount, i) => amount - before[i])];
  };
  expect([draw(1), draw(1), draw(10)]).toEqual([
    [1, 0, 0, 0],
    [1, -1, 0, 0],
    [1, -10, 0, 0],
  ]);
  expect([draw(10), draw(5)]).toEqual([
    [1, 0, -2000, 50_000],
    [0, 0, 0, 0],
  ]);
  setRole(player, { gold: 219 });
  charge(player, [{ base_id: DRAW_TOKENS.newHero, num: amountOf(player, DRAW_TOKENS.newHero) }]);
  const { length } = rosterOf(player).heroes;
  expect([draw(1), rosterOf(player).heroes.length]).toEqual([[0, 0, 0, 0], length]);
  // The free one comes back at midnight, and the client is told.
  client.heard();
  moveTo(0);
  expect(client.heard().findLast(({ id }) => id === 19078)?.data).toMatchObject({ left_free_times: 1 });
  expect(draw(1)).toEqual([1, 0, 0, 0]);
});

it('whoever draws in a festival has burnt no ships by it', () => {
  const client = new HeadlessClient(server);
  say(client, '节日', 1);
  expect(client.answer(19079, { times: 10 }).res).toBe(1);
  const stages = [0, 1, 2].map((difficulty) => client.player.deeds.highest(EDeed.expeditionStage + difficulty));
  expect(stages).toEqual([0, 0, 0]);
});

it('the sample player is near the new hero and a stage; each stage pays once, by mail if need be', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  say(client, '节日', 1);
  const state = () => client.answer(19078, {});
  expect(state()).toMatchObject({ left_up_times: 12, cur_stage: 26 });
  const { hero_list } = client.answer(19079, { times: 10 });
  const more = [1, 1].flatMap((times) => client.answer(19079, { times }).hero_list);
  expect([...hero_list, ...more].some(({ base_id }) => base_id === 205_120)).toBe(true);
  const claim = (stage: number) => client.answer(19080, { stage }).res;
  expect([claim(30), claim(30), claim(60), claim(10)]).toEqual([1, 0, 0, 0]);
  setRole(player, { gold: 10_000 });
  for (let i = 0; i < 3; i++) client.answer(19079, { times: 10 });
  expect(state().stage_list.map(({ status }) => status)).toEqual([2, 2, 1, 0, 0].map((status) => status as ETaskState));
  const before = lettersOf(player).length;
  say(client, '活动', activity_id2801, 0);
  expect(
    lettersOf(player)
      .slice(before)
      .filter(({ goods }) => goods.length),
  ).toHaveLength(1);
  expect(client.answer(19079, { times: 1 }).res).toBe(0);
});

it('a lucky bag is there twice a day, once each; its shop takes the points for two days after the beast has left', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  say(client, '节日', 3);
  const loot = () => client.answer(19064, {}).res;
  const found = [10, 12, 13, 15, 20, 22].map((hour) => {
    moveTo(hour, 1);
    const before = amountOf(player, POINTS);
    return [loot(), loot(), amountOf(player, POINTS) >= before + 100];
  });
  const [none, bag] = [
    [0, 0, false],
    [1, 0, true],
  ];
  expect(found).toEqual([none, bag, none, none, bag, none]);

  give(player, [{ base_id: POINTS, num: 5000 }]);
  const buy = (shop_id: number, num: number) => client.answer(19067, { shop_id, num }).res;
  say(client, '活动', activity_id2201, 0);
  expect(client.answer(19060, {}).activity_status).toBe(2);
  expect([loot(), buy(1, 1), buy(1, 1), buy(8, 100), buy(8, 99)]).toEqual([0, 1, 0, 0, 1]);
  for (let day = 0; day < 3; day++) moveTo(0);
  expect([client.answer(19060, {}).activity_status, buy(9, 1)]).toEqual([3, 0]);
});

it('silk bags bring points, and points buy what the edition sells, up to its limits', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  say(client, '节日', 2);
  const before = amountOf(player, SECRET);
  client.answer(19056, { times: 10 });
  expect(amountOf(player, SECRET) - before).toBe(100);
  give(player, [{ base_id: SECRET, num: 2000 }]);
  const buy = (shop_id: number, num: number) => client.answer(19059, { shop_id, num }).res;
  // Only once; too high a level; of the other edition.
  expect([buy(201, 1), buy(201, 1), buy(202, 1), buy(101, 1), buy(203, 2)]).toEqual([1, 0, 0, 0, 1]);
  expect(client.answer(19058, {}).buy_list).toEqual([
    { shop_id: 201, num: 1 },
    { shop_id: 203, num: 2 },
  ]);
});

it('a promise outlasts its festival, and the next edition keeps it', () => {
  const client = new HeadlessClient(server);
  const left = (activity_id: number) => {
    const { left_red_times, left_orange_times } = client.answer(19055, { activity_id });
    return [left_red_times, left_orange_times, client.answer(19036, { activity_id: activity_id1102 }).left_up_times];
  };
  const nextFestival = () => {
    for (let day = 0; day < 7; day++) moveTo(0);
  };
  say(client, '节日', 1);
  client.answer(19056, { times: 1 });
  const before = left(activity_id2001);
  nextFestival();
  expect(left(activity_id2002)).toEqual(before);
  client.answer(19037, { times: 1 });
  const between = left(activity_id2002);
  nextFestival();
  expect(left(activity_id2002)).toEqual(between);
});
