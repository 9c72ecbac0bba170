/** Enemy teams: each has a leader, and fellows of his kingdom who stand with him. */
import { unitData, type UnitHeroRow, type UnitTable } from '../../src/common/tables/playerTables';
import { byKey, range } from './awards';
import { bossUnits } from './guildFoes';
import { HEROES, type HeroSheet } from './heroes';
import { levelLimit, MAX_STAR, stageFor, topStage } from './heroGrowth';
import { fromFrontToBack } from './lineUps';
import { sample } from './sample';
import { cityOfPower } from './strengths';

const FIRST_ID = 301001;
const COUNT = 60;
const LEVELS_PER_UNIT = 3;
const TOP_STAR = 10;

/** Leaders of few stars come first, so that a beginner doesn't meet the great names at once. */
const LEADERS = [...HEROES].sort((a, b) => a.star - b.star || a.id - b.id);

function members(unit: number): UnitHeroRow[] {
  const leader = LEADERS[unit % LEADERS.length];
  const fellows = HEROES.filter(
    (hero) => hero.kingdom === leader.kingdom && hero.star <= Math.max(3, leader.star) && hero !== leader,
  );
  const first = (unit * 5) % fellows.length;
  const size = Math.min(6, 2 + Math.floor(unit / 4));
  const lev = 1 + unit * LEVELS_PER_UNIT;
  return [leader, ...fellows.slice(first), ...fellows.slice(0, first)].slice(0, size).map((hero) => {
    const star = Math.max(hero.star, Math.min(TOP_STAR, 1 + Math.floor(lev / 25)));
    return { id: FIRST_ID + unit, hero_base_id: hero.id, lev, stage: stageFor(star, lev), star };
  });
}

// ---- The tower's guardians, one team a floor

export const FLOORS = 600;
export const guardsOf = (floor: number): number => 101000 + floor;
export const powerOfFloor = (floor: number): number => 27_059 + 18_500 * (floor - 1);

/** The great names hold the tower; neighbours come from different kingdoms. */
const GUARDIANS = HEROES.filter(({ star }) => star >= 4);
const guardianOf = (floor: number): HeroSheet => GUARDIANS[(floor * 17) % GUARDIANS.length];
/** Who stands with a guardian: lesser names of each kind, or some floors would be far harder than their power says. */
const ESCORT: readonly HeroSheet['role'][] = ['damage', 'tank', 'control', 'damage', 'support'];

function guardsAt(floor: number): HeroSheet[] {
  const guardian = guardianOf(floor);
  const others = HEROES.filter(({ kingdom, star }) => kingdom === guardian.kingdom && (star === 3 || star === 4));
  const chosen = [guardian];
  for (const role of ESCORT.slice(0, 2 + Math.floor(floor / 5))) {
    const free = others.filter((hero) => !chosen.includes(hero));
    const fitting = free.filter((hero) => hero.role === role);
    const from = fitting.length ? fitting : free;
    chosen.push(from[floor % from.length]);
  }
  return fromFrontToBack(chosen);
}

function guards(floor: number): UnitHeroRow[] {
  const city = cityOfPower(powerOfFloor(floor));
  return guardsAt(floor).map((hero) => {
    const star = Math.min(hero.star + Math.floor(city / 40), MAX_STAR[hero.star]);
    const lev = Math.min(Math.ceil(city * 1.6), levelLimit(star, topStage(star)));
    return { id: guardsOf(floor), hero_base_id: hero.id, lev, stage: stageFor(star, lev), star };
  });
}

const unitRow = (id: number, { id: hero_base_id, name }: HeroSheet) => ({ id, name: `${name}军`, hero_base_id });

export function unitTable(): UnitTable {
  const units = [
    ...range(0, COUNT - 1).map((unit) => unitRow(FIRST_ID + unit, LEADERS[unit % LEADERS.length])),
    ...range(1, FLOORS).map((floor) => unitRow(guardsOf(floor), guardianOf(floor))),
    ...bossUnits(),
  ];
  const heroes = [...range(0, COUNT - 1).flatMap(members), ...range(1, FLOORS).flatMap(guards)];
  return {
    unit: byKey(
      units,
      ({ id }) => id,
      (unit) => unit,
    ),
    hero: Object.fromEntries(heroes.map((row, i) => [i + 1, row])),
  };
}

export const tables = [sample(unitData, unitTable)];
