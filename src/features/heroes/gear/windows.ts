import { ViewConst } from '../../../core/views/ViewConst';
import { HeroChoiceEquipUi } from './HeroChoiceEquipUi';
import { HeroSealCultivateUi } from './HeroSealCultivateUi';
import { HeroSealDsLevUpUi } from './HeroSealDsLevUpUi';
import { HeroSealDsUi } from './HeroSealDsUi';
import { ShenBingCostAlertUi } from './ShenBingCostAlertUi';
import { ShenBingResolveUi } from './ShenBingResolveUi';
import { ShenBingStrengthenUi } from './ShenBingStrengthenUi';

export const windows = {
  [ViewConst.heroChoiceEquipUi]: HeroChoiceEquipUi,
  [ViewConst.shenBingStrengthenUi]: ShenBingStrengthenUi,
  [ViewConst.shenBingCostAlertUi]: ShenBingCostAlertUi,
  [ViewConst.shenBingResolveUi]: ShenBingResolveUi,
  [ViewConst.heroSealCultivateUi]: HeroSealCultivateUi,
  [ViewConst.heroSealDsUi]: HeroSealDsUi,
  [ViewConst.heroSealDsLevUpUi]: HeroSealDsLevUpUi,
};
