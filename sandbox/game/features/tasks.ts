/*
 * Tracks the tasks of the day with their activity chests, and the series of achievements, and pays
 * for both. Progress isn't stored here for tasks but computed from the player's deeds when needed;
 * what is kept is what was claimed, opened and last told. The told maps are filled when the client
 * asks for a list, and later deeds send just the differences from them. When a day begins,
 * unclaimed rewards are mailed before the day's record is replaced.
 */
import { ETaskState } from '../../../src/player/goals/Goal';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { type Achievement, ACHIEVEMENTS, ACTIVITY, CHESTS, DAILY_TASKS } from '../../world/goals';
import { answerTo, type Refusal } from '../answers';
import { progressOf } from '../goals';
import { merged, type Reward, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give, showRewards } from '../wealth';
import { passExperience } from './battlePass';

const MOST_ACTIVE = 100;
const OPEN_LEVEL = 6;

// ---- Tasks of the day

type Task = (typeof DAILY_TASKS)[number];

/** What a player has had of today's rewards, and how far he knows his tasks to be. */
class Today {
  readonly claimed = new Set<number>();
  readonly opened = new Set<number>();
  /**
   * The progress last sent, by task id. A task that is missing here gets no progress messages.
   */
  readonly told = new Map<number, number>();
  active = 0;
}

/**
 * The wrapper lets beginDay swap the whole record at once, so a Today must be fetched afresh and
 * not held across days.
 */
const todays = partOf(() => ({ day: new Today() }));
const todayOf = (player: Player) => todays(player).day;

const openTasks = ({ role }: Player) => DAILY_TASKS.filter(({ level }) => level <= role.lev);
/**
 * Capped at the goal: 7 deeds towards a goal of 5 count as 5.
 */
const doneOf = ({ deeds }: Player, { counts, value }: Task, since: number) => Math.min(deeds.sum(counts, since), value);

/**
 * Activity points stand among the goods of an award under an id of their own. They are added to
 * the day's points, while goodsOf returns the rest, which can be given.
 */
const activityOf = ({ award }: Task) => rewardsOf(award).find(({ base_id }) => base_id === ACTIVITY)?.num ?? 0;
const goodsOf = ({ award }: Task) => rewardsOf(award).filter(({ base_id }) => base_id !== ACTIVITY);

function chestsOf(player: Player) {
  const { active, opened } = todayOf(player);
  // Opened is tested first, since the points still suffice after a chest was taken.
  const stateOf = ({ id, activity }: (typeof CHESTS)[number]) =>
    opened.has(id) ? ETaskState.gain : active >= activity ? ETaskState.finish : ETaskState.doing;
  return { max_active: MOST_ACTIVE, active, active_list: CHESTS.map((chest) => ({ status: stateOf(chest) })) };
}

function tellTasks(player: Player): void {
  const { claimed, told } = todayOf(player);
  const task_list = openTasks(player).map((task) => {
    const progress = doneOf(player, task, player.world.now());
    // Recording what the list says lets tellProgress send changes from here on.
    told.set(task.task_id, progress);
    const isReached = progress >= task.value;
    const status = claimed.has(task.task_id) ? ETaskState.gain : isReached ? ETaskState.finish : ETaskState.doing;
    return { task_id: task.task_id, progress, status };
  });
  player.send(30501, { task_list, ...chestsOf(player) });
}

/** Whoever has reached one hears no more of it. */
function tellProgress(player: Player, isNewDay = false): void {
  const { told } = todayOf(player);
  for (const task of openTasks(player)) {
    const { task_id, value } = task;
    const before = told.get(task_id);
    const progress = doneOf(player, task, player.world.now());
    // With a goal of 3, going from 1 to 2 and from 2 to 3 is told, and nothing after that. A new
    // day also repeats unchanged progress.
    if (before === undefined || before >= value || (progress === before && !isNewDay)) continue;
    told.set(task_id, progress);
    player.send(30502, { task_id, progress }, task_id);
  }
}

function claimTask(player: Player, taskId: number): Refusal {
  const today = todayOf(player);
  // Searching among the open tasks also refuses those above the player's level.
  const task = openTasks(player).find(({ task_id }) => task_id === taskId);
  if (!task || doneOf(player, task, player.world.now()) < task.value) return '任务尚未完成';
  if (today.claimed.has(taskId)) return '奖励已领取';
  today.claimed.add(taskId);
  // Points stop at the maximum: 95 and 10 more make 100.
  today.active = Math.min(today.active + activityOf(task), MOST_ACTIVE);
  give(player, goodsOf(task));
  player.send(30505, chestsOf(player));
  // The player sees the whole award, activity points and pass experience included, though the call
  // to give above handed over just the goods.
  showRewards(player, [...rewardsOf(task.award), passExperience(player, { task: taskId })], ENoticeKind.popup);
  return undefined;
}

function openChest(player: Player, index: number): Refusal {
  const { active, opened } = todayOf(player);
  const chest = CHESTS.find(({ id }) => id === index);
  if (!chest || active < chest.activity) return '活跃度不足';
  if (opened.has(index)) return '宝箱已领取';
  opened.add(index);
  give(player, rewardsOf(chest.award), ENoticeKind.popup);
  return undefined;
}

