/*
 * Ties each of this feature's window names to the class that draws it, as a plain table keyed by
 * ViewConst, where the key of an entry must match the window its class draws.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { GeneralOfficeShopUi } from './GeneralOfficeShopUi';
import { GeneralOfficeSystemUi } from './GeneralOfficeSystemUi';
import { GeneralProbabilityUi } from './GeneralProbabilityUi';
import { GeneralShopBuyGoodsUi } from './GeneralShopBuyGoodsUi';
import { HeroInfoTipsUi } from './HeroInfoTipsUi';

export const windows = {
  [ViewConst.generalOfficeSystemUi]: GeneralOfficeSystemUi,
  [ViewConst.generalOfficeShopUi]: GeneralOfficeShopUi,
  [ViewConst.generalShopBuyGoodsUi]: GeneralShopBuyGoodsUi,
  [ViewConst.generalProbabilityUi]: GeneralProbabilityUi,
  [ViewConst.heroInfoTipsUi]: HeroInfoTipsUi,
};
