import { ViewConst } from '../../core/views/ViewConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { bagMessages } from '../../player/bag/bagMessages';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { BackpackBatchUseUi } from './BackpackBatchUseUi';
import { BackpackDebrisCompoundUi } from './BackpackDebrisCompoundUi';
import { BackpackDebrisTipsUi } from './BackpackDebrisTipsUi';
import { BackpackGiftSelectUi } from './BackpackGiftSelectUi';
import { BackpackNormalItemTips } from './BackpackNormalItemTips';
import { BackpackSellAlertUi } from './BackpackSellAlertUi';
import { BackpackSellGoodsUi } from './BackpackSellGoodsUi';
import { BackpackSellSettingUi } from './BackpackSellSettingUi';
import { BackpackSystemUi } from './BackpackSystemUi';

export const feature: GameFeature = {
  controllers: { BackpackCtrl },
  messages: [bagMessages],
  views: {
    [ViewConst.backpackSystemUi]: BackpackSystemUi,
    [ViewConst.backpackNormalItemTips]: BackpackNormalItemTips,
    [ViewConst.backpackBatchUseUi]: BackpackBatchUseUi,
    [ViewConst.backpackSellGoodsUi]: BackpackSellGoodsUi,
    [ViewConst.backpackDebrisTipsUi]: BackpackDebrisTipsUi,
    [ViewConst.backpackDebrisCompoundUi]: BackpackDebrisCompoundUi,
    [ViewConst.backpackSellSettingUi]: BackpackSellSettingUi,
    [ViewConst.backpackSellAlertUi]: BackpackSellAlertUi,
    [ViewConst.backpackGiftSelectUi]: BackpackGiftSelectUi,
  },
  afterOpen: { [ViewConst.backpackSystemUi]: () => BackpackCtrl.getInstance().exeAfterBackpacSystemUi() },
  doors: {
    mainFuncs: {
      [funcGroup.bag]: { windows: [ViewConst.backpackSystemUi], open: () => BackpackCtrl.getInstance().openBackpackFunc() },
    },
    ways: { 34: () => MainCtrl.getInstance().selectMainFunc(funcGroup.bag) },
  },
};
