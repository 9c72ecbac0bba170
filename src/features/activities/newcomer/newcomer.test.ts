import { expect, it } from 'vitest';
import { receive, useGame } from '../../../../test/game';
import { tap, useViews } from '../../../../test/views';
import type { Button } from '../../../engine/ui/Button';
import { ENewcomerTask } from './NewbieActivityConst';
import { NewbieActivityCtrl } from './NewbieActivityCtrl';
import { NewbieActivityUi } from './NewbieActivityUi';

const ids = [11, 12, 13];
const tasks = Object.fromEntries(ids.map((id) => [id, { id, type: 1, name: '', value: 1, front_ward: '' }]));
const log = useGame(
  { new_data: { 1: { 1: { task_number: 3, task_list: ids.join() } }, 2: tasks } },
  NewbieActivityCtrl.getInstance(),
);
const views = useViews();

it('each task is claimed by its own button, and what waits for all of them once they are done', () => {
  const { group, extraBtn } = views.show(NewbieActivityUi, 'newcomer');
  const task_list = ids.map((id) => ({ id, progress: 1, status: ENewcomerTask.finish }));
  receive(31101, { end_time: 0, finish_num: 2, reward_extra: 0, task_list });
  tap((group.getChildByName('task2') as unknown as { btn: Button }).btn);
  tap(extraBtn);
  receive(31103, { finish_num: 3 });
  tap(extraBtn);
  expect(log.sent).toEqual([
    [31104, { id: 12 }],
    [31105, {}],
  ]);
});
