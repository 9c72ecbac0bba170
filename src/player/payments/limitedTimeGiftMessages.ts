import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Packs that a new level or star offers for some hours. */
export const limitedTimeGiftMessages = messages({
  ask: {
    /** Which packs are offered just now. */
    12305: {},
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes when a pack appears or its time is over. `left_num`: how often it can still be bought; ends in Unix seconds. */
    12305: { gift_list: [{ gift_id: 'int32', left_num: 'int32', expire_time: 'int32' }] },
    /** The player has just reached what a pack is offered for: he will be asked whether he wants to see it. */
    12306: { gift_id: 'int32' },
    /** A pack has been paid for: the platform has told the server. 0 `left_num` takes it off the list. */
    12307: { res: 'uint8', msg: 'string', gift_id: 'int32', left_num: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof limitedTimeGiftMessages> {}
  interface RecvSchemas extends RecvOf<typeof limitedTimeGiftMessages> {}
}
