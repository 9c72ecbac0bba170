import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { purseBox } from '../../player/widgets/PurseBox';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { GeneralOfficeShopItemRenderer } from './GeneralOfficeShopItemRenderer';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';

const GeneralOfficeShopUiSkin = group({}, [
  // As tall as the phone lets it be.
  group({ id: 'group', width: 708, horizontalCenter: 0, top: 180, bottom: 160 }, [
    ...dialogFrame('召唤商店'),
    kingdomFilter({ id: 'typeGroup', x: 20, y: 84 }),
    purseBox({ id: 'purse', x: 506, y: 104, width: 178 }),
    scroller({ id: 'itemScroll', left: 24, right: 24, top: 180, bottom: 26 }, [
      list({ id: 'goodsList', itemRenderer: GeneralOfficeShopItemRenderer, layout: { abreast: 2, gap: 10, gapAbreast: 12 } }),
    ]),
  ]),
]);

/** Heroes in fragments, for jade. */
export class GeneralOfficeShopUi extends skinned(dialog(GeneralOfficeCtrl), GeneralOfficeShopUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.purse.show(PropsConst.BASE_ID_JADE, 'jade');
    this.addDataEventListener(GeneraloConst.SET_GENERALO_SHOP_DATA_BY_REALM, (goods) => this.goodsList.show(goods), this);
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(GeneraloConst.GET_GENERALO_SHOP_DATA_BY_REALM, realm));
  }
}
