/*
 * Makes a skeleton for each hero, with motions that fit its skills. `deedsOf` gathers what each
 * motion must bring about, and `heroArmature` uses that both to choose motions and to give
 * armatureOf its deeds.
 */
import { HEROES, type Aim, type HeroSheet } from '../../sandbox/world/heroes';
import { SKILLS, skillTable } from '../../sandbox/world/skills';
import type { ArmatureData } from '../../src/engine/formats/skeleton';
import { HERO } from '../budget';
import type { Job, Jobs } from '../job';
import { BLESSING } from './motion/fighting';
import { armatureOf, motionsOf, partPictures, skeletonFiles, type Deed } from './skeleton';
import { lookOf } from './wardrobe';

/** The skeletons of all heroes. An armature bears its hero's id. */
export const jobs: Jobs = () =>
  HEROES.map((hero): Job => ({
    name: `hero ${hero.id} ${hero.name}`,
    input: [lookOf(hero), deedsOf(hero)],
    make: () =>
      skeletonFiles(`assets/model/hero/${hero.id}`, String(hero.id), heroArmature(hero), partPictures(lookOf(hero)), {
        within: HERO,
      }),
  }));

const OWN_SIDE: Aim[] = ['self', 'frontAllies', 'weakAlly', 'allies'];

const ROWS = skillTable().skillData;

/** What happens at the blows of each motion: all that the skills need which are played with it. */
function deedsOf(hero: HeroSheet): Record<string, Deed> {
  const partner = hero.skills.combo?.partner;
  // A combo belongs to one hero but its partner plays it too, so the partner's is included.
  const own = SKILLS.filter((skill) => skill.hero.id === hero.id || (skill.kind === 'combo' && skill.hero.id === partner));
  const healer = hero.role === 'support' && hero.skills.anger.effect === 'heal';
  const deeds: Record<string, Deed> = {};
  for (const { id, aim, kind, effect } of own) {
    const { skill_act: motion, hit_eft_group: effects } = ROWS[id];
    // Skills that share a motion share one deed: the flags add up, while the first effect group
    // that isn't empty stays, separately for blows and for help.
    const deed = (deeds[motion] ??= { strikes: false, heals: false, hitEffects: '', helpEffects: '' });
    const helps = OWN_SIDE.includes(aim);
    deed.strikes ||= !helps;
    deed.heals ||= effect === 'heal' || (kind === 'normal' && healer);
    if (helps) deed.helpEffects ||= effects;
    else deed.hitEffects ||= effects;
  }
  return deeds;
}

export function heroArmature(hero: HeroSheet): ArmatureData {
  const look = lookOf(hero);
  const deeds = deedsOf(hero);
  // Spreads heroes from 2300 to 3164 by id, the same at each build: id 100 gives 2327.
  const motions = motionsOf(look, 2300 + (hero.id % 97) * 9);
  // Motions that only help become a blessing; one that also strikes keeps its own.
  for (const [motion, { strikes }] of Object.entries(deeds)) if (!strikes) motions[motion] = BLESSING;
  return armatureOf(look, motions, deeds);
}
