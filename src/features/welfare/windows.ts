import { ViewConst } from '../../core/views/ViewConst';
import { SignInAwardPreviewUi } from './SignInAwardPreviewUi';
import { WelfareUi } from './WelfareUi';

export const windows = { [ViewConst.welfareUi]: WelfareUi, [ViewConst.signInAwardPreviewUi]: SignInAwardPreviewUi };
