/*
 * Ties the gift window's class to its view id.
 */
import { ViewConst } from '../../../core/views/ViewConst';
import { WQSAwardUi } from './WQSAwardUi';

export const windows = { [ViewConst.wqsAwardUi]: WQSAwardUi };
