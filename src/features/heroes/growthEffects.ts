import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { BANNER_EFFECTS } from '../../player/rewards/banner';

/** What plays when a hero has grown. */
export const GROWTH_EFFECTS = { halo: 1_000_055, beadLightsUp: 1_000_052, beadGlows: 1_000_054, power: 1_000_053 };

/** Whoever leads to the result loads its light before: what comes late has missed its moment. */
export function loadGrowthEffects(): void {
  for (const id of [...BANNER_EFFECTS, ...Object.values(GROWTH_EFFECTS)]) {
    GlobalCtrl.getInstance().preLoadAniRes(id, EResHttpItemType.uiEft, false);
  }
}
