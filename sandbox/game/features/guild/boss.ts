import type { ERoundFightType } from '../../../../src/battle/FightConst';
import { type UnitTable, unitData } from '../../../../src/common/tables/playerTables';
import { stageFor } from '../../../world/heroGrowth';
import { ATTR } from '../../../world/awards';
import { sceneFor } from '../../../world/fightScenes';
import { contentOf } from '../../../world/tables';
import type { Profile } from '../../people';
import { aftermath, type FightStart } from '../fights/records';
import { strengthenedTeam, teamProfile } from '../fights/teams';
import { newHero } from '../heroes/roster';

const { unit: UNITS } = contentOf(unitData) as UnitTable;
const STARS = 6;
/** Alone in the middle of the first rank. */
const PLACE = 2;
/** Then even the strongest team is spent. */
const ROUNDS = 8;
const HERO = 1;

export interface Boss {
  unitId: number;
  lev: number;
  /** All the life that it ever had, and what is left. */
  life: number;
  left: number;
}

function profileOfBoss({ unitId, lev, life }: Boss): Profile {
  const { name, hero_base_id: base_id } = UNITS[unitId];
  const growth = { base_id, lev, stage: stageFor(STARS, lev), star: STARS };
  const profile = teamProfile(name, lev, newHero(HERO, growth).fc, [{ pos: PLACE, ...growth }]);
  const withLife = (attr: { key: number; value: number }) => (attr.key === ATTR.life ? { ...attr, value: life } : attr);
  return { ...profile, hero_list: profile.hero_list.map((hero) => ({ ...hero, attr_list: hero.attr_list.map(withLife) })) };
}

/** A team strikes a boss: the fight as it is seen, and the life that the boss has lost in it, to the last point. */
export function strike(
  boss: Boss,
  team: Profile,
  type: ERoundFightType,
  seed: number,
  startTime: number,
  attack = 1,
): { start: FightStart; hurt: number } {
  const start: FightStart = {
    type,
    scene: sceneFor(boss.unitId),
    attacker: attack === 1 ? team : strengthenedTeam(team, { times: { attack } }),
    defender: profileOfBoss(boss),
    seed,
    startTime,
    rounds: ROUNDS,
    lives: { defender: new Map([[HERO, boss.left / boss.life]]) },
  };
  const left = Math.round((aftermath(start).defender.get(HERO) ?? 0) * boss.life);
  return { start, hurt: Math.max(boss.left - left, 0) };
}

/** Nobody strikes it down in one fight. */
const ENDLESS = 1e12;

/** What a team takes from it with all the time of a fight. */
export const usualHurt = (unitId: number, lev: number, team: Profile, type: ERoundFightType): number =>
  strike({ unitId, lev, life: ENDLESS, left: ENDLESS }, team, type, unitId, 0).hurt;
