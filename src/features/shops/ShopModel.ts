import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { shopData, type ShopGoodsEntry, type ShopPriceTier } from './shopTables';

/** What the shops sell, and for how much. */
export class ShopModel extends ModelBase {
  /** By their tabs, then by their ids. */
  private get goods(): ShopGoodsEntry[] {
    return Object.values(ResMgr.getInstance().getTable(shopData)?.['1'] ?? {}).sort((a, b) => a.tab - b.tab);
  }

  /** What the player's level sees of a shop; nothing while there is no player. */
  getCfgShopList(shopType: number): ShopGoodsEntry[] | undefined {
    const role = RoleCtrl.getInstance().getRoleInfo();
    return role && this.goods.filter(({ shop_type, lv_limit }) => shop_type === shopType && lv_limit <= role.lev);
  }

  /** 0 looks in all shops, whatever the player's level. */
  getGoodsDataById(id: number, shopType = 0): ShopGoodsEntry | null {
    const goods = shopType ? this.getCfgShopList(shopType) : this.goods;
    return goods?.find((one) => one.id === id) ?? null;
  }

  /** The price of the purchase with this number; beyond the price list its last entry holds. */
  getLossConfig(shopType: number, id: number, count: number): ShopPriceTier | null {
    const tiers = Object.values(this.getGoodsDataById(id, shopType)?.today_buy_loss || {});
    tiers.sort((a, b) => a.min_count - b.min_count);
    const covers = ({ min_count, max_count }: ShopPriceTier, next: ShopPriceTier | undefined) =>
      !next || (min_count <= count && count <= max_count && count < next.min_count);
    return tiers.find((tier, i) => covers(tier, tiers[i + 1])) ?? null;
  }
}
