import { ViewConst } from '../../core/views/ViewConst';
import { WarlordsEndTipsUi, WarlordsStartTipsUi } from './notices';
import { WarlordsAwardRankUi } from './WarlordsAwardRankUi';
import { WarlordsContestSelectUi } from './WarlordsContestSelectUi';
import { WarlordsContestVedioUi } from './WarlordsContestVedioUi';
import { WarlordsLatelyInfoUi } from './WarlordsLatelyInfoUi';
import { WarlordsMainUi } from './WarlordsMainUi';

export const windows = {
  [ViewConst.warlordsMainUi]: WarlordsMainUi,
  [ViewConst.warlordsContestSelectUi]: WarlordsContestSelectUi,
  [ViewConst.warlordsAwardRankUi]: WarlordsAwardRankUi,
  [ViewConst.warlordsContestVedioUi]: WarlordsContestVedioUi,
  [ViewConst.warlordslatelyInfoUi]: WarlordsLatelyInfoUi,
  [ViewConst.warlordsStartTipsUi]: WarlordsStartTipsUi,
  [ViewConst.warlordsEndTipsUi]: WarlordsEndTipsUi,
};
