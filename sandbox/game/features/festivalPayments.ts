import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import type { Goods } from '../../world/awards';
import { LEAST_A_DAY, MILESTONES, PAYMENT_DAYS, SUMS } from '../../world/festivals';
import { answerTo, type Refusal } from '../answers';
import { dayOf } from '../Clock';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { isRunning } from './activities/calendar';
import { itemsOf, latest, opening, partOfRound, payOut, rewardsIn, stateOf } from './festivals/rounds';

const { activity_id1201, activity_id1602, activity_id1603 } = activityIds;
const LADDERS = [activity_id1602, activity_id1603];

interface Rung {
  day: number;
  goods: Goods;
}

// ---- Yuan in a festival

const sumOf = partOfRound(() => ({ yuan: 0, claimed: new Set<number>() }));

function tellSums(player: Player): void {
  const { yuan, claimed } = sumOf(player, activity_id1201);
  const { activity_id, status, end_time } = opening(player, activity_id1201);
  const list = SUMS.map(({ money, goods }) => ({
    money,
    status: stateOf(claimed.has(money), yuan >= money),
    items: itemsOf(goods),
  }));
  player.send(19040, { activity_id, status, acc_charge: yuan, end_time, acc_list: status ? list : [] });
}

function claimSum(player: Player, money: number): Refusal {
  const { yuan, claimed } = sumOf(player, activity_id1201);
  const tier = SUMS.find((one) => one.money === money);
  if (!isRunning(player, activity_id1201)) return '活动已结束';
  if (!tier || yuan < money) return '充值金额不足';
  return take(player, claimed, money, tier.goods);
}

function take(player: Player, claimed: Set<number>, key: number, goods: Goods): Refusal {
  if (claimed.has(key)) return '该奖励已领取';
  claimed.add(key);
  give(player, rewardsIn(goods), ENoticeKind.popup);
  return undefined;
}

// ---- Days with enough of them

/** What a day's payments come to counts; on the next day it begins anew. */
const ladderOf = partOfRound(() => ({
  days: 0,
  today: { day: 0, yuan: 0 },
  rungs: new Set<number>(),
  milestones: new Set<number>(),
}));

const isPaid = (player: Player, { today }: ReturnType<typeof ladderOf>): boolean =>
  today.day === dayOf(player.world.now()) && today.yuan >= LEAST_A_DAY;

function tellLadder(player: Player, id = latest(player, LADDERS)): void {
  const ladder = ladderOf(player, id);
  const { activity_id, status, end_time } = opening(player, id);
  const shown = (rungs: readonly Rung[], claimed: ReadonlySet<number>) =>
    (status ? rungs : []).map(({ day, goods }) => ({
      day,
      status: stateOf(claimed.has(day), ladder.days >= day),
      items: itemsOf(goods),
    }));
  const is_charge = isPaid(player, ladder) ? 1 : 0;
  const lists = { list: shown(PAYMENT_DAYS, ladder.rungs), tar_list: shown(MILESTONES, ladder.milestones) };
  player.send(19150, { activity_id, status, day: ladder.days, is_charge, end_time, ...lists }, id);
}

function claimDay(player: Player, part: 'rungs' | 'milestones', day: number): Refusal {
  const id = latest(player, LADDERS);
  const ladder = ladderOf(player, id);
  const rung = (part === 'rungs' ? PAYMENT_DAYS : MILESTONES).find((one) => one.day === day);
  if (!isRunning(player, id)) return '活动已结束';
  if (!rung || ladder.days < day) return '充值天数不足';
  return take(player, ladder[part], day, rung.goods);
}

/** What payments bring in festivals, on top of what was bought. */
export const feature: ServerFeature = {
  replies: {
    19040: (player, { activity_id }) => activity_id === activity_id1201 && tellSums(player),
    19042: (player, { activity_id, money }) =>
      player.send(19042, { ...answerTo(claimSum(player, money)), activity_id, money }, money),
    19150: (player) => tellLadder(player),
    19151: (player, { day }) => player.send(19151, { ...answerTo(claimDay(player, 'rungs', day)), day }, day),
    19152: (player, { day }) => player.send(19152, { ...answerTo(claimDay(player, 'milestones', day)), day }, day),
  },
  activity(player, id) {
    if (id === activity_id1201) tellSums(player);
    else if (LADDERS.includes(id)) tellLadder(player, id);
  },
  paid(player, yuan) {
    if (isRunning(player, activity_id1201)) {
      const sum = sumOf(player, activity_id1201);
      sum.yuan += yuan;
      player.send(19041, { activity_id: activity_id1201, acc_charge: sum.yuan });
    }
    const id = latest(player, LADDERS);
    if (!isRunning(player, id)) return;
    const ladder = ladderOf(player, id);
    const day = dayOf(player.world.now());
    const before = isPaid(player, ladder);
    ladder.today = { day, yuan: yuan + (ladder.today.day === day ? ladder.today.yuan : 0) };
    if (before || !isPaid(player, ladder)) return;
    ladder.days++;
    tellLadder(player, id);
  },
  roundEnds(player, id, start) {
    if (id === activity_id1201) {
      const { yuan, claimed } = sumOf(player, id, start);
      const due = SUMS.filter(({ money }) => yuan >= money && !claimed.has(money));
      for (const { money } of due) claimed.add(money);
      payOut(
        player,
        '节日累计充值奖励',
        due.map(({ goods }) => goods),
      );
    } else if (LADDERS.includes(id)) {
      const { days, rungs, milestones } = ladderOf(player, id, start);
      const left = (list: readonly Rung[], claimed: Set<number>) =>
        list.flatMap(({ day, goods }) => (day <= days && !claimed.has(day) && claimed.add(day) ? [goods] : []));
      payOut(player, '节日连续充值奖励', [...left(PAYMENT_DAYS, rungs), ...left(MILESTONES, milestones)]);
    }
  },
  dayBegins: (player) => tellLadder(player),
};
