import { ViewConst } from '../core/views/ViewConst';
import type { Feature } from '../core/features';
import { FightCtrl } from './FightCtrl';
import { fightMessages } from './fightMessages';
import { FightCountUi } from './results/FightCountUi';
import { FightExchangSuccessUi } from './results/FightExchangSuccessUi';
import { FightFailUi } from './results/FightFailUi';
import { FightSuccessUi } from './results/FightSuccessUi';

export const feature: Feature = {
  controllers: { FightCtrl },
  messages: [fightMessages],
  views: {
    [ViewConst.fightSuccessUi]: FightSuccessUi,
    [ViewConst.fightFailUi]: FightFailUi,
    [ViewConst.exchangSuccessUi]: FightExchangSuccessUi,
    [ViewConst.fightCountUi]: FightCountUi,
  },
};
