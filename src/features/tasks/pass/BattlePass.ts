import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { alertType } from '../../../common/alert/AlertConst';
import { RedCtrl } from '../../../core/RedCtrl';
import { compareUp } from '../../../core/utils/sorting';
import { StringUtil } from '../../../core/utils/StringUtil';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import type { Received } from '../../../net/received';
import { GetWayCtrl } from '../../../player/getway/GetWayCtrl';
import { type RewardVo, rewardsIn } from '../../../player/items/RewardVo';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { RechargeCtrl } from '../../../player/payments/RechargeCtrl';
import { byState, ETaskState, type Goal } from '../../../player/goals/Goal';
import { AchieveConst } from '../AchieveConst';
import type { AchieveCtrl } from '../AchieveCtrl';
import type { ZhanLingKindConfig, ZhanLingLevConfig } from '../taskTables';
import { PASS_LOOKS } from './passLooks';

type Season = Received<19121>;
type Progress = Received<19122>;
type Trial = Progress['week_tasks'][number];
export type TrialList = 'week_tasks' | 'month_tasks';

const RUNNING = 1;
const DAY = 86_400;
/** From so many days before the end on the player is told of it. */
const LAST_DAYS = 6;

const TRIAL_DOTS: Readonly<Record<TrialList, string>> = {
  week_tasks: AchieveConst.ZHAN_LING_RED_SHI_LIAN_WEEK_TASK_PAGE,
  month_tasks: AchieveConst.ZHAN_LING_RED_SHI_LIAN_MONTH_TASK_PAGE,
};

/** One step of the road, as it is for this player. */
export interface PassLevel {
  lev: number;
  normal: readonly RewardVo[];
  special: readonly RewardVo[];
  isReached: boolean;
  isAdvanced: boolean;
  isGetNormal: boolean;
  isGetSpecial: boolean;
}

/** The battle pass: its season, what its levels give, and the trials that lift it. */
export class BattlePass {
  season: Season | undefined;
  private progress: Progress | undefined;
  /** The player knows that the season ends soon. */
  private isReminded = false;

  constructor(private readonly ctrl: AchieveCtrl) {}

  clear(): void {
    this.season = this.progress = undefined;
    this.isReminded = false;
  }

  get isRunning(): boolean {
    return this.season?.status === RUNNING;
  }

  /** 0 between the seasons. */
  get runningKind(): number {
    return this.isRunning ? this.season!.id : 0;
  }

  get isAdvanced(): boolean {
    return this.season?.is_adv === 1;
  }

  get kind(): ZhanLingKindConfig | undefined {
    return this.season && this.ctrl.getCurlModel().getZhanLingActivityInfoById(this.season.id);
  }

  /** Neither more levels nor the weekly gift can be had for nothing. */
  get isFull(): boolean {
    return (this.season?.lev ?? 0) >= (this.kind?.max_lev ?? 0);
  }

  private get rows(): ZhanLingLevConfig[] {
    return this.season ? this.ctrl.getCurlModel().getZhanLingLevConfigById(this.season.id) : [];
  }

  /** What a daily task brings for the pass, as goods. */
  experienceFor(taskId: number): RewardVo[] {
    const quantity = this.isRunning ? this.ctrl.getCurlModel().getZLRCRewardByIdAndTaskId(this.season!.id, taskId) : 0;
    return quantity && this.kind ? [{ base_id: this.kind.exp_item_id, bind: 1, quantity }] : [];
  }

  // ---- What the server says

  /** A kind without a name and pictures here isn't shown. */
  scmd19121Handler(season: Season): void {
    this.season = season.id in PASS_LOOKS ? season : undefined;
    this.ctrl.sendEvent(AchieveConst.SET_ZHAN_LING_INFO_DATA);
    for (const [kind, { icon }] of Object.entries(PASS_LOOKS)) {
      if (!this.isRunning || Number(kind) !== season.id) MainCtrl.getInstance().setTownIcon(icon, false, false);
    }
    this.showDots();
  }

