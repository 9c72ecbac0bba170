import { ViewConst } from '../../core/views/ViewConst';
import { BackpackGetAwardTipsUi } from './BackpackGetAwardTipsUi';
import { ComAwardPreUi } from './ComAwardPreUi';

export const windows = { [ViewConst.backpackGetAwardTipsUi]: BackpackGetAwardTipsUi, [ViewConst.comAwardPreUi]: ComAwardPreUi };
