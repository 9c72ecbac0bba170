import type { EventName } from '../../../core/event';
import { ModelBase } from '../../../core/ModelBase';
import { ETaskState } from '../../../player/goals/Goal';
import { MainCtrl } from '../../../player/main/MainCtrl';
import type { EActivityId } from '../../../player/main/NCityConst';
import type { DrawRecord } from './draws/DrawRecord';
import { FestivalConst } from './FestivalConst';
import { FIRST_TAB } from './festivalTabs';

/** Each festival activity is kept by one of the three models, whichever windows show it. */
const keepers = new Map<number, FestivalModel>();

export const keeperOf = (activity: number): FestivalModel | undefined => keepers.get(activity);

/** Writes how a draw stands into the model that keeps its activity. */
export function markDraw({ state, isOpen, isRed }: DrawRecord): void {
  if (state) keeperOf(state.activity_id)?.markAloud(state.activity_id, isOpen, isOpen && isRed);
}

type Due = { status: number };
export const isDue = ({ status }: Due): boolean => status === ETaskState.finish;

/** Marks what was claimed. */
export function claimed<One extends Due>(list: readonly One[], is: (one: One) => boolean): void {
  for (const one of list) if (is(one)) one.status = ETaskState.gain;
}

/** What a festival's town button follows: which of its activities are open, and where something waits. */
export abstract class FestivalModel extends ModelBase {
  access_status: Record<number, boolean> = {};
  red_dic: Record<number, boolean> = {};
  /** The page that the window begins with. */
  cur_select_index = FIRST_TAB;

  constructor(
    private readonly icon: EActivityId,
    /** Tells that a red dot may have changed. */
    private readonly redEvent: EventName<[]>,
    activities: readonly number[],
  ) {
    super();
    for (const activity of activities) keepers.set(activity, this);
  }

  getStatusById(activity: number): boolean {
    return this.access_status[activity] ?? false;
  }

  getRedById(activity: number): boolean {
    return this.red_dic[activity] ?? false;
  }

  getRedStatus(): boolean {
    return Object.values(this.red_dic).includes(true);
  }

  /** How an activity stands now. */
  mark(activity: number, isOpen: boolean, isRed = false): void {
    this.access_status[activity] = isOpen;
    this.red_dic[activity] = isRed;
    this.updateIcon();
  }

  /** The same, and open windows follow. */
  markAloud(activity: number, isOpen: boolean, isRed: boolean): void {
    this.mark(activity, isOpen, isRed);
    this.sendEvent(this.redEvent);
  }

  /** A state has come: town and open windows follow it. */
  protected came(activity: number, isOpen: boolean, isRed = false): void {
    keeperOf(activity)?.mark(activity, isOpen, isRed);
    if (isOpen) this.sendEvent(FestivalConst.STATE_CAME, activity);
    this.sendEvent(this.redEvent);
  }

  updateIcon(): void {
    const isThere = Object.values(this.access_status).includes(true);
    MainCtrl.getInstance().setTownIcon(this.icon, this.getRedStatus(), isThere);
  }

  clear(): void {
    this.access_status = {};
    this.red_dic = {};
    this.cur_select_index = FIRST_TAB;
  }
}
