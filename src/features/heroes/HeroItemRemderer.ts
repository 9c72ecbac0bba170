import { RedCtrl } from '../../core/RedCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { heroRow } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';

const BASE_LINE_UP = 1;

/** Four of the player's heroes. A tap on one opens its window. Only who fights is worth a dot. */
export class HeroItemRemderer extends heroRow<HeroRecord>(EWayType.backpack, (slot, { id, field_list }) =>
  slot.showRed(
    field_list.includes(BASE_LINE_UP) && RedCtrl.getInstance().getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_ITEM_ + id),
  ),
) {}
