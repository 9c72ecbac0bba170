import { messages, type RecvOf, type SendOf } from '../../net/schema';

const done = { res: 'uint8', msg: 'string' } as const;
const bought = { ...done, gift_id: 'uint32', buy_times: 'uint16' } as const;
/** How often each was bought; those that never were may be missing. */
const gift_list = [{ id: 'uint32', buy_times: 'uint16' }] as const;

/** Signing in, month cards, gifts, the growth fund and privileges. */
export const welfareMessages = messages({
  ask: {
    /** How far the player is with signing in. */
    30101: {},
    /** His month cards. */
    30105: {},
    /** What he has bought of the gifts of the day, the week and the month. */
    30108: {},
    /** His growth fund. */
    30112: {},
    /** What he has bought of the growth gifts, on servers that opened before 3 September 2019. */
    30116: {},
    /** The same on all later servers, which sell them for gold. */
    30118: {},
    /** The privileges that he has. */
    31001: {},
  },
  take: {
    /** Signs in for today. */
    30102: {},
    /** Opens the box that the days in a row have reached. */
    30103: {},
    /** Takes today's reward of the calendar once more, for a payment of today. */
    30104: {},
    /** Takes what a month card brings today. */
    30107: { card_id: 'uint32' },
    /** Takes the fund's reward for a level. */
    30114: { fund_id: 'uint32' },
    /** Takes today's free gift. */
    30115: {},
    /** Takes or buys a growth gift of the older servers. */
    30117: { gift_id: 'uint32' },
    /** Buys a growth gift for gold. */
    30119: { gift_id: 'uint32' },
    /** Buys a privilege that costs gold. */
    31002: { gift_id: 'int32' },
  },
  agreeWith1: 'all',
  recv: {
    /** Also comes when a day begins, and after a payment: behind the role's `every_day_charge`. */
    30101: {
      /** 1 once he has signed in today. */
      is_sign: 'uint8',
      /** Days of the calendar that he has, and which calendar it is, counted from 1. */
      acc_days: 'uint8',
      acc_cycle: 'uint16',
      /** The same for the boxes. */
      cont_days: 'uint8',
      cont_cycle: 'uint16',
      /** 1 once he has opened the box of `cont_days`. */
      is_cont_award: 'uint8',
      /** 1 once he has had today's reward a second time. */
      is_crg_award: 'uint8',
    },
    30102: done,
    30103: done,
    30104: done,
    /** Also comes after a payment, and when a day begins. */
    30105: {
      card_list: [
        {
          card_id: 'uint32',
          /** When it ends, in Unix seconds; 0 before the first purchase. */
          expire: 'int32',
          /** 1 once he has had today's reward. */
          is_award: 'uint8',
          buy_times: 'uint16',
          /** Yuan that he has paid towards the next one. */
          charge: 'int32',
        },
      ],
    },
    /** A payment has filled a month card. */
    30106: done,
    30107: { ...done, card_id: 'uint32' },
    /** Also comes when a day begins. */
    30108: {
      /** 1 once he has today's free gift. */
      is_reward: 'uint8',
      /** The day, week and month of the server, counted from 1: they tell which gifts are sold. */
      day_cycle: 'uint16',
      week_cycle: 'uint16',
      month_cycle: 'uint16',
      /** When this week and this month end, in Unix seconds. */
      week_rtime: 'int32',
      month_rtime: 'int32',
      gift_list,
    },
    /** One of these gifts has been paid for. */
    30109: bought,
    /** Also comes when the role reaches the level of a reward. */
    30112: {
      /** Which fund it is, counted from 1: with the last reward of one the next is sold. */
      grade: 'uint8',
      /** Nothing before he has bought it. 1 once he has the reward, and once he has reached its level. */
      fund_list: [{ fund_id: 'uint32', is_reward: 'uint8', is_reach: 'uint8' }],
    },
    /** The fund has been paid for. */
    30113: done,
    /** `reward_all` is 1 with the last reward of a fund. */
    30114: { ...done, fund_id: 'uint32', reward_all: 'uint8' },
    30115: done,
    /** They are sold until `end_time`, in Unix seconds. With `is_test` 1 each button shows the bare price, also where it is 0. */
    30116: { end_time: 'int32', is_test: 'uint8', gift_list },
    /** Also comes when one has been paid for. */
    30117: bought,
    30118: { gift_list },
    30119: bought,
    /** Also comes when a privilege has ended. Ends are in Unix seconds; -1 never comes. */
    31001: { privilege_list: [{ gift_id: 'int32', expire_date: 'int32' }] },
    /** Also comes when a privilege has been paid for. */
    31002: { ...done, gift_id: 'int32', expire_date: 'int32' },
    /** News of a privilege, as 31004; no window shows anything for either. */
    31003: { privilege_id: 'int32' },
    /** See 31003. */
    31004: { privilege_id: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof welfareMessages> {}
  interface RecvSchemas extends RecvOf<typeof welfareMessages> {}
}
