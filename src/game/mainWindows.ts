import type { ViewClass } from '../core/views/ViewUiBase';

/** The windows of the main screens, and those that open over all others. */
export const found = import.meta.glob<Record<string, ViewClass>>(
  ['../player/**/windows.ts', '../features/{idle,heroes,bag,guide}/**/windows.ts'],
  { eager: true, import: 'windows' },
);
