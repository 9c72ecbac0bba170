/*
 * Marks each slot by the choice in progress: ticked if the hero's id is among its choices, locked
 * if it refuses locked heroes and this one has a reason of lock. With no choice in progress,
 * neither.
 */
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { heroRow } from '../../player/heroes/heroRow';
import { reasonsOfLock } from '../../player/heroes/heroTaps';
import { EWayType } from '../../player/tips/TipsConst';

/** Four heroes that can be given for a new star. */
export class HeroChoiceItemRenderer extends heroRow<HeroRecord>(EWayType.heroChoiceUi, (slot, hero) => {
  const { picking } = HeroCtrl.getInstance().stars;
  slot.setLockStatus(picking?.refusesLocked === true && reasonsOfLock(hero).length > 0);
  slot.setSelect(picking?.choices.isTicked(hero.id) === true);
}) {}
