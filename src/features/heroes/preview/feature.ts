import { ViewConst } from '../../../core/views/ViewConst';
import type { GameFeature } from '../../../player/main/doors';
import { HeroPreviewUi } from './HeroPreviewUi';

export const feature: GameFeature = { views: { [ViewConst.heroPreviewUi]: HeroPreviewUi } };
