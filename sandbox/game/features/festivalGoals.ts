import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import type { Goods } from '../../world/awards';
import { type DeedKind, EDeed } from '../../world/deeds';
import { NEW_HERO } from '../../world/festivalDraws';
import { FESTIVAL_TASKS, type FestivalTask, SIGN_IN, signInToken, STARS } from '../../world/festivals';
import { answerTo, type Refusal } from '../answers';
import { dayOf, midnight } from '../Clock';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { isRunning } from './activities/calendar';
import { hasPast, itemsOf, latest, opening, partOfRound, payOut, rewardsIn, startOf, stateOf } from './festivals/rounds';

const { activity_id1701, activity_id1801, activity_id1901, activity_id1902, activity_id2901 } = activityIds;
const TASK_LISTS = [activity_id1901, activity_id1902];
/** The sample player has signed in once, and done this in the first days. */
const PAST = {
  signed: 1,
  deeds: { [EAchieveType.taxesLevy]: 4, [EAchieveType.quicklyFight]: 6 } as Partial<Record<DeedKind, number>>,
};

/** The day of a round, from 1 on. */
const dayIn = (player: Player, start: number, time = player.world.now()): number => dayOf(time) - dayOf(start) + 1;

const claimedIn = partOfRound(() => new Set<number>());

/** Hands out what can be taken once; returns why it can't. */
function claim(player: Player, id: activityIds, key: number, isReached: boolean, goods: Goods | undefined): Refusal {
  if (!isRunning(player, id)) return '活动已结束';
  if (!goods || !isReached) return '目标尚未达成';
  const claimed = claimedIn(player, id);
  if (claimed.has(key)) return '该奖励已领取';
  claimed.add(key);
  give(player, rewardsIn(goods), ENoticeKind.popup);
  return undefined;
}

// ---- Tasks

type Task = FestivalTask & { id: number };

/** Tasks count from the day on which they begin. */
function progressOf(player: Player, task: Task, start: number): number {
  const past = task.day === 1 && hasPast(player, start) ? (PAST.deeds[task.counts] ?? 0) : 0;
  return Math.min(past + player.deeds.sum(task.counts, midnight(start, task.day - 1)), task.goal);
}

const begun = (player: Player, id: number, start: number, day = dayIn(player, start)): readonly Task[] =>
  FESTIVAL_TASKS.get(id)!.filter((task) => task.day <= day);

const tasksOf = (player: Player, id: number) => {
  const start = startOf(player, id);
  return begun(player, id, start).map((task) => {
    const value = progressOf(player, task, start);
    const status = stateOf(claimedIn(player, id).has(task.id), value >= task.goal);
    return { id: task.id, value, target_value: task.goal, status };
  });
};

function tellTasks(player: Player, id = latest(player, TASK_LISTS)): void {
  const state = opening(player, id);
  const list = state.status ? tasksOf(player, id).map((task) => ({ ...task, end_time: state.end_time })) : [];
  player.send(19155, { ...state, list }, id);
}

// ---- Signing in

const dayOfCalendar = (player: Player): number => Math.min(dayIn(player, startOf(player, activity_id1801)), SIGN_IN.length);

const calendarOf = partOfRound((player, start) => ({
  signed: new Set(hasPast(player, start) ? [PAST.signed] : []),
  token: signInToken(isRunning(player, activity_id1901)),
}));

const giftOf = ({ token }: ReturnType<typeof calendarOf>, day: number): Goods => [[token, SIGN_IN[day - 1]]];

function tellCalendar(player: Player): void {
  const state = opening(player, activity_id1801);
  const calendar = calendarOf(player, activity_id1801);
  const day = dayOfCalendar(player);
  const list = SIGN_IN.map((_, i) => ({
    day: i + 1,
    status: stateOf(calendar.signed.has(i + 1), i < day),
    items: itemsOf(giftOf(calendar, i + 1)),
  }));
  player.send(19145, { ...state, day, list: state.status ? list : [] });
}

function signIn(player: Player, day: number): Refusal {
  if (!isRunning(player, activity_id1801)) return '活动已结束';
  if (!SIGN_IN[day - 1] || day > dayOfCalendar(player)) return '签到日期未到';
  const calendar = calendarOf(player, activity_id1801);
  if (calendar.signed.has(day)) return '该奖励已领取';
  calendar.signed.add(day);
  give(player, rewardsIn(giftOf(calendar, day)), ENoticeKind.popup);
  return undefined;
}

// ---- Stars

