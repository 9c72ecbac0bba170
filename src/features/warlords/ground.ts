import { ARENA, showScenery } from '../../core/kit/scenery';
import { NOTICE_STRIP } from '../../player/main/MainConst';

/** The news runs between the tabs and the bottom bar. */
export const TABS = { bottom: NOTICE_STRIP.bottom + NOTICE_STRIP.height, height: 72 };
/** So far from the bottom end the pages. */
export const FLOOR = TABS.bottom + TABS.height + 8;

/** The field on which all matches are fought. */
export const showField = (page: Parameters<typeof showScenery>[0]): void => showScenery(page, ...ARENA);
