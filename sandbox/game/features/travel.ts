import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { TravelConst } from '../../../src/features/travel/TravelConst';
import { isMetBy, pickTravellers, speedUpPrice } from '../../../src/features/travel/travelRules';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { privilege } from '../../../src/player/payments/WelfareConst';
import { EVENTS, PRIZES, RARITY_ODDS, travelTable } from '../../world/travel';
import { answerTo, type Refusal } from '../answers';
import { dayOf } from '../Clock';
import { drawByOdds, gold, type Reward } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { amountOf, charge, give } from '../wealth';
import { isRunning } from './activities/calendar';
import { type Hero, rosterOf } from './heroes/roster';
import { hasPrivilege } from './privileges';

const { '1': RARITIES, '3': SPEED_UPS, '4': CONDITIONS } = travelTable();
const { BASE_ID_TRAVEL: TRAVEL, BASE_ID_REFRESH_GOODS: TICKET } = PropsConst;
const HOUR = 3600;
const ON_THE_TABLE = 6;
const FREE_REFRESHES = 2;
const REFRESH_PRICE = 30;
/** Paid refreshes of a day that bring something precious, for whoever has the privilege. */
const SURE: readonly { privilege: number; time: number; rarity: number }[] = [
  { privilege: privilege.travel, time: 1, rarity: 4 },
  { privilege: privilege.luxuryTravel, time: 3, rarity: 5 },
];
const ORANGE = 5;
/** The client knows these words. */
const GONE = '事件不存在';

/** An event, and who is on the way; `end` is 0 until somebody leaves. */
interface Trip {
  id: number;
  base_id: number;
  rarity: number;
  conditions: readonly number[];
  reward: Reward;
  heroes: readonly number[];
  end: number;
}

const tripsOf = partOf(() => ({ table: [] as Trip[], lastId: 0 }));
const refreshesOf = partOf(() => ({ free: 0, paid: 0 }), dayOf);

const isAway = (player: Player, heroId: number) => tripsOf(player).table.some(({ heroes }) => heroes.includes(heroId));

/** While it is a race, trips cost a tenth less. */
const isRace = (player: Player): boolean => isRunning(player, activityIds.activity_id1401);
const RACE_SHARE = 0.9;

function tell(player: Player): void {
  const { table } = tripsOf(player);
  player.send(30201, {
    event_list: table.map(({ id, base_id, end, reward, conditions }) => ({
      id,
      base_id,
      finish_time: end,
      item_list: [reward],
      cond_list: conditions.map((condition) => ({ id: condition })),
    })),
    exe_id_list: table.flatMap(({ heroes }) => heroes.map((id) => ({ id }))),
    left_ref_times: FREE_REFRESHES - refreshesOf(player).free,
    is_activity_open: isRace(player) ? 1 : 0,
  });
}

// ---- Events

/** "{6,25};{7,25}": one of them by their weights, and no kingdom twice. */
function drawConditions(player: Player, rarity: number): number[] {
  const { first_condition, second_condition, third_condition, fourth_condition } = RARITIES[rarity];
  const drawn: number[] = [];
  for (const choice of [first_condition, second_condition, third_condition, fourth_condition].filter(Boolean)) {
    const all = [...choice.matchAll(/(\d+),(\d+)/g)].map(([, id, odds]) => ({ id: Number(id), odds: Number(odds) }));
    const left = all.filter(({ id }) => !drawn.includes(id));
    drawn.push(drawByOdds(left, player.chance('travel')).id);
  }
  return drawn;
}

function drawReward(player: Player, rarity: number): Reward {
  const [goods, least, most] = player.pick('travel', PRIZES[rarity]);
  const num = least + Math.floor(player.chance('travel') * (most - least + 1));
  return { base_id: player.pick('travel', goods), num };
}

/** Something that isn't on the table yet. Where all of its rarity lie there, the event that makes room comes again. */
function newTrip(player: Player, rarity = drawByOdds(RARITY_ODDS, player.chance('travel')).rarity, leaving?: Trip): Trip {
  const trips = tripsOf(player);
  const others = EVENTS.filter(
    ({ rare_id, base_id }) => rare_id === rarity && !trips.table.some((trip) => trip.base_id === base_id),
  );
  return {
    id: ++trips.lastId,
    base_id: (others.length ? player.pick('travel', others) : leaving!).base_id,
    rarity,
    conditions: drawConditions(player, rarity),
    reward: drawReward(player, rarity),
    heroes: [],
    end: 0,
  };
}

function open(player: Player): void {
  const { table } = tripsOf(player);
  if (player.isNewcomer) table.push(firstTrip(player));
  while (table.length < ON_THE_TABLE) table.push(newTrip(player));
}

/** Somebody who has only just begun can do it at once, and gets the best that his heroes are up to. */
function firstTrip(player: Player): Trip {
  const { heroes } = rosterOf(player);
  const met = Object.values(CONDITIONS).filter((one) => heroes.some((hero) => isMetBy(one, hero)));
  const kingdoms = met.flatMap(({ realm, condition_id }) => (realm ? [condition_id] : []));
  const possible = Object.values(RARITIES).filter(({ first_condition, number }) => {
    const stars = Number(/\d+/.exec(first_condition));
    return number <= kingdoms.length + 1 && met.some(({ condition_id }) => condition_id === stars);
  });
  // Who is up to none finds the easiest.
  const { rare_id, number, travel_value } = possible.at(-1) ?? RARITIES[1];
  const lacking = travel_value - amountOf(player, TRAVEL);
  if (lacking > 0) give(player, [{ base_id: TRAVEL, num: lacking }]);
  const trip = newTrip(player, rare_id);
  return { ...trip, conditions: [trip.conditions[0], ...kingdoms.slice(0, number - 1)] };
}

