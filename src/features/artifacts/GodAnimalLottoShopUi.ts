/*
 * Lists the goods of one shop type, two abreast, under a purse that shows the ancient iron. Each
 * cell adds to the common goods cell a count of pieces owned against pieces needed, and hands a
 * chosen item to GeneralOfficeCtrl. UPDATE_GOD_ANIMAL_BAG_NUM refreshes the list so that those
 * counts follow the bag.
 */
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { purseBox } from '../../player/widgets/PurseBox';
import { type SoldGoods, SoldGoodsRenderer } from '../../player/widgets/SoldGoods';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import { shopType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';

const ShopItemSkin = group({}, [label({ id: 'numLab', size: 19, align: 'right', right: 20, y: 92 })]);

/** Materials, or fragments and how many of those that make an artifact the player has. */
class GodAnimalLottoShopItemRenderer extends skinned(SoldGoodsRenderer, ShopItemSkin) {
  protected choose(goods: SoldGoods): void {
    GeneralOfficeCtrl.getInstance().clickShopItem(goods);
  }

  protected override dataChanged(): void {
    // The base class draws the goods themselves, so it runs before the test for empty data; only
    // the count is added here.
    super.dataChanged();
    if (!this.data) return;
    const { base_id } = this.data;
    // Goods without a combining record give undefined here, and their label stays empty.
    const needed = BackpackCtrl.getInstance().getHeroCombDataByBaseId(base_id)?.num;
    const owned = PropsCtrl.getInstance().findGoodsNum(base_id);
    // With 50 needed, 30 owned reads 30/50 in newfontStyle14, and from 50 owned the style is
    // newfontStyle19.
    this.numLab.styleName = needed && owned >= needed ? 'newfontStyle19' : 'newfontStyle14';
    this.numLab.text = needed ? `${owned}/${needed}` : '';
  }
}

const GodAnimalLottoShopSkin = group({}, [
  group({ id: 'group', width: 708, height: 640, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神器商店'),
    purseBox({ id: 'purse', x: 26, y: 92, width: 230 }),
    scroller({ id: 'itemScroll', left: 24, right: 24, top: 154, bottom: 26 }, [
      list({ id: 'goodsList', itemRenderer: GodAnimalLottoShopItemRenderer, layout: { abreast: 2, gap: 10, gapAbreast: 12 } }),
    ]),
  ]),
]);

/** What the iron of old artifacts buys. */
export class GodAnimalLottoShopUi extends skinned(dialog(GodAnimalCtrl), GodAnimalLottoShopSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.purse.show(PropsConst.BASE_ID_ANCIENT_ICRON, 'ancient_iron');
    this.addDataEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_BAG_NUM, () => this.goodsList.refresh(), this);
    // The goods are handed over once, at the opening; the listener above refreshes the list
    // without giving it new ones.
    this.goodsList.show(ShopCtrl.getInstance().soldGoods(shopType.GodAnimalLotto));
  }
}
