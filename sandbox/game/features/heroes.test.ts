/*
 * Plays hero requests through a headless client and checks the answers, the order of messages and
 * the exact change in goods, heroes and power. Expected prices come from the growth tables, so the
 * tests follow the data instead of copied sums. Refusals are checked by comparing deep snapshots
 * from before and after. The last tests leave the requests aside: they hold the server's worth of
 * a hero against the client's own calculation, and check that growth and the starting heroes are
 * consistent.
 */
import { describe, expect, it } from 'vitest';
import { useServer } from '../../../test/server';
import { useGame } from '../../../test/game';
import { GlobalCtrl } from '../../../src/common/global/GlobalCtrl';
import { heroData, heroTalentData } from '../../../src/common/tables/heroTables';
import { HeroCtrl } from '../../../src/player/heroes/HeroCtrl';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { growthTables, levelLimit, MAX_STAR, topStage } from '../../world/heroGrowth';
import { HEROES } from '../../world/heroes';
import { equipmentId } from '../../world/items/equipment';
import { contentOf } from '../../world/tables';
import { merged, rewardsOf } from '../goodsRules';
import { HeadlessClient, type Message } from '../HeadlessClient';
import type { Player } from '../Player';
import { amountOf, setRole, spend } from '../wealth';
import { lineUpBonus } from './heroes/bonuses';
import { gainHeroes, loseHeroes, MAIN_LINE_UP, rosterOf, setLineUp } from './heroes/roster';
import { worthOf } from './heroes/worth';

/**
 * One server serves all tests, but each player comes from a new client. The fixed hero ids below
 * count on such a player starting with the same heroes.
 */
const server = await useServer();

const PILL = 1000050;
const COIN = PropsConst.BASE_ID_ICON;
/**
 * The order matters: amounts and expected prices are both listed in it and then compared place by
 * place.
 */
const MEANS = [COIN, PropsConst.BASE_ID_HERO_EXP, PropsConst.BASE_ID_GOLD, PILL];
/**
 * Rows of levels are found by career * 10000 + level, those of career stages by career * 100 +
 * stage, and those of stages by the stage alone.
 */
const { lev: LEVELS, stage: STAGES, careerstage: CAREER_STAGES } = growthTables();

/** Two heroes of the first line-up: one at the limit of its stage, one three levels below it. */
const AT_LIMIT = 4;
const BELOW_IT = 5;

/** Tasks that count the player's power speak up each time. */
const withoutTasks = (said: Message[]) => said.filter(({ id }) => id !== 12402);

const owned = (player: Player) => MEANS.map((id) => amountOf(player, id));
/**
 * The deep copy is needed because heroes are changed in place: a snapshot that held the living
 * roster would be compared with itself and could not show a change.
 */
const everything = (player: Player) => structuredClone([owned(player), player.role.fc, rosterOf(player)]);

