import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleField } from '../../common/global/RoleInfo';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { clock } from '../../engine/time/clock';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { SoldGoods } from '../../player/widgets/SoldGoods';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import { kfTabType, marketTab, refreshShopType, ShopConst, shopType, tabType } from './ShopConst';
import { ShopModel } from './ShopModel';
import type { Goods } from './shopTables';

const SHOP_PICTURES = ['shop.json', 'welfare/fl_bg_diban.jpg'];
const MARKET_PICTURES = ['market.json', 'market2.json', 'market/js_bg_diban.jpg', 'market/js_bg_diban_xia.jpg'];
/** Opens the hall of silk bags. */
export const KIT_LEVEL = 56;

/** Milliseconds that it takes to see what a shop has laid out. */
const GLANCE = 400;

/** Shops with fixed prices whose limits are asked for at the start. */
const LIMITED = [shopType.Normal, shopType.Expedition, shopType.Arena, shopType.Guild, shopType.Warlords];
const { Hero, Treasure, Spirit, Weapon, Kit } = refreshShopType;

/** Opens every shop, and buys there. */
export class ShopCtrl extends CtrlBase<ShopModel> {
  protected override m_curModel = new ShopModel();
  /** The shop that was last asked for other goods, and when the player has seen them. They come before the answer or behind it. */
  private renewed = { type: 0, isComing: false, seenAt: 0 };

  override registerNetListener(): void {
    this.onMessage(12100, (shop) => {
      this.m_curModel.scmd12100Handler(shop);
      this.showRed();
    });
    this.onMessage(12101, this.on12101);
    this.onMessage(12110, this.on12110);
    this.onReply(12111, this.on12111);
    this.onReply(12112, () => (this.renewed.isComing = !this.renewed.seenAt));
    this.onMessage(12199, ({ code }) => GlobalCtrl.getInstance().showErrorMsg(code));
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
  }

  override reqDataBeforeEnter(): void {
    for (const type of LIMITED) this.send12100(type);
    for (const type of [Hero, Treasure, Spirit, Weapon, Kit]) this.send12110(type);
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.renewed.isComing = false;
  }

  // ---- Windows

  openShopUi(tab = tabType.Normal): void {
    this.m_curModel.currentMain = tab;
    ViewMgr.getInstance().showView(ViewConst.shopUi, SHOP_PICTURES);
  }

  /** Shops that several servers share. */
  openShopKfUi(tab = kfTabType.warlords): void {
    this.m_curModel.currentMain = tab;
    ViewMgr.getInstance().showView(ViewConst.shopKfUi, SHOP_PICTURES);
  }

  openMarketUi(tab = marketTab.Spirit): void {
    if (tab === marketTab.Kit && !this.isKitOpen) {
      ViewMgr.getInstance().showTips(`锦囊集市${KIT_LEVEL}级解锁`);
      return;
    }
    this.m_curModel.m_cur_market_type = tab;
    ViewMgr.getInstance().showView(ViewConst.marketUi, MARKET_PICTURES);
    const { BASE_ID_ICON, BASE_ID_GOLD } = PropsConst;
    MainCtrl.getInstance().sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, BASE_ID_ICON, BASE_ID_GOLD);
  }

  get isKitOpen(): boolean {
    return RoleCtrl.getInstance().level >= KIT_LEVEL;
  }

  /** Asks how many of them to buy. */
  openBatchBuyUi(goods: Goods): void {
    this.openWith(ViewConst.shopBatchBuyUi, ShopConst.SHOP_BATCH_USE_SET_DATA, goods);
  }

  /** The same for goods that no page sells. */
  openQuickBuyView(id: number): void {
    const goods = this.m_curModel.getGoodsDataById(id);
    if (goods) this.openBatchBuyUi(goods);
  }

  closeBatchBuyUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.shopBatchBuyUi);
  }

  /** All that a shop with fixed prices sells to the player, for windows of other features. */
  soldGoods(type: shopType): SoldGoods[] {
    return (this.m_curModel.getCfgShopList(type) ?? []).flatMap(({ id, base_id, num }) => {
      const goods_base = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
      if (!goods_base) return [];
      const price = PropsCtrl.getInstance().getRewardVo(this.m_curModel.getLossConfig(type, id, 1)?.loss['0']);
      const moneyType = PropsConst.moneyTypeKeyList[PropsConst.moneyTypeBaseIdList.indexOf(price?.base_id ?? 0)];
      return [{ base_id, num, shopId: id, goods_base, money: price?.quantity ?? 0, moneyType }];
    });
  }

  // ---- Buying

  /** Without a question. */
  quickBuy(id: number, count = 1, useType = 0): void {
    const goods = this.m_curModel.getGoodsDataById(id);
    if (goods) this.send12101(goods.shop_type, id, count, useType);
    else ViewMgr.getInstance().showTips('不存在此商品！');
  }

  /**
   * Buys what the player has seen, never what has been laid out in its place since. Tells whether he is done with it: while
   * the last purchase of the same goods is under way none are bought.
   */
  buy(goods: Goods, count = 1): boolean {
    if (goods.is_refresh_shop && !this.m_curModel.isStillThere(goods)) {
      ViewMgr.getInstance().showTips('商品已更新，请重新选择');
      return true;
    }
    const isSent = goods.is_refresh_shop
      ? this.send12111(goods.type, goods.pos)
      : this.send12101(goods.shop_type, goods.id, count);
    if (!isSent) ViewMgr.getInstance().showTips('操作太快');
    return isSent;
  }

  /** Tells whether the request went out: the last one for these goods must have been answered. */
  send12101(type: number, id: number, num: number, use_type = 0): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S12101, { type, id, num, use_type }, id);
  }

  private on12101(purchase: Received<12101>): void {
    if (purchase.type === shopType.General) GeneralOfficeCtrl.getInstance().closeGeneralOfficeBuyGoodsUi();
    else {
      this.m_curModel.scmd12101Handler(purchase);
      this.showRed();
    }
  }

  send12100(type: shopType): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12100, { type });
  }

  private roleChanged(field: RoleField): void {
    if (field === 'lev') this.showRed();
  }

  private showRed(): void {
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.shop, this.m_curModel.isRed);
  }

  // ---- Goods that a shop lays out for the player alone

  send12110(type: refreshShopType): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S12110, { type });
  }

  private on12110(shop: Received<12110>): void {
    if (shop.type === this.renewed.type) Object.assign(this.renewed, { isComing: false, seenAt: clock() + GLANCE });
    this.m_curModel.scmd12110Handler(shop);
    this.showRed();
  }

  send12111(type: refreshShopType, pos: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S12111, { type, pos });
  }

  /** When the last hero is sold others come. */
  private on12111({ type, pos }: Received<12111>): void {
    this.m_curModel.markBought(type, pos);
    if (type === Hero && this.m_curModel.isBoughtEmpty(type)) this.send12110(type);
    else this.sendEvent(ShopConst.REFRESH_SHOP_SINGLE, pos);
  }

  /** Other goods are on their way to one of the shops, or have only just come. */
  get isRenewing(): boolean {
    const { isComing, seenAt } = this.renewed;
    return isComing || clock() < seenAt || NetMgr.getInstance().isAwaited(NProtoNum.S12112);
  }

  /** Nobody shall pay for a second list before he has seen the first. */
  send12112(type: refreshShopType): void {
    if (this.isRenewing) return;
    if (NetMgr.getInstance().sendOnce(NProtoNum.S12112, { type })) this.renewed = { type, isComing: false, seenAt: 0 };
  }
}
