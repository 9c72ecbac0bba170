import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { heroSealData } from '../../common/tables/heroTables';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import { TipsCtrl } from '../tips/TipsCtrl';
import {
  ESealWay,
  type GearCandidate,
  type SealAttrStep,
  type SealCostEntry,
  type SealCultivateUiData,
  type SealDsLevUpData,
  type SealDsProgressEntry,
  type SealDsUiData,
} from './gearRecords';
import { equipTypeList, HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import { slotOf } from './HeroGear';
import type { HeroGearEntry, HeroRecord } from '../heroes/HeroRecord';
import { getSealBasePower, getSealJlAttr, getSealStrengAttr } from './sealAttributes';
import { getSealInfoDataByBaseId, getSealJlDsLevBuyJlLev, getSealStrengDsLevBuyStrengLev } from './sealMasters';
import { checkSealJlUpRed, checkSealStrengLevUpRed, getSealComparison, getSealJlData, getSealLevUpData } from './sealRules';

const PLACES = [1, 2];
const RULES = [
  '1、宝器有两种：<font color=#8bff70>宝器、战鼓</font>，品质从低到高依次分为<font color=#8bff70>绿、蓝、紫、橙、红</font>。',
  '2、强化：消耗器魂和铜钱进行强化，宝器品质越高可强化等级上限越高。',
  '3、精炼：消耗夜明珠、铜钱以及指定的宝器可进行精炼，宝器品质越高可精炼等级上限越高。',
  '4、强化大师属性：当武将已穿戴的2个宝物的<font color=#8bff70>强化等级</font>都达到指定的等级时，可激活强化大师属性。',
  '5、精炼大师属性：当武将已穿戴的2个宝物的<font color=#8bff70>精炼等级</font>都达到指定的等级时，可激活精炼大师属性。',
  '6、强化或精炼等级大于0级的宝器不可拿来当材料进行消耗。',
].join('\n');

type Leveled = Pick<ItemShowData, 'exattr'>;

/** The seals of heroes: which to wear, how they get better, and what both make of their hero. */
export class HeroSeals {
  /** The hero's masters when the last step was asked for. */
  private m_seal_last_streng_lev = 0;
  private m_seal_last_jl_lev = 0;
  /** What the windows show, and on which tab. */
  private m_seal_data: HeroGearEntry | null = null;
  private m_sealCultivate_ui_index = ESealWay.strengthen;
  private m_seal_ds_hero_id = 0;
  private m_seal_lev_up_ui_data: SealDsLevUpData | null = null;

  constructor(private readonly heroes: HeroCtrl) {}

  clear(): void {
    this.m_seal_last_streng_lev = this.m_seal_last_jl_lev = this.m_seal_ds_hero_id = 0;
    this.m_sealCultivate_ui_index = ESealWay.strengthen;
    this.m_seal_data = this.m_seal_lev_up_ui_data = null;
  }

  private levelOf({ exattr }: Leveled, way: ESealWay): number {
    const backpack = BackpackCtrl.getInstance();
    return way === ESealWay.strengthen ? backpack.getSealStrengLev(exattr) : backpack.getSealRefineLev(exattr);
  }

  // ---- What is worn, and what else there is

  getHeroPutOnSeal(slot: number): HeroGearEntry | null {
    return this.heroes.curHero?.seal_list.find(({ base_id }) => slotOf(base_id) === slot) ?? null;
  }

  private inBag(slot: number, realm: number): ItemShowData[] {
    const type = slot - equipTypeList.shenbing;
    return PropsCtrl.getInstance().findSealGoodsByGroupAndTypeAndRealm(PropsConst.ITEM_GROUP_22, type, realm);
  }

  /** All seals of a kingdom that fit a place, the best first. */
  getSealDataList(slot: number, realm: number, worn: HeroGearEntry | null): GearCandidate[] {
    const power = worn ? getSealBasePower(worn) : -1;
    return this.inBag(slot, realm)
      .map((seal) => ({ ...seal, showRed: (seal.power ?? 0) > power }))
      .sort((a, b) => (b.power ?? 0) - (a.power ?? 0));
  }

  /** The bag holds a better one for its place. */
  checkSealGhRed(worn: Pick<HeroGearEntry, 'base_id' | 'exattr'>): boolean {
    const realm = PropsCtrl.getInstance().getItemDataConfigByBaseId(worn.base_id)?.realm ?? 0;
    return this.inBag(slotOf(worn.base_id), realm).some((other) => getSealComparison(worn, other));
  }

  /** Something can be done for the seal of a place. */
  getSealRed(slot: number, realm: number, worn: HeroGearEntry | undefined): boolean {
    if (!worn) return this.inBag(slot, realm).length > 0;
    return (
      checkSealStrengLevUpRed(worn.base_id, this.levelOf(worn, ESealWay.strengthen)) ||
      checkSealJlUpRed(worn.base_id, this.levelOf(worn, ESealWay.refine)) ||
      this.checkSealGhRed(worn)
    );
  }

  getSealRedByHero({ seal_list, realm }: HeroRecord): boolean {
    return PLACES.some((place) =>
      this.getSealRed(
        equipTypeList.shenbing + place,
        realm,
        seal_list.find(({ pos }) => pos === place),
      ),
    );
  }

  // ---- Masters

  /** The lower level of two seals: an empty place counts as none. */
  private lowest(worn: readonly Leveled[], way: ESealWay): number {
    return worn.length < PLACES.length ? 0 : Math.min(...worn.map((seal) => this.levelOf(seal, way)));
  }

  /** By one of the player's own heroes. */
  wornBy(heroId: number): readonly HeroGearEntry[] {
    return this.heroes.getHeroDataByHeroId(heroId)?.seal_list ?? [];
  }

  /** What the wearer of these seals has mastered, whoever owns him. */
  mastersOf(worn: readonly Leveled[]): { strengthen: number; refine: number } {
    return {
      strengthen: getSealStrengDsLevBuyStrengLev(this.lowest(worn, ESealWay.strengthen)),
      refine: getSealJlDsLevBuyJlLev(this.lowest(worn, ESealWay.refine)),
    };
  }

  getHeroSealStrengDsLev(heroId: number): number {
    return this.mastersOf(this.wornBy(heroId)).strengthen;
  }

  getHeroSealJlDsLev(heroId: number): number {
    return this.mastersOf(this.wornBy(heroId)).refine;
  }

  private masterOf(heroId: number, way: ESealWay): number {
    return way === ESealWay.strengthen ? this.getHeroSealStrengDsLev(heroId) : this.getHeroSealJlDsLev(heroId);
  }

  /** What a master needs and gains; nothing beyond the last. */
  private masterRow(master: number, way: ESealWay): { level: number; attrs: ReturnType<typeof getSealStrengAttr> } | undefined {
    const table = ResMgr.getInstance().getTable(heroSealData);
    const strengthened = way === ESealWay.strengthen ? table?.['5'][master] : undefined;
    const refined = way === ESealWay.refine ? table?.['4'][master] : undefined;
    const row = strengthened ?? refined;
    return (
      row && {
        level: strengthened?.stren_lev ?? refined?.refine_lev ?? 0,
        attrs: AttrNameConst.GETATTRLISTBYATTR(row.attr, true),
      }
    );
  }

  // ---- Requests

  send20040(item_id: number): void {
    const hero_id = this.heroes.curHero?.id;
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20040, { hero_id, item_id });
    else GlobalCtrl.getInstance().showErrorMsg('请选择需要穿戴宝器的武将');
  }

  send20041(pos: number, heroId?: number): void {
    const hero_id = heroId || this.heroes.curHero?.id;
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20041, { hero_id, pos });
    else GlobalCtrl.getInstance().showErrorMsg('请选择需要脱下宝器的武将');
  }

  send20042(hero_id: number, pos: number): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S20042, { hero_id, pos })) return;
    this.m_seal_last_streng_lev = this.getHeroSealStrengDsLev(hero_id);
  }

  send20043(hero_id: number, pos: number): void {
    if (!NetMgr.getInstance().sendOnce(NProtoNum.S20043, { hero_id, pos })) return;
    this.m_seal_last_jl_lev = this.getHeroSealJlDsLev(hero_id);
  }

  /** A seal has got better: its window shows the next step. */
  raised(heroId: number, way: ESealWay): void {
    if (!this.heroes.getHeroDataByHeroId(heroId) || !this.m_seal_data) return;
    this.rosterCame();
    this.checkDsLevUp(heroId, way);
  }

  /** The open window shows the seal as its hero wears it now. */
  rosterCame(): void {
    const { m_seal_data: shown } = this;
    const worn = shown && this.heroes.getHeroDataByHeroId(shown.hero_id)?.seal_list.find(({ pos }) => pos === shown.pos);
    if (!worn) return;
    this.m_seal_data = worn;
    this.getSealCultivateUiByType(this.m_sealCultivate_ui_index);
  }

  checkDsLevUp(heroId: number, type: ESealWay): void {
    if (!this.heroes.getHeroDataByHeroId(heroId)) return;
    const lastLev = type === ESealWay.strengthen ? this.m_seal_last_streng_lev : this.m_seal_last_jl_lev;
    const curLev = this.masterOf(heroId, type);
    if (curLev === lastLev) return;
    const next = this.masterRow(curLev, type)?.attrs;
    const attr_list = (this.masterRow(lastLev, type)?.attrs ?? []).map(({ key, value: curValue }) => {
      const nextValue = next?.find((attr) => attr.key === key)?.value ?? curValue;
      return { key, curValue, nextValue, addValue: nextValue - curValue };
    });
    this.showDsLevUpUi({ lev: this.lowest(this.wornBy(heroId), type), lastLev, curLev, type, attr_list });
  }

  // ---- The window of one seal

  showHeroSealCultivate(seal: HeroGearEntry | null, tab: ESealWay): void {
    if (!seal) return;
    // One that lies open below forgets its seal as it closes.
    this.closeHeroSealCultivate();
    this.m_seal_data = seal;
    this.m_sealCultivate_ui_index = tab;
    this.heroes.openWith(ViewConst.heroSealCultivateUi, HeroConst.SHOW_SEAL_CULTIVATE_UI_TYPE, tab);
  }

  getSealCultivateUiByType(tab: ESealWay): void {
    const data = this.getSealCultivateUiData(this.m_seal_data, tab);
    if (!data) return;
    this.m_sealCultivate_ui_index = tab;
    this.heroes.sendEvent(HeroConst.SHOW_SEAL_CULTIVATE_UI_DATA, data);
  }

  getSealCultivateUiData(seal: HeroGearEntry | null, type = ESealWay.strengthen): SealCultivateUiData | undefined {
    const info = seal && getSealInfoDataByBaseId(seal.base_id);
    if (!info || !RoleCtrl.getInstance().getRoleInfo()) return undefined;
    const { base_id, hero_id, id } = seal;
    const lev = this.levelOf(seal, type);
    const max_lev = type === ESealWay.strengthen ? info.max_lev : info.max_refine_lev;
    const attrsAt = type === ESealWay.strengthen ? getSealStrengAttr : getSealJlAttr;
    const next = lev < max_lev ? attrsAt(base_id, lev + 1) : undefined;
    const attr_list = attrsAt(base_id, lev).map(({ key, value: curValue }): SealAttrStep => {
      const nextValue = next?.find((attr) => attr.key === key)?.value ?? 0;
      return { key, curValue, nextValue, isMax: !next, addValue: next ? nextValue - curValue : 0 };
    });
    return { base_id, hero_id, type, id, sealData: seal, max_lev, lev, attr_list, cost_list: this.costsOf(base_id, lev, type) };
  }

  private costsOf(baseId: number, level: number, way: ESealWay): SealCostEntry[] {
    const props = PropsCtrl.getInstance();
    const refining = way === ESealWay.refine ? getSealJlData(baseId, level) : null;
    const row = refining ?? (way === ESealWay.strengthen ? getSealLevUpData(baseId, level) : null);
    const plain = (refining?.needNumList ?? []).map(({ base_id, num }) => ({
      base_id,
      curNum: props.findSealGoodsNum(base_id),
      needNum: num,
    }));
    const others = (row?.loss_list ?? []).map(({ base_id, quantity }) => ({
      base_id,
      curNum: props.ownedNum(base_id),
      needNum: quantity,
    }));
    return [...plain, ...others];
  }

  clickSealCultivateWenHao(): void {
    TipsCtrl.getInstance().showStringTips({ str: RULES });
  }

  closeHeroSealCultivate(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroSealCultivateUi);
  }

  /** The window of the seal has closed. */
  forgetCultivated(): void {
    this.m_seal_data = null;
  }

  // ---- The window of the masters

  showHeroSealDsUi(heroId: number, tab: ESealWay): void {
    if (!heroId) return;
    this.m_seal_ds_hero_id = heroId;
    this.heroes.openWith(ViewConst.heroSealDsUi, HeroConst.SHOW_SEAL_DS_UI_TYPE, tab);
  }

  getSealDsUiByType(tab: ESealWay): void {
    const data = this.getSealDsUiData(this.m_seal_ds_hero_id, tab);
    if (data) this.heroes.sendEvent(HeroConst.SHOW_SEAL_DS_UI_DATA, data);
  }

  getSealDsUiData(hero_id: number, type = ESealWay.strengthen): SealDsUiData | undefined {
    const hero = this.heroes.getHeroDataByHeroId(hero_id);
    if (!hero) return undefined;
    const cur_ds_lev = this.masterOf(hero_id, type);
    const now = this.masterRow(cur_ds_lev, type);
    const next = this.masterRow(cur_ds_lev + 1, type);
    return {
      hero_id,
      type,
      cur_ds_lev,
      next_ds_lev: cur_ds_lev + 1,
      cur_target_lev: now?.level,
      cur_attr_list: now?.attrs ?? [],
      next_target_lev: next?.level,
      next_attr_list: next?.attrs,
      // At the top the bars are full.
      progressList: PLACES.map((pos) => this.progressOf(hero, pos, type, next?.level ?? now?.level ?? 0)),
    };
  }

  private progressOf(hero: HeroRecord, pos: number, type: ESealWay, goal: number): SealDsProgressEntry {
    const seal = hero.seal_list.find((worn) => worn.pos === pos) ?? null;
    const name = (seal && PropsCtrl.getInstance().getItemDataConfigByBaseId(seal.base_id)?.name) ?? '';
    return { cur_value: seal ? this.levelOf(seal, type) : 0, max_value: seal ? goal : 0, sealData: seal, name, type, pos };
  }

  closeHeroSealDsUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroSealDsUi);
  }

  showDsLevUpUi(data: SealDsLevUpData): void {
    this.m_seal_lev_up_ui_data = data;
    ViewMgr.getInstance().showView(ViewConst.heroSealDsLevUpUi, ['hero1.json'], () => this.exeAfterDsLevUpUi());
  }

  exeAfterDsLevUpUi(): void {
    if (this.m_seal_lev_up_ui_data) this.heroes.sendEvent(HeroConst.SHOW_SEAL_DS_LEV_UP_DATA, this.m_seal_lev_up_ui_data);
  }

  closeDsLevUpUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroSealDsLevUpUi);
  }
}
