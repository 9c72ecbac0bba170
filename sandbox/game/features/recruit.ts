/*
 * Answers two requests: one tells tokens and countdowns, the other carries out a draw. A draw
 * passes from the check of its kind through price and refusal to the payment, and only then are
 * countdown, points and heroes changed, so a refused draw costs nothing. Heroes come from the
 * published odds, except for a newcomer's first free draws and the five-star hero promised in the
 * first famous ten-draw. Each player's countdowns and that promise are kept in one part, which
 * both replies read.
 */
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { ERecruitType, RecruitConst } from '../../../src/features/recruit/RecruitConst';
import { type DrawKind, RECRUIT_ODDS, type StarOdds } from '../../../src/features/recruit/recruitOdds';
import { EDeed } from '../../world/deeds';
import { HEROES } from '../../world/heroes';
import { answerTo, type Refusal } from '../answers';
import { gold, type Reward } from '../goodsRules';
import { partOf, type Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { amountOf, charge, give, setRole } from '../wealth';
import { congratulate } from './chat/talk';
import { gainHeroes, hasRoomFor } from './heroes/roster';

const { war, friend, famous, point } = ERecruitType;
const WAR_TOKEN = 1_000_070;
const FAMOUS_TOKEN = 1_000_080;
const HOUR = 3600;
/** One draw is free every so many seconds. */
const FREE_EVERY: Partial<Record<ERecruitType, number>> = { [war]: 8 * HOUR, [famous]: 48 * HOUR };
/** The player's countdown may be ahead by so many. */
const EARLY = 2;
/**
 * Points gained per draw; a kind that isn't listed gains none.
 */
const POINTS: Partial<Record<ERecruitType, number>> = { [war]: 1, [famous]: 10 };
const TEN = RecruitConst.RECRUIT_TEN_COUNT;
const BEST = 5;

/** Whom a newcomer's first free draws bring: the tutorial goes on with them. */
const FIRST_HEROES: Partial<Record<ERecruitType, number>> = { [war]: 203010, [famous]: 304030 };

/** When a player's next free draws are, and whether the famous ten-draw with its five-star hero is behind him. */
const visitOf = partOf(() => ({ nextFree: new Map<ERecruitType, number>(), hadBest: false }));

/** The player has had a free draw of this kind. */
export const hasDrawn = (player: Player, type: ERecruitType): boolean => visitOf(player).nextFree.has(type);

/**
 * A kind that has had no free draw counts as due, and a time that has passed gives 0 rather than a
 * negative number.
 */
const secondsLeft = (player: Player, type: ERecruitType): number =>
  Math.max((visitOf(player).nextFree.get(type) ?? 0) - player.world.now(), 0);

const isKind = (type: number): type is DrawKind => type in RECRUIT_ODDS;

function priceOf(player: Player, type: DrawKind, times: number): Reward[] {
  if (type === war) return [{ base_id: WAR_TOKEN, num: times }];
  if (type === friend) return [{ base_id: PropsConst.BASE_ID_ENERGY, num: RecruitConst.FRIEND_ONCE_COUNT * times }];
  if (type === point) return [];
  // Tokens pay only if they cover the whole draw. With 8 tokens a ten-draw costs gold and the
  // tokens stay.
  if (amountOf(player, FAMOUS_TOKEN) >= times) return [{ base_id: FAMOUS_TOKEN, num: times }];
  return gold(times === TEN ? RecruitConst.FAMOUS_TEN_GOLD : RecruitConst.FAMOUS_ONCE_GOLD);
}

/**
 * Only checks and takes nothing, so it can run before charge. Points are checked here but deducted
 * in the reply, which is why their price list is empty.
 */
function refusalOf(player: Player, type: DrawKind, times: number): Refusal {
  if (times !== 1 && (times !== TEN || type === point)) return '招募次数有误';
  if (!hasRoomFor(player, times)) return '武将位置不足';
  if (type !== point) return undefined;
  if (player.role.money < RecruitConst.POINT_MONEY) return '累计充值不足';
  return player.role.call_score < RecruitConst.POINT_COUNT ? '招募积分不足' : undefined;
}

/** One hero by the published odds; `chance` gives numbers from 0 up to 1. */
export function drawHero(type: DrawKind, chance: () => number): number {
  const odds: StarOdds = RECRUIT_ODDS[type];
  let rest = chance() * 100;
  const stars = Object.keys(odds).map(Number);
  // Takes each star's percentage off the roll until it drops below 0. With odds of 90, 8 and 2 for
  // three, four and five stars, a roll of 95 goes to 5, then to -3, and gives four stars. Should
  // rounding leave a rest, the lowest star is taken, since number keys are listed in rising order.
  const star = stars.find((one) => (rest -= odds[one]) < 0) ?? stars[0];
  return anyOf(star, chance);
}

/**
 * Each hero of the star is equally likely. There must be at least one, or the lookup of its id
 * fails.
 */
function anyOf(star: number, chance: () => number): number {
  const heroes = HEROES.filter((hero) => hero.star === star);
  return heroes[Math.floor(chance() * heroes.length)].id;
}

const isBest = (id: number) => HEROES.find((hero) => hero.id === id)?.star === BEST;

/** Whom a draw brings. */
function heroesFor(player: Player, type: DrawKind, times: number): number[] {
  const chance = () => player.chance('recruit');
  const drawn = Array.from({ length: times }, () => drawHero(type, chance));
  const visit = visitOf(player);
  if (type !== famous || times !== TEN || visit.hadBest) return drawn;
  // Set even when luck alone brings the five-star hero, so the promise is used up by the first
  // famous ten-draw either way.
  visit.hadBest = true;
  // Replaces a random one of the ten, so the number of heroes stays the same.
  if (!drawn.some(isBest)) drawn[Math.floor(chance() * TEN)] = anyOf(BEST, chance);
  return drawn;
}

/** The tavern: heroes for tokens, friendship, gold, points or nothing at all. */
export const feature: ServerFeature = {
  replies: {
    30401(player) {
      const [next_war_time, next_famous_time] = [secondsLeft(player, war), secondsLeft(player, famous)];
      player.send(30401, {
        war_item_count: amountOf(player, WAR_TOKEN),
        famous_item_count: amountOf(player, FAMOUS_TOKEN),
        free_war: next_war_time ? 0 : 1,
        free_famous: next_famous_time ? 0 : 1,
        next_war_time,
        next_famous_time,
        flag: visitOf(player).hadBest ? 1 : 0,
      });
    },

    30402(player, { type, times }) {
      // Countdowns and flag are read when this is called, so after a successful draw they already
      // include it.
      const answer = (refusal: Refusal, heroes: number[] = []) =>
        player.send(30402, {
          ...answerTo(refusal),
          type,
          change_list: heroes.map((base_id) => ({ base_id })),
          next_war_time: secondsLeft(player, war),
          next_famous_time: secondsLeft(player, famous),
          flag: visitOf(player).hadBest ? 1 : 0,
        });
      if (!isKind(type)) return answer('没有这种招募');
      const every = FREE_EVERY[type];
      const isFree = times === 1 && every !== undefined && secondsLeft(player, type) <= EARLY;
      const price = isFree ? [] : priceOf(player, type, times);
      // The price is charged only if refusalOf found nothing; charge can still refuse when the
      // player has too little.
      const refusal = refusalOf(player, type, times) ?? charge(player, price);
      if (refusal) return answer(refusal);
      // Must be worked out before the next line, because hasDrawn looks for the entry which that
      // line sets.
      const first = isFree && player.isNewcomer && !hasDrawn(player, type) ? FIRST_HEROES[type] : undefined;
      if (isFree) visitOf(player).nextFree.set(type, player.world.now() + every);
      // A famous ten-draw gives 10 * 10 = 100 points; a draw for points takes its cost instead.
      const points = type === point ? -RecruitConst.POINT_COUNT : (POINTS[type] ?? 0) * times;
      if (points) setRole(player, { call_score: player.role.call_score + points });
      // Only draws paid with gold bring hero experience. A free draw has an empty price and is
      // passed over.
      if (price[0]?.base_id === PropsConst.BASE_ID_GOLD) {
        const num = RecruitConst.GOLD_GOODS_COUNT * times;
        give(player, [{ base_id: PropsConst.BASE_ID_HERO_EXP, num }], ENoticeKind.drops);
      }
      const heroes = first ? [first] : heroesFor(player, type, times);
      gainHeroes(player, heroes);
      player.did(EDeed.draws, times);
      if (type === famous) player.did(EAchieveType.haveStarHero1, times);
      answer(undefined, heroes);
      congratulate(player, heroes);
    },
  },
  begins(player) {
    // Newcomers start without these tokens.
    if (player.isNewcomer) return;
    give(player, [
      { base_id: WAR_TOKEN, num: 46 },
      { base_id: FAMOUS_TOKEN, num: 8 },
    ]);
  },
};
