import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../player/main/doors';
import { EActType } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { EmbattleCtrl } from './EmbattleCtrl';
import { formationMessages } from './formationMessages';

export const feature: GameFeature = {
  controllers: { EmbattleCtrl },
  messages: [formationMessages],
  doors: {
    acts: { [EActType.recommondBattle]: () => EmbattleCtrl.getInstance().openRecommondBattle() },
    cards: {
      [EWayType.embattle]: {
        open({ id = 0 }) {
          const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
          if (hero) EmbattleCtrl.getInstance().clickEmbattleHeroItem(hero);
        },
      },
    },
  },
};
