import type { Received } from '../../net/received';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { dailyDungeonType } from './DailyDungeonConst';
import type { DungeonBaseConfig } from './dungeonTables';

/** A stage as lists show it. */
export interface DungeonEntry {
  row: DungeonBaseConfig;
  /** The stage's kind, with what is left of its tries. */
  dungeon: DungeonState;
  /** From 1, in the list of all. */
  index: number;
  isPassed: boolean;
  /** The stage before it has been won, this one hasn't. */
  isNext: boolean;
  /** Where the player goes on; after the last stage that he can try, the last one that he has won. */
  isRecommended: boolean;
}

/** What a role must have for a stage; 0 where nothing is asked. */
function needsOf({ enter_conds }: DungeonBaseConfig): { level: number; power: number } {
  const needs = { level: 0, power: 0 };
  for (const { type, label, target_value } of Object.values(enter_conds || {})) {
    if (type !== 'cond') continue;
    if (label === 'lev') needs.level = parseInt(target_value, 10);
    if (label === 'fight_capacity') needs.power = parseInt(target_value, 10);
  }
  return needs;
}

/** What the player still lacks for a stage, the level first; where he goes on, nothing more is asked. */
export function lackOf({ row, isPassed, isRecommended }: DungeonEntry): { level?: number; power?: number } | undefined {
  const { level, power } = needsOf(row);
  const { lev = 0, fc = 0 } = RoleCtrl.getInstance().getRoleInfo() ?? {};
  if (isPassed || isRecommended) return undefined;
  return lev < level ? { level } : fc < power ? { power } : undefined;
}

/** Why nothing would come of a try; nothing where it can be had. */
export function refusalOf(entry: DungeonEntry): string | undefined {
  const { isPassed, isNext, dungeon } = entry;
  const lack = lackOf(entry);
  if (lack) return lack.level ? `等级达到${lack.level}级开启` : `需要${lack.power}战力`;
  if (!isPassed && !isNext) return '请先通关前置关卡';
  return dungeon.isUsedUp ? '本日挑战次数已达上限' : undefined;
}

/** Only the first condition counts for the recommendation. */
function meetsFirst({ enter_conds }: DungeonBaseConfig): boolean {
  const first = Object.values(enter_conds || {})[0];
  if (!first) return false;
  const { lev = 0, fc = 0 } = RoleCtrl.getInstance().getRoleInfo() ?? {};
  const has = { lev, fight_capacity: fc }[first.label];
  return first.type !== 'cond' || has === undefined || has >= parseInt(first.target_value, 10);
}

/** One kind of dungeon, as the server has last told it. */
export class DungeonState {
  readonly type: dailyDungeonType;
  /** Bought and unused tries are left, too. */
  readonly left: number;
  readonly free: number;
  readonly leftToBuy: number;
  /** An award of a passed stage waits to be claimed. */
  readonly hasAward: boolean;
  /** The furthest stage that was won, 0 for none. */
  private readonly furthest: number;
  /** By stage, whether its award is still to be claimed. */
  private passed: Map<number, boolean> | undefined;
  private list: DungeonEntry[] | undefined;

  constructor(
    private readonly reply: Received<11004>,
    /** In their order; of the secret areas those that are open. */
    private readonly rows: readonly DungeonBaseConfig[],
    /** Free ones a day. */
    tries: number,
    /** Of the next purchase. */
    readonly price: number,
  ) {
    const { type, his_list, enter_count, buy_count, total_buy_count } = reply;
    this.type = type;
    this.left = buy_count + tries - enter_count;
    this.free = type === dailyDungeonType.runningMan ? this.left : tries - enter_count;
    this.leftToBuy = total_buy_count - buy_count;
    let furthest = 0;
    let hasAward = false;
    for (const { dungeon_id, is_pass_award } of his_list) {
      if (dungeon_id > furthest) furthest = dungeon_id;
      hasAward ||= is_pass_award === 0;
    }
    this.furthest = furthest;
    this.hasAward = hasAward;
  }

  /** Gold for the next try, 0 while some are left. */
  get cost(): number {
    return this.left > 0 ? 0 : this.price;
  }

  /** No try is left today, and none can be bought. */
  get isUsedUp(): boolean {
    return this.left <= 0 && this.leftToBuy <= 0;
  }

  get hasStages(): boolean {
    return this.rows.length > 0;
  }

  private get history(): Map<number, boolean> {
    this.passed ??= new Map(this.reply.his_list.map(({ dungeon_id, is_pass_award }) => [dungeon_id, is_pass_award === 0]));
    return this.passed;
  }

  isPassed(id: number): boolean {
    return this.history.has(id);
  }

  canClaim(id: number): boolean {
    return this.history.get(id) ?? false;
  }

  get passedCount(): number {
    return this.reply.his_list.length;
  }

  /** The stage to be won next; 0 once there is none. */
  get current(): number {
    if (!this.furthest) return this.rows[0]?.id ?? 0;
    return this.rows.find(({ id }) => id === this.furthest)?.next_id ?? 0;
  }

  /** The last stage that was won, or the first one. */
  get last(): number {
    return this.furthest || (this.rows[0]?.id ?? 0);
  }

  get entries(): readonly DungeonEntry[] {
    return (this.list ??= this.makeEntries());
  }

  private makeEntries(): DungeonEntry[] {
    const entries = this.rows.map((row, i): DungeonEntry => {
      const isPassed = this.isPassed(row.id);
      const isNext = !isPassed && (!row.pre_id || this.isPassed(row.pre_id));
      return { row, dungeon: this, index: i + 1, isPassed, isNext, isRecommended: isNext && meetsFirst(row) };
    });
    if (!entries.some(({ isRecommended }) => isRecommended)) {
      const last = entries.find(({ row }) => row.id === this.furthest);
      if (last) last.isRecommended = true;
    }
    return entries;
  }

  /** Where a list opens; -1 for its beginning. */
  get recommended(): number {
    return this.entries.findLastIndex(({ isRecommended }) => isRecommended);
  }
}
