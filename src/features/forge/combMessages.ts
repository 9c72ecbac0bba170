import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** The forge makes better things of goods. What it gives comes before the answer. */
export const combMessages = messages({
  ask: {
    /** What forging all equipment of a kind (as in `combBarIndex`) would bring. */
    17052: { type: 'int8' },
  },
  do: {
    /** Forges a recipe (the row's key) so many times. `bind` 1: also of bound material; the client always says so. */
    17050: { id: 'int16', num: 'int16', bind: 'int8' },
    /** Forges all that 17052 has told of. */
    17053: { type: 'int8' },
    /** Sews the silk bag `aim_bid` of others, which are named by their own ids in the bag. */
    17054: { aim_bid: 'int32', cost_items: [{ item_id: 'int32' }] },
  },
  recv: {
    /** Refused for `err_code` of the table of errors. */
    17050: { res: 'uint8', err_code: 'int32' },
    /** What it costs in coins, and what would be there then; nothing in the list where nothing can be forged. */
    17052: { coin: 'uint32', type: 'int8', list: [{ base_id: 'int32', num: 'int32' }] },
    17053: { res: 'uint8', msg: 'string' },
    17054: { res: 'uint8', msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof combMessages> {}
  interface RecvSchemas extends RecvOf<typeof combMessages> {}
}
