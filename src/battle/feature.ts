import type { GameFeature } from '../player/main/doors';
import { funcGroup } from '../player/main/MainConst';
import { FriendCtrl } from '../social/friends/FriendCtrl';
import { EFinghtExchangType, ERoundFightType } from './FightConst';
import { FightCtrl } from './FightCtrl';
import { fightMessages } from './fightMessages';

/** Two players have tried their strength. */
function endSpar(): void {
  const fights = FightCtrl.getInstance();
  fights.leaveFightScreen();
  if (fights.getIsRecord()) return;
  FriendCtrl.getInstance().qieCuoEndHandler();
  if (fights.getIsFightSuccess()) fights.showExchangSuccessUi(EFinghtExchangType.qiecuo);
  else fights.showFightFailUi(ERoundFightType.chanllage);
}

export const feature: GameFeature = {
  controllers: { FightCtrl },
  messages: [fightMessages],
  doors: {
    mainFuncs: { [funcGroup.fight]: { open: () => FightCtrl.getInstance().showFightScreen() } },
    fightEnds: { [ERoundFightType.chanllage]: endSpar },
  },
};
