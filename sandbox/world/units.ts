/** Enemy teams: each has a leader, and fellows of his kingdom who stand with him. */
import { unitData, type UnitHeroRow, type UnitTable } from '../../src/common/tables/playerTables';
import { byKey, range } from './awards';
import { HEROES } from './heroes';
import { stageFor } from './heroGrowth';
import { sample } from './sample';

const FIRST_ID = 301001;
const COUNT = 60;
const LEVELS_PER_UNIT = 3;
const TOP_STAR = 10;

/** Leaders of few stars come first, so that a beginner doesn't meet the great names at once. */
const LEADERS = [...HEROES].sort((a, b) => a.star - b.star || a.id - b.id);

function members(unit: number): UnitHeroRow[] {
  const leader = LEADERS[unit % LEADERS.length];
  const fellows = HEROES.filter((hero) =>
    hero.kingdom === leader.kingdom && hero.star <= Math.max(3, leader.star) && hero !== leader);
  const first = (unit * 5) % fellows.length;
  const size = Math.min(6, 2 + Math.floor(unit / 4));
  const lev = 1 + unit * LEVELS_PER_UNIT;
  return [leader, ...fellows.slice(first), ...fellows.slice(0, first)].slice(0, size).map((hero) => {
    const star = Math.max(hero.star, Math.min(TOP_STAR, 1 + Math.floor(lev / 25)));
    return { id: FIRST_ID + unit, hero_base_id: hero.id, lev, stage: stageFor(star, lev), star };
  });
}

function unitTable(): UnitTable {
  const units = range(0, COUNT - 1);
  const heroes = units.flatMap(members);
  return {
    unit: byKey(units, (unit) => FIRST_ID + unit, (unit) => {
      const { id, name } = LEADERS[unit % LEADERS.length];
      return { id: FIRST_ID + unit, name: `${name}军`, hero_base_id: id };
    }),
    hero: Object.fromEntries(heroes.map((row, i) => [i + 1, row])),
  };
}

export const tables = [sample(unitData, unitTable)];
