import { checkBox, group, label } from '../../core/kit/elements';
import type { BaseEvent } from '../../engine/events/BaseEvent';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { CHANGE } from '../../engine/ui/Toggle';

const SIZE = { width: 160, height: 72 };
const BOX = 46;
const caption = { wraps: false, fits: true, width: SIZE.width - BOX - 10, height: 30, verticalCenter: 0 } as const;

const CheckCellSkin = group(SIZE, [
  group({ id: 'itemGroup', ...SIZE }, [
    group({ id: 'checkGroup', width: BOX, height: BOX, left: 0, verticalCenter: 0 }, [
      // A tap on the caption counts as well.
      checkBox({ id: 'cxBox' }, [
        label({ id: 'label1', ...caption, left: BOX + 10 }),
        label({ id: 'label2', ...caption, align: 'right', right: BOX + 10 }),
      ]),
    ]),
  ]),
]);

/** A box to tick with its caption. A `ComCheckBox` runs it. */
export class CheckCell extends skinned(Group, CheckCellSkin) {}

export const checkCell = element(CheckCell);

/** Runs a box to tick: type 1 has its caption behind the box, 2 in front of it. */
export class ComCheckBox {
  private changeFun: ((event: BaseEvent) => void) | undefined;

  constructor(
    private readonly m_itemView: CheckCell,
    private readonly type = 1,
  ) {
    const { checkGroup, cxBox } = m_itemView;
    if (type !== 1) Object.assign(checkGroup, { left: undefined, right: 0 });
    cxBox.addEventListener(CHANGE, (event: BaseEvent) => this.changeFun?.(event));
  }

  setText(text: string, styleName = 'newfontStyle35'): void {
    const { label1, label2 } = this.m_itemView;
    const [used, other] = this.type === 1 ? [label1, label2] : [label2, label1];
    used.styleName = styleName;
    used.text = text;
    // Empty it would still take the taps on the box beside.
    other.visible = false;
  }

  /** Silent: only the player's own ticks are told. */
  setSelected(on: boolean): void {
    this.m_itemView.cxBox.selected = on;
  }

  get selected(): boolean {
    return this.m_itemView.cxBox.selected;
  }

  setChangeFun(changeFun: ((event: BaseEvent) => void) | undefined): void {
    this.changeFun = changeFun;
  }
}
