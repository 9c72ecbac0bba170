import type { Feature } from '../../core/features';
import { RoleCtrl } from './RoleCtrl';
import { roleMessages } from './roleMessages';

export const feature: Feature = { controllers: { RoleCtrl }, messages: [roleMessages] };
