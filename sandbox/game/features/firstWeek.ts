/*
 * Rewards a new player for time online, for days of login and for a week of goals, whose points
 * open boxes. What he has claimed is kept for each player in `onlineOf`, `loginOf` and `weekOf`.
 * Claims check first, then mark, then give, and return a text when they refuse or undefined when
 * they succeed. Progress isn't counted here but worked out from deeds and heroes whenever it is
 * asked for. Each new day pays out a finished week and tells the player where he stands.
 */
import { IEquipAttrType, ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ETaskState } from '../../../src/player/goals/Goal';
import { BOXES, GIFTS, loginTable, type Target, TARGETS } from '../../world/firstWeek';
import { welfareTable } from '../../world/welfare';
import { answerTo, type Refusal } from '../answers';
import { dayOf, midnight } from '../Clock';
import { merged, rewardsOf } from '../goodsRules';
import { sendMail } from '../mail';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { levelOf } from './heroes/gearWorth';
import { MAIN_LINE_UP, rosterOf } from './heroes/roster';

const DAYS = 7;
const DAY = 86_400;
const MOST_POINTS = 100;
const PACKAGES = Object.values(loginTable()['1']);
const ONLINE = Object.values(welfareTable()['4']);

/** The sample player is on his third day, and has claimed some of what it brought. */
const BEGUN = { days: 2, packages: [1], online: 5, dueIn: 120, targets: 3 };

// ---- Time online

const onlineOf = partOf(({ isNewcomer }) => {
  const claimed = new Set(isNewcomer ? [] : ONLINE.slice(0, BEGUN.online).map(({ id }) => id));
  // The sample player has claimed five gifts and waits for the sixth. If the first six take 3600
  // seconds together, he starts with 3480, so 120 are left.
  const needed = ONLINE.slice(0, BEGUN.online + 1).reduce((sum, { ol_time }) => sum + ol_time, 0);
  return { claimed, before: isNewcomer ? 0 : needed - BEGUN.dueIn };
});

/** Seconds in all visits before this one. */
const earlier = (player: Player) => onlineOf(player).before + player.secondsOnline;
/**
 * `lastSeen` counts only while there is a session; without one, the time since then was spent
 * away.
 */
const secondsOnline = (player: Player) => earlier(player) + (player.session ? player.world.now() - player.lastSeen : 0);
/**
 * Waiting times add up in the order of the ids: with 60, 120 and 300 seconds, the third gift is
 * due after 480.
 */
const neededFor = (giftId: number) => ONLINE.reduce((sum, { id, ol_time }) => (id <= giftId ? sum + ol_time : sum), 0);

function tellOnline(player: Player): void {
  // The first gift that isn't due yet is the running one. When all are due, the last one stands in
  // for it.
  const running = ONLINE.find(({ id }) => neededFor(id) > secondsOnline(player)) ?? ONLINE.at(-1)!;
  player.send(30110, {
    reward_id_list: [...onlineOf(player).claimed].map((id) => ({ id })),
    ol_gift_id: running.id,
    login_time: player.lastSeen,
    online_time: earlier(player),
  });
}

function claimOnline(player: Player, giftId: number): Refusal {
  const gift = ONLINE.find(({ id }) => id === giftId);
  const { claimed } = onlineOf(player);
  if (!gift || neededFor(giftId) > secondsOnline(player)) return '未到领取时间';
  if (claimed.has(giftId)) return '该奖励已领取';
  // Marked before it is given, so whatever `give` sets off already finds it claimed. The other
  // claims keep this order, too.
  claimed.add(giftId);
  give(player, rewardsOf(gift.award), ENoticeKind.popup);
  return undefined;
}

// ---- Days of login

const loginOf = partOf(({ isNewcomer }) => ({
  claimed: new Set(isNewcomer ? [] : BEGUN.packages),
  days: isNewcomer ? 0 : BEGUN.days,
  countedOn: 0,
}));

