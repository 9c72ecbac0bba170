import { ENewcomerTask } from '../../../src/features/activities/newcomer/NewbieActivityConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { FUND_CARD, NEWCOMER, NEWCOMER_TASKS } from '../../world/momentOffers';
import { answerTo, type Refusal } from '../answers';
import { merged, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { runningCards } from './welfare';

type Task = (typeof NEWCOMER_TASKS)[number];

const partIn = partOf(() => ({
  reached: new Set<number>(),
  claimed: new Set<number>(),
  hasExtra: false,
  told: new Map<number, number>(),
}));

const endOf = ({ createdAt }: Player): number => createdAt + NEWCOMER.time;
const isOver = (player: Player): boolean => player.world.now() >= endOf(player);

/** Once reached stays reached. */
function progressOf(player: Player, { id, type, value }: Task): number {
  const { reached } = partIn(player);
  if (reached.has(id)) return value;
  const { deeds } = player;
  const counts: Partial<Record<EAchieveType, number>> = {
    [EAchieveType.level1]: deeds.highest(type),
    [EAchieveType.login]: deeds.sum(type, player.createdAt),
    [EAchieveType.activeMonthCard]: runningCards(player).includes(FUND_CARD) ? 1 : 0,
  };
  const progress = Math.min(counts[type] ?? 0, value);
  if (progress === value && !isOver(player)) reached.add(id);
  return progress;
}

function taskOf(player: Player, task: Task) {
  const progress = progressOf(player, task);
  const { claimed, reached, told } = partIn(player);
  told.set(task.id, progress);
  const status = claimed.has(task.id) ? ENewcomerTask.gain : reached.has(task.id) ? ENewcomerTask.finish : ENewcomerTask.doing;
  return { id: task.id, progress, status };
}

function tell(player: Player): void {
  const task_list = NEWCOMER_TASKS.map((task) => taskOf(player, task));
  const { reached, hasExtra } = partIn(player);
  player.send(31101, { end_time: endOf(player), finish_num: reached.size, reward_extra: hasExtra ? 1 : 0, task_list });
}

function tellProgress(player: Player): void {
  const { told, reached } = partIn(player);
  if (!told.size || isOver(player)) return;
  const before = reached.size;
  for (const task of NEWCOMER_TASKS) {
    const known = told.get(task.id);
    if (progressOf(player, task) !== known) player.send(31102, taskOf(player, task), task.id);
  }
  if (reached.size > before) player.send(31103, { finish_num: reached.size });
}

function claim(player: Player, id: number): Refusal {
  const task = NEWCOMER_TASKS.find((one) => one.id === id);
  const { claimed, reached } = partIn(player);
  if (isOver(player)) return '活动已结束';
  if (!task || !reached.has(id)) return '任务尚未完成';
  if (claimed.has(id)) return '该奖励已领取';
  claimed.add(id);
  give(player, rewardsOf(task.front_ward), ENoticeKind.popup);
  return undefined;
}

function claimExtra(player: Player): Refusal {
  const part = partIn(player);
  if (isOver(player)) return '活动已结束';
  if (part.reached.size < NEWCOMER.task_number) return '完成上方所有任务后才能领取';
  if (part.hasExtra) return '该奖励已领取';
  part.hasExtra = true;
  give(player, rewardsOf(NEWCOMER.extra_award), ENoticeKind.popup);
  return undefined;
}

/** What was reached and not claimed comes by mail. */
function end(player: Player): void {
  const part = partIn(player);
  const due = NEWCOMER_TASKS.filter(({ id }) => part.reached.has(id) && !part.claimed.has(id));
  for (const { id } of due) part.claimed.add(id);
  const isExtraDue = part.reached.size === NEWCOMER.task_number && !part.hasExtra;
  const extra = isExtraDue ? rewardsOf(NEWCOMER.extra_award) : [];
  part.hasExtra ||= isExtraDue;
  const goods = merged([...due.flatMap(({ front_ward }) => rewardsOf(front_ward)), ...extra]);
  if (goods.length) sendMail(player, '新秀扬名', '活动已经结束，主公尚未领取的奖励请查收。', goods);
  tell(player);
}

/** Three tasks for a player's first three days. */
export const feature: ServerFeature = {
  replies: {
    31101: tell,
    31104: (player, { id }) => player.send(31104, { ...answerTo(claim(player, id)), id }, id),
    31105: (player) => player.send(31105, answerTo(claimExtra(player))),
  },
  begins: (player) => player.world.clock.at(endOf(player), () => end(player)),
  deed: tellProgress,
};
