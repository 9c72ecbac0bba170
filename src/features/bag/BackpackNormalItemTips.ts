/*
 * Explains one kind of goods and, if they are the player's own, offers to sell or use them. The
 * request event fills two fields: the table row, which feeds the text and the count, and the
 * goods, which are kept only when they come with a wayType. The buttons on offer follow from both,
 * and using the goods works out the same mode again from the row, so the button and its effect
 * agree.
 */
import { goldButton, group, jadeButton } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Button } from '../../engine/ui/Button';
import { skinned } from '../../engine/ui/skin';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { doors } from '../../player/main/doors';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import { BackpackConst, type ItemTipRequest } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { GoodsTip } from './GoodsTip';
import { buttonsPlace, getWayGroup, tipContent, tipPlace, tipSize } from './goodsTipFrame';

/** What the use button does. */
enum EUseMode {
  none = 0,
  one = 1,
  /** All at once, as many as the player wants, or a choice of what is inside. */
  many = 2,
  /** Goes where the goods are used. */
  jump = 3,
}

const BackpackItemNormalTipsSkin = group({}, [
  group(tipPlace, [
    getWayGroup,
    group({ id: 'group', ...tipSize }, [
      ...tipContent,
      group(buttonsPlace, [
        goldButton({ id: 'btn', label: '确定' }),
        jadeButton({ id: 'sellBtn', label: '出售' }),
        goldButton({ id: 'useBtn', label: '使用' }),
      ]),
    ]),
  ]),
]);

/**
 * The order of the checks is the priority: a row with openview jumps even if isuseall is 1, and
 * isuseall 1 wins over use_type 1.
 */
function useModeOf({ openview, isuseall, use_type }: ItemDataConfig): EUseMode {
  if (openview) return EUseMode.jump;
  if (isuseall === 1) return EUseMode.many;
  return use_type === 1 ? EUseMode.one : EUseMode.none;
}

/** What one kind of goods is; from the bag also what can be done with it. */
export class BackpackNormalItemTips extends skinned(GoodsTip, BackpackItemNormalTipsSkin) {
  private goods: ItemShowData | undefined;
  private row: ItemDataConfig | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.btn, this.clickOk);
    this.addClick(this.sellBtn, this.clickSell);
    this.addClick(this.useBtn, this.clickUse);
    this.addDataEventListener(BackpackConst.BACKPACK_SET_ITEM_NORMAL_TIPS, this.setTips, this);
    this.addDataEventListener(BackpackConst.BACKPACK_CHANGED, this.count, this);
  }

  /**
   * Both fields and the buttons are set before the row is checked, so a request without a row
   * offers neither selling nor using.
   */
  private setTips({ itemdata, base_data: row, is_open_getWay: isOpen }: ItemTipRequest): void {
    this.row = row;
    // Where the cell doesn't say that the goods are the player's own, nothing can be done with them.
    this.goods = 'wayType' in itemdata && itemdata.wayType ? (itemdata as ItemShowData) : undefined;
    this.setPlaces(row?.link ?? '', isOpen);
    this.offerButtons();
    if (!row) return;
    this.showGoods(itemdata, row, PropsConst.STYLE_COLOR_LIST3);
    this.count();
    this.descLabel.runs = HtmlUtil.parser(row.desc);
  }

  /** On a slow line goods go while their tip is open. */
  private count(): void {
    // Counts by the table row and not by the kept goods, so it also works for goods that aren't
    // the player's own.
    if (this.row) this.numLabel.text = PropsCtrl.getInstance().ownedNum(this.row.base_id!);
  }

  private offerButtons(): void {
    // Undefined unless the goods are the player's own, which rules out both selling and using
    // below.
    const row = this.goods && this.row;
    const isForSale = row?.can_sell === 1 && row.sell_prize !== '';
    const isOfUse = row !== undefined && useModeOf(row) !== EUseMode.none;
    this.offer(this.sellBtn, isForSale);
    this.offer(this.useBtn, isOfUse);
    // The plain button appears only when neither of the others does, so the tip has at least one
    // button.
    this.offer(this.btn, !isForSale && !isOfUse);
    this.btn.label = this.row?.group === PropsConst.ITEM_GROUP_14 ? '详 情' : '确定';
  }

  private offer(button: Button, offered: boolean): void {
    // Both flags change together, so that a hidden button leaves no gap in the row.
    button.visible = button.includeInLayout = offered;
  }

  /** Fragments lead to the artifact that they make. */
  private clickOk(): void {
    const { row } = this;
    this.onHide();
    const artifact = row && BackpackCtrl.getInstance().getHeroCombDataByBaseId(row.base_id!)?.god_animal_id;
    // The tip has already closed by now. The optional call does nothing if no feature has supplied
    // this door.
    if (artifact) ViewMgr.getInstance().followWay(() => doors.artifactPopup?.({ base_id: artifact }));
  }

  private clickSell(): void {
    if (this.goods) BackpackCtrl.getInstance().openSellGoodsUi(this.goods);
    this.onHide();
  }

  /**
   * Closes after each use, also when the mode or the quantity led to no action.
   */
  private clickUse(): void {
    if (this.goods && this.row) this.use(this.goods, this.row);
    this.onHide();
  }

  private use(goods: ItemShowData, row: ItemDataConfig): void {
    const backpack = BackpackCtrl.getInstance();
    const { base_id, id, quantity } = goods;
    switch (useModeOf(row)) {
      case EUseMode.one:
        if (quantity > 0) backpack.useGoods(base_id, id, 1);
        break;
      case EUseMode.many:
        // A stack of 5 asks how many to use, while a single item is used at once. A gift with a
        // choice inside skips that question and goes to useGoods with its whole quantity.
        if (quantity > 1 && !PropsCtrl.getInstance().getIsChoiceGift(base_id)) backpack.showBatchUseUi(goods);
        else backpack.useGoods(base_id, id, quantity);
        break;
      case EUseMode.jump: {
        // openview serves as the key of a way entry; with no such entry the tap only closes the
        // tip.
        const way = GetWayCtrl.getInstance().getGetWayDataByKey(row.openview);
        if (way) GetWayCtrl.getInstance().getWayHandler(way);
        break;
      }
    }
  }
}