describe('growing', () => {
  it('a hero reaches the limit of each stage for exactly what its tables say', () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    setRole(player, { coin: 2e9, hero_exp: 2e9 });
    const hero = rosterOf(player).find(BELOW_IT)!;
    const { lev: first, stage: from, star, career } = hero;
    const before = owned(player);
    const steps: number[] = [];
    // The answer carries the hero's level even when the step is refused, so a press can be
    // compared with the limit either way.
    const press = () => client.answer(20004, { id: hero.id }).lev;
    for (let stage = from; stage <= from + 2; stage++) {
      while (hero.lev < levelLimit(star, stage)) steps.push(press());
      // One more press at the limit must leave the level as it is. It is not noted among the
      // steps, and the sums at the end show that it costs nothing.
      expect(press()).toBe(levelLimit(star, stage));
      if (stage < from + 2) client.ask(20005, { id: hero.id });
    }
    // The first press goes from 57 to 60, three levels at once. From there on a press takes a
    // single level, which makes forty more up to 100.
    expect(steps).toEqual([60, ...Array.from({ length: 40 }, (_, i) => 61 + i)]);
    // A row holds the price of leaving its level or stage. Rows 57 to 99 therefore pay for the way
    // to 100, whose own row is left out, and two stage rows pay for the two rises.
    const losses = [
      ...Array.from({ length: hero.lev - first }, (_, i) => LEVELS[career * 10_000 + first + i].loss),
      ...[from, from + 1].map((stage) => CAREER_STAGES[career * 100 + stage].loss),
    ];
    // Losses of the same item are added up. What no row asks for counts as 0, so the test also
    // fails if something else among the means is taken.
    const priceIn = (baseId: number) => merged(losses.flatMap(rewardsOf)).find(({ base_id }) => base_id === baseId)?.num ?? 0;
    expect(owned(player).map((amount, i) => before[i] - amount)).toEqual(MEANS.map(priceIn));
  });

  it('takes as many of five levels as the money is for', () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    const [hero] = rosterOf(player).heroes.filter(({ lev, star }) => lev === 1 && star === 5);
    // Rows 1 and 2 together are the price of going from level 1 to level 3.
    const price = rewardsOf(LEVELS[hero.career * 10_000 + 1].loss).concat(rewardsOf(LEVELS[hero.career * 10_000 + 2].loss));
    // One coin more than two levels cost: the third is out of reach, so the request ends at level
    // 3 and the odd coin stays.
    setRole(player, { coin: merged(price).find(({ base_id }) => base_id === COIN)!.num + 1 });
    client.ask(20004, { id: hero.id });
    expect([hero.lev, player.role.coin]).toEqual([3, 1]);
  });

  it('tells goods and power first, then the hero, and answers last', () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    const hero = rosterOf(player).find(AT_LIMIT)!;
    const { fc } = player.role;
    const before = hero.fc;
    const said = client.ask(20005, { id: hero.id });
    // The list is compared whole, so an additional message fails as much as a wrong order.
    // Messages about tasks are taken out first.
    expect(withoutTasks(said).map(({ id }) => id)).toEqual([12001, 17001, 20002, 20005]);
    expect(hero.fc).toBeGreaterThan(before);
    // Only a lower bound, since the player's power may grow by more than the hero's own gain.
    expect(player.role.fc - fc).toBeGreaterThanOrEqual(hero.fc - before);
  });

  // A row gives the title, what is done to the player beforehand, the request's number and
  // content, and the part of the answer that tells the refusal.
  it.each<[string, (player: Player) => unknown, id: number, request: object, refusal: object]>([
    ['a level beyond the stage', () => {}, 20004, { id: AT_LIMIT }, { msg: '武将等级不足' }],
    ['a level without coins', (player) => setRole(player, { coin: 5 }), 20004, { id: BELOW_IT }, { msg: '铜钱不足' }],
    ['one without experience', (player) => setRole(player, { hero_exp: 5 }), 20004, { id: BELOW_IT }, { msg: '英雄经验不足' }],
    ['a level for nobody', () => {}, 20004, { id: 999 }, { msg: '武将不存在' }],
    ['a stage too early', () => {}, 20005, { id: BELOW_IT }, { msg: '武将需达到60级' }],
    ['a stage beyond the last', () => {}, 20005, { id: 1 }, { msg: '武将星级不足' }],
    ['a stage without pills', (player) => spend(player, PILL, 1700), 20005, { id: AT_LIMIT }, { msg: '进阶丹不足' }],
    ['places without gold', (player) => setRole(player, { gold: 99 }), 20007, {}, { msg: '元宝不足' }],
    ['places beyond the last', (player) => (rosterOf(player).places = 300), 20007, {}, { msg: '武将位置已达上限' }],
    ['a look two stages ahead', () => {}, 20008, { id: AT_LIMIT, stage: 5 }, { msg: '武将星级不足' }],
    ['heroes without a place', (player) => (rosterOf(player).places = 51), 17051, { id: 205040, num: 2 }, { err_code: 2160001 }],
  ])('%s is refused and takes nothing', (_, prepare, id, request, refusal) => {
    const client = new HeadlessClient(server);
    const { player } = client;
    prepare(player);
    // This request stands between the preparation and the snapshot, so that what the preparation
    // caused is not counted among the messages of the refused request.
    client.ask(20000, {});
    const before = everything(player);
    const said = client.ask(id as 20004, request as { id: number });
    // Exactly one message may come back. A further one would mean that goods, power or heroes had
    // been told as changed in spite of the refusal.
    expect(said).toEqual([expect.objectContaining({ data: expect.objectContaining(refusal) as unknown })]);
    expect(everything(player)).toEqual(before);
  });
});

