import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { VipCtrl } from './VipCtrl';
import { vipMessages } from './vipMessages';

export const feature: GameFeature = {
  controllers: { VipCtrl },
  messages: [vipMessages],
  afterOpen: { [ViewConst.vipUi]: () => VipCtrl.getInstance().exeAfterVipUi() },
  doors: {
    mainFuncs: { [funcGroup.vip]: { windows: [ViewConst.vipUi], open: () => VipCtrl.getInstance().openVipUi() } },
    ways: { 33: () => MainCtrl.getInstance().selectMainFunc(funcGroup.vip) },
  },
};
