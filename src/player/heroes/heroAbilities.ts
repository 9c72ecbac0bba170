import { image } from '../../core/kit/elements';
import type { Group } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import type { Picture } from '../../engine/ui/Picture';
import { HeroConst } from './HeroConst';
import { HeroCtrl } from './HeroCtrl';
import { HeroSkillSlot } from './HeroSkillSlot';
import { TipsCtrl } from '../tips/TipsCtrl';

const pip = <Id extends string>(id: Id) => image({ id, source: 'sys_icon_pinzhitb', width: 34, height: 34 });

/** A hero's stages: as many as its stars allow, alight when they are reached. */
export const stagePips = [
  pip('starIcon1'),
  pip('starIcon2'),
  pip('starIcon3'),
  pip('starIcon4'),
  pip('starIcon5'),
  pip('starIcon6'),
] as const;

type Pips = Record<`starIcon${1 | 2 | 3 | 4 | 5 | 6}`, Picture>;

export function showStagePips(pips: Pips, star: number, stage: number): void {
  const { starIcon1, starIcon2, starIcon3, starIcon4, starIcon5, starIcon6 } = pips;
  [starIcon1, starIcon2, starIcon3, starIcon4, starIcon5, starIcon6].forEach((one, i) => {
    one.visible = i < star;
    one.source = i < stage ? 'sys_icon_pinzhitb2' : 'sys_icon_pinzhitb';
  });
}

interface Abilities {
  readonly careerImg: Picture;
  readonly heroCareerLabel: Label;
  readonly skillGroup: Group;
}

export function showAbilities(page: Abilities, baseId: number, distance: number): void {
  const heroes = HeroCtrl.getInstance();
  const hero = heroes.getHeroBaseByBaseId(baseId);
  page.careerImg.source = HeroConst.HERO_CAREER_ICON_LIST[hero?.career ?? 0];
  page.heroCareerLabel.text = hero?.position ?? '';
  page.skillGroup.destroyChildren();
  heroes.getHeroSkillListByBaseId(baseId).forEach((skillId, i) => {
    const slot = page.skillGroup.addChild(new HeroSkillSlot());
    slot.x = distance * i;
    slot.setData(skillId);
  });
}

/** The talents that are awake at a star and stage. */
export const awakeLevels = ({ star, stage }: { star: number; stage: number }) =>
  HeroCtrl.getInstance().getHeroTalentLevDataListByStarAndStage(star, stage);

export const openTalents = (hero: { base_id: number; star: number; stage: number }): void =>
  TipsCtrl.getInstance().showTalentTips({ base_id: hero.base_id, talentLevList: awakeLevels(hero) });
