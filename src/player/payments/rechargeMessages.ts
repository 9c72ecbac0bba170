import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** What thanks for payments, and the products whose first purchase brings more. */
export const rechargeMessages = messages({
  ask: {
    /** What the player has had of the thanks for payments. */
    12301: {},
    /** The products whose next purchase is the player's first, and brings more gold. */
    12406: {},
  },
  take: {
    /** Takes one of the thanks; `type` as in `chargeType`. */
    12302: { type: 'int8', reward_id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes after a payment, and when a day begins. */
    12301: {
      /** Those of both series that the player has. */
      reward_his: [{ reward_id: 'int32' }],
      /** 1 once he has today's. */
      is_reward_dfc: 'int8',
      /** When his payments reached 6 and 100 yuan, in Unix seconds: a series gives one reward a day from then on. */
      six_time: 'int32',
      hundred_time: 'int32',
    },
    12302: { res: 'uint8', msg: 'string', reward_id: 'int32' },
    /** Also comes after a purchase. `id` is the product's. */
    12406: { reward_list: [{ id: 'int16' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof rechargeMessages> {}
  interface RecvSchemas extends RecvOf<typeof rechargeMessages> {}
}
