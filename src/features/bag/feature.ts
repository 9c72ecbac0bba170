import { ViewConst } from '../../core/views/ViewConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { bagMessages } from '../../player/bag/bagMessages';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';

export const feature: GameFeature = {
  controllers: { BackpackCtrl },
  messages: [bagMessages],
  afterOpen: { [ViewConst.backpackSystemUi]: () => BackpackCtrl.getInstance().exeAfterBackpacSystemUi() },
  doors: {
    mainFuncs: {
      [funcGroup.bag]: { windows: [ViewConst.backpackSystemUi], open: () => BackpackCtrl.getInstance().openBackpackFunc() },
    },
    ways: { 34: () => MainCtrl.getInstance().selectMainFunc(funcGroup.bag) },
  },
};
