import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { compareFunction, compareFunction2 } from '../../core/utils/sorting';
import type { Received } from '../../net/received';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { isWorthALook, limitOf } from './limits';
import { type kfTabType, marketTab, ShopConst, tabType } from './ShopConst';
import {
  type Goods,
  type RefreshCostRow,
  type RefreshShopData,
  type RefreshShopGoodsEntry,
  shopData,
  type ShopGoodsEntry,
  type ShopPriceTier,
} from './shopTables';

interface Cost {
  price: number;
  /** Its label. */
  currency: string;
  /** In tenths; 0 for none. */
  discount: number;
}

/** What the shops sell, for how much, and how much of it the player may still buy. */
export class ShopModel extends ModelBase {
  /** The pages on which the next windows open. */
  currentMain: tabType | kfTabType = tabType.Normal;
  m_cur_market_type = marketTab.Spirit;
  /** By their tabs, then by their ids. */
  private m_shopConfig: ShopGoodsEntry[] | undefined;
  private readonly refreshShopConfig = new Map<number, Received<12110>>();

  clear(): void {
    this.m_shopConfig = undefined;
    this.refreshShopConfig.clear();
  }

  // ---- Goods whose price is fixed

  private get goods(): ShopGoodsEntry[] {
    const rows = ResMgr.getInstance().getTable(shopData)?.['1'];
    if (rows)
      this.m_shopConfig ??= Object.values(rows)
        .map((row) => ({ ...row }))
        .sort((a, b) => a.tab - b.tab);
    return this.m_shopConfig ?? [];
  }

  /** What the player's level sees of a shop; nothing while there is no player. */
  getCfgShopList(shopType: number): ShopGoodsEntry[] | undefined {
    return this.seen((goods) => goods.shop_type === shopType);
  }

  /** The same by the page of the window on which they are sold. */
  getCfgShopListByTypeAndPage(tab: number, page: number): ShopGoodsEntry[] | undefined {
    return this.seen((goods) => goods.tab === tab && goods.page === page);
  }

  private seen(isMeant: (goods: ShopGoodsEntry) => boolean): ShopGoodsEntry[] | undefined {
    const role = RoleCtrl.getInstance().getRoleInfo();
    return role && this.goods.filter((goods) => isMeant(goods) && goods.lv_limit <= role.lev);
  }

  /** 0 looks in all shops, whatever the player's level. */
  getGoodsDataById(id: number, shopType = 0): ShopGoodsEntry | null {
    const goods = shopType ? this.getCfgShopList(shopType) : this.goods;
    return goods?.find((one) => one.id === id) ?? null;
  }

  /** The price of the purchase with this number; beyond the price list its last entry holds. */
  getLossConfig(shopType: number, id: number, count: number): ShopPriceTier | null {
    const tiers = Object.values(this.getGoodsDataById(id, shopType)?.today_buy_loss || {}).sort(compareFunction);
    const covers = ({ min_count, max_count }: ShopPriceTier, next: ShopPriceTier | undefined) =>
      !next || (min_count <= count && count <= max_count && count < next.min_count);
    return tiers.find((tier, i) => covers(tier, tiers[i + 1])) ?? null;
  }

  /** What one more costs now. Where purchases aren't counted, the end of the price list holds. */
  costOf(goods: Goods): Cost {
    if (goods.is_refresh_shop) return { price: goods.price, currency: goods.lable, discount: goods.discount };
    const limit = limitOf(goods);
    const counted = limit && this.getLossConfig(goods.shop_type, goods.id, limit.bought);
    const tier = counted ?? Object.values(goods.today_buy_loss || {}).at(-1);
    const { num: price = 0, label: currency = '' } = tier?.loss['0'] ?? {};
    return { price, currency, discount: tier?.discount ?? 0 };
  }

  get isRed(): boolean {
    return Boolean(this.seen(isWorthALook)?.length);
  }

  /** Of all goods: the player's level may open some before they are counted again. */
  scmd12100Handler({ goods }: Received<12100>): void {
    for (const { id, ...counts } of goods) Object.assign(this.getGoodsDataById(id) ?? {}, counts);
    this.sendEvent(ShopConst.SHOP_DATA_UPDATE);
  }

  scmd12101Handler(purchase: Received<12101>): void {
    const { type, id, today_buy_count, total_buy_count, week_buy_count } = purchase;
    Object.assign(this.getGoodsDataById(id, type) ?? {}, { today_buy_count, total_buy_count, week_buy_count });
    this.sendEvent(ShopConst.SHOP_DATA_SINGLE, purchase);
  }

  // ---- Goods that a shop lays out for this player

  scmd12110Handler(shop: Received<12110>): void {
    this.refreshShopConfig.set(shop.type, shop);
    this.sendEvent(ShopConst.REFRESH_SHOP_UPDATE, shop.type);
  }

  markBought(type: number, pos: number): void {
    const slot = this.refreshShopConfig.get(type)?.list.find((one) => one.pos === pos);
    if (slot) slot.is_buy = 1;
  }

  isBoughtEmpty(type: number): boolean {
    return this.refreshShopConfig.get(type)?.list.every(({ is_buy }) => is_buy) ?? false;
  }

  /** A copy that may be changed; nothing before the server has told. */
  getRefreshShopDataByType(type: number): RefreshShopData | undefined {
    const shop = this.refreshShopConfig.get(type);
    const slots = shop?.list.map((slot): RefreshShopGoodsEntry => ({ ...slot, type, is_refresh_shop: true }));
    return shop && { ...shop, list: slots!.sort(compareFunction2) };
  }

  getRefreshShopDataByTypeAndPos(type: number, pos: number): RefreshShopGoodsEntry | undefined {
    return this.getRefreshShopDataByType(type)?.list.find((slot) => slot.pos === pos);
  }

  /** Nothing else has been laid out in its place. */
  isStillThere({ type, pos, base_id, price }: RefreshShopGoodsEntry): boolean {
    const slot = this.getRefreshShopDataByTypeAndPos(type, pos);
    return slot?.base_id === base_id && slot.price === price;
  }

  getRefreshConsumeConfig(type: number): RefreshCostRow | undefined {
    const rows = ResMgr.getInstance().getTable(shopData)?.refresh_shop ?? {};
    return Object.values(rows).find(({ shop_type }) => shop_type === type);
  }
}
