/*
 * Answers the questionnaire through a client, first in ways that must be refused, then properly,
 * and claims the reward twice. The steps build on one another: the claim before a valid answer
 * must fail, and the gold is compared over the whole run.
 */
import { expect, it } from 'vitest';
import { amountOf } from '../wealth';
import { HeadlessClient } from '../HeadlessClient';
import { useServer } from '../../../test/server';

const server = await useServer();

const GOLD = 2;
const GOOD = ['1', '4', '6,2,1', '', '加油'];
const TYPES = [1, 1, 3, 1, 0];

it('takes whole questionnaires, and gives the reward once', () => {
  const client = new HeadlessClient(server);
  const last = (messages: { id: number; data: object }[], id: number) => messages.findLast((one) => one.id === id)?.data;
  const answer = (answers: string[]) =>
    client.ask(11143, { list: answers.map((option, i) => ({ option_id: i + 1, type: TYPES[i], option })) });
  const before = amountOf(client.player, GOLD);
  // In turn: the first question missing, left empty, given an option that doesn't exist, given two
  // where one is allowed, and an option chosen twice.
  const bad = [
    GOOD.slice(1),
    ['', ...GOOD.slice(1)],
    ['9', ...GOOD.slice(1)],
    ['1,2', ...GOOD.slice(1)],
    ['1', '4', '1,1', '', '好'],
  ];
  expect(bad.map((answers) => last(answer(answers), 11143))).toEqual(bad.map(() => expect.objectContaining({ res: 0 })));
  expect(last(client.ask(11144, {}), 11144)).toMatchObject({ res: 0 });
  expect(last(answer(GOOD), 11141)).toMatchObject({ status: 1 });
  const rewards = [client.ask(11144, {}), client.ask(11144, {})].map((messages) => last(messages, 11144));
  expect(rewards).toMatchObject([{ res: 1 }, { res: 0 }]);
  expect(amountOf(client.player, GOLD) - before).toBe(100);
});
