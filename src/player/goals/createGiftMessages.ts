import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Gifts for time online. */
export const createGiftMessages = messages({
  ask: {
    /** How far the player is: `online_time` is what he was online before this login, in seconds. */
    30110: {},
  },
  take: {
    /** Takes a gift whose time has come; they come one after the other. */
    30111: { ol_gift_id: 'uint32' },
  },
  recv: {
    30110: {
      /** The gifts that he has. */
      reward_id_list: [{ id: 'uint32' }],
      /** The gift that comes next. */
      ol_gift_id: 'uint32',
      /** When he logged in, in Unix seconds. */
      login_time: 'int32',
      online_time: 'uint32',
    },
    30111: { res: 'uint8', msg: 'string', ol_gift_id: 'uint32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof createGiftMessages> {}
  interface RecvSchemas extends RecvOf<typeof createGiftMessages> {}
}
