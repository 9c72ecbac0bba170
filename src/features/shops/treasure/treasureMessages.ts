import { messages, type RecvOf, type SendOf } from '../../../net/schema';

const reply = { res: 'uint8', msg: 'string' } as const;
/** Who has won what on which wheel, the last one at the end. */
const records = [{ type: 'int8', name: 'string', base_id: 'int32' }] as const;
/** All chests whose goods were claimed. */
const claimed = [{ luck_id: 'int32' }] as const;

/** The wheels of treasures, 1 the usual and 2 the advanced one: their goods, draws, chests of luck, and other goods. */
export const treasureMessages = messages({
  ask: {
    /** Both wheels. */
    30601: {},
  },
  do: {
    /** Turns a wheel once (`num_type` 1), or 15 times, the advanced one 10 times (2). What was won comes with the goods. */
    30602: { type: 'int8', num_type: 'int8' },
    /** Has other goods laid on a wheel. */
    30604: { type: 'int32' },
  },
  take: {
    /** Claims a chest that the player's luck has filled. */
    30603: { luck_id: 'int32' },
  },
  recv: {
    /** Also comes whenever a wheel has changed by itself. */
    30601: {
      /** Luck on either wheel: 1000 fill the last chest. */
      luck_val: 'int32',
      advance_luck_val: 'int32',
      luck_list: claimed,
      /** Eight places on each wheel, in their order. `box_index` names a place; `is_reward` 0: its goods were won. */
      treasure_list: [{ type: 'int8', item_list: [{ base_id: 'int32', num: 'int32', box_index: 'int8', is_reward: 'int8' }] }],
      record_list: records,
      /** When other goods cost nothing again, in Unix seconds; 0: now. */
      left_luck_time: 'int32',
      left_advance_time: 'int32',
    },
    30602: {
      ...reply,
      type: 'int8',
      /** Places whose goods can't be won again. */
      item_list: [{ box_index: 'int8' }],
      /** New ones alone. */
      record_list: records,
      /** What the player has on this wheel now. */
      luck: 'int32',
      /** The place (`box_index`) where the light stops. */
      stop_base_id: 'int32',
    },
    30603: { ...reply, luck_id: 'int32', luck: 'int32', luck_list: claimed },
    /** `next_time` as `left_luck_time` above. */
    30604: { ...reply, type: 'int8', item_list: [{ base_id: 'int32', num: 'int32', box_index: 'int8' }], next_time: 'int32' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof treasureMessages> {}
  interface RecvSchemas extends RecvOf<typeof treasureMessages> {}
}
