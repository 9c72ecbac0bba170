import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { SHELF } from '../bag/BagStorages';
import type { ItemShowData } from '../bag/ItemShowData';
import { HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroRecord } from '../heroes/HeroRecord';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { RoleCtrl } from '../role/RoleCtrl';
import { silkBagInfo, silkPlaceLevel } from './silkBags';
import { ESilkPage, type SilkChoiceEntry, type SilkPosEntry, type SilkSource } from './silkRecords';

const powerOf = (baseId: number): number => silkBagInfo(baseId)?.fc ?? 0;
const kindsOf = (goods: readonly ItemShowData[]): number[] => [...new Set(goods.map(({ base_id }) => base_id))];
const inBag = () => BackpackCtrl.getInstance().shelf(SHELF.group(PropsConst.ITEM_GROUP_5));

/** The silk bags of heroes: how many places they have, what fits there, and where to take it from. */
export class HeroSilks {
  /** The place for which another silk bag is chosen, and the page that was asked for last. */
  private silk_target_pos = 0;
  private page = ESilkPage.bag;

  constructor(private readonly heroes: HeroCtrl) {}

  listen(): void {
    this.heroes.addEventListener(HeroConst.GET_HERO_CHOICE_SILK_UI_DATA, this.getHeroChoiceSilkData, this);
  }

  clear(): void {
    this.silk_target_pos = 0;
    this.page = ESilkPage.bag;
  }

  // ---- Places

  /** All places that the role's level opens, and the next one. */
  getHeroSilkListByHeroData(hero: HeroRecord): SilkPosEntry[] {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return [];
    const places: SilkPosEntry[] = [];
    for (let pos = 1; pos <= HeroConst.HERO_SILK_MAX_NUM; pos++) {
      const openLev = silkPlaceLevel(pos);
      if (openLev > role.lev) return [...places, { pos, red: false, openLev }];
      const itemData = hero.jinnang_list.find((worn) => worn.pos === pos);
      places.push({ pos, itemData, red: this.checkCanPutOnSilk(hero, pos) });
    }
    return places;
  }

  /** No hero wears two of a kind, and some kinds are for certain heroes only. */
  getIsSyByHeroBaseIdAnySilkBaseId({ base_id, jinnang_list }: HeroRecord, silkBaseId: number): boolean {
    const info = silkBagInfo(silkBaseId);
    if (!info || jinnang_list.some((worn) => worn.base_id === silkBaseId)) return false;
    const wearers = Object.values(info.limit);
    return !wearers.length || wearers.some((id) => Number(id) === base_id);
  }

  /** The bag holds something more powerful for this place. */
  checkCanPutOnSilk(hero: HeroRecord, pos: number): boolean {
    if (hero.star < HeroConst.HERO_SILK_NEED_STAR) return false;
    const worn = hero.jinnang_list.find((piece) => piece.pos === pos);
    const power = worn ? powerOf(worn.base_id) : -1;
    return inBag()
      .ask(kindsOf)
      .some((id) => powerOf(id) > power && this.getIsSyByHeroBaseIdAnySilkBaseId(hero, id));
  }

  getSilkRed(hero: HeroRecord): boolean {
    return this.getHeroSilkListByHeroData(hero).some(({ red }) => red);
  }

  // ---- The choice of another silk bag

  /** For a place of the hero whose window is open. */
  openHeroChoiceSilkUi(pos: number): void {
    this.silk_target_pos = pos;
    ViewMgr.getInstance().showView(ViewConst.heroChoiceSilkUi);
  }

  closeHeroChoiceSilkUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.heroChoiceSilkUi);
  }

  /** The whole roster has come anew: what the open choice offers may be worn by now. */
  rosterCame(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.heroChoiceSilkUi)) this.getHeroChoiceSilkData(this.page);
  }

  private getHeroChoiceSilkData(page: ESilkPage): void {
    this.page = page;
    const hero = this.heroes.curHero;
    if (!hero) return;
    if (page === ESilkPage.worn) NetMgr.getInstance().sendMsg(NProtoNum.S20033, { hero_id: hero.id });
    else this.offer(hero, inBag().list, ({ id }) => ({ pageIndex: ESilkPage.bag, silk_id: id }));
  }

  scmd20033Handler({ list }: Received<20033>): void {
    const hero = this.heroes.curHero;
    // The player may have gone back to the bag meanwhile.
    if (!hero || this.page !== ESilkPage.worn) return;
    this.offer(hero, list, ({ hero_id, hero_name, pos }) => ({ pageIndex: ESilkPage.worn, hero_id, hero_name, silk_pos: pos }));
  }

  /** What the hero can use comes first, and of that the best. */
  private offer<Silk extends { base_id: number }>(
    hero: HeroRecord,
    silks: readonly Silk[],
    sourceOf: (silk: Silk) => SilkSource,
  ): void {
    const entries = silks.flatMap((silk): SilkChoiceEntry[] => {
      const info = silkBagInfo(silk.base_id);
      if (!info) return [];
      const entry = {
        ...sourceOf(silk),
        silk_base_id: silk.base_id,
        silk_desc: info.desc2,
        is_usable: this.getIsSyByHeroBaseIdAnySilkBaseId(hero, silk.base_id),
        target_id: hero.id,
        target_pos: this.silk_target_pos,
      };
      return [entry];
    });
    entries.sort((a, b) => Number(b.is_usable) - Number(a.is_usable) || b.silk_base_id - a.silk_base_id);
    this.heroes.sendEvent(HeroConst.SET_HERO_CHOICE_SILK_UI_DATA, entries);
  }

  /** Puts it on, from the bag or from its wearer. */
  take(entry: SilkChoiceEntry): void {
    const { target_id, target_pos } = entry;
    if (entry.pageIndex === ESilkPage.bag) {
      const request = { hero_id: target_id, pos: target_pos, item_id: entry.silk_id };
      NetMgr.getInstance().sendOnce(NProtoNum.S20030, request);
    } else {
      const from = { src_hero_id: entry.hero_id, src_pos: entry.silk_pos };
      NetMgr.getInstance().sendOnce(NProtoNum.S20032, { ...from, tar_hero_id: target_id, tar_pos: target_pos });
    }
  }

  send20031(hero_id: number, pos: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S20031, { hero_id, pos });
  }

  // ---- What there is

  openHeroSilkInfoUi({ jinnang_list }: HeroRecord): void {
    this.heroes.openWith(ViewConst.heroSilkInfoUi, HeroConst.SET_HERO_SILK_INFO_UI_DATA, jinnang_list);
  }

  openHeroSilkBookSystemUi(): void {
    ViewMgr.getInstance().showView(ViewConst.heroSilkBookSystemUi);
  }

  getSilkBookList(color: number): ItemDataConfig[] {
    return PropsCtrl.getInstance()
      .findConfigGoodsByGroupAndType(PropsConst.ITEM_GROUP_5)
      .filter((row) => row.color === color);
  }
}
