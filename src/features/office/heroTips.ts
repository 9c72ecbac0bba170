import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroInfoData, HeroRecord } from '../../player/heroes/HeroRecord';
import type { HeroTipsData } from './officeRecords';

const { ATTR_POS_INDEX } = AttrNameConst;

/** What both kinds of heroes have: their skills, and the talents that are awake. */
function abilities(base_id: number, star: number, stage: number) {
  const heroes = HeroCtrl.getInstance();
  const talentLevList = heroes.getHeroTalentLevDataListByStarAndStage(star, stage);
  const talents = heroes.getHeroTalentDataListByBaseId(base_id, talentLevList);
  return {
    base_id,
    star,
    curStage: stage,
    maxStage: star,
    skillList: heroes.getHeroSkillListByBaseId(base_id),
    talent_num: talents.filter(({ isActivate }) => isActivate).length,
    talent_tips_data: { base_id, talentLevList },
  };
}

/** A hero that nobody owns: as it is told, or raised as far as its stars allow. Nothing for one that the catalogue lacks. */
export function catalogueHeroTips(hero: HeroInfoData, isRaised: boolean): HeroTipsData | undefined {
  const heroes = HeroCtrl.getInstance();
  const row = heroes.getHeroBaseByBaseId(hero.base_id);
  if (!row) return undefined;
  const { base_id, star = row.star } = hero;
  const stage = isRaised ? Math.min(star, HeroConst.HERO_STAGE_MAX) : (hero.stage ?? 0);
  const lev = isRaised ? (heroes.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit ?? 0) : (hero.lev ?? 1);
  const attrList = heroes.getHeroStarAndStageAndLevAttrSum(star, stage, lev, row.career, base_id);
  return { ...abilities(base_id, star, stage), lev, attrList, power: GlobalCtrl.getInstance().getFighting2(attrList) };
}

/** Somebody's own hero. */
export function ownedHeroTips(hero: HeroRecord): HeroTipsData | undefined {
  const { base_id, star, stage, lev, fc, attr_list } = hero;
  if (!HeroCtrl.getInstance().getHeroBaseByBaseId(base_id)) return undefined;
  const attrList = ATTR_POS_INDEX.flatMap((wanted) => attr_list.find(({ key }) => key === wanted) ?? []);
  return { ...abilities(base_id, star, stage), lev, attrList, power: fc, hero_data: hero };
}
