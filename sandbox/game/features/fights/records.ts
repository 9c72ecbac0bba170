import { EPlayerType } from '../../../../src/world/EntityConst';
import type { ERoundFightType } from '../../../../src/battle/FightConst';
import type { FightRecord, FightRoleEntry } from '../../../../src/battle/fightMessages';
import { framesOf } from '../../../../src/battle/replay/frames';
import { EEmbattleHaloType, haloOf } from '../../../../src/battle/formation/halo';
import { int64 } from '../../../../src/net/int64';
import { haloFactor } from '../../../world/halos';
import type { Profile } from '../../people';
import { strengthened } from '../heroes/bonuses';
import { artifactId } from './Artifacts';
import { fight, type FightSide, MOST_ROUNDS, type Outcome } from './engine';
import { Fighter, FIRST_RAGE, type Group } from './Fighter';

/** The share of their life that heroes have left, by their ids; all of it for who isn't named, and the dead stay away. */
export type Lives = ReadonlyMap<number, number>;

/** What a fight is made from: the same fight comes out of it each time. */
export interface FightStart {
  type: ERoundFightType;
  scene: number;
  attacker: Profile;
  defender: Profile;
  seed: number;
  startTime: number;
  /** Who hasn't won by then has lost. */
  rounds?: number;
  /** When nobody has won by then, whoever has dealt more damage has. */
  isCounted?: boolean;
  /** Wounds from fights before this one. */
  lives?: { attacker?: Lives; defender?: Lives };
}

const SEEDS = 1_000_000;
/** `chance` runs from 0 up to 1. */
export const seedFrom = (chance: number): number => Math.floor(chance * SEEDS);

/** The halo is that of the whole team, whoever has fallen since. */
export const sideOf = ({ rid, hero_list, pos_list, ga_list, bonus = [] }: Profile, lives?: Lives): FightSide => {
  const heroes = pos_list.flatMap(({ pos, id }) => {
    const hero = hero_list.find((one) => one.id === id);
    return hero ? [{ ...hero, pos, life: lives?.get(id) ?? 1, attr_list: strengthened(hero, bonus) }] : [];
  });
  return {
    heroes: heroes.filter(({ life }) => life > 0),
    artifacts: ga_list,
    halo: haloOf(heroes.map(({ realm }) => realm)),
    isPlayer: rid.dataNum > 0,
  };
};

/** All the life that each of a team's heroes has, with its halo. */
export function fullLivesOf(team: Profile): ReadonlyMap<number, number> {
  const { heroes, halo = EEmbattleHaloType.none } = sideOf(team);
  return new Map(heroes.map((hero) => [hero.id, new Fighter(EPlayerType.attack, hero, haloFactor(halo)).maxHp]));
}

function outcomeOf({ attacker, defender, seed, rounds, lives, isCounted }: FightStart): Outcome {
  const outcome = fight(sideOf(attacker, lives?.attacker), sideOf(defender, lives?.defender), seed, rounds);
  const { fighters, hero_stat, ga_stat } = outcome;
  const standsStill = (side: Group) => fighters.some(({ group, isAlive }) => group === side && isAlive);
  if (!isCounted || !standsStill(EPlayerType.attack) || !standsStill(EPlayerType.defend)) return outcome;
  const dealtBy = (side: Group) =>
    [...hero_stat, ...ga_stat].reduce((sum, { group, total_dmg }) => (group === side ? sum + total_dmg : sum), 0);
  return { ...outcome, result: dealtBy(EPlayerType.attack) > dealtBy(EPlayerType.defend) ? 1 : 0 };
}

/** Who has won, and what life is left to everybody: what the next fight of the same team begins with. */
export function aftermath(start: FightStart): { isWon: boolean; attacker: Lives; defender: Lives } {
  const { result, fighters } = outcomeOf(start);
  const livesOf = (group: Group, { pos_list }: Profile): Lives => {
    const left = new Map(fighters.flatMap((one) => (one.group === group ? [[one.hero.id, one.lifeLeft] as const] : [])));
    return new Map(pos_list.map(({ id }) => [id, left.get(id) ?? 0]));
  };
  return {
    isWon: result === 1,
    attacker: livesOf(EPlayerType.attack, start.attacker),
    defender: livesOf(EPlayerType.defend, start.defender),
  };
}

const roleOf = (profile: Profile, group: Group, { fighters }: Outcome): FightRoleEntry => ({
  id: profile.rid,
  group,
  zone_id: profile.zone_id,
  name: profile.name,
  sex: profile.sex,
  type: 1,
  halo_id: sideOf(profile).halo ?? 0,
  hero_list: fighters
    .filter((fighter) => fighter.group === group)
    .map(({ hero, sheet, hpAtFirst, maxHpAtFirst, isSworn }) => ({
      id: hero.id,
      base_id: hero.base_id,
      name: sheet.name,
      lev: hero.lev,
      star: hero.star,
      pos: hero.pos,
      anger: FIRST_RAGE,
      hp: int64.from(hpAtFirst),
      hp_max: int64.from(maxHpAtFirst),
      sworn: isSworn ? 1 : 0,
      realm: sheet.realm,
    })),
  ga_list: profile.ga_list.map(({ base_id }, i) => ({ id: artifactId(i), base_id })),
});

/** Seconds that a client takes until a fight begins, and for each deed. */
const PLAYED = { before: 5, deed: 1.4 };

/** How long a client plays the fight at its slowest. */
export function lengthOf(start: FightStart): number {
  const deeds = outcomeOf(start).round_list.flatMap((round) => [...framesOf(round)].filter(({ attack }) => attack));
  return Math.ceil(PLAYED.before + deeds.length * PLAYED.deed);
}

/** Has a fight decided, and tells it as the client plays it. */
export function recordOf(start: FightStart, recordType = 0): FightRecord {
  const { type, scene, attacker, defender, startTime, rounds = MOST_ROUNDS } = start;
  const outcome = outcomeOf(start);
  const { result, round, round_list, hero_stat, ga_stat } = outcome;
  return {
    type,
    result,
    record_type: recordType,
    start_time: startTime,
    round,
    max_round: rounds,
    scene_id: scene,
    role_list: [roleOf(attacker, EPlayerType.attack, outcome), roleOf(defender, EPlayerType.defend, outcome)],
    round_list,
    hero_stat,
    ga_stat,
    is_skip: 0,
  };
}
