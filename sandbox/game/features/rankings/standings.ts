import { chapterOf, LAST_STAGE } from '../../../world/campaign';
import { CHAPTERS } from '../../../world/chapters';
import { ARTIFACTS } from '../../../world/items/artifacts';
import { COLOUR } from '../../../world/items/goods';
import { cityOfPower } from '../../../world/strengths';
import { powerOf, profileOf } from '../../people';
import type { Ranking, Standing } from '../../ServerFeature';
import type { World } from '../../World';
import { artifactsOf, growthOf } from '../artifacts/owned';
import { campaignOf } from '../campaign';
import { guildOf } from '../guild/guilds';
import { strengthOf } from '../guild/members';
import { rosterOf } from '../heroes/roster';

export const byPower: Ranking = (id, world) => {
  const val1 = powerOf(id, world);
  return val1 ? { val1 } : undefined;
};

/** How far somebody's campaign has come: other people are where their power takes them. */
export const byStage: Ranking = (id, world) => {
  const player = world.findById(id);
  const val1 = player ? campaignOf(player).stage : Math.min(cityOfPower(powerOf(id, world)), LAST_STAGE);
  const chapter = chapterOf(val1);
  return { val1, desc: `第${chapter}回 ${CHAPTERS[chapter - 1].name} ${val1}关` };
};

/** A guild stands where its leader does. */
export const byGuild: Ranking = (id, world) => {
  const guild = guildOf(id, world);
  if (guild?.leader !== id) return undefined;
  return { val1: strengthOf(guild, world), val2: guild.lev, val3: guild.members.size, val4: guild.places, desc: guild.name };
};

/** What other people have doesn't change: it is counted once. */
function onceForOthers(count: Ranking): Ranking {
  const known = new Map<number, Standing | undefined>();
  return (id, world, time) => {
    if (world.findById(id)) return count(id, world, time);
    if (!known.has(id)) known.set(id, count(id, world, time));
    return known.get(id);
  };
}

const TOP_STAR = 10;
const MOST_HEROES = 1000;

const heroesOf = (id: number, world: World) => {
  const player = world.findById(id);
  return player ? rosterOf(player).heroes : profileOf(id, world)!.hero_list;
};

/** Heroes of ten stars; among equals those of nine decide. */
export const byHeroes = onceForOthers((id, world) => {
  const heroes = heroesOf(id, world);
  const withStars = (count: number) => heroes.filter(({ star }) => star === count);
  const top = withStars(TOP_STAR);
  if (!top.length) return undefined;
  return {
    val1: top.length * MOST_HEROES + withStars(TOP_STAR - 1).length,
    val2: top.length,
    val4: powerOf(id, world),
    extra: top.map(({ base_id, star, lev }) => ({ extra1: base_id, extra2: star, extra3: lev })),
  };
});

/** What an artifact of so many stars counts: the best stand in the highest digits. */
const WORTH_OF_STAR = [1, 1e3, 1e6, 1e9, 1e12, 1e14];
const ANCIENT = new Set(ARTIFACTS.filter(({ color }) => color === COLOUR.orange).map(({ id }) => id));

/** Ancient artifacts, by their stars; of each kind the best is shown. */
export const byArtifacts = onceForOthers((id, world) => {
  const player = world.findById(id);
  const all = player ? artifactsOf(player).map(growthOf) : profileOf(id, world)!.ga_list;
  const ancient = all.filter(({ base_id }) => ANCIENT.has(base_id)).sort((a, b) => a.star - b.star);
  if (!ancient.length) return undefined;
  const best = new Map(ancient.map(({ base_id, star }) => [base_id, star]));
  return {
    val1: ancient.reduce((sum, { star }) => sum + WORTH_OF_STAR[star], 0),
    val4: powerOf(id, world),
    extra: [...best].sort(([, a], [, b]) => b - a).map(([extra1, extra2]) => ({ extra1, extra2, extra3: 0 })),
  };
});
