import type { HandBookEntry } from '../../player/heroes/HeroRecord';
import { heroRow } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';

/** Four heroes of the handbook; whom the player never had is grey. */
export class HeroHandBookItemRenderer extends heroRow<HandBookEntry>(EWayType.handbook, (slot, { isActivate }) =>
  slot.setGray(isActivate),
) {}
