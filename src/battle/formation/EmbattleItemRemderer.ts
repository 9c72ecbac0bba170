import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { heroRow } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';
import { EmbattleCtrl } from './EmbattleCtrl';

/** Small cards: two rows of them have room below the field. */
export const ABREAST = 6;

/** Heroes to choose from; who stands in the team has a tick. */
export class EmbattleItemRemderer extends heroRow<HeroRecord>(
  EWayType.embattle,
  (slot, hero) => {
    slot.setSelect(EmbattleCtrl.getInstance().isEmbattleChoice(hero));
    slot.setYuanZhu(EmbattleCtrl.getInstance().isHelper(hero));
  },
  ABREAST,
) {
  constructor() {
    super();
    // The tutorial counts the cards of this screen from 0.
    this.cards.forEach((card, i) => (card.name = `item${i}`));
  }
}
