import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import { heroLifeRow, heroRow } from '../../player/heroes/heroRow';
import { EWayType } from '../../player/tips/TipsConst';
import { EmbattleCtrl, FULL_LIFE } from './EmbattleCtrl';

/** Small cards: two rows of them have room below the field. */
export const ABREAST = 6;

const mark = (slot: HeroItemSlot, hero: HeroRecord): void => {
  slot.setSelect(EmbattleCtrl.getInstance().isEmbattleChoice(hero));
  slot.setYuanZhu(EmbattleCtrl.getInstance().isHelper(hero));
};

/** Heroes to choose from; who stands in the team has a tick. */
export class EmbattleItemRemderer extends heroRow<HeroRecord>(EWayType.embattle, mark, ABREAST) {
  constructor() {
    super();
    // The tutorial counts the cards of this screen from 0.
    this.cards.forEach((card, i) => (card.name = `item${i}`));
  }
}

/** The same where wounds stay. Who has helped already is grey. */
export class EmbattleItemRemderer2 extends heroLifeRow<HeroRecord>(
  EWayType.expedition,
  (hero) => EmbattleCtrl.getInstance().getHeroHp(hero) / FULL_LIFE,
  (slot, hero) => {
    mark(slot, hero);
    slot.setGray(!EmbattleCtrl.getInstance().getIsHasHelp(hero));
  },
  ABREAST,
) {}
