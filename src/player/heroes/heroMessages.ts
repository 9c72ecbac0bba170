import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { briefHeroSchema, gearSchema } from '../../net/sharedSchemas';

/** The number of an attribute, as in `AttrNameConst`. */
const attrSchema = { key: 'int16', value: 'int32' } as const;

/** One of the player's own heroes. */
export const ownHeroSchema = {
  ...briefHeroSchema,
  /** 1 keeps him from being given away: the player has locked him, exchanges him, or has him stand in the arena. */
  lock_status: 'uint8',
  replace_status: 'uint8',
  arena_status: 'uint8',
  attr_list: [attrSchema],
  /** Equipment. */
  eqm_list: [gearSchema],
  /** The line-ups in which he stands, as in `embattleType`. */
  field_list: [{ type: 'uint8' }],
  /** His divine weapon, if he has one. */
  weapon_list: [gearSchema],
  /** Silk bags. */
  jinnang_list: [gearSchema],
  seal_list: [gearSchema],
} as const;

/**
 * The roster and how heroes grow. Whatever a request changes comes before its answer: heroes with 20002, goods and currencies
 * with their own messages.
 */
export const heroMessages = messages({
  ask: {
    /** All heroes of the player, and how many he has room for. */
    20000: {},
    /** One of them, to open his window. */
    20001: { id: 'int32' },
    /** The attributes that a hero will have at his next stage. */
    20008: { id: 'int32', stage: 'uint8' },
    /** The attributes that he will have with so many stars. */
    20009: { id: 'int32', star: 'uint8' },
    /** For the handbook: whom the player has ever had, once for each number of stars. */
    20013: {},
  },
  do: {
    /** Raises a hero's level: from 60 on by one, before that by five at once, or as many as his stage allows. */
    20004: { id: 'int32' },
    /** Raises him to his next stage. */
    20005: { id: 'int32' },
    /** Buys room for more heroes. */
    20007: {},
    /** Raises him by a star: `loss_list` has the heroes that are given for it, one list for each condition in its order. */
    20006: { id: 'int32', loss_list: [{ ids: [{ id: 'int32' }] }] },
    /** Gives heroes away for what they are worth. */
    20012: { ids: [{ id: 'int32' }] },
  },
  take: {
    /** Locks a hero (`status` 1) or unlocks him (0). */
    20014: { hero_id: 'int32', status: 'int8' },
  },
  agreeWith1: [20006, 20007],
  recv: {
    /** Also comes when a VIP level brings more room. `buy_count`: how often he has bought some; the price rises with it. */
    20000: { list: [ownHeroSchema], max_num: 'int16', buy_count: 'int16' },
    20001: ownHeroSchema,
    /** Heroes have changed (`flag` 1), or are new (any other). */
    20002: { flag: 'uint8', list: [ownHeroSchema] },
    /** Heroes are gone. */
    20003: { ids: [{ id: 'int32' }] },
    20004: { res: 'int8', msg: 'string', id: 'int32', lev: 'int16' },
    20005: { res: 'int8', msg: 'string', id: 'int32' },
    20007: { res: 'int8', msg: 'string', max_num: 'int16', buy_count: 'int16' },
    20008: { id: 'int32', attr_list: [attrSchema] },
    20006: { res: 'int8', msg: 'string', id: 'int32', star: 'uint8' },
    20009: { attr_list: [attrSchema] },
    20012: { res: 'int8', msg: 'string' },
    20013: { ids: [{ base_id: 'int32', star: 'uint8' }] },
    20014: { res: 'int8', msg: 'string', hero_id: 'int32', status: 'int8' },
    /** A request from 20000 to 20098 was refused, whichever was the oldest. */
    20099: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof heroMessages> {}
  interface RecvSchemas extends RecvOf<typeof heroMessages> {}
}
