import type { GameFeature } from '../../player/main/doors';
import { EWayType } from '../../player/tips/TipsConst';
import { TravelCtrl } from './TravelCtrl';
import { travelMessages } from './travelMessages';

export const feature: GameFeature = {
  controllers: { TravelCtrl },
  messages: [travelMessages],
  doors: {
    ways: { 20: () => TravelCtrl.getInstance().openTravelViewWithOut() },
    cards: {
      [EWayType.travel]: { open: (hero) => TravelCtrl.getInstance().clickHeroItem(hero) },
      [EWayType.travel2]: { open: (hero) => TravelCtrl.getInstance().cancelSelectHeroItem(hero) },
    },
  },
};
