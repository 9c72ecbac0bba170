import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { oncePer } from '../../core/utils/oncePer';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Payload, SendSchemas } from '../../net/schema';
import type { AttrMap } from '../../common/tables/playerTables';
import type { ItemShowData } from '../bag/ItemShowData';
import { SHELF } from '../bag/BagStorages';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { type GearCandidate, type GearChoice, NHeroChoiceEquipUi } from './gearRecords';
import { equipTypeList, HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroGearEntry, HeroRecord } from '../heroes/HeroRecord';

const { itemType } = NHeroChoiceEquipUi;
/** The places of equipment; weapon and seals follow. */
const EQUIPMENT: readonly equipTypeList[] = [equipTypeList.wuqi, equipTypeList.yifu, equipTypeList.maozi, equipTypeList.xiezi];

/** The place where such goods are worn; 0 for all others. A divine weapon's place is known without them. */
export function getHeroEquipType(group: number, type: number): number {
  if (group === PropsConst.ITEM_GROUP_3) return EQUIPMENT.includes(type) ? type : 0;
  return group === PropsConst.ITEM_GROUP_22 && (type === 1 || type === 2) ? equipTypeList.shenbing + type : 0;
}

export const slotOf = (baseId: number): number => {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId);
  return row ? getHeroEquipType(row.group, row.type) : 0;
};

/** How many pieces of this one's set are worn. */
export function piecesOfSet({ base_id }: HeroGearEntry, worn: readonly HeroGearEntry[]): number {
  const setOf = (baseId: number) => PropsCtrl.getInstance().getEquipSuitMapDataByBaseId(baseId)?.suit_id;
  const own = setOf(base_id);
  return own === undefined ? 0 : worn.filter((piece) => setOf(piece.base_id) === own).length;
}

const powerOf = oncePer((attr: AttrMap) => GlobalCtrl.getInstance().getFighting(attr));
/** What equipment is worth. It has no levels, so its row says it all. */
export function equipPower(baseId: number): number {
  const attr = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.attr;
  return attr ? powerOf(attr) : 0;
}

const byPower = (list: readonly ItemShowData[]): ItemShowData[] => [...list].sort((a, b) => (b.power ?? 0) - (a.power ?? 0));
const best = (list: readonly ItemShowData[]): ItemShowData | undefined => byPower(list)[0];

/** What heroes wear: their equipment, and the window in which each kind of gear is changed. */
export class HeroGear {
  /** The last tap on one of both keys, while the pieces of an earlier one are still on their way. */
  private waiting: (() => void) | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  // ---- Equipment

  /** What the hero whose window is open wears in a place. */
  getHeroPutOnEquip(slot: number, hero = this.heroes.curHero): HeroGearEntry | null {
    return hero?.eqm_list.find(({ base_id }) => slotOf(base_id) === slot) ?? null;
  }

  /** The best piece of the bag for a place. */
  bestEquip(slot: number): ItemShowData | undefined {
    return BackpackCtrl.getInstance().shelf(SHELF.group(PropsConst.ITEM_GROUP_3, slot)).ask(best);
  }

  /** All that fits a place, the best first. */
  getEquipDataList(slot: number, worn: HeroGearEntry | null = null): GearCandidate[] {
    if (!EQUIPMENT.includes(slot)) return [];
    const power = worn ? equipPower(worn.base_id) : -1;
    const fitting = PropsCtrl.getInstance().findGoodsByGroupAndType(PropsConst.ITEM_GROUP_3, slot);
    return byPower(fitting).map((item) => ({ ...item, showRed: (item.power ?? 0) > power }));
  }

  /** A piece of the bag would make the hero stronger in this place. */
  isImprovable(slot: number, worn: HeroGearEntry | null): boolean {
    const candidate = this.bestEquip(slot);
    return candidate !== undefined && (!worn || (candidate.power ?? 0) > equipPower(worn.base_id));
  }

