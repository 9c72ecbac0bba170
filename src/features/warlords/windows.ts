/*
 * Maps view ids to the window classes of both tournaments. The values are the classes themselves,
 * not instances, and importing this module loads all of them. Several windows between servers come
 * from the twins module, while the main, guess and rank windows have files of their own.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { WarlordsEndTipsUi, WarlordsStartTipsUi } from './notices';
import { RankWarlordsKfUi } from './RankWarlordsKfUi';
import * as twins from './twins';
import { WarlordsAwardRankUi } from './WarlordsAwardRankUi';
import { WarlordsContestSelectUi } from './WarlordsContestSelectUi';
import { WarlordsContestVedioUi } from './WarlordsContestVedioUi';
import { WarlordsKfGuessMainUi } from './WarlordsKfGuessMainUi';
import { WarlordsKfMainUi } from './WarlordsKfMainUi';
import { WarlordsLatelyInfoUi } from './WarlordsLatelyInfoUi';
import { WarlordsMainUi } from './WarlordsMainUi';

/**
 * Each id listed under views in the two contests has its entry here, so a window added there needs
 * one too. The keys are computed: if two ids had the same value, the later entry would replace the
 * earlier.
 */
export const windows = {
  [ViewConst.warlordsMainUi]: WarlordsMainUi,
  [ViewConst.warlordsContestSelectUi]: WarlordsContestSelectUi,
  [ViewConst.warlordsAwardRankUi]: WarlordsAwardRankUi,
  [ViewConst.warlordsContestVedioUi]: WarlordsContestVedioUi,
  [ViewConst.warlordslatelyInfoUi]: WarlordsLatelyInfoUi,
  [ViewConst.warlordsStartTipsUi]: WarlordsStartTipsUi,
  [ViewConst.warlordsEndTipsUi]: WarlordsEndTipsUi,

  [ViewConst.warlordsKfMainUi]: WarlordsKfMainUi,
  [ViewConst.warlordsKfContestSelectUi]: twins.WarlordsKfContestSelectUi,
  [ViewConst.warlordsKfAwardRankUi]: twins.WarlordsKfAwardRankUi,
  [ViewConst.warlordsKfContestVedioUi]: twins.WarlordsKfContestVedioUi,
  [ViewConst.warlordsKflatelyInfoUi]: twins.WarlordsKfLatelyInfoUi,
  [ViewConst.warlordsKfStartTipsUi]: twins.WarlordsKfStartTipsUi,
  [ViewConst.warlordsKfEndTipsUi]: twins.WarlordsKfEndTipsUi,
  [ViewConst.warlordsKfGuessMainUi]: WarlordsKfGuessMainUi,
  [ViewConst.rankWarlordsKfUi]: RankWarlordsKfUi,
};
