/*
 * Joins a hero's rows in the static talent table with the levels the caller reports as awake.
 */
import { ResMgr } from '../../core/resources/ResMgr';
import { HeroConst } from './HeroConst';
import type { TalentRow } from '../../common/tables/heroTables';
import { heroTalentData } from '../../common/tables/heroTables';

export interface HeroTalent {
  talent_data: TalentRow;
  isActivate: boolean;
}

/** All talents of a hero, the lowest first; those whose levels are listed are awake. */
export function heroTalents(heroId: number, awake: readonly { level: number }[]): HeroTalent[] {
  const rows = ResMgr.getInstance().getTable(heroTalentData)?.talent;
  const talents: HeroTalent[] = [];
  for (let lev = 1; lev <= HeroConst.HERO_MAX_TALENT_LEV; lev++) {
    // The key joins hero and level: hero 12 at level 3 is row 1203. Levels without a row are
    // skipped, so a missing table gives an empty list.
    const row = rows?.[heroId * 100 + lev];
    if (row) talents.push({ talent_data: row, isActivate: awake.some(({ level }) => level === lev) });
  }
  return talents;
}
