/*
 * Plays fights that the server's engine has decided through the client's own replay and compares
 * how both end. Teams are drawn from seeded random numbers, so a fight that fails can be run again
 * from its seed alone. `replay` hands a record in as message 14002 and lets time pass until the
 * stage finishes. The other tests look at what the records contain, how levels shift the wins, how
 * odd records end and which bars a viewer sees. The entity manager is shared by them, so the stage
 * has to be cleared after each fight.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { HeroTopView } from '../../../../src/battle/actor/HeroTopView';
import { EntityMgr } from '../../../../src/battle/EntityMgr';
import { RoleCtrl } from '../../../../src/player/role/RoleCtrl';
import { EBuffExeType, EFightAttrType, EPlayerType, ERoundAtkType } from '../../../../src/world/EntityConst';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { FightCtrl } from '../../../../src/battle/FightCtrl';
import type { FightRecord } from '../../../../src/battle/fightMessages';
import { int64 } from '../../../../src/net/int64';
import { loader } from '../../../../src/engine/resources/Loader';
import { receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { randomFrom } from '../../../../artwork/kit/random';
import { ARTIFACTS } from '../../../world/items/artifacts';
import { stageFor } from '../../../world/heroGrowth';
import { HEROES } from '../../../world/heroes';
import { contentOf } from '../../../world/tables';
import type { Profile } from '../../people';
import { newHero } from '../heroes/roster';
import { fight } from './engine';
import { type FightStart, recordOf, sideOf } from './records';

const TABLES = ['hero_data', 'skill_data', 'skill_buff_data', 'effect_data', 'fight_scene_data', 'god_animal_data'];
const fights = FightCtrl.getInstance();
useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), fights);
const pass = useTime();

beforeEach(() => {
  // Nothing can be loaded: what nobody sees is over at once, and still everything happens.
  vi.spyOn(loader, 'getResByUrl').mockImplementation((url, _type, callback) => callback(undefined, url));
});

/** Six heroes of a level, the same for each number. */
function team(number: number, lev: number, pool = HEROES, star = 0): Profile {
  const random = randomFrom(number);
  // Each sheet gets one random key and the pool is sorted by it, so the first six are different
  // heroes as long as the pool has no doubles. A pool of fewer than six gives a smaller team.
  const picked = pool
    .map((sheet) => ({ sheet, at: random() }))
    .sort((a, b) => a.at - b.at)
    .slice(0, 6);
  const hero_list = picked.map(({ sheet }, i) => {
    // `star` only lifts heroes that would have fewer; nobody falls below the stars of his sheet.
    // The stage has to follow from the lifted stars, not from the sheet's.
    const stars = Math.max(sheet.star, star);
    return newHero(i + 1, { base_id: sheet.id, lev, stage: stageFor(stars, lev), star: stars });
  });
  const pos_list = hero_list.map(({ id }) => ({ pos: id, id }));
  // Number 3 takes the artifacts at 3, 6 and 9, wrapped round at the end of the table. Teams whose
  // number isn't divisible by three go without.
  const ga_list = [0, 3, 6].map((i) => ({ base_id: ARTIFACTS[(number + i) % ARTIFACTS.length].id, lev: 10, star: 1 }));
  return {
    rid: int64.from(number),
    hero_list,
    pos_list,
    ga_list: number % 3 ? [] : ga_list,
    name: `${number}`,
  } as unknown as Profile;
}

/** Those who stun, burn and shield meet more often than chance would have it. */
const RESTLESS = HEROES.filter(({ skills }) => ['stun', 'burn', 'shield'].includes(skills.anger.effect ?? ''));

/**
 * The defender's number is 5000 higher, so the sides differ. As 5000 leaves 2 when divided by
 * three, at most one side has artifacts: seed 1 gives them to the defender (5001), seed 3 to the
 * attacker, seed 2 to nobody.
 */
const startOf = (seed: number): FightStart => ({
  type: ERoundFightType.test,
  scene: 101,
  attacker: team(seed, 50, seed % 3 ? HEROES : RESTLESS),
  defender: team(seed + 5000, 50, seed % 3 ? HEROES : RESTLESS),
  seed,
  startTime: 0,
});

