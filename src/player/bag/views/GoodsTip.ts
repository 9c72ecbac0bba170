import { closeButton, group, image, jadeButton, label, list, panel, scroller } from '../../../core/kit/elements';
import { ease } from '../../../engine/time/ease';
import { removeTweens, tween } from '../../../engine/time/Tween';
import type { Button } from '../../../engine/ui/Button';
import { Collection } from '../../../engine/ui/Collection';
import type { Group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { row } from '../../../engine/ui/layouts';
import type { List } from '../../../engine/ui/List';
import { goodsCell } from '../../widgets/goodsCell';
import { BackpackGetWayBtnItemRenderer } from './BackpackGetWayBtnItemRenderer';
import { GoodsDialog } from './GoodsDialog';

const SIZE = { width: 652, height: 434 };
/** Where the list of places stands when it is open below the tip, and when it is closed behind it. */
const GET_WAY_Y = { open: SIZE.height + 30, closed: SIZE.height - 198 };
const GET_WAY_TIME = 200;

/** The goods on lacquer, what they are good for on paper. */
export const tipBody = [
  panel({ left: 0, right: 0, top: 0, bottom: 0 }),
  image({ source: 'row_lacquer', left: 16, right: 16, top: 16, height: 160 }),
  goodsCell({ id: 'goodsItem', x: 38, y: 37 }),
  label({ id: 'nameLabel', x: 174, y: 48, width: 240, height: 34, fits: true }),
  label({ styleName: 'smallOnDark', text: '拥有', x: 174, y: 104 }),
  label({ id: 'numLabel', styleName: 'nameOnDark', x: 222, y: 100, width: 190, height: 32, fits: true }),
  label({ id: 'descLabel', x: 36, y: 194, width: 580, height: 116, fits: true }),
] as const;

/** Buttons side by side, in the middle of the tip; those that aren't offered take no room. */
export const tipButtons = { width: SIZE.width, height: 72, bottom: 38, layout: row({ gap: 85, justify: 'middle' }) };

export const tipSize = SIZE;

export const tipGetWay = [
  jadeButton({ id: 'getWayBtn', label: '获取', width: 150, x: 452, y: 46 }),
  label({ id: 'getWayTips', styleName: 'smallOnDark', size: 17, text: '看看哪里能得到', align: 'center', x: 442, y: 128, width: 170 }),
  closeButton({ id: 'closeBtn', right: -14, top: -18 }),
] as const;

export const getWayGroup = group({ id: 'getWayGroup', width: SIZE.width, height: 168, y: GET_WAY_Y.closed, visible: false }, [
  panel({ source: 'panel_tip', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller({ id: 'itemScroll', left: 22, right: 22, top: 20, height: 126, horizontal: true, vertical: false }, [
    list({ id: 'itemList', layout: { direction: 'across', gap: 4 } }),
  ]),
]);

/** A tip of goods: what they are, how many the player has, and a list of the places where there are more. */
export abstract class GoodsTip extends GoodsDialog {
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
