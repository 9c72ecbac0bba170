import { expect, it } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { useServer } from '../../../test/server';
import { AttrNameConst } from '../../../src/common/global/AttrNameConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { stageFor } from '../../world/heroGrowth';
import { HEROES } from '../../world/heroes';
import { ARTIFACTS } from '../../world/items/artifacts';
import { COLOUR } from '../../world/items/goods';
import { HeadlessClient } from '../HeadlessClient';
import { profileOf } from '../people';
import { amountOf, give } from '../wealth';
import { artifactsOf } from './artifacts/owned';
import type { FightArtifact } from './fights/Artifacts';
import { fight } from './fights/engine';
import { newHero } from './heroes/roster';

const server = await useServer();

const { BASE_ID_KNIFE_STONE: STONE, BASE_ID_ANCIENT_ICRON: IRON, BASE_ID_GOLD: GOLD } = PropsConst;
const SOUL = 1000260;
const COMPASS = 1000240;
const [STAFF, UMBRELLA] = [13020010, 13020020];

const idsOf = ({ player }: HeadlessClient, kind: number) =>
  artifactsOf(player).flatMap(({ id, base_id }) => (base_id === kind ? [id] : []));
const owned = ({ player }: HeadlessClient, ...goods: number[]) => goods.map((id) => amountOf(player, id));

it('melting gives back every stone and soul that went in, and iron for each copy; who stands in his place stays', () => {
  const client = new HeadlessClient(server);
  const [id, copy, other] = idsOf(client, STAFF);
  const before = owned(client, STONE, SOUL, IRON);
  for (let level = 1; level < 8; level++) expect(client.answer(31303, { id }).res).toBe(1);
  expect(client.answer(31304, { id })).toMatchObject({ res: 1, lev: 1 });
  expect(idsOf(client, STAFF)).not.toContain(copy);
  expect(owned(client, STONE, SOUL)).toEqual([before[0] - 200 * 28, before[1] - 5]);

  client.answer(31307, { id: other, pos: 1 });
  const refused = [[], [id, id], [id, other], [copy]].map(
    (ids) => client.answer(31305, { list: ids.map((one) => ({ id: one })) }).res,
  );
  expect(refused).toEqual([0, 0, 0, 0]);
  expect(client.answer(31305, { list: [{ id }] }).res).toBe(1);
  expect(owned(client, STONE, SOUL, IRON)).toEqual([before[0], before[1], before[2] + 240]);
});

it('an artifact in its place, its levels and an active pair make the player stronger; of each kind one can stand', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const [[staff, twin], [umbrella]] = [idsOf(client, STAFF), idsOf(client, UMBRELLA)];
  const rises = (act: () => { res: number }) => {
    const before = player.role.fc;
    expect(act().res).toBe(1);
    expect(player.role.fc).toBeGreaterThan(before);
    expect(profileOf(player.id, player.world)!.fc).toBe(player.role.fc);
  };
  rises(() => client.answer(31307, { id: staff, pos: 1 }));
  rises(() => client.answer(31303, { id: staff }));
  rises(() => client.answer(31308, { id: 1 }));
  expect(profileOf(player.id, player.world)!.ga_list).toMatchObject([{ base_id: STAFF, lev: 2, star: 0 }]);

  expect(client.answer(31307, { id: umbrella, pos: 2 }).res, 'opens at level 85').toBe(0);
  give(player, [{ base_id: PropsConst.BASE_ID_EXP, num: 1e10 }]);
  expect(client.answer(31307, { id: twin, pos: 2 }).res).toBe(0);
  rises(() => client.answer(31307, { id: umbrella, pos: 2 }));
  expect(client.answer(31308, { id: 1 }).res, 'active already').toBe(0);
  expect(client.answer(31309, { id: staff }).res).toBe(1);
  expect(client.answer(31301, {}).list).toEqual([{ id: umbrella, pos: 2 }]);
});

it('a search takes what is there first: a free one, compasses, gold; ten for gold once a day', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const pays = (times: number) => {
    const before = owned(client, COMPASS, GOLD);
    const { res, left_free_times, left_buy_times, item_list } = client.answer(31402, { type: 2, times });
    const after = owned(client, COMPASS, GOLD);
    expect(item_list).toHaveLength(res ? times : 0);
    return [...before.map((amount, i) => amount - after[i]), left_free_times, left_buy_times];
  };
  expect([10, 1, 1, 1, 1].map(pays)).toEqual([
    [10, 0, 3, 10],
    [0, 0, 2, 10],
    [0, 0, 1, 10],
    [0, 0, 0, 10],
    [1, 0, 0, 10],
  ]);
  pays(10);
  while (amountOf(player, COMPASS)) pays(1);
  expect(pays(10)).toEqual([0, 2000, 0, 0]);
  expect(client.answer(31402, { type: 2, times: 1 })).toMatchObject({ res: 0, msg: '神器罗盘不足' });
});

const strong = HEROES.filter(({ star }) => star >= 4);
/** Six heroes of four stars and more, the same for each number. */
const team = (number: number) => {
  const random = randomFrom(number);
  const sheets = strong.map((sheet) => ({ sheet, at: random() })).sort((a, b) => a.at - b.at);
  return sheets
    .slice(0, 6)
    .map(({ sheet: { id, star } }, i) => ({
      ...newHero(i + 1, { base_id: id, lev: 40, stage: stageFor(star, 40), star }),
      pos: i + 1,
    }));
};

it('what pairs give against players counts between players only', () => {
  const side = (isPlayer: boolean, bonus: number) => ({
    heroes: team(1).map((hero) => ({
      ...hero,
      attr_list: [...hero.attr_list, { key: AttrNameConst.Player_pvp_dmg_reduce, value: bonus }],
    })),
    artifacts: [],
    isPlayer,
  });
  const sufferedBy = (isDuel: boolean, bonus: number) => {
    const { fighters } = fight(side(true, bonus), side(isDuel, 0), 5, 1);
    return fighters.slice(0, 6).reduce((sum, { hp, maxHp }) => sum + maxHp - hp, 0);
  };
  expect(sufferedBy(false, 5000)).toBe(sufferedBy(false, 0));
  expect(sufferedBy(true, 5000)).toBeLessThan(sufferedBy(true, 0) * 0.7);
});

it('every artifact helps, the rarest most, and none decides a fight alone', () => {
  const teams = Array.from({ length: 250 }, (_, i) => [team(i * 2 + 1), team(i * 2 + 2)]);
  /** Of fights in which each team has each side once, and each begins once. */
  const share = (own: FightArtifact[], theirs: FightArtifact[]) => {
    const won = teams.flatMap(([a, b], seed) =>
      [
        [a, b],
        [b, a],
      ].flatMap(([ours, others]) => [
        fight({ heroes: ours, artifacts: own }, { heroes: others, artifacts: theirs }, seed).result,
        1 - fight({ heroes: others, artifacts: theirs }, { heroes: ours, artifacts: own }, seed).result,
      ]),
    );
    return won.reduce((sum, one) => sum + one, 0) / won.length;
  };
  for (const { id, name, color } of ARTIFACTS.filter((one) => one.color === COLOUR.orange || one.id === STAFF)) {
    const artifacts = [{ base_id: id, lev: 1, star: 0 }];
    const alone = share(artifacts, []);
    expect(alone, name).toBeGreaterThan(color === COLOUR.orange ? 0.55 : 0.5);
    expect(alone, name).toBeLessThan(color === COLOUR.orange ? 0.7 : 0.55);
    expect(Math.abs(share(artifacts, artifacts) - 0.5), name).toBeLessThan(0.05);
  }
});
