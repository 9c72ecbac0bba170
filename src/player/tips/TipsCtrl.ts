/*
 * Builds the records that tips show, opens the matching view and hands it the record through an
 * event. Tips of gear first store their record in a field, because the view opens with a picture
 * sheet and the event goes out from the callback of showView. Skills, talents, texts, rules and
 * the world level go through openWith, which gets view, event and data in one call. The get
 * methods only build records, so a caller can adjust one before passing it to the show method.
 */
import { skillData } from '../../common/tables/battleTables';
import { CtrlBase } from '../../core/CtrlBase';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { getHeroShenBingAttrList, weaponTalents } from '../gear/divineWeapons';
import type { HeroGearEntry } from '../heroes/HeroRecord';
import { sharedSkillHeroes } from '../heroes/sharedSkills';
import { heroTalents } from '../heroes/talents';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { PropsCtrl } from '../items/PropsCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import type { DescSection } from './rules';
import { sealTipsData } from './sealTipsData';
import type {
  EquipTipsData,
  SealEntry,
  SealTipsData,
  ShenBingTalentLine,
  ShenBingTipsData,
  SilkTipsData,
  SkillTipsData,
  StringTipsData,
  TalentTipsData,
} from './tipRecords';
import { EShenBingWayType, TipsConst, tipsType } from './TipsConst';

/** The pictures that the tips of gear need before they open. */
const GEAR_SHEETS = ['backpack.json'];

/** Skills of this type belong to two heroes. */
const SHARED_SKILL = 3;

const TITLE_PICTURES: Readonly<Record<number, string>> = {
  1: 'bb_bg_tips2l',
  2: 'bb_bg_tips5l',
  3: 'bb_bg_tips4z',
  4: 'bb_bg_tips3h',
  5: 'bb_bg_tips1h',
};

/** Says what a thing is: builds the record of its tip and opens it. */
export class TipsCtrl extends CtrlBase {
  protected override m_curModel = new ModelBase();
  // The tips of gear open when their pictures are there: the records wait here.
  private equip_tips_data: EquipTipsData | undefined;
  private shen_bing_tips_data: ShenBingTipsData | undefined;
  private silk_tips_data: SilkTipsData | undefined;
  private seal_tips_data: SealTipsData | undefined;

  // ---- Records

