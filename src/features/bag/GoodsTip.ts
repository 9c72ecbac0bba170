import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Button } from '../../engine/ui/Button';
import type { Group } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import type { List } from '../../engine/ui/List';
import type { Picture } from '../../engine/ui/Picture';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import type { ItemTipRequest } from '../../player/bag/BackpackConst';
import { BackpackGetWayBtnItemRenderer } from './BackpackGetWayBtnItemRenderer';
import { GoodsDialog } from './GoodsDialog';
import { GET_WAY_Y } from './goodsTipFrame';

const GET_WAY_TIME = 200;

/** A tip of goods: what they are, how many the player has, and a list of the places where there are more. */
export abstract class GoodsTip extends GoodsDialog {
  declare readonly colorImg: Picture;
  declare readonly getWayBtn: Button;
  declare readonly getWayTips: Label;
  declare readonly getWayGroup: Group;
  declare readonly itemList: List;
  private isGetWayOpen = false;

  constructor() {
    super();
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = BackpackGetWayBtnItemRenderer;
    this.addClick(this.getWayBtn, () => this.openGetWay(!this.isGetWayOpen));
  }

  protected override showGoods(goods: ItemTipRequest['itemdata'], row: ItemDataConfig, styles: readonly string[]): void {
    super.showGoods(goods, row, styles);
    this.colorImg.source = TipsCtrl.getInstance().getEquipTitileColorImg(row.color);
  }

  /** The places by their keys, joined by commas; their list is closed, or unfolds at once. */
  protected setPlaces(link: string, isOpen = false): void {
    this.itemList.refresh(link.split(',').map(Number).filter(Boolean));
    const hasPlaces = this.itemList.shown.length > 0;
    this.getWayBtn.visible = this.getWayTips.visible = hasPlaces;
    removeTweens(this.getWayGroup);
    this.isGetWayOpen = this.getWayGroup.visible = false;
    if (isOpen && hasPlaces) this.openGetWay(true);
  }

  private openGetWay(open: boolean): void {
    this.isGetWayOpen = open;
    const { getWayGroup: panelBelow } = this;
    removeTweens(panelBelow);
    panelBelow.visible = true;
    panelBelow.alpha = open ? 0 : 1;
    tween<Group>(panelBelow)
      .to({ alpha: open ? 1 : 0, y: open ? GET_WAY_Y.open : GET_WAY_Y.closed }, GET_WAY_TIME, ease.sineOut)
      .call(() => (panelBelow.visible = open));
  }
}
