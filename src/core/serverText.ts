import { ResMgr } from './resources/ResMgr';
import { tableOf } from './table';

/** Error code to text. */
const errorCodeData = tableOf<Record<string, string>>('error_code_data');

/** What the server says: a text, or the code of one. An unknown code says nothing. */
export const serverText = (message: string | number): string | undefined =>
  typeof message === 'string' ? message : ResMgr.getInstance().getTable(errorCodeData)?.[message];
