import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { dotsOfAll } from '../../core/features';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { embattleSecType } from '../../battle/formation/EmbattleConst';
import { EAchieveType } from '../../player/goals/EAchieveType';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { GuideCtrl } from '../guide/GuideCtrl';
import { EHgRedType, HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import { hangupMessages } from './hangupMessages';

/** So many seconds the next city waits after a victory. */
const REST = 3;

/** The team for the next city stands; the player may have sent everybody home. */
function attack(heroes: number): void {
  if (!heroes) return;
  ViewMgr.getInstance().closeView(ViewConst.embattleUi);
  HangupCtrl.getInstance().reqChanllgeStage();
}

/** The fight for a city is over. */
function endSiege(): void {
  const fights = FightCtrl.getInstance();
  if (fights.getIsFightSuccess()) {
    fights.showFightSuccess((info) => HangupCtrl.getInstance().setFightSuccessInfoExp(info));
    HangupCtrl.getInstance().updateChanllageView(REST);
    return;
  }
  fights.showFightFailUi(ERoundFightType.test, true);
}

const incomeSeen = () => GuideCtrl.getInstance().finishOpenRoleLevUi();

export const feature: GameFeature = {
  controllers: { HangupCtrl },
  messages: [hangupMessages],
  afterClose: {
    [ViewConst.hgGainUi]: incomeSeen,
    [ViewConst.hgQuickUi]: incomeSeen,
    [ViewConst.hgStageShowUi]: () => HangupCtrl.getInstance().chapters.stageShowClosed(),
  },
  redDots: dotsOfAll(HangupConst.HANGUP_RED_, EHgRedType, MainConst.FUNC_RED_ + funcGroup.fight),
  doors: {
    mainFuncs: { [funcGroup.fight]: { open: (then) => HangupCtrl.getInstance().openHangupUi(then) } },
    goals: { [EAchieveType.quicklyFight]: () => HangupCtrl.getInstance().quickFight.openQuickViewOutside() },
    savedTeams: { [embattleSecType.hangup]: attack },
    isFightComing: () => HangupCtrl.getInstance().ischanllaging,
    fightEnds: { [ERoundFightType.hangup]: endSiege },
  },
};
