import { ViewConst } from '../../core/views/ViewConst';
import { EndlessTrialBuffUi } from './EndlessTrialBuffUi';
import { EndlessTrialDescUi } from './EndlessTrialDescUi';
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
  [ViewConst.endlessTrialDescUi]: EndlessTrialDescUi,
};
