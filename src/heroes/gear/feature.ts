import { ViewConst } from '../../core/views/ViewConst';
import { gearMessages } from '../../player/gear/gearMessages';
import type { GameFeature } from '../../player/main/doors';
import { HeroChoiceEquipUi } from './HeroChoiceEquipUi';

export const feature: GameFeature = { messages: [gearMessages], views: { [ViewConst.heroChoiceEquipUi]: HeroChoiceEquipUi } };