  scmd19122Handler(progress: Progress): void {
    this.progress = progress;
    const { status, lev, is_adv } = progress;
    if (this.season) Object.assign(this.season, { status, lev, is_adv });
    this.ctrl.sendEvent(AchieveConst.SET_ZHAN_LING_INFO_DATA);
    this.showDots();
  }

  scmd19123Handler({ lev_award }: Received<19123>): void {
    if (!this.progress) return;
    const isTold = ({ lev }: { lev: number }) => lev_award.some((award) => award.lev === lev);
    this.progress.lev_award = [...this.progress.lev_award.filter((award) => !isTold(award)), ...lev_award];
    this.ctrl.sendEvent(AchieveConst.UPDATE_ZHAN_LING_REWARD_DATA);
    this.showDots();
  }

  trialsChanged(list: TrialList, trials: readonly Trial[]): void {
    if (!this.progress) return;
    const known = this.progress[list];
    for (const trial of trials) {
      const at = known.findIndex(({ id }) => id === trial.id);
      known.splice(at < 0 ? known.length : at, 1, trial);
    }
    this.ctrl.sendEvent(AchieveConst.UPDATE_ZHAN_LING_TRIALS);
    this.showDots();
  }

  private showDots(): void {
    const red = RedCtrl.getInstance();
    const set = (dot: string, isRed: boolean) => red.setRed(dot, this.isRunning && isRed);
    set(
      AchieveConst.ZHAN_LING_RED_LEV_REWARD_PAGE,
      this.levels.some((level) => this.isDue(level)),
    );
    for (const list of ['week_tasks', 'month_tasks'] as const) {
      set(TRIAL_DOTS[list], this.progress?.[list].some(({ status }) => status === ETaskState.finish) ?? false);
    }
    set(AchieveConst.ZHAN_LING_RED_WEEK_GIFT, this.isAdvanced && !this.season?.is_reward_week);
    if (this.isRunning)
      MainCtrl.getInstance().setTownIcon(PASS_LOOKS[this.season!.id].icon, red.getRedDotIsShow(AchieveConst.ZHAN_LING_RED_MAIN));
  }

  // ---- The road

  get levels(): PassLevel[] {
    const { season, progress } = this;
    if (!season || !progress) return [];
    return this.rows.map(({ lev, award, award2 }) => {
      const had = progress.lev_award.find((one) => one.lev === lev);
      return {
        lev,
        normal: rewardsIn(award),
        special: rewardsIn(award2),
        isReached: season.lev >= lev,
        isAdvanced: this.isAdvanced,
        isGetNormal: had?.is_reward === 1,
        isGetSpecial: had?.is_adv_reward === 1,
      };
    });
  }

  private isDue({ isReached, isAdvanced, isGetNormal, isGetSpecial, normal }: PassLevel): boolean {
    return isReached && ((!isGetNormal && normal.length > 0) || (isAdvanced && !isGetSpecial));
  }

  /** Where the player goes on: the first level of which he hasn't had everything that it will ever give him, or the next. */
  get nextLevel(): number {
    const next = this.levels.find(
      ({ isReached, isAdvanced, isGetNormal, isGetSpecial }) => isReached && (!isGetNormal || (isAdvanced && !isGetSpecial)),
    );
    return next?.lev ?? (this.season?.lev ?? 0) + 1;
  }

  /** Experience since the first level, and that of the next one. */
  get experience(): { value: number; maximum: number } {
    const { lev = 0, exp = 0 } = this.season ?? {};
    const sumAt = (level: number) => this.rows.find((row) => row.lev === level)?.all_exp;
    const sum = sumAt(lev);
    return sum === undefined
      ? { value: exp, maximum: this.rows[0]?.exp ?? 0 }
      : { value: sum + exp, maximum: sumAt(lev + 1) ?? sum };
  }

