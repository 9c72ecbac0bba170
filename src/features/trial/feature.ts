import { ERoundFightType } from '../../battle/FightConst';
import { embattleHelpType, embattleType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EndlessTrialConst } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import { trialMessages } from './trialMessages';

const ctrl = () => EndlessTrialCtrl.getInstance();
const { ENDLESS_TRIAL_SYSTEM_RED_MAIN: trial, ENDLESS_TRIAL_SYSTEM_RED_DISPATCH_: lent } = EndlessTrialConst;

export const feature: GameFeature = {
  controllers: { EndlessTrialCtrl },
  messages: [trialMessages],
  afterOpen: { [ViewConst.endlesstrialUi]: () => ctrl().exeAfterEndlessTrialUi() },
  redDots: {
    [EndlessTrialConst.ENDLESS_TRIAL_SYSTEM_RED_FIGHT]: trial,
    [lent + embattleHelpType.emdless]: trial,
    [lent + embattleHelpType.expedition]: EndlessTrialConst.ENDLESS_EXPEDITION_SYSTEM_RED_MAIN,
  },
  doors: {
    ways: { 26: () => ctrl().openEndlessTrialUiFun() },
    teams: {
      [embattleType.trial]: {
        helpers: () => ctrl().lent.helpersFor(embattleHelpType.emdless),
        saved: (helper) => ctrl().openEndlessTrialBuffUi(helper),
      },
    },
    fightEnds: { [ERoundFightType.endlessTrial]: (isSkipped) => ctrl().run.endFight(isSkipped) },
    fightsGoOn: { [ERoundFightType.endlessTrial]: () => !ctrl().isStageEmpty() },
  },
};
