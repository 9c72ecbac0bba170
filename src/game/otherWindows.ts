import type { ViewClass } from '../core/views/ViewUiBase';

/** All windows that the main screens lead to. */
export const found = import.meta.glob<Record<string, ViewClass>>(
  ['../battle/**/windows.ts', '../features/**/windows.ts', '!../features/{idle,heroes,bag,guide}/**'],
  { eager: true, import: 'windows' },
);
