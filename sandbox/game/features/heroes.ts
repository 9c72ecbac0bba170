import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { HeroConst } from '../../../src/player/heroes/HeroConst';
import { growthTables, levelLimit, MAX_STAR, topStage } from '../../world/heroGrowth';
import { answerTo, type Refusal } from '../answers';
import { gold, rewardsOf } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge } from '../wealth';
import { sacrifice, starUp } from './heroes/materials';
import { gainHeroes, hasRoomFor, heroesChanged, type Hero, MOST_PLACES, rosterOf } from './heroes/roster';
import { SHEETS, worthOf } from './heroes/worth';

const { lev: LEVELS, stage: STAGES, careerstage: CAREER_STAGES } = growthTables();

/** One request brings several levels below this one. */
const SINGLE_FROM = 60;
const LEVELS_AT_ONCE = 5;
const PLACES_AT_ONCE = 5;

const UNKNOWN = '武将不存在';

export function tellRoster(player: Player): void {
  const { heroes, places, purchases } = rosterOf(player);
  player.send(20000, { list: heroes, max_num: places, buy_count: purchases });
}

/** Raises a hero by some levels, as far as the money goes. */
function raise(player: Player, hero: Hero): Refusal {
  const before = hero.lev;
  const goal = Math.min(before + (before < SINGLE_FROM ? LEVELS_AT_ONCE : 1), levelLimit(hero.star, hero.stage));
  if (before >= goal) return '武将等级不足';
  let refusal: Refusal;
  while (hero.lev < goal && !refusal) {
    refusal = charge(player, rewardsOf(LEVELS[hero.career * 10_000 + hero.lev].loss));
    if (!refusal) hero.lev++;
  }
  if (hero.lev === before) return refusal;
  heroesChanged(player, [hero]);
  player.did(EAchieveType.heroLevel, hero.lev);
  return undefined;
}

/** Brings a hero to its next stage. */
function promote(player: Player, hero: Hero): Refusal {
  if (hero.stage >= topStage(hero.star)) return '武将星级不足';
  const { need_lev } = STAGES[hero.stage];
  if (hero.lev < need_lev) return `武将需达到${need_lev}级`;
  const refusal = charge(player, rewardsOf(CAREER_STAGES[hero.career * 100 + hero.stage].loss));
  if (refusal) return refusal;
  hero.stage++;
  heroesChanged(player, [hero]);
  return undefined;
}

/** The player's heroes: who they are, and how they grow by levels and stages. */
export const feature: ServerFeature = {
  replies: {
    20000: tellRoster,

    20001(player, { id }) {
      const hero = rosterOf(player).find(id);
      if (hero) player.send(20001, hero);
      else player.send(20099, { msg: UNKNOWN });
    },

    20004(player, { id }) {
      const hero = rosterOf(player).find(id);
      const refusal = hero ? raise(player, hero) : UNKNOWN;
      player.send(20004, { ...answerTo(refusal), id, lev: hero?.lev ?? 0 });
    },

    20005(player, { id }) {
      const hero = rosterOf(player).find(id);
      player.send(20005, { ...answerTo(hero ? promote(player, hero) : UNKNOWN), id });
    },

    20006(player, { id, loss_list }) {
      const refusal = starUp(player, id, loss_list);
      player.send(20006, { ...answerTo(refusal, '升星成功'), id, star: rosterOf(player).find(id)?.star ?? 0 });
    },

    20009(player, { id, star }) {
      const hero = rosterOf(player).find(id);
      // The client may ask while the hero gains that very star.
      const isThere = hero && star >= hero.star && star <= MAX_STAR[SHEETS.get(hero.base_id)!.star];
      if (isThere) player.send(20009, { attr_list: worthOf({ ...hero, star }).attr_list });
      else player.send(20099, { msg: hero ? '武将已达最高星级' : UNKNOWN });
    },

    20012: (player, { ids }) => player.send(20012, answerTo(sacrifice(player, ids))),

    20007(player) {
      const roster = rosterOf(player);
      const prices = HeroConst.HERO_BUY_GIRD_MONEY_LIST;
      const price = gold(prices[roster.purchases] ?? prices.at(-1)!);
      const refusal = roster.places < MOST_PLACES ? charge(player, price) : '武将位置已达上限';
      if (!refusal) {
        roster.places += PLACES_AT_ONCE;
        roster.purchases++;
      }
      const { places: max_num, purchases: buy_count } = roster;
      player.send(20007, { ...answerTo(refusal, '扩充成功'), max_num, buy_count });
    },

    20008(player, { id, stage }) {
      const hero = rosterOf(player).find(id);
      const isNext = hero && stage === hero.stage + 1 && stage <= topStage(hero.star);
      if (isNext) player.send(20008, { id, attr_list: worthOf({ ...hero, stage }).attr_list });
      else player.send(20099, { msg: hero ? '武将星级不足' : UNKNOWN });
    },

    20013(player) {
      const ids = [...rosterOf(player).reached].flatMap(([base_id, highest]) => {
        const { star: first } = SHEETS.get(base_id)!;
        return Array.from({ length: highest - first + 1 }, (_, i) => ({ base_id, star: first + i }));
      });
      player.send(20013, { ids });
    },

    20014(player, { hero_id, status }) {
      const hero = rosterOf(player).find(hero_id);
      if (hero) {
        hero.lock_status = status === 1 ? 1 : 0;
        heroesChanged(player, [hero]);
      }
      player.send(20014, { ...answerTo(hero ? undefined : UNKNOWN), hero_id, status });
    },
  },
  words: {
    武将(player, baseId, num = 1) {
      const sheet = SHEETS.get(baseId);
      if (!sheet || !(num > 0)) return undefined;
      if (!hasRoomFor(player, num)) return '武将背包已满';
      gainHeroes(player, Array<number>(num).fill(baseId));
      return sheet.name;
    },
  },
};
