import type { ItemDataConfig } from '../../common/tables/playerTables';
import { FloatTipsConst, floatTipsModel } from '../../common/floatTips/floatTipsModel';
import type { ItemDropTip } from '../../common/floatTips/ItemDropTip';
import { CtrlBase } from '../../core/CtrlBase';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import {
  type AwardGoods,
  type AwardPopupRequest,
  BackpackConst,
  BAG_PICTURES,
  EItemType,
  ENoticeKind,
  getAwardTipsType,
  type GiftSelectData,
  IEquipAttrType,
  type ItemTipRequest,
  type sellGoodsType,
  storageTypeGroup,
} from './BackpackConst';
import { BackpackModel } from './BackpackModel';
import { byBaseId, composableFirst, pageGoods } from './bagPages';
import { BagStorages } from './BagStorages';
import { BulkSale } from './BulkSale';
import { GoodsUse } from './GoodsUse';
import { ERewardKind, HeldRewards } from './HeldRewards';
import { type ItemExattr, type ItemShowData, itemShowData, type PieceRecord } from './ItemShowData';
import type { Shelf } from './Shelf';

/** The exchange jade; shown behind the other gains of a summons, together with the jade. */
const ZHI_HUAN_YU_ID = 1000130;

/** The bag: what the player owns, what he does with it, and the rewards that arrive. */
export class BackpackCtrl extends CtrlBase<BackpackModel> {
  protected override m_curModel = new BackpackModel();
  readonly storages = new BagStorages(this);
  private readonly use = new GoodsUse(this);
  private readonly sale = new BulkSale(this);
  private readonly held = new HeldRewards();
  /** Nobody has seen them yet: they came in the middle of a fight or a story. */
  private waiting: AwardGoods[] = [];
  /** What the popup has shown last. */
  private shown: readonly AwardGoods[] = [];
  /** From the return after an outage until the bag has come: first the player hears what he was given meanwhile. */
  private isCatchingUp = false;

  override registerNetListener(): void {
    const { storages, use } = this;
    this.onMessage(17000, (all) => {
      this.isCatchingUp = false;
      storages.scmd17000Handler(all);
    });
    this.onMessage(17001, (changes) => storages.scmd17001Handler(changes));
    this.onMessage(17002, (deleted) => storages.scmd17002Handler(deleted));
    this.onMessage(17017, this.scmd17017Handler);
    this.onMessage(17021, this.scmd17021Handler);
    this.onMessage(17037, (reply) => use.scmd17037Handler(reply));
    this.onReply(17051, this.scmd17051Handler);
    this.onReply(17055, this.scmd17055Handler);
    this.onMessage(17099, (refusal) => use.scmd17099Handler(refusal));
    use.listen();
  }

  override reqDataBeforeEnter(): void {
    this.send17000Msg(storageTypeGroup.backpack);
    this.send17000Msg(storageTypeGroup.godAnimal);
  }

  override clearCtrlState(): void {
    for (const part of [this.storages, this.use, this.sale, this.held]) part.clear();
    this.waiting = [];
    this.isCatchingUp = false;
  }

  override finishAutoConnect(): void {
    this.isCatchingUp = true;
  }

  // ---- What there is

