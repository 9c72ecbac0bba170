import { ERoundFightType } from '../../battle/FightConst';
import { embattleHelpType, embattleType } from '../../battle/formation/EmbattleConst';
import type { GameFeature } from '../../player/main/doors';
import { EWayType } from '../../player/tips/TipsConst';
import { EndlessTrialCtrl } from '../trial/EndlessTrialCtrl';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { expeditionMessages } from './expeditionMessages';

const ctrl = () => ExpeditionCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { ExpeditionCtrl },
  messages: [expeditionMessages],
  doors: {
    ways: { 25: () => ctrl().openExpeditionViewWithOut() },
    cards: { [EWayType.expeditionPray]: { open: (hero) => ctrl().clickHeroItem(hero) } },
    teams: {
      [embattleType.expedition]: {
        helpers: () => EndlessTrialCtrl.getInstance().lent.helpersFor(embattleHelpType.expedition),
        saved(helper) {
          ctrl().saveFightData(helper);
          ctrl().send11043();
        },
      },
    },
    fightEnds: { [ERoundFightType.expedition]: () => ctrl().endFight() },
  },
};
