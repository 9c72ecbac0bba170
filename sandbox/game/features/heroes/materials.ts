import { type HeroTable, heroData } from '../../../../src/common/tables/heroTables';
import { EAchieveType } from '../../../../src/player/goals/EAchieveType';
import { isMaterial, starUpNodes } from '../../../../src/player/heroes/starUp';
import { EDeed } from '../../../world/deeds';
import { NEW_HERO } from '../../../world/festivalDraws';
import { contentOf } from '../../../world/tables';
import type { Refusal } from '../../answers';
import { merged, type Reward, rewardsOf } from '../../goodsRules';
import type { Player } from '../../Player';
import { give, pay, showRewards } from '../../wealth';
import { heroesChanged, type Hero, loseHeroes, rosterOf } from './roster';
import { allWornBy } from './wardrobe';

const { heroBase, star: STARS, lev: LEVELS, careerstage: STAGES } = contentOf(heroData) as HeroTable;

/** How the client shows what comes back. */
const NOTICE = { starUp: 2, sacrifice: 6 };
/** The campaign's line-up and the arena's. */
const KEPT_LINE_UPS = [1, 6];
const MOST_AT_ONCE = 8;

type Ids = readonly { id: number }[];

export const mayLeave = ({ lock_status, replace_status, arena_status, field_list }: Hero): boolean =>
  !lock_status && !replace_status && !arena_status && !field_list.some(({ type }) => KEPT_LINE_UPS.includes(type));

/** These heroes of the player, if all of them are there once and may leave. */
function leavers(player: Player, ids: Ids): Hero[] | undefined {
  const heroes = ids.flatMap(({ id }) => rosterOf(player).find(id) ?? []);
  return heroes.length === ids.length && new Set(heroes).size === ids.length && heroes.every(mayLeave) ? heroes : undefined;
}

/** What a hero's levels and stages have cost. */
const spentOn = ({ career, stage, lev }: Hero): Reward[] => [
  ...rewardsOf(STAGES[career * 100 + stage].return),
  ...rewardsOf(LEVELS[career * 10_000 + lev].return),
];

/** Heroes leave. What they wore comes back with what was spent on them, and the player is shown all of it. */
function giveBack(player: Player, heroes: readonly Hero[], spent: readonly Reward[], notice: number): void {
  const worn = heroes.flatMap(allWornBy).map(({ base_id }) => ({ base_id, num: 1 }));
  const rewards = merged(spent).filter(({ num }) => num > 0);
  loseHeroes(player, heroes);
  give(player, rewards);
  if (worn.length + rewards.length) showRewards(player, [...worn, ...rewards], notice);
}

/** Gives heroes for the next star of another. */
export function starUp(player: Player, id: number, lossList: readonly { ids: Ids }[]): Refusal {
  const hero = rosterOf(player).find(id);
  // Nobody is chosen yet for what the player wants to have.
  if (!hero) return id ? '武将不存在' : '升星材料不足';
  if (hero.star >= heroBase[hero.base_id].max_star) return '武将已达最高星级';
  const row = STARS[hero.star];
  const nodes = starUpNodes(row.loss, hero.base_id, (baseId) => heroBase[baseId] ?? null);
  const given = leavers(
    player,
    lossList.flatMap(({ ids }) => ids),
  );
  const fits =
    given &&
    !given.includes(hero) &&
    lossList.length === nodes.length &&
    nodes.every((node, i) => {
      const { ids } = lossList[i];
      return ids.length === node.num && ids.every((one) => isMaterial(rosterOf(player).find(one.id)!, node));
    });
  if (!fits || !pay(player, rewardsOf(row.item_loss))) return '升星材料不足';
  giveBack(player, given, given.flatMap(spentOn), NOTICE.starUp);
  hero.star++;
  heroesChanged(player, [hero]);
  player.did(EDeed.stars, hero.star);
  player.did(EDeed.raised + hero.star);
  if (hero.base_id === NEW_HERO) player.did(EDeed.newHeroRaised + hero.star);
  player.did(EAchieveType.synthHero, 1);
  player.did(EDeed.fusions);
  player.did(EDeed.rises);
  return undefined;
}

/** Gives heroes up for all that was spent on them. */
export function sacrifice(player: Player, ids: Ids): Refusal {
  const given = ids.length > 0 && ids.length <= MOST_AT_ONCE ? leavers(player, ids) : undefined;
  if (!given) return '武将无法献祭';
  const spent = given.flatMap((hero) => [...rewardsOf(STARS[hero.star].decompose), ...spentOn(hero)]);
  giveBack(player, given, spent, NOTICE.sacrifice);
  player.did(EAchieveType.sacrificeHero, given.length);
  return undefined;
}
