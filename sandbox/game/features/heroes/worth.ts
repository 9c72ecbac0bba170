import { type AttrEntry, AttrNameConst } from '../../../../src/common/global/AttrNameConst';
import { mapFighting } from '../../../../src/common/global/combatPower';
import { heroAttrs } from '../../../../src/player/heroes/heroWorth';
import { baseAttrs, growthTables } from '../../../world/heroGrowth';
import { HEROES } from '../../../world/heroes';
import { awakeTalent, talentTable } from '../../../world/talents';

const { lev: LEVELS, careerstage: STAGES, careerstar: STARS } = growthTables();
const { talent: TALENTS } = talentTable();
export const SHEETS = new Map(HEROES.map((sheet) => [sheet.id, sheet]));

/** What decides how strong a hero is. */
export interface Growth {
  base_id: number;
  lev: number;
  stage: number;
  star: number;
}

/** A hero's attributes in the order in which the client is told them, and its combat power. */
export function worthOf({ base_id, lev, stage, star }: Growth): { attr_list: AttrEntry[]; fc: number } {
  const sheet = SHEETS.get(base_id)!;
  const { career } = sheet;
  const talent = TALENTS[base_id * 100 + awakeTalent(star, stage)]?.attr ?? {};
  const four = heroAttrs({
    base: baseAttrs(sheet),
    level: LEVELS[career * 10_000 + lev].attr,
    stage: STAGES[career * 100 + stage].attr,
    star: STARS[career * 100 + star],
    talent,
  }).map(({ key, value }) => ({ key, value }));
  const special = Object.entries(talent).map(([key, value]) => ({ key: Number(key), value: Number(value) }));
  const defence = { key: AttrNameConst.Player_defence_per, value: Number(talent[AttrNameConst.Player_phy_def_per] ?? 0) };
  return {
    attr_list: [...four, ...special, defence],
    fc: mapFighting(Object.fromEntries(four.map(({ key, value }) => [key, value]))),
  };
}
