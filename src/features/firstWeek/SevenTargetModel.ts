import { ModelBase } from '../../core/ModelBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { Received } from '../../net/received';
import { ETaskState } from '../../player/goals/Goal';
import { EActivityId, NCityConst } from '../../player/main/NCityConst';
import {
  type SevenDayGoalTable,
  sevenDayGoalData,
  type TargetBoxConfig,
  type TargetDayConfig,
  type TargetGiftConfig,
  type TargetTaskConfig,
} from './firstWeekTables';
import { SevenTargetConst } from './SevenTargetConst';

type State = Received<30901>;
type Task = State['day_list'][number]['task_list'][number];

/** From here on a tab holds goals; below it, the bargains of the day that it names. */
export const FIRST_GOAL_TAB = 100;

/** The goals of the first week: a goal that the server no longer names was claimed. */
export class SevenTargetModel extends ModelBase {
  state: State | undefined;

  clear(): void {
    this.state = undefined;
  }

  // ---- What the tables say

  private rows<Section extends keyof SevenDayGoalTable>(section: Section): SevenDayGoalTable[Section][string][] {
    return Object.values(
      ResMgr.getInstance().getTable(sevenDayGoalData)?.[section] ?? {},
    ) as SevenDayGoalTable[Section][string][];
  }

  getTargetConfigByDay(day: number): TargetDayConfig | undefined {
    return this.rows('1').find((row) => row.day === day);
  }

  getTaskListByType(tab: number): TargetTaskConfig[] {
    return this.rows('2')
      .filter(({ goal_type }) => goal_type === tab)
      .sort(CommonUtils.compareUp('task_id'));
  }

  getGiftListByDay(day: number): TargetGiftConfig[] {
    return this.rows('3')
      .filter((row) => row.day === day)
      .sort(CommonUtils.compareUp('gift_id'));
  }

  getBoxList(): TargetBoxConfig[] {
    return this.rows('4').sort(CommonUtils.compareUp('id'));
  }

  // ---- How far the player is

  /** Opened. */
  getBoxStatusById(id: number): boolean {
    return this.state?.treasure_list.some(({ treasure_id }) => treasure_id === id) ?? false;
  }

  getTaskDataByTaskId(id: number): Task | undefined {
    return this.state?.day_list.flatMap(({ task_list }) => task_list).find(({ task_id }) => task_id === id);
  }

  /** How often a bargain can still be had. */
  remaining(giftId: number): number {
    const gifts = this.state?.day_list.flatMap(({ gift_list }) => gift_list);
    return gifts?.find(({ gift_id }) => gift_id === giftId)?.remain_num ?? 0;
  }

  /** Nothing of the day is left. */
  isDone(day: number): boolean {
    return this.state !== undefined && !this.state.day_list.some((one) => one.day === day);
  }

  isTabRed(day: number, tab: number): boolean {
    if (!this.state || day > this.state.day) return false;
    if (tab < FIRST_GOAL_TAB) return this.getGiftListByDay(day).some((gift) => isFree(gift) && this.remaining(gift.gift_id) > 0);
    return this.getTaskListByType(tab).some(({ task_id }) => this.getTaskDataByTaskId(task_id)?.status === ETaskState.finish);
  }

  getTabRedStatusByDay(day: number): boolean {
    return tabsOf(this.getTargetConfigByDay(day)).some(({ id }) => this.isTabRed(day, id));
  }

  // ---- What the server says

  scmd30901Handler(state: State): void {
    this.state = state;
    const isRed = this.rows('1').some(({ day }) => this.getTabRedStatusByDay(day));
    RedCtrl.getInstance().setRed(NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.sevenDayTarget, isRed);
    this.sendEvent(SevenTargetConst.SCMD_30901);
  }

  private amend(change: (state: State) => void): void {
    if (!this.state) return;
    change(this.state);
    this.scmd30901Handler(this.state);
  }

  scmd30902Handler({ finish_num }: Received<30902>): void {
    this.amend((state) => (state.finish_num = finish_num));
  }

  scmd30903Handler({ task_id, progress }: Received<30903>): void {
    const needed = this.rows('2').find((row) => row.task_id === task_id)?.client_value ?? Infinity;
    this.amend(() => {
      const task = this.getTaskDataByTaskId(task_id);
      if (task) Object.assign(task, { progress, ...(progress >= needed && { status: ETaskState.finish }) });
    });
  }

  scmd30904Handler({ task_id }: Received<30904>): void {
    this.amend(({ day_list }) => {
      for (const day of day_list) day.task_list = day.task_list.filter((task) => task.task_id !== task_id);
    });
  }

  scmd30905Handler({ treasure_id }: Received<30905>): void {
    this.amend(({ treasure_list }) => treasure_list.push({ treasure_id }));
  }

  scmd30906Handler({ gift_id, remain_num }: Received<30906>): void {
    this.amend(({ day_list }) => {
      for (const gift of day_list.flatMap(({ gift_list }) => gift_list))
        if (gift.gift_id === gift_id) gift.remain_num = remain_num;
    });
  }
}

export const priceOf = ({ current_price }: TargetGiftConfig): number => current_price['0'].num ?? 0;
const isFree = (gift: TargetGiftConfig): boolean => priceOf(gift) === 0;

/** The tabs of a day. */
export function tabsOf(row: TargetDayConfig | undefined): { id: number; name: string }[] {
  const names = row?.tab_name.split(',') ?? [];
  return (row?.tab_id.split(',') ?? []).map((id, i) => ({ id: Number(id), name: names[i] }));
}
