/*
 * Connects the activities of a server with its players: it answers their requests, tells them of
 * each change, and hands out rewards. The calendar, races, markets, payments and level gifts keep
 * their own state in the modules beside it; this code asks them and sends the result. Deeds,
 * payments and the start of a day come in through hooks. A change of the calendar is found by
 * comparing how everything stood before with how it stands now, so the earlier standing must be
 * taken first.
 */
import { activityIds, activityStatus } from '../../../src/features/activities/DesenoActivityConst';
import { RankType } from '../../../src/features/rank/RankConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { ETaskState } from '../../../src/player/goals/Goal';
import { activityTables, type Race, raceOf, RACES, TOKENS } from '../../world/activities';
import { answerTo, type Refusal } from '../answers';
import type { Reward } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { ACTIVITIES, beginFestival, closingTime, isRunning, roundOf, setRound, statusOf } from './activities/calendar';
import { claimLevelGift, endLevelGifts, levelGiftsOf } from './activities/levelGifts';
import { buyWare, marketOf, purseOf } from './activities/markets';
import {
  beginPaymentDay,
  claimStep,
  claimTier,
  countPayment,
  ladderOf,
  packsOf,
  paymentsOf,
  takePack,
} from './activities/payments';
import { claimTarget, countOf, endRace, noteDepth, rankingOf, stateOf, targetsOf } from './activities/races';

const LEVIES = raceOf(activityIds.activity_id3)!;
const QUICK_FIGHTS = raceOf(activityIds.activity_id1301)!;
const TRIPS = raceOf(activityIds.activity_id1401)!;
const SHIPS = raceOf(activityIds.activity_id1501)!;
const LAYERS = raceOf(activityIds.activity_id2401)!;
/**
 * The client names these tasks by id, while the race knows its targets by count; `client_value` is
 * the link between both.
 */
const LEVY_TASKS = Object.values(activityTables().levies['2']);

/** What tells of each race, whole and when it has moved. */
const TOLD = {
  [activityIds.activity_id1301]: [19043, 19044],
  [activityIds.activity_id1401]: [19046, 19047],
  [activityIds.activity_id1501]: [19049, 19050],
  [activityIds.activity_id2401]: [19068, 19069],
} as const;
/**
 * Levies are a race too but have no entry in `TOLD`, and the cast hides that. Callers have to deal
 * with `LEVIES` before they come here.
 */
const idsFor = ({ id }: Race) => TOLD[id as keyof typeof TOLD];

// ---- What the client is told

function tellList(player: Player): void {
  // Only `close2` takes an activity off the list; one that has ended but still sells stays on it.
  const listed = ACTIVITIES.filter((id) => statusOf(player, id) !== activityStatus.close2);
  player.send(19002, { activity_list: listed.map((id) => entryOf(player, id)) });
}

function entryOf(player: Player, id: number) {
  // Takes for granted that the activity has a round: without one, reading its start would throw.
  const round = roundOf(player, id)!;
  const times = { start_time: round.start, end_time: round.end, close_time: closingTime(id, round) };
  return { activity_id: id, status: statusOf(player, id), ...times };
}

function tellLevies(player: Player): void {
  const claimed = targetsOf(player, LEVIES).filter(({ status }) => status === ETaskState.gain);
  // Turns claimed counts back into task ids: a task is listed when a claimed target has the same
  // count as its `client_value`.
  const tasks = LEVY_TASKS.filter(({ client_value }) => claimed.some(({ times }) => times === client_value));
  player.send(19021, {
    activity_id: LEVIES.id,
    tax_times: countOf(player, LEVIES),
    task_list: tasks.map(({ id }) => ({ task_id: id })),
    end_time: roundOf(player, LEVIES.id)?.end ?? 0,
  });
}

/**
 * Used for answers and for unasked news alike, so both look the same. Levies must be caught before
 * the last branch, as `idsFor` has no messages for them. An id that fits no branch sends nothing.
 */
function tellState(player: Player, id: number): void {
  if (id === activityIds.activity_id2) player.send(19011, levelGiftsOf(player));
  else if (id === LEVIES.id) tellLevies(player);
  else if (id === activityIds.activity_id5) player.send(19026, packsOf(player));
  else if (id === activityIds.activity_id6) player.send(19028, paymentsOf(player));
  else if (id in TOKENS) player.send(19024, marketOf(player, id), id);
  else {
    const race = raceOf(id);
    if (race) player.send(idsFor(race)[0], stateOf(player, race));
  }
}

// ---- Beginnings and ends

