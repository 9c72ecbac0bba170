import { expect, it } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { VipCtrl } from './VipCtrl';
import { VipUi } from './VipUi';

const vip = VipCtrl.getInstance();
const award = { 0: { type: 'gain', label: 'gold', num: 20 } };
const log = useGame(
  {
    vip_data: {
      1: { 0: { lev: 0, task_list: '1,14' }, 1: { lev: 1, task_list: '2' }, 2: { lev: 2, task_list: '' } },
      2: { 1: { key: 1, lev: 1, remark: 'stronger', logo: 1 }, 2: { key: 2, lev: 2, remark: 'much stronger', logo: 1 } },
      3: {
        1: { task_id: 1, client_value: 3, award },
        2: { task_id: 2, client_value: 1, award },
        14: { task_id: 14, client_value: 5, award },
      },
    },
  },
  vip,
);
const views = useViews();
const pass = useTime();
/** All lines have come in. */
const land = () => pass(...Array<number>(10).fill(60));

const isRed = () => vip.getCurlModel().getVipRedStatus();
const task = (task_id: number, status = 0) => ({ task_id, progress: 0, status });

it('tasks are asked for once the role has reached the level', () => {
  const role = RoleCtrl.getInstance();
  role.roleData = Object.assign(new RoleInfo(), { lev: 3 });
  vip.reqDataBeforeEnter();
  role.SetRoleAttribute('fc', 10);
  expect(log.sent).toEqual([]);
  role.SetRoleAttribute('lev', 4);
  role.SetRoleAttribute('lev', 5);
  expect(log.sent.map(([id]) => id)).toEqual([12401]);
});

it('a red dot shows while a reached task of the current level waits', () => {
  receive(12402, { task_id: 1, progress: 3 });
  receive(12401, { vip_lv: 0, task_list: [task(1), task(2, 1), task(14)], buy_list: [] });
  expect(isRed()).toBe(false);
  receive(12402, { task_id: 1, progress: 2 });
  expect(isRed()).toBe(false);
  receive(12402, { task_id: 1, progress: 3 });
  receive(12403, { res: 0, msg: 'refused', task_id: 1 });
  expect([isRed(), log.tips]).toEqual([true, ['refused']]);
  receive(12403, { res: 1, msg: '', task_id: 1 });
  expect([isRed(), vip.getCurlModel().getTaskDataByTaskId(1)]).toEqual([false, null]);
});

it('the window leads from the tasks to the next level, and shows what that brings', () => {
  receive(12401, { vip_lv: 0, task_list: [task(14, 1)], buy_list: [] });
  const window = views.show(VipUi, ViewConst.vipUi);
  const shown = () => [window.officeDescLab.text, window.activationBtn.visible, window.content.visible];
  expect(shown()).toEqual(['stronger', false, true]);
  receive(12403, { res: 1, msg: '', task_id: 14 });
  expect(shown()).toEqual(['stronger', true, false]);
  land();
  tap(window.rightBtn);
  land();
  // Whoever looks around sees on, whatever the server tells meanwhile.
  receive(12402, { task_id: 2, progress: 1 });
  expect(shown()).toEqual(['much stronger', true, false]);
  tap(window.activationBtn);
  receive(12405, { res: 1, msg: '', vip_lev: 1 });
  expect(log.sent).toEqual([
    [12405, { vip_lev: 1 }],
    [12401, {}],
  ]);
  receive(12401, { vip_lv: 1, task_list: [task(2)], buy_list: [] });
  expect(shown()).toEqual(['much stronger', false, true]);
  receive(12401, { vip_lv: 2, task_list: [], buy_list: [] });
  expect([shown().slice(1), window.bestLevImg.visible]).toEqual([[false, false], true]);
});
