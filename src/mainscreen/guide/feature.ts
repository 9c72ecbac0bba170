import type { Feature } from '../../core/features';
import { guideMessages } from './guideMessages';

export const feature: Feature = { messages: [guideMessages] };
