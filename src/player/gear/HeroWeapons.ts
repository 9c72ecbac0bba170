import type { WeaponLevelRow, WeaponTable } from '../../common/tables/heroTables';
import { heroWeaponData } from '../../common/tables/heroTables';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { SHELF } from '../bag/BagStorages';
import type { ItemShowData } from '../bag/ItemShowData';
import { PropsCtrl } from '../items/PropsCtrl';
import { type RewardVo, rewardsIn } from '../items/RewardVo';
import { RoleCtrl } from '../role/RoleCtrl';
import type { ShenBingTipsData } from '../tips/tipRecords';
import { getHeroShenBingAttrList, weaponTalents } from './divineWeapons';
import type { GearCandidate, WeaponPreviewRow } from './gearRecords';
import { HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroRecord } from '../heroes/HeroRecord';

const { HERO_SHEN_BING_MAX_LEV: TOP, HERO_SHEN_BING_OMNIPOTENT: ANY_WEAPON } = HeroConst;
/** Levels between two talents. */
const TALENT_STEP = 5;
const LEVEL_ROW = 999;

const levelOf = (weapon: Pick<ItemShowData, 'exattr'> | null | undefined): number =>
  BackpackCtrl.getInstance().getShenBingStrengLev(weapon ?? undefined);
const highest = (list: readonly ItemShowData[]): number => Math.max(-1, ...list.map(levelOf));

/** The divine weapons of heroes: who has one, what its next level brings and costs, and what a weapon returns. */
export class HeroWeapons {
  /** The player doesn't want to be asked any more whether other weapons may take the place of copies. */
  notTips = false;
  private strengthened: ShenBingTipsData | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  clear(): void {
    this.notTips = false;
    this.strengthened = undefined;
  }

  // ---- Tables

  private get table(): WeaponTable | undefined {
    return ResMgr.getInstance().getTable(heroWeaponData);
  }

  getHeroShenBingBaseData(heroBaseId: number): WeaponTable['base_info'][string] | undefined {
    return this.table?.base_info[heroBaseId];
  }

  getHeroShenBingStrengthenData(level: number): WeaponLevelRow | undefined {
    return this.table?.strengthen[level];
  }

  /** Whose weapon this is. */
  getHeroBaseIdByShenBingBaseId(weaponId: number): number | null {
    const [heroId] = Object.entries(this.table?.base_info ?? {}).find(([, { weapon_id }]) => weapon_id === weaponId) ?? [];
    return heroId === undefined ? null : Number(heroId);
  }

  // ---- What is worn, and what else there is

  /** The weapon of the hero whose window is open, as if it lay in the bag. */
  getHeroPutOnShenBing(hero = this.heroes.curHero): ItemShowData | null {
    const [worn] = hero?.weapon_list ?? [];
    return worn ? BackpackCtrl.getInstance().getItemShowData(worn) : null;
  }

  /** The copies in the bag, the highest level first. */
  getShenBingDataList(weaponId: number, worn: ItemShowData | null): GearCandidate[] {
    const level = worn ? levelOf(worn) : -1;
    return PropsCtrl.getInstance()
      .findGoodsByBaseId(weaponId)
      .map((copy) => ({ ...copy, showRed: levelOf(copy) > level }))
      .sort((a, b) => levelOf(b) - levelOf(a));
  }

  // ---- The next level

  getShenBingStrengPreviewData(weaponId: number, level: number, needEffect: boolean): WeaponPreviewRow[] {
    const hasNext = this.getHeroShenBingStrengthenData(level + 1) !== undefined;
    const next = getHeroShenBingAttrList(weaponId, level + 1);
    const rows = [
      { key: LEVEL_ROW, curValue: level, nextValue: hasNext ? level + 1 : 0 },
      ...getHeroShenBingAttrList(weaponId, level).map(({ key, value }, i) => ({
        key,
        curValue: value,
        nextValue: hasNext ? next[i].value : 0,
      })),
    ];
    return rows.map((row, itemIndex) => ({ ...row, itemIndex, needEffect }));
  }

  /** Copies of the weapon first, then the rest; nothing beyond the last level. */
  getShenBingStrengCostList(weaponId: number, level: number): RewardVo[] | undefined {
    const row = this.getHeroShenBingStrengthenData(level);
    if (!row) return undefined;
    const copies = row.num ? [{ base_id: weaponId, bind: 0, quantity: row.num }] : [];
    return [...copies, ...rewardsIn(row.loss)];
  }

  getShenBingBackGoodsList(_weaponId: number, level: number): readonly RewardVo[] | undefined {
    const row = this.getHeroShenBingStrengthenData(level);
    return row && rewardsIn(row.back);
  }

  getNextShenBingTalentInfoData(weaponId: number, level: number): { desc: string } | null {
    return weaponTalents(weaponId).find(({ lev }) => lev > level && lev <= level + TALENT_STEP) ?? null;
  }

