import type { ViewClass } from '../../../core/views/ViewUiBase';

/** Each activity has one page, whichever window shows it. */
export const PAGES: Readonly<Partial<Record<number, ViewClass>>> = {};
