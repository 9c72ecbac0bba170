import { HEROES, type HeroSheet } from '../../sandbox/world/heroes';
import type { Files, Job, Jobs } from '../job';
import { CHOSEN } from './outfits';
import { armatureOf, motionsOf, partPictures, skeletonFiles } from './skeleton';
import { lookOf } from './wardrobe';

/** The skeletons of all heroes. Their armature bears the hero's id. */
export const jobs: Jobs = () => HEROES.map((hero): Job => ({
  name: `hero ${hero.id} ${hero.name}`, input: [hero.name, hero.kingdom, hero.sex, hero.role, hero.reach, hero.skills.anger.effect, CHOSEN[hero.name]],
  make: () => heroSkeleton(hero),
}));

function heroSkeleton(hero: HeroSheet): Promise<Files> {
  const look = lookOf(hero);
  const armature = armatureOf(look, motionsOf(look, 2300 + (hero.id % 97) * 9), { heals: hero.skills.anger.effect === 'heal' });
  return skeletonFiles(`assets/model/hero/${hero.id}`, String(hero.id), armature, partPictures(look));
}
