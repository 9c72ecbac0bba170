import { ViewConst } from '../../core/views/ViewConst';
import { EmbattleMatrixUi } from './EmbattleMatrixUi';
import { EmbattleUi } from './EmbattleUi';
import { RecommondBattleUi } from './RecommondBattleUi';

export const windows = {
  [ViewConst.embattleUi]: EmbattleUi,
  [ViewConst.embattleMatrixUi]: EmbattleMatrixUi,
  [ViewConst.recommondBattleUi]: RecommondBattleUi,
};
