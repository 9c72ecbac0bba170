import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { EAwardStatus, EFightResultType, ERecordStatus, TICKET } from '../../../src/features/arena/ArenaConst';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { nextHour } from '../Clock';
import { HeadlessClient } from '../HeadlessClient';
import { setRole } from '../wealth';
import { lettersOf } from '../mail';

const server = await useServer();
const { clock } = server.world;

const arena = (client: HeadlessClient) => client.answer(14201, {});
const tickets = ({ player }: HeadlessClient) => player.storages.count(TICKET);

/** Challenges one of the three; the record of the fight, or the refusal. */
function challenge(client: HeadlessClient, choice: number) {
  const { order, id } = arena(client).enemy_list[choice];
  const heard = client.ask(14202, { order, id });
  const find = (message: number): unknown => heard.find((one) => one.id === message)?.data;
  return { outcome: find(14206), fight: find(14002), refusal: find(14202) } as {
    outcome?: { s_point_change: number; t_point_change: number; award: { base_id: number; num: number }[] };
    fight?: { result: number; type: number };
    refusal?: { msg: string };
  };
}

it('the sample player begins near place 190, and twelve challenges of the strongest rivals lead him among the first 128', () => {
  const client = new HeadlessClient(server);
  const { pos, point } = arena(client);
  expect([point, Math.abs(pos - 190) < 12]).toEqual([1050, true]);
  const before = tickets(client);
  for (let i = 0; i < 12; i++) {
    const { outcome, fight } = challenge(client, 2);
    const isWon = fight!.result === 1;
    expect([fight!.type, outcome!.s_point_change > 0, outcome!.award[0].num]).toEqual([7, isWon, isWon ? 20 : 10]);
  }
  expect(before - tickets(client)).toBe(9);
  expect(arena(client).pos).toBeLessThanOrEqual(128);
  expect(challenge(client, 0).refusal!.msg).toBe('挑战书不足');
});

it('rivals are those of the player, the easiest first, and their detail shows the same power', () => {
  const client = new HeadlessClient(server);
  const { enemy_list } = arena(client);
  const power = enemy_list.map(({ fc }) => fc);
  expect([new Set(power).size, power]).toEqual([3, [...power].sort((a, b) => a - b)]);
  expect(client.answer(12090, { order: 2 })).toMatchObject({ rid: enemy_list[1].id, fc: power[1] });
  client.ask(14203, {});
  expect(arena(client).enemy_list.filter(({ fc }) => power.includes(fc))).toEqual([]);
  expect(client.answer(14202, enemy_list[0])).toMatchObject({ res: 0 });
});

it('a chest is claimed once, when it is reached', () => {
  const client = new HeadlessClient(server);
  const { have, canGain, doing } = EAwardStatus;
  expect(arena(client).target_awards.slice(0, 2)).toEqual([
    { num: 10, status: canGain },
    { num: 20, status: doing },
  ]);
  const claim = (num: number) => client.answer(14205, { num });
  expect([claim(10), claim(10), claim(20), claim(15)]).toMatchObject([
    { res: 1, status: have },
    { res: 0 },
    { res: 0 },
    { res: 0 },
  ]);
});

it('attacks are in the list until they are seen, and can be seen again', () => {
  const client = new HeadlessClient(server);
  const first = arena(client);
  expect([first.log_list.length, first.log_read_st]).toEqual([1, ERecordStatus.wait]);
  client.ask(14208, {});
  expect(arena(client).log_read_st).toBe(ERecordStatus.see);
  clock.moveTo(nextHour(clock.now(), [9]) + 3600);
  const { log_list, log_read_st } = arena(client);
  expect(log_list.length).toBeGreaterThan(1);
  expect(log_read_st).toBe(ERecordStatus.wait);
  const { defSuccess, defFail } = EFightResultType;
  const [{ result, record_id }] = log_list;
  const replay = client.ask(14009, { record_id }).find(({ id }) => id === 14002)!.data;
  expect(replay).toMatchObject({ type: 7, record_type: 1, result: result === defFail ? 1 : 0 });
  expect([defSuccess, defFail]).toContain(result);
});

it('each evening pays by place; on Sundays the season ends, and that night points fall', () => {
  const client = new HeadlessClient(server);
  arena(client);
  client.answer(10110, { cmd: '竞技 3' });
  const { pos, point, end_time } = arena(client);
  expect(pos).toBe(3);
  clock.moveTo(end_time - 60);
  const letters = () => lettersOf(client.player).filter(({ subject }) => subject.startsWith('擂台')).length;
  const before = letters();
  clock.moveTo(end_time);
  expect(letters() - before).toBe(2);
  const next = arena(client);
  expect([next.end_time - end_time, next.total_count, next.target_awards[0].status]).toEqual([7 * 86_400, 0, EAwardStatus.doing]);
  clock.moveTo(end_time + 3 * 3600);
  expect(arena(client).point).toBeLessThan(point * 0.75);
});

it('the arena opens to a newcomer at level 8, on its last place', () => {
  const client = new HeadlessClient(server, '新兵', NEWCOMERS_ZONE);
  expect(client.ask(14201, {})).toEqual([]);
  setRole(client.player, { lev: 8 });
  expect(client.heard().some(({ id }) => id === 14201)).toBe(true);
  expect(arena(client)).toMatchObject({ pos: 301, point: 1000, log_list: [] });
});

it('somebody comes also where none but real players stand around', () => {
  const clients = Array.from({ length: 45 }, () => new HeadlessClient(server));
  for (const client of clients) arena(client);
  const middle = clients[22];
  const before = arena(middle).log_list.length;
  clock.moveTo(nextHour(clock.now(), [9]) + 3600);
  expect(arena(middle).log_list.length).toBeGreaterThan(before);
});