  send17000Msg(storagetype: storageTypeGroup): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S17000, { storagetype });
  }

  /** The list itself: it changes with the bag. */
  getBackpackData(): readonly ItemShowData[] {
    return this.storages.bag.list;
  }

  /** The goods of one kind, by a name of `SHELF`. */
  shelf(kind: string): Shelf {
    return this.storages.bag.shelf(kind);
  }

  getGodAnimalData(): readonly ItemShowData[] {
    return this.storages.godAnimals.list;
  }

  GetItemById(id: number): ItemShowData | null {
    return this.storages.bag.find(id) ?? null;
  }

  GetGodAnimalById(id: number): ItemShowData | null {
    return this.storages.godAnimals.find(id) ?? null;
  }

  getItemShowData(piece: PieceRecord): ItemShowData {
    return itemShowData(piece);
  }

  updateRedTiShi(): void {
    this.storages.updateRedTiShi();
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
    const group = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.group;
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

  openBackpackFunc(_page: EItemType = EItemType.item): void {
    ViewMgr.getInstance().showView(ViewConst.backpackSystemUi, BAG_PICTURES);
  }

  exeAfterBackpacSystemUi(): void {
    ViewMgr.getInstance().closeExceptPointView({ [ViewConst.backpackSystemUi]: true });
    MainCtrl.getInstance().confirmSelectMainFunc(funcGroup.bag);
    this.selectBagType(EItemType.item);
  }

  // ---- Using, selling, composing

  useGoods(baseId: number, id: number, quantity: number): void {
    this.use.useGoods(baseId, id, quantity);
  }

  getIGiftData(id: number, baseId: number): GiftSelectData | null {
    return this.use.getIGiftData(id, baseId);
  }

  /** Opens this many gifts and takes the same choice of each. */
  send17037(id: number, selectId: number, num: number): void {
    this.use.send17037(id, selectId, num);
  }

  // Each sale and each composition goes out, but none twice: these tell whether it did.

  sendSellGoods(type: sellGoodsType, list: readonly { id: number; quantity: number }[]): boolean {
    const sold = list.map(({ id, quantity }) => ({ id, quantity }));
    const ids = sold.map(({ id }) => id);
    return NetMgr.getInstance().sendOnce(NProtoNum.S17017, { type, list: sold }, ids);
  }

  /** Asks the player whether the equipment of these colours and stars may be sold. */
  openSellAlertUi(colors: readonly number[], stars: readonly number[]): void {
    this.sale.openSellAlertUi(colors, stars);
  }

  clickSellEquipOkBtn(): void {
    this.sale.clickSellEquipOkBtn();
  }

  scmd17017Handler(): void {
    this.closeSellSettingUi();
    this.closeSellAlertUi();
  }

  send17051(fragmentId: number, num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S17051, { id: fragmentId, num }, fragmentId);
  }

  scmd17051Handler(data: Received<17051>): void {
    this.showAwardGoodsUi(data.ids.map(({ base_id }) => ({ base_id, is_hero: true })));
  }

  send17055(fragmentId: number, num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S17055, { pieces_bid: fragmentId, num }, fragmentId);
  }

  scmd17055Handler(): void {
    this.showCombEndReward();
  }

  // ---- Dialogs

  /** An empty list in place of the goods shows the catalogue's row alone. */
  showItemTips(itemdata: ItemTipRequest['itemdata'] | undefined, row?: ItemDataConfig, isOpenGetWay = false): void {
    if (!itemdata || (Array.isArray(itemdata) && !row)) return;
    const request: ItemTipRequest = { itemdata, base_data: row, is_open_getWay: isOpenGetWay };
    this.openWith(ViewConst.backpackNormalItemTips, BackpackConst.BACKPACK_SET_ITEM_NORMAL_TIPS, request);
  }

  closeNormalTips(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackNormalItemTips);
  }

  showBatchUseUi(goods: ItemShowData): void {
    this.openWith(ViewConst.backpackBatchUseUi, BackpackConst.BACKPACK_BATCH_USE_SET_DATA, goods);
  }

  closeBatchUseUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackBatchUseUi);
  }

  openSellGoodsUi(goods: ItemShowData): void {
    this.openWith(ViewConst.backpackSellGoodsUi, BackpackConst.BACKPACK_SET_SELL_DATA, goods);
  }

  closeSellGoodsUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackSellGoodsUi);
  }

  openSellSettingUi(): void {
    ViewMgr.getInstance().showView(ViewConst.backpackSellSettingUi);
  }

  closeSellSettingUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.backpackSellSettingUi);
  }

  closeSellAlertUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.backpackSellAlertUi);
  }

  openGiftSelectUi(gift: GiftSelectData | null): void {
    this.use.openGiftSelectUi(gift);
  }

  closeGiftSelectUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.backpackGiftSelectUi);
  }

  showBackpackDebrisTips(fragment: ItemShowData | AwardGoods | [] | undefined): void {
    if (!fragment || Array.isArray(fragment)) return;
    this.openWith(ViewConst.backpackDebrisTipsUi, BackpackConst.BACKPACK_SET_DEBRIS_TIPS, fragment);
  }

  closeBackpackDebrisTips(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackDebrisTipsUi);
  }

  showDebrisCompoundUi(fragment: ItemShowData | AwardGoods | [] | undefined): void {
    if (!fragment || Array.isArray(fragment)) return;
    this.openWith(ViewConst.backpackDebrisCompoundUi, BackpackConst.BACKPACK_SET_DEBRIS_COMPOUND_TIPS, fragment);
  }

  closeDebrisCompoundUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackDebrisCompoundUi);
  }

  // ---- Rewards

  scmd17021Handler({ notice_type: kind, list }: Received<17021>): void {
    if (this.held.hold(kind, list)) {
      // The answer whose show would end with it was lost. A run through the endless trial goes on, and ends with all of its own.
      if (this.isCatchingUp && kind !== ERewardKind.endless) this.tellOfRewards(this.held.take(kind) ?? []);
      return;
    }
    if (kind === ENoticeKind.drops || kind === ENoticeKind.dropsAndPopup) this.dropGoods(list);
    if ([ENoticeKind.popup, ENoticeKind.dropsAndPopup, ENoticeKind.popupToo].includes(kind)) this.tellOfRewards(list);
  }

  /** The server has given something, be it asked for or not. Whoever claims as fast as he taps reads all of it in one popup. */
  tellOfRewards(list: readonly AwardGoods[]): void {
    const views = ViewMgr.getInstance();
    this.waiting.push(...list);
    views.turns.take(ETurn.reward, this, () => {
      const open = views.viewIsVisible(ViewConst.backpackGetAwardTipsUi) ? this.shown : [];
      this.showAwardGoodsUi([...open, ...this.waiting.splice(0)]);
    });
  }

  private dropGoods(list: readonly { base_id: number; num: number }[]): void {
    for (const { base_id, num } of list) {
      const propsVo = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
      if (propsVo) ViewMgr.getInstance().showTips({ base_id, count: num, propsVo } satisfies ItemDropTip);
    }
  }

  showFloatTips(drop: ItemDropTip): void {
    floatTipsModel.sendEvent(FloatTipsConst.ITEM_FLOAT_TIPS_EVT, drop);
  }

  /** Shows a list in the reward popup; one that is open starts again with it. */
  showAwardGoodsUi(goodsList: readonly AwardGoods[], type = getAwardTipsType.normal): void {
    const views = ViewMgr.getInstance();
    this.shown = goodsList;
    const request: AwardPopupRequest = { goodsList, type, is_again: views.viewIsVisible(ViewConst.backpackGetAwardTipsUi) };
    views.turns.show(() => this.openWith(ViewConst.backpackGetAwardTipsUi, BackpackConst.SHOW_ARWARD_GOODS_UI, request));
  }

  closeGetAwardUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.backpackGetAwardTipsUi);
  }

  // ---- Rewards that wait until a feature has shown what brought them

  readonly showFightEndReward = () => this.showHeld(ERewardKind.fight);
  readonly getRealFightReward = () => this.held.get(ERewardKind.fight);
  readonly clearFightReward = () => void this.held.take(ERewardKind.fight);
  readonly showHeroResolveReward = () => this.showHeld(ERewardKind.resolve);
  readonly showCombEndReward = () => this.showHeld(ERewardKind.compose);
  readonly showTreasureEndReward = () => this.showHeld(ERewardKind.treasure);
  readonly getEndlessFightReward = () => this.held.get(ERewardKind.endless);
  readonly clearEndlessFightReward = () => void this.held.take(ERewardKind.endless);
  readonly showMidAutumnEndReward = () => this.showHeld(ERewardKind.festival);
  readonly showAdventureReward = () => this.showHeld(ERewardKind.adventure);

  private showHeld(kind: ERewardKind): void {
    const list = this.held.take(kind);
    if (list) this.showAwardGoodsUi(list);
  }

  showGenerEffectEndReward(): void {
    const list = this.held.take(ERewardKind.summon);
    if (!list) return;
    const isExtra = ({ base_id }: AwardGoods) => base_id === ZHI_HUAN_YU_ID || base_id === PropsConst.BASE_ID_JADE;
    this.showAwardGoodsUi([...list.filter((goods) => !isExtra(goods)), ...list.filter(isExtra)], getAwardTipsType.general);
  }
}