/** A day on which he is here counts once. */
function countDay(player: Player): void {
  const login = loginOf(player);
  const day = dayOf(player.world.now());
  // `tellLogin` comes here each time it runs, so a day that was already counted has to be passed
  // over. The sample player begins with two days, and his first visit makes them three.
  if (!player.session || login.countedOn === day) return;
  login.countedOn = day;
  login.days++;
}

function tellLogin(player: Player): void {
  countDay(player);
  const { days, claimed } = loginOf(player);
  // `sort` compares numbers as text here, which is the right order as long as the days have one
  // digit.
  player.send(30801, { day: days, day_list: [...claimed].sort().map((day) => ({ day })) });
}

function claimPackage(player: Player, day: number): Refusal {
  // The current day isn't counted here: `days` is what `tellLogin` last left.
  const { days, claimed } = loginOf(player);
  const row = PACKAGES.find((one) => one.day === day);
  if (!row || day > days) return '未达到登录天数';
  if (claimed.has(day)) return '该奖励已领取';
  claimed.add(day);
  give(player, rewardsOf(row.award), ENoticeKind.popup);
  return undefined;
}

// ---- Goals

const weekOf = partOf((player) => ({
  startedAt: player.createdAt - (player.isNewcomer ? 0 : BEGUN.days * DAY),
  claimed: new Set<number>(),
  reached: new Set<number>(),
  bought: new Set<number>(),
  opened: new Set<number>(),
  told: new Map<number, number>(),
  points: -1,
  isPaidOut: false,
}));

/**
 * Calendar days count, not spans of 24 hours: who began at 23:00 is on his second day two hours
 * later.
 */
const daysSince = (player: Player) => dayOf(player.world.now()) - dayOf(weekOf(player).startedAt) + 1;
const dayFor = (player: Player) => Math.min(daysSince(player), DAYS);

/** The eighth midnight after the role began: the last day's goals stay for one day more. */
const endOf = (player: Player): number => midnight(weekOf(player).startedAt, DAYS + 1);
const isOver = (player: Player) => player.world.now() >= endOf(player);

/**
 * Stars count all heroes with five or more, weapons only the levels of what the main line-up
 * wears. Both are read as they are now, so the value can fall again.
 */
function worthOf(player: Player, of: 'weapons' | 'stars'): number {
  const roster = rosterOf(player);
  if (of === 'stars') return roster.heroes.filter(({ star }) => star >= 5).length;
  const worn = roster.lineUp(MAIN_LINE_UP).flatMap(({ id }) => roster.find(id)?.weapon_list ?? []);
  return worn.reduce((sum, weapon) => sum + levelOf(weapon, IEquipAttrType.ex_hero_weapon_stren), 0);
}

/** Once reached stays reached. */
function progressOf(player: Player, { task_id, count, client_value }: Target): number {
  const { reached, startedAt } = weekOf(player);
  // This keeps a goal complete when its value falls later, for example because a weapon was taken
  // off.
  if (reached.has(task_id)) return client_value;
  const { deeds } = player;
  const value =
    'deeds' in count
      ? deeds.sum(count.deeds, startedAt)
      : 'highest' in count
        ? deeds.highest(count.highest)
        : worthOf(player, count.of);
  // Asking for progress is what makes a goal stick. A value that rises and falls again before
  // anybody asks is not remembered.
  if (value >= client_value) reached.add(task_id);
  // 130 deeds for a goal of 100 are told as 100.
  return Math.min(value, client_value);
}

const isReached = (player: Player, target: Target) => progressOf(player, target) >= target.client_value;

/** One for each goal reached on the days that have begun, and one for each bargain taken. */
function pointsOf(player: Player): number {
  const day = dayFor(player);
  const goals = TARGETS.filter((target) => target.day <= day && isReached(player, target));
  // Goals count once they are reached, claimed or not. Beyond the limit nothing is added: 95 goals
  // and nine bargains make 100, not 104.
  return Math.min(goals.length + weekOf(player).bought.size, MOST_POINTS);
}

