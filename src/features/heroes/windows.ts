import { ViewConst } from '../../core/views/ViewConst';
import { HeroAttrbuteShowUi } from './HeroAttrbuteShowUi';
import { HeroAttributeResultUi } from './HeroAttributeResultUi';
import { HeroBuyGirdUi } from './HeroBuyGirdUi';
import { HeroChoiceUi } from './HeroChoiceUi';
import { HeroHandBookMainUi } from './HeroHandBookMainUi';
import { HeroInstructionsUi } from './HeroInstructionsUi';
import { HeroMainUi } from './HeroMainUi';
import { HeroPromotionUi } from './HeroPromotionUi';
import { HeroSystemUi } from './HeroSystemUi';

export const windows = {
  [ViewConst.heroSystemUi]: HeroSystemUi,
  [ViewConst.heroBuyGirdUi]: HeroBuyGirdUi,
  [ViewConst.heroMainUi]: HeroMainUi,
  [ViewConst.heroChoiceUi]: HeroChoiceUi,
  [ViewConst.heroPromotionUi]: HeroPromotionUi,
  [ViewConst.heroAttributeResultUi]: HeroAttributeResultUi,
  [ViewConst.heroAttrbuteShowUi]: HeroAttrbuteShowUi,
  [ViewConst.heroInstructionsUi]: HeroInstructionsUi,
  [ViewConst.heroHandBookMainUi]: HeroHandBookMainUi,
};
