import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { type FestivalPack, OFFERED } from '../../world/festivals';
import { answerTo } from '../answers';
import type { Player } from '../Player';
import type { Sale, ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { isRunning } from './activities/calendar';
import { itemsOf, opening, partOfRound, rewardsIn } from './festivals/rounds';

const { activity_id801, activity_id802, activity_id1001, activity_id1002, activity_id1003, activity_id1004 } = activityIds;
const { activity_id2601, activity_id2701 } = activityIds;
const MARKETS = [activity_id801, activity_id802];
const GIFTS = [activity_id1001, activity_id1002, activity_id1003, activity_id1004];
/** From this level on the second festival shows its pack for kings. */
const HIGH_LEVEL = 80;

/** Purchases in a round, by product. */
const boughtIn = partOfRound(() => new Map<number, number>());
const countOf = (player: Player, id: number, { charge_id }: FestivalPack): number => boughtIn(player, id).get(charge_id) ?? 0;

const packsOf = (player: Player, id: activityIds) => {
  const state = opening(player, id);
  const packs = state.status ? OFFERED[id] : [];
  return {
    ...state,
    list: packs.map((pack) => ({
      charge_id: pack.charge_id,
      gift_name: pack.name,
      price: pack.price,
      origin: pack.price * 3,
      limit: pack.limit,
      buy_times: countOf(player, id, pack),
      items: itemsOf(pack.goods),
    })),
  };
};

function tellMarket(player: Player, id: activityIds): void {
  const { list, ...state } = packsOf(player, id);
  const good_list = list.map(({ charge_id, limit, buy_times, items }) => ({ charge_id, left_times: limit - buy_times, items }));
  player.send(19031, { ...state, good_list }, id);
}

function tell(player: Player, id: activityIds): void {
  if (MARKETS.includes(id)) tellMarket(player, id);
  else if (GIFTS.includes(id)) player.send(19035, packsOf(player, id), id);
  else if (id === activity_id2601) player.send(19076, packsOf(player, id));
  else if (id === activity_id2701) player.send(19074, { ...packsOf(player, id), slogan: '' });
}

/** Sells what one of these activities has on offer now, and tells how often it was bought. */
const selling =
  (ids: readonly activityIds[], told: (player: Player, pack: FestivalPack, count: number) => void): Sale =>
  (player, { id: product }) => {
    const activity = ids.find((id) => isRunning(player, id) && OFFERED[id].some(({ charge_id }) => charge_id === product));
    const pack = activity && OFFERED[activity].find(({ charge_id }) => charge_id === product);
    const count = pack ? countOf(player, activity, pack) + 1 : 0;
    if (!pack || count > pack.limit) return false;
    boughtIn(player, activity).set(product, count);
    give(player, rewardsIn(pack.goods), ENoticeKind.popup);
    told(player, pack, count);
    return true;
  };

const counted =
  (message: 19038 | 19075 | 19077) =>
  (player: Player, { charge_id }: FestivalPack, buy_times: number): void =>
    player.send(message, { ...answerTo(), charge_id, buy_times }, charge_id);

/** What festivals sell for money: markets, packs, and the merchants of 荆州. */
export const feature: ServerFeature = {
  replies: {
    19031: (player, { activity_id }) => MARKETS.includes(activity_id) && tell(player, activity_id),
    19035: (player, { activity_id }) => GIFTS.includes(activity_id) && tell(player, activity_id),
    19074: (player) => tell(player, activity_id2701),
    19076: (player) => tell(player, activity_id2601),
  },
  sales: {
    12: selling(MARKETS, (player, { charge_id, limit }, count) =>
      player.send(19032, { charge_id, left_times: limit - count }, charge_id),
    ),
    14: selling(GIFTS, counted(19038)),
    15: selling([activity_id2601], counted(19077)),
    16: selling([activity_id2701], counted(19075)),
  },
  activity: tell,
  deed(player, kind) {
    if (kind === EAchieveType.level && player.role.lev === HIGH_LEVEL) tell(player, activity_id2601);
  },
};