  // ---- Red dots

  getShenBingRed(hero: HeroRecord | undefined): boolean {
    const own = hero && this.getHeroShenBingBaseData(hero.base_id);
    if (!own || hero.star < own.need_star) return false;
    const [worn] = hero.weapon_list;
    if (!worn) return BackpackCtrl.getInstance().shelf(SHELF.goods(own.weapon_id)).ask(highest) >= 0;
    return this.getShenBingChangeRed(worn, levelOf(worn)) || this.getShenBingStrengRed(worn, levelOf(worn));
  }

  /** The bag holds a better copy. */
  getShenBingChangeRed(worn: Pick<ItemShowData, 'base_id'> | null, level: number): boolean {
    return worn !== null && BackpackCtrl.getInstance().shelf(SHELF.goods(worn.base_id)).ask(highest) > level;
  }

  /** The next level can be paid. */
  getShenBingStrengRed(worn: Pick<ItemShowData, 'base_id'> | null, level: number): boolean {
    const row = level < TOP && worn ? this.getHeroShenBingStrengthenData(level) : undefined;
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!row || !role) return false;
    const props = PropsCtrl.getInstance();
    const copies = props.findShenBingGoodsNum(worn!.base_id) + props.findShenBingGoodsNum(ANY_WEAPON);
    return copies >= row.num && Object.values(row.loss || {}).every(({ num = 0 }) => role.coin >= num);
  }

  /** A hero of the main line-up could do with more copies of this weapon. */
  getWeaponeHeroStatusById(weaponId: number): boolean {
    const heroId = this.getHeroBaseIdByShenBingBaseId(weaponId);
    const hero = this.heroes.mainSzHeroList.find(({ base_id }) => base_id === heroId);
    if (!hero) return false;
    return !hero.weapon_list.length || levelOf(hero.weapon_list[0]) < TOP;
  }

  // ---- Requests

  send20020(item_id: number): void {
    const hero_id = this.heroes.gear.wearer();
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20020, { hero_id, item_id });
  }

  send20021(pos: number): void {
    const hero_id = this.heroes.gear.wearer();
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20021, { hero_id, pos });
  }

  send20022(pos: number): void {
    const hero_id = this.heroes.curHero?.id;
    if (hero_id) NetMgr.getInstance().sendOnce(NProtoNum.S20022, { hero_id, pos });
  }

  scmd20022Handler({ hero_id }: Received<20022>): void {
    this.closeShenBingCostAlertUi();
    const [worn] = this.heroes.getHeroDataByHeroId(hero_id)?.weapon_list ?? [];
    if (worn) this.heroes.sendEvent(HeroConst.BACK_20022_DATA, levelOf(worn), hero_id);
  }

  /** The open window shows the weapon as its hero wears it now. */
  rosterCame(): void {
    const { strengthened: shown } = this;
    const worn = shown && this.heroes.getHeroDataByHeroId(shown.hero_id)?.weapon_list[0];
    if (!shown?.itemShowData || !worn) return;
    this.strengthened = { ...shown, itemShowData: { ...shown.itemShowData, exattr: worn.exattr } };
    this.exeAfterSBStrengthenUi();
  }

  send20023(id: number): void {
    if (id) NetMgr.getInstance().sendOnce(NProtoNum.S20023, { list: [{ id, num: 1 }] });
  }

  // ---- Windows

  openShenBingStrengthenUi(record: ShenBingTipsData): void {
    this.strengthened = record;
    ViewMgr.getInstance().showView(ViewConst.shenBingStrengthenUi, ['hero1.json', 'backpack.json'], () =>
      this.exeAfterSBStrengthenUi(),
    );
  }

  exeAfterSBStrengthenUi(): void {
    if (this.strengthened) this.heroes.sendEvent(HeroConst.SET_SHENBING_STRENGTHEN_UI_DATA, this.strengthened);
  }

  closeShenBingStrengthenUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.shenBingStrengthenUi);
  }

  /** Asks whether weapons of any hero may take the place of missing copies. */
  openShenBingCostAlertUi(base_id: number, needNum: number, pos: number): void {
    const shortage = { base_id, needNum, pos };
    this.heroes.openWith(ViewConst.shenBingCostAlertUi, HeroConst.SET_SHENBING_COST_ALERT_UI_DATA, shortage);
  }

  closeShenBingCostAlertUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.shenBingCostAlertUi);
  }

  openShenBingResolvetUi(weapon: ItemShowData | null): void {
    if (weapon) this.heroes.openWith(ViewConst.shenBingResolveUi, HeroConst.SET_SHENBING_RESOLVE_UI_DATA, weapon);
  }

  closeShenBingResolvetUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.shenBingResolveUi);
  }
}
