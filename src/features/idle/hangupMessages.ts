import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The idle campaign: its stages, the chest that fills, and the fights for the cities. */
export const hangupMessages = messages({
  ask: { 14101: {} },
  do: { 14102: {}, 14103: {}, 14105: {}, 14108: { chapter_id: 'uint16' } },
  take: { 14104: { id: 'int16' } },
  agreeWith1: 'all',
  recv: {
    14101: {
      cur_id: 'int16',
      reward_ids: [{ id: 'int16' }],
      last_time: 'int32',
      max_minute: 'int16',
      left_free_count: 'int8',
      left_buy_count: 'int8',
      is_active: 'int8',
      next_cost: 'uint16',
      chapter_ids: [{ chapter_id: 'int16' }],
      need_to_active: 'int16',
      pass_all: 'int8',
      is_activity_open: 'uint8',
    },
    14102: { res: 'uint8', msg: 'string', next_id: 'int16', pass_all: 'int8' },
    14103: { res: 'uint8', msg: 'string', last_time: 'int32' },
    14104: { res: 'uint8', msg: 'string', id: 'int16' },
    14105: { res: 'uint8', msg: 'string', left_free_count: 'int8', left_buy_count: 'int8', next_cost: 'uint16' },
    14106: { list: [{ base_id: 'int32', bind: 'int8', num: 'int32' }], res: 'uint32', type: 'uint8' },
    14107: { guard_ids: [{ id: 'int16' }] },
    14108: { res: 'uint8', msg: 'string', chapter_id: 'int16', next_id: 'int16' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof hangupMessages> {}
  interface RecvSchemas extends RecvOf<typeof hangupMessages> {}
}
