import { FloatTipsConst, floatTipsModel } from '../../common/floatTips/floatTipsModel';
import type { ItemDropTip } from '../../common/floatTips/ItemDropTip';
import { CtrlBase } from '../../core/CtrlBase';
import type { EventName } from '../../core/event';
import { RedCtrl } from '../../core/RedCtrl';
import { IconsAhead } from '../../core/resources/IconsAhead';
import { ResMgr } from '../../core/resources/ResMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import type { Received } from '../../net/received';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Payload } from '../../net/schema';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { itemSchema } from '../../net/sharedSchemas';
import {
  type AwardGoods,
  type AwardPopupRequest,
  BackpackConst,
  EItemType,
  ENoticeKind,
  getAwardTipsType,
  type GiftSelectData,
  IEquipAttrType,
  type ItemTipRequest,
  sellGoodsType,
  storageTypeGroup,
} from './BackpackConst';
import { BackpackModel } from './BackpackModel';
import { BagRedDots } from './BagRedDots';
import { byBaseId, composableFirst, pageGoods } from './bagPages';
import { pickEquipment, type Sale } from './equipmentSale';
import { ERewardKind, HeldRewards } from './HeldRewards';
import type { ItemExattr, ItemShowData } from './ItemShowData';
import type { Shelf } from './Shelf';
import { Storage } from './Storage';

/** Using these changes nothing that the player would see: a line says that it worked. */
const SILENT_GROUPS = [19, 20, 21];
/** What the bag's window needs before it opens. */
const BAG_PICTURES = ['backpack/bb_bg_di0.jpg'];
/** The exchange jade; shown behind the other gains of a summons, together with the jade. */
const ZHI_HUAN_YU_ID = 1000130;

type ItemRecord = Payload<typeof itemSchema>;
/** What a hero wears is told with less. */
type PieceRecord = Partial<ItemRecord> & Pick<ItemRecord, 'id' | 'base_id' | 'pos' | 'exattr'>;

/** Where goods of the bag are looked for: by what they are, by their group, and by what of it they are. */
export const SHELF = {
  goods: (baseId: number) => `goods ${baseId}`,
  group: (group: number, type?: number | null) => `group ${group}${type === undefined || type === null ? '' : ` ${type}`}`,
  seals: (type: number, realm: number) => `seals ${type} ${realm}`,
};

function shelvesOf({ base_id }: ItemShowData): string[] {
  const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
  if (!row) return [SHELF.goods(base_id)];
  const { group, type, realm } = row;
  const shelves = [SHELF.goods(base_id), SHELF.group(group), SHELF.group(group, type)];
  return group === PropsConst.ITEM_GROUP_22 ? [...shelves, SHELF.seals(type, realm)] : shelves;
}

/** The bag: the server's storages, what the player does with goods, and the rewards that arrive. */
export class BackpackCtrl extends CtrlBase {
  private static gBackpackCtrl: BackpackCtrl | undefined;

  static getInstance(): BackpackCtrl {
    return (this.gBackpackCtrl ??= new BackpackCtrl());
  }

  protected override m_curModel = new BackpackModel();
  private readonly bag = new Storage((goods) => shelvesOf(goods));
  private readonly godAnimals = new Storage();
  private readonly redDots = new BagRedDots();
  private readonly held = new HeldRewards();
  /** Of all that lies in the bag. */
  private readonly icons = new IconsAhead();
  /** Equipment that the player is asked to agree to sell. */
  private sale: Sale | undefined;
  /** Goods whose use the server hasn't answered yet, with the quantity before. */
  private readonly inUse = new Map<number, number>();
  /** What the player chose of a gift is on its way: a second tap would open more gifts. */
  private isChoosing = false;

