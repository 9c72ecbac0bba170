import { ViewConst } from '../../core/views/ViewConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { heroMessages } from '../../player/heroes/heroMessages';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EWayType } from '../../player/tips/TipsConst';
import { HeroAttrbuteShowUi } from './HeroAttrbuteShowUi';
import { HeroAttributeResultUi } from './HeroAttributeResultUi';
import { HeroBuyGirdUi } from './HeroBuyGirdUi';
import { HeroChoiceUi } from './HeroChoiceUi';
import { HeroHandBookMainUi } from './HeroHandBookMainUi';
import { HeroInstructionsUi } from './HeroInstructionsUi';
import { HeroMainUi } from './HeroMainUi';
import { HeroPromotionUi } from './HeroPromotionUi';
import { HeroSystemUi } from './HeroSystemUi';

export const feature: GameFeature = {
  controllers: { HeroCtrl },
  messages: [heroMessages],
  views: {
    [ViewConst.heroSystemUi]: HeroSystemUi,
    [ViewConst.heroBuyGirdUi]: HeroBuyGirdUi,
    [ViewConst.heroMainUi]: HeroMainUi,
    [ViewConst.heroChoiceUi]: HeroChoiceUi,
    [ViewConst.heroPromotionUi]: HeroPromotionUi,
    [ViewConst.heroAttributeResultUi]: HeroAttributeResultUi,
    [ViewConst.heroAttrbuteShowUi]: HeroAttrbuteShowUi,
    [ViewConst.heroInstructionsUi]: HeroInstructionsUi,
    [ViewConst.heroHandBookMainUi]: HeroHandBookMainUi,
  },
  afterOpen: { [ViewConst.heroSystemUi]: () => HeroCtrl.getInstance().exeAfterHeroSystemUi() },
  doors: {
    mainFuncs: {
      [funcGroup.hero]: { windows: [ViewConst.heroSystemUi], open: () => HeroCtrl.getInstance().openHeroSystemFunc() },
    },
    cards: {
      [EWayType.handbook]: { open: (hero) => HeroCtrl.getInstance().openHeroHandBookMainUi(hero) },
      [EWayType.heroChoiceUi]: { isRefusedWhenLocked: true, open: ({ id = 0 }) => HeroCtrl.getInstance().choiceHeroItem(id) },
    },
    ways: { 39: () => MainCtrl.getInstance().selectMainFunc(funcGroup.hero) },
  },
};
