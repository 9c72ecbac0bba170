import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { GmCtrl } from './GmCtrl';
import { gmMessages } from './gmMessages';
import { GmUi } from './GmUi';

export const feature: GameFeature = {
  messages: [gmMessages],
  views: { [ViewConst.gmUi]: GmUi },
  doors: { funcs: { [EFuncType.key12]: () => GmCtrl.getInstance().showGmView() } },
};
