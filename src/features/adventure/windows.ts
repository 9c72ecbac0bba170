/*
 * Maps the adventure's view keys to the classes that draw them, so that a window can be found by
 * its ViewConst key alone. It holds the classes themselves and creates no instance, but importing
 * it loads every one of these window modules. The hooks for opening and closing in feature.ts use
 * the same keys.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { AdventureAnswerUi } from './AdventureAnswerUi';
import { AdventureBatchBuyUi } from './AdventureBatchBuyUi';
import { AdventureBoxUi } from './AdventureBoxUi';
import { AdventureBuffUi } from './AdventureBuffUi';
import { AdventureEnterUi } from './AdventureEnterUi';
import { AdventureFailUi } from './AdventureFailUi';
import { AdventureFightUi } from './AdventureFightUi';
import { AdventureHeroMainUi } from './AdventureHeroMainUi';
import { AdventureLotteryUi } from './AdventureLotteryUi';
import { AdventureMainUi } from './AdventureMainUi';
import { AdventureMorraUi } from './AdventureMorraUi';
import { AdventureMyShopUi } from './AdventureMyShopUi';
import { AdventureRankUi } from './AdventureRankUi';
import { AdventureResultUi } from './AdventureResultUi';
import { AdventureShopBuyUi } from './AdventureShopBuyUi';
import { AdventureShopUi } from './AdventureShopUi';
import { AdventureTalkUi } from './AdventureTalkUi';
import { AdventureTarAwardUi } from './AdventureTarAwardUi';
import { AdventureUseSpecialUi } from './AdventureUseSpecialUi';

/**
 * The keys are computed from ViewConst, so a new window needs its constant there and an entry
 * here. Two keys may share a class: adventureTalkUi and adventureEventUi both lead to
 * AdventureTalkUi, so a change to that class shows under both.
 */
export const windows = {
  [ViewConst.adventureMainUi]: AdventureMainUi,
  [ViewConst.adventureHeroMainUi]: AdventureHeroMainUi,
  [ViewConst.adventureFightUi]: AdventureFightUi,
  [ViewConst.adventureFailUi]: AdventureFailUi,
  [ViewConst.adventureResultUi]: AdventureResultUi,
  [ViewConst.adventureTarAwardUi]: AdventureTarAwardUi,
  [ViewConst.adventureRankUi]: AdventureRankUi,
  [ViewConst.adventureUseSpecialUi]: AdventureUseSpecialUi,
  [ViewConst.adventureBuffUi]: AdventureBuffUi,
  [ViewConst.adventureEnterUi]: AdventureEnterUi,
  [ViewConst.adventureAnswerUi]: AdventureAnswerUi,
  [ViewConst.adventureTalkUi]: AdventureTalkUi,
  [ViewConst.adventureBoxUi]: AdventureBoxUi,
  [ViewConst.adventureMorraUi]: AdventureMorraUi,
  [ViewConst.adventureLotteryUi]: AdventureLotteryUi,
  [ViewConst.adventureShopUi]: AdventureShopUi,
  [ViewConst.adventureMyShopUi]: AdventureMyShopUi,
  [ViewConst.adventureShopBuyUi]: AdventureShopBuyUi,
  [ViewConst.adventureBatchBuyUi]: AdventureBatchBuyUi,
  [ViewConst.adventureEventUi]: AdventureTalkUi,
};
