import { describe, expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { useGame } from '../../../test/game';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { GeneralOfficeCtrl } from '../../../src/features/office/GeneralOfficeCtrl';
import { generalData } from '../../../src/features/office/generalTables';
import { weaponId } from '../../world/divineWeapons';
import { contentOf } from '../../world/tables';
import { HeadlessClient } from '../HeadlessClient';
import type { Player } from '../Player';
import { amountOf, give, setRole, spend } from '../wealth';
import { drawSummon } from './generalOffice';
import { heroesChanged, rosterOf, setLineUp } from './heroes/roster';

const server = await useServer();
useGame({ [generalData]: contentOf(generalData) });

const TOKEN = 1000120;
const EXCHANGE_JADE = 1000130;
const owned = (player: Player) => [TOKEN, EXCHANGE_JADE, PropsConst.BASE_ID_JADE].map((id) => amountOf(player, id));
const everything = (player: Player) => structuredClone([owned(player), rosterOf(player).heroes]);

it.each([1, 2, 3, 4])('what a summon of kingdom %i brings is what the office publishes', (realm) => {
  const { player } = new HeadlessClient(server, `抽签${realm}`);
  const draws = 100_000;
  const drawn = new Map<string, number>();
  for (let i = 0; i < draws; i++) {
    const { item_id, number } = drawSummon(realm, player.chance('summons'));
    drawn.set(`${item_id} ${number}`, (drawn.get(`${item_id} ${number}`) ?? 0) + 1);
  }
  const published = GeneralOfficeCtrl.getInstance().getCurlModel().getProbabilityData(realm);
  expect([...drawn.keys()].sort()).toEqual(published.map(({ base_id, num }) => `${base_id} ${num}`).sort());
  for (const { base_id, num, probability } of published) {
    const share = probability / 10_000;
    const spread = Math.sqrt((share * (1 - share)) / draws);
    expect(Math.abs(drawn.get(`${base_id} ${num}`)! / draws - share)).toBeLessThan(4 * spread);
  }
});

it('a summon takes a token, and everything is there before the answer', () => {
  const client = new HeadlessClient(server);
  const before = owned(client.player);
  const said = client.ask(30301, { realm_id: 2 });
  expect(said.map(({ id }) => id)).toEqual([12001, 17001, 17021, 30301]);
  const { notice_type, list } = said[2].data as { notice_type: number; list: { base_id: number; num: number }[] };
  expect([notice_type, list.slice(1)]).toEqual([
    ERewardKind.summon,
    [
      { base_id: EXCHANGE_JADE, num: 20 },
      { base_id: PropsConst.BASE_ID_JADE, num: 1 },
    ],
  ]);
  expect(amountOf(client.player, list[0].base_id)).toBeGreaterThanOrEqual(list[0].num);
  expect(owned(client.player).map((amount, i) => amount - before[i])).toEqual([-1, 20, 1]);
});

describe('an exchange', () => {
  /** 张辽, who waits at home, in the armour of level 60. */
  const WHO = 105020;
  const start = () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    give(player, [{ base_id: EXCHANGE_JADE, num: 66 }]);
    const hero = rosterOf(player).heroes.find(({ base_id }) => base_id === WHO)!;
    hero.weapon_list = [{ id: 9, base_id: weaponId(WHO), pos: 5, exattr: [] }];
    heroesChanged(player, [hero]);
    const before = structuredClone(hero);
    const { base_id } = client.answer(30303, { id: hero.id });
    return { client, player, hero, before, base_id };
  };

  it('proposes somebody of the kingdom, and repeats it until the player decides', () => {
    const { client, player, hero, base_id } = start();
    expect([String(base_id).slice(0, 3), base_id === WHO, hero.base_id, hero.replace_status]).toEqual(['105', false, WHO, 1]);
    expect(owned(player)[1]).toBe(0);
    expect(client.answer(30302, {})).toMatchObject({ change_list: [{ id: hero.id, base_id }] });
  });

  it('hands on all that the hero has gained', () => {
    const { client, hero, before, base_id } = start();
    expect(client.ask(30304, { id: hero.id }).map(({ id }) => id)).toEqual([20002, 30304]);
    const { id, lev, stage, star, field_list } = before;
    expect(hero).toMatchObject({ id, lev, stage, star, field_list, base_id, replace_status: 0 });
    expect([hero.name === before.name, hero.weapon_list[0].base_id]).toEqual([false, weaponId(base_id)]);
    expect(client.answer(30302, {})).toMatchObject({ change_list: [] });
  });

  it('that is discarded leaves the hero as it was', () => {
    const { client, hero, before } = start();
    client.ask(30305, { id: hero.id });
    expect(hero).toEqual(before);
  });
});

const heroOf = (player: Player, baseId: number) => rosterOf(player).heroes.find(({ base_id }) => base_id === baseId)!;

it.each<[string, (player: Player) => unknown, 30301 | 30303 | 30304 | 30305, number]>([
  ['a summon without a token', (player) => spend(player, TOKEN, 21), 30301, 0],
  ['one for no kingdom', () => {}, 30301, 5],
  ['one before the office has opened', (player) => setRole(player, { lev: 19 }), 30301, 0],
  ['an exchange without jade', () => {}, 30303, 105020],
  ['one of a hero of three stars', () => {}, 30303, 103010],
  ['one of somebody who fights', () => {}, 30303, 405030],
  ['one of a locked hero', () => {}, 30303, 305020],
  ['one of who defends the arena', (player) => setLineUp(player, 6, [{ pos: 1, id: heroOf(player, 204050).id }]), 30303, 204050],
  ['a second one while the first waits', (player) => Object.assign(heroOf(player, 204050), { replace_status: 1 }), 30303, 204050],
  ['a decision on nothing', () => {}, 30304, 105020],
  ['another one', () => {}, 30305, 105020],
])('%s is refused, and changes nothing', (_, prepare, message, about) => {
  const client = new HeadlessClient(server);
  const { player } = client;
  prepare(player);
  const before = everything(player);
  const said =
    message === 30301 ? client.ask(30301, { realm_id: about || 1 }) : client.ask(message, { id: heroOf(player, about).id });
  expect(said.at(-1)).toMatchObject({ id: message, data: { res: 0, msg: expect.stringMatching(/./) } });
  expect(everything(player)).toEqual(before);
});
