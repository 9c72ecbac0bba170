import type { Feature } from '../../core/features';
import { VipCtrl } from './VipCtrl';
import { vipMessages } from './vipMessages';

export const feature: Feature = { controllers: { VipCtrl }, messages: [vipMessages] };
