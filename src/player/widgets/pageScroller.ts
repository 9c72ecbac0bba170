import { Scroller } from '../../engine/ui/Scroller';
import { element } from '../../engine/ui/skin';
import { NOTICE_STRIP } from '../main/MainConst';

const BOTTOM = 118;

/** For the list of a page that goes down to the bottom bar: its end can be scrolled above the notices that run there. */
export const pageScroller = element(Scroller, {
  bottom: BOTTOM,
  footRoom: NOTICE_STRIP.bottom + NOTICE_STRIP.height + 6 - BOTTOM,
});
