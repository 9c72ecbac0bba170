import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { giftType, type LimitedGiftConfig } from '../../../src/player/payments/limitedTimeGiftConst';
import { EDeed } from '../../world/deeds';
import { GROWTH_OFFERS } from '../../world/momentOffers';
import { answerTo } from '../answers';
import { rewardsOf } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { Sale, ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { rosterOf } from './heroes/roster';

const HOUR = 3600;
/** From this level on the town shows them. */
const OPEN_LEVEL = 5;
/** The sample player finds these, and so many hours of them. */
const PAST: readonly [active: number, type: giftType, hours: number][] = [
  [78, giftType.level, 1],
  [6, giftType.star, 4],
];

/** Each pack comes once to a player. */
const offersOf = partOf((player) => {
  const had = new Set<number>();
  const until = new Map<number, number>();
  if (!player.isNewcomer) {
    const top = Math.max(...rosterOf(player).heroes.map(({ star }) => star));
    for (const { gift_id, type, active } of GROWTH_OFFERS) {
      if (active <= (type === giftType.star ? top : player.role.lev)) had.add(gift_id);
      const past = PAST.find((one) => one[0] === active && one[1] === type);
      if (past) until.set(gift_id, player.world.now() + past[2] * HOUR);
    }
  }
  return { had, until };
});

function tell(player: Player): void {
  const now = player.world.now();
  const gift_list = [...offersOf(player).until].flatMap(([gift_id, expire_time]) =>
    expire_time > now ? [{ gift_id, left_num: 1, expire_time }] : [],
  );
  player.send(12305, { gift_list });
}

function activate(player: Player, { gift_id, time }: LimitedGiftConfig): void {
  const { had, until } = offersOf(player);
  const end = player.world.now() + time;
  had.add(gift_id);
  until.set(gift_id, end);
  player.world.clock.at(end, () => tell(player));
  tell(player);
  player.send(12306, { gift_id });
}

/** What the player has just reached for the first time. */
function reached(player: Player, type: giftType, isReached: (active: number) => boolean): void {
  for (const gift of GROWTH_OFFERS) {
    if (gift.type === type && isReached(gift.active) && !offersOf(player).had.has(gift.gift_id)) activate(player, gift);
  }
}

const sell: Sale = (player, { id }) => {
  const { until } = offersOf(player);
  const gift = GROWTH_OFFERS.find(({ charge_id }) => charge_id === id);
  if (!gift || (until.get(gift.gift_id) ?? 0) <= player.world.now()) return false;
  until.delete(gift.gift_id);
  give(player, rewardsOf(gift.award), ENoticeKind.popup);
  player.send(12307, { ...answerTo(), gift_id: gift.gift_id, left_num: 0 }, gift.gift_id);
  return true;
};

/** For some hours a new star or level offers a pack made for it. */
export const feature: ServerFeature = {
  replies: { 12305: tell },
  sales: { 10: sell, 11: sell },
  begins(player) {
    for (const end of offersOf(player).until.values()) player.world.clock.at(end, () => tell(player));
  },
  deed(player, kind, value) {
    // Several levels may come at once.
    if (kind === EAchieveType.level) reached(player, giftType.level, (active) => active <= value);
    if (kind === EDeed.stars && player.role.lev >= OPEN_LEVEL) reached(player, giftType.star, (active) => active === value);
  },
  words: {
    礼包(player, id) {
      const gift = GROWTH_OFFERS.find(({ gift_id }) => gift_id === id);
      if (gift) activate(player, gift);
      return gift?.name;
    },
  },
};
