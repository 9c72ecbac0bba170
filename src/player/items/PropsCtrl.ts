import { CtrlBase } from '../../core/CtrlBase';
import { getSealBasePower } from '../gear/sealAttributes';
import { IEquipAttrType } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { SHELF } from '../bag/BagStorages';
import type { ItemShowData } from '../bag/ItemShowData';
import type { Shelf } from '../bag/Shelf';
import type { AwardEntry, EquipSetTable, ItemDataConfig } from '../../common/tables/playerTables';
import { doors } from '../main/doors';
import { RoleCtrl } from '../role/RoleCtrl';
import { CURRENCIES, PropsConst, roleFieldOf } from './PropsConst';
import { PropsModel } from './PropsModel';
import { type RewardVo, rewardVo } from './RewardVo';

const DEFAULT_FRAME = 'sys_icon_djbg7';
const FRAMES: Readonly<Record<number, string>> = {
  1: 'sys_icon_djbg2',
  2: 'sys_icon_djbg3',
  3: 'sys_icon_djbg4',
  4: 'sys_icon_djbg5',
  5: 'sys_icon_djbg6',
  6: 'sys_icon_djbg8',
};
const TEXT_COLOURS: Readonly<Record<number, string>> = { 1: '#448822', 2: '#1c76c8', 3: '#ac60c0', 4: '#da720d', 5: '#ce4848' };

/** Gifts of which the player chooses one thing; of the second kind in any group the choices are heroes. */
const GIFT = { group: 2, choice: 3, heroChoice: 4 };

const countOf = (list: readonly ItemShowData[]): number => list.reduce((sum, { quantity }) => sum + quantity, 0);
const plainSeals = (list: readonly ItemShowData[]): number => {
  const backpack = BackpackCtrl.getInstance();
  return countOf(list.filter(({ exattr }) => !backpack.getSealStrengLev(exattr) && !backpack.getSealRefineLev(exattr)));
};
const plainWeapons = (list: readonly ItemShowData[]): number =>
  countOf(list.filter((goods) => !BackpackCtrl.getInstance().getShenBingStrengLev(goods)));
function weighed(seals: readonly ItemShowData[]): readonly ItemShowData[] {
  for (const seal of seals) seal.power = getSealBasePower(seal);
  return seals;
}

/** Knows all goods: the catalogue, what of it is in the bag, currencies, and the rewards of the tables. */
export class PropsCtrl extends CtrlBase<PropsModel> {
  protected override m_curModel = new PropsModel();

  // ---- Catalogue

  /** The row itself, shared by all: read it, never change it. */
  getItemDataConfigByBaseId(baseId: number): ItemDataConfig | undefined {
    return this.m_curModel.getItemDataConfigByBaseId(baseId);
  }

  findConfigGoodsByGroupAndType(group: number, type?: number | null): ItemDataConfig[] {
    return Object.entries(this.m_curModel.getItemDataConfig() ?? {})
      .filter(([, row]) => row.group === group && (type === undefined || type === null || row.type === type))
      .map(([baseId]) => this.getItemDataConfigByBaseId(Number(baseId))!);
  }

  getIsChoiceGift(baseId: number): boolean {
    const row = this.getItemDataConfigByBaseId(baseId);
    return row !== undefined && (row.type === GIFT.heroChoice || (row.group === GIFT.group && row.type === GIFT.choice));
  }

  // ---- What the bag holds

  private shelf(kind: string): Shelf {
    return BackpackCtrl.getInstance().shelf(kind);
  }

  findGoodsNum(baseId: number, bind?: number): number {
    const shelf = this.shelf(SHELF.goods(baseId));
    return bind === undefined ? shelf.ask(countOf) : countOf(shelf.list.filter((goods) => goods.bind === bind));
  }

  /** The id of the first such goods, 0 for none. */
  findGoodsId(baseId: number): number {
    return this.findGoodsByBaseId(baseId)[0]?.id ?? 0;
  }

  findGoodsByBaseId(baseId: number): ItemShowData[] {
    return this.shelf(SHELF.goods(baseId)).list;
  }

  findGoodsByGroupAndType(group: number, type?: number | null): ItemShowData[] {
    return this.shelf(SHELF.group(group, type)).list;
  }

