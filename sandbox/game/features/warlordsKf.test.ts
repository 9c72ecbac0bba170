/*
 * Plays a whole week of the cross-server contest through a client's messages, from Wednesday noon
 * to the Sunday after, and then checks that a young server is left out. Both tests share one
 * server and its held clock, so the second goes on from the Sunday on which the first stops. Time
 * passes by `goTo` or by moving to the end of a phase.
 */
import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { int64 } from '../../../src/net/int64';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { nextWeekday } from '../Clock';
import { HeadlessClient, type Message } from '../HeadlessClient';
import { lettersOf } from '../mail';

const server = await useServer();
const { world } = server;
world.clock.hold();
const POINTS = 21;
const [THURSDAY, FRIDAY, SATURDAY] = [4, 5, 6];

/**
 * Goes forward to the next such hour, with 0 for Sunday; an earlier weekday means the following
 * week.
 */
const goTo = (day: number, hour: number, minute = 0) => world.moveTo(nextWeekday(world.now(), day, hour, minute));
const status = (client: HeadlessClient) => client.answer(14271, {});

it('a week leads from the votes over the groups to the champion of eight servers', () => {
  const client = new HeadlessClient(server, '逐鹿');
  const { player } = client;
  const bracket = () => client.answer(14274, {}).list;
  const champions = () => client.answer(14285, {});
  goTo(3, 12);
  // The numbers seen here: 0 for no part, 1 while it is fought, 2 when it has ended, 3 waiting, 4
  // still far.
  expect(status(client).status).toBe(4);
  // Somebody is listed once for each stage he has reached: 32 + 16 + 8 + 4 + 2 + 1 = 63.
  expect([bracket().length, champions().list.length], 'the last one is known, the next one not yet').toEqual([63, 0]);

  goTo(THURSDAY, 22);
  // Puts the client's player second in his server's last tournament, which makes him one of its
  // four entrants.
  client.answer(10110, { cmd: '四强 2' });
  const best = client.answer(14246, {}).top_list.map(({ name }) => name);
  expect([status(client).status, bracket().length, best[1]]).toEqual([3, 0, '逐鹿']);
  const { list } = champions();
  // Both sides are sorted by name, because candidates come by power and the best by rank.
  expect(
    list
      .filter(({ zone_id }) => zone_id === player.role.zone_id)
      .map(({ name }) => name)
      .sort(),
  ).toEqual([...best].sort());
  expect([list.length, new Set(list.map(({ zone_id }) => zone_id)).size]).toEqual([32, 8]);

  const servers = client.answer(14286, {}).list.map(({ zone_aid }) => zone_aid);
  const voteFor = (role_id: int64) => client.answer(14289, { role_id }).res;
  const voteServer = (id: 14290 | 14291, zone_aid: number) => client.answer(id, { zone_aid }).res;
  // Neither is a candidate. The refusals use up no vote, as the next line shows.
  expect([voteFor(int64.from(5)), voteServer(14290, 77)]).toEqual([0, 0]);
  expect([voteFor(list[0].role_id), voteServer(14290, 1), voteServer(14291, 3)]).toEqual([1, 1, 1]);
  expect([voteFor(list[1].role_id), voteServer(14290, 3), voteServer(14291, 1)], 'nobody changes his mind').toEqual([0, 0, 0]);
  const after = champions();
  // Whatever happens, one of them is right about the first server, and one about the last.
  const others = servers.map((zone_aid) => {
    // Each of the eight names one server both as first and as last.
    const voter = new HeadlessClient(server, `看客${zone_aid}`);
    for (const question of [14290, 14291] as const) voter.answer(question, { zone_aid });
    return voter;
  });
  // The clock hasn't moved since `list`, so the crowd is the same and the client's own ballot
  // makes the difference.
  expect([after.has_vote, after.list[0].is_vote, after.list[0].vote > list[0].vote]).toEqual([1, 1, true]);

  goTo(FRIDAY, 8);
  const groups = bracket();
  expect(groups.map(({ stage }) => stage)).toEqual(Array.from({ length: 32 }, () => 2));
  const serversOf = [1, 2, 3, 4].map(
    (zone) => new Set(groups.filter((one) => one.zone === zone).map(({ zone_id }) => zone_id)).size,
  );
  expect(serversOf, 'nobody meets his neighbours in the groups').toEqual([8, 8, 8, 8]);
  // Ten hours have passed since the votes opened, which give the favourite at least 36 from the
  // crowd, and he had none from it before.
  expect(champions().list[0].vote).toBeGreaterThan(after.list[0].vote);

  goTo(SATURDAY, 20, 59);
  goTo(SATURDAY, 21);
  expect(client.heard().map(({ id }) => id)).toEqual(expect.arrayContaining([14270, 14271, 14272, 14273, 14285, 14286, 14287]));
  const namesIn = (all: typeof groups) => all.filter(({ stage }) => stage === 2).map(({ name }) => name);
  // The groups were shown by an evening made in advance; the draw must come out the same once the
  // contest has begun.
  expect(namesIn(bracket()), 'as they were drawn').toEqual(namesIn(groups));
  expect([voteFor(list[0].role_id), client.answer(14272, {}).list[0].name]).toEqual([0, '逐鹿']);
  const told: Message[] = [];
  for (let state = status(client); state.status === 1; state = status(client)) {
    // Stops exactly at the end of each phase, so that the news of every one is collected before
    // the next.
    world.moveTo(state.battle_status_end_time);
    told.push(...client.heard());
  }

  expect([status(client).status, bracket().length]).toEqual([2, 63]);
  const scores = client.answer(14293, {}).list;
  const newsOf = (id: number) => told.flatMap((message) => (message.id === id ? [message.data] : []));
  // Three games a stage at most, and nobody asks again while he looks.
  expect(newsOf(14293).length).toBeGreaterThanOrEqual(10);
  expect([newsOf(14293).at(-1), newsOf(14274).at(-1)]).toEqual([{ list: scores }, { list: bracket() }]);
  // A victory counts its stage less one: 16 matches bring 1 each, 8 bring 2, 4 bring 3, 2 bring 4,
  // and the final 5.
  expect(scores.reduce((sum, { score }) => sum + score, 0)).toBe(16 + 8 * 2 + 4 * 3 + 2 * 4 + 5);
  const ranks = client.answer(14288, {}).list;
  expect(ranks.map(({ pos }) => pos)).toEqual(Array.from({ length: 32 }, (_, i) => i + 1));
  const prizesOf = (voter: HeadlessClient) =>
    lettersOf(voter.player)
      .filter(({ subject }) => subject === '排名竞猜奖励')
      .flatMap(({ goods }) => goods);
  // Among all eight just one guess for the first server and one for the last are right.
  expect(others.flatMap(prizesOf)).toEqual([1, 2].map(() => ({ base_id: POINTS, num: 300 })));
  // Who becomes champion isn't fixed here, so the prize is compared with the actual result.
  expect(prizesOf(client).some(({ num }) => num === 500)).toBe(ranks[0].role_id.isEqual(list[0].role_id));

  const game = client.answer(14278, { stage: 6, role_id: ranks[0].role_id }).his_list[0];
  const fight = client.ask(14292, { record_id: game.record_id }).find(({ id }) => id === 14002)!.data;
  expect([fight.type, fight.record_type, fight.result]).toEqual([17, 1, game.role_list[0].result]);
  // On Sunday the new week has begun, but the last bracket can still be seen.
  goTo(0, 0, 1);
  expect([status(client).status, bracket().length]).toEqual([4, 63]);
});

it('a young server takes no part', () => {
  const client = new HeadlessClient(server, '新人', NEWCOMERS_ZONE);
  // At this hour a server that takes part would be waiting and have its groups and candidates.
  goTo(FRIDAY, 12);
  expect([status(client).status, client.answer(14285, {}).list.length, client.answer(14274, {}).list.length]).toEqual([0, 0, 0]);
  const state = client.ask(12066, {}).find(({ id }) => id === 12067)!.data;
  expect([state, client.answer(14290, { zone_aid: 1 }).res]).toMatchObject([{ kfwarlords_status: 0 }, 0]);
});
