import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { lookSchema, woundedHeroSchema } from '../../net/sharedSchemas';

const blessingSchema = { id: 'int32', num: 'uint8' } as const;

/** The day's state, choosing a difficulty, fighting, chests, blessings, and prayers for heroes. */
export const expeditionMessages = messages({
  ask: { 11041: {}, 11046: { type: 'uint8' } },
  do: {
    11042: { diff: 'int8' },
    11043: { assist_role_id: 'int64', assist_pos: 'int8', id: 'int8' },
    11044: { id: 'int8' },
    11047: { type: 'uint8', id: 'int32' },
    11048: {},
  },
  recv: {
    11041: {
      cur_id: 'int8',
      cur_diff: 'int8',
      reward_guard_ids: [{ id: 'int8' }],
      pass_diff_list: [{ diff: 'int8' }],
      self_hero_list: [{ rid: 'int64', id: 'int32', hp: 'uint32' }],
      guard_list: [
        {
          id: 'int8',
          diff: 'int8',
          is_fin: 'int8',
          role_id: 'int64',
          role_name: 'string',
          role_fc: 'uint32',
          role_lev: 'int16',
          role_looks: [lookSchema],
          enemy_hero_list: [woundedHeroSchema],
        },
      ],
      bless_buffs: [blessingSchema],
      incense: 'uint8',
      is_activity_open: 'uint8',
    },
    11042: { res: 'uint8', msg: 'string' },
    11043: { res: 'uint8', msg: 'string', is_win: 'uint8', id: 'int8' },
    11044: { res: 'uint8', msg: 'string', id: 'int8' },
    11045: { bless_buffs: [blessingSchema], incense: 'uint8' },
    11046: { type: 'uint8', hero_list: [woundedHeroSchema] },
    11047: { res: 'uint8', msg: 'string', type: 'uint8', id: 'int32' },
    11048: { res: 'uint8', msg: 'string', buff_id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof expeditionMessages> {}
  interface RecvSchemas extends RecvOf<typeof expeditionMessages> {}
}
