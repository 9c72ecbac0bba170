import type { Feature } from '../../core/features';
import { RankCtrl } from './RankCtrl';
import { rankMessages } from './rankMessages';

export const feature: Feature = { controllers: { RankCtrl }, messages: [rankMessages] };
