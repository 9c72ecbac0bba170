import type { Feature } from '../../core/features';
import { ChatCtrl } from './ChatCtrl';
import { chatMessages } from './chatMessages';

export const feature: Feature = { controllers: { ChatCtrl }, messages: [chatMessages] };