  getEquipTipsDataByData(
    item: Pick<EquipTipsData, 'id' | 'base_id' | 'quantity' | 'hero_id'> | readonly [] | null | undefined,
  ): EquipTipsData | null {
    // An empty array has no base_id and gives null just as a missing item does. The result can go
    // straight to showEquipTips, which ignores null.
    if (!item || !('base_id' in item)) return null;
    const { id, base_id, quantity, hero_id } = item;
    return { id, base_id, quantity, base_data: PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id), hero_id };
  }

  getSilkTipsData(base_id: number, id: number, hero_id: number, pos: number, wayType?: EShenBingWayType): SilkTipsData {
    return { base_id, hero_id, pos, wayType, id };
  }

  getShenBingTipsData(
    base_id: number,
    hero_id = 0,
    wayType = EShenBingWayType.normal,
    itemShowData: ItemShowData | null = null,
  ): ShenBingTipsData {
    // Attributes and talents are looked up only for an id that the item table has. An unknown id
    // still gives a record, with both lists empty, so the tip opens all the same.
    const isKnown = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id) !== undefined;
    // Without a piece of its own, as for a row of the catalogue, the level comes from what
    // getShenBingStrengLev returns for undefined. That one level feeds both the attributes and the
    // talents, so the two agree.
    const level = BackpackCtrl.getInstance().getShenBingStrengLev(itemShowData ?? undefined);
    return {
      base_id,
      itemShowData,
      wayType,
      hero_id,
      attr_list: isKnown ? getHeroShenBingAttrList(base_id, level) : [],
      talent_list: isKnown ? this.getShenBingTalentDescList(level, base_id) : [],
    };
  }

  getShenBingTalentDescList(level: number, baseId: number): ShenBingTalentLine[] {
    // The level itself counts as reached: for a talent with lev 25, a weapon at 24 gives
    // isActivate false and one at 25 gives true.
    return weaponTalents(baseId).map(({ lev, desc }) => ({ lev, desc, isActivate: level >= lev }));
  }

  getSealTipsData(
    seal: SealEntry | null | undefined,
    type = tipsType.normal,
    worn?: readonly HeroGearEntry[],
  ): SealTipsData | null {
    // The result is null without a seal, and also when sealTipsData finds no seal row for the
    // base_id. showSealTips ignores both.
    return seal ? sealTipsData(seal, type, worn) : null;
  }

  /** The picture behind a tip's title, by quality. */
  getEquipTitileColorImg(color: number): string {
    // Qualities outside 1 to 5 have no picture and give an empty string.
    return TITLE_PICTURES[color] ?? '';
  }

  // ---- Gear

  showEquipTips(record: EquipTipsData | null): void {
    if (!record) return;
    this.equip_tips_data = record;
    // The record has to be stored before this call, since the callback reads the field and not the
    // argument. If a second record arrives before the first callback runs, both callbacks send the
    // later one. The other three tips of gear work the same way.
    ViewMgr.getInstance().showView(ViewConst.equipTips, GEAR_SHEETS, () => this.exeAfterEquipTipsUi());
  }

  exeAfterEquipTipsUi(): void {
    // After closeAllTips has dropped the record, a callback that comes late finds nothing to send.
    if (this.equip_tips_data) this.sendEvent(TipsConst.SHOW_EQUIP_TIPS, this.equip_tips_data);
  }

  showShenBingTips(record: ShenBingTipsData | null): void {
    if (!record) return;
    this.shen_bing_tips_data = record;
    ViewMgr.getInstance().showView(ViewConst.shenBingTips, GEAR_SHEETS, () => this.exeAfterSbTipssUi());
  }

  exeAfterSbTipssUi(): void {
    if (this.shen_bing_tips_data) this.sendEvent(TipsConst.SHOW_SHENBING_TIPS, this.shen_bing_tips_data);
  }

  showSilkTips(record: SilkTipsData | null): void {
    if (!record) return;
    this.silk_tips_data = record;
    ViewMgr.getInstance().showView(ViewConst.silkTips, GEAR_SHEETS, () => this.exeAfterSilkTipssUi());
  }

  exeAfterSilkTipssUi(): void {
    if (this.silk_tips_data) this.sendEvent(TipsConst.SHOW_SILK_TIPS, this.silk_tips_data);
  }

  showSealTips(record: SealTipsData | null): void {
    if (!record) return;
    this.seal_tips_data = record;
    ViewMgr.getInstance().showView(ViewConst.sealTips, GEAR_SHEETS, () => this.exeAfterSealTipssUi());
  }

  exeAfterSealTipssUi(): void {
    if (this.seal_tips_data) this.sendEvent(TipsConst.SHOW_SEAL_TIPS, this.seal_tips_data);
  }

  // ---- Skills, talents, texts

  showSkillTips(skill_id: number): void {
    // The tip is skipped without a message when the table isn't there or has no row for the skill.
    const skill_base = ResMgr.getInstance().getTable(skillData)?.skillData[skill_id];
    if (!skill_base) return;
    const skill: SkillTipsData = { skill_id, skill_base };
    // Other types destructure an empty array, which leaves both heroes undefined. A shared skill
    // for which only one hero is found also falls back to the plain skill tip, so the combination
    // tip can count on having two.
    const [leftHero, rightHero] = skill_base.type === SHARED_SKILL ? sharedSkillHeroes(skill_id) : [];
    if (leftHero && rightHero) {
      const shared = { ...skill, leftHero, rightHero };
      this.openWith(ViewConst.combinationSkillTips, TipsConst.SHOW_COMBINATION_SKILL_TIPS, shared);
    } else this.openWith(ViewConst.skillTips, TipsConst.SHOW_SKILL_TIPS, skill);
  }

  showTalentTips({ base_id, talentLevList }: TalentTipsData): void {
    const talents = heroTalents(base_id, talentLevList);
    // A hero without talents gets a short notice instead of an empty box.
    if (talents.length) this.openWith(ViewConst.talentTips, TipsConst.SHOW_HERO_TALENT_TIPS, talents);
    else ViewMgr.getInstance().showTips('该武将没有配置天赋');
  }

  showStringTips(text: StringTipsData): void {
    this.openWith(ViewConst.stringTips, TipsConst.SHOW_STRING_TIPS, text);
  }

  /** The rules of a feature, in a window of their own. */
  showRules(sections: readonly DescSection[]): void {
    this.openWith(ViewConst.endlessTrialDescUi, TipsConst.SET_ENDLESS_TRIAL_DESC_UI_DATA, sections);
  }

  /** Opens below the button that stands there. */
  showWorldLevelTips(place: { x: number; y: number } | undefined): void {
    if (!place) return;
    this.openWith(ViewConst.worldLevelTips, TipsConst.SHOW_WORLDLEVEL_TIPS, place);
    // Only the place travels with the event. The level is asked for here and reaches
    // WorldLevelTips by itself as message 12067.
    RoleCtrl.getInstance().send12066();
  }

  /** All but the seal's, texts, rules and the world level's. */
  closeAllTips(): void {
    const { equipTips, combinationSkillTips, talentTips, shenBingTips, silkTips, skillTips } = ViewConst;
    for (const viewId of [equipTips, combinationSkillTips, talentTips, shenBingTips, silkTips, skillTips]) {
      ViewMgr.getInstance().closeView(viewId);
    }
    // These two tips belong to the bag's controller, so it has to close them.
    BackpackCtrl.getInstance().closeNormalTips();
    BackpackCtrl.getInstance().closeBackpackDebrisTips();
    // Cleared along with the views, so that no exeAfter method of these three can send a record
    // from before the closing.
    this.equip_tips_data = this.shen_bing_tips_data = this.silk_tips_data = undefined;
  }
}
