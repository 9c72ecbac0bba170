import { dialogFrame } from '../../core/kit/dialogFrame';
import { countdown, group, image, list, scroller } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { inRows } from '../../player/heroes/heroRow';
import { PropsConst } from '../../player/items/PropsConst';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { purseBox } from '../../player/widgets/PurseBox';
import { AdventureConst } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import type { TombWare, TreasuryData } from './encounterRecords';
import { tombSaleCell } from './TombSaleCell';

const ABREAST = 2;
const WIDTH = 612;

class AdventureShopItemRenderer extends skinned(
  ItemRenderer<readonly TombWare[]>,
  group({ width: WIDTH, height: 276 }, [
    image({ source: 'row_lacquer', left: 0, right: 0, y: 166, height: 44 }),
    group({ horizontalCenter: 0, layout: row({ gap: 56 }) }, [tombSaleCell({ id: 'item0' }), tombSaleCell({ id: 'item1' })]),
  ]),
) {
  protected override dataChanged(): void {
    [this.item0, this.item1].forEach((cell, i) => cell.show(this.data?.[i]));
  }
}

const AdventureShopUiSkin = group({}, [
  group({ id: 'group', width: 680, top: 130, bottom: 130, horizontalCenter: 0 }, [
    ...dialogFrame('皇陵宝库'),
    countdown({ id: 'timeLabel', styleName: 'bodySmall', horizontalCenter: 0, y: 92 }),
    scroller({ id: 'itemScroll', x: 34, width: WIDTH, top: 128, bottom: 92 }, [
      list({ id: 'itemArrayList', itemRenderer: AdventureShopItemRenderer }),
    ]),
    emptyHint({
      id: 'emptyHint',
      text: '遇见神秘商人，或用商贩令请他来，\n他的货物便会留在这里',
      horizontalCenter: 0,
      verticalCenter: 0,
    }),
    group({ horizontalCenter: 0, bottom: 26, layout: row({ gap: 24 }) }, [
      purseBox({ id: 'coinBox' }),
      purseBox({ id: 'goldBox' }),
    ]),
  ]),
]);

/** What merchants have shown in this round and nobody has bought yet, and below it what is sold. */
export class AdventureShopUi extends skinned(dialog(AdventureCtrl, { grows: false }), AdventureShopUiSkin) {
  private wares: readonly TombWare[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.timeLabel.words = (left) => (left ? `宝库关闭：${CommonUtils.convertActivityTime(left)}` : '');
    this.coinBox.show(PropsConst.BASE_ID_ICON, 'coin');
    this.goldBox.show(PropsConst.BASE_ID_GOLD, 'gold');
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_SHOP_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, this.sold, this);
  }

  private show({ wares, time }: TreasuryData): void {
    this.timeLabel.run(time - NetMgr.getInstance().getTime());
    this.emptyHint.showWhen(!wares.length);
    this.wares = [...wares].sort((one, other) => one.goods.is_sell - other.goods.is_sell);
    this.itemArrayList.show(inRows(this.wares, ABREAST));
  }

  /** It stays where it is: nothing moves under the player's finger. */
  private sold(id: number): void {
    for (const { goods } of this.wares) if (goods.aid === id) goods.is_sell = 1;
    this.itemArrayList.refresh(inRows(this.wares, ABREAST));
  }
}
