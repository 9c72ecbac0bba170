import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { briefHeroSchema, gearSchema } from '../../net/sharedSchemas';

const attrSchema = { key: 'int16', value: 'int32' } as const;

/** One of the player's own heroes. */
export const ownHeroSchema = {
  ...briefHeroSchema,
  lock_status: 'uint8',
  replace_status: 'uint8',
  arena_status: 'uint8',
  attr_list: [attrSchema],
  eqm_list: [gearSchema],
  field_list: [{ type: 'uint8' }],
  weapon_list: [gearSchema],
  jinnang_list: [gearSchema],
  seal_list: [gearSchema],
} as const;

/** The roster and how heroes grow. */
export const heroMessages = messages({
  ask: {
    20000: {},
    20001: { id: 'int32' },
    20008: { id: 'int32', stage: 'uint8' },
    20009: { id: 'int32', star: 'uint8' },
    20013: {},
  },
  do: {
    20004: { id: 'int32' },
    20005: { id: 'int32' },
    20007: {},
    20006: { id: 'int32', loss_list: [{ ids: [{ id: 'int32' }] }] },
    20012: { ids: [{ id: 'int32' }] },
    20014: { hero_id: 'int32', status: 'int8' },
  },
  recv: {
    20000: { list: [ownHeroSchema], max_num: 'int16', buy_count: 'int16' },
    20001: ownHeroSchema,
    20002: { flag: 'uint8', list: [ownHeroSchema] },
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
    20099: { msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof heroMessages> {}
  interface RecvSchemas extends RecvOf<typeof heroMessages> {}
}
