import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** What thanks for payments, and the products whose first purchase brings more. */
export const rechargeMessages = messages({
  ask: { 12301: {}, 12406: {} },
  do: { 12302: { type: 'int8', reward_id: 'int32' } },
  agreeWith1: 'all',
  recv: {
    12301: { reward_his: [{ reward_id: 'int32' }], is_reward_dfc: 'int8', six_time: 'int32', hundred_time: 'int32' },
    12302: { res: 'uint8', msg: 'string', reward_id: 'int32' },
    12406: { reward_list: [{ id: 'int16' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof rechargeMessages> {}
  interface RecvSchemas extends RecvOf<typeof rechargeMessages> {}
}
