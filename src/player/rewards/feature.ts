import type { Feature } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import { BackpackGetAwardTipsUi } from './BackpackGetAwardTipsUi';
import { ComAwardPreUi } from './ComAwardPreUi';

export const feature: Feature = {
  views: { [ViewConst.backpackGetAwardTipsUi]: BackpackGetAwardTipsUi, [ViewConst.comAwardPreUi]: ComAwardPreUi },
};
