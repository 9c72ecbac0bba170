/*
 * Ties the adventure to the rest of the game by handing over its controller, its message tables
 * and callbacks for opened and closed windows, entry ways and ended fights. Each callback fetches
 * the AdventureCtrl singleton when it runs, so loading this module creates no controller.
 */
import { ERoundFightType } from '../../battle/FightConst';
import { ViewConst } from '../../core/views/ViewConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { GameFeature } from '../../player/main/doors';
import { AdventureCtrl } from './AdventureCtrl';
import { adventureMessages } from './adventureMessages';
import { encounterMessages } from './encounterMessages';

const ctrl = () => AdventureCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { AdventureCtrl },
  messages: [adventureMessages, encounterMessages],
  afterOpen: {
    [ViewConst.adventureMainUi]: () => ctrl().exeMainUi(),
    [ViewConst.adventureTarAwardUi]: () => ctrl().exeTarAwardUi(),
  },
  afterClose: {
    [ViewConst.adventureHeroMainUi]: () => ctrl().team.clear(),
    [ViewConst.adventureLotteryUi]: () => ctrl().encounters.showPrize(),
    [ViewConst.adventureResultUi]: () => ctrl().findsSeen(),
  },
  doors: {
    ways: { 48: () => ctrl().clickAdventure() },
    fightEnds: { [ERoundFightType.adventure]: () => ctrl().endFight() },
    // The id is looked up among the heroes that `getHeroDataByRealm(0)` returns; one that isn't
    // there does nothing.
    pickForTomb(heroId) {
      const hero = HeroCtrl.getInstance()
        .getHeroDataByRealm(0)
        .find(({ id }) => id === heroId);
      if (hero) ctrl().clickCzHeroItem(hero);
    },
  },
};
