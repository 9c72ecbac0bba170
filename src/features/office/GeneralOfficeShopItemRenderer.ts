import { type SoldGoods, SoldGoodsRenderer } from '../../player/widgets/SoldGoods';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';

/** Fragments of a hero, and their price. A tap asks how many of them to buy. */
export class GeneralOfficeShopItemRenderer extends SoldGoodsRenderer {
  protected choose(goods: SoldGoods): void {
    GeneralOfficeCtrl.getInstance().clickShopItem(goods);
  }
}
