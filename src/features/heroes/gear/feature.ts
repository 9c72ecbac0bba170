import { ViewConst } from '../../../core/views/ViewConst';
import { gearMessages } from '../../../player/gear/gearMessages';
import type { GameFeature } from '../../../player/main/doors';
import { HeroChoiceEquipUi } from './HeroChoiceEquipUi';
import { HeroSealCultivateUi } from './HeroSealCultivateUi';
import { HeroSealDsLevUpUi } from './HeroSealDsLevUpUi';
import { HeroSealDsUi } from './HeroSealDsUi';
import { ShenBingCostAlertUi } from './ShenBingCostAlertUi';
import { ShenBingResolveUi } from './ShenBingResolveUi';
import { ShenBingStrengthenUi } from './ShenBingStrengthenUi';

export const feature: GameFeature = {
  messages: [gearMessages],
  views: {
    [ViewConst.heroChoiceEquipUi]: HeroChoiceEquipUi,
    [ViewConst.shenBingStrengthenUi]: ShenBingStrengthenUi,
    [ViewConst.shenBingCostAlertUi]: ShenBingCostAlertUi,
    [ViewConst.shenBingResolveUi]: ShenBingResolveUi,
    [ViewConst.heroSealCultivateUi]: HeroSealCultivateUi,
    [ViewConst.heroSealDsUi]: HeroSealDsUi,
    [ViewConst.heroSealDsLevUpUi]: HeroSealDsLevUpUi,
  },
};
