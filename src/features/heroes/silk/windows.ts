import { ViewConst } from '../../../core/views/ViewConst';
import { HeroChoiceSilkUi } from './HeroChoiceSilkUi';
import { HeroSilkBookSystemUi } from './HeroSilkBookSystemUi';
import { HeroSilkInfoUi } from './HeroSilkInfoUi';

export const windows = {
  [ViewConst.heroChoiceSilkUi]: HeroChoiceSilkUi,
  [ViewConst.heroSilkInfoUi]: HeroSilkInfoUi,
  [ViewConst.heroSilkBookSystemUi]: HeroSilkBookSystemUi,
};