it('line-ups follow their heroes, and the power follows the main one', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const roster = rosterOf(player);
  client.ask(20000, {});
  // The sum starts from the bonus of the line-up and adds the power of its heroes. The bonus is
  // read anew at each call, so call it after the change that is being checked.
  const sum = (ids: number[]) => ids.reduce((fc, id) => fc + roster.find(id)!.fc, lineUpBonus(player).power);

  setLineUp(
    player,
    MAIN_LINE_UP,
    [1, 2, 7].map((id, i) => ({ pos: i + 1, id })),
  );
  // Setting three places is told in one go: two messages in all, not one for each hero.
  expect(withoutTasks(client.heard()).map(({ id }) => id)).toEqual([12001, 20002]);
  expect(player.role.fc).toBe(sum([1, 2, 7]));
  expect(roster.heroes.filter(({ field_list }) => field_list.length).map(({ id }) => id)).toEqual([1, 2, 7]);

  // Hero 7 stands in the main line-up and hero 8 does not. Both losses and the gain happen before
  // the client listens, so their messages are heard together.
  loseHeroes(player, [roster.find(7)!, roster.find(8)!]);
  gainHeroes(player, [205040]);
  // The two losses share a message. The new hero gets id 51: the ids 7 and 8 that have just become
  // free are not given out again.
  expect(withoutTasks(client.heard())).toMatchObject([
    { id: 12001 },
    { id: 20003, data: { ids: [{ id: 7 }, { id: 8 }] } },
    { id: 20002, data: { flag: 0, list: [{ id: 51, base_id: 205040, lev: 1 }] } },
  ]);
  // Losing hero 7 also empties its place, and its power no longer counts.
  expect([roster.lineUp(MAIN_LINE_UP).length, player.role.fc]).toEqual([2, sum([1, 2])]);
});

