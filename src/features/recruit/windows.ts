import { ViewConst } from '../../core/views/ViewConst';
import { RecruitDesUi } from './RecruitDesUi';
import { RecruitEffectUi } from './RecruitEffectUi';
import { RecruitGoldTips } from './RecruitGoldTips';
import { RecruitPointUi } from './RecruitPointUi';
import { RecruitUi } from './RecruitUi';

export const windows = {
  [ViewConst.recruitUi]: RecruitUi,
  [ViewConst.recruitPointUi]: RecruitPointUi,
  [ViewConst.recruitDesUi]: RecruitDesUi,
  [ViewConst.recruitEffectUi]: RecruitEffectUi,
  [ViewConst.recruitTipsUi]: RecruitGoldTips,
};
