import { ViewConst } from '../../core/views/ViewConst';
import { CreateGiftUi } from './CreateGiftUi';
import { SevenLoginUi } from './SevenLoginUi';
import { SevenTargetUi } from './SevenTargetUi';

export const windows = {
  [ViewConst.createGiftUi]: CreateGiftUi,
  [ViewConst.sevenLoginUi]: SevenLoginUi,
  [ViewConst.sevenTargetUi]: SevenTargetUi,
};
