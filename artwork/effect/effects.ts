/*
 * Gathers the clips of all the groups into one table by path and turns each into a job that makes
 * its files.
 */
import { EFFECT_FILES } from '../../sandbox/world/effects';
import type { Jobs } from '../job';
import { battleEffects } from './battle';
import { borderEffects } from './borders';
import { clipFiles, type EffectClip } from './clip';
import { fightWords } from './fightWords';
import { forgeEffects } from './forge';
import { heroCardEffects } from './heroCards';
import { fusionEffects } from './fusion';
import { heroEffects } from './heroes';
import { idleEffects } from './idle';
import { interfaceEffects } from './interface';
import { officeEffects } from './office';
import { recruitEffects } from './recruit';
import { siegeEffects } from './siege';
import { startEffects } from './start';
import { townEffects } from './town';

/** All effects by their files below assets/effect/. */
export const EFFECTS: Record<string, () => EffectClip> = {
  ...startEffects,
  ...interfaceEffects,
  ...borderEffects,
  ...heroEffects,
  ...heroCardEffects,
  ...recruitEffects,
  ...idleEffects,
  ...siegeEffects,
  ...battleEffects,
  ...fightWords,
  ...townEffects,
  ...fusionEffects,
  ...officeEffects,
  ...forgeEffects,
};

export const jobs: Jobs = () => {
  // Stops before any job is listed if a path in EFFECT_FILES has no clip, and names all such paths
  // at once.
  const undrawn = Object.values(EFFECT_FILES).filter((path) => !EFFECTS[path]);
  if (undrawn.length) throw new Error(`nobody draws the effects ${undrawn.join(', ')}`);
  // The clip is built inside make, so listing the jobs draws nothing.
  return Object.entries(EFFECTS).map(([path, clip]) => ({
    name: `effect ${path}`, input: null, make: () => clipFiles(path, clip()),
  }));
};
