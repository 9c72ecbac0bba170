import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { isMetBy, pickTravellers } from '../../../src/features/travel/travelRules';
import { privilege } from '../../../src/player/payments/WelfareConst';
import { NEWCOMERS_ZONE } from '../../world/servers';
import { EVENTS, travelTable } from '../../world/travel';
import { HeadlessClient } from '../HeadlessClient';
import { setRole } from '../wealth';
import { rosterOf } from './heroes/roster';

const server = await useServer();
const { '1': RARITIES, '4': CONDITIONS } = travelTable();
const TICKET = 1_000_160;

const table = (client: HeadlessClient) => client.answer(30201, {});
const rarityOf = ({ base_id }: { base_id: number }) => EVENTS.find((row) => row.base_id === base_id)!.rare_id;
const conditionsOf = ({ cond_list }: { cond_list: readonly { id: number }[] }) => cond_list.map(({ id }) => CONDITIONS[id]);

/** Heroes at home who will do. */
function teamFor(client: HeadlessClient, event: { cond_list: readonly { id: number }[] }): { id: number }[] {
  const away = table(client).exe_id_list.map(({ id }) => id);
  const idle = rosterOf(client.player).heroes.filter(({ id }) => !away.includes(id));
  return pickTravellers(idle, conditionsOf(event)).map(({ id }) => ({ id }));
}

it('a trip takes heroes and travel, comes back by itself, and pays once', () => {
  const client = new HeadlessClient(server);
  const { travel } = client.player.role;
  const event = table(client).event_list.find(({ finish_time }) => !finish_time)!;
  const heroes = teamFor(client, event);
  const send = (hero_id_list: { id: number }[]) => client.answer(30202, { id: event.id, hero_id_list }).res;
  expect([send([]), send([heroes[0], heroes[0]]), send([{ id: 9999 }]), send(heroes), send(heroes)]).toEqual([0, 0, 0, 1, 0]);
  const share = table(client).is_activity_open ? 0.9 : 1;
  expect(travel - client.player.role.travel).toBe(RARITIES[1].travel_value * share);
  const { finish_time } = table(client).event_list.find(({ id }) => id === event.id)!;
  client.heard();
  server.world.clock.moveTo(finish_time);
  expect(client.heard().some(({ id }) => id === 30201)).toBe(true);
  const [first, second] = [client.answer(30203, { id: event.id }), client.answer(30203, { id: event.id })];
  expect([first.res, second.msg]).toEqual([1, '事件不存在']);
  expect(table(client).event_list).toHaveLength(6);
});

it('an early end costs gold, and the next request brings the reward', () => {
  const client = new HeadlessClient(server);
  const { id } = table(client).event_list.find(({ finish_time }) => finish_time > server.world.now())!;
  const { gold } = client.player.role;
  expect([client.answer(30203, { id }).res, gold - client.player.role.gold]).toEqual([1, 50]);
  expect(table(client).event_list.some((event) => event.id === id)).toBe(true);
  client.answer(30203, { id });
  expect(table(client).event_list.some((event) => event.id === id)).toBe(false);
});

it('refreshes are free twice, then cost tickets, then gold, and leave alone who is on the way', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  for (const id of [privilege.travel, privilege.luxuryTravel]) player.world.features.words.get('特权')!(player, id);
  const away = table(client).event_list.filter(({ finish_time }) => finish_time);
  const tickets = player.storages.count(TICKET);
  const paid = Array.from({ length: tickets + 3 }, () => {
    const { gold } = player.role;
    const owned = player.storages.count(TICKET);
    expect(client.answer(30204, {}).res).toBe(1);
    const { event_list } = table(client);
    expect(event_list.filter(({ finish_time }) => finish_time)).toEqual(away);
    const best = Math.max(...event_list.filter(({ finish_time }) => !finish_time).map(rarityOf));
    return { cost: [owned - player.storages.count(TICKET), gold - player.role.gold], best };
  });
  expect(paid.map(({ cost }) => cost)).toEqual([[0, 0], [0, 0], ...Array(tickets).fill([1, 0]), [0, 30]]);
  expect([paid[2].best >= 4, paid[4].best >= 5]).toEqual([true, true]);
});

it('a refresh is answered also where all events are of one rarity', () => {
  const client = new HeadlessClient(server, '悠游', NEWCOMERS_ZONE);
  setRole(client.player, { lev: 12, gold: 100_000 });
  const refusals = Array.from({ length: 3000 }, () => client.answer(30204, {}).msg).filter(Boolean);
  expect(refusals).toEqual([]);
});

it.each([
  ['独行', [], 2],
  ['结伴', [205040, 304030, 103010], 5],
])('as soon as travel opens, the first event is the best that a newcomer is up to: %s', (name, heroes, rarity) => {
  const client = new HeadlessClient(server, name, NEWCOMERS_ZONE);
  const { player } = client;
  expect(table(client).event_list).toEqual([]);
  for (const id of heroes) player.world.features.words.get('武将')!(player, id);
  setRole(player, { lev: 12 });
  const [event] = table(client).event_list;
  const team = teamFor(client, event).map(({ id }) => rosterOf(player).find(id)!);
  expect(conditionsOf(event).every((condition) => team.some((hero) => isMetBy(condition, hero)))).toBe(true);
  expect(rarityOf(event)).toBe(rarity);
  expect(client.answer(30202, { id: event.id, hero_id_list: team.map(({ id }) => ({ id })) }).res).toBe(1);
});

it('travel opens also to a newcomer whose heroes are up to no event', () => {
  const client = new HeadlessClient(server, '白身', NEWCOMERS_ZONE);
  rosterOf(client.player).heroes[0].star = 1;
  setRole(client.player, { lev: 12 });
  expect(table(client).event_list).toHaveLength(6);
});
