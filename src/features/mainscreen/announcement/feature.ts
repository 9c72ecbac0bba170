import type { Feature } from '../../../core/features';
import { ViewConst } from '../../../core/views/ViewConst';
import { ScsmCtrl } from './ScsmCtrl';
import { ScsmUi } from './ScsmUi';

export const feature: Feature = { controllers: { ScsmCtrl }, views: { [ViewConst.scsmUi]: ScsmUi } };
