import { ViewConst } from '../../core/views/ViewConst';
import { EndlessTrialDescUi } from './EndlessTrialDescUi';

export const windows = { [ViewConst.endlessTrialDescUi]: EndlessTrialDescUi };
