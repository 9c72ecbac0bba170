import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Making better things of goods. */
export const combMessages = messages({
  ask: { 17052: { type: 'int8' } },
  do: {
    17050: { id: 'int16', num: 'int16', bind: 'int8' },
    17053: { type: 'int8' },
    17054: { aim_bid: 'int32', cost_items: [{ item_id: 'int32' }] },
  },
  recv: {
    17050: { res: 'uint8', err_code: 'int32' },
    17052: { coin: 'uint32', type: 'int8', list: [{ base_id: 'int32', num: 'int32' }] },
    17053: { res: 'uint8', msg: 'string' },
    17054: { res: 'uint8', msg: 'string' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof combMessages> {}
  interface RecvSchemas extends RecvOf<typeof combMessages> {}
}