/** Who stands at the end, with life and rage, as the client has seen it. */
function replay(record: FightRecord): Record<string, unknown> {
  const entities = EntityMgr.getInstance();
  let left: Record<string, unknown> | undefined;
  // The end is caught here because the heroes are still on the stage: their lives are read first,
  // and only then is it cleared. Each call of `replay` puts in an implementation that fills its
  // own `left`.
  vi.spyOn(entities, 'finishRoundFight').mockImplementation(() => {
    const standing = [...entities.stage.heroes].filter(({ isDead, isFalling }) => !isDead && !isFalling);
    left = Object.fromEntries(standing.map(({ role, life }) => [`${role.group} ${role.id}`, life]));
    entities.clearStage();
  });
  receive(14002, record);
  // The limit of 40,000 steps keeps a fight that never finishes from hanging the test.
  for (let frame = 0; frame < 40_000 && !left; frame++) pass(50);
  // Heroes' keys are a group and an id with a space between, so `fight` can't be mistaken for one
  // of them.
  return left ?? { fight: 'never ended' };
}

const SEEDS = Array.from({ length: 120 }, (_, i) => i + 1);

it('what the client has shown is what the server has decided', () => {
  const wrong = SEEDS.flatMap((seed) => {
    const start = startOf(seed);
    const { fighters } = fight(sideOf(start.attacker), sideOf(start.defender), seed);
    const standing = fighters.filter(({ isAlive }) => isAlive);
    // The order of these properties matters, because both sides are compared as JSON text: it has
    // to be the order in which the client's `life` holds them.
    const decided = Object.fromEntries(
      standing.map(({ group, hero, hp, maxHp, rage }) => [`${group} ${hero.id}`, { curHp: hp, maxHp, anger: rage }]),
    );
    const seen = replay(recordOf(start));
    // Keys of both sides are joined, so that a hero who stands only for the server or only for the
    // client counts as a difference, too: his missing entry gives undefined instead of a text.
    const differs = [...new Set([...Object.keys(decided), ...Object.keys(seen)])].filter(
      (who) => JSON.stringify(decided[who]) !== JSON.stringify(seen[who]),
    );
    return differs.map((who) => `${seed}: ${who} ${JSON.stringify(decided[who])} ${JSON.stringify(seen[who])}`);
  });
  expect(wrong.slice(0, 10)).toEqual([]);
});

it('these fights show everything that the client can show', () => {
  const records = SEEDS.map((seed) => recordOf(startOf(seed)));
  const rounds = records.flatMap(({ round_list }) => round_list);
  const skills = rounds.flatMap((round) => round.skill_action_list.flatMap(({ skill_play_list }) => skill_play_list));
  const buffs = rounds.flatMap((round) => round.buff_action_list.flatMap(({ buff_play_list }) => buff_play_list));
  const changes = [
    ...skills.flatMap(({ self_change_effs, target_change_effs }) => [...self_change_effs, ...target_change_effs]),
    ...buffs.flatMap(({ target_change_effs }) => target_change_effs),
  ];
  // `Object.values` of a numeric enum yields its names along with its numbers, so the names are
  // dropped first. Values passed as `unused` are those that no record is expected to hold.
  const missing = (all: object, seen: readonly number[], ...unused: number[]) =>
    Object.values(all).filter((value) => typeof value === 'number' && !seen.includes(value) && !unused.includes(value));
  expect({
    changes: missing(
      EFightAttrType,
      changes.map(({ key }) => key),
      EFightAttrType.passive,
    ),
    deeds: missing(
      ERoundAtkType,
      skills.map(({ action_type }) => action_type),
      ERoundAtkType.none,
    ),
    buffs: missing(
      EBuffExeType,
      buffs.map(({ action_type }) => action_type),
    ),
  }).toEqual({ changes: [], deeds: [], buffs: [] });
  // Without a sworn hero in any record, the comparison above would say nothing about them.
  expect(records.some(({ role_list }) => role_list.some(({ hero_list }) => hero_list.some(({ sworn }) => sworn === 1)))).toBe(
    true,
  );
});

