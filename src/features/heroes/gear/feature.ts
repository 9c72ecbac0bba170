import { gearMessages } from '../../../player/gear/gearMessages';
import type { GameFeature } from '../../../player/main/doors';

export const feature: GameFeature = { messages: [gearMessages] };
