import { ViewConst } from '../../../core/views/ViewConst';
import { HeroPreviewUi } from './HeroPreviewUi';

export const windows = { [ViewConst.heroPreviewUi]: HeroPreviewUi };
