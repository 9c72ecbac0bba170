import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { itemSchema } from '../../net/sharedSchemas';

const storage = { storagetype: 'int8', items: [itemSchema] } as const;

/** The storages and their changes, what the player does with goods, and notices of rewards. */
export const bagMessages = messages({
  ask: { 17000: { storagetype: 'int8' } },
  do: {
    17008: { id: 'int32', quantity: 'int32' },
    17017: { type: 'int8', list: [{ id: 'int32', quantity: 'int32' }] },
    17037: { id: 'int32', select_id: 'int32', num: 'int16' },
    17051: { id: 'int32', num: 'int16' },
    17055: { pieces_bid: 'int32', num: 'int16' },
  },
  recv: {
    17000: storage,
    17001: storage,
    17002: { storagetype: 'int8', items: [{ id: 'int32' }] },
    17017: { type: 'int8' },
    17021: { notice_type: 'int8', list: [{ base_id: 'int32', num: 'int32' }] },
    17037: { res: 'uint8', code: 'int32' },
    17051: { res: 'uint8', err_code: 'int32', ids: [{ base_id: 'int32' }] },
    17055: { res: 'uint8', msg: 'string' },
    17099: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof bagMessages> {}
  interface RecvSchemas extends RecvOf<typeof bagMessages> {}
}
