import { GlobalConst } from '../../common/global/GlobalConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, label, list, scroller } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GeneraloConst } from './GeneraloConst';
import { GeneralOfficeCtrl } from './GeneralOfficeCtrl';
import { GeneralOfficeShopItemRenderer } from './GeneralOfficeShopItemRenderer';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';

const GeneralOfficeShopUiSkin = group({}, [
  // As tall as the phone lets it be.
  group({ id: 'group', width: 708, horizontalCenter: 0, top: 180, bottom: 160 }, [
    ...dialogFrame('召唤商店'),
    kingdomFilter({ id: 'typeGroup', x: 20, y: 84 }),
    image({ source: 'input_box', x: 506, y: 104, width: 178, height: 46 }),
    image({ source: 'tubiao_18', x: 512, y: 106, width: 42, height: 42 }),
    label({
      id: 'jadeLabel',
      styleName: 'name',
      align: 'center',
      fits: true,
      wraps: false,
      x: 554,
      y: 112,
      width: 82,
      height: 32,
    }),
    button({ id: 'addBtn', look: { up: 'btn_plus' }, x: 638, y: 104, width: 46, height: 46, touchMargin: 14 }),
    scroller({ id: 'itemScroll', left: 24, right: 24, top: 180, bottom: 26 }, [
      list({ id: 'goodsList', itemRenderer: GeneralOfficeShopItemRenderer, layout: { abreast: 2, gap: 10, gapAbreast: 12 } }),
    ]),
  ]),
]);

/** Heroes in fragments, for jade. */
export class GeneralOfficeShopUi extends skinned(DialogUi, GeneralOfficeShopUiSkin) {
  constructor() {
    super(GeneralOfficeCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.addBtn, () => GetWayCtrl.getInstance().showGetWayUi(PropsConst.BASE_ID_JADE));
    this.addDataEventListener(GeneraloConst.SET_GENERALO_SHOP_DATA_BY_REALM, (goods) => this.goodsList.show(goods), this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showJade);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showJade);
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(GeneraloConst.GET_GENERALO_SHOP_DATA_BY_REALM, realm));
    this.showJade();
  }

  private showJade(): void {
    this.jadeLabel.text = RoleCtrl.getInstance().getRoleInfo()?.jade ?? 0;
  }
}
