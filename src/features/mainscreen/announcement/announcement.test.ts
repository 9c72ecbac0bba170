/*
 * Checks when the town's announcement button is visible and what a tap on it brings into the
 * dialog. Town and dialog are shown side by side, server messages set the level, and `announce`
 * feeds the controller and reads the button back. The steps build on each other: the level and the
 * last announcement carry over to the next expectation.
 */
import { expect, it, vi } from 'vitest';
import { messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { type ClientTables, setClientTables } from '../../../core/clientTables';
import { ViewConst } from '../../../core/views/ViewConst';
import { LoginCtrl } from '../../../platform/LoginCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { roleMessages } from '../../../player/role/roleMessages';
import { CityCtrl } from '../city/CityCtrl';
import { CityMainUi } from '../city/CityMainUi';
import { ScsmCtrl } from './ScsmCtrl';
import { ScsmUi } from './ScsmUi';

const scsm = ScsmCtrl.getInstance();
useGame({}, scsm, CityCtrl.getInstance(), RoleCtrl.getInstance());
const views = useViews();
const pass = useTime();

it('an announcement is read in town from level 6 on, where the channel allows it', () => {
  // The town reads its scroll position while it is built, and that getter asks `isGuiding`.
  setClientTables({ isGuiding: () => false } as ClientTables);
  vi.spyOn(LoginCtrl.getInstance(), 'requestNotice').mockImplementation(() => {});
  receive(12011, messageWith(roleMessages.recv[12011], { lev: 5 }));
  const { scsmGroup } = views.show(CityMainUi, ViewConst.cityMainUi);
  const { descList } = views.show(ScsmUi, ViewConst.scsmUi);
  const announce = (title?: string, text?: string) => {
    scsm.backScsmData(title, text);
    pass(100);
    return scsmGroup.visible;
  };
  expect(announce('开服', '欢迎')).toBe(false);
  // No new announcement is sent here: the level alone must bring the button out.
  receive(12001, { attrs: [{ key: AttrNameConst.Player_Level, val: 6 }] });
  expect(scsmGroup.visible).toBe(true);
  tap(scsmGroup);
  expect(descList.dataProvider!.source).toEqual([{ title: '开服', desc: '欢迎' }]);
  // A missing text or an empty title hides the button; both together bring it back.
  expect([announce('开服'), announce('', '欢迎'), announce('开服', '欢迎')]).toEqual([false, false, true]);
  // The same announcement gave true just before, so only the channel can make the difference.
  vi.spyOn(GlobalCtrl.getInstance(), 'isScsmChannel', 'get').mockReturnValue(false);
  expect(announce('开服', '欢迎')).toBe(false);
});
