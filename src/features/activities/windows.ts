import { ViewConst } from '../../core/views/ViewConst';
import { CycleExchangeShopBatchBuyUi } from './CycleExchangeShopBatchBuyUi';
import { CycleExchangeShopMainUi } from './CycleExchangeShopMainUi';
import { DesenoActivityUi } from './DesenoActivityUi';
import { LimitDiscountUi } from './festivals/LimitDiscountUi';
import { MidAutumnActivityAwardPreviewUi } from './festivals/MidAutumnActivityAwardPreviewUi';
import { PropitiousActivityLevelAwardUi } from './festivals/beast/PropitiousActivityLevelAwardUi';
import { PropitiousActivityLuckyBagUi } from './festivals/beast/PropitiousActivityLuckyBagUi';
import {
  GodAnimalLottoShootUpAwardInfoUi,
  MidAutumnKitRecruitAwardInfoUi,
  SwingGiftHeroRecruitAwardInfoNewUi,
  SwingGiftHeroRecruitAwardInfoUi,
} from './festivals/draws/drawInfo';
import {
  GodAnimalLottoShootUpProbabilityUi,
  MidAutumnKitRecruitProbabilityUi,
  SwingGiftHeroProbabilityNewUi,
  SwingGiftHeroProbabilityUi,
} from './festivals/draws/drawOdds';
import { SwingGiftEffectNewUi, SwingGiftEffectUi } from './festivals/draws/heroShows';
import {
  MidAutumnKitRecruitAwardUi,
  SwingGiftHeroRecruitAwardNewUi,
  SwingGiftHeroRecruitAwardUi,
} from './festivals/draws/stageAwards';
import {
  MidAutumnActivityShopBatchBuyUi,
  MidAutumnActivityShopMainUi,
  PropitiousActivityShopBatchBuyUi,
  PropitiousActivityShopMainUi,
} from './festivals/pointShops';
import { MidAutumnActivityMainUi, PropitiousActivityMainUi, SwingGiftMainUi } from './festivals/festivalWindows';
import { OverFlowFundsAwardUi } from './funds/OverFlowFundsAwardUi';
import { OverFlowFundsMainView } from './funds/OverFlowFundsMainView';
import { LimitedTimeGiftMainView } from './growth/LimitedTimeGiftMainView';
import { NewbieActivityUi } from './newcomer/NewbieActivityUi';
import {
  FireActivityRankAwardUi,
  MaoXianActivityRankAwardUi,
  PropitiousActivityRankAwardUi,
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
  [ViewConst.swingGiftEffectUi]: SwingGiftEffectUi,
  [ViewConst.swingGiftEffectNewUi]: SwingGiftEffectNewUi,
  [ViewConst.swingGiftHeroRecruitAwardInfoUi]: SwingGiftHeroRecruitAwardInfoUi,
  [ViewConst.swingGiftHeroRecruitAwardInfoNewUi]: SwingGiftHeroRecruitAwardInfoNewUi,
  [ViewConst.swingGiftHeroProbabilityUi]: SwingGiftHeroProbabilityUi,
  [ViewConst.swingGiftHeroProbabilityNewUi]: SwingGiftHeroProbabilityNewUi,
  [ViewConst.swingGiftHeroRecruitAwardUi]: SwingGiftHeroRecruitAwardUi,
  [ViewConst.swingGiftHeroRecruitAwardNewUi]: SwingGiftHeroRecruitAwardNewUi,
  [ViewConst.midAutumnKitRecruitAwardInfoUi]: MidAutumnKitRecruitAwardInfoUi,
  [ViewConst.midAutumnKitRecruitProbabilityUi]: MidAutumnKitRecruitProbabilityUi,
  [ViewConst.midAutumnKitRecruitAwardUi]: MidAutumnKitRecruitAwardUi,
  [ViewConst.midAutumnActivityShopMainUi]: MidAutumnActivityShopMainUi,
  [ViewConst.midAutumnActivityShopBatchBuyUi]: MidAutumnActivityShopBatchBuyUi,
  [ViewConst.godAnimalLottoShootUpAwardInfoUi]: GodAnimalLottoShootUpAwardInfoUi,
  [ViewConst.godAnimalLottoShootUpProbabilityUi]: GodAnimalLottoShootUpProbabilityUi,
  [ViewConst.propitiousActivityShopMain]: PropitiousActivityShopMainUi,
  [ViewConst.propitiousActivityShopBatchBuyUi]: PropitiousActivityShopBatchBuyUi,
  [ViewConst.propitiousActivityLuckyBagUi]: PropitiousActivityLuckyBagUi,
  [ViewConst.propitiousActivityLevelAwardUi]: PropitiousActivityLevelAwardUi,
  [ViewConst.propitiousActivityRankAwardUi]: PropitiousActivityRankAwardUi,
  [ViewConst.cycleExchangeShopUi]: CycleExchangeShopMainUi,
  [ViewConst.cycleExchangeShopBatchBuyUi]: CycleExchangeShopBatchBuyUi,
  [ViewConst.taxesActivityRankAwardUi]: TaxesActivityRankAwardUi,
  [ViewConst.quickActivityRankAwardUi]: QuickActivityRankAwardUi,
  [ViewConst.travelActivityRankAwardUi]: TravelActivityRankAwardUi,
  [ViewConst.fireActivityRankAwardUi]: FireActivityRankAwardUi,
  [ViewConst.maoXianActivityRankAwardUi]: MaoXianActivityRankAwardUi,
};
