import { ViewConst } from '../../core/views/ViewConst';
import { EmailInfoUi } from './EmailInfoUi';
import { EmailUi } from './EmailUi';

export const windows = { [ViewConst.emailUi]: EmailUi, [ViewConst.emailInfoUi]: EmailInfoUi };
