import { type CodedText, ERROR_CODES } from '../world/errorTexts';

/** Why something can't be done, as the player reads it; nothing when it was done. */
export type Refusal = string | undefined;
/** The same where messages carry a code: one of `errorTexts.ts`, or what `charge` says. */
export type CodedRefusal = CodedText | Shortage | undefined;
export type Shortage = `${string}不足`;

/** How most answers begin: `player.send(20005, { ...answerTo(refusal), id })`. */
export const answerTo = (refusal?: Refusal, done = '') => ({ res: refusal ? 0 : 1, msg: refusal ?? done });

/** For answers with a code: `{ ...answerTo(refusal), err_code: codeOf(refusal) }`. Most goods share one for their shortage. */
export const codeOf = (refusal: CodedRefusal): number =>
  refusal ? (ERROR_CODES.get(refusal) ?? ERROR_CODES.get('材料不足' satisfies CodedText)!) : 0;
