import { FloatTips } from '../common/floatTips/FloatTips';
import { FloatTipsConst, floatTipsModel } from '../common/floatTips/floatTipsModel';
import type { ItemDropTip } from '../common/floatTips/ItemDropTip';
import type { ClientTables } from '../core/clientTables';
import type { CtrlClass } from '../core/CtrlBase';
import { addOnce, type Feature } from '../core/features';
import { ViewConst } from '../core/views/ViewConst';
import type { ViewClass } from '../core/views/ViewUiBase';
import { assembleMessages } from '../net/schema';
import { inGroup } from './controllerGroups';

/** How long the pictures of a closed window stay, where it isn't three minutes. */
const releaseDelays: Readonly<Record<string, number>> = {
  [ViewConst.recruitUi]: 120_000,
  [ViewConst.chatMainUi]: 600_000,
  [ViewConst.shopUi]: 300_000,
  [ViewConst.heroSystemUi]: 30_000,
  [ViewConst.backpackSystemUi]: 30_000,
};

/** What the core is told of these features. Their messages can be sent and read from now on. */
export function tablesOf(features: readonly Feature[], states: ClientTables['states']) {
  assembleMessages(features.flatMap(({ messages = [] }) => messages));
  const controllers: Record<string, CtrlClass> = {};
  const views: Record<string, ViewClass> = {};
  const afterOpen: Record<string, () => void> = {};
  const afterClose: Record<string, () => void> = {};
  for (const feature of features) {
    addOnce(controllers, feature.controllers);
    addOnce(views, feature.views);
    addOnce(afterOpen, feature.afterOpen);
    addOnce(afterClose, feature.afterClose);
  }
  return {
    views: new Map(Object.entries(views)),
    afterOpen,
    afterClose,
    releaseDelays,
    states,
    controllers: {
      register: inGroup('register', controllers),
      requestData: inGroup('requestData', controllers),
      clearData: inGroup('clearData', controllers),
      startAutoConnect: inGroup('startAutoConnect', controllers),
      finishAutoConnect: inGroup('finishAutoConnect', controllers),
    },
    tips: {
      create: () => new FloatTips(),
      showText: (text) => floatTipsModel.sendEvent(FloatTipsConst.STR_FLOAT_TIPS_EVT, text),
      showItem: (item) => floatTipsModel.sendEvent(FloatTipsConst.ITEM_FLOAT_TIPS_EVT, item as ItemDropTip),
    },
    isGuiding: () => false,
  } satisfies ClientTables;
}
