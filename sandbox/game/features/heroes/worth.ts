import { type AttrEntry, AttrNameConst } from '../../../../src/common/global/AttrNameConst';
import { mapFighting } from '../../../../src/common/global/combatPower';
import { heroAttrs, RAISED_BY } from '../../../../src/player/heroes/heroWorth';
import { baseAttrs, growthTables } from '../../../world/heroGrowth';
import { HEROES } from '../../../world/heroes';
import { awakeTalent, talentTable } from '../../../world/talents';
import { type Gear, gearAttrs, silkPower } from './gearWorth';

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

/** A hero's attributes in the order in which the client is told them, one entry for each, and its combat power. */
export function worthOf(hero: Growth & Partial<Gear>): { attr_list: AttrEntry[]; fc: number } {
  const { base_id, lev, stage, star } = hero;
  const sheet = SHEETS.get(base_id)!;
  const { career } = sheet;
  const talent = TALENTS[base_id * 100 + awakeTalent(star, stage)]?.attr ?? {};
  const main = heroAttrs({
    base: baseAttrs(sheet),
    level: LEVELS[career * 10_000 + lev].attr,
    stage: STAGES[career * 100 + stage].attr,
    star: STARS[career * 100 + star],
    talent,
  });
  const raisedBy = (gear: Map<number, number>) =>
    main.map(({ key, value }) => {
      const share = (gear.get(RAISED_BY[key]) ?? 0) / 10_000;
      return { key, value: Math.ceil((value + (gear.get(key) ?? 0)) * (1 + share)) };
    });
  const gear = gearAttrs(hero);
  const four = raisedBy(gear);
  const withoutSilks = hero.jinnang_list?.length ? raisedBy(gearAttrs({ ...hero, jinnang_list: [] })) : four;
  const special = new Map(Object.entries(talent).map(([key, value]) => [Number(key), Number(value)]));
  for (const [key, value] of gear) {
    if (!four.some((attr) => attr.key === key)) special.set(key, (special.get(key) ?? 0) + value);
  }
  special.set(AttrNameConst.Player_defence_per, special.get(AttrNameConst.Player_phy_def_per) ?? 0);
  return {
    attr_list: [...four, ...[...special].map(([key, value]) => ({ key, value }))],
    fc: mapFighting(Object.fromEntries(withoutSilks.map(({ key, value }) => [key, value]))) + silkPower(hero.jinnang_list),
  };
}
