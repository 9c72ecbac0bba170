import { EFinghtExchangType, ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { GameFeature } from '../../player/main/doors';
import { EActType, NCityConst } from '../../player/main/NCityConst';
import { EWayType } from '../../player/tips/TipsConst';
import { FriendConst } from './FriendConst';
import { FriendCtrl } from './FriendCtrl';
import { friendMessages } from './friendMessages';

/** Two players have tried their strength. */
function endSpar(): void {
  const fights = FightCtrl.getInstance();
  fights.leaveFightScreen();
  if (fights.getIsRecord()) return;
  if (fights.getIsFightSuccess()) fights.showExchangSuccessUi(EFinghtExchangType.qiecuo);
  else fights.showFightFailUi(ERoundFightType.chanllage);
}

const open = () => FriendCtrl.getInstance().openFriendFunc();

export const feature: GameFeature = {
  controllers: { FriendCtrl },
  messages: [friendMessages],
  redDots: {
    [FriendConst.FRIEND_RED_GIFTS]: NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.friend,
    [FriendConst.FRIEND_RED_APPLY]: NCityConst.CITY_SYSTEM_RED_ACT_BTN_ + EActType.friend,
  },
  doors: {
    acts: { [EActType.friend]: open },
    ways: { 38: open },
    fightEnds: { [ERoundFightType.chanllage]: endSpar },
    cards: { [EWayType.roleInfoUi]: { open: (hero) => FriendCtrl.getInstance().clickHeroItem(hero as HeroRecord) } },
  },
};
