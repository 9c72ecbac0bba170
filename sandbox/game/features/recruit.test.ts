/*
 * Checks the draws of heroes at two levels: drawHero alone against the published odds, and whole
 * requests through a client. The request tests follow tokens, gold, points and heroes through paid
 * and free draws, make sure that a refusal leaves them as they were, and move the clock to see
 * free draws return. Within a test the order of draws matters, since each one uses up tokens or a
 * free draw that the next would otherwise have.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { randomFrom } from '../../../artwork/kit/random';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { ERecruitType } from '../../../src/features/recruit/RecruitConst';
import { type DrawKind, RECRUIT_ODDS, type StarOdds } from '../../../src/features/recruit/recruitOdds';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf, give, setRole } from '../wealth';
import { rosterOf } from './heroes/roster';
import { SHEETS } from './heroes/worth';
import { drawHero } from './recruit';

const server = await useServer();

const { war, friend, famous, point } = ERecruitType;
const TOKEN = 1_000_080;
const DRAWS = 100_000;

it.each([war, friend, famous, point] as DrawKind[])('draw %i brings what is published, each hero of a star alike', (kind) => {
  // A fixed seed gives the same draws on each run, so the result doesn't vary by luck.
  const random = randomFrom(7);
  const counts = new Map<number, number>();
  for (let i = 0; i < DRAWS; i++) {
    const id = drawHero(kind, random);
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  const odds: StarOdds = RECRUIT_ODDS[kind];
  const heroes = [...SHEETS.values()];
  for (const { id, star } of heroes) {
    // A star of 10 percent with 20 heroes would give each a share of 0.005, or 500 of the 100,000
    // draws, with a tolerance of about 112. A star without odds has share 0 and tolerance 0, so a
    // single such hero fails the test.
    const share = (odds[star] ?? 0) / 100 / heroes.filter((other) => other.star === star).length;
    // Five times the usual deviation.
    expect(Math.abs((counts.get(id) ?? 0) - share * DRAWS), SHEETS.get(id)!.name).toBeLessThanOrEqual(
      5 * Math.sqrt(share * DRAWS),
    );
  }
});

it('takes the price first, tells the heroes, and answers last', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  // Tops the tokens up to exactly 11, whatever the player starts with: ten for the big draw and
  // one for a single draw.
  give(player, [{ base_id: TOKEN, num: 11 - amountOf(player, TOKEN) }]);
  client.ask(30401, {});
  const owned = rosterOf(player).heroes.length;
  const draw = (type: number, times: number) => client.ask(30402, { type, times });
  const ids = (messages: ReturnType<typeof draw>) => messages.map(({ id }) => id).filter((id) => id !== 12402);

  expect(ids(draw(famous, 10))).toEqual([12001, 17001, 20002, 30402]);
  const first = rosterOf(player).heroes.slice(owned);
  // One of the ten must have five stars, as this is the player's first famous ten-draw. Of 11
  // tokens 1 is left.
  expect([first.length, first.some(({ star }) => star === 5), amountOf(player, TOKEN)]).toEqual([10, true, 1]);

  // The single draw is free; the next one takes the last token, and then gold pays.
  const gold = player.role.gold;
  for (let i = 0; i < 2; i++) draw(famous, 1);
  expect([amountOf(player, TOKEN), player.role.gold]).toEqual([0, gold]);
  // With no token left and the free draw used, the price falls to gold.
  expect(ids(draw(famous, 1))).toEqual([12001, 17021, 20002, 30402]);
  expect(gold - player.role.gold).toBe(220);
  // Thirteen famous draws at 10 points each, the free one included, make 130.
  expect(player.role.call_score).toBe(990 + 130);
});

it('a refusal has a text and changes nothing', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  // A deep copy, since later changes to the same objects would otherwise show up in the earlier
  // snapshot too.
  const state = () => structuredClone([player.role, player.storages.bag, rosterOf(player).heroes.length]);
  setRole(player, { gold: 1999, call_score: 1000 });
  give(player, [{ base_id: PropsConst.BASE_ID_ENERGY, num: 999 - player.role.energy }]);
  client.ask(30401, {});
  const refused = (type: number, times: number) => {
    const before = state();
    const said = client.ask(30402, { type, times });
    expect(state()).toEqual(before);
    expect(said).toEqual([{ id: 30402, data: expect.objectContaining({ res: 0 }) }]);
    return (said[0].data as { msg: string }).msg;
  };
  // The famous ten-draw is refused for gold because the player has fewer than ten tokens. Ten
  // draws for points fail on their number, before any points are looked at.
  const cases = [
    [famous, 10],
    [friend, 10],
    [point, 10],
    [war, 3],
    [9, 1],
  ];
  expect(cases.map(([type, times]) => refused(type, times))).toEqual([
    '元宝不足',
    '友情点不足',
    '招募次数有误',
    '招募次数有误',
    '没有这种招募',
  ]);
  // Payments are checked before points, so the text names the payments.
  setRole(player, { money: 99 });
  client.ask(30401, {});
  expect(refused(point, 1)).toBe('累计充值不足');
  // Nine free places are one too few for ten heroes, and room is checked before the price is
  // taken.
  rosterOf(player).places = rosterOf(player).heroes.length + 9;
  expect(refused(war, 10)).toBe('武将位置不足');
});

it('free draws come back with the clock', () => {
  const client = new HeadlessClient(server);
  const info = () => client.answer(30401, {});
  const now = () => server.world.now();
  expect(info()).toMatchObject({ free_war: 1, free_famous: 1, flag: 0 });
  for (const type of [war, famous]) client.ask(30402, { type, times: 1 });
  expect(info()).toMatchObject({ free_war: 0, free_famous: 0, next_war_time: 8 * 3600, next_famous_time: 48 * 3600 });
  // Two seconds are left on the countdown, which is just within what the server still accepts as
  // free.
  server.world.clock.moveTo(now() + 8 * 3600 - 2);
  const tokens = info().war_item_count;
  client.ask(30402, { type: war, times: 1 });
  // The token count is unchanged, so the draw was free, and the next eight hours run from this
  // draw rather than from the end of the old countdown.
  expect(info()).toMatchObject({ war_item_count: tokens, free_war: 0, next_war_time: 8 * 3600 });
});
