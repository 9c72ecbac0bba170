import { ResMgr } from '../../core/resources/ResMgr';
import { heroData } from '../../common/tables/heroTables';

/** A hero as cards show it that nobody owns. */
export interface CatalogueHero {
  base_id: number;
  star: number;
  lev: number;
  name: string;
}

/** The two heroes of a combination skill, the one that carries it first; none when one of them is missing. */
export function sharedSkillHeroes(skillId: number): CatalogueHero[] {
  const heroes = ResMgr.getInstance().getTable(heroData)?.heroBase ?? {};
  const [owner] = Object.entries(heroes).find(([, { combo_skill }]) => combo_skill === skillId) ?? [];
  const pair = owner ? [Number(owner), Number(heroes[owner].combination)] : [];
  const cards = pair
    .filter((id) => heroes[id])
    .map((base_id) => ({ base_id, star: heroes[base_id].star, lev: 0, name: heroes[base_id].name }));
  return cards.length === 2 ? cards : [];
}
