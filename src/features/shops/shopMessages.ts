import { messages, type RecvOf, type SendOf } from '../../net/schema';

/** Buying goods whose price is fixed. */
export const shopMessages = messages({
  send: { 12101: { type: 'int16', id: 'int32', num: 'int16', use_type: 'int8' } },
  recv: {
    12101: {
      type: 'int16',
      id: 'int32',
      num: 'int16',
      today_buy_count: 'int32',
      total_buy_count: 'int32',
      week_buy_count: 'int32',
      use_type: 'int8',
    },
    12199: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof shopMessages> {}
  interface RecvSchemas extends RecvOf<typeof shopMessages> {}
}
