import { ViewConst } from '../../core/views/ViewConst';
import { CrossFightUi } from './CrossFightUi';

export const windows = { [ViewConst.crossFightUi]: CrossFightUi };