function end(player: Player, id: number, { start }: Standing): void {
  const race = raceOf(id);
  if (race) endRace(player, race);
  if (id === activityIds.activity_id2) endLevelGifts(player);
  for (const { roundEnds } of player.world.features.list) roundEnds?.(player, id, start);
}

/** How an activity stands, and since when. */
interface Standing {
  status: activityStatus;
  /**
   * 0 when there is no round. It tells two rounds apart when the status alone is the same.
   */
  start: number;
}

const standingOf = (player: Player, id: number, time?: number): Standing => ({
  status: statusOf(player, id, time),
  start: roundOf(player, id, time)?.start ?? 0,
});

/**
 * A snapshot of all activities for one player, now or at another time.
 */
const standings = (player: Player, time?: number): ReadonlyMap<number, Standing> =>
  new Map(ACTIVITIES.map((id) => [id, standingOf(player, id, time)]));

/** What ends is told first, then what begins; `before` knows how all stood. */
function tellChanges(player: Player, before: ReadonlyMap<number, Standing>): void {
  const wasOpen = (id: number) => before.get(id)!.status === activityStatus.open;
  const changed = ACTIVITIES.filter((id) => {
    const { status, start } = standingOf(player, id);
    // A round can be replaced while it is open. If one that began on Monday gives way to one from
    // Wednesday, the status is open both times and only the start shows that one ended and another
    // began.
    const isNew = status === activityStatus.open && start !== before.get(id)!.start;
    // The filter also settles what has ended, so rewards for all ended rounds are on their way
    // before the first change is told below.
    if (wasOpen(id) && (status !== activityStatus.open || isNew)) end(player, id, before.get(id)!);
    return isNew || status !== before.get(id)!.status;
  });
  changed.sort((a, b) => statusOf(player, b) - statusOf(player, a));
  for (const id of changed) {
    player.send(19003, { activity_list: [entryOf(player, id)] }, id);
    tellActivity(player, id);
  }
}

/** How far the player is, and all that depends on the activity. */
function tellActivity(player: Player, id: number): void {
  tellState(player, id);
  for (const feature of player.world.features.list) feature.activity?.(player, id);
}

/** Changes the calendar of a server, and tells everybody there; returns whether anything could be changed. */
function change(player: Player, how: () => boolean): boolean {
  // Includes players who aren't connected, so their rounds are settled as well.
  const here = player.world.players.filter(({ role }) => role.zone_id === player.role.zone_id);
  // Has to be taken before `how` runs: afterwards the old standing can't be read from the calendar
  // any more.
  const before = new Map(here.map((one) => [one, standings(one)]));
  if (!how()) return false;
  for (const one of here) tellChanges(one, before.get(one)!);
  return true;
}

// ---- Rewards

/** Gives what was taken, and returns why nothing was. */
function hand(player: Player, taken: Reward[] | NonNullable<Refusal>): Refusal {
  if (typeof taken === 'string') return taken;
  give(player, taken, ENoticeKind.popup);
  return undefined;
}

const claim = (player: Player, id: number, times: number) => ({
  ...answerTo(hand(player, claimTarget(player, raceOf(id), times))),
  activity_id: id,
  times,
});

