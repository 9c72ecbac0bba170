import type { Jobs } from './job';

/** What the generator makes, by the module that makes it. A module is loaded by the workers that need it. */
export const SUBJECTS: Record<string, () => Promise<{ jobs: Jobs }>> = {
  'scene/pictures': () => import('./scene/pictures'),
  'scene/town': () => import('./scene/town'),
  '../sandbox/world/tables': () => import('../sandbox/world/tables'),
  'fonts/files': () => import('./fonts/files'),
};
