import { expect, it } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { VipCtrl } from './VipCtrl';

const vip = VipCtrl.getInstance();
const log = useGame(
  {
    vip_data: {
      1: { 0: { lev: 0, task_list: '1,14,27' } },
      3: { 1: { client_value: 3 }, 2: { client_value: 1 }, 14: { client_value: 5 } },
    },
  },
  vip,
);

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
