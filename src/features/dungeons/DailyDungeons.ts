import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ExperienceCtrl } from '../hubs/ExperienceCtrl';
import { DailyDungeonConst, dailyDungeonPage } from './DailyDungeonConst';
import type { DailyDungeonCtrl } from './DailyDungeonCtrl';
import { SHARED_GROUND } from '../../core/kit/scenery';

const PICTURES = ['dailydungeon.json', SHARED_GROUND];

/** The five dungeons that pay in coins, experience, heroes, weapons and plans. */
export class DailyDungeons {
  /** The page that is shown, or will be shown after the fight. */
  page = dailyDungeonPage.coin;

  constructor(private readonly ctrl: DailyDungeonCtrl) {}

  /** Why a page is closed to the player; nothing for one that is open. */
  isClosed(page: dailyDungeonPage): boolean {
    return RoleCtrl.getInstance().level < DailyDungeonConst.dailyDungeonOpenLev[page];
  }

  open(page: dailyDungeonPage): void {
    if (this.isClosed(page)) GlobalCtrl.getInstance().showErrorMsg(`角色${DailyDungeonConst.dailyDungeonOpenLev[page]}级开启`);
    else if (this.ctrl.getDungeonFightStatus()) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    else {
      this.page = page;
      ViewMgr.getInstance().showView(ViewConst.dailyDungeonSysUi, PICTURES);
    }
  }

  exeAfterDailyDungeon(): void {
    this.ctrl.sendEvent(DailyDungeonConst.DAILY_DUNGEON_PAGE_EVT, this.page);
  }

  close(): void {
    ViewMgr.getInstance().closeView(ViewConst.dailyDungeonSysUi);
  }

  /** Back to the stages. The hub below them closes everything else when it opens. */
  endFight(): void {
    const isWon = FightCtrl.getInstance().getIsFightSuccess();
    // A defeat may have brought something, too.
    const showResult = () => {
      if (!isWon) FightCtrl.getInstance().showFightFailUi(ERoundFightType.dungeon);
      BackpackCtrl.getInstance().showFightEndReward();
    };
    if (!MainCtrl.getInstance().isCurFunc(funcGroup.fight)) {
      this.ctrl.send11004(this.page + 2);
      showResult();
      return;
    }
    MainCtrl.getInstance().selectMainFunc(funcGroup.lilian);
    ExperienceCtrl.getInstance().openExperience(() => {
      this.open(this.page);
      showResult();
    });
  }
}
