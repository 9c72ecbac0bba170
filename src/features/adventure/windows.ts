import { ViewConst } from '../../core/views/ViewConst';
import { AdventureBuffUi } from './AdventureBuffUi';
import { AdventureFailUi } from './AdventureFailUi';
import { AdventureFightUi } from './AdventureFightUi';
import { AdventureHeroMainUi } from './AdventureHeroMainUi';
import { AdventureMainUi } from './AdventureMainUi';
import { AdventureRankUi } from './AdventureRankUi';
import { AdventureResultUi } from './AdventureResultUi';
import { AdventureTarAwardUi } from './AdventureTarAwardUi';
import { AdventureUseSpecialUi } from './AdventureUseSpecialUi';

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
};
