import { ViewConst } from '../../../core/views/ViewConst';
import { HeroResolveRewardUi } from './HeroResolveRewardUi';
import { ResolveSystemUi } from './ResolveSystemUi';
import { SealResolveRewardUi } from './SealResolveRewardUi';

export const windows = {
  [ViewConst.resolveSystemUi]: ResolveSystemUi,
  [ViewConst.heroResolveRewardUi]: HeroResolveRewardUi,
  [ViewConst.sealResolveRewardUi]: SealResolveRewardUi,
};
