import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { GameFeature } from '../../player/main/doors';
import { EWayType } from '../../player/tips/TipsConst';
import { FriendCtrl } from './FriendCtrl';
import { friendMessages } from './friendMessages';

export const feature: GameFeature = {
  controllers: { FriendCtrl },
  messages: [friendMessages],
  doors: { cards: { [EWayType.roleInfoUi]: { open: (hero) => FriendCtrl.getInstance().clickHeroItem(hero as HeroRecord) } } },
};
