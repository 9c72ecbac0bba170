import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Packs that a new level or star offers for some hours. */
export const limitedTimeGiftMessages = messages({
  ask: { 12305: {} },
  agreeWith1: 'all',
  recv: {
    12305: { gift_list: [{ gift_id: 'int32', left_num: 'int32', expire_time: 'int32' }] },
    12306: { gift_id: 'int32' },
    12307: { res: 'uint8', msg: 'string', gift_id: 'int32', left_num: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof limitedTimeGiftMessages> {}
  interface RecvSchemas extends RecvOf<typeof limitedTimeGiftMessages> {}
}
