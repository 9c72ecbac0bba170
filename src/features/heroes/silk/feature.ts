import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { HeroChoiceSilkUi } from './HeroChoiceSilkUi';
import { HeroSilkBookSystemUi } from './HeroSilkBookSystemUi';
import { HeroSilkInfoUi } from './HeroSilkInfoUi';

export const feature: GameFeature = {
  views: {
    [ViewConst.heroChoiceSilkUi]: HeroChoiceSilkUi,
    [ViewConst.heroSilkInfoUi]: HeroSilkInfoUi,
    [ViewConst.heroSilkBookSystemUi]: HeroSilkBookSystemUi,
  },
};
