import { ERoundFightType } from '../../battle/FightConst';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import { trialMessages } from './trialMessages';

const ctrl = () => EndlessTrialCtrl.getInstance();

export const feature: GameFeature = {
  controllers: { EndlessTrialCtrl },
  messages: [trialMessages],
  afterOpen: { [ViewConst.endlesstrialUi]: () => ctrl().exeAfterEndlessTrialUi() },
  doors: {
    ways: { 26: () => ctrl().openEndlessTrialUiFun() },
    teams: {
      [embattleType.trial]: { helpers: () => ctrl().lent.helpers, saved: (helper) => ctrl().openEndlessTrialBuffUi(helper) },
    },
    fightEnds: { [ERoundFightType.endlessTrial]: (isSkipped) => ctrl().run.endFight(isSkipped) },
    fightsGoOn: { [ERoundFightType.endlessTrial]: () => !ctrl().isStageEmpty() },
  },
};
