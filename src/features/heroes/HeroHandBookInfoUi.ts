/*
 * Fills one page of the handbook window with a hero's stage, skills, talents and own weapon. The
 * hero comes in by an event and is kept just for the talent button, which needs it at the time of
 * the tap. Everything else is worked out once in `show`, from the star, stage and level in the
 * record and from the tables behind HeroCtrl. Talents and weapon each have a line of text that
 * takes their place when there is nothing to show.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, image, jadeButton, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HandBookHero } from '../../player/heroes/HeroRecord';
import { gearCell } from '../../player/gear/gearCell';
import { ShenBingItemSlot } from '../../player/gear/ShenBingItemSlot';
import { awakeLevels, openTalents, showAbilities, showStagePips, stagePips } from '../../player/heroes/heroAbilities';

const SKILL_DISTANCE = 173;
/** Up to so many stars. */
const NO_TALENTS = 3;
/**
 * Also an upper bound: a weapon is looked up from 5 stars on, as talents are shown from 4.
 */
const NO_WEAPON = 4;

/**
 * `careerImg`, `heroCareerLabel` and `skillGroup` aren't touched by this class itself. The shared
 * helpers for stages and abilities are handed the whole page, so the ids here are what they have
 * to work with.
 */
const HeroHandBookInfoUiSkin = group({}, [
  group({ left: 30, right: 30, bottom: 150, height: 350 }, [
    group({ x: 0, y: 4, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'careerImg' }),
      label({ id: 'heroCareerLabel', styleName: 'name', size: 22 }),
    ]),
    group({ id: 'starGroup', horizontalCenter: 0, y: 8, layout: row({ gap: 2 }) }, [...stagePips]),
    group({ right: 0, y: 4, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '等级' }),
      label({ id: 'levLabel', styleName: 'numberOnPaper' }),
    ]),
    image({ source: 'line_paper', left: 0, right: 0, y: 60 }),
    label({ styleName: 'heading', size: 24, text: '技能', x: 0, y: 122 }),
    group({ id: 'skillGroup', x: 130, y: 84, height: 108 }),
    image({ source: 'line_paper', left: 0, right: 0, y: 216 }),
    label({ styleName: 'heading', size: 24, text: '天赋', x: 0, y: 262 }),
    group({ id: 'tianFuGroup', left: 76, right: 200, y: 246, height: 64 }, [
      group({ x: 0, y: 0, height: 60, layout: row({ gap: 8, align: 'middle' }) }, [
        label({ styleName: 'body', text: '已激活' }),
        label({ id: 'talent_num_label', styleName: 'numberOnPaper' }),
        label({ styleName: 'body', text: '条天赋' }),
      ]),
      jadeButton({ id: 'talentBtn', look: buttonLooks.jadeSmall, label: '查看', right: 0, y: 2, width: 132, height: 56 }),
    ]),
    label({ id: 'noTianFuLabel', styleName: 'body', text: '该武将没有天赋', x: 76, y: 262, visible: false }),
    label({ styleName: 'heading', size: 24, text: '神兵', x: 496, y: 262 }),
    group({ id: 'shenBingGroup', x: 560, y: 228 }, [gearCell({ id: 'shenBingItem', scale: 0.86 })]),
    label({ id: 'noShenBingLabel', styleName: 'body', text: '暂无', x: 576, y: 262, visible: false }),
  ]),
]);

/** What a hero of the handbook can do at the star that is shown. */
export class HeroHandBookInfoUi extends skinned(ViewUiBase, HeroHandBookInfoUiSkin) {
  private hero: HandBookHero | undefined;
  /**
   * Wraps a cell of the skin while the fields are set up, so the skin's parts must exist as soon
   * as the base constructor returns.
   */
  private readonly weapon = new ShenBingItemSlot(this.shenBingItem);

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Does nothing until a hero has been shown.
    this.addClick(this.talentBtn, () => this.hero && openTalents(this.hero));
    this.addDataEventListener(HeroConst.SET_HERO_HAND_BOOK_INFO_UI_DATA, this.show, this);
  }

  private show(hero: HandBookHero): void {
    this.hero = hero;
    const { base_id, star, stage, lev } = hero;
    showStagePips(this, star, stage);
    showAbilities(this, base_id, SKILL_DISTANCE);
    // A handbook hero has no progress of its own, so its level stands on both sides: level 100
    // reads 100/100.
    this.levLabel.text = `${lev}/${lev}`;
    const talents = HeroCtrl.getInstance().getHeroTalentDataListByBaseId(base_id, awakeLevels(hero));
    // Both conditions count: a hero of 3 stars shows no talents even if the table lists some, and
    // one of 5 stars shows none if the list is empty.
    this.tianFuGroup.visible = star > NO_TALENTS && talents.length > 0;
    this.noTianFuLabel.visible = !this.tianFuGroup.visible;
    this.talent_num_label.text = talents.filter(({ isActivate }) => isActivate).length;
    // Undefined both for too few stars and for a hero without a weapon in the table; either way
    // the text replaces the cell, and the cell keeps its last content unseen.
    const own = star > NO_WEAPON ? HeroCtrl.getInstance().weapons.getHeroShenBingBaseData(base_id) : undefined;
    this.shenBingGroup.visible = own !== undefined;
    this.noShenBingLabel.visible = !own;
    if (own) this.weapon.updateData({ base_id: own.weapon_id, hero_id: 0 });
  }
}
