/*
 * Plays tournaments through a headless client on one server whose clock is held, so the tests move
 * time themselves. They share that world, and each starts at the time where the one before
 * stopped. An evening is played by moving to battle_status_end_time again and again until the
 * status is no longer 1.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { int64 } from '../../../src/net/int64';
import { nextWeekday } from '../Clock';
import { HeadlessClient } from '../HeadlessClient';
import { lettersOf } from '../mail';
import { lengthOf } from './fights/records';
import { storedFights } from './fights/stored';

const server = await useServer();
const { world } = server;
world.clock.hold();
const PRESTIGE = 6;

const status = (client: HeadlessClient) => client.answer(14241, {});
const guess = (client: HeadlessClient) => client.answer(14243, {});
/** A minute before the next tournament the player is among the best of the ladder. */
function waitForEvening(client: HeadlessClient): number {
  const begins = Math.min(...[2, 4].map((day) => nextWeekday(world.now(), day, 21)));
  // One second short of begins - 60, where the first test expects 14240, so that the notice is
  // still to come.
  world.moveTo(begins - 61);
  client.answer(10110, { cmd: '竞技 5' });
  return begins;
}
const bracketOf = (client: HeadlessClient) => client.answer(14244, {}).list;

it('an evening leads from 128 players to one champion, and every coin has its origin', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  client.answer(10110, { cmd: '竞技 5' });
  // The 63 entries are the sides of each stage and the champion once more: 32 + 16 + 8 + 4 + 2 +
  // 1.
  const known = [bracketOf(client).length, client.answer(14246, {}).rank];
  expect(known, 'the last tournament is known from the start, and was fought without him').toEqual([63, 0]);
  const begins = waitForEvening(client);
  client.heard();
  world.moveTo(begins - 60);
  expect(client.heard().map(({ id }) => id)).toContain(14240);
  world.moveTo(begins);
  client.heard();

  // The test's own account of the purse. A lost first bet leaves 100 - 51 = 49, which the next
  // round lifts to 100 again; a won one leaves 49 + 77 = 126, which stays.
  let coins = 100;
  let [phases, won, bets] = [0, 0, 0];
  const [ownGames, seen] = [new Set<number>(), new Set<number>()];
  for (let state = status(client); state.status === 1; state = status(client)) {
    phases++;
    const { guess_coin, guess_tar_id, list } = guess(client);
    const isOpen = state.battle_status === 1 && state.battle_loop === 1;
    // Only finished games count: during game 3 both sides together have 2 wins, and a third would
    // give the result away.
    if (list.length) expect(list[0].win + list[1].win, 'nobody knows who wins while it is fought').toBe(state.battle_loop - 1);
    if (isOpen) coins = Math.max(coins, 100);
    expect([guess_coin, guess_tar_id.dataNum > 0]).toEqual([coins, !isOpen && bets > 0]);
    const bet = (num: number, id = list[0].role_id) => client.answer(14245, { id, num }).res;
    if (isOpen) {
      // Refused are a negative stake, none at all, more than the purse holds, and a bet on the
      // player himself, who isn't a side of the match on offer.
      expect([bet(-100), bet(0), bet(coins + 1), bet(1, player.role.rid)]).toEqual([0, 0, 0, 0]);
      // One bet a round: after the 51 even a single coin is refused.
      expect([bet(51), bet(1)]).toEqual([1, 0]);
      coins -= 51;
      bets++;
    } else expect(bet(1)).toBe(0);
    const { record_id } = client.answer(14242, {});
    if (state.battle_status === 2) {
      // Without a match of his own the id is empty; filter(Boolean) drops it before the count is
      // compared with join.
      ownGames.add(record_id.dataNum);
      for (const { dataNum } of [record_id, guess(client).record_id]) {
        const game = seen.has(dataNum) ? undefined : storedFights(world).find(dataNum);
        seen.add(dataNum);
        if (game)
          expect(lengthOf(game), 'a game is seen to its end').toBeLessThanOrEqual(state.battle_status_end_time - world.now());
      }
    }
    world.moveTo(state.battle_status_end_time);
    const heard = client.heard();
    for (const { data } of heard.filter(({ id }) => id === 14252)) {
      expect(data).toEqual({ coin: 77 });
      coins += 77;
      won++;
    }
  }
  expect(world.now() - begins).toBeLessThanOrEqual(3000);
  expect([bets, won > 0, won < bets]).toEqual([12, true, true]);
  // Each preparation (battle_status 1) is followed by its fight (2).
  expect(phases % 2).toBe(0);

  const bracket = bracketOf(client);
  const stageOf = (stage: number) => bracket.filter((one) => one.stage === stage);
  expect([2, 3, 4, 5, 6, 7].map((stage) => stageOf(stage).length)).toEqual([32, 16, 8, 4, 2, 1]);
  for (const { stage, id, result } of bracket) {
    // Winners, and nobody else, stand in the next stage too. The champion's entry in stage 7 has
    // result 0, as no stage follows.
    expect(stageOf(stage + 1).some((next) => next.id.dataNum === id.dataNum)).toBe(result === 1);
  }
  let games = 0;
  for (const one of bracket.filter(({ result }) => result === 1)) {
    const { his_list } = client.answer(14248, { stage: one.stage, role_id: one.id });
    games += his_list.length;
    // The last game brings the deciding win, so its winner has won the match.
    const last = his_list.at(-1)!;
    const winner = last.role_list.find(({ result }) => result === 1)!;
    expect(winner.role_id.dataNum).toBe(one.id.dataNum);
    const fight = client.ask(14009, { record_id: last.record_id }).find(({ id }) => id === 14002)!.data;
    expect([fight.type, fight.result]).toEqual([11, last.role_list[0].result]);
  }
  // 31 matches lead from 32 players to one, each with two or three games: 62 to 93.
  expect(games).toBeGreaterThanOrEqual(62);
  expect(games).toBeLessThanOrEqual(93);

  const { rank, is_recent_record, top_list } = client.answer(14246, {});
  expect([rank > 0 && rank <= 128, is_recent_record, top_list[0].name]).toEqual([true, 0, stageOf(7)[0].name]);
  // The order of these questions matters: 14246 answers 0 and marks the news as told, 14249 clears
  // what is marked, and then 14246 answers 1.
  const result = client.answer(14249, {});
  expect([result.rank, result.join]).toEqual([rank, [...ownGames].filter(Boolean).length]);
  expect(client.answer(14246, {}).is_recent_record).toBe(1);
  const letters = lettersOf(player).filter(({ subject }) => /逐鹿|竞猜/.test(subject));
  expect(letters.map(({ goods }) => goods.find(({ base_id }) => base_id === PRESTIGE)!.num)).toContain(coins * 5);
  // One letter for the rank, one for the coins left over.
  expect(letters).toHaveLength(2);
});

