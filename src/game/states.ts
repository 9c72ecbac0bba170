import type { ClientTables } from '../core/clientTables';
import { eachController } from '../core/eachController';
import { Schedule } from '../core/Schedule';
import { SoundMgr } from '../core/SoundMgr';
import { EStateGroup } from '../core/state/EStateGroup';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { contained } from '../engine/errors';
import { funcGroup } from '../player/main/MainConst';
import { MainCtrl } from '../player/main/MainCtrl';
import { LoadCtrl } from '../platform/LoadCtrl';
import { LoginCtrl } from '../platform/LoginCtrl';
import { PlatformMgr } from '../platform/PlatformMgr';
import { UpdateCtrl } from '../platform/update/UpdateCtrl';
import { EAddSpeedType } from '../common/global/GlobalConst';
import { GlobalCtrl } from '../common/global/GlobalCtrl';

const close = (...ids: string[]) => {
  for (const id of ids) ViewMgr.getInstance().closeView(id);
};

/** The platform's own login opens by itself, a moment after the login screen. */
const LOGIN_DELAY = 100;

/** One that fails doesn't keep the others from running. */
const inTurn = (...steps: (() => void)[]) => {
  for (const step of steps) contained('entering or leaving the game', step);
};

/** What happens when the client enters and leaves each of its stages. */
export const states: ClientTables['states'] = {
  [EStateGroup.start]: { enter: () => void LoadCtrl.getInstance().loadBaseResAndTheme(), leave: () => {} },
  [EStateGroup.update]: {
    enter() {
      LoginCtrl.getInstance().showLoginBgUi();
      UpdateCtrl.getInstance().checkUpdate();
    },
    leave: () => close(ViewConst.updateUi),
  },
  [EStateGroup.login]: {
    enter() {
      LoginCtrl.getInstance().showLoginUi();
      void LoadCtrl.getInstance().loadGameAhead();
      const platform = PlatformMgr.getInstance();
      if (!platform.isOutside || platform.getPlatformLoginData()) return;
      Schedule.getInstance().onceCall(LOGIN_DELAY, platform.login, platform);
    },
    leave: () => close(ViewConst.loginUi, ViewConst.selectServerUi, ViewConst.serverListUi),
  },
  [EStateGroup.load]: {
    enter: () => LoadCtrl.getInstance().loadGameRes(),
    leave: () => close(ViewConst.loadUi, ViewConst.loginBgUi),
  },
  [EStateGroup.main]: {
    enter: () =>
      inTurn(
        () => ViewMgr.getInstance().showView(ViewConst.mainUpUi),
        () => MainCtrl.getInstance().initFightIconEffect(),
        () => MainCtrl.getInstance().selectMainFunc(funcGroup.city),
        () => GlobalCtrl.getInstance().setAddSpeed(EAddSpeedType.normal),
        // Until the player's own settings decide, the game is heard.
        () => SoundMgr.getInstance().resumeMusic(),
        () => SoundMgr.getInstance().resumeSound(),
        () => eachController('requestData', (ctrl) => ctrl.reqDataBeforeEnter()),
      ),
    leave: () =>
      inTurn(
        () => eachController('clearData', (ctrl) => ctrl.clearCtrlState()),
        () => ViewMgr.getInstance().closeAllView(),
        () => SoundMgr.getInstance().stopMusic(),
      ),
  },
};
