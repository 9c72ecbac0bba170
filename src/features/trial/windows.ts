import { ViewConst } from '../../core/views/ViewConst';
import { EndlessTrialBuffUi } from './EndlessTrialBuffUi';
import { EndlessTrialFightUi } from './EndlessTrialFightUi';
import { EndlessTrialRankSystemUi } from './EndlessTrialRankSystemUi';
import { EndlessTrialUi } from './EndlessTrialUi';
import { EndlessTriaHelpSystemUi, ExpeditionSupportUi } from './help/EndlessTriaHelpSystemUi';

export const windows = {
  [ViewConst.endlesstrialUi]: EndlessTrialUi,
  [ViewConst.endlesstrialBuffUi]: EndlessTrialBuffUi,
  [ViewConst.endlessTrialFightUi]: EndlessTrialFightUi,
  [ViewConst.endlessTrialRankSystemUi]: EndlessTrialRankSystemUi,
  [ViewConst.endlessTriaHelpSystemUi]: EndlessTriaHelpSystemUi,
  [ViewConst.expeditionSupportUi]: ExpeditionSupportUi,
};
