import type { ClientTables } from '../core/clientTables';
import { MainCtrl } from '../player/main/MainCtrl';
import type { ItemDropTip } from '../player/bag/BackpackConst';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import { FloatTips } from '../common/floatTips/FloatTips';
import { controllers } from './controllerGroups';
import { states } from './states';
import { afterOpen, mapClass, releaseDelays } from './viewTable';

/** The one place that names every feature: what the core is told before it starts. */
export const clientTables: ClientTables = {
  views: mapClass,
  afterOpen,
  releaseDelays,
  states,
  controllers,
  tips: {
    create: () => new FloatTips(),
    showText: (text) => MainCtrl.getInstance().showStringTips(text),
    showItem: (item) => BackpackCtrl.getInstance().showFloatTips(item as ItemDropTip),
  },
  isGuiding: () => false,
};
