/*
 * Checks the events of the tomb, some directly with seeded chance and some through a client. The
 * chances of hands and wheel are measured over many draws, and riddles are checked for having a
 * single right answer. The other tests lay an event on the player's board, play it by messages and
 * compare replies, amounts and the state of the slab. A new client for each test keeps the boards
 * apart, while the server and its clock are shared.
 */
import { beforeEach, expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { getAnswerRwardList } from '../../../src/features/adventure/Encounters';
import { HEROES } from '../../world/heroes';
import { HeadlessClient } from '../HeadlessClient';
import { amountOf } from '../wealth';
import { prizesOn, returns, stopOf, throwHand } from './adventure/games';
import { Quiz } from './adventure/riddles';
import { tombOf } from './adventure/Tomb';
import { rosterOf } from './heroes/roster';

const server = await useServer();
const COIN = 4;
const GOLD = 2;
const DRAWS = 10_000;

let client: HeadlessClient;
beforeEach(() => {
  client = new HeadlessClient(server);
  // Events refuse a player who has chosen no heroes for the tomb.
  tombOf(client.player).chosen = [rosterOf(client.player).heroes[0]];
});

/** Lays an event on the board; its slab. */
const lay = (type: number, icon = 0) =>
  Number(/\d+/.exec(server.world.features.words.get('皇陵事件')!(client.player, type, icon)!)![0]);
const isDone = (slab: number) => client.answer(11060, { sign: 2 }).grid_list.find(({ id }) => id === slab)!.is_fin === 1;

it('hands are thrown alike, and each beats one, loses to one and equals itself', () => {
  // A fixed seed makes the draws the same in each run, so the tolerances can't fail by bad luck.
  const chance = randomFrom(7);
  const thrown = [0, 0, 0];
  for (let i = 0; i < DRAWS; i++) thrown[throwHand(chance) - 1]++;
  // A precision of 1.5 allows a deviation of about 0.016 from a third.
  for (const count of thrown) expect(count / DRAWS).toBeCloseTo(1 / 3, 1.5);
  const [stone, scissors, cloth] = [1, 2, 3];
  // The result is the factor on the stake: 2 for a win, 0 for a loss, 1 for a draw.
  expect([scissors, cloth, stone].map((rival) => returns(stone, rival))).toEqual([2, 0, 1]);
  expect([cloth, stone, scissors].map((rival) => returns(scissors, rival))).toEqual([2, 0, 1]);
  expect([stone, scissors, cloth].map((rival) => returns(cloth, rival))).toEqual([2, 0, 1]);
});

it('the first prize falls once in forty spins, the other eleven alike', () => {
  const chance = randomFrom(11);
  const stops = Array.from({ length: 12 }, () => 0);
  for (let i = 0; i < DRAWS; i++) stops[stopOf(chance) - 1]++;
  // One spin in forty is 0.025; the remaining 0.975 over eleven stops is about 0.089 apiece.
  const [first, ...others] = stops.map((count) => count / DRAWS);
  expect(Math.abs(first - 0.025)).toBeLessThan(0.005);
  for (const share of others) expect(Math.abs(share - 0.975 / 11)).toBeLessThan(0.01);
  // Twelve different goods are expected, with neither coins nor gold among them.
  const prizes = prizesOn(9, chance);
  expect(new Set(prizes.map(({ item_bid }) => item_bid)).size).toBe(12);
  expect(prizes.some(({ item_bid }) => item_bid === COIN || item_bid === GOLD)).toBe(false);
});

it('a riddle has one right answer among heroes who are alike', () => {
  const chance = randomFrom(3);
  const heroOf = (id: number) => HEROES.find((hero) => hero.id === id)!;
  for (let i = 0; i < 200; i++) {
    const quiz = new Quiz(chance);
    for (;;) {
      const { text, options, answer } = quiz.riddle;
      const heroes = options.map(heroOf);
      // The riddle quotes what it asks about: a hero's introduction or the name of one of his
      // skills.
      const asked = /“([^”]+)”/.exec(text)![1];
      const fits = heroes.map(({ intro, skills: { anger, combo } }) => [intro, anger.name, combo?.name].includes(asked));
      expect(new Set(options).size).toBe(4);
      expect(new Set(heroes.map(({ sex, star }) => `${sex}${star}`)).size).toBe(1);
      // The quoted text must fit the hero at the answer's position, counted from 1, and none of
      // the others.
      expect(fits).toEqual(options.map((_, at) => at + 1 === answer));
      // The call returns true once the quiz is over, which ends the loop after three right
      // answers.
      if (quiz.answer(answer)) break;
    }
    expect(quiz.right).toBe(3);
  }
});

it('a quiz that was left goes on where it was, and pays for what was right', () => {
  const slab = lay(9);
  const ask = () => client.answer(11069, { grid_id: slab });
  const first = ask();
  // Asking again without answering must not draw a new riddle.
  expect(ask()).toEqual(first);
  const before = amountOf(client.player, COIN);
  // Options count from 1, so 0 is surely wrong; the reply still gives the right one.
  const { real_answer } = client.answer(11070, { grid_id: slab, answer: 0 });
  expect(real_answer).toBeGreaterThan(0);
  for (const index of [2, 3]) {
    const question = ask();
    // The first answer was wrong, so question 2 comes with 0 right and question 3 with 1.
    expect(question).toMatchObject({ index, correct: index - 2 });
    const heroes = [question.option1, question.option2, question.option3, question.option4];
    const right = heroes.findIndex((id) => {
      const { intro, skills } = HEROES.find((hero) => hero.id === Number(id))!;
      return [intro, skills.anger.name, skills.combo?.name].some((text) => text && question.desc.includes(`“${text}”`));
    });
    client.ask(11070, { grid_id: slab, answer: right + 1 });
  }
  // Two right answers out of three earn the second group of the rule that the client was shown.
  const coin = getAnswerRwardList(first.rule, 2).find(({ base_id }) => base_id === COIN)!;
  expect(amountOf(client.player, COIN) - before).toBe(coin.quantity);
  expect(isDone(slab)).toBe(true);
  expect(client.answer(11070, { grid_id: slab, answer: 1 }).res).toBe(0);
});

it('a stake is gone until the hands have stopped; only a draw leaves the game where it is', () => {
  const { world } = server;
  const outcomes = new Set<number>();
  // Chance decides the rival's hand, so games are played until win, loss and draw have each been
  // seen, at most forty.
  for (let i = 0; i < 40 && outcomes.size < 3; i++) {
    const slab = lay(22);
    const before = amountOf(client.player, COIN);
    const { guess, tar_guess } = client.answer(11074, { grid_id: slab, bet: 1, guess: 1 });
    const times = returns(guess, tar_guess);
    // The stake of 50,000 leaves at once, whatever the outcome.
    expect(amountOf(client.player, COIN) - before).toBe(-50_000);
    world.clock.moveTo(world.now() + 2);
    // After two seconds the balance against the start is +50,000 for a win, 0 for a draw and
    // -50,000 for a loss.
    expect(amountOf(client.player, COIN) - before).toBe((times - 1) * 50_000);
    expect(isDone(slab)).toBe(times !== 1);
    outcomes.add(times);
  }
  expect(outcomes.size).toBe(3);
  expect(client.answer(11074, { grid_id: lay(22), bet: 5, guess: 1 }).res).toBe(0);
});

it('what a merchant has shown lies in the treasury, and is sold once', () => {
  const slab = lay(24);
  const { list } = client.answer(11067, { grid_id: slab });
  expect(client.answer(11067, { grid_id: slab }).list).toEqual(list);
  // The treasury offers the same goods as the merchant's own window.
  expect(client.answer(11061, {}).list).toEqual(list);
  const [{ aid, loss_item, loss_num }] = list;
  const before = amountOf(client.player, loss_item);
  expect(client.answer(11068, { grid_id: slab, id: aid }).res).toBe(1);
  expect(before - amountOf(client.player, loss_item)).toBe(loss_num);
  // The goods were bought by the merchant's message; trying the treasury's must find them sold.
  expect(client.answer(11062, { aid }).msg).toBe('商品已出售');
  expect(client.answer(11061, {}).list[0].is_sell).toBe(1);
  // The player starts with one token, so the first call brings three goods and the second is
  // refused.
  expect(client.answer(11082, {}).list).toHaveLength(3);
  expect(client.answer(11082, {}).msg).toBe('商贩令不足');
});

it('a chest opens to the key that a guard has carried', () => {
  const slab = lay(17);
  expect(client.answer(11063, { grid_id: slab }).msg).toBe('皇陵秘钥不足');
  const { round } = tombOf(client.player);
  const keys = () => round.layer.slabs.filter(({ guard }) => guard?.hasKey).length;
  round.goTo(4);
  // A guard with a key is expected on layer 4 and none on layer 5.
  expect(keys()).toBe(1);
  round.goTo(5);
  expect(keys()).toBe(0);
  client.player.storages.add(1001080, 1);
  expect(client.answer(11063, { grid_id: lay(17) }).res).toBe(1);
  // Opening the chest has used up the key.
  expect(client.player.storages.count(1001080)).toBe(0);
});
