import { group, jadeButton, label, list, panel, scroller } from '../../../core/kit/elements';
import { ease } from '../../../engine/time/ease';
import { removeTweens, tween } from '../../../engine/time/Tween';
import type { Button } from '../../../engine/ui/Button';
import { Collection } from '../../../engine/ui/Collection';
import type { Group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { row } from '../../../engine/ui/layouts';
import type { List } from '../../../engine/ui/List';
import type { Picture } from '../../../engine/ui/Picture';
import type { ItemDataConfig } from '../../playerTables';
import { goodsHead, TIP_PADDING, TIP_ROOM, TIP_WIDTH, tipClose, tipSheet } from '../../tips/tipFrame';
import { TipsCtrl } from '../../tips/TipsCtrl';
import type { ItemTipRequest } from '../BackpackConst';
import { BackpackGetWayBtnItemRenderer } from './BackpackGetWayBtnItemRenderer';
import { GoodsDialog } from './GoodsDialog';

export const tipSize = { width: TIP_WIDTH, height: 400 };
/** Above the middle: the list of places opens below. */
const RAISED = -80;
/** Where the list of places stands when it is open below the tip, and when it is closed behind it. */
const GET_WAY_Y = { open: tipSize.height + 20, closed: tipSize.height - 180 };
const GET_WAY_TIME = 200;

/** What both tips show, to be followed by their buttons. */
export const tipContent = [
  tipSheet,
  goodsHead([
    group({ height: 32 }, [
      label({ styleName: 'newfontStyle2', text: '拥有', y: 3 }),
      label({ id: 'numLabel', styleName: 'nameOnDark', x: 48, wraps: false, fits: true, width: 176, height: 32 }),
    ]),
  ], { plate: 260, x: 9, y: 9 }),
  label({ id: 'descLabel', styleName: 'bodyOnDark', x: TIP_PADDING, y: 186, width: TIP_ROOM, height: 100, fits: true }),
  jadeButton({ id: 'getWayBtn', label: '获取', width: 136, x: 426, y: 40 }),
  label({ id: 'getWayTips', styleName: 'nameOnPicture', size: 16, text: '看看哪里能得到', align: 'center', x: 414, y: 118, width: 160 }),
  tipClose,
] as const;

/** Buttons side by side, in the middle of the tip; those that aren't offered take no room. */
export const tipButtons = { width: tipSize.width, height: 72, bottom: 30, layout: row({ gap: 40, justify: 'middle' }) };

export const tipPlace = { ...tipSize, horizontalCenter: 0, verticalCenter: RAISED };

/** The list of places; the tip lies over it. */
export const getWayGroup = group({ id: 'getWayGroup', width: tipSize.width, height: 168, y: GET_WAY_Y.closed, visible: false }, [
  panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'itemScroll', left: 22, right: 22, top: 20, height: 126, horizontal: true, vertical: false }, [
    list({ id: 'itemList', layout: { direction: 'across', gap: 4 } }),
  ]),
]);

/** A tip of goods: what they are, how many the player has, and a list of the places where there are more. */
export abstract class GoodsTip extends GoodsDialog {
  declare readonly colorImg: Picture;
  declare readonly getWayBtn: Button;
  declare readonly getWayTips: Label;
  declare readonly getWayGroup: Group;
  declare readonly itemList: List;
  private readonly places = new Collection<number>();
  private isGetWayOpen = false;

  constructor() {
    super();
    this.isMainDown = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.itemRenderer = BackpackGetWayBtnItemRenderer;
    this.itemList.dataProvider = this.places;
    this.addClick(this.getWayBtn, () => this.openGetWay(!this.isGetWayOpen));
  }

  protected override showGoods(goods: ItemTipRequest['itemdata'], row: ItemDataConfig, styles: readonly string[]): void {
    super.showGoods(goods, row, styles);
    this.colorImg.source = TipsCtrl.getInstance().getEquipTitileColorImg(row.color);
  }

  /** The places by their keys, joined by commas. */
  protected setPlaces(link: string): void {
    this.places.source = link.split(',').map(Number).filter(Boolean);
    this.getWayBtn.visible = this.getWayTips.visible = this.places.length > 0;
    this.isGetWayOpen = this.getWayGroup.visible = false;
  }

  protected openGetWay(open: boolean): void {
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
