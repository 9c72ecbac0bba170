import { ViewConst } from '../../core/views/ViewConst';
import { VipUi } from './VipUi';

export const windows = { [ViewConst.vipUi]: VipUi };
