import { messages, type RecvOf, type SendOf } from '../../../net/schema';

/** Funds that pay a reward for each of thirty days. */
export const fundMessages = messages({
  ask: {
    /** The player's funds, and whether funds are sold. */
    12303: {},
  },
  take: {
    /** Claims a day of a fund, by its row in the second section of `charge_fund_data`. */
    12304: { reward_id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes when the player has bought a fund or a month card, and when a day begins. All times are in Unix seconds. */
    12303: {
      fund_list: [
        {
          id: 'uint32',
          /** Days that count by now; a fund may begin with 0. */
          day: 'int16',
          /** The days that were claimed, as 12304 names them. */
          reward_his: [{ reward_id: 'int32' }],
          /** From when until when the days can be claimed. */
          active_time: 'int32',
          expire_time: 'int32',
        },
      ],
      /** Month cards that run: without the one that its row names a fund can't be bought. */
      card_list: [{ id: 'int32' }],
      /** The sale. */
      buy_start_time: 'int32',
      buy_end_time: 'int32',
    },
    12304: { res: 'uint8', msg: 'string', reward_id: 'int32' },
  },
});

declare module '../../../net/schema' {
  interface SendSchemas extends SendOf<typeof fundMessages> {}
  interface RecvSchemas extends RecvOf<typeof fundMessages> {}
}
