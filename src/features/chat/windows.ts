import { ViewConst } from '../../core/views/ViewConst';
import { ChatMainUi } from './ChatMainUi';

export const windows = { [ViewConst.chatMainUi]: ChatMainUi };
