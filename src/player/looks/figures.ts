import type { ModelResPathGroup } from '../../common/global/GlobalModel';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { LookEntry } from '../../common/global/RoleInfo';
import { lookOf } from './playerLooks';
import { lookType } from './SettingConst';
import { SettingCtrl } from './SettingCtrl';

/** How somebody stands in a window. */
export interface Figure {
  modelInfo: ModelResPathGroup | null | undefined;
  baseId: number | undefined;
}

export const figureBy = (id: number): Figure => ({
  modelInfo: GlobalCtrl.getInstance().getModelResByHeroSkinId(id),
  baseId: SettingCtrl.getInstance().getSkinBaseId(id),
});

/** The figure that a player shows; `plain` stands for whoever has chosen none. */
export const figureOf = (looks: readonly LookEntry[], plain = 0): Figure => figureBy(lookOf(looks, lookType.figure) || plain);
