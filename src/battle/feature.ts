import type { Feature } from '../core/features';
import { FightCtrl } from './FightCtrl';
import { fightMessages } from './fightMessages';

export const feature: Feature = { controllers: { FightCtrl }, messages: [fightMessages] };
