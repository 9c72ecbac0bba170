/*
 * Maps the announcement's view key to the class that draws it.
 */
import { ViewConst } from '../../../core/views/ViewConst';
import { ScsmUi } from './ScsmUi';

export const windows = { [ViewConst.scsmUi]: ScsmUi };
