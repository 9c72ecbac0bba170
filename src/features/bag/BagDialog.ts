import { DialogUi } from '../../core/views/DialogUi';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';

/** A dialog of the bag. */
export abstract class BagDialog extends DialogUi {
  constructor() {
    super(BackpackCtrl.getInstance());
  }
}