  filterGoodsByGroupList(groups: readonly number[]): ItemShowData[] {
    return BackpackCtrl.getInstance()
      .getBackpackData()
      .filter(({ base_id }) => {
        const row = this.getItemDataConfigByBaseId(base_id);
        return row !== undefined && !groups.includes(row.group);
      });
  }

  /** Seals that nothing was spent on. */
  findSealGoodsNum(baseId: number): number {
    return this.shelf(SHELF.goods(baseId)).ask(plainSeals);
  }

  /** Divine weapons that nothing was spent on. */
  findShenBingGoodsNum(baseId: number): number {
    return this.shelf(SHELF.goods(baseId)).ask(plainWeapons);
  }

  /** Artifacts that nothing was spent on and that stand in no place, besides this one. */
  findGodAnimalNum(baseId: number, exceptId: number): number {
    const backpack = BackpackCtrl.getInstance();
    const isNew = ({ exattr }: ItemShowData) =>
      backpack.getItemExattrValueByKey(exattr, IEquipAttrType.ex_god_animal_streng) === 1 &&
      backpack.getItemExattrValueByKey(exattr, IEquipAttrType.ex_god_animal_star) === 0;
    const isMeant = (animal: ItemShowData) =>
      animal.base_id === baseId && animal.id !== exceptId && isNew(animal) && !doors.isArtifactPlaced?.(animal.id);
    return countOf(backpack.getGodAnimalData().filter(isMeant));
  }

  /** Seals of a kind and kingdom, each with its combat power as it is now. */
  findSealGoodsByGroupAndTypeAndRealm(group: number, type: number, realm: number): ItemShowData[] {
    return group === PropsConst.ITEM_GROUP_22 ? this.shelf(SHELF.seals(type, realm)).ask(weighed).slice() : [];
  }

  findSealGoodsByGroupAndTypeAndRealm2(group: number, type: number, realm: number): boolean {
    return this.findSealGoodsByGroupAndTypeAndRealm(group, type, realm).length > 0;
  }

  // ---- Pictures and colours by quality

  /** The frame of an item. */
  getQualityByColor(color: number): string {
    return FRAMES[color] ?? DEFAULT_FRAME;
  }

  /** The background of a hero's card; -1 is the back of one. */
  getHeroQualityByColor(color: number): string {
    if (color === -1) return 'sz_bg_kkp';
    return `sys_bg_wujiang${color >= 1 && color <= 7 ? color : 1}`;
  }

  getHeroSilkQualityByColor(color: number): string {
    return `wj_bg_jntb${color >= 1 && color <= 5 ? color + 1 : 1}`;
  }

  getPropsColorStr(color: number): string {
    return TEXT_COLOURS[color] ?? '#FFFFFF';
  }

  // ---- Sets of equipment

  getEquipSuitMapDataByBaseId(baseId: number): { suit_id: number } | null {
    return this.m_curModel.getEquipSuitMapData()?.[baseId] ?? null;
  }

  getEquipSuitBaseDataBySuitId(suitId: number): { name: string } | null {
    return this.m_curModel.getEquipSuitBaseData()?.[suitId] ?? null;
  }

  /** The bonuses of a set, those for few pieces first. */
  getEquipSuitAttrDataBySuitId(suitId: number): EquipSetTable['suitAttr'][string][] {
    return Object.values(this.m_curModel.getEquipSuitAttrData() ?? {})
      .filter((row) => row.suit_id === suitId)
      .sort((a, b) => a.num - b.num);
  }

  // ---- Rewards and currencies

  getRewardVo(reward: AwardEntry | string | undefined): RewardVo | null {
    return rewardVo(reward);
  }

  /** What the player has of goods or of a currency. */
  ownedNum(baseId: number): number {
    return roleFieldOf(baseId) ? this.getNumVlaueByMoneyBaseId(baseId) : this.findGoodsNum(baseId);
  }

  /** What the player has of a currency. */
  getNumVlaueByMoneyBaseId(baseId: number): number {
    const field = roleFieldOf(baseId);
    return Number((field && RoleCtrl.getInstance().getRoleInfo()?.[field]) ?? 0);
  }

  getMoneyNameByKey(label: string): string {
    return PropsConst.moneyTypeNameList[PropsConst.moneyTypeKeyList.indexOf(label)] ?? '';
  }

  getMoneyImgByMoneyBaseId(baseId: number): string {
    return CURRENCIES.find((currency) => currency.baseId === baseId)?.icon ?? '';
  }
}
