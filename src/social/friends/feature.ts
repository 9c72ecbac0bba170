/*
 * Declares what the friends feature brings along: its controller and its messages.
 */
import type { Feature } from '../../core/features';
import { FriendCtrl } from './FriendCtrl';
import { friendMessages } from './friendMessages';

export const feature: Feature = { controllers: { FriendCtrl }, messages: [friendMessages] };
