import { activityIds, activityStatus } from '../../../src/features/activities/DesenoActivityConst';
import { luckBeastData } from '../../../src/features/activities/festivals/draws/drawTables';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { BEAST } from '../../world/luckyBeast';
import { contentOf } from '../../world/tables';
import { answerTo, type Refusal } from '../answers';
import { nextHour } from '../Clock';
import { drawByOdds, rewardsOf, times } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { closingTime, isRunning, roundOf, statusOf } from './activities/calendar';
import { partOfRound } from './festivals/rounds';

const TABLE = contentOf(luckBeastData) as (typeof luckBeastData)['holds'];
const BAGS = Object.values(TABLE['4']).map(({ weight, award }) => ({ odds: weight, goods: rewardsOf(award) }));
const ID = activityIds.activity_id2201;
const OVER = '活动已结束';

/** Bags hang out for two hours each. */
const OPENINGS = [12, 20];
const HOURS = 2;
const CHANGES = OPENINGS.flatMap((hour) => [hour, hour + HOURS]);

/** How the bag stands, as the client reads it. */
enum EBag {
  away = 0,
  open = 1,
  taken = 2,
}

/** When the bag was taken that hung out last. */
const loot = partOf(() => ({ takenUntil: 0 }));

/** When the bag that hangs out now is taken in; 0 while there is none. */
function openUntil(player: Player): number {
  const now = player.world.now();
  const hour = new Date(now * 1000).getHours();
  const isOpen = isRunning(player, ID) && OPENINGS.some((opening) => hour >= opening && hour < opening + HOURS);
  return isOpen ? nextHour(now, CHANGES) : 0;
}

function bagOf(player: Player) {
  const gift_end_time = openUntil(player);
  const next = nextHour(player.world.now(), OPENINGS);
  const gift_next_time = isRunning(player, ID) && next < roundOf(player, ID)!.end ? next : 0;
  const isTaken = loot(player).takenUntil === gift_end_time;
  return { gift_status: !gift_end_time ? EBag.away : isTaken ? EBag.taken : EBag.open, gift_next_time, gift_end_time };
}

const tellBag = (player: Player): void => player.send(19063, bagOf(player));

/** Guilds don't feed it here. */
const tellBeast = (player: Player): void =>
  player.send(19060, {
    activity_id: ID,
    unique_id: BEAST.event,
    activity_status: statusOf(player, ID),
    join_flag: 0,
    beast_lev: 0,
    beast_exp: 0,
    devote_silver_num: 0,
    devote_copper_num: 0,
    end_time: roundOf(player, ID)?.end ?? 0,
    buy_list: [],
  });

function takeBag(player: Player): Refusal {
  const { gift_status, gift_end_time } = bagOf(player);
  if (gift_status !== EBag.open) return gift_status === EBag.taken ? '福袋已经领取' : '福袋尚未开启';
  loot(player).takenUntil = gift_end_time;
  give(player, drawByOdds(BAGS, player.chance('lucky bag')).goods, ENoticeKind.popup);
  return undefined;
}

// ---- Its shop

const boughtIn = partOfRound(() => new Map<number, number>());

function buy(player: Player, id: number, num: number): Refusal {
  if (statusOf(player, ID) === activityStatus.close2) return OVER;
  const ware = Object.values(TABLE['6']).find(({ shop_id }) => shop_id === id);
  if (!ware || num < 1) return '参数错误';
  const before = boughtIn(player, ID).get(id) ?? 0;
  if (before + num > ware.limit_num) return '超出限购数量';
  const refusal = charge(player, times(rewardsOf(ware.cost_score), num));
  if (refusal) return refusal;
  boughtIn(player, ID).set(id, before + num);
  give(player, times(rewardsOf(ware.award), num), ENoticeKind.popup);
  return undefined;
}

/** The lucky beast: a bag twice a day, and a shop that takes what lies in it. */
export const feature: ServerFeature = {
  replies: {
    19060: tellBeast,
    19063: tellBag,
    19064(player) {
      const refusal = takeBag(player);
      const { gift_next_time, gift_end_time } = bagOf(player);
      player.send(19064, { ...answerTo(refusal), gift_next_time, gift_end_time });
    },
    19066(player) {
      const round = roundOf(player, ID);
      const shop_list = [...boughtIn(player, ID)].map(([shop_id, buy_num]) => ({ shop_id, buy_num }));
      player.send(19066, { id: BEAST.shop, end_time: round ? closingTime(ID, round) : 0, shop_list });
    },
    19067(player, { shop_id, num }) {
      const refusal = buy(player, shop_id, num);
      player.send(19067, { ...answerTo(refusal), shop_id, num: boughtIn(player, ID).get(shop_id) ?? 0 }, shop_id);
    },
  },
  activity(player, id) {
    if (id !== ID) return;
    tellBeast(player);
    tellBag(player);
  },
  start(world) {
    world.clock.repeat(
      (now) => nextHour(now, CHANGES),
      () => world.players.filter((player) => isRunning(player, ID)).forEach(tellBag),
    );
  },
};
