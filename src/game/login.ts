import { feature as common } from '../common/feature';
import { EStateGroup } from '../core/state/EStateGroup';
import { Schedule } from '../core/Schedule';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import { feature as platform } from '../platform/feature';
import { LoadCtrl } from '../platform/LoadCtrl';
import { LoginCtrl } from '../platform/LoginCtrl';
import { PlatformMgr } from '../platform/PlatformMgr';
import { UpdateCtrl } from '../platform/update/UpdateCtrl';
import { tablesOf } from './tables';

const close = (...ids: string[]) => {
  for (const id of ids) ViewMgr.getInstance().closeView(id);
};

/** The platform's own login opens by itself, a moment after the login screen. */
const LOGIN_DELAY = 100;

/** What happens when the client enters and leaves its first stages. */
export const firstStates = {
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
};

/** All that the client can do before the game itself has arrived. */
export const loginTables = tablesOf([common, platform], firstStates);