  getEquipRedByHero(hero: HeroRecord): boolean {
    return EQUIPMENT.some((slot) => this.isImprovable(slot, this.getHeroPutOnEquip(slot, hero)));
  }

  /** Puts on whatever is better than what the hero wears. */
  puOnEquipByHero(heroId: number): void {
    const hero = this.heroes.getHeroDataByHeroId(heroId);
    if (!hero || this.mustWait(() => this.puOnEquipByHero(heroId))) return;
    const slots = EQUIPMENT.filter((slot) => this.isImprovable(slot, this.getHeroPutOnEquip(slot, hero)));
    this.sendAll(
      NProtoNum.S20010,
      slots.map((slot) => ({ hero_id: hero.id, item_id: this.bestEquip(slot)!.id })),
    );
  }

  puDownEquipByHero(heroId: number): void {
    if (this.mustWait(() => this.puDownEquipByHero(heroId))) return;
    const worn = this.heroes.getHeroDataByHeroId(heroId)?.eqm_list ?? [];
    this.sendAll(
      NProtoNum.S20011,
      worn.map(({ id }) => ({ hero_id: heroId, eqm_id: id })),
    );
  }

  /** What a hero wears and what lies in the bag is known again when every piece has been answered. */
  private mustWait(act: () => void): boolean {
    const isBusy = this.isChanging;
    this.waiting = isBusy ? act : undefined;
    return isBusy;
  }

  private get isChanging(): boolean {
    const net = NetMgr.getInstance();
    return net.isAsked(NProtoNum.S20010) || net.isAsked(NProtoNum.S20011);
  }

  /** A piece has been put on or taken off, or the server wouldn't have it. */
  answered(): void {
    if (!this.isChanging) this.waiting?.();
  }

  private sendAll<Id extends 20010 | 20011>(id: Id, pieces: Payload<SendSchemas[Id]>[]): void {
    for (const piece of pieces) NetMgr.getInstance().sendMsg(id, piece);
  }

  /** Who is dressed or undressed: the hero whose window is open. */
  wearer(): number {
    const id = this.heroes.curHero?.id ?? 0;
    if (!id) GlobalCtrl.getInstance().showErrorMsg('请选择需要穿戴装备的武将');
    return id;
  }

  send20010(item_id: number): void {
    const hero_id = this.wearer();
    this.waiting = undefined;
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20010, { hero_id, item_id });
  }

  send20011(eqm_id: number): void {
    const hero_id = this.wearer();
    this.waiting = undefined;
    if (hero_id) NetMgr.getInstance().sendMsg(NProtoNum.S20011, { hero_id, eqm_id });
  }

  // ---- The choice of another piece

  private choiceOf(slot: number): GearChoice {
    const { curHero, weapons, seals } = this.heroes;
    if (slot === equipTypeList.shenbing) {
      const putOnData = weapons.getHeroPutOnShenBing();
      const own = curHero && weapons.getHeroShenBingBaseData(curHero.base_id);
      const equipList = own ? weapons.getShenBingDataList(own.weapon_id, putOnData) : [];
      return { putOnData, equipList, chioce_type: itemType.shenbing };
    }
    if (slot > equipTypeList.shenbing) {
      const putOnData = seals.getHeroPutOnSeal(slot);
      const equipList = curHero ? seals.getSealDataList(slot, curHero.realm, putOnData) : [];
      return { putOnData, equipList, chioce_type: slot === equipTypeList.seal1 ? itemType.seal1 : itemType.seal2 };
    }
    const putOnData = this.getHeroPutOnEquip(slot);
    return { putOnData, equipList: this.getEquipDataList(slot, putOnData), chioce_type: itemType.equip };
  }

  openHeroChoiceEquipUiFunc(slot: number): void {
    this.heroes.openWith(ViewConst.heroChoiceEquipUi, HeroConst.SET_HERO_CHOICE_EQUIP_UI_DATA, this.choiceOf(slot));
  }

  closeHeroChoiceEquipUiFunc(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroChoiceEquipUi);
  }
}
