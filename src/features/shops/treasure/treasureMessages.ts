import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;
const records = [{ type: 'int8', name: 'string', base_id: 'int32' }] as const;
const claimed = [{ luck_id: 'int32' }] as const;

/** The wheels of treasures: their goods, draws, chests of luck, and other goods in their place. */
export const treasureMessages = messages({
  ask: { 30601: {} },
  do: { 30602: { type: 'int8', num_type: 'int8' }, 30603: { luck_id: 'int32' }, 30604: { type: 'int32' } },
  recv: {
    30601: {
      luck_val: 'int32',
      advance_luck_val: 'int32',
      luck_list: claimed,
      treasure_list: [{ type: 'int8', item_list: [{ base_id: 'int32', num: 'int32', box_index: 'int8', is_reward: 'int8' }] }],
      record_list: records,
      left_luck_time: 'int32',
      left_advance_time: 'int32',
    },
    30602: {
      ...reply,
      type: 'int8',
      item_list: [{ box_index: 'int8' }],
      record_list: records,
      luck: 'int32',
      stop_base_id: 'int32',
    },
    30603: { ...reply, luck_id: 'int32', luck: 'int32', luck_list: claimed },
    30604: { ...reply, type: 'int8', item_list: [{ base_id: 'int32', num: 'int32', box_index: 'int8' }], next_time: 'int32' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof treasureMessages> {}
  interface RecvSchemas extends RecvOf<typeof treasureMessages> {}
}