function tellWeek(player: Player): void {
  const { claimed, bought, opened, told } = weekOf(player);
  // Days that haven't begun are listed as well, while claimed goals drop out.
  const day_list = Array.from({ length: DAYS }, (_, i) => i + 1).map((day) => ({
    day,
    task_list: TARGETS.filter((target) => target.day === day && !claimed.has(target.task_id)).map((target) => {
      const progress = progressOf(player, target);
      // `tellProgress` compares with this value later, so it has to be the one that is sent.
      told.set(target.task_id, progress);
      const status = progress >= target.client_value ? ETaskState.finish : ETaskState.doing;
      return { task_id: target.task_id, progress, status };
    }),
    gift_list: GIFTS.filter((gift) => gift.day === day).map(({ gift_id }) => ({
      gift_id,
      remain_num: bought.has(gift_id) ? 0 : 1,
    })),
  }));
  // A day disappears from the list when its goals are all claimed and its bargains all bought.
  const isLeft = ({ task_list, gift_list }: (typeof day_list)[number]) =>
    task_list.length > 0 || gift_list.some(({ remain_num }) => remain_num > 0);
  // Kept so that `tellPoints` stays silent until the number differs from the one sent here.
  weekOf(player).points = pointsOf(player);
  player.send(30901, {
    end_time: endOf(player),
    day: dayFor(player),
    finish_num: weekOf(player).points,
    day_list: day_list.filter(isLeft),
    treasure_list: [...opened].map((treasure_id) => ({ treasure_id })),
  });
}

/** Who has asked for his goals hears how they go on, until each is reached. */
function tellProgress(player: Player): void {
  const week = weekOf(player);
  if (!week.told.size || isOver(player)) return;
  for (const target of TARGETS) {
    const before = week.told.get(target.task_id);
    // Nothing is sent for goals that the client hasn't been told of, that it already knows to be
    // reached, or that are claimed. Goals of later days do go on, though their points count only
    // once their day begins.
    if (before === undefined || before >= target.client_value || week.claimed.has(target.task_id)) continue;
    const progress = progressOf(player, target);
    if (progress === before) continue;
    week.told.set(target.task_id, progress);
    player.send(30903, { task_id: target.task_id, progress }, target.task_id);
  }
  tellPoints(player);
}

function tellPoints(player: Player): void {
  const week = weekOf(player);
  const finish_num = pointsOf(player);
  // A week starts with -1 points, which no count can equal, so the first comparison always finds a
  // change.
  if (finish_num === week.points) return;
  week.points = finish_num;
  player.send(30902, { finish_num });
}

function claimTarget(player: Player, taskId: number): Refusal {
  const { claimed } = weekOf(player);
  const target = TARGETS.find(({ task_id }) => task_id === taskId);
  if (isOver(player)) return '活动已结束';
  // A goal of a later day can be reached early, but its reward has to wait for that day.
  if (!target || target.day > dayFor(player) || !isReached(player, target)) return '目标尚未达成';
  if (claimed.has(taskId)) return '该奖励已领取';
  claimed.add(taskId);
  give(player, rewardsOf(target.award), ENoticeKind.popup);
  return undefined;
}

function openBox(player: Player, id: number): Refusal {
  const { opened } = weekOf(player);
  const box = BOXES.find((one) => one.id === id);
  if (isOver(player)) return '活动已结束';
  // Points are a threshold and aren't spent: opening one box leaves as many for the next.
  if (!box || pointsOf(player) < box.num) return '积分不足';
  if (opened.has(id)) return '该奖励已领取';
  opened.add(id);
  give(player, rewardsOf(box.award), ENoticeKind.popup);
  return undefined;
}

