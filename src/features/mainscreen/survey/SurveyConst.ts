import { eventOf } from '../../../core/event';
import type { Received } from '../../../net/received';

export const SurveyConst = {
  /** The questionnaire has come. */
  SCMD_11142: eventOf<[questionnaire: Received<11142>]>('SCMD_11142'),
  /** The answers were accepted. */
  SCMD_11143: eventOf('SCMD_11143'),
  /** The player has tapped an option. */
  SELECT_SINGLE_CHANGE: eventOf<[optionId: string]>('SELECT_SINGLE_CHANGE'),
  SELECT_MANY_CHANGE: eventOf<[optionId: string]>('SELECT_MANY_CHANGE'),
} as const;

/** How far the player is. */
export enum ESurveyStatus {
  open = 0,
  /** The reward waits. */
  answered = 1,
  finished = 2,
}

export enum ETopicType {
  choice = 1,
  text = 2,
}

/** Kinds of choices. */
export enum ESpecificType {
  single = 1,
  many = 3,
}