describe('heroes made of heroes', () => {
  /** The first of them has begun to grow. */
  const idsOf = (player: Player, ...baseIds: number[]) => {
    // Whoever is picked leaves this copy, so asking for the same base id twice yields two
    // different heroes, while the roster itself stays whole.
    const left = [...rosterOf(player).heroes];
    return baseIds.map((wanted) => {
      const at = left.findIndex(({ base_id }) => base_id === wanted);
      return { id: left.splice(at, 1)[0].id };
    });
  };
  const XU_HUANG = 104010;
  // Three groups of one, one and two heroes. The first asks for another of the same hero as the
  // one that rises.
  const MATERIALS = [[XU_HUANG], [103010], [103020, 203010]];
  const starUpOf = (player: Player, materials = MATERIALS) => {
    const [{ id }, ...given] = idsOf(player, XU_HUANG, ...materials.flat());
    // The ids are cut off the front group by group: with lengths 1, 1 and 2 the four heroes become
    // [a], [b] and [c, d]. The splice shortens `given`, so the groups must be taken in order.
    return { id, loss_list: materials.map(({ length }) => ({ ids: given.splice(0, length) })) };
  };

  it('a star takes whom it asks for, and what they had cost comes back', () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    const before = owned(player);
    const { heroes } = rosterOf(player);
    const request = starUpOf(player);
    // They are looked up before the request, because afterwards the roster no longer has them.
    const given = request.loss_list.flatMap(({ ids }) => ids.map(({ id }) => rosterOf(player).find(id)!));
    // Unlike the losses, returns are not added level by level: the row of the present stage and
    // that of the present level already hold all that was spent to get there.
    const spent = given.flatMap(({ career, stage, lev }) => [
      ...rewardsOf(CAREER_STAGES[career * 100 + stage].return),
      ...rewardsOf(LEVELS[career * 10_000 + lev].return),
    ]);
    // The number is kept because `heroes` is the living list, which the request shortens by the
    // four heroes given.
    const count = heroes.length;
    expect(client.answer(20006, request)).toMatchObject({ res: 1, star: 5 });
    expect([rosterOf(player).find(request.id)!.star, heroes.length]).toEqual([5, count - 4]);
    const priceIn = (baseId: number) => merged(spent).find(({ base_id }) => base_id === baseId)?.num ?? 0;
    expect(owned(player).map((amount, i) => amount - before[i])).toEqual(MEANS.map(priceIn));
  });

  it('whoever is given up returns every coin, pill and experience', () => {
    const client = new HeadlessClient(server);
    const { player } = client;
    setRole(player, { coin: 2e9, hero_exp: 2e9 });
    const [{ id }] = idsOf(player, 203020);
    const before = owned(player);
    // A press takes up to five levels: 1, 6, 11, 16 and then 20, where the stage's limit cuts the
    // fourth short. The new stage lets the last press reach 25.
    for (const request of [20004, 20004, 20004, 20004, 20005, 20004] as const) client.ask(request, { id });
    expect(rosterOf(player).find(id)).toMatchObject({ lev: 25, stage: 1 });
    const helmet = { id: 900, base_id: equipmentId(1, 1), pos: 1, exattr: [] };
    // The helmet is put straight onto the hero, past the bag, to see that giving up its wearer
    // hands it back.
    rosterOf(player).find(id)!.eqm_list = [helmet];
    const notice = client.ask(20012, { ids: [{ id }] }).find((message) => message.id === 17021);
    // Equal to the amounts before the first step: what was spent on growing is returned in full,
    // and nothing beyond it.
    expect([owned(player), rosterOf(player).find(id)]).toEqual([before, undefined]);
    expect(notice!.data).toMatchObject({
      notice_type: 6,
      list: expect.arrayContaining([{ base_id: helmet.base_id, num: 1 }]) as unknown,
    });
  });

  // Requests are made by functions because ids must be looked up in the roster of the test's own
  // player. Two separate lookups of one base id start from the full roster again and so name the
  // same hero twice.
  it.each<[string, 20006 | 20012, (player: Player) => object]>([
    ['a star without its last hero', 20006, (player) => starUpOf(player, [[XU_HUANG], [104020], [103010]])],
    ['a star for a hero of another kingdom', 20006, (player) => starUpOf(player, [[XU_HUANG], [204010], [103010, 103020]])],
    [
      'a star for one hero twice',
      20006,
      (player) => {
        const { id, loss_list } = starUpOf(player);
        const [, , { ids }] = loss_list;
        // The last group has the right length and a fitting hero, but names it twice. Counting
        // alone would accept it.
        return { id, loss_list: [...loss_list.slice(0, 2), { ids: [ids[0], ids[0]] }] };
      },
    ],
    ['giving up who fights', 20012, () => ({ ids: [{ id: 6 }] })],
    ['giving up a locked hero', 20012, (player) => ({ ids: idsOf(player, 103010, 305020) })],
    ['giving up a hero twice', 20012, (player) => ({ ids: [...idsOf(player, 103010), ...idsOf(player, 103010)] })],
    ['giving up somebody else', 20012, () => ({ ids: [{ id: 999 }] })],
    ['giving up nobody', 20012, () => ({ ids: [] })],
  ])('%s is refused and takes nothing', (_, id, requestOf) => {
    const client = new HeadlessClient(server);
    const { player } = client;
    const before = everything(player);
    const [{ data }] = client.ask(id, requestOf(player) as never);
    // The snapshot shows that none of the heroes offered were taken, even where some of the groups
    // were right.
    expect([(data as { res: number }).res, everything(player)]).toEqual([0, before]);
  });

  it('a star for nobody yet lacks what it needs', () => {
    // Unlike a level for nobody, this is refused for the lack of materials and not for the lack of
    // a hero.
    expect(new HeadlessClient(server).answer(20006, { id: 0, loss_list: [] }).msg).toBe('升星材料不足');
  });
});