it('a new order holds from the next game on, and a wrong one is taken back', () => {
  const client = new HeadlessClient(server);
  world.moveTo(waitForEvening(client));
  client.heard();
  const own = () => client.answer(14242, {}).list[0];
  const { role_id, pos_list } = own();
  expect(role_id.dataNum).toBe(client.player.id);
  // Mirrors places 1 to 6, so every hero moves and no two share a place.
  const turned = pos_list.map(({ pos, id }) => ({ pos: 7 - pos, id }));
  const order = (list: typeof pos_list) => {
    const ids = client.ask(14253, { list }).map(({ id }) => id);
    // 14253 alone means accepted; a 14242 after it brings back the line-up that still holds.
    return ids.filter((id) => id === 14253 || id === 14242);
  };
  expect(order(turned)).toEqual([14253]);
  expect(own().pos_list).toEqual(turned);
  // A hero missing, all on one place, and ids that aren't his.
  for (const wrong of [turned.slice(1), turned.map(({ id }) => ({ pos: 1, id })), turned.map(({ pos }) => ({ pos, id: 1 }))]) {
    expect(order(wrong)).toEqual([14253, 14242]);
  }
  world.moveTo(status(client).battle_status_end_time);
  client.heard();
  // The fight has begun, so even a well-formed order is refused.
  expect(order(pos_list)).toEqual([14253, 14242]);
  expect(own().pos_list).toEqual(turned);
});

it('whoever was in the one before, but not in the last, has no news of it', () => {
  const client = new HeadlessClient(server);
  const fight = (begins: number) => {
    world.moveTo(begins);
    for (let state = status(client); state.status === 1; state = status(client)) world.moveTo(state.battle_status_end_time);
  };
  const hasNews = () => client.answer(14246, {}).is_recent_record === 0;
  fight(waitForEvening(client));
  const begins = waitForEvening(client);
  // Has to follow waitForEvening, which has just put him among the best; 250 is beyond the 128 who
  // take part.
  client.answer(10110, { cmd: '竞技 250' });
  fight(begins);
  // He never asked about the first evening, so its news was still due until the end of the second
  // reset it.
  expect([client.answer(14249, {}).rank, hasNews()]).toEqual([0, false]);
});

it('each of the best four is liked once', () => {
  const client = new HeadlessClient(server);
  const likes = () => client.answer(14246, {}).top_list[1].worship;
  const before = likes();
  const like = (pos: number) => client.answer(14247, { pos }).res;
  expect([like(2), like(2), like(5), like(-1)]).toEqual([1, 0, 0, 0]);
  // The clock stands still between both counts, so the likes that grow by the hour add nothing.
  expect(likes()).toBe(before + 1);
  expect(client.answer(14245, { id: new int64(), num: 1 }).res).toBe(0);
});
