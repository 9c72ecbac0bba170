import { messages, type RecvOf, type SendOf } from '../../../net/schema';

/** Funds that pay a reward for each of thirty days. */
export const fundMessages = messages({
  ask: { 12303: {} },
  do: { 12304: { reward_id: 'int32' } },
  agreeWith1: 'all',
  recv: {
    12303: {
      fund_list: [
        { id: 'uint32', day: 'int16', reward_his: [{ reward_id: 'int32' }], active_time: 'int32', expire_time: 'int32' },
      ],
      card_list: [{ id: 'int32' }],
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