const KINDS = { [activity_id1701]: EDeed.raised, [activity_id2901]: EDeed.newHeroRaised } as const;
type StarActivity = keyof typeof KINDS;

/** A hero was raised to these stars since the festival began. */
const isRaised = (player: Player, id: StarActivity, star: number, start = startOf(player, id)): boolean =>
  player.deeds.sum(KINDS[id] + star, start) > 0;

const starsOf = (player: Player, id: StarActivity) => {
  const state = opening(player, id);
  const list = STARS[id].map(({ star, goods }, i) => ({
    id: i + 1,
    star,
    status: stateOf(claimedIn(player, id).has(i + 1), isRaised(player, id, star)),
    items: itemsOf(goods),
  }));
  return { ...state, list: state.status ? list : [] };
};

function tellStars(player: Player, id: StarActivity): void {
  if (id === activity_id1701) player.send(19140, starsOf(player, id));
  else player.send(19081, { ...starsOf(player, id), hero_base_id: NEW_HERO });
}

function claimStars(player: Player, id: StarActivity, target: number): Refusal {
  const row = STARS[id][target - 1];
  return claim(player, id, target, row && isRaised(player, id, row.star), row?.goods);
}

/** What one does in festivals: tasks, a calendar to sign, heroes to raise. */
export const feature: ServerFeature = {
  replies: {
    19081: (player) => tellStars(player, activity_id2901),
    19082: (player, { id }) => player.send(19082, { ...answerTo(claimStars(player, activity_id2901, id)), id }, id),
    19140: (player) => tellStars(player, activity_id1701),
    19141: (player, { id }) => player.send(19141, { ...answerTo(claimStars(player, activity_id1701, id)), id }, id),
    19145: tellCalendar,
    19146: (player, { day }) => player.send(19146, { ...answerTo(signIn(player, day)), day }, day),
    19155: (player) => tellTasks(player),
    19156(player, { id }) {
      const list =
        TASK_LISTS.find((one) => FESTIVAL_TASKS.get(one)!.some((task) => task.id === id)) ?? latest(player, TASK_LISTS);
      const start = startOf(player, list);
      const task = begun(player, list, start).find((one) => one.id === id);
      const isReached = task !== undefined && progressOf(player, task, start) >= task.goal;
      player.send(19156, { ...answerTo(claim(player, list, id, isReached, task && [task.reward])), id }, id);
    },
  },
  activity(player, id) {
    if (TASK_LISTS.includes(id)) tellTasks(player, id);
    else if (id === activity_id1801) tellCalendar(player);
    else if (id in KINDS) tellStars(player, id as StarActivity);
  },
  deed(player, kind) {
    const list = latest(player, TASK_LISTS);
    if (isRunning(player, list) && begun(player, list, startOf(player, list)).some(({ counts }) => counts === kind)) {
      player.send(19157, { list: tasksOf(player, list) });
    }
    const stars = (Object.keys(KINDS).map(Number) as StarActivity[]).find((id) => {
      const star = kind - KINDS[id];
      return isRunning(player, id) && STARS[id].some((row) => row.star === star);
    });
    if (stars) tellStars(player, stars);
  },
  roundEnds(player, id, start) {
    const claimed = claimedIn(player, id, start);
    if (TASK_LISTS.includes(id)) {
      const due = begun(player, id, start).filter(
        (task) => !claimed.has(task.id) && progressOf(player, task, start) >= task.goal,
      );
      for (const task of due) claimed.add(task.id);
      payOut(
        player,
        '节日任务奖励',
        due.map(({ reward }) => [reward]),
      );
    } else if (id === activity_id1801) {
      const calendar = calendarOf(player, id, start);
      // Who stayed away has not reached the days that came without him.
      const came = dayIn(player, start, player.session ? player.world.now() - 1 : player.lastSeen);
      const due = SIGN_IN.flatMap((_, i) => (i < came && !calendar.signed.has(i + 1) ? [i + 1] : []));
      for (const day of due) calendar.signed.add(day);
      payOut(
        player,
        '节日签到奖励',
        due.map((day) => giftOf(calendar, day)),
      );
    } else if (id in KINDS) {
      const due = STARS[id].filter(({ star }, i) => !claimed.has(i + 1) && isRaised(player, id as StarActivity, star, start));
      for (const row of due) claimed.add(STARS[id].indexOf(row) + 1);
      payOut(
        player,
        '节日升星奖励',
        due.map(({ goods }) => goods),
      );
    }
  },
  dayBegins(player) {
    tellCalendar(player);
    tellTasks(player);
  },
};
