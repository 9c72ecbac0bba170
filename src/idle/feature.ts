/*
 * Offers the hangup messages to the game as one feature.
 */
import type { GameFeature } from '../player/main/doors';
import { hangupMessages } from './hangupMessages';

export const feature: GameFeature = { messages: [hangupMessages] };
