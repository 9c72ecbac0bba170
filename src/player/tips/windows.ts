import { ViewConst } from '../../core/views/ViewConst';
import { CombinationSkillTips } from './CombinationSkillTips';
import { EndlessTrialDescUi } from './EndlessTrialDescUi';
import { EquipTips } from './EquipTips';
import { SealTips } from './SealTips';
import { ShenBingTips } from './ShenBingTips';
import { SilkTips } from './SilkTips';
import { SkillTips } from './SkillTips';
import { StringTips } from './StringTips';
import { TalentTips } from './TalentTips';
import { WorldLevelTips } from './WorldLevelTips';

export const windows = {
  [ViewConst.equipTips]: EquipTips,
  [ViewConst.skillTips]: SkillTips,
  [ViewConst.combinationSkillTips]: CombinationSkillTips,
  [ViewConst.talentTips]: TalentTips,
  [ViewConst.stringTips]: StringTips,
  [ViewConst.shenBingTips]: ShenBingTips,
  [ViewConst.silkTips]: SilkTips,
  [ViewConst.worldLevelTips]: WorldLevelTips,
  [ViewConst.sealTips]: SealTips,
  [ViewConst.endlessTrialDescUi]: EndlessTrialDescUi,
};
