import { ViewConst } from '../../core/views/ViewConst';
import { CycleExchangeShopBatchBuyUi } from './CycleExchangeShopBatchBuyUi';
import { CycleExchangeShopMainUi } from './CycleExchangeShopMainUi';
import { DesenoActivityUi } from './DesenoActivityUi';
import { LimitDiscountUi } from './festivals/LimitDiscountUi';
import { MidAutumnActivityAwardPreviewUi } from './festivals/MidAutumnActivityAwardPreviewUi';
import { MidAutumnActivityMainUi, PropitiousActivityMainUi, SwingGiftMainUi } from './festivals/festivalWindows';
import { OverFlowFundsAwardUi } from './funds/OverFlowFundsAwardUi';
import { OverFlowFundsMainView } from './funds/OverFlowFundsMainView';
import { LimitedTimeGiftMainView } from './growth/LimitedTimeGiftMainView';
import { NewbieActivityUi } from './newcomer/NewbieActivityUi';
import {
  FireActivityRankAwardUi,
  MaoXianActivityRankAwardUi,
  QuickActivityRankAwardUi,
  TaxesActivityRankAwardUi,
  TravelActivityRankAwardUi,
} from './rankAwards';

export const windows = {
  [ViewConst.desenoActivityUi]: DesenoActivityUi,
  [ViewConst.overFlowFundsUi]: OverFlowFundsMainView,
  [ViewConst.overFlowFundsAwardUi]: OverFlowFundsAwardUi,
  [ViewConst.limitedTimeGiftUi]: LimitedTimeGiftMainView,
  [ViewConst.newbieActivityUi]: NewbieActivityUi,
  [ViewConst.swingGiftMainUi]: SwingGiftMainUi,
  [ViewConst.midAutumnActivityUi]: MidAutumnActivityMainUi,
  [ViewConst.propitiousActivityMainUi]: PropitiousActivityMainUi,
  [ViewConst.midAutumnActivityAwardPreviewUi]: MidAutumnActivityAwardPreviewUi,
  [ViewConst.limitDiscountUi]: LimitDiscountUi,
  [ViewConst.cycleExchangeShopUi]: CycleExchangeShopMainUi,
  [ViewConst.cycleExchangeShopBatchBuyUi]: CycleExchangeShopBatchBuyUi,
  [ViewConst.taxesActivityRankAwardUi]: TaxesActivityRankAwardUi,
  [ViewConst.quickActivityRankAwardUi]: QuickActivityRankAwardUi,
  [ViewConst.travelActivityRankAwardUi]: TravelActivityRankAwardUi,
  [ViewConst.fireActivityRankAwardUi]: FireActivityRankAwardUi,
  [ViewConst.maoXianActivityRankAwardUi]: MaoXianActivityRankAwardUi,
};