/** Another event comes to its place. */
function replace(player: Player, trip: Trip, rarity?: number): void {
  const { table } = tripsOf(player);
  table[table.indexOf(trip)] = newTrip(player, rarity, trip);
}

// ---- On the way

function depart(player: Player, trip: Trip, heroes: readonly Hero[], end: number): void {
  trip.heroes = heroes.map(({ id }) => id);
  trip.end = end;
  player.world.clock.at(end, () => {
    if (trip.end === end && tripsOf(player).table.includes(trip)) tell(player);
  });
}

/** What the sample player finds: one trip is over, another one goes on. */
function beginSample(player: Player): void {
  const now = player.world.now();
  const { table } = tripsOf(player);
  for (const [rarity, end] of [
    [3, now - HOUR],
    [5, now + 7 * HOUR],
  ]) {
    const trip = newTrip(player, rarity);
    const idle = rosterOf(player).heroes.filter(({ id, field_list }) => !field_list.length && !isAway(player, id));
    table.push(trip);
    depart(
      player,
      trip,
      pickTravellers(
        idle,
        trip.conditions.map((id) => CONDITIONS[id]),
      ),
      end,
    );
  }
}

function refusalOf(player: Player, trip: Trip | undefined, ids: readonly number[]): Refusal {
  if (!trip || trip.end) return GONE;
  const heroes = ids.flatMap((id) => rosterOf(player).find(id) ?? []);
  const { number, travel_value } = RARITIES[trip.rarity];
  if (!ids.length || ids.length > number || heroes.length < new Set(ids).size || new Set(ids).size < ids.length)
    return '派遣武将有误';
  if (ids.some((id) => isAway(player, id))) return '武将正在游历中';
  if (!trip.conditions.every((id) => heroes.some((hero) => isMetBy(CONDITIONS[id], hero)))) return '未满足派遣条件';
  return charge(player, [{ base_id: TRAVEL, num: travel_value * (isRace(player) ? RACE_SHARE : 1) }]);
}

/** Ends a trip early, or pays for it and puts another event in its place. */
function finish(player: Player, id: number): Refusal {
  const trip = tripsOf(player).table.find((one) => one.id === id && one.end > 0);
  if (!trip) return GONE;
  const now = player.world.now();
  if (trip.end > now) {
    const refusal = charge(player, gold(speedUpPrice(Object.values(SPEED_UPS), trip.end - now)));
    if (!refusal) trip.end = now;
    return refusal;
  }
  give(player, [trip.reward], ENoticeKind.popup);
  replace(player, trip);
  return undefined;
}

function refresh(player: Player): Refusal {
  const waiting = tripsOf(player).table.filter(({ end }) => !end);
  if (!waiting.length) return '没有可刷新的游历事件';
  const today = refreshesOf(player);
  const isFree = today.free < FREE_REFRESHES;
  if (isFree) today.free++;
  else {
    const refusal = charge(player, amountOf(player, TICKET) ? [{ base_id: TICKET, num: 1 }] : gold(REFRESH_PRICE));
    if (refusal) return refusal;
    today.paid++;
  }
  const sure = isFree ? undefined : SURE.find((one) => one.time === today.paid && hasPrivilege(player, one.privilege));
  waiting.forEach((trip, i) => replace(player, trip, i ? undefined : sure?.rarity));
  return undefined;
}

/** Heroes who are sent out for hours, and what they bring home. */
export const feature: ServerFeature = {
  replies: {
    30201: tell,

    30202(player, { id, hero_id_list }) {
      const trip = tripsOf(player).table.find((one) => one.id === id);
      const ids = hero_id_list.map((hero) => hero.id);
      const refusal = refusalOf(player, trip, ids);
      const now = player.world.now();
      if (trip && !refusal) {
        const heroes = ids.map((heroId) => rosterOf(player).find(heroId)!);
        depart(player, trip, heroes, now + RARITIES[trip.rarity].time * 60);
        player.did(EAchieveType.traveList2);
        if (trip.rarity >= ORANGE) player.did(EAchieveType.traveList1);
      }
      const finish_time = refusal ? 0 : trip!.end;
      player.send(30202, { ...answerTo(refusal), id, finish_time, hero_id_list, accept_time: now });
    },

    30203: (player, { id }) => player.send(30203, answerTo(finish(player, id))),
    30204: (player) => player.send(30204, answerTo(refresh(player))),
  },
  begins(player) {
    if (player.isNewcomer) return;
    beginSample(player);
    open(player);
  },
  deed(player, kind) {
    if (kind !== EAchieveType.level || player.role.lev < TravelConst.TRAVEL_OPEN_LEV || tripsOf(player).table.length) return;
    open(player);
    tell(player);
  },
  activity(player, id) {
    if (id === activityIds.activity_id1401) tell(player);
  },
  dayBegins: tell,
};
