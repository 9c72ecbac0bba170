import { HEROES, type HeroSheet } from '../../sandbox/world/heroes';
import type { Job, Jobs } from '../job';
import { armatureOf, motionsOf, skeletonFiles } from './skeleton';
import { CHOSEN } from './outfits';
import { lookOf } from './wardrobe';

/** The skeletons of all heroes. Their armature bears the hero's id. */
export const jobs: Jobs = () => HEROES.map((hero): Job => ({
  name: `hero ${hero.id} ${hero.name}`, input: [hero.name, hero.kingdom, hero.sex, hero.role, hero.reach, hero.skills.anger.effect, CHOSEN[hero.name]],
  make: () => heroSkeleton(hero),
}));

function heroSkeleton(hero: HeroSheet) {
  const look = lookOf(hero);
  const motions = motionsOf(look, 2300 + (hero.id % 97) * 9);
  return skeletonFiles(`assets/model/hero/${hero.id}`, String(hero.id), look, armatureOf(look, motions, { heals: hero.skills.anger.effect === 'heal' }));
}
