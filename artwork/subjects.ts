import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import type { Jobs } from './job';

/** Each file of effects by itself, so that a change of one redraws only its own. */
const effects = readdirSync(new URL('effect/clips', import.meta.url)).map((file) => basename(file, '.ts'));

/** What the generator makes, by the module that makes it. A module is loaded by the workers that need it. */
export const SUBJECTS: Record<string, () => Promise<{ jobs: Jobs }>> = {
  'scene/pictures': () => import('./scene/pictures'),
  'scene/town': () => import('./scene/town'),
  'scene/fights': () => import('./scene/fights'),
  'scene/chapters': () => import('./scene/chapters'),
  'map/maps': () => import('./map/maps'),
  ...Object.fromEntries(effects.map((name) => [`effect/clips/${name}`, () => import(`./effect/clips/${name}.ts`)])),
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
  'puppet/shadows': () => import('./puppet/shadows'),
  'puppet/walkers': () => import('./puppet/walkers'),
  'puppet/guests': () => import('./puppet/guests'),
  'puppet/chatFaces': () => import('./puppet/chatFaces'),
  'fonts/files': () => import('./fonts/files'),
};
