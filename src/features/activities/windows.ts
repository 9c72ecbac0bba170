import { ViewConst } from '../../core/views/ViewConst';
import { CycleExchangeShopBatchBuyUi } from './CycleExchangeShopBatchBuyUi';
import { CycleExchangeShopMainUi } from './CycleExchangeShopMainUi';
import { DesenoActivityUi } from './DesenoActivityUi';
import {
  FireActivityRankAwardUi,
  MaoXianActivityRankAwardUi,
  QuickActivityRankAwardUi,
  TaxesActivityRankAwardUi,
  TravelActivityRankAwardUi,
} from './rankAwards';

export const windows = {
  [ViewConst.desenoActivityUi]: DesenoActivityUi,
  [ViewConst.cycleExchangeShopUi]: CycleExchangeShopMainUi,
  [ViewConst.cycleExchangeShopBatchBuyUi]: CycleExchangeShopBatchBuyUi,
  [ViewConst.taxesActivityRankAwardUi]: TaxesActivityRankAwardUi,
  [ViewConst.quickActivityRankAwardUi]: QuickActivityRankAwardUi,
  [ViewConst.travelActivityRankAwardUi]: TravelActivityRankAwardUi,
  [ViewConst.fireActivityRankAwardUi]: FireActivityRankAwardUi,
  [ViewConst.maoXianActivityRankAwardUi]: MaoXianActivityRankAwardUi,
};