/** What was reached yesterday and not taken comes by mail; then all begins anew. */
function beginDay(player: Player): void {
  if (player.role.lev < OPEN_LEVEL) return;
  const { claimed, opened, active } = todayOf(player);
  // One second back lies in the day that has just ended, so doneOf reads its deeds and not those
  // of the new one.
  const yesterday = player.world.now() - 1;
  const due = openTasks(player).filter((task) => !claimed.has(task.task_id) && doneOf(player, task, yesterday) >= task.value);
  // Unclaimed tasks count as if claimed: 40 points and two due tasks worth 30 and 20 make 90,
  // which earns the unopened chests up to 90.
  const points = due.reduce((sum, task) => sum + activityOf(task), active);
  const chests = CHESTS.filter(({ id, activity }) => !opened.has(id) && points >= activity);
  const goods: Reward[] = [...due.flatMap(goodsOf), ...chests.flatMap(({ award }) => rewardsOf(award))];
  if (goods.length) sendMail(player, '日常任务奖励', '主公昨日完成的任务尚有奖励未领，现为您送来。', merged(goods));
  // This must follow the reckoning above, which reads the old claims, chests and points.
  todays(player).day = new Today();
  tellTasks(player);
  // tellTasks has just recorded the same progress, so without the flag nothing would be sent.
  tellProgress(player, true);
}

// ---- Achievements

/** Once reached stays reached, also when the heroes that it counted are gone. */
const records = partOf((player) => {
  const own = { claimed: new Set<number>(), reached: new Set<number>(), told: new Map<number, number>() };
  // The sample player has left the last one that he reached in each series.
  if (!player.isNewcomer) {
    for (const series of ACHIEVEMENTS) {
      // If three goals of a series are reached, the first two are marked as claimed and the third
      // is left to take.
      const done = series.filter(({ count, client_value }) => progressOf(player, count, client_value) >= client_value);
      for (const { id } of done.slice(0, -1)) own.claimed.add(id);
    }
  }
  return own;
});

function reachedBy(player: Player, { id, count, client_value }: Achievement): number {
  const { reached } = records(player);
  // Progress may fall again, so a goal once entered here reports its full value without being
  // computed anew.
  if (reached.has(id)) return client_value;
  const progress = progressOf(player, count, client_value);
  if (progress >= client_value) reached.add(id);
  return progress;
}

/** Of each series the first that wasn't claimed. */
const current = (player: Player): Achievement[] =>
  ACHIEVEMENTS.flatMap((series) => series.find(({ id }) => !records(player).claimed.has(id)) ?? []);

function tellAchievements(player: Player): void {
  const { told } = records(player);
  const achieve_list = current(player).map((goal) => {
    const progress = reachedBy(player, goal);
    told.set(goal.id, progress);
    return { id: goal.id, progress, status: progress >= goal.client_value ? ETaskState.finish : ETaskState.doing };
  });
  player.send(12501, { achieve_list });
}

function tellReached(player: Player): void {
  const { told } = records(player);
  // Nothing is sent until the client has asked for the list once.
  if (!told.size) return;
  for (const goal of current(player)) {
    const before = told.get(goal.id);
    const progress = reachedBy(player, goal);
    // A goal without a record has become current since the last message, so it is told whatever
    // its progress.
    if (before !== undefined && (before >= goal.client_value || progress === before)) continue;
    told.set(goal.id, progress);
    player.send(12502, { id: goal.id, progress }, goal.id);
  }
}

function claimAchievement(player: Player, id: number): Refusal {
  // Looking among the current goals makes a series claimable in order: the second can't be taken
  // before the first.
  const goal = current(player).find((one) => one.id === id);
  if (!goal || reachedBy(player, goal) < goal.client_value) return '成就尚未达成';
  records(player).claimed.add(id);
  give(player, rewardsOf(goal.award), ENoticeKind.popup);
  return undefined;
}

/** Each day's tasks, and what pays once for ever. Both read the count of deeds. */
export const feature: ServerFeature = {
  replies: {
    12501: tellAchievements,
    12503(player, { id }) {
      player.send(12503, { ...answerTo(claimAchievement(player, id)), id }, id);
      // A claim brings up the next goal of its series, which the client doesn't know yet; this
      // tells it.
      tellReached(player);
    },
    30501: tellTasks,
    30503: (player, { task_id }) => player.send(30503, { ...answerTo(claimTask(player, task_id)), task_id }, task_id),
    30504: (player, { index }) => player.send(30504, { ...answerTo(openChest(player, index)), index }, index),
  },
  deed(player) {
    if (player.role.lev < OPEN_LEVEL) return;
    const { told } = todayOf(player);
    // A higher level can open tasks that the client hasn't been told of. Then the whole list is
    // sent again, after which tellProgress finds nothing new.
    if (told.size && openTasks(player).some(({ task_id }) => !told.has(task_id))) tellTasks(player);
    tellProgress(player);
    tellReached(player);
  },
  dayBegins: beginDay,
};
