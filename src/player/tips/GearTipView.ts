import type { Component } from '../../engine/ui/Component';
import type { Group } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import type { Picture } from '../../engine/ui/Picture';
import type { Button } from '../../engine/ui/Button';
import { PropsConst } from '../items/PropsConst';
import type { ItemDataConfig } from '../../common/tables/playerTables';
import type { GoodsCell } from '../widgets/goodsCell';
import type { CellGoods } from '../widgets/goodsTap';
import { ItemSlot } from '../widgets/ItemSlot';
import { TipsCtrl } from './TipsCtrl';
import { TipView } from './TipView';

/** A tip about something that heroes wear, with its head filled from the catalogue. */
export abstract class GearTipView<Piece> extends TipView {
  declare readonly goodsItem: GoodsCell;
  declare readonly nameLabel: Label;
  declare readonly colorImg: Picture;
  declare readonly btnGroup: Group;
  declare readonly closeBtn: Button;
  /** What the buttons act on. */
  protected piece: Piece | undefined;
  private slot: ItemSlot | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.close);
  }

  protected showHead(row: ItemDataConfig, goods: CellGoods = []): ItemSlot {
    const slot = (this.slot ??= new ItemSlot(this.goodsItem, true));
    slot.isShowNum = false;
    slot.updateData(goods, row);
    this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST3[row.color];
    this.nameLabel.text = row.name;
    this.colorImg.source = TipsCtrl.getInstance().getEquipTitileColorImg(row.color);
    return slot;
  }

  /** What a button does with the piece; after that nothing is left to be read. */
  protected addAction(button: Component, act: (piece: Piece) => void): void {
    this.addClick(button, () => {
      if (this.piece) act(this.piece);
      this.close();
    });
  }

  /** Buttons that aren't offered take no room; neither does their group without any. */
  protected offer(...offered: Component[]): void {
    for (const button of this.btnGroup.children as Component[])
      button.visible = button.includeInLayout = offered.includes(button);
    this.btnGroup.visible = this.btnGroup.includeInLayout = offered.length > 0;
  }
}