it('equal sides win by turns, and levels decide', () => {
  const plain = HEROES.filter(({ star }) => star >= 4);
  const won = (more: number) => {
    const results = Array.from({ length: 300 }, (_, i) => {
      // The numbers i * 3 + 1 and i * 3 + 2 never meet: 1 fights 2, 4 fights 5. They also don't
      // depend on `more`, so all three shares come from the same heroes, and only the attackers'
      // level, with what follows from it, changes.
      const sides = [team(i * 3 + 1, 40 + more, plain), team(i * 3 + 2, 40, plain)].map((side) => ({
        ...sideOf(side),
        artifacts: [],
      }));
      return fight(sides[0], sides[1], i);
    });
    // Fewer than a tenth of the 300 fights may go on after the eighth round.
    expect(results.filter(({ round }) => round > 8).length).toBeLessThan(30);
    return results.filter(({ result }) => result === 1).length / results.length;
  };
  const shares = [0, 5, 10].map(won);
  // Of 300 fights between equal levels the attacker has to win from 121 to 185. Five levels more
  // must then bring him over 30 further wins.
  expect(shares[0]).toBeGreaterThan(0.4);
  expect(shares[0]).toBeLessThan(0.62);
  expect(shares[1]).toBeGreaterThan(shares[0] + 0.1);
  expect(shares[2]).toBeGreaterThan(shares[1]);
});

it('whatever a record lacks, its fight comes to an end', () => {
  const record = recordOf(startOf(1));
  // The last case below puts the first round's skill actions into each round.
  const [{ skill_action_list }] = record.round_list;
  const [left, right] = record.role_list;
  const strange: Partial<FightRecord>[] = [
    { round_list: [] },
    { role_list: [left] },
    { role_list: [{ ...left, hero_list: left.hero_list.map((hero) => ({ ...hero, base_id: 1 })) }, right] },
    { scene_id: 9 },
    {
      round_list: record.round_list.map((round) => ({
        ...round,
        skill_action_list: skill_action_list.map((action) => ({
          ...action,
          skill_play_list: action.skill_play_list.map((play) => ({ ...play, skill_id: 7, target_id: 99 })),
        })),
        buff_action_list: round.buff_action_list.map((action) => ({
          ...action,
          buff_play_list: action.buff_play_list.map((play) => ({ ...play, buff_id: 9 })),
        })),
      })),
    },
  ];
  // `replay` sets `fight` only when the stage has never finished, so undefined means that the end
  // was reached, whoever is left standing.
  expect(strange.map((part) => replay({ ...record, ...part }).fight)).toEqual(strange.map(() => undefined));
});

// Seed 1 makes the attacker player 1 and the defender player 5001, so 9 is neither. Who only
// watches sees the fight from the attacker's side.
it.each([
  ['attacks', 1, EPlayerType.defend],
  ['is attacked', 5001, EPlayerType.attack],
  ['watches others', 9, EPlayerType.defend],
])('who %s sees red bars over the other side', (_, playerId, foes) => {
  vi.spyOn(RoleCtrl.getInstance(), 'getRoleInfo').mockReturnValue({ rid: int64.from(playerId) } as never);
  receive(14002, recordOf(startOf(1)));
  const { stage } = EntityMgr.getInstance();
  // Equal pictures fall together in the set, so a single bar of the wrong colour would show up as
  // a second entry.
  const barsOf = (group: EPlayerType) =>
    new Set(stage.sideOf(group).map(({ children }) => children.find((part) => part instanceof HeroTopView)!.lifeBar.source));
  const bars = [barsOf(foes), barsOf(foes === EPlayerType.attack ? EPlayerType.defend : EPlayerType.attack)];
  // This fight isn't played to its end, so nothing else takes its heroes off the shared stage.
  EntityMgr.getInstance().clearStage();
  expect(bars).toEqual([new Set(['zz_name_xue1_foe']), new Set(['zz_name_xue1'])]);
});
