import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType } from '../../player/main/NCityConst';
import { ArenaCtrl } from './ArenaCtrl';
import { arenaMessages } from './arenaMessages';

const ctrl = () => ArenaCtrl.getInstance();

/** Whoever fights there right now is led back to his fight. */
function enter(): void {
  if (FightCtrl.getInstance().isArenaFight()) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
  else ctrl().showArenaUi();
}

export const feature: GameFeature = {
  controllers: { ArenaCtrl },
  messages: [arenaMessages],
  afterOpen: { [ViewConst.arenaUi]: () => ctrl().exeAfterArenaUi() },
  doors: {
    funcs: { [EFuncType.arena]: enter },
    ways: { 27: () => ctrl().showArenaUi() },
    fightEnds: { [ERoundFightType.arena]: () => ctrl().results.endFight() },
  },
};
