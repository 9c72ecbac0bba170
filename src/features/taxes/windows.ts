import { ViewConst } from '../../core/views/ViewConst';
import { TaxesLevyUi } from './TaxesLevyUi';

export const windows = { [ViewConst.taxesLevyUi]: TaxesLevyUi };
