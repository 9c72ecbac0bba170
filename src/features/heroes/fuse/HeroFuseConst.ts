import { eventOf } from '../../../core/event';

/** A hero that others can be made into, and how many of those whom that takes are there. */
export interface HeroFuseTarget {
  base_id: number;
  /** What it will have. */
  star: number;
  realm: number;
  curNum?: number;
  maxNum?: number;
}

export const HeroFuseConst = {
  /** A page asks for whom a kingdom offers, 0 for all. */
  GET_HERO_FUSE_DATA_BY_REALM: eventOf<[realm: number]>('GET_HERO_FUSE_DATA_BY_REALM'),
  SET_HERO_FUSE_DATA_BY_REALM: eventOf<[targets: readonly HeroFuseTarget[]]>('SET_HERO_FUSE_DATA_BY_REALM'),
  CLICK_HERO_FUSE_HERO_ITEM_SLOT: eventOf<[target: HeroFuseTarget]>('CLICK_HERO_FUSE_HERO_ITEM_SLOT'),
  UPDATE_HERO_FUSE_STAR_UP_ITEM_NUM_DATA: eventOf<[chosen: { nodeIndex: number; num: number }]>(
    'UPDATE_HERO_FUSE_STAR_UP_ITEM_NUM_DATA',
  ),
  HERO_FUSE_BACK_20006: eventOf('HERO_FUSE_BACK_20006'),

  // Red dots: all kingdoms, and with its number behind the name one of them.
  HERO_FUSE_RED_ALL_REALM: 'HERO_FUSE_RED_ALL_REALM',
  HERO_FUSE_RED_REALM_: 'HERO_FUSE_RED_REALM_',
} as const;
