import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { purseBox } from '../../player/widgets/PurseBox';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { TombWare } from './encounterRecords';
import { MERCHANT_PICTURE } from './Merchants';
import { tombSaleCell } from './TombSaleCell';

const AdventureMyShopUiSkin = group({}, [
  group({ id: 'group', width: 700, height: 836, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神秘商人'),
    image({ id: 'girlImg', x: 20, y: 88, width: 660, height: 320 }),
    label({
      styleName: 'body',
      text: '“每样只此一件。钱没带够也别急，去宝库里还能找到我。”',
      align: 'center',
      horizontalCenter: 0,
      y: 420,
      width: 600,
    }),
    image({ source: 'row_lacquer', x: 20, y: 656, width: 660, height: 44 }),
    group({ horizontalCenter: 0, y: 494, scale: 0.94, layout: row() }, [
      tombSaleCell({ id: 'item0' }),
      tombSaleCell({ id: 'item1' }),
      tombSaleCell({ id: 'item2' }),
    ]),
    group({ horizontalCenter: 0, bottom: 24, layout: row({ gap: 24 }) }, [
      purseBox({ id: 'coinBox' }),
      purseBox({ id: 'goldBox' }),
    ]),
  ]),
]);

/** One to three goods, each to be had once. */
export class AdventureMyShopUi extends skinned(dialog(AdventureCtrl), AdventureMyShopUiSkin) {
  private readonly cells = [this.item0, this.item1, this.item2];
  private wares: readonly TombWare[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.girlImg.source = loadedPicture(MERCHANT_PICTURE);
    this.coinBox.show(PropsConst.BASE_ID_ICON, 'coin');
    this.goldBox.show(PropsConst.BASE_ID_GOLD, 'gold');
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_MYSTIC_SHOP_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, this.sold, this);
  }

  private show(wares: readonly TombWare[]): void {
    this.wares = wares;
    this.cells.forEach((cell, i) => {
      cell.visible = cell.includeInLayout = i < wares.length;
      cell.show(wares[i]);
    });
  }

  private sold(id: number): void {
    for (const { goods } of this.wares) if (goods.aid === id) goods.is_sell = 1;
    this.show(this.wares);
  }
}
