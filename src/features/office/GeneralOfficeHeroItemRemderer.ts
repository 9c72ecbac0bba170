import { heroRow } from '../../player/heroes/heroRow';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';

/** Four heroes that can be exchanged. A tap picks one. */
export class GeneralOfficeHeroItemRemderer extends heroRow<HeroRecord>(EWayType.generalOfficeUi) {}
