/*
 * Runs a monthly pass whose level rises through daily tasks, trials and purchases, and whose
 * levels pay a free and an advanced reward. State is kept in parts of the player that renew
 * themselves: seasonOf by month, weekFor by week, so nothing has to be reset by hand. Trials store
 * only what was claimed, as progress is summed from the player's deeds. Changes are made first and
 * told afterwards, because the messages are built from the current state.
 */
import { ETaskState } from '../../../src/player/goals/Goal';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { KINDS, LEVEL_EXP, LIFT, MONTHLY_TRIALS, TOP_LEVEL, type Trial, warOrderTable, WEEKLY } from '../../world/battlePass';
import { answerTo, type Refusal } from '../answers';
import { monthOf, nextMonth, nextWeek, weekOf } from '../Clock';
import { gold, merged, type Reward, rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';

const { '2': KIND_ROWS, '3': LEVEL_ROWS, '6': DAILY_EXP } = warOrderTable();
const OPEN_LEVEL = 6;
const RUNNING = 1;
/**
 * Looked up among the rows of kind 1 and applied to the other kinds as well.
 */
const LAST_FREE_LEVEL = Object.values(LEVEL_ROWS).findLast(({ id, award }) => id === 1 && award !== '')!.lev;
const WEEKLY_GIFT: readonly Reward[] = [...gold(200), { base_id: 1_000_080, num: 1 }, { base_id: 1_000_050, num: 30 }];
/** So many trials of each worth are drawn for a week, and none comes again within so many weeks. */
const DRAWN = [3, 3, 1];
const WEEKS = 4;

/** Where the sample player stands on his first day. */
const BEGUN = { lev: 12, exp: 400, claimed: 8 };

/** One month's pass of a player. */
class Season {
  lev = 0;
  exp = 0;
  isAdvanced = false;
  /** Levels whose free reward he has had, and whose other ones. */
  readonly free = new Set<number>();
  readonly advanced = new Set<number>();
  /**
   * Task ids of the monthly trials already claimed; weekly ones are kept in weekFor.
   */
  readonly trials = new Set<number>();

  constructor(readonly kind: number) {
    // Levels beyond the last free reward count as had from the start, so they are not due without
    // the advanced pass.
    for (let lev = LAST_FREE_LEVEL + 1; lev <= TOP_LEVEL; lev++) this.free.add(lev);
  }

  gain(exp: number): void {
    const sum = this.exp + exp;
    // What exceeds full levels is carried over. Were LEVEL_EXP 1000, 400 and 700 more would give
    // one level and leave 100.
    this.exp = sum % LEVEL_EXP;
    // Comes after exp is set, since lift clears it at the top level.
    this.lift(Math.floor(sum / LEVEL_EXP));
  }

  lift(levels: number): void {
    // Levels beyond the top are lost.
    this.lev = Math.min(this.lev + levels, TOP_LEVEL);
    if (this.lev === TOP_LEVEL) this.exp = 0;
  }
}

/**
 * Outlives the seasons, so that only the first one can start with progress.
 */
const firstMonths = new WeakMap<Player, number>();

const seasonOf = partOf((player) => {
  const month = monthOf(player.world.now());
  // The month number modulo the number of kinds picks the kind, so it is the same for all players
  // in a month.
  const season = new Season(KINDS[month % KINDS.length]);
  if (!firstMonths.has(player)) {
    firstMonths.set(player, month);
    if (!player.isNewcomer) {
      Object.assign(season, { lev: BEGUN.lev, exp: BEGUN.exp });
      // Levels 1 to 8 count as claimed, so the sample player finds 9 to 12 waiting.
      for (let lev = 1; lev <= BEGUN.claimed; lev++) season.free.add(lev);
    }
  }
  return season;
}, monthOf);

const startOfMonth = (now: number): number => {
  const time = new Date(now * 1000);
  // Midnight of the first day in local time, in seconds like the clock.
  return new Date(time.getFullYear(), time.getMonth()).getTime() / 1000;
};
const DAY = 86_400;
/** A season that begins in the middle of a week begins a week of its own. */
const startOfWeek = (now: number): number => Math.max(nextWeek(now) - 7 * DAY, startOfMonth(now));

const weekFor = partOf(() => ({ trials: new Set<number>(), hasGift: false }), startOfWeek);

// ---- Trials

/** An order of its own for each player and kind. */
const orders = partOf(() => new Map<number, readonly Trial[]>());
/**
 * Made once per kind and then kept: weeklyTrials cuts each week's share from it, and a new order
 * in between would change trials already shown.
 */
function shuffled(player: Player, kind: number): readonly Trial[] {
  let order = orders(player).get(kind);
  if (!order) {
    // A copy, as splice empties it. With three trials left and a chance of 0.5, index 1 is drawn,
    // then two remain.
    const rest = [...WEEKLY[kind]];
    order = WEEKLY[kind].map(() => rest.splice(Math.floor(player.chance('trials') * rest.length), 1)[0]);
    orders(player).set(kind, order);
  }
  return order;
}

function weeklyTrials(player: Player): Trial[] {
  const turn = weekOf(player.world.now()) % WEEKS;
  const all = shuffled(player, seasonOf(player).kind);
  // Sorted upwards to match DRAWN: three trials of the lowest worth, three of the next, one of the
  // highest.
  const worths = [...new Set(all.map(({ award }) => award))].sort((a, b) => a - b);
  // In turn 2 this takes indexes 6 to 8 of the first two worths and index 2 of the last. After
  // turn 3 it starts again at 0.
  return worths.flatMap((worth, i) => all.filter(({ award }) => award === worth).slice(turn * DRAWN[i], (turn + 1) * DRAWN[i]));
}

const trialsOf = (player: Player, isMonthly: boolean): readonly Trial[] =>
  isMonthly ? MONTHLY_TRIALS[seasonOf(player).kind] : weeklyTrials(player);
const claimedTrials = (player: Player, isMonthly: boolean) => (isMonthly ? seasonOf(player).trials : weekFor(player).trials);

const progressOf = (player: Player, { counts, value }: Trial, isMonthly: boolean): number => {
  const now = player.world.now();
  // Capped at the target, so progress reads 5 of 5 and not 8 of 5.
  return Math.min(player.deeds.sum(counts, isMonthly ? startOfMonth(now) : startOfWeek(now)), value);
};

function entryOf(player: Player, trial: Trial, isMonthly: boolean) {
  const value = progressOf(player, trial, isMonthly);
  const isClaimed = claimedTrials(player, isMonthly).has(trial.task_id);
  // Claimed is tested first, because a claimed trial still has its full progress.
  const status = isClaimed ? ETaskState.gain : value >= trial.value ? ETaskState.finish : ETaskState.doing;
  return { id: trial.task_id, value, target_value: trial.value, status };
}

const entriesOf = (player: Player, isMonthly: boolean) =>
  trialsOf(player, isMonthly).map((trial) => entryOf(player, trial, isMonthly));

// ---- What the client is told

function tellSeason(player: Player): void {
  const { kind, isAdvanced, lev, exp } = seasonOf(player);
  const now = player.world.now();
  // The week ends with the month if that comes first, in step with startOfWeek.
  player.send(19121, {
    id: kind,
    is_adv: Number(isAdvanced),
    start_time: startOfMonth(now),
    // Its last day is still the old month's.
    end_time: nextMonth(now) - 1,
    is_reward_week: Number(weekFor(player).hasGift),
    lev,
    exp,
    status: RUNNING,
    week_end_time: Math.min(nextWeek(now), nextMonth(now)),
  });
}

/** Who has asked for his trials hears how they go on. */
const listeners = new WeakSet<Player>();

const awardOf = ({ free, advanced }: Season, lev: number) => ({
  lev,
  is_reward: Number(free.has(lev)),
  is_adv_reward: Number(advanced.has(lev)),
});

/** Of all levels of which the player has had something. */
function awardsOf(season: Season) {
  // Includes the levels beyond the last free reward, which the constructor has marked as had.
  return [...new Set([...season.free, ...season.advanced])].sort((a, b) => a - b).map((lev) => awardOf(season, lev));
}

function tellProgress(player: Player): void {
  const season = seasonOf(player);
  // From now on the feature's deed hook sends this player his trials when they move.
  listeners.add(player);
  player.send(19122, {
    id: season.kind,
    status: RUNNING,
    lev: season.lev,
    is_adv: Number(season.isAdvanced),
    lev_award: awardsOf(season),
    week_tasks: entriesOf(player, false),
    month_tasks: entriesOf(player, true),
  });
}

const tellTrials = (player: Player, isMonthly: boolean): void =>
  isMonthly
    ? player.send(19125, { month_tasks: entriesOf(player, true) })
    : player.send(19124, { week_tasks: entriesOf(player, false) });

function tellAll(player: Player): void {
  // Below this level nothing is pushed by itself.
  if (player.role.lev < OPEN_LEVEL) return;
  tellSeason(player);
  tellProgress(player);
}

// ---- What lifts it

function gainExperience(player: Player, exp: number): void {
  seasonOf(player).gain(exp);
  tellSeason(player);
}

/** A daily task has been claimed: what the pass gets for it. */
export function passExperience(player: Player, { task }: { task: number }): Reward {
  const { kind } = seasonOf(player);
  // Rows are numbered by kind and task: kind 2 and task 7 are row 207.
  const { award } = DAILY_EXP[kind * 100 + task];
  gainExperience(player, award);
  // The pass has its experience already; the returned reward only says how much and under which
  // item.
  return { base_id: KIND_ROWS[kind].exp_item_id, num: award };
}

function claimTrial(player: Player, id: number, isMonthly: boolean): Refusal {
  const trial = trialsOf(player, isMonthly).find(({ task_id }) => task_id === id);
  // An id outside the current trials gets the same refusal as an unfinished one.
  if (!trial || progressOf(player, trial, isMonthly) < trial.value) return '试炼尚未完成';
  const claimed = claimedTrials(player, isMonthly);
  if (claimed.has(id)) return '奖励已领取';
  // Marked before telling, so that the list sent next shows the trial as claimed.
  claimed.add(id);
  tellTrials(player, isMonthly);
  gainExperience(player, trial.award);
  return undefined;
}

function buyLevels(player: Player, num: number): Refusal {
  const season = seasonOf(player);
  if (season.lev >= TOP_LEVEL) return '战令已满级';
  // Refuses a purchase that would pass the top level, as lift would cut it short after the price
  // was paid.
  if (num < 1 || season.lev + num > TOP_LEVEL) return '购买数量不正确';
  const refusal = charge(player, gold(num * KIND_ROWS[season.kind].lev_price));
  if (refusal) return refusal;
  // Bought levels leave exp as it is unless they reach the top.
  season.lift(num);
  tellSeason(player);
  return undefined;
}

// ---- What it gives

/** Claims what these levels still have for the player. */
function claimLevels(player: Player, levels: readonly number[]): Refusal {
  const season = seasonOf(player);
  const rewards: Reward[] = [];
  const changed: number[] = [];
  for (const lev of levels) {
    // Levels not reached are passed over, which lets 19127 ask for all of them at once.
    if (lev < 1 || lev > season.lev) continue;
    // The kinds' rows follow one another: level 3 of kind 2 is row TOP_LEVEL + 3.
    const row = LEVEL_ROWS[(season.kind - 1) * TOP_LEVEL + lev];
    const isFreeDue = !season.free.has(lev);
    // Free and advanced rewards are due separately, so a level claimed before the advanced pass
    // was bought can be claimed again for the other half.
    const isMoreDue = season.isAdvanced && !season.advanced.has(lev);
    if (isFreeDue) rewards.push(...rewardsOf(row.award));
    if (isMoreDue) rewards.push(...rewardsOf(row.award2));
    if (!isFreeDue && !isMoreDue) continue;
    season.free.add(lev);
    // Only with the advanced pass, or its reward would be lost to a later buyer.
    if (season.isAdvanced) season.advanced.add(lev);
    changed.push(lev);
  }
  if (!changed.length) return '没有可领取的奖励';
  give(player, merged(rewards), ENoticeKind.popup);
  // Just the levels that changed, sent before the reply to the claim.
  player.send(19123, { lev_award: changed.map((lev) => awardOf(season, lev)) });
  return undefined;
}

function takeWeeklyGift(player: Player): Refusal {
  const week = weekFor(player);
  if (!seasonOf(player).isAdvanced) return '请先购买进阶战令';
  if (week.hasGift) return '本周已领取';
  // The flag belongs to the week and goes with it; tellSeason then reports it.
  week.hasGift = true;
  give(player, WEEKLY_GIFT, ENoticeKind.popup);
  tellSeason(player);
  return undefined;
}

/** The battle pass: a season is a month, and the kinds take turns. */
export const feature: ServerFeature = {
  replies: {
    19121: tellSeason,
    19122: tellProgress,
    19126: (player, { num }) => player.send(19126, answerTo(buyLevels(player, num))),
    19127: (player) =>
      player.send(
        19127,
        answerTo(
          claimLevels(
            player,
            Array.from({ length: TOP_LEVEL }, (_, i) => i + 1),
          ),
        ),
      ),
    19128: (player) => player.send(19128, answerTo(takeWeeklyGift(player))),
    19129: (player, { lev }) => player.send(19129, answerTo(claimLevels(player, [lev])), lev),
    19130: (player, { id }) => player.send(19130, answerTo(claimTrial(player, id, false)), id),
    19131: (player, { id }) => player.send(19131, answerTo(claimTrial(player, id, true)), id),
  },
  sales: {
    /** The advanced pass. */
    13(player) {
      const season = seasonOf(player);
      // False tells the caller that nothing was sold; a second purchase in a season neither lifts
      // nor gives.
      if (season.isAdvanced) return false;
      season.isAdvanced = true;
      season.lift(LIFT);
      give(player, rewardsOf(KIND_ROWS[season.kind].buy_preview), ENoticeKind.popup);
      tellSeason(player);
      // The advanced rewards of levels already reached have now become due, so the whole list goes
      // out again.
      tellProgress(player);
      return true;
    },
  },
  deed(player, kind) {
    if (!listeners.has(player)) return;
    for (const isMonthly of [false, true]) {
      // A list is sent only if one of its trials counts this kind of deed.
      if (trialsOf(player, isMonthly).some(({ counts }) => counts === kind)) tellTrials(player, isMonthly);
    }
  },
  dayBegins: tellAll,
  words: {
    战令(player, lev) {
      // Written as a negation so that NaN is refused too.
      if (!(lev >= 0 && lev <= TOP_LEVEL)) return undefined;
      // Rewards already claimed stay claimed, even if the level is set lower.
      Object.assign(seasonOf(player), { lev, exp: 0 });
      tellAll(player);
      return `战令${lev}级`;
    },
  },
};
