import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Cell } from './Cell';

const POP = { growth: 0.1, time: 250 };

/** What fills a cell of its owner's skin, and places it. */
export abstract class CellSlot<View extends Cell> {
  itemScale = 1;
  /** Absent once the slot is destroyed. */
  protected m_itemView: View | undefined;

  /** Draws the eye to the cell. */
  setTween(): void {
    const { m_itemView: view, itemScale: rest } = this;
    if (!view) return;
    removeTweens(view);
    const large = rest + POP.growth;
    tween<Cell>(view)
      .to({ scaleX: large, scaleY: large }, POP.time, ease.backOut)
      .to({ scaleX: rest, scaleY: rest }, POP.time, ease.backOut);
  }

  setScale(scale: number): void {
    if (!this.m_itemView) return;
    this.itemScale = scale;
    this.m_itemView.scale = scale;
  }

  setAnchor(x: number, y: number): void {
    if (this.m_itemView) Object.assign(this.m_itemView, { anchorOffsetX: x, anchorOffsetY: y });
  }

  setPos(x: number, y: number): void {
    this.m_itemView?.moveTo(x, y);
  }
}
