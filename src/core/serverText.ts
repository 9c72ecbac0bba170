import { reportError } from '../engine/errors';
import { ResMgr } from './resources/ResMgr';
import { tableOf } from './table';

/** Error code to text. */
const errorCodeData = tableOf<Record<string, string>>('error_code_data');
/** Codes without a text: the console names each once. */
const unknown = new Set<number>();

/** What the server says: a text, or the code of one. An unknown code says nothing to the player. */
export function serverText(message: string | number): string | undefined {
  if (typeof message === 'string') return message;
  const texts = ResMgr.getInstance().getTable(errorCodeData);
  if (texts && !(message in texts) && !unknown.has(message)) {
    unknown.add(message);
    reportError(new Error('error_code_data has no text for it'), `the server's code ${message}`);
  }
  return texts?.[message];
}
