import { messages, type RecvOf, type SendOf } from '../../net/schema';

const done = { res: 'uint8', msg: 'string' } as const;
const bought = { ...done, gift_id: 'uint32', buy_times: 'uint16' } as const;
const gift_list = [{ id: 'uint32', buy_times: 'uint16' }] as const;

/** Signing in, month cards, gifts, the growth fund and privileges. */
export const welfareMessages = messages({
  ask: { 30101: {}, 30105: {}, 30108: {}, 30112: {}, 30116: {}, 30118: {}, 31001: {} },
  do: {
    30102: {},
    30103: {},
    30104: {},
    30107: { card_id: 'uint32' },
    30114: { fund_id: 'uint32' },
    30115: {},
    30117: { gift_id: 'uint32' },
    30119: { gift_id: 'uint32' },
    31002: { gift_id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    30101: {
      is_sign: 'uint8',
      acc_days: 'uint8',
      acc_cycle: 'uint16',
      cont_days: 'uint8',
      cont_cycle: 'uint16',
      is_cont_award: 'uint8',
      is_crg_award: 'uint8',
    },
    30102: done,
    30103: done,
    30104: done,
    30105: { card_list: [{ card_id: 'uint32', expire: 'int32', is_award: 'uint8', buy_times: 'uint16', charge: 'int32' }] },
    30106: done,
    30107: { ...done, card_id: 'uint32' },
    30108: {
      is_reward: 'uint8',
      day_cycle: 'uint16',
      week_cycle: 'uint16',
      month_cycle: 'uint16',
      week_rtime: 'int32',
      month_rtime: 'int32',
      gift_list,
    },
    30109: bought,
    30112: { grade: 'uint8', fund_list: [{ fund_id: 'uint32', is_reward: 'uint8', is_reach: 'uint8' }] },
    30113: done,
    30114: { ...done, fund_id: 'uint32', reward_all: 'uint8' },
    30115: done,
    30116: { end_time: 'int32', is_test: 'uint8', gift_list },
    30117: bought,
    30118: { gift_list },
    30119: bought,
    31001: { privilege_list: [{ gift_id: 'int32', expire_date: 'int32' }] },
    31002: { ...done, gift_id: 'int32', expire_date: 'int32' },
    31003: { privilege_id: 'int32' },
    31004: { privilege_id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof welfareMessages> {}
  interface RecvSchemas extends RecvOf<typeof welfareMessages> {}
}
