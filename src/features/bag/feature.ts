import { ViewConst } from '../../core/views/ViewConst';
import { BackpackConst } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { bagMessages } from '../../player/bag/bagMessages';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';

const bag = BackpackConst.BACKPACK_SYSTEM_RED_MAIN;

export const feature: GameFeature = {
  controllers: { BackpackCtrl },
  messages: [bagMessages],
  afterOpen: { [ViewConst.backpackSystemUi]: () => BackpackCtrl.getInstance().exeAfterBackpacSystemUi() },
  redDots: {
    [BackpackConst.BACKPACK_SYSTEM_RED_ITEM_PAGE]: bag,
    [BackpackConst.BACKPACK_SYSTEM_RED_EQUIP_PAGE]: bag,
    [BackpackConst.BACKPACK_SYSTEM_RED_DEBRIS_PAGE]: bag,
    [BackpackConst.BACKPACK_SYSTEM_RED_SB_PAGE]: bag,
    [BackpackConst.BACKPACK_SYSTEM_RED_SILK_PAGE]: bag,
    [bag]: MainConst.FUNC_RED_ + funcGroup.bag,
  },
  doors: {
    mainFuncs: {
      [funcGroup.bag]: { windows: [ViewConst.backpackSystemUi], open: () => BackpackCtrl.getInstance().openBackpackFunc() },
    },
    ways: { 34: () => MainCtrl.getInstance().selectMainFunc(funcGroup.bag) },
  },
};
