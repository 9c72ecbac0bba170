import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { ENewcomerTask } from '../../../src/features/activities/newcomer/NewbieActivityConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import type { Received } from '../../../src/net/received';
import { useServer } from '../../../test/server';
import { EDeed } from '../../world/deeds';
import { FUND_ROWS } from '../../world/momentOffers';
import { NEWCOMERS_ZONE, VETERANS_ZONE } from '../../world/servers';
import { merged, rewardsOf } from '../goodsRules';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { featuresOf } from '../ServerFeature';
import { amountOf, setRole } from '../wealth';
import { World } from '../World';
import { feature as funds } from './funds';
import { recharge } from './recharge';

const server = await useServer();

it('a fund gives the reward of each day once, by hand or by mail', () => {
  const world = new World(featuresOf([['funds.ts', { feature: funds }]]));
  const player = world.create({ account: '甲', zoneId: VETERANS_ZONE, name: '甲', sex: 0 });
  const random = randomFrom(9);
  // The sample player has had the first day.
  const due = merged(FUND_ROWS.filter(({ fund_id, day }) => fund_id === 81 && day > 1).flatMap(({ award }) => rewardsOf(award)));
  const before = due.map(({ base_id }) => amountOf(player, base_id));
  const letters = new Set<object>();
  for (let day = 0; day < 40; day++) {
    for (let i = 0; i < 2; i++) funds.replies![12304]!(player, { reward_id: Math.floor(random() * 32) });
    world.clock.moveTo(new Date(world.now() * 1000).setHours(24, 0, 1, 0) / 1000);
    for (const letter of lettersOf(player)) letters.add(letter);
  }
  world.clock.stop();
  const mailed = [...letters].flatMap((letter) => (letter as ReturnType<typeof lettersOf>[number]).goods);
  const had = due.map(({ base_id }, i) => {
    const byMail = mailed.reduce((sum, one) => (one.base_id === base_id ? sum + one.num : sum), 0);
    return amountOf(player, base_id) - before[i] + byMail;
  });
  expect(letters.size).toBe(1);
  expect(had).toEqual(due.map(({ num }) => num));
});

it('a payment that fills a month card opens the funds', () => {
  const client = new HeadlessClient(server, '基金', NEWCOMERS_ZONE);
  const before = client.answer(12303, {}).card_list.length;
  recharge(client.player, 7);
  const told = client.heard().findLast(({ id }) => id === 12303)?.data as Received<12303>;
  expect([before, told.card_list.length]).toEqual([0, 2]);
});

it('a new star offers its pack once, before the result is told, and for some hours', () => {
  const client = new HeadlessClient(server, '新星', NEWCOMERS_ZONE);
  const { player } = client;
  const offers = () => client.answer(12305, {}).gift_list.map(({ gift_id }) => gift_id);
  player.did(EDeed.stars, 5);
  expect(offers()).toEqual([]);
  setRole(player, { lev: 10 });
  player.did(EDeed.stars, 4);
  expect(offers()).toEqual([]);
  client.heard();
  player.did(EDeed.stars, 5);
  expect(client.heard().flatMap(({ id }) => (id === 12305 || id === 12306 ? [id] : []))).toEqual([12305, 12306]);
  player.did(EDeed.stars, 5);
  expect([client.heard().some(({ id }) => id === 12306), offers()]).toEqual([false, [1]]);
  recharge(player, 1001);
  expect(offers()).toEqual([]);
  player.did(EDeed.stars, 6);
  expect(offers()).toEqual([2]);
  server.world.clock.moveTo(server.world.now() + 4 * 3600 + 1);
  expect(offers()).toEqual([]);
  setRole(player, { lev: 19 });
  expect(offers()).toEqual([7]);
});

it('a newcomer’s task is told when it is reached, and all three bring one more reward', () => {
  const client = new HeadlessClient(server, '新秀', NEWCOMERS_ZONE);
  const { player } = client;
  expect(client.answer(31101, {}).finish_num).toBe(0);
  player.did(EAchieveType.level1, 75);
  const told = client.heard();
  expect(told.find(({ id }) => id === 31102)?.data).toEqual({ id: 101, progress: 75, status: ENewcomerTask.finish });
  expect([client.answer(31104, { id: 101 }).res, client.answer(31104, { id: 101 }).res, client.answer(31105, {}).res]).toEqual([
    1, 0, 0,
  ]);
  player.did(EAchieveType.login, 2);
  for (let i = 0; i < 2; i++) recharge(player, 45);
  expect([client.answer(31105, {}).res, client.answer(31105, {}).res]).toEqual([1, 0]);
});
