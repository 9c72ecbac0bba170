import { ViewConst } from '../core/views/ViewConst';
import { FightCountUi } from './results/FightCountUi';
import { FightExchangSuccessUi } from './results/FightExchangSuccessUi';
import { FightFailUi } from './results/FightFailUi';
import { FightSuccessUi } from './results/FightSuccessUi';

export const windows = {
  [ViewConst.fightSuccessUi]: FightSuccessUi,
  [ViewConst.fightFailUi]: FightFailUi,
  [ViewConst.exchangSuccessUi]: FightExchangSuccessUi,
  [ViewConst.fightCountUi]: FightCountUi,
};
