import { expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { randomFrom } from '../../../artwork/kit/random';
import { AdventureConst } from '../../../src/features/adventure/AdventureConst';
import { HeadlessClient } from '../HeadlessClient';
import { profileOf } from '../people';
import { give } from '../wealth';
import { TOMB_GOODS } from '../../world/items/materials';
import { alone, Round } from './adventure/Round';
import { rosterOf } from './heroes/roster';

const server = await useServer();
const { NOT_FIGHT_HERO_LIST: HEALERS } = AdventureConst;

/** The five strongest who may go. */
function strongest(client: HeadlessClient) {
  const seen = new Set<number>();
  return [...rosterOf(client.player).heroes]
    .sort((a, b) => b.fc - a.fc)
    .filter(({ base_id }) => !HEALERS.includes(base_id) && !seen.has(base_id) && seen.add(base_id))
    .slice(0, 5);
}

it('a round goes six to eight layers deep', () => {
  const client = new HeadlessClient(server);
  const heroes = strongest(client);
  const profile = profileOf(client.player.id, server.world)!;
  const depths = Array.from({ length: 100 }, (_, i) => {
    const round = new Round(18, randomFrom(i + 1));
    round.begin(heroes.map(({ id }) => id));
    let potions = 3;
    for (;;) {
      const slab = round.layer.slabs.find(({ id }) => round.layer.enemyOn(id));
      if (!slab) {
        round.goTo(round.layer.depth + 1);
        continue;
      }
      const life = round.lives.get(round.fighter)!;
      if (!life) return round.layer.depth - 18;
      if (potions && life < 0.5) {
        potions--;
        round.heal(round.fighter);
      }
      round.duel(
        slab,
        alone(
          profile,
          heroes.find(({ id }) => id === round.fighter)!,
        ),
        0,
      );
    }
  });
  const mean = depths.reduce((sum, depth) => sum + depth, 0) / depths.length;
  expect(mean).toBeGreaterThan(6);
  expect(mean).toBeLessThan(8);
});

it('five go in; a fallen guard opens the slabs around him, and what lies there is picked up once they have broken', () => {
  const client = new HeadlessClient(server);
  const state = () => client.answer(11060, { sign: 2 });
  const team = strongest(client).map(({ id }) => ({ id }));
  expect(client.answer(11065, { list: team.slice(1) }).msg).toBe('请选满五名武将');
  expect(client.answer(11065, { list: team }).res).toBe(1);
  expect(client.answer(11063, { grid_id: 1 }).res).toBe(0);
  expect([13, 7].map((grid_id) => client.answer(11079, { grid_id }).res)).toEqual([0, 1]);
  const opened = state().grid_list.filter(({ id, is_open }) => is_open && ![7, 9, 17, 19].includes(id));
  expect(opened.map(({ id }) => id)).toEqual([1, 2, 3, 6, 8, 11, 12]);
  const full = opened.filter(({ auto_open }) => auto_open);
  client.heard();
  for (const { id } of full) expect(client.answer(11063, { grid_id: id }).res).toBe(1);
  server.world.clock.moveTo(server.world.now() + 2);
  expect(client.heard().filter(({ id }) => id === 11064 || id === 11081)).toHaveLength(full.length ? 2 : 0);
  expect(state().grid_list.some(({ auto_open }) => auto_open)).toBe(false);
});

it('the fallen leader leaves the way down', () => {
  const client = new HeadlessClient(server);
  const state = () => client.answer(11060, { sign: 2 });
  client.answer(11065, { list: strongest(client).map(({ id }) => ({ id })) });
  server.world.features.words.get('皇陵')!(client.player, 1);
  for (const grid_id of [17, 19, 9, 7, 13]) {
    expect(client.answer(11066, { grid_id, hero_id: state().select_hero_id, is_skip: 0 }).res).toBe(1);
  }
  expect(state().grid_list[12]).toMatchObject({ eid: AdventureConst.NEXT_TIER, is_open: 1 });
  client.ask(11063, { grid_id: 13 });
  expect(state()).toMatchObject({ cur_layer: 2, kill_num: 5, kill_process_list: [{ num: 5, status: 1 }, {}, {}, {}, {}] });
});

it('potions and tokens that the player gets anywhere are with the others in the tomb, not in the bag', () => {
  const client = new HeadlessClient(server);
  const before = client.answer(11060, { sign: 2 });
  give(
    client.player,
    Object.values(TOMB_GOODS).map((base_id, i) => ({ base_id, num: i + 2 })),
  );
  const after = client.answer(11060, { sign: 2 });
  expect([after.life_potion - before.life_potion, after.soul_potion - before.soul_potion]).toEqual([2, 3]);
  expect(after.call_shop - before.call_shop).toBe(4);
  expect(Object.values(TOMB_GOODS).map((id) => client.player.storages.count(id))).toEqual([0, 0, 0]);
});

it('what a guard carried is not lost when the round ends before anybody has seen him fall', () => {
  const client = new HeadlessClient(server);
  const team = strongest(client).map(({ id }) => ({ id }));
  client.answer(11065, { list: team });
  server.world.features.words.get('皇陵')!(client.player, 1);
  client.answer(11066, { grid_id: 17, hero_id: team[0].id, is_skip: 0 });
  client.heard();
  server.world.features.words.get('皇陵')!(client.player, 0);
  expect(client.heard().filter(({ id }) => id === 11081)).toHaveLength(1);
});

it('after two days a new round begins for everybody, with new supplies and without a team', () => {
  const client = new HeadlessClient(server);
  client.answer(11065, { list: strongest(client).map(({ id }) => ({ id })) });
  const { end_time, life_potion } = client.answer(11060, { sign: 2 });
  client.heard();
  server.world.clock.moveTo(end_time - 1);
  expect(client.heard().filter(({ id }) => id === 11060)).toEqual([]);
  server.world.clock.moveTo(end_time);
  const news = client.heard().filter(({ id }) => id === 11060);
  expect(news.map(({ data }) => data)).toMatchObject([{ sign: 2, hero_list: [], life_potion: life_potion + 3 }]);
});