it('the handbook remembers who has left', () => {
  const client = new HeadlessClient(server);
  const { player } = client;
  const told = () => client.answer(20013, {});
  const [strongest] = rosterOf(player).heroes;
  const before = told();
  // A copy is handed over because the roster's own list shrinks while heroes leave.
  loseHeroes(player, [...rosterOf(player).heroes]);
  expect(told()).toEqual(before);
  const { base_id, star } = strongest;
  // The handbook also lists the star below the one the hero has, not just the highest.
  expect(before).toMatchObject({
    ids: expect.arrayContaining([
      { base_id, star },
      { base_id, star: star - 1 },
    ]) as unknown,
  });
});

describe('the client', () => {
  // The client's calculation reads these two tables, so they are handed to it under their names
  // from the same content that the server uses.
  const tables = Object.fromEntries([heroData, heroTalentData].map((name) => [name, contentOf(name)]));
  useGame(tables, HeroCtrl.getInstance());

  it('counts the same worth for every hero at every star and stage', () => {
    for (const { id: base_id, star: first, career } of HEROES) {
      // How far a hero can rise depends on the star it begins with, hence the lookup by `first`.
      for (let star = first; star <= MAX_STAR[first]; star++) {
        for (let stage = 1; stage <= topStage(star); stage++) {
          // One level is tried for each stage, the highest that it allows. Stage 0 is left to the
          // next test.
          const lev = levelLimit(star, stage);
          const attrs = HeroCtrl.getInstance().getHeroStarAndStageAndLevAttrSum(star, stage, lev, career, base_id);
          const { attr_list, fc } = worthOf({ base_id, star, stage, lev });
          // The first four attributes must match in value and in order. Later entries are the
          // server's own, and the defences among them are compared below.
          expect(attr_list.slice(0, 4)).toEqual(attrs.map(({ key, value }) => ({ key, value })));
          expect(fc).toBe(GlobalCtrl.getInstance().getFighting2(attrs));
          // The client shows one value for what raises either defence.
          const [physical, spell, both] = [27, 28, 54].map((key) => attr_list.find((attr) => attr.key === key)?.value ?? 0);
          // An attribute that is absent counts as 0, so all three may also be absent together.
          expect([physical, spell]).toEqual([both, both]);
        }
      }
    }
  });
});

it('every step makes every hero stronger, the first stage too', () => {
  for (const { id: base_id, star } of HEROES) {
    // Level 20 is the same throughout, so any difference in power comes from the stage. The list
    // begins with stage 0, which makes it one longer than the top stage.
    const steps = Array.from({ length: topStage(star) + 1 }, (_, stage) => worthOf({ base_id, star, stage, lev: 20 }).fc);
    // Dropping repeats and sorting leaves only a strictly rising list unchanged: [5, 5, 7] would
    // become [5, 7] and fail.
    expect(steps).toEqual([...new Set(steps)].sort((a, b) => a - b));
  }
});

it('the heroes to start with could have grown so', () => {
  const client = new HeadlessClient(server);
  const { heroes } = rosterOf(client.player);
  for (const { name, star, stage, lev } of heroes) {
    expect(levelLimit(star, stage), name).toBeGreaterThanOrEqual(lev);
    // To have reached a stage, a hero must have had the level that the stage before it demands. At
    // stage 0 there is none before it, so nothing is checked.
    if (stage) expect(lev, name).toBeGreaterThanOrEqual(STAGES[stage - 1].need_lev);
  }
});
