import type { ItemDropTip } from './ItemDropTip';
import { eventOf } from '../../core/event';
import { ModelBase } from '../../core/ModelBase';

export const FloatTipsConst = {
  /** One marked-up text that floats over everything. */
  STR_FLOAT_TIPS_EVT: eventOf<[text: string]>('STR_FLOAT_TIPS_EVT'),
  /** Goods that float up: one `ItemDropTip`. */
  ITEM_FLOAT_TIPS_EVT: eventOf<[item: ItemDropTip]>('ITEM_FLOAT_TIPS_EVT'),
  /** A popup opens that has more to tell: what floats leaves the middle of the screen. */
  MAKE_ROOM_EVT: eventOf('MAKE_ROOM_EVT'),
} as const;

/** Whoever has something to say to the player tells it here; the layer of floating lines listens while it is there. */
export const floatTipsModel = new ModelBase();
