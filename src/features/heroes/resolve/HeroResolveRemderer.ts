import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { heroRow } from '../../../player/heroes/heroRow';
import { EWayType } from '../../../player/tips/TipsConst';

/** Four heroes that can be sacrificed; a tap chooses one or takes it back. */
export class HeroResolveRemderer extends heroRow<HeroRecord>(EWayType.resolve, (slot, { id }) =>
  slot.setSelect(!slot.isLock && HeroCtrl.getInstance().resolve.isResolveChoice(id)),
) {}