  override getCurlModel(): BackpackModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    this.onMessage(17000, this.scmd17000Handler);
    this.onMessage(17001, this.scmd17001Handler);
    this.onMessage(17002, this.scmd17002Handler);
    this.onMessage(17017, this.scmd17017Handler);
    this.onMessage(17021, this.scmd17021Handler);
    this.onMessage(17037, this.scmd17037Handler);
    this.onReply(17051, this.scmd17051Handler);
    this.onReply(17055, this.scmd17055Handler);
    this.onMessage(17099, this.scmd17099Handler);
  }

  override reqDataBeforeEnter(): void {
    this.send17000Msg(storageTypeGroup.backpack);
    this.send17000Msg(storageTypeGroup.godAnimal);
  }

  override clearCtrlState(): void {
    this.bag.clear();
    this.godAnimals.clear();
    this.redDots.rebuild([]);
    this.held.clear();
    this.icons.clear();
    this.forgetRequests();
    this.sale = undefined;
  }

  private forgetRequests(): void {
    this.inUse.clear();
    this.isChoosing = false;
  }

  // ---- Storages

  send17000Msg(storagetype: storageTypeGroup): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S17000, { storagetype });
  }

  private storageOf(type: number): Storage | undefined {
    if (type === storageTypeGroup.backpack) return this.bag;
    return type === storageTypeGroup.godAnimal ? this.godAnimals : undefined;
  }

  scmd17000Handler(data: Received<17000>): void {
    const storage = data && this.storageOf(data.storagetype);
    if (!storage) return;
    storage.clear();
    for (const item of data.items) if (this.rowOf(item)) storage.add(this.getItemShowData(item));
    if (storage !== this.bag) {
      this.sendEvent(BackpackConst.GOD_ANIMAL_BAG_UPDATE);
      return;
    }
    // After a lost connection nobody answers what was asked before.
    this.forgetRequests();
    this.sendEvent(BackpackConst.BACKPACK_UPDATE);
    this.updateRedTiShi();
    this.loadAhead();
  }

  scmd17001Handler(data: Received<17001>): void {
    const storage = data && this.storageOf(data.storagetype);
    if (!storage) return;
    const changed = data.items.filter((item) => this.rowOf(item)).map((item) => this.putItem(storage, item));
    if (storage !== this.bag) {
      this.sendEvent(BackpackConst.GOD_ANIMAL_BAG_UPDATE_ITEM, data);
      return;
    }
    this.sendEvent(BackpackConst.BACKPACK_UPDATE_ITEM, data);
    this.loadIcons(changed);
    for (const goods of changed) this.redDots.update(goods);
    this.redDotsChanged();
    for (const { id, quantity } of changed) if (quantity < (this.inUse.get(id) ?? 0)) this.confirmUse(id);
  }

  scmd17002Handler(data: Received<17002>): void {
    const storage = this.storageOf(data.storagetype);
    for (const { id } of data.items) {
      storage?.remove(id);
      if (storage === this.bag) this.redDots.remove(id);
    }
    if (storage === this.bag) this.sendEvent(BackpackConst.BACKPACK_DELETE_ITEM, data);
    else if (storage) this.sendEvent(BackpackConst.GOD_ANIMAL_BAG_DELETE_ITEM, data);
    this.redDotsChanged();
    if (storage === this.bag) for (const { id } of data.items) if (this.inUse.has(id)) this.confirmUse(id);
  }

  /** The bag stands there complete when it opens, on a slow line, too. */
  private loadAhead(): void {
    ResMgr.getInstance().loadUiUrlRes('bag ahead', BAG_PICTURES, () => {});
    // The page on which it opens comes first.
    this.loadIcons(this.getGoodsByType(EItemType.item));
    this.loadIcons(this.bag.list);
  }

  private loadIcons(list: readonly ItemShowData[]): void {
    for (const goods of list) this.icons.add(`item/${this.rowOf(goods)!.icon}.png`);
  }

  private rowOf({ base_id }: { base_id: number }): ItemDataConfig | undefined {
    return PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
  }

  /** Changes the record that views may hold, or adds a new one. */
  private putItem(storage: Storage, item: ItemRecord): ItemShowData {
    const known = storage.find(item.id);
    const goods = this.getItemShowData(item);
    if (known) {
      Object.assign(known, goods, { old_id: known.old_id });
      storage.changed(known);
      return known;
    }
    storage.add(goods);
    return goods;
  }

  /** Goods as the server tells them, or a piece that a hero wears. */
  getItemShowData(piece: PieceRecord): ItemShowData {
    const { id, old_id = 0, pos, base_id, bind = 0, quantity = 1, lev = 0, color = 0, exattr } = piece;
    const goods: ItemShowData = {
      id,
      old_id,
      pos,
      base_id,
      bind,
      quantity,
      lev,
      color,
      exattr: exattr.map(({ type, target, value, desc }) => ({ type, target, value, desc })),
    };
    const row = this.rowOf(goods);
    if (row?.group === PropsConst.ITEM_GROUP_3) goods.power = GlobalCtrl.getInstance().getFighting(row.attr);
    return goods;
  }

  /** The list itself: it changes with the bag. */
  getBackpackData(): readonly ItemShowData[] {
    return this.bag.list;
  }

  /** The goods of one kind, by a name of `SHELF`. */
  shelf(kind: string): Shelf {
    return this.bag.shelf(kind);
  }

  getGodAnimalData(): readonly ItemShowData[] {
    return this.godAnimals.list;
  }

  GetItemById(id: number): ItemShowData | null {
    return this.bag.find(id) ?? null;
  }

  GetGodAnimalById(id: number): ItemShowData | null {
    return this.godAnimals.find(id) ?? null;
  }

  // ---- What a piece has been made into

  getItemExattrValueByKey(exattr: readonly ItemExattr[] | undefined, type: IEquipAttrType): number {
    return exattr?.findLast((extra) => extra.type === type)?.value ?? 0;
  }

  getShenBingStrengLev(goods: { exattr?: readonly ItemExattr[] } | undefined): number {
    return this.getItemExattrValueByKey(goods?.exattr, IEquipAttrType.ex_hero_weapon_stren);
  }

  getSealStrengLev(exattr: readonly ItemExattr[] | undefined): number {
    return this.getItemExattrValueByKey(exattr, IEquipAttrType.ex_hero_seal_stren);
  }

  getSealRefineLev(exattr: readonly ItemExattr[] | undefined): number {
    return this.getItemExattrValueByKey(exattr, IEquipAttrType.ex_hero_seal_refine);
  }

  /** How many fragments make what; nothing for goods that aren't fragments. */
  getHeroCombDataByBaseId(baseId: number): { num: number; hero_id?: number; god_animal_id?: number } | undefined {
    const group = this.rowOf({ base_id: baseId })?.group;
    if (group === PropsConst.ITEM_GROUP_4) return this.m_curModel.getHeroCombData()[baseId];
    return group === PropsConst.ITEM_GROUP_14 ? this.m_curModel.getGodAnimalCombData()[baseId] : undefined;
  }

  // ---- Pages of the bag

  getGoodsByType(page: EItemType): ItemShowData[] {
    return pageGoods(page);
  }

  /** Sorts the list itself. */
  getListByEquipSort(list: ItemShowData[]): ItemShowData[] {
    return byBaseId(list);
  }

  getListByDebrisSort(list: readonly ItemShowData[]): ItemShowData[] {
    return composableFirst(list);
  }

  compare(field: string) {
    return CommonUtils.compare(field);
  }

  /** Sends the page's cells to whoever shows them. */
  selectBagType(page: EItemType): void {
    const cells: (ItemShowData | [])[] = this.getGoodsByType(page);
    while (cells.length < BackpackConst.MAX_GRID_NUM) cells.push([]);
    this.sendEvent(BackpackConst.SHOW_GOODS_ITEM, cells, page);
  }

  updateBagItemView(page: EItemType): void {
    this.selectBagType(page);
  }

  updateRedTiShi(): void {
    this.redDots.rebuild(this.bag.list);
    this.redDotsChanged();
  }

  private redDotsChanged(): void {
    const isRed = RedCtrl.getInstance().getRedDotIsShow(BackpackConst.BACKPACK_SYSTEM_RED_MAIN);
    MainCtrl.getInstance().setFuncRedPointVisible(funcGroup.bag, isRed);
    this.sendEvent(BackpackConst.BACKPACK_SYSTEM_RED_CHANGE);
  }

  openBackpackFunc(_page: EItemType = EItemType.item): void {
    ViewMgr.getInstance().showView(ViewConst.backpackSystemUi, BAG_PICTURES);
  }

  exeAfterBackpacSystemUi(): void {
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.backpackSystemUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.bag);
    this.selectBagType(EItemType.item);
  }

  // ---- Using

  useGoods(baseId: number, id: number, quantity: number): void {
    if (PropsCtrl.getInstance().getIsChoiceGift(baseId)) {
      this.openGiftSelectUi(this.getIGiftData(id, baseId));
      return;
    }
    const isSilent = SILENT_GROUPS.includes(this.rowOf({ base_id: baseId })?.group ?? 0);
    if (isSilent) this.inUse.set(id, this.GetItemById(id)?.quantity ?? 0);
    NetMgr.getInstance().sendMsg(NProtoNum.S17008, { id, quantity });
  }

  private confirmUse(id: number): void {
    this.inUse.delete(id);
    GlobalCtrl.getInstance().showErrorMsg('使用成功');
  }

  getIGiftData(id: number, baseId: number): GiftSelectData | null {
    const row = this.rowOf({ base_id: baseId });
    if (!row) return null;
    const choices = Object.values(row.select_items || {});
    return {
      id,
      base_id: baseId,
      base_data: row,
      num: this.GetItemById(id)?.quantity ?? 0,
      is_show_realm: row.type === 4,
      goods_list: choices.map(({ item_id: base_id, bind, num }) => ({ base_id, base_data: this.rowOf({ base_id }), bind, num })),
    };
  }

  /** Opens this many gifts and takes the same choice of each. */
  send17037(id: number, selectId: number, num: number): void {
    if (this.isChoosing) return;
    this.isChoosing = true;
    NetMgr.getInstance().sendMsg(NProtoNum.S17037, { id, select_id: selectId, num });
  }

  scmd17037Handler(data: Received<17037>): void {
    const isAwaited = this.isChoosing;
    this.isChoosing = false;
    if (data.res === 0) GlobalCtrl.getInstance().showErrorMsg(data.code);
    // Meanwhile the player may have opened another gift.
    else if (isAwaited) this.closeGiftSelectUi();
  }

  scmd17099Handler(data: Received<17099>): void {
    this.forgetRequests();
    if (data) GlobalCtrl.getInstance().showErrorMsg(data.code);
  }

  // ---- Selling

  sendSellGoods(type: sellGoodsType, list: readonly { id: number; quantity: number }[]): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S17017, { type, list: list.map(({ id, quantity }) => ({ id, quantity })) });
  }

  /** Asks the player whether the equipment of these colours and stars may be sold. */
  openSellAlertUi(colors: readonly number[], stars: readonly number[]): void {
    const sale = pickEquipment(colors, stars);
    this.sale = sale.summary.num ? sale : undefined;
    if (!this.sale) {
      GlobalCtrl.getInstance().showErrorMsg('没有符合要求的装备');
      return;
    }
    this.closeSellSettingUi();
    this.openDialog(ViewConst.backpackSellAlertUi, BackpackConst.SHOW_EQUIP_SELL_ALERT_UI_DATA, sale.summary);
  }

  clickSellEquipOkBtn(): void {
    if (!this.sale) return;
    this.sendSellGoods(sellGoodsType.backpack, this.sale.goods);
    this.sale = undefined;
    this.closeSellAlertUi();
  }

  scmd17017Handler(): void {
    this.closeSellSettingUi();
    this.closeSellAlertUi();
  }

  // ---- Composing

  send17051(fragmentId: number, num: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S17051, { id: fragmentId, num });
  }

  scmd17051Handler(data: Received<17051>): void {
    this.showAwardGoodsUi(data.ids.map(({ base_id }) => ({ base_id, is_hero: true })));
  }

  send17055(fragmentId: number, num: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S17055, { pieces_bid: fragmentId, num });
  }

  scmd17055Handler(): void {
    this.showCombEndReward();
  }

  // ---- Dialogs

  private openDialog<Event extends EventName>(viewId: string, event: Event, ...values: Event['tells']): void {
    ViewMgr.getInstance().showView(viewId, [], () => this.sendEvent(event, ...values));
  }

  private closeDialog(viewId: string): void {
    ViewMgr.getInstance().closeView(viewId);
  }

  /** An empty list in place of the goods shows the catalogue's row alone. */
  showItemTips(itemdata: ItemTipRequest['itemdata'] | undefined, row?: ItemDataConfig, isOpenGetWay = false): void {
    if (!itemdata || (Array.isArray(itemdata) && !row)) return;
    const request: ItemTipRequest = { itemdata, base_data: row, is_open_getWay: isOpenGetWay };
    this.openDialog(ViewConst.backpackNormalItemTips, BackpackConst.BACKPACK_SET_ITEM_NORMAL_TIPS, request);
  }

  closeNormalTips(): void {
    this.closeDialog(ViewConst.backpackNormalItemTips);
  }

  showBatchUseUi(goods: ItemShowData): void {
    this.openDialog(ViewConst.backpackBatchUseUi, BackpackConst.BACKPACK_BATCH_USE_SET_DATA, goods);
  }

  closeBatchUseUi(): void {
    this.closeDialog(ViewConst.backpackBatchUseUi);
  }

  openSellGoodsUi(goods: ItemShowData): void {
    this.openDialog(ViewConst.backpackSellGoodsUi, BackpackConst.BACKPACK_SET_SELL_DATA, goods);
  }

  closeSellGoodsUi(): void {
    this.closeDialog(ViewConst.backpackSellGoodsUi);
  }

  openSellSettingUi(): void {
    ViewMgr.getInstance().showView(ViewConst.backpackSellSettingUi);
  }

  closeSellSettingUi(): void {
    this.closeDialog(ViewConst.backpackSellSettingUi);
  }

  closeSellAlertUi(): void {
    this.closeDialog(ViewConst.backpackSellAlertUi);
  }

  openGiftSelectUi(gift: GiftSelectData | null): void {
    if (!gift) return;
    this.isChoosing = false;
    this.openDialog(ViewConst.backpackGiftSelectUi, BackpackConst.SHOW_GIFT_SELECT_UI_DATA, gift);
  }

  closeGiftSelectUi(): void {
    this.closeDialog(ViewConst.backpackGiftSelectUi);
  }

  showBackpackDebrisTips(fragment: ItemShowData | AwardGoods | [] | undefined): void {
    if (!fragment || Array.isArray(fragment)) return;
    this.openDialog(ViewConst.backpackDebrisTipsUi, BackpackConst.BACKPACK_SET_DEBRIS_TIPS, fragment);
  }

  closeBackpackDebrisTips(): void {
    this.closeDialog(ViewConst.backpackDebrisTipsUi);
  }

  showDebrisCompoundUi(fragment: ItemShowData | AwardGoods | [] | undefined): void {
    if (!fragment || Array.isArray(fragment)) return;
    this.openDialog(ViewConst.backpackDebrisCompoundUi, BackpackConst.BACKPACK_SET_DEBRIS_COMPOUND_TIPS, fragment);
  }

  closeDebrisCompoundUi(): void {
    this.closeDialog(ViewConst.backpackDebrisCompoundUi);
  }

  // ---- Rewards

  scmd17021Handler({ notice_type: kind, list }: Received<17021>): void {
    if (this.held.hold(kind, list)) return;
    if (kind === ENoticeKind.drops || kind === ENoticeKind.dropsAndPopup) this.dropGoods(list);
    if ([ENoticeKind.popup, ENoticeKind.dropsAndPopup, ENoticeKind.popupToo].includes(kind)) this.showAwardGoodsUi(list);
  }

  private dropGoods(list: readonly { base_id: number; num: number }[]): void {
    for (const { base_id, num } of list) {
      const propsVo = this.rowOf({ base_id });
      if (propsVo) ViewMgr.getInstance().showTips({ base_id, count: num, propsVo } satisfies ItemDropTip);
    }
  }

  showFloatTips(drop: ItemDropTip): void {
    floatTipsModel.sendEvent(FloatTipsConst.ITEM_FLOAT_TIPS_EVT, drop);
  }

  /** Shows a list in the reward popup; one that is open starts again with it. */
  showAwardGoodsUi(goodsList: readonly AwardGoods[], type = getAwardTipsType.normal): void {
    const views = ViewMgr.getInstance();
    const request: AwardPopupRequest = { goodsList, type, is_again: views.viewIsVisible(ViewConst.backpackGetAwardTipsUi) };
    this.openDialog(ViewConst.backpackGetAwardTipsUi, BackpackConst.SHOW_ARWARD_GOODS_UI, request);
  }

  closeGetAwardUi(): void {
    this.closeDialog(ViewConst.backpackGetAwardTipsUi);
  }

  private showHeld(kind: ERewardKind): void {
    const list = this.held.take(kind);
    if (list) this.showAwardGoodsUi(list);
  }

  showFightEndReward(): void {
    this.showHeld(ERewardKind.fight);
  }

  getRealFightReward(): AwardGoods[] | null {
    return this.held.get(ERewardKind.fight);
  }

  clearFightReward(): void {
    this.held.take(ERewardKind.fight);
  }

  showGenerEffectEndReward(): void {
    const list = this.held.take(ERewardKind.summon);
    if (!list) return;
    const isExtra = ({ base_id }: AwardGoods) => base_id === ZHI_HUAN_YU_ID || base_id === PropsConst.BASE_ID_JADE;
    this.showAwardGoodsUi([...list.filter((goods) => !isExtra(goods)), ...list.filter(isExtra)], getAwardTipsType.general);
  }

  showHeroResolveReward(): void {
    this.showHeld(ERewardKind.resolve);
  }

  showCombEndReward(): void {
    this.showHeld(ERewardKind.compose);
  }

  showTreasureEndReward(): void {
    this.showHeld(ERewardKind.treasure);
  }

  getEndlessFightReward(): AwardGoods[] | null {
    return this.held.get(ERewardKind.endless);
  }

  clearEndlessFightReward(): void {
    this.held.take(ERewardKind.endless);
  }

  showMidAutumnEndReward(): void {
    this.showHeld(ERewardKind.festival);
  }

  showAdventureReward(): void {
    this.showHeld(ERewardKind.adventure);
  }
}
