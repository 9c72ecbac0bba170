import type { BagCell } from './ItemShowData';
import { EWayType } from '../tips/TipsConst';
import type { ItemSlot } from '../widgets/ItemSlot';
import { BackpackListItemRemderer } from './BackpackListItemRemderer';

/** Five cells in the chat's picker: a tap puts the goods into the message. */
export class BackpackListItemRemderer2 extends BackpackListItemRemderer {
  protected override readonly wayType = EWayType.facePanel;

  protected override fill(slot: ItemSlot, cell: BagCell | undefined): void {
    super.fill(slot, cell);
    slot.setRed(false);
  }
}
