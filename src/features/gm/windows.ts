/*
 * Maps the key of the command window to its class.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { GmUi } from './GmUi';

export const windows = { [ViewConst.gmUi]: GmUi };
