import { ViewConst } from '../../core/views/ViewConst';
import { BackpackBatchUseUi } from './BackpackBatchUseUi';
import { BackpackDebrisCompoundUi } from './BackpackDebrisCompoundUi';
import { BackpackDebrisTipsUi } from './BackpackDebrisTipsUi';
import { BackpackGiftSelectUi } from './BackpackGiftSelectUi';
import { BackpackNormalItemTips } from './BackpackNormalItemTips';
import { BackpackSellAlertUi } from './BackpackSellAlertUi';
import { BackpackSellGoodsUi } from './BackpackSellGoodsUi';
import { BackpackSellSettingUi } from './BackpackSellSettingUi';
import { BackpackSystemUi } from './BackpackSystemUi';

export const windows = {
  [ViewConst.backpackSystemUi]: BackpackSystemUi,
  [ViewConst.backpackNormalItemTips]: BackpackNormalItemTips,
  [ViewConst.backpackBatchUseUi]: BackpackBatchUseUi,
  [ViewConst.backpackSellGoodsUi]: BackpackSellGoodsUi,
  [ViewConst.backpackDebrisTipsUi]: BackpackDebrisTipsUi,
  [ViewConst.backpackDebrisCompoundUi]: BackpackDebrisCompoundUi,
  [ViewConst.backpackSellSettingUi]: BackpackSellSettingUi,
  [ViewConst.backpackSellAlertUi]: BackpackSellAlertUi,
  [ViewConst.backpackGiftSelectUi]: BackpackGiftSelectUi,
};
