import type { Jobs } from './job';

/** What the generator makes, by the module that makes it. A module is loaded by the workers that need it. */
export const SUBJECTS: Record<string, () => Promise<{ jobs: Jobs }>> = {
  'scene/pictures': () => import('./scene/pictures'),
  'scene/town': () => import('./scene/town'),
  'scene/fights': () => import('./scene/fights'),
  'scene/chapters': () => import('./scene/chapters'),
  'map/maps': () => import('./map/maps'),
  'effect/effects': () => import('./effect/effects'),
  '../sandbox/world/tables': () => import('../sandbox/world/tables'),
  'ui/common/index': () => import('./ui/common/index'),
  'ui/numbers': () => import('./ui/numbers'),
  'ui/login': () => import('./ui/login'),
  'ui/mainScreen': () => import('./ui/mainScreen'),
  'ui/fight': () => import('./ui/fight'),
  'ui/windows': () => import('./ui/windows'),
  'icons/files': () => import('./icons/files'),
  'icons/halos': () => import('./icons/halos'),
  'sound/music/index': () => import('./sound/music/index'),
  'sound/effects/index': () => import('./sound/effects/index'),
  licences: () => import('./licences'),
  'puppet/heroes': () => import('./puppet/heroes'),
  'puppet/artifacts': () => import('./puppet/artifacts'),
  'puppet/portraits': () => import('./puppet/portraits'),
  'puppet/walkers': () => import('./puppet/walkers'),
  'puppet/guests': () => import('./puppet/guests'),
  'fonts/files': () => import('./fonts/files'),
};