/** Activities by the server's calendar: each begins and ends for everybody at once. */
export const feature: ServerFeature = {
  replies: {
    19002: tellList,
    19011: (player) => tellState(player, activityIds.activity_id2),
    19012: (player, { lev }) => player.send(19012, { ...answerTo(hand(player, claimLevelGift(player, lev))), lev }, lev),
    19021: tellLevies,
    19023(player, { activity_id, task_id }) {
      // An unknown task is passed on as count 0, and the refusal, if there is one, comes from
      // `claimTarget`.
      const task = LEVY_TASKS.find(({ id }) => id === task_id);
      const refusal = hand(player, claimTarget(player, LEVIES, task?.client_value ?? 0));
      player.send(19023, { ...answerTo(refusal), activity_id, task_id }, task_id);
    },
    19024(player, { activity_id }) {
      if (activity_id in TOKENS) tellState(player, activity_id);
    },
    19025(player, { activity_id, shop_id, num }) {
      const refusal = activity_id in TOKENS ? hand(player, buyWare(player, activity_id, shop_id, num)) : '活动已结束';
      // Read after the purchase, so the answer shows the new state: with 20 tokens and a price of
      // 5 it says 15. A refused purchase answers with the state as it is.
      const { tokens, bought } = purseOf(player, activity_id);
      const state = { activity_id, shop_id, num: bought.get(shop_id) ?? 0, item_num: tokens };
      player.send(19025, { ...answerTo(refusal), ...state }, shop_id);
    },
    19026: (player) => tellState(player, activityIds.activity_id5),
    19028: (player) => tellState(player, activityIds.activity_id6),
    // The tier is found by `task_id` alone; `activity_id` is only sent back.
    19030: (player, { activity_id, task_id }) =>
      player.send(19030, { ...answerTo(hand(player, claimTier(player, task_id))), activity_id, task_id }, task_id),
    19043: (player) => tellState(player, QUICK_FIGHTS.id),
    // The message number decides which race is meant, here and in the three like it. Of the
    // request only `times` is used.
    19045: (player, { times }) => player.send(19045, claim(player, QUICK_FIGHTS.id, times), times),
    19046: (player) => tellState(player, TRIPS.id),
    19048: (player, { times }) => player.send(19048, claim(player, TRIPS.id, times), times),
    19049: (player) => tellState(player, SHIPS.id),
    19051: (player, { times }) => player.send(19051, claim(player, SHIPS.id, times), times),
    19068: (player) => tellState(player, LAYERS.id),
    19070: (player, { times }) => player.send(19070, claim(player, LAYERS.id, times), times),
    19101: (player) => player.send(19101, ladderOf(player)),
    19103: (player, { id }) => player.send(19103, { ...answerTo(hand(player, claimStep(player, id))), id }, id),
  },
  rankings: {
    [RankType.taxes]: rankingOf(LEVIES),
    [RankType.quick]: rankingOf(QUICK_FIGHTS),
    [RankType.travel]: rankingOf(TRIPS),
    [RankType.expedition]: rankingOf(SHIPS),
    [RankType.maoxian]: rankingOf(LAYERS),
  },
  sales: {
    /** Packs. */
    4(player, { id }) {
      const pack = takePack(player, id);
      // False tells the caller that nothing was sold, and neither goods nor the message go out.
      if (!pack) return false;
      give(player, pack.goods, ENoticeKind.popup);
      player.send(19027, { activity_id: activityIds.activity_id5, shop_id: id, num: pack.num }, id);
      return true;
    },
  },
  paid(player, yuan) {
    // Counts first, so both messages below include this payment. It counts even while the activity
    // is closed; only the news of it depends on the activity.
    const isNewDay = countPayment(player, yuan);
    const { activity_id, acc_charge } = paymentsOf(player);
    if (isRunning(player, activity_id)) player.send(19029, { activity_id, acc_charge });
    // The ladder moves by days, so a second payment on the same day has nothing to tell.
    if (isNewDay) player.send(19102, { days: ladderOf(player).days });
  },
  deed(player, kind) {
    if (kind === EAchieveType.level && isRunning(player, activityIds.activity_id2)) tellState(player, activityIds.activity_id2);
    // Deeds outside a running round end here and send nothing.
    const race = RACES.find(({ id, counts }) => counts === kind && isRunning(player, id));
    if (!race) return;
    // The depth must be noted before count and targets are read, or the message would lag one deed
    // behind.
    if (race === LAYERS) noteDepth(player, race);
    const times = countOf(player, race);
    // Levies send just the count, the other races their targets as well.
    if (race === LEVIES) player.send(19022, { activity_id: race.id, tax_times: times });
    else player.send(idsFor(race)[1], { activity_id: race.id, times, list: targetsOf(player, race) });
  },
  dayBegins(player) {
    // Comes before everything that is told, so the payments sent below are those of the new day.
    beginPaymentDay(player);
    // Nothing recorded yesterday's standing, so the calendar is asked about one second ago. At
    // midnight that is still the old day, and rounds that end or begin with the new one show up as
    // changes.
    tellChanges(player, standings(player, player.world.now() - 1));
    player.send(19026, packsOf(player));
    player.send(19028, paymentsOf(player));
    player.send(19101, ladderOf(player));
  },
  words: {
    /** Opens an activity for some days, or ends it. */
    活动(player, id, days = 0) {
      // Written as a negation so that `NaN` is refused too: each comparison with it is false. 0 is
      // allowed and ends the round.
      if (!ACTIVITIES.includes(id) || !(days >= 0 && days < 100)) return undefined;
      if (!change(player, () => setRound(player, id, days))) return undefined;
      return `活动${id}${days ? `开启${days}天` : '已结束'}`;
    },
    /** The first, second or third festival begins today. */
    节日: (player, number) => (change(player, () => beginFestival(player, number)) ? `第${number}个节日今天开始` : undefined),
  },
};
