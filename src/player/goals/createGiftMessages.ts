import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Gifts for time online. */
export const createGiftMessages = messages({
  ask: { 30110: {} },
  do: { 30111: { ol_gift_id: 'uint32' } },
  recv: {
    30110: { reward_id_list: [{ id: 'uint32' }], ol_gift_id: 'uint32', login_time: 'int32', online_time: 'uint32' },
    30111: { res: 'uint8', msg: 'string', ol_gift_id: 'uint32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof createGiftMessages> {}
  interface RecvSchemas extends RecvOf<typeof createGiftMessages> {}
}
