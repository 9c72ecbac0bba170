import { ModelBase } from '../../../core/ModelBase';
import { ResMgr } from '../../../core/resources/ResMgr';
import { NetMgr } from '../../../net/NetMgr';
import type { Received } from '../../../net/received';
import { EActivityId } from '../../../player/main/NCityConst';
import { CityCtrl } from '../../mainscreen/city/CityCtrl';
import { ENewcomerTask, NewbieActivityConst, type NewcomerConfig, type NewcomerTaskConfig, newData } from './NewbieActivityConst';

/** A new player's three tasks, and what waits for who has done all of them. */
export class NewbieActivityModel extends ModelBase {
  state: Received<31101> | undefined;

  clear(): void {
    this.state = undefined;
  }

  getNewbieConfig(): NewcomerConfig | undefined {
    return ResMgr.getInstance().getTable(newData)?.['1'][1];
  }

  getNewbieTaskConfigById(id: number): NewcomerTaskConfig | undefined {
    return ResMgr.getInstance().getTable(newData)?.['2'][id];
  }

  /** All tasks are done, and their own reward waits. */
  get isExtraDue(): boolean {
    return this.state?.reward_extra === 0 && this.state.finish_num === this.getNewbieConfig()?.task_number;
  }

  scmd31101Handler(state: Received<31101>): void {
    this.state = state;
    const city = CityCtrl.getInstance();
    if (state.end_time > NetMgr.getInstance().getTime()) {
      city.addAcivityBtn(EActivityId.noobActivities);
      city.setAcivityBtnTime(EActivityId.noobActivities, state.end_time);
    } else city.delAcivityBtn(EActivityId.noobActivities);
    this.sendEvent(NewbieActivityConst.SCMD_30101);
    const isRed = this.isExtraDue || state.task_list.some(({ status }) => status === ENewcomerTask.finish);
    city.setAcivityBtnRed(EActivityId.noobActivities, isRed);
  }

  private amend(change: (state: Received<31101>) => void): void {
    if (!this.state) return;
    change(this.state);
    this.scmd31101Handler(this.state);
  }

  scmd31102Handler(changed: Received<31102>): void {
    this.amend(({ task_list }) => {
      for (const task of task_list) if (task.id === changed.id) Object.assign(task, changed);
    });
  }

  scmd31103Handler({ finish_num }: Received<31103>): void {
    this.amend((state) => (state.finish_num = finish_num));
  }

  scmd31104Handler({ id }: Received<31104>): void {
    this.amend(({ task_list }) => {
      for (const task of task_list) if (task.id === id) task.status = ENewcomerTask.gain;
    });
  }

  scmd31105Handler(): void {
    this.amend((state) => (state.reward_extra = 1));
  }
}
