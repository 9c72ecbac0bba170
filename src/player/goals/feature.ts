import type { GameFeature } from '../main/doors';
import { CreateGiftCtrl } from './CreateGiftCtrl';
import { createGiftMessages } from './createGiftMessages';

export const feature: GameFeature = { controllers: { CreateGiftCtrl }, messages: [createGiftMessages] };
