import { ViewConst } from '../../core/views/ViewConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { heroMessages } from '../../player/heroes/heroMessages';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EWayType } from '../../player/tips/TipsConst';

export const feature: GameFeature = {
  controllers: { HeroCtrl },
  messages: [heroMessages],
  afterOpen: { [ViewConst.heroSystemUi]: () => HeroCtrl.getInstance().exeAfterHeroSystemUi() },
  doors: {
    mainFuncs: {
      [funcGroup.hero]: { windows: [ViewConst.heroSystemUi], open: () => HeroCtrl.getInstance().openHeroSystemFunc() },
    },
    cards: {
      [EWayType.handbook]: { open: (hero) => HeroCtrl.getInstance().openHeroHandBookMainUi(hero) },
      [EWayType.heroChoiceUi]: {
        isRefusedWhenLocked: true,
        open: ({ id = 0 }) => HeroCtrl.getInstance().stars.choiceHeroItem(id),
      },
    },
    ways: { 39: () => MainCtrl.getInstance().selectMainFunc(funcGroup.hero) },
  },
};
