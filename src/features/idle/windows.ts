/*
 * Maps view ids to the classes of the idle feature's windows. A window is reached by its ViewConst
 * key, so a new one needs both a key there and an entry here.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { HangupUi } from './HangupUi';
import { HgBossAwardUi } from './HgBossAwardUi';
import { HgChapterUi } from './HgChapterUi';
import { HgGainUi } from './HgGainUi';
import { HgModelTest } from './squad/ModelViewer';
import { HgQuickUi } from './HgQuickUi';
import { HgStageShowUi } from './HgStageShowUi';

export const windows = {
  [ViewConst.hangupUi]: HangupUi,
  [ViewConst.hgGainUi]: HgGainUi,
  [ViewConst.hgStageShowUi]: HgStageShowUi,
  [ViewConst.hgQuickUi]: HgQuickUi,
  [ViewConst.hgBossUi]: HgBossAwardUi,
  [ViewConst.hgChapterUi]: HgChapterUi,
  [ViewConst.hgModelTest]: HgModelTest,
};
