import type { CardHero } from '../../player/heroes/heroTaps';
import type { GameFeature } from '../../player/main/doors';
import { EActType } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { EmbattleCtrl } from './EmbattleCtrl';
import { formationMessages } from './formationMessages';

function choose(card: CardHero): void {
  const hero = EmbattleCtrl.getInstance().heroOf(card);
  if (hero) EmbattleCtrl.getInstance().clickEmbattleHeroItem(hero);
}

export const feature: GameFeature = {
  controllers: { EmbattleCtrl },
  messages: [formationMessages],
  doors: {
    acts: { [EActType.recommondBattle]: () => EmbattleCtrl.getInstance().openRecommondBattle() },
    cards: { [EWayType.embattle]: { open: choose }, [EWayType.expedition]: { open: choose } },
  },
};
