import { alertType } from '../../../common/alert/AlertConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { playEffect } from '../../../common/global/playEffect';
import type { ItemDataConfig } from '../../../common/tables/playerTables';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import { lit } from '../../../player/tips/rules';
import { SaleCell } from '../../../player/widgets/SaleCell';
import { pricedIn } from '../currencies';
import { ShopCtrl } from '../ShopCtrl';
import type { RefreshShopGoodsEntry } from '../shopTables';

const SPARKLES = 1_000_010;

/** Goods of the bazaar. */
export interface MarketGoods extends RefreshShopGoodsEntry {
  /** They have just been laid out. */
  init_flag: boolean;
}

/** Something that lies in a hall of the bazaar. */
export class MarketItemUi extends SaleCell<MarketGoods> {
  protected override showGoods(goods: MarketGoods): void {
    const { base_id, lable: currency, is_buy } = goods;
    const row = this.showSale({ ...goods, ...pricedIn(currency, goods.discount), isSold: is_buy !== 0 });
    if (row) this.showName(base_id, row);
    this.slot.setCommonFlag(base_id === PropsConst.BASE_ID_COMMON_MAGICAL);
    this.effectGroup.destroyChildren();
    if (goods.init_flag) playEffect(this.effectGroup, SPARKLES);
  }

  /** A divine weapon is told by its hero, who may be waiting for it. */
  private showName(baseId: number, { group, name, color }: ItemDataConfig): void {
    const heroes = HeroCtrl.getInstance();
    const owner = group === PropsConst.ITEM_GROUP_11 ? heroes.weapons.getHeroBaseIdByShenBingBaseId(baseId) : 0;
    const hero = owner ? heroes.getHeroBaseByBaseId(owner) : undefined;
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST[color];
    this.nameLabel.text = hero ? `${hero.name}专属` : name;
    this.hintImg.visible = hero !== undefined && heroes.weapons.getWeaponeHeroStatusById(baseId);
  }

  protected override buy(goods: MarketGoods): void {
    const { base_id } = goods;
    const props = PropsCtrl.getInstance();
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: `是否购买${lit(props.getItemDataConfigByBaseId(base_id)?.name ?? '')}(拥有:${lit(props.ownedNum(base_id))})?`,
      again: () => this.buy(goods),
      backFun: () => ShopCtrl.getInstance().buy(goods),
    });
  }
}
