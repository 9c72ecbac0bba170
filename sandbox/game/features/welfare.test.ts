/*
 * Plays sign-ins, payments and fund claims through headless clients on one server and checks the
 * answers, letters and popups. Each test makes its own client, whose player starts with the sample
 * progress: six signed days, a running card and a half-claimed fund.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { recharge } from './recharge';

const server = await useServer();
const DAY = 86_400;

const tomorrow = () => server.world.clock.moveTo(server.world.now() + DAY);
const popups = (client: HeadlessClient) =>
  client.heard().flatMap(({ id, data }) => (id === 17021 ? (data.list as { base_id: number; num: number }[]) : []));

it('every day has its reward and every box comes once, taken or by mail', () => {
  const client = new HeadlessClient(server);
  const boxes: number[] = [];
  const states = Array.from({ length: 35 }, (_, i) => {
    client.heard();
    expect(client.answer(30102, {}).res).toBe(1);
    expect(client.answer(30102, {}).res).toBe(0);
    // Every second box is forgotten.
    const state = client.answer(30101, {});
    // The boxes stand on the third and the seventh day of each round of seven.
    const isReached = state.cont_days === 3 || state.cont_days === 7;
    if (isReached) boxes.push(i);
    // The new box is already counted, so odd ones are opened and even ones left for the mail. On
    // days without a box the request must be refused.
    if (!isReached || boxes.length % 2) expect(client.answer(30103, {}).res).toBe(isReached ? 1 : 0);
    tomorrow();
    return state;
  });
  // The first signing is day 7, so index i holds day 7 + i: index 23 is day 30, and index 24
  // begins the second round.
  expect(states.map(({ acc_days }) => acc_days).slice(22, 26)).toEqual([29, 30, 1, 2]);
  expect(states.map(({ acc_cycle }) => acc_cycle).slice(22, 26)).toEqual([1, 1, 2, 2]);
  expect(states.map(({ cont_days }) => cont_days).slice(0, 8)).toEqual([7, 1, 2, 3, 4, 5, 6, 7]);
  // Index 0 is day 7 of the boxes, index 1 starts again at day 1, so days 3 and 7 fall on indexes
  // 3 and 7, and the next day 3 on index 10.
  expect(boxes.slice(0, 4)).toEqual([0, 3, 7, 10]);
});

it('a box that was forgotten comes by mail with the next signing', () => {
  const client = new HeadlessClient(server);
  const letters = () => lettersOf(client.player).filter(({ subject }) => subject === '累计签到宝箱').length;
  client.ask(30102, {});
  // Counted after the first signing, which reaches the box of day 7; only the letter of the second
  // signing makes the difference.
  const before = letters();
  tomorrow();
  client.ask(30102, {});
  expect(letters() - before).toBe(1);
});

it('a purchase shows what was bought; the card that it fills sends its gold with a letter', () => {
  const client = new HeadlessClient(server);
  client.ask(30105, {});
  recharge(client.player, 2);
  const letter = lettersOf(client.player).find(({ subject }) => subject === '月卡激活');
  expect([popups(client), letter?.goods]).toEqual([[{ base_id: 2, num: 358 }], [{ base_id: 2, num: 300 }]]);
});

it('a payment brings the day once more, fills the cards and reaches the fund', () => {
  const client = new HeadlessClient(server);
  client.ask(30102, {});
  expect(client.answer(30104, {}).res).toBe(0);
  recharge(client.player, 3);
  // The first card was bought once before; this payment fills it, so it shows 2 purchases and
  // nothing saved up. The second keeps 68 towards its price.
  expect(client.answer(30105, {}).card_list.map(({ charge, buy_times }) => [charge, buy_times])).toEqual([
    [0, 2],
    [68, 0],
  ]);
  expect([client.answer(30104, {}).res, client.answer(30104, {}).res]).toEqual([1, 0]);

  const claimAll = () => client.answer(30112, {}).fund_list.map(({ fund_id }) => client.answer(30114, { fund_id }));
  // Three rewards were claimed from the start, the fourth is within reach, and the last two need a
  // higher level.
  expect(claimAll().map(({ res }) => res)).toEqual([0, 0, 0, 1, 0, 0]);
  client.player.role.lev = 200;
  expect(claimAll().at(-1)).toMatchObject({ res: 1, reward_all: 1 });
  // Claiming the last reward moves the fund to the next grade, which isn't bought yet and so lists
  // nothing.
  expect(client.answer(30112, {})).toMatchObject({ grade: 2, fund_list: [] });
  expect(popups(client)).toEqual([]);
});