  /** What so many levels more bring at once, a sum for each sort of goods. */
  rewardsUpTo(level: number): RewardVo[] {
    const sums = new Map<number, RewardVo>();
    for (const { lev, normal, special } of this.levels) {
      if (lev <= this.season!.lev || lev > level) continue;
      for (const reward of [...normal, ...(this.isAdvanced ? special : [])]) {
        const { base_id, quantity } = reward;
        sums.set(base_id, { ...reward, quantity: quantity + (sums.get(base_id)?.quantity ?? 0) });
      }
    }
    return [...sums.values()];
  }

  // ---- Trials

  trials(list: TrialList): Goal[] {
    return byState(this.progress?.[list] ?? [], compareUp('id')).flatMap((trial) => this.goalOf(list, trial) ?? []);
  }

  private goalOf(list: TrialList, { id, value, target_value, status }: Trial): Goal | undefined {
    const row = this.ctrl.getCurlModel().getTrial(this.progress!.id, id);
    if (!row || !this.kind) return undefined;
    return {
      id,
      name: `${row.title} ${row.desc}`,
      progress: value,
      target: target_value,
      rewards: [{ base_id: this.kind.exp_item_id, bind: 1, quantity: row.award }],
      state: status,
      keepsProgress: true,
      go: () => {
        const way = GetWayCtrl.getInstance().getGetWayDataByKey(row.link);
        if (!way) return;
        ViewMgr.getInstance().closeView(ViewConst.achieveActUi);
        GetWayCtrl.getInstance().getWayHandler(way);
      },
      claim: () => NetMgr.getInstance().sendOnce(list === 'week_tasks' ? NProtoNum.S19130 : NProtoNum.S19131, { id }),
    };
  }

  // ---- Purchases

  private get daysLeft(): number {
    return Math.floor(((this.season?.end_time ?? 0) - NetMgr.getInstance().getTime()) / DAY);
  }

  /** Also a season that still runs after its end has no days left. */
  private sentenceOfEnd(today: string, later: string): string {
    return this.daysLeft > 0 ? StringUtil.format(later, this.daysLeft) : today;
  }

  openZhanLingBuyLevUi(): void {
    if (this.isFull) ViewMgr.getInstance().showTips('战令已满级');
    else ViewMgr.getInstance().showView(ViewConst.zhanLingBuyLevUi);
  }

  openZhanLingAdvanceUi(): void {
    if (!this.season) return;
    ViewMgr.getInstance().showView(ViewConst.zhanLingAdvanceUi, ['zhanling.json', PASS_LOOKS[this.season.id].dialogGround]);
  }

  buyZhanLingAdvanceHandler(): void {
    const { season, kind } = this;
    // It may have come since the player was asked.
    if (!season || !kind || this.isAdvanced) return;
    if (season.end_time <= NetMgr.getInstance().getTime()) {
      ViewMgr.getInstance().showTips('活动已结束');
      return;
    }
    const pay = () => RechargeCtrl.getInstance().rechargeMoney(kind.charge_id);
    if (this.daysLeft > LAST_DAYS) {
      pay();
      return;
    }
    const str = this.sentenceOfEnd(
      "活动将于<font color='#448822'> 今天 </font>后结束，是否确认充值？",
      "活动将于<font color='#448822'> [0] </font>天后结束，是否确认充值？",
    );
    const again = () => this.buyZhanLingAdvanceHandler();
    AlertCtrl.getInstance().showAlert({ type: alertType.normal, title: '提示', str, again, backFun: pay });
  }

  /** Once in a visit, during the season's last days. */
  checkTiShiHandler(): void {
    if (!this.season || this.isReminded || this.daysLeft > LAST_DAYS) return;
    if (this.season.end_time <= NetMgr.getInstance().getTime()) return;
    this.isReminded = true;
    const rest = '后结束，活动结束后，累积等级、任务进度及经验将会清除，请及时完成试炼任务，领取相应奖励，以免错过奖励哦！';
    const str = this.sentenceOfEnd(
      `战令活动将于<font color='#448822'> 今天 </font>${rest}`,
      `战令活动将于<font color='#448822'> [0] </font>天${rest}`,
    );
    AlertCtrl.getInstance().showAlert({ type: alertType.normal, title: '活动提醒', str, rightName: '我知道了', isSingle: true });
  }
}