function buyBargain(player: Player, id: number): Refusal {
  const { bought } = weekOf(player);
  const gift = GIFTS.find(({ gift_id }) => gift_id === id);
  if (isOver(player)) return '活动已结束';
  if (!gift || gift.day > dayFor(player)) return '暂未到达指定天数';
  if (bought.has(id)) return '礼包已售完';
  // Payment comes after all other checks, so a bargain that is refused for its day or because it
  // was bought costs nothing. It is marked as bought only once the charge has gone through.
  const refusal = charge(player, rewardsOf(gift.current_price));
  if (refusal) return refusal;
  bought.add(id);
  give(player, rewardsOf(gift.award), ENoticeKind.popup);
  // A bargain is worth a point, so the number can change here, unlike with the other claims.
  tellPoints(player);
  return undefined;
}

/** What was reached and not claimed when the week ended. */
function payOut(player: Player): void {
  const week = weekOf(player);
  if (!isOver(player) || week.isPaidOut) return;
  // Set even when nothing is left to send, so the week is settled once and not looked at again on
  // later days.
  week.isPaidOut = true;
  // Nothing can be claimed any more at this point, and all seven days have begun, so the goals and
  // points found here are final.
  const goals = TARGETS.filter((target) => isReached(player, target) && !week.claimed.has(target.task_id));
  const boxes = BOXES.filter(({ id, num }) => !week.opened.has(id) && pointsOf(player) >= num);
  const goods = [...goals, ...boxes].flatMap(({ award }) => rewardsOf(award));
  if (goods.length) sendMail(player, '七日目标奖励', '七日目标已结束，主公尚未领取的奖励请查收。', merged(goods));
}

/** What keeps a new player: gifts for time, for days, and for goals. */
export const feature: ServerFeature = {
  replies: {
    30110: tellOnline,
    30111: (player, { ol_gift_id }) => player.send(30111, { ...answerTo(claimOnline(player, ol_gift_id)), ol_gift_id }),
    30801: tellLogin,
    30802: (player, { day }) => player.send(30802, { ...answerTo(claimPackage(player, day)), day }),
    30901: tellWeek,
    30904: (player, { task_id }) => player.send(30904, { ...answerTo(claimTarget(player, task_id)), task_id }),
    30905: (player, { treasure_id }) => player.send(30905, { ...answerTo(openBox(player, treasure_id)), treasure_id }),
    30906(player, { gift_id }) {
      const refusal = buyBargain(player, gift_id);
      // Read after the purchase: 0 for who has just bought it or had it before, 1 for who couldn't
      // pay.
      player.send(30906, { ...answerTo(refusal), gift_id, remain_num: weekOf(player).bought.has(gift_id) ? 0 : 1 });
    },
  },
  begins(player) {
    if (player.isNewcomer) return;
    // Of each tab of the days that are over the first goals were claimed.
    const tabs = new Map<number, number>();
    for (const target of TARGETS) {
      const count = tabs.get(target.goal_type) ?? 0;
      // Up to three goals of each tab from the first two days are marked, and only if they are
      // truly reached. Nothing is given for them, as it counts as claimed long ago.
      if (target.day > BEGUN.days || count >= BEGUN.targets || !isReached(player, target)) continue;
      tabs.set(target.goal_type, count + 1);
      weekOf(player).claimed.add(target.task_id);
    }
  },
  deed: tellProgress,
  // `tellLogin` also counts the new day for a player who is here. `tellWeek` notes what it has
  // told, so from then on his deeds are followed by progress messages.
  dayBegins(player) {
    payOut(player);
    tellLogin(player);
    tellWeek(player);
  },
  words: {
    /** The player is on this day of both weeks. */
    首周(player, day) {
      // Eight is the extra day for claims, and nine is when the week is over. Written this way
      // round, the check also turns away a day that is NaN.
      if (!(day >= 1 && day <= DAYS + 2)) return undefined;
      // For day 3 the start moves to two days ago, which `daysSince` counts as 3. What was claimed
      // or reached stays as it is.
      weekOf(player).startedAt = player.world.now() - (day - 1) * DAY;
      // Today is marked as counted, or `tellLogin` would add one more day at once.
      Object.assign(loginOf(player), { days: day, countedOn: dayOf(player.world.now()) });
      tellLogin(player);
      tellWeek(player);
      return `首周第${day}天`;
    },
  },
};
