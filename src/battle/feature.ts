import { ViewConst } from '../core/views/ViewConst';
import type { GameFeature } from '../player/main/doors';
import { FriendCtrl } from '../features/friends/FriendCtrl';
import { EFinghtExchangType, ERoundFightType } from './FightConst';
import { FightCtrl } from './FightCtrl';
import { fightMessages } from './fightMessages';
import { FightCountUi } from './results/FightCountUi';
import { FightExchangSuccessUi } from './results/FightExchangSuccessUi';
import { FightFailUi } from './results/FightFailUi';
import { FightSuccessUi } from './results/FightSuccessUi';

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
  views: {
    [ViewConst.fightSuccessUi]: FightSuccessUi,
    [ViewConst.fightFailUi]: FightFailUi,
    [ViewConst.exchangSuccessUi]: FightExchangSuccessUi,
    [ViewConst.fightCountUi]: FightCountUi,
  },
  doors: { fightEnds: { [ERoundFightType.chanllage]: endSpar } },
};
